using Circle = VessarkQV.Core.QVBeaconRingGeometry.Circle;

namespace VessarkQV.Game;

/// <summary>How far the drummers are heard: with each beat a wave runs out from them, and theirs join. They drum in pauses too.</summary>
sealed class DrumBeats
{
    const float BeatsPerSecond = 0.7f;

    /// <summary>How far out a wave begins, in cells: round the drummer's feet.</summary>
    const float Start = 0.5f;

    /// <summary>Dark on the pale paving of the day, light by night.</summary>
    static readonly Color byDay = new(0.3f, 0.1f, 0.5f, 0.6f), byNight = new(0.72f, 0.55f, 1, 0.7f);

    static readonly Uniform beatColor = new("_BeatColor");

    readonly BoardSite site;
    readonly CirclesOutline outline;
    readonly List<Circle> circles = [];

    public DrumBeats(BoardSite site)
    {
        this.site = site;
        outline = new CirclesOutline(site, "DrumBeats", "Shaders/VessarkQVDrumBeat", halfWidth: 0.4f);
    }

    public void Follow()
    {
        if (outline.View is not { } view) return;
        double beat = Clock.Now * BeatsPerSecond;
        float share = (float)(beat - Math.Floor(beat));
        FindCircles(Ease.Out(share));
        view.Enabled = circles.Count > 0;
        if (!view.Enabled) return;
        outline.Build(circles);
        float night = QVNightSceneEffect.NightAmount(site.Game);
        Color color = Color.Lerp(byDay, byNight, night);
        view.Order = night > 0.5f ? BoardOrder.BeaconRings : BoardOrder.Corpses;
        view.Material!.Values.Set(beatColor, new Vector4(color.R, color.G, color.B, color.A * (1 - share * share)));
    }

    /// <param name="way">How far the wave has come, from 0 to 1.</param>
    void FindCircles(float way)
    {
        circles.Clear();
        foreach (QVEnemy enemy in site.Sim.Enemies)
        {
            QVEnemyDef def = site.Sim.Cfg.enemies[enemy.defIndex];
            if (enemy.alive && def is { slowResistPct: > 0, slowResistRadius: > 0 })
                circles.Add(new Circle((float)enemy.posX, (float)enemy.posY, float.Lerp(Start, (float)def.slowResistRadius, way)));
        }
    }
}
