/*
 * Keeps stains in a QVBloodField and mirrors them in two sets of drawing data, one for stains that
 * lie and one for those that fade. Spawn turns a hit into size, opacity, angle and picture, and
 * Lay stores the stain and writes its row. Tick ages the field and rewrites the fading rows, and
 * Render draws both sets from those rows. Whatever changes the field must therefore also write the
 * rows, or the picture falls out of step. Without the material, Spawn lays nothing and Render
 * draws nothing.
 */
namespace VessarkQV.Game;

/// <summary>Blood that hits leave on the ground. All stains are drawn at once.</summary>
sealed class QVBloodDecals
{
    const string MaterialResourcePath = "Materials/QVBloodDecal";

    readonly BoardSite site;
    readonly QVBloodField field = new();
    readonly Stains lying = new(), fading = new();
    readonly Mesh quad;

    /// <summary>Null: no blood.</summary>
    readonly Material? material;

    /// <summary>Stains that were fading when they were last written.</summary>
    int fadeCount;

    public QVBloodDecals(BoardSite site)
    {
        this.site = site;
        quad = site.Root.Own(new Mesh());
        // One unit wide and centred on zero, so that a stain's size serves directly as its scale
        // and it turns about its own middle.
        quad.Set([new(-0.5f, -0.5f, 0), new(0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0)],
            [new(0, 0), new(1, 0), new(0, 1), new(1, 1)], [], [], [0, 2, 1, 2, 3, 1]);
        if (Assets.Load<Material>(MaterialResourcePath) is { } painted)
            material = site.Root.Own(new Material(painted) { Texture = QVSpriteMap.BloodSplatAtlas });
        else
            Log.Warn("[QVBloodDecals] Resources/Materials/QVBloodDecal is missing — blood is disabled. "
                + "Run QVEditorSetup.EnsureBloodDecalMaterial.");
    }

    /// <param name="seed">By the victim, which so bleeds in the same way each time.</param>
    public void Spawn(Vector3 ground, double amount, bool killed, int seed)
    {
        QVBloodParams settings = site.Sim.Cfg.blood;
        if (material == null || !settings.enabled || amount < settings.minDamage) return;
        double size = settings.size * QVMath.BloodSizeMult(settings, amount, seed), opacity = settings.opacity;
        if (killed)
        {
            size *= settings.killSizeMult;
            opacity *= settings.killOpacityMult;
        }

        // The minus binds before the &, so the variant stays within 0 to 3, even for a negative
        // difference: seed 5 gives -5 & 3 = 3, and 3 - 5 = -2, & 3 = 2 for a kill. The opacity is
        // clamped only after the kill factor, which may lift it above 1.
        Lay(ground.X, ground.Y, (float)size, (float)Math.Clamp(opacity, 0, 1),
            rotation: seed * 47 % 360, variant: (killed ? 3 : 0) - seed & 3);
    }

    /// <inheritdoc cref="BoardSite.PlaceCopy"/>
    public void TakeOver(QVBloodDecals there, float stretch)
    {
        for (int i = 0; i < there.field.Count; i++)
        {
            // Only lying stains are taken over, not those already fading. The stretch moves their
            // places but leaves their sizes alone.
            QVBloodField.Splat stain = there.field[i];
            Lay(stain.x, stain.y * stretch, stain.size, stain.depth, stain.rotation, stain.variant);
        }
    }

    void Lay(float x, float y, float size, float depth, float rotation, int variant)
    {
        int capacity = field.Capacity;
        int slot = field.Add(x, y, size, depth, rotation, variant, site.Sim.Cfg.blood);
        // With an unchanged capacity only the slot just filled differs. When the capacity changes,
        // stains may sit in other slots, so all rows are written again.
        if (field.Capacity == capacity) lying.Write(slot, field[slot], 1);
        else for (int i = 0; i < field.Count; i++) lying.Write(i, field[i], 1);
    }

    public void Tick(float dt)
    {
        float fadeSeconds = (float)site.Sim.Cfg.blood.fadeSeconds;
        // The rows stay as they are only if the field reports no change and the count is still the
        // one last written. The count is compared by itself because Render draws exactly fadeCount
        // rows.
        if (!field.Tick(dt, fadeSeconds) && fadeCount == field.FadingCount) return;
        fadeCount = field.FadingCount;
        for (int i = 0; i < fadeCount; i++)
        {
            QVBloodField.Fader fader = field.GetFading(i);
            fading.Write(i, fader.splat, QVBloodField.FadeAlpha(fader, fadeSeconds));
        }
    }

    /// <summary>Once a frame, while the board is seen.</summary>
    public void Render()
    {
        if (material == null) return;
        fading.Draw(quad, material, fadeCount);
        lying.Draw(quad, material, field.Count);
    }

    /// <summary>Stains in the form that the graphics card takes.</summary>
    sealed class Stains
    {
        /// <summary>In front of the terrain, which is drawn before them.</summary>
        const float ZLift = -0.002f;

        static readonly Vector3 crimson = new(0.42f, 0.05f, 0.055f);

        Matrix4x4[] places = [];
        Vector4[] tints = [], pictures = [];

        public void Write(int slot, in QVBloodField.Splat splat, float share)
        {
            if (slot >= places.Length) Grow(slot + 1);
            // The order matters: size and turn come first, about the stain's own middle, then the
            // move. Moved first, the stain would swing around the board's origin.
            places[slot] = Matrix4x4.CreateScale(splat.size, splat.size, 1)
                * Matrix4x4.CreateRotationZ(float.DegreesToRadians(splat.rotation))
                * Matrix4x4.CreateTranslation(splat.x, splat.y, ZLift);
            tints[slot] = new Vector4(crimson, splat.depth * share);
            pictures[slot] = QVSpriteMap.BloodSplatUvRect(splat.variant);
        }

        /// <summary>
        /// Rows 0 to count - 1 must have been written before; a count beyond the arrays' length
        /// throws.
        /// </summary>
        public void Draw(Mesh quad, Material material, int count) =>
            Engine.Draw.Many(quad, material, places.AsSpan(0, count), tints.AsSpan(0, count), pictures.AsSpan(0, count));

        void Grow(int least)
        {
            // Doubling keeps growth rare: slot 4 with 4 rows asks for 5 and gets 8. The least
            // covers the empty start, where doubling gives 0. All three arrays must keep the same
            // length, as Write checks only one.
            int size = Math.Max(least, 2 * places.Length);
            Array.Resize(ref places, size);
            Array.Resize(ref tints, size);
            Array.Resize(ref pictures, size);
        }
    }
}
