namespace VessarkQV.Game;

/// <summary>Collects hits on buildings beside the road for the overlay. Add it after the economy, which must count a hit first.</summary>
sealed class B4ViewProbe : SimMechanicBase
{
    public const string ProbeId = "b4_view_probe";

    public override string Id => ProbeId;

    /// <summary>Not shown yet, the oldest first.</summary>
    public Queue<Hit> Hits { get; private set; } = [];

    public override void OnRoadsideHit(QVSim sim, int targetId, double damage) => Hits.Enqueue(new(targetId, damage));

    /// <summary>Hits in a forecast are not shown.</summary>
    public override ISimMechanic CloneForForecast() => new B4ViewProbe();

    /// <param name="damage">1 is a whole building.</param>
    public readonly record struct Hit(int targetId, double damage);
}
