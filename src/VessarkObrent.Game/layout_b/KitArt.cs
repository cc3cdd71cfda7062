using System.Collections;

namespace VessarkObrent.Game;

/// <summary>
/// Finished pictures for some boxes of the landscape layout: frames, vistas, cards. The page address asks for them; where one is missing,
/// the box stays grey.
/// </summary>
public static class KitArt
{
    /// <summary>Without pictures: the width of the frame at the left edge, the heights of the bands above and below the vistas.</summary>
    const float UsualFrame = 14, UsualTop = 125, UsualBottom = 200;

    const float UsualScale = 0.9375f;

    const string FrameLeft = "frame-band-left";

    /// <summary>The file for each id.</summary>
    internal static readonly (string Id, string File)[] KitFiles =
    [
        ("hud-gold-frame", "hud-gold-frame_hollow.png"),
        ("hud-senate-frame", "hud-senate-frame.png"),
        ("approach-arrow", "gate-marker-arrow_north.png"),
        ("speed-chip", "speed-toggle_chip_base.png"),
        ("lock-roundel-slot", "lock-roundel.png"),
        ("seg-medallion-a", "section-medallion_coin.png"),
        ("seg-medallion-b", "section-medallion_coin.png"),
        ("section-strip-band", "bottom-tray_section-strip_notext.png"),
        ("card-wall", "build-card_wall_unlocked_notext.png"),
        ("card-arrow", "build-card_arrow-tower_unlocked_notext.png"),
        ("card-ice", "build-card_ice-altar_unlocked_notext.png"),
        ("left-vista-band", "left-vista.png"),
        ("right-vista-band", "right-vista.png"),
        ("corner-medallion-tl", "screen-outer-frame_corner_tl.png"),
        ("corner-medallion-tr", "screen-outer-frame_corner_tr.png"),
        ("corner-medallion-bl", "screen-outer-frame_corner_bl.png"),
        ("corner-medallion-br", "screen-outer-frame_corner_br.png"),
        ("frame-band-top", "screen-outer-frame_band_top_sample.png"),
        ("frame-band-bottom", "screen-outer-frame_band_top_sample.png"),
        (FrameLeft, "screen-outer-frame_band_left_sample.png"),
        ("frame-band-right", "screen-outer-frame_band_left_sample.png"),
    ];

    static readonly Dictionary<string, Texture> kitTex = [];

    /// <summary>At least one picture is there.</summary>
    public static bool KitArtActive { get; private set; }

    public static bool KitArtRequested => App.Asked("art") == "kit1";

    /// <summary>Canvas pixels for a pixel of the pictures.</summary>
    static float Scale => ObrentLayoutB.Data?.provenance is { mappingScale: > 0 and var told } ? told : UsualScale;

    /// <param name="folder">Where the pictures lie, beside the layout's file.</param>
    public static IEnumerator LoadKitAsync(string folder = "obrent_kit1/")
    {
        KitArtActive = false;
        kitTex.Clear();
        if (!ObrentLayoutB.IsRequested() || !KitArtRequested) yield break;
        foreach (string file in KitFiles.Select(kit => kit.File).Distinct())
        {
            using Request request = Web.Get(DataFile.Address(folder + file));
            yield return request;
            Take(file, request);
        }
        KitArtActive = kitTex.Count > 0;
        Log.Info($"[ObrentLayoutB] kit-art {(KitArtActive ? "active" : "EMPTY")} ({kitTex.Count} ids)");
    }

    /// <summary>Null: the box stays grey.</summary>
    public static Texture? Kit(string id) => kitTex.GetValueOrDefault(id);

    /// <summary>The picture over the whole rect. Null: there is none.</summary>
    public static Element? KitImage(Element parent, string name, Rect rect, string id) => Show(parent, name, rect, id, null);

    /// <summary>The picture in its own size, within a zone.</summary>
    /// <param name="ax">0 at the zone's left, 1 at its right.</param>
    /// <param name="ay">0 at its top, 1 at its bottom.</param>
    public static Element? KitNatural(Element parent, string name, Rect zone, string id, float ax, float ay)
    {
        if (SizeOf(id) is not { } size) return null;
        Vector2 corner = new Vector2(zone.X, zone.Y) + (zone.Size - size) * new Vector2(ax, ay);
        return KitImage(parent, name, new Rect(corner.X, corner.Y, size.X, size.Y), id);
    }

    /// <summary>A band or a corner of the screen's frame. Bands repeat their picture, and mirror it below and at the right.</summary>
    public static void KitFramePiece(Element parent, string id)
    {
        if (SizeOf(id) is not { } size) return;
        float w = size.X, h = size.Y, right = ObrentLayoutB.RefW - w, bottom = ObrentLayoutB.RefH - h;
        float across = Math.Max(ObrentLayoutB.RefW / Math.Max(w, 1), 1), down = Math.Max(ObrentLayoutB.RefH / Math.Max(h, 1), 1);
        (Rect Place, Rect? Window)? piece = id switch
        {
            "frame-band-top" => (new(0, 0, ObrentLayoutB.RefW, h), new(0, 0, across, 1)),
            "frame-band-bottom" => (new(0, bottom, ObrentLayoutB.RefW, h), new(0, 1, across, -1)),
            FrameLeft => (new(0, 0, w, ObrentLayoutB.RefH), new(0, 0, 1, down)),
            "frame-band-right" => (new(right, 0, w, ObrentLayoutB.RefH), new(1, 0, -1, down)),
            "corner-medallion-tl" => (new(0, 0, w, h), null),
            "corner-medallion-tr" => (new(right, 0, w, h), null),
            "corner-medallion-bl" => (new(0, bottom, w, h), null),
            "corner-medallion-br" => (new(right, bottom, w, h), null),
            _ => null,
        };
        if (piece is var (place, window)) Show(parent, "CompB_" + id, place, id, window);
    }

    /// <summary>Fills the room beside the board with a landscape that stands on its lower edge.</summary>
    /// <param name="id">"left-vista-band" or "right-vista-band".</param>
    public static void KitVistaCover(Element parent, string id)
    {
        if (Kit(id) is not { } picture) return;
        float frame = SizeOf(FrameLeft)?.X ?? UsualFrame;
        float top = ObrentLayoutB.Comp("hud-band-backing")?.Box.Bottom ?? UsualTop;
        float bottom = ObrentLayoutB.Comp("section-strip-band")?.Box.Y ?? ObrentLayoutB.RefH - UsualBottom;
        (float left, float right) = id == "left-vista-band"
            ? (frame, ObrentLayoutB.Comp("board-rail-left")?.Box.X ?? 0.33f * ObrentLayoutB.RefW)
            : (ObrentLayoutB.Comp("board-rail-right")?.Box.Right ?? 0.67f * ObrentLayoutB.RefW, ObrentLayoutB.RefW - frame);

        Rect zone = new(left, top, right - left, bottom - top);
        Element window = new() { Name = "VistaZone_" + id, Pin = Boxes.Place(zone), TakesPointer = false, Style = { Clip = true } };
        parent.Add(window);
        float cover = Math.Max(zone.Width / picture.Width, zone.Height / picture.Height);
        Vector2 size = cover * new Vector2(picture.Width, picture.Height);
        KitImage(window, "CompB_" + id, new Rect((zone.Width - size.X) / 2, zone.Height - size.Y, size.X, size.Y), id);
    }

    static void Take(string file, Request request)
    {
        Texture? picture = request.Ok ? Texture.Decode(request.Bytes, file) : null;
        if (picture == null)
        {
            Log.Error($"[ObrentLayoutB] kit piece missing: {file} ({(request.Ok ? "no picture" : request.Error)})");
            return;
        }
        picture.Repeat = true;
        foreach ((string id, string of) in KitFiles)
            if (of == file) kitTex[id] = picture;
    }

    static Vector2? SizeOf(string id) => Kit(id) is { } picture ? Scale * new Vector2(picture.Width, picture.Height) : null;

    static Element? Show(Element parent, string name, Rect rect, string id, Rect? window)
    {
        if (Kit(id) is not { } picture) return null;
        Element image = new() { Name = name, Pin = Boxes.Place(rect), TakesPointer = false, Style = { Sprite = picture, Window = window } };
        parent.Add(image);
        return image;
    }
}
