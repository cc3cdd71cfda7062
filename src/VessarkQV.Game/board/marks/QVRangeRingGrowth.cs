namespace VessarkQV.Game;

/// <summary>Gives a range ring its size, and eases it to a new one.</summary>
sealed class QVRangeRingGrowth(Node node, QVRangeRingBreath breath, float cellRatio)
{
    const float DurationSeconds = 0.35f, LeastChange = 0.0001f;

    int? owner;
    float from, target, age = DurationSeconds;

    /// <summary>In cells, as all sizes here.</summary>
    public float ShownDiameterCells { get; private set; }

    /// <param name="animate">False: it jumps there, as it does for another owner.</param>
    public void SetTarget(float diameter, int owner, bool animate)
    {
        if (!animate || owner != this.owner || ShownDiameterCells <= 0)
        {
            ShownDiameterCells = diameter;
            target = diameter;
            age = DurationSeconds;
        }
        else if (MathF.Abs(diameter - target) > LeastChange)
        {
            from = ShownDiameterCells;
            target = diameter;
            age = 0;
        }
        this.owner = owner;
        Apply();
    }

    public void Tick(float dt)
    {
        if (age >= DurationSeconds) return;
        age += dt;
        ShownDiameterCells = float.Lerp(from, target, Ease.Out(age / DurationSeconds, power: 3));
        Apply();
    }

    void Apply()
    {
        node.Scale = new Vector2(ShownDiameterCells, ShownDiameterCells * cellRatio);
        breath.DiameterCells = ShownDiameterCells;
    }
}
