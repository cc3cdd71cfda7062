namespace VessarkQV.Game;

/// <summary>What page address and command line ask of the start. Without switches the menu opens.</summary>
sealed class BootSwitches
{
    public bool AlternativeLook { get; }

    /// <summary>Null or an unknown id: the game as it is.</summary>
    public string? ExperimentId { get; }

    /// <summary>Turns on the developers' keys too.</summary>
    public bool DeveloperPanel { get; }

    /// <summary>Whether every action goes to the log.</summary>
    public bool EventLog { get; }

    /// <summary>The level that opens instead of the menu, counted from 0. The campaign may be shorter.</summary>
    public int? DirectLevel { get; }

    /// <summary>For captures and audits.</summary>
    public bool Muted { get; }

    /// <summary>The number of enemies in one wave; 0: the waves as they are.</summary>
    public int Swarm { get; }

    /// <summary>How the first battle is to end at once: see <see cref="FlowAids.ForceResult"/>.</summary>
    public string ForcedResult { get; }

    /// <summary>The state in which the HUD shows its texts for inspection.</summary>
    public string TypographyAudit { get; }

    public BootSwitches()
    {
        AlternativeLook = App.Switch("alter");
        ExperimentId = AlternativeLook ? "qv" : App.Asked("exp");
        DeveloperPanel = App.Switch("dev") || App.Args.Contains("-devpanel");
        EventLog = App.Switch("truth");
        ForcedResult = DeveloperPanel ? App.Asked("resultaudit") : "";
        TypographyAudit = DeveloperPanel ? App.Asked("typographyaudit") : "";
        Swarm = Math.Max(App.Asked("swarm", 0), 0);

        int? filmed = QVDevCaptureShot.CaptureLevel(App.Args);
        bool audited = ForcedResult != "" || TypographyAudit != "" || DeveloperTools.StagesEffect;
        Muted = filmed != null || audited;
        if (filmed != null) DirectLevel = filmed - 1;
        else if (App.Asked("level") != "") DirectLevel = App.Asked("level", 0) - 1;
        else if (audited || Swarm > 0 || App.Asked("menu") == "0") DirectLevel = 0;
    }
}
