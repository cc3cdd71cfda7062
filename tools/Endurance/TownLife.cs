namespace Endurance;

/// <summary>Tamsorel plays itself, six times as fast as for players.</summary>
sealed class TownLife : IdleLife
{
    const double Speed = 6;

    public TownLife() : base(Tamsorel.Game.Entry.Game, "?lang=en&demo=1&dev=1") => Tap("speed");

    public override string Progress => Scene.Find<Panel>()!.Root.Find<Label>("money")?.Text ?? "";

    public override void LiveOn() => Step(frames: 200, seconds: 0.1f, Speed);
}
