namespace VessarkQV.Game;

/// <summary>Tells the overlay of every hit on a building beside the road. Add it after the economy, which has then counted the hit.</summary>
sealed class B4ViewProbe : SimMechanicBase
{
    public const string ProbeId = "b4_view_probe";

    public override string Id => ProbeId;

    /// <summary>Not shown yet, the oldest first.</summary>
    public Queue<Hit> Hits { get; private set; } = [];

    public override void OnRoadsideHit(QVSim sim, int targetId, double damage) => Hits.Enqueue(new(targetId, damage));

    /// <summary>Nobody sees what happens in a forecast.</summary>
    public override ISimMechanic CloneForForecast() => new B4ViewProbe();

    /// <param name="damage">1 is a whole building.</param>
    public readonly record struct Hit(int targetId, double damage);
}
