/*
 * Makes bursts of dust puffs, which differ by cause only in count, spread, rise, life and tint.
 * Emit serves work on towers and EmitBlast serves landings; both draw their puffs from one pool
 * through Begin and fill in the fields that Show later reads. Each burst first advances a shared
 * counter, which changes the jitter and the pictures from burst to burst. Tick must run for the
 * puffs to move and end.
 */
namespace VessarkQV.Game;

/// <summary>Dust: of building and tearing down, and where blasts land.</summary>
sealed class QVSmokePuffs(BoardSite site)
{
    public enum Kind { Place, Upgrade, Demolish }

    /// <summary>How far below a tower's middle its foot is.</summary>
    const float GroundContactY = -0.42f;

    const int MostPuffs = 512;

    static readonly Color impactTint = new(0.8f, 0.72f, 0.6f, 0.66f);

    readonly ShortLives<Puff> puffs = new(() => new Puff(site.Place("SmokePuff", null, BoardOrder.Smoke)));
    uint bursts;

    /// <summary>By how many cells the ground shakes.</summary>
    public static double ShakeCellsFor(Kind kind, QVBuildFxParams numbers) => !numbers.enabled ? 0 : kind switch
    {
        Kind.Place => numbers.placeShake,
        Kind.Upgrade => numbers.upgradeShake,
        _ => numbers.demolishShake,
    };

    /// <param name="scale">How much larger than a usual tower it is.</param>
    public void Emit(Kind kind, Vector3 place, float scale)
    {
        QVBuildFxParams numbers = site.Sim.Cfg.buildFx;
        // Checked before the counter advances, so that a call without dust leaves the sequence of
        // bursts untouched.
        if (!numbers.enabled || !numbers.smoke || numbers.puffSize <= 0) return;
        (int count, float spread, float rise, Color tint) = kind switch
        {
            Kind.Place => (numbers.placePuffs, 0.62f, 0.20f, new Color(0.92f, 0.88f, 0.79f, 0.86f)),
            Kind.Upgrade => (numbers.upgradePuffs, 0.42f, 0.42f, new Color(0.98f, 0.92f, 0.74f, 0.88f)),
            _ => (numbers.demolishPuffs, 0.86f, 0.26f, new Color(0.74f, 0.67f, 0.58f, 0.84f)),
        };
        float life = (float)(numbers.puffLife * (kind == Kind.Demolish ? numbers.demolishLifeMult : 1));
        if (life <= 0) return;

        bursts++;
        for (int i = 0; i < count; i++)
        {
            Jitter chance = ChanceOf(i);
            Puff puff = Begin(i, life * (0.8f + 0.4f * chance.B), numbers.maxPuffs);
            // Each puff keeps to its own sector: with 6 puffs the first flies at 5 to 55 degrees
            // of its 60 as chance.A goes from 0 to 1, so the ring has no large gaps.
            float angle = float.DegreesToRadians(((i + 0.5f) * 360 + 300 * (chance.A - 0.5f)) / count);
            puff.Origin = place + new Vector3(0, GroundContactY, 0);
            puff.Travel = new Vector2(MathF.Cos(angle), 0.55f * MathF.Sin(angle)) * (spread * scale * (0.25f + 1.05f * chance.C));
            puff.Rise = rise * scale * (0.7f + 0.6f * chance.D);
            puff.Size = (float)numbers.puffSize * scale * (0.7f + 0.6f * chance.D);
            puff.Spin(chance, 18 + 34 * chance.D);
            puff.Tint = tint;
        }
    }

    /// <summary>A ring of dust, and some in its middle.</summary>
    /// <param name="aoeRadius">Cells.</param>
    public void EmitBlast(Vector3 place, double aoeRadius)
    {
        QVImpactFxParams numbers = site.Sim.Cfg.impactFx;
        // A shot without a blast area has a radius near 0 and takes pointRadius instead, so it
        // still raises dust.
        float radius = (float)(aoeRadius > 1e-6 ? aoeRadius : numbers.pointRadius), life = (float)numbers.puffLife;
        float size = MathF.Max((float)numbers.puffSizeFraction * radius, (float)numbers.minPuffSize);
        if (!numbers.enabled || radius <= 0 || life <= 0 || size <= 0) return;

        bursts++;
        // Puffs below rim form the ring and the rest fill the middle. The rim may be 0; then no
        // puff counts as rim and the division by it below is not reached.
        int rim = RimPuffCount(radius, numbers), all = rim + Math.Max(numbers.corePuffs, 0);
        for (int i = 0; i < all; i++)
        {
            Jitter chance = ChanceOf(i);
            bool isRim = i < rim;
            Puff puff = Begin(i, isRim ? life : life * (0.7f + 0.4f * chance.B), numbers.maxPuffs);
            float degrees = isRim ? ((i + 0.5f) * 360 + 90 * (chance.A - 0.5f)) / rim : 360 * chance.A;
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(degrees));
            puff.Origin = place;
            // Rim puffs end at 0.9 to 1 of the radius, so the ring shows the reach of the blast;
            // core puffs stay within 0.3. The height is squeezed by CellRatio, as circles on the
            // ground look flat.
            puff.Travel = new Vector2(cos, site.CellRatio * sin) * (radius * (isRim ? 0.9f + 0.1f * chance.C : 0.3f * chance.C));
            puff.Rise = (float)numbers.rise * (0.7f + 0.6f * chance.D);
            puff.Size = size * (isRim ? 0.85f + 0.3f * chance.D : 0.6f + 0.4f * chance.D);
            puff.Spin(chance, 14 + 30 * chance.D);
            puff.Tint = impactTint;
        }
    }

    public void Tick(float dt) => puffs.Tick(dt);

    /// <summary>The larger the blast, the more, between the least and the most of the numbers.</summary>
    public static int RimPuffCount(float radius, QVImpactFxParams numbers)
    {
        int least = Math.Max(numbers.minRimPuffs, 0);
        // The upper bound is raised to the lower one if needed, because Math.Clamp throws when
        // they cross. With 8 puffs per cell and bounds 6 and 10, radius 1 gives 8 and radius 2
        // gives 10.
        return Math.Clamp((int)Math.Round(radius * numbers.rimPuffsPerCell), least, Math.Max(numbers.maxRimPuffs, least));
    }

    /// <summary>
    /// Depends only on the burst and the puff's index, so the counter must advance before the loop,
    /// or two bursts would scatter alike.
    /// </summary>
    Jitter ChanceOf(int puff) => new((uint)puff * 40503 + bursts * 0x9E3779B1);

    /// <summary>
    /// Sets only the picture. The caller has to set place, way, rise, size, spin and tint, since
    /// Show uses them all.
    /// </summary>
    Puff Begin(int i, float life, int most)
    {
        Puff puff = puffs.Begin(life, Math.Clamp(most, 1, MostPuffs));
        puff.Shape = QVSpriteMap.SmokePuffSprite((int)bursts + i);
        return puff;
    }

    /// <summary>It shoots out, slows down, rises a little and fades.</summary>
    sealed class Puff(SpriteView view) : ShortLife(view.Node)
    {
        /// <summary>Shares of way and size at the beginning, and the share of its life after which it is thickest.</summary>
        const float BirthTravel = 0.24f, BirthSize = 0.34f, Thickest = 0.16f;

        float startAngle, spinPerSecond;

        public Sprite Shape { set => view.Sprite = value; }
        public Vector3 Origin;
        public Vector2 Travel;
        public float Rise, Size;
        public Color Tint;

        /// <param name="speed">Degrees a second, either way round.</param>
        public void Spin(in Jitter chance, float speed)
        {
            startAngle = 360 * chance.B;
            // The same chance.A also shifts the direction in the ring, so puffs pushed back within
            // their sector turn one way and those pushed forward the other.
            spinPerSecond = chance.A < 0.5f ? -speed : speed;
        }

        public override void Show(float t)
        {
            float eased = Ease.Out(t);
            Vector2 way = Travel * float.Lerp(BirthTravel, 1, eased);
            view.Node.Position = Origin + new Vector3(way.X, way.Y + eased * Rise, 0);
            view.Node.Scale = new Vector2(Size * float.Lerp(BirthSize, 1, eased));
            // Uses the age in seconds, not the share t, so that long-lived puffs turn further
            // instead of more slowly.
            view.Node.Angle = startAngle + spinPerSecond * Age;
            // Starts invisible and thickens quickly: at t = 0.08 it has half the tint's alpha, at
            // 0.16 all of it, and from there it thins out.
            view.Color = Tint with { A = Tint.A * (t < Thickest ? t / Thickest : 1 - Ease.In((t - Thickest) / (1 - Thickest))) };
        }
    }
}
