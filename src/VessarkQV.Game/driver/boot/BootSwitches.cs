using System.Globalization;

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

    public BootSwitches(string url, IReadOnlyList<string> args)
    {
        AlternativeLook = Text("alter") == "1";
        ExperimentId = AlternativeLook ? "qv" : Text("exp");
        DeveloperPanel = Text("dev") == "1" || args.Contains("-devpanel");
        EventLog = Text("truth") == "1";
        ForcedResult = DeveloperPanel ? Text("resultaudit") : "";
        TypographyAudit = DeveloperPanel ? Text("typographyaudit") : "";
        Swarm = Math.Max(Number("swarm"), 0);

        int? filmed = QVDevCaptureShot.CaptureLevel(args);
        bool audited = ForcedResult != "" || TypographyAudit != "" || DeveloperTools.StagesEffect(url, args);
        Muted = filmed != null || audited;
        if (filmed != null) DirectLevel = filmed - 1;
        else if (Text("level") != "") DirectLevel = Number("level") - 1;
        else if (audited || Swarm > 0 || Text("menu") == "0") DirectLevel = 0;

        string Text(string name) => QVUrl.GetParam(url, name) ?? "";
        int Number(string name) => int.TryParse(Text(name), CultureInfo.InvariantCulture, out int number) ? number : 0;
    }
}
