using System.Collections;
using System.Text.Json;

namespace VessarkObrent.Game;

/// <summary>
/// The landscape layout that is in force, if there is one: it must be asked for, and its file must be there and sound. All boxes are in
/// pixels of its own canvas, from the top left.
/// </summary>
public static partial class ObrentLayoutB
{
    public const string FileName = "obrent_layout_b.json";

    const string CardKey = "buildCard";

    /// <summary>A file without one of them is refused.</summary>
    public static readonly string[] RequiredSlots =
    [
        "treasury", "senateHp", "waveEra", "directionBanner", "board", "leftVista", "rightVista", "outerFrame", "buildBar", "speedChip",
        "tabDefense", "tabResource", "tabCivic", "startWave", "infoSurface", "manage1", "manage2", "manage3", "harvestModal",
        "segmentModal", "buildCard0",
    ];

    static Dictionary<string, ObrentLayoutBComponent> byId = [], bySlot = [];

    /// <summary>Fixed before the screen is built.</summary>
    public static bool Active { get; private set; }

    /// <summary>The outcome of the last load, for developers.</summary>
    public static string LastStatus { get; private set; } = "not requested";

    public static ObrentLayoutBData? Data { get; private set; }

    /// <summary>The boxes for build cards, from the first card on.</summary>
    public static IReadOnlyList<ObrentLayoutBComponent> CardSlots { get; private set; } = [];

    public static float RefW => Data?.canvas!.width ?? 1280;
    public static float RefH => Data?.canvas!.height ?? 720;

    public static bool IsRequested() => IsRequested(App.PageUrl, App.Args);

    public static bool IsRequested(string url, IReadOnlyList<string> args) => ObrentUrl.IsLayoutB169(url) || args.Contains("-layoutb169");

    public static string BuildUrl(bool cacheBust) => DataFile.Address(FileName, cacheBust);

    public static IEnumerator LoadAsync(bool cacheBust)
    {
        Reset();
        if (!IsRequested()) yield break;
        using Request request = Web.Get(BuildUrl(cacheBust));
        yield return request;
        if (!request.Ok) Refuse($"missing ({request.Error}) — run scripts/gen_obrent_layout_from_grid;");
        else Take(request.Text);
    }

    /// <summary>Throws a <see cref="FormatException"/> that names the first broken rule.</summary>
    public static ObrentLayoutBData Parse(string? json)
    {
        ObrentLayoutBData data = Read(json);
        Require(data.schemaVersion == 1, "schemaVersion must be 1");
        Require(data.canvas is { width: > 0, height: > 0 }, "canvas width/height must be positive");
        Require(data.components is { Count: > 0 }, "components must be non-empty");
        Require(data.slots is { Count: > 0 }, "slots must be non-empty");

        HashSet<string> ids = [], keys = [];
        foreach (ObrentLayoutBComponent? component in data.components!)
        {
            Require(component is { id.Length: > 0 }, "component without id");
            Require(ids.Add(component!.id), $"duplicate component id {component.id}");
            Require(component.rect is [_, _, > 0, > 0], $"component {component.id} rect must be [x,y,w,h] with w,h>0");
            if (component.readingFace is not { Count: 4 }) component.readingFace = component.rect;
        }
        foreach (ObrentLayoutBSlot? slot in data.slots!)
        {
            Require(slot is { key.Length: > 0, componentId.Length: > 0 }, "slot with empty key/componentId");
            Require(keys.Add(slot!.key), $"duplicate slot key {slot.key}");
            Require(ids.Contains(slot.componentId), $"slot {slot.key} points at unknown component {slot.componentId}");
        }
        foreach (string key in RequiredSlots) Require(keys.Contains(key), $"required slot missing: {key}");
        Require(data.provenance is null or { mappingScale: >= 0 and <= 100 }, "provenance mappingScale must be in [0, 100]");
        return data;
    }

    /// <param name="data">From <see cref="Parse"/>.</param>
    public static void Apply(ObrentLayoutBData data)
    {
        Data = data;
        byId = data.components!.ToDictionary(component => component.id);
        bySlot = data.slots!.ToDictionary(slot => slot.key, slot => byId[slot.componentId]);
        CardSlots = [.. data.slots!
            .Where(slot => slot.key.StartsWith(CardKey))
            .Select(slot => byId[slot.componentId])
            .OrderBy(component => CardIndexOf(component, data.slots!))];
        Active = true;
    }

    /// <summary>The box that a part of the screen takes. Null: there is none, or no layout.</summary>
    public static ObrentLayoutBComponent? Slot(string key) => bySlot.GetValueOrDefault(key);

    public static Rect? SlotRect(string key) => Slot(key)?.Box;

    /// <summary>Where a part of the screen has its text.</summary>
    public static Rect? SlotFace(string key) => Slot(key)?.Face;

    public static ObrentLayoutBComponent? Comp(string id) => byId.GetValueOrDefault(id);

    /// <summary>The smallest box round all those whose id begins with the prefix.</summary>
    public static Rect? UnionRect(string prefix)
    {
        Rect? all = null;
        foreach (ObrentLayoutBComponent component in byId.Values)
            if (component.id.StartsWith(prefix)) all = all is { } sofar ? Rect.Around(sofar, component.Box) : component.Box;
        return all;
    }

    /// <summary>Which card the box is for; the largest number: it is for no numbered card.</summary>
    public static int CardIndexOf(ObrentLayoutBComponent component, IReadOnlyList<ObrentLayoutBSlot> slots)
    {
        foreach (ObrentLayoutBSlot slot in slots)
        {
            bool isCard = slot.componentId == component.id && slot.key.StartsWith(CardKey);
            if (isCard && int.TryParse(slot.key.AsSpan(CardKey.Length), out int index)) return index;
        }
        return int.MaxValue;
    }

    internal static Rect ToRect(List<float> box) => new(box[0], box[1], box[2], box[3]);

    /// <summary>No layout, as before the first load.</summary>
    static void Reset()
    {
        Active = false;
        Data = null;
        CardSlots = [];
        byId = [];
        bySlot = [];
        LastStatus = "not requested";
    }

    static void Take(string text)
    {
        try
        {
            ObrentLayoutBData data = Parse(text);
            Apply(data);
            string sample = data.provenance is { sample: true } ? ", SAMPLE DATA" : "";
            int relations = data.relations?.Count ?? 0;
            LastStatus = $"active ({data.components!.Count} components, {data.slots!.Count} slots, {relations} relations{sample})";
            Log.Info("[ObrentLayoutB] " + LastStatus);
        }
        catch (FormatException e)
        {
            Refuse($"rejected: {e.Message} —");
        }
    }

    static void Refuse(string reason)
    {
        LastStatus = $"REQUESTED but {FileName} {reason} falling back to portrait";
        Log.Error("[ObrentLayoutB] " + LastStatus);
    }

    static ObrentLayoutBData Read(string? json)
    {
        Require(!string.IsNullOrWhiteSpace(json), "empty json");
        try
        {
            return Json.Read<ObrentLayoutBData>(json!) ?? throw new FormatException("json parse produced null");
        }
        catch (JsonException e)
        {
            throw new FormatException($"json parse failed: {e.Message}", e);
        }
    }

    static void Require(bool rule, string otherwise)
    {
        if (!rule) throw new FormatException(otherwise);
    }
}
