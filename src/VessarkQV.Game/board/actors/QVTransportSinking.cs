namespace VessarkQV.Game;

/// <summary>A ship that was shot goes down where it was, and is gone.</summary>
sealed class QVTransportSinking(QVGame game, SpriteView body, QVFrameAnimationClock animation) : Component
{
    /// <param name="source">The ship as it was last seen.</param>
    public static void Spawn(BoardSite site, SpriteView source)
    {
        if (QVTransportAnimation.Create(death: true) is not { } animation) return;
        animation.Restart();
        SpriteView body = site.Place("TransportSinking", animation.CurrentSprite, source.Order);
        body.FlipX = source.FlipX;
        body.Node.Position = source.Node.WorldPosition;
        body.Node.Scale = source.Node.WorldScale;
        QVOcclusionOutline.MarkOccludee(body);
        body.Node.Add(new QVTransportSinking(site.Game, body, animation));
    }

    protected override void LateFrame()
    {
        animation.Tick(Clock.Delta * game.ClockScale);
        body.Sprite = animation.CurrentSprite;
        if (animation.IsComplete) Node.Destroy();
    }
}
