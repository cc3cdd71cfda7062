namespace VessarkQV.Game;

/// <summary>A pool of fire. It flickers in pauses too, but dies down with the battle.</summary>
sealed class FirePatchView
{
    const double FramesPerSecond = 12;

    /// <summary>Share of the picture's width that the painted pool fills.</summary>
    const float PaintedShare = 0.4f;

    /// <summary>Last share of its life, over which it fades.</summary>
    const float FadeShare = 0.34f;

    readonly BoardSite site;
    readonly QVFirePatch patch;
    readonly IReadOnlyList<Sprite>? frames = QVSpriteMap.FirePoolFrames;
    readonly SpriteView pool;
    readonly NightSight? glow;
    readonly float scale, phase;

    public Node Node => pool.Node;

    /// <summary>1, and down to 0 as it dies.</summary>
    public float Strength { get; private set; }

    public FirePatchView(BoardSite site, QVFirePatch patch)
    {
        this.site = site;
        this.patch = patch;
        phase = patch.id * 37 % 100 * 0.06f;
        Sprite sprite = frames?[0] ?? QVSpriteMap.FirePoolSprite;
        scale = QVSpriteMap.ScaleForWorldWidth(sprite, 2 * (float)patch.radius / (frames == null ? 1 : PaintedShare));
        pool = site.Place("FirePool", sprite, BoardOrder.Fires);
        Node.Scale = new Vector2(scale);
        glow = NightSight.PoolOf(site, pool);
    }

    public void Follow()
    {
        // Behind what stands on the same row.
        Node.Position = BoardSite.Standing(site.Game.WorldFromGrid(patch.x, patch.y)) + new Vector3(0, 0, BoardSite.WithinObjectDepthStep);
        Strength = Math.Clamp((float)patch.Life / FadeShare, 0, 1);
        if (frames == null) Flicker((float)Clock.Now + phase, Strength);
        else
        {
            pool.Sprite = QVSpriteMap.FrameAt(frames, Clock.Now, FramesPerSecond, phase);
            pool.Color = Color.White with { A = 0.35f + 0.65f * Strength };
        }
        glow?.Follow();
    }

    void Flicker(float t, float strength)
    {
        float pulse = 1 + 0.1f * MathF.Sin(11 * t) + 0.05f * MathF.Sin(27 * t);
        Node.Scale = new Vector2(scale * pulse);
        pool.Color = QVSpriteMap.FirePool with { A = (0.94f + 0.06f * pulse) * (0.35f + 0.57f * strength) };
    }
}
