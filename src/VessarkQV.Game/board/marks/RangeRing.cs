namespace VessarkQV.Game;

/// <summary>A dashed circle that shows how far a tower reaches. Each of its four movements has a node, inside that of the last.</summary>
sealed class RangeRing
{
    /// <summary>Seconds. Longer frames are hitches, and the ring waits for the next one.</summary>
    const float LongestStep = 0.1f;

    readonly Node node;
    readonly QVRangeRingGrowth growth;
    readonly QVRangeRingVisibility visibility;
    readonly QVRangeRingBreath breath;
    readonly QVRangeRingRotation rotation;

    /// <param name="order">The drawing order of its dark edge; the blue line takes the next one.</param>
    public RangeRing(BoardSite site, string name, int order)
    {
        node = new Node(name, site.Root);
        Node appearance = new("Appearance", node), breathing = new("Breath", appearance), turning = new("Rotation", breathing);
        site.Place("DashedOutline", QVSpriteMap.RingOutline, order, QVSpriteMap.RangeIndicatorOutline, turning);
        site.Place("DashedBlue", QVSpriteMap.Ring, order + 1, QVSpriteMap.RangeIndicatorBlue, turning);

        breath = new QVRangeRingBreath(breathing);
        growth = new QVRangeRingGrowth(node, breath, site.CellRatio);
        visibility = new QVRangeRingVisibility(node, appearance);
        rotation = new QVRangeRingRotation(turning);
    }

    /// <param name="range">In cells.</param>
    /// <param name="owner">Any number for the tower. The ring grows to a new range of the same one, and jumps to that of another.</param>
    public void Show(Vector3 at, double range, int owner)
    {
        node.Position = at with { Z = 0 };
        growth.SetTarget(2 * (float)range, owner, animate: visibility.IsVisibleOrAnimating);
        visibility.Show();
    }

    public void Hide() => visibility.Hide();

    public void Tick(float dt)
    {
        if (dt is <= 0 or >= LongestStep || !visibility.IsVisibleOrAnimating) return;
        growth.Tick(dt);
        visibility.Tick(dt);
        breath.Tick(dt);
        rotation.Tick(dt);
    }
}
