namespace VessarkQV.Game;

/// <summary>Shows above the head of a hurt enemy, and always above a boss. It empties towards its left end.</summary>
sealed class HealthBar
{
    const float AboveHead = 0.06f, Width = 0.8f, Height = 0.1f, Rim = 0.02f;

    /// <summary>From this share of health on, only a boss has a bar.</summary>
    const float AsGoodAsWhole = 0.999f;

    /// <summary>What a boss has round his bar, on each side: gold, and ink round that.</summary>
    const float Gold = 0.07f, Ink = 0.035f;

    static readonly Color gold = new(0.96f, 0.74f, 0.24f), ink = new(0.09f, 0.07f, 0.06f);

    readonly SpriteView back, front;

    /// <summary>Null: not a boss.</summary>
    readonly SpriteView? frame, outline;

    public HealthBar(BoardSite site, EnemyView owner, bool isBoss)
    {
        if (isBoss)
        {
            outline = Border("HpInk", ink, Rim + Gold + Ink);
            frame = Border("HpGold", gold, Rim + Gold);
        }
        // Both have the same order, so that in a crowd each bar covers the next as a whole.
        back = site.Place("HpBack", QVSpriteMap.Solid, BoardOrder.HealthBars, QVSpriteMap.HpBarBack, owner.Node);
        front = site.Place("HpFront", QVSpriteMap.Solid, BoardOrder.HealthBars, QVSpriteMap.HpBarFront, owner.Node);
        back.Node.Position = front.Node.Position = new Vector3(0, owner.HeadY + AboveHead, 0);
        back.Node.Scale = new Vector2(Width + 2 * Rim, Height + 2 * Rim);

        SpriteView Border(string name, Color color, float width)
        {
            SpriteView border = site.Place(name, QVSpriteMap.Solid, BoardOrder.HealthBars, color, owner.Node);
            border.Node.Position = new Vector3(0, owner.HeadY + AboveHead, 0);
            border.Node.Scale = new Vector2(Width + 2 * width, Height + 2 * width);
            return border;
        }
    }

    /// <param name="share">The health that is left, from 0 to 1.</param>
    public void Follow(double share, bool hasArrived)
    {
        float left = (float)Math.Clamp(share, 0, 1);
        back.Enabled = front.Enabled = hasArrived && (frame != null || left < AsGoodAsWhole);
        if (outline != null) outline.Enabled = back.Enabled;
        if (frame != null) frame.Enabled = back.Enabled;
        if (!front.Enabled) return;
        front.Node.Scale = new Vector2(left * Width, Height);
        front.Node.Position = front.Node.Position with { X = (left - 1) * Width / 2 };
    }
}
