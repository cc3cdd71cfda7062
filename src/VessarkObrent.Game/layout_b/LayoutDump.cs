using System.Collections;

namespace VessarkObrent.Game;

/// <summary>Logs where the boxes of the landscape layout ended up, for the tool that makes the layout's file to compare.</summary>
public static class LayoutDump
{
    static readonly string[] prefixes = ["CompB_", "ReservedB_"];

    /// <summary>Elements that stand in for the box of a slot.</summary>
    static readonly Dictionary<string, string> slots = new()
    {
        ["Wave"] = "waveEra",
        ["TabB_0"] = "tabDefense",
        ["TabB_1"] = "tabResource",
        ["TabB_2"] = "tabCivic",
        ["TabB_3"] = "speedChip",
        ["SenateB"] = "senateHp",
        ["TreasuryB"] = "treasury",
        ["BoardSlotB"] = "board",
        ["DirectionB"] = "directionBanner",
        ["StartWaveB"] = "startWave",
        ["BottomPanelB"] = "buildBar",
        ["InfoSurfaceB"] = "infoSurface",
    };

    public static bool DumpRequested => App.PageUrl.Contains("dump=1");

    /// <param name="root">Of the HUD's panel.</param>
    public static IEnumerator DumpNextFrame(Element root)
    {
        yield return null;
        root.Panel?.LayOut();
        Log.Info($"[LayoutBDump]DONE count={Dump(root)}");
    }

    /// <summary>The id of the box that an element shows. Null: it shows none.</summary>
    public static string? DumpIdFor(string name)
    {
        foreach (string prefix in prefixes)
            if (name.StartsWith(prefix)) return name[prefix.Length..];
        return slots.TryGetValue(name, out string? slot) ? ObrentLayoutB.Slot(slot)?.id : null;
    }

    /// <summary>Parents before children; what is hidden is left out. Returns how many there were.</summary>
    static int Dump(Element element)
    {
        if (!element.Shown) return 0;
        int count = 0;
        if (DumpIdFor(element.Name) is { } id)
        {
            Rect box = element.Bounds;
            Log.Info($"[LayoutBDump]{{\"id\":{FlatJson.Quote(id)},\"rect\":[{box.X:F1},{box.Y:F1},{box.Width:F1},{box.Height:F1}]}}");
            count++;
        }
        foreach (Element child in element.Children) count += Dump(child);
        return count;
    }
}
