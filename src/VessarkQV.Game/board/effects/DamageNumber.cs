namespace VessarkQV.Game;

/// <summary>A number with a white rim. It pops up, flies in an arc to the victim's feet and fades.</summary>
sealed class DamageNumber : ShortLife
{
    static readonly Color crit = new(0.97f, 0.72f, 0.2f);

    const float Diagonal = 0.7071f;
    static readonly Vector2[] outlineDirections =
    [
        new(1, 0), new(-1, 0), new(0, 1), new(0, -1),
        new(Diagonal, Diagonal), new(-Diagonal, Diagonal), new(Diagonal, -Diagonal), new(-Diagonal, -Diagonal),
    ];

    readonly TextView[] outline;
    readonly TextView face;
    readonly Written<int> written = new();

    Vector3 origin;
    float size;
    QVDamagePopupParams settings = new();
    double direction, landY;

    public DamageNumber(BoardSite site, Font? font, Material? material) : base(new Node("DamageNumber", site.Root))
    {
        // Made before the face, and so behind it, but in front of older numbers: their rims keep them apart.
        outline = [.. outlineDirections.Select((_, i) => NewText("Outline" + i, font, material))];
        face = NewText("Face", font, material);
    }

    public void Write(double amount, bool isCrit, float size, float outlineWidth)
    {
        this.size = size;
        face.Color = isCrit ? crit : QVTypography.BodyColor;
        int shown = Math.Max(1, (int)Math.Round(amount));
        // This makes no new text: .NET keeps those of small numbers.
        if (written.Changes(shown)) face.Text = shown.ToString();
        for (int i = 0; i < outline.Length; i++)
        {
            outline[i].Text = face.Text;
            outline[i].Node.Position = new Vector3(MathF.Max(outlineWidth, 0) * outlineDirections[i], 0);
        }
    }

    public void Throw(Vector3 from, QVDamagePopupParams by, double direction, double landY)
    {
        origin = from;
        settings = by;
        this.direction = direction;
        this.landY = landY;
    }

    public override void Show(float t)
    {
        QVMath.PopupArcOffset(
            t, settings.arcTime, settings.rise, settings.arcSpread, direction, settings.bounce, landY, out double x, out double y);
        Node.Position = origin + new Vector3((float)x, (float)y, 0);
        Node.Scale = new Vector2(size * Pop(t));

        float fadesFrom = (float)Math.Clamp(settings.arcTime, 0.55, 0.8);
        float alpha = t <= fadesFrom ? 1 : 1 - (t - fadesFrom) / (1 - fadesFrom);
        face.Color = face.Color with { A = alpha };
        foreach (TextView text in outline) text.Color = Color.White with { A = alpha };
    }

    /// <summary>From small to a little too large, then back.</summary>
    static float Pop(float t) => t < 0.12f ? 0.55f + 0.57f * t / 0.12f : 1.12f - 0.12f * Math.Clamp((t - 0.12f) / 0.14f, 0, 1);

    TextView NewText(string name, Font? font, Material? material) => new Node(name, Node).Add(new TextView
    {
        Font = font, Material = material, Bold = true, Order = BoardOrder.Numbers,
    });
}
