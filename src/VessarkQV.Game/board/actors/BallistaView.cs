/*
 * Draws the tower as a stand and a head, the head hanging from a pivot node of its own. Each Move
 * first advances the aim, then places the pivot by its angle and recoil. Last comes the frame of
 * the shot animation, if there is one.
 */
namespace VessarkQV.Game;

/// <summary>A bow that turns on its stand and is thrown back by its own shots.</summary>
sealed class BallistaView : TowerView
{
    const float Scale = TowerArt.BallistaVisualScale;

    readonly BallistaHead aim = new();
    readonly Node pivot;
    readonly SpriteView head;
    QVFrameAnimationClock? shot;

    public BallistaView(BoardSite site, QVTower tower) : base(site, tower)
    {
        Body = PlaceStanding("Body", QVSpriteMap.BallistaBaseSprite());
        Body.Node.Scale = new Vector2(Scale);
        Body.Node.Position = new Vector3(0, TowerArt.BottomAlignedLocalY(Body.Sprite, Scale), 0);

        pivot = new Node("HeadPivot", Node);
        head = PlaceStanding("Head", QVSpriteMap.BallistaHeadSprite(), pivot);
        head.Node.Scale = new Vector2(Scale);
        Wear(null);
        Turn();
    }

    public override SpriteView Body { get; }

    protected override bool Wear(string? perkId)
    {
        // Without an animation for this perk, the clock and picture in use stay as they are.
        if (QVSpriteMap.CreateBallistaHeadFireAnimation(perkId) is not { } next) return false;
        shot = next;
        head.Sprite = shot.CurrentSprite;
        return true;
    }

    protected override void Move(float battleDt)
    {
        aim.Advance(Tower, turnsInBattle: Def.turnSpeedDegPerSec > 0, HasFired, battleDt);
        Turn();
        // It flashes together with its stand.
        head.Extra = Body.Extra;
        if (shot == null) return;
        // Restarting before the tick lets a new shot cut off one that is still playing.
        if (HasFired) shot.Restart();
        shot.Tick(battleDt);
        head.Sprite = shot.CurrentSprite;
    }

    /// <summary>The stand's own pivot is the joint.</summary>
    void Turn()
    {
        Vector3 joint = Body.Node.Position;
        Vector2 at = new Vector2(joint.X, joint.Y + BallistaFeel.PivotYAdjustPx / BallistaFeel.PixelsPerUnit * Scale) + aim.Recoil * Scale;
        pivot.Position = new Vector3(at, -BoardSite.WithinObjectDepthStep);
        // The head's picture faces BaseFacingDeg by itself, so an aim at that angle leaves the
        // pivot unturned.
        pivot.Angle = aim.AngleDeg - BallistaFeel.BaseFacingDeg;
    }
}
