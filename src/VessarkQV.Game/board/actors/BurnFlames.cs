namespace VessarkQV.Game;

/// <summary>Flames in front of a burning enemy. They flicker in pauses too.</summary>
sealed class BurnFlames
{
    /// <summary>Shares of the enemy's width.</summary>
    const float WidthCells = 0.52f, HeightCells = 0.66f;

    /// <summary>On larger bodies, in cells, the flames are as on one of this width: a boss would vanish behind his.</summary>
    const float WidestBody = 1.3f;

    /// <summary>Share of the picture's height that the painted flame fills.</summary>
    const float PaintedShare = 0.4f;
    const double FramesPerSecond = 12;

    readonly IReadOnlyList<Sprite>? frames = QVSpriteMap.BurnFrames;
    readonly SpriteView view;
    readonly NightSight? glow;
    readonly float scale, phase;

    public BurnFlames(BoardSite site, EnemyView owner, float ownerWidth)
    {
        phase = owner.SpawnId * 29 % 100 * 0.07f;
        float lift = 0;
        ownerWidth = Math.Min(ownerWidth, WidestBody);
        if (frames == null) scale = QVSpriteMap.ScaleForWorldWidth(QVSpriteMap.FlameSprite, ownerWidth * WidthCells);
        else
        {
            float height = frames[0].Bounds.Height;
            scale = height > 0.001f ? ownerWidth * HeightCells / (height * PaintedShare) : 1;
            lift = height / 2 * scale;
        }
        view = site.Place("Burn", frames?[0] ?? QVSpriteMap.FlameSprite, BoardOrder.Standing, QVSpriteMap.FireCore, owner.Node);
        view.Node.Position = new Vector3(0, owner.FootY + lift, -BoardSite.WithinObjectDepthStep);
        view.Node.Scale = new Vector2(scale);
        // With the body's material a burning crowd is still drawn at once.
        QVOcclusionOutline.MarkOccludee(view);
        glow = NightSight.FlameOf(site, view);
    }

    public void Follow(bool isBurning)
    {
        if (!isBurning && !view.Enabled) return;
        view.Enabled = isBurning;
        if (frames != null)
        {
            view.Sprite = QVSpriteMap.FrameAt(frames, Clock.Now, FramesPerSecond, phase);
            view.Color = Color.White;
        }
        else Flicker((float)Clock.Now + phase);
        glow?.Follow();
    }

    /// <summary>Narrower when it is taller.</summary>
    void Flicker(float t)
    {
        float height = 1 + 0.14f * MathF.Sin(13 * t) + 0.07f * MathF.Sin(31 * t);
        view.Node.Scale = scale * new Vector2(2 - height, height);
        view.Color = QVSpriteMap.FirePool with { A = 0.86f + 0.12f * MathF.Sin(19 * t) };
    }
}
