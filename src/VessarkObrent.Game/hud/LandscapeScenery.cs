namespace VessarkObrent.Game;

/// <summary>A flat box with a line round it.</summary>
sealed class GreyBox : Element
{
    public GreyBox(string name, Rect place, Color fill, float strokePx, Color? outline = null)
    {
        Name = name;
        Pin = Boxes.Place(place);
        Style.Fill = fill;
        Boxes.AddOutline(this, strokePx, outline);
    }

    public GreyBox(string name, ObrentLayoutBComponent box, Color fill) : this(name, box.Box, fill, box.strokePx) { }
}

/// <summary>
/// The boxes of the landscape layout that no part of the HUD fills: rails, bands, vistas. The kit's pictures stand for those that it has,
/// the others are grey. Presses go through.
/// </summary>
static class LandscapeScenery
{
    /// <summary>Their boxes are scenery, though they have a slot. So are those of the cards.</summary>
    static readonly string[] sceneSlots = ["board", "leftVista", "rightVista", "outerFrame"];

    public static void Draw(Element root)
    {
        HashSet<string> filled = [.. ObrentLayoutB.Data!.slots!
            .Where(slot => !sceneSlots.Contains(slot.key) && !slot.key.StartsWith("buildCard"))
            .Select(slot => slot.componentId)];
        IEnumerable<ObrentLayoutBComponent> upward =
            ObrentLayoutB.Data.components!.OrderBy(box => box.zIndex).ThenBy(box => box.id, StringComparer.Ordinal);
        foreach (ObrentLayoutBComponent box in upward)
        {
            // The kit has one picture for all that belongs to the treasury, and one for the senate.
            bool framed = KitArt.KitArtActive && (box.id.StartsWith("treasury-") || box.id.StartsWith("senate-"));
            if (filled.Contains(box.id) || framed) continue;
            if (KitArt.Kit(box.id) != null) DrawPicture(root, box);
            else if (Grey(box) is { } grey) root.Add(grey);
        }
    }

    static void DrawPicture(Element root, ObrentLayoutBComponent box)
    {
        string id = box.id, name = "CompB_" + id;
        if (id.StartsWith("frame-band-") || id.StartsWith("corner-medallion-")) KitArt.KitFramePiece(root, id);
        else if (id.EndsWith("-vista-band")) KitArt.KitVistaCover(root, id);
        else if (id == "approach-arrow") KitArt.KitNatural(root, name, box.Box, id, 0.5f, 1);
        else KitArt.KitImage(root, name, box.Box, id);
    }

    /// <summary>Null: the box stays open, and the world shows through.</summary>
    static Element? Grey(ObrentLayoutBComponent box)
    {
        string name = "CompB_" + box.id;
        switch (box.role)
        {
            case "reserved-art-band":
                Element band = Boxes.BorderRing("ReservedB_" + box.id, box.Box, Math.Max(box.strokePx, 2), ObrentLayoutB.OutlineCol);
                Tag(band, $"{box.regionId} · {box.role}{(box.synthesized ? " (synth)" : "")}");
                return band;
            case "world-slot":
                if (box != ObrentLayoutB.Slot("board")) return null;
                Element board = Boxes.BorderRing("BoardSlotB", box.Box, 2, ObrentLayoutB.OutlineLight);
                Tag(board, box.regionId + " · board slot");
                return board;
            case "reading":
                return new GreyBox(name, box.Box, ObrentLayoutB.Reading, box.strokePx, ObrentLayoutB.OutlineLight) { TakesPointer = false };
            default:
                Color fill = box.role == "action" ? ObrentLayoutB.Action : ObrentLayoutB.Structure;
                return new GreyBox(name, box, fill) { TakesPointer = false };
        }
    }

    /// <summary>Names of boxes are only shown when the boxes are also written to the log.</summary>
    static void Tag(Element box, string text)
    {
        if (LayoutDump.DumpRequested) Boxes.CornerTag(box, text);
    }
}
