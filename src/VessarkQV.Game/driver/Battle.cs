using System.Diagnostics.CodeAnalysis;

namespace VessarkQV.Game;

/// <summary>The battle that is played: its level, its numbers and the towers in the tray.</summary>
sealed class Battle
{
    readonly ExperimentDef experiment;
    readonly bool[] slotLive = new bool[QVMeta.SlotCount];
    int weatherSeed = 1;

    /// <summary>Replaced by each <see cref="Begin"/>.</summary>
    public QVSim Sim { get; private set; }

    /// <summary>Null: the numbers' own board.</summary>
    public QVLevelDef? Level { get; private set; }

    /// <summary>-1 without a level.</summary>
    public int LevelIndex { get; private set; } = -1;
    public bool Endless { get; private set; }

    /// <summary>Levels are opened to be drawn, not to be played: see <see cref="DraftConfig"/>.</summary>
    public bool TakesDrafts { get; set; }

    /// <summary>What the player has unlocked, for the next battle. Null: everything.</summary>
    public QVMetaProgress? Meta { get; set; }

    /// <summary>The index of the tower in each slot of the tray, -1 for none.</summary>
    public int[] Loadout { get; private set; }
    public int SlotsLive { get; private set; }

    public Battle(ExperimentDef experiment)
    {
        this.experiment = experiment;
        Begin();
    }

    public bool IsSlotLive(int slot) => slot is >= 0 and < QVMeta.SlotCount && slotLive[slot];

    public void Choose(int levelIndex, QVLevelDef? level, bool endless)
    {
        Level = level;
        LevelIndex = level == null ? -1 : levelIndex;
        Endless = endless && level != null;
    }

    /// <summary>Endless battles have other weather each time.</summary>
    public void RollWeather() => weatherSeed = Dice.Next(1, int.MaxValue);

    /// <summary>Throws when the experiment names unknown rules; the old battle then stays.</summary>
    [MemberNotNull(nameof(Sim), nameof(Loadout))]
    public void Begin()
    {
        QVSim sim = NewSim();
        foreach (ISimMechanic mechanic in ExperimentRegistry.CreateSimMechanics(experiment)) sim.AttachMechanic(mechanic);
        Sim = sim;
        Loadout = QVMeta.ResolveLoadout(sim.Cfg, Meta);
        OpenSlots(sim.Cfg);
    }

    /// <summary>A level, or built-in numbers, that break a rule cannot be played at all, and the message names it.</summary>
    QVSim NewSim()
    {
        try
        {
            QVCampaign.ValidateBuiltIn(Level);
            return new QVSim(NextConfig());
        }
        catch (ArgumentException mistake)
        {
            throw QVCampaign.Located(Level, mistake);
        }
    }

    /// <summary>The numbers in force, with what the level, the developer's switches and the player's perks make of them.</summary>
    public QVConfigData NextConfig() => TakesDrafts ? DraftConfig(out _) : ConfigOf(Level);

    /// <summary>
    /// The same for a level whose board is still being drawn. As long as its waves want more than that has, like ships without a sea, the
    /// numbers' own waves stand in for them.
    /// </summary>
    /// <param name="missing">What they want; null: they have it all.</param>
    public QVConfigData DraftConfig(out string? missing)
    {
        missing = null;
        try
        {
            return ConfigOf(Level);
        }
        catch (ArgumentException mistake) when (Level != null)
        {
            QVLevelDef board = Level.CloneShallow();
            board.waves = null;
            missing = mistake.Message;
            return ConfigOf(board);
        }
    }

    QVConfigData ConfigOf(QVLevelDef? level)
    {
        QVConfigData cfg = QVConfigLoader.NumbersFor(level);
        if (level != null)
        {
            // Both return a copy, so it may be written into.
            cfg = Endless ? QVEndless.BuildConfig(cfg, level, weatherSeed) : QVCampaign.BuildConfig(cfg, level);
            QVSceneOverride.ApplyTo(cfg);
            QVRainOverride.ApplyTo(cfg);
            QVSwarm.ApplyTo(cfg);
        }
        return Meta == null ? QVMeta.GrantAllPerks(cfg) : QVMeta.ApplyToConfig(cfg, Meta);
    }

    /// <summary>Gives the running battle the numbers that were just loaded. False: they do not fit it, and the old ones stay.</summary>
    public bool TryHotSwapConfig()
    {
        BallistaFeel.ApplyDef(QVConfig.Data.ballistaFeel, "numbers_qv.json (reloaded)");
        try
        {
            Sim.SetConfig(NextConfig());
            return true;
        }
        catch (Exception error)
        {
            Log.Warn($"[QVGame] hot-swap rejected (structure changed?): {error.Message}");
            return false;
        }
    }

    void OpenSlots(QVConfigData cfg)
    {
        for (int slot = 0; slot < slotLive.Length; slot++) slotLive[slot] = Meta?.IsSlotUnlocked(cfg, slot) ?? true;
        SlotsLive = slotLive.Count(live => live);
    }
}
