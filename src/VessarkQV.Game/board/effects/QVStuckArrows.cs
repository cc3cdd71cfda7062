namespace VessarkQV.Game;

/// <summary>Spent arrows in the ground. When there are too many, the oldest fade.</summary>
sealed class QVStuckArrows(BoardSite site)
{
    static readonly Color spent = new(0.82f, 0.78f, 0.72f);

    /// <summary>Most that are made ahead, even if the numbers allow more: a battle needs a while to shoot that many.</summary>
    const int Most = 100;

    // The oldest first.
    readonly Queue<SpriteView> lying = [];
    readonly Queue<(SpriteView Arrow, double GoneAt)> fading = [];
    readonly Stack<SpriteView> idle = [];
    double now;

    QVCombatParams Numbers => site.Sim.Cfg.combat ?? defaults;
    static readonly QVCombatParams defaults = new();

    /// <param name="facing">Degrees.</param>
    public void Add(Vector3 place, float facing, Sprite sprite, float worldWidth)
    {
        int most = Numbers.maxStuckArrows;
        if (most <= 0) return;
        while (lying.Count >= most) Evict(most);

        SpriteView arrow = idle.TryPop(out SpriteView? known) ? known : Make();
        arrow.Sprite = sprite;
        arrow.Color = spent;
        arrow.Node.Active = true;
        arrow.Node.Position = place;
        arrow.Node.Angle = facing;
        arrow.Node.Scale = new Vector2(QVSpriteMap.ScaleForWorldWidth(sprite, worldWidth));
        lying.Enqueue(arrow);
    }

    /// <inheritdoc cref="BoardSite.PlaceCopy"/>
    public void TakeOver(QVStuckArrows there, float stretch)
    {
        foreach (SpriteView arrow in there.lying) lying.Enqueue(site.PlaceCopy(arrow, stretch));
    }

    public void Tick(float dt)
    {
        now += dt;
        double fadeSeconds = Numbers.stuckArrowFadeSeconds;
        while (fading.TryPeek(out (SpriteView Arrow, double GoneAt) oldest) && oldest.GoneAt <= now) Park(fading.Dequeue().Arrow);
        foreach ((SpriteView arrow, double goneAt) in fading)
            arrow.Color = spent with { A = (float)Math.Clamp((goneAt - now) / fadeSeconds, 0, 1) };
    }

    /// <summary>Makes one more in quiet frames, until there are enough for a long battle.</summary>
    public void PrepareNext()
    {
        // A quarter more, for those that fade.
        if (lying.Count + fading.Count + idle.Count < Math.Min(Numbers.maxStuckArrows, Most) * 5 / 4) Park(Make());
    }

    SpriteView Make() => site.Place("StuckArrow", null, BoardOrder.StuckArrows);

    void Evict(int most)
    {
        if (fading.Count >= most) Park(fading.Dequeue().Arrow);
        fading.Enqueue((lying.Dequeue(), now + Numbers.stuckArrowFadeSeconds));
    }

    void Park(SpriteView arrow)
    {
        arrow.Node.Active = false;
        idle.Push(arrow);
    }
}
