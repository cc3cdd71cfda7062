using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace VessarkQV.Core;

/// <summary>Settings for the dragging of towers, sent from outside while a player tries them.</summary>
public sealed class QVRemoteDragSnapshot
{
    const int Longest = 8192;

    /// <summary>Only 1 is known.</summary>
    public int schema;

    /// <summary>Grows with each change.</summary>
    public int revision;
    public string? issuedAt;
    public QVRemoteDragValues? values = new();

    /// <summary>False for everything that is not complete and within its limits.</summary>
    public static bool TryParse(string? text, [NotNullWhen(true)] out QVRemoteDragSnapshot? snapshot)
    {
        snapshot = null;
        if (string.IsNullOrWhiteSpace(text) || text.Length > Longest) return false;
        try
        {
            if (Json.Read<QVRemoteDragSnapshot>(text) is { schema: 1, revision: > 0, values.Valid: true } good) snapshot = good;
        }
        catch (JsonException)
        {
            return false;
        }
        return snapshot != null;
    }
}

/// <summary>A value that the text leaves out stays NaN or -1, which makes the record invalid.</summary>
public sealed class QVRemoteDragValues
{
    // --- See QVDragAssist
    public float up = float.NaN;
    public float side = float.NaN;
    public float minMm = float.NaN;
    public float maxMm = float.NaN;
    public float gscale = float.NaN;
    public float gmin = float.NaN;

    // --- The tuning window: its letters, its size
    public float textMm = float.NaN;
    public float panelZoom = float.NaN;
    public float panelHeightMm = float.NaN;
    public float pxPerMm = float.NaN;

    /// <summary>Zoom of the battle's camera.</summary>
    public float zoom = float.NaN;

    // --- Switches, 0 or 1
    public int offset = -1;
    public int road = -1;
    public int half = -1;
    public int showPanel = -1;

    public bool Valid =>
        up is >= 0 and <= 2.5f && side is >= -2.5f and <= 2.5f && minMm is >= 0 and <= 20 && maxMm >= minMm && maxMm <= 20 &&
        gscale is >= 1 and <= 3 && gmin is >= 0 and <= 24 && textMm is >= 2.2f and <= 7 && panelZoom is >= 0.5f and <= 2.5f &&
        panelHeightMm is >= 44 and <= 140 && pxPerMm is >= 0 and <= 40 && zoom is >= 0.4f and <= 2.5f &&
        offset is 0 or 1 && road is 0 or 1 && half is 0 or 1 && showPanel is 0 or 1;
}
