/*
 * Checks a contract after ParseAndValidate has read it from JSON, or whenever Validate is called.
 * The helpers share one list and add a text for each fault, so that a single exception can name
 * them all. Checks that measure against the canvas run only if there is a size, while the render
 * mode is checked either way. A normal return means that sourceSizePx and visibleBoundsPx are not
 * null.
 */
using System.Diagnostics.CodeAnalysis;

namespace Parvel.Runtime;

public sealed partial class ConstraintAssetContract
{
    /// <summary>Throws one error that lists everything that is wrong.</summary>
    /// <param name="sourceSprite">Must be as large as the contract says.</param>
    [MemberNotNull(nameof(sourceSizePx), nameof(visibleBoundsPx))]
    public void Validate(Sprite? sourceSprite = null)
    {
        List<string> faults = new();
        if (schemaVersion != CurrentSchemaVersion) faults.Add($"schemaVersion must be {CurrentSchemaVersion}");
        if (string.IsNullOrWhiteSpace(assetId)) faults.Add("assetId is required");
        if (string.IsNullOrWhiteSpace(resourcePath)) faults.Add("resourcePath is required");
        // The pattern fails for null too, so a missing size is reported here as well.
        if (sourceSizePx is not { width: >= 1, height: >= 1 }) faults.Add("sourceSizePx must be positive");
        if (sourceSizePx != null)
        {
            CheckRect(faults, "visibleBoundsPx", visibleBoundsPx, sourceSizePx);
            CheckPicture(faults, sourceSprite, sourceSizePx);
            CheckSlots(faults, sourceSizePx);
        }
        CheckRenderMode(faults);
        // An empty list already implies both null checks, since a missing size or rectangle adds a
        // fault. They are spelled out because the compiler needs them to accept MemberNotNull.
        if (faults.Count == 0 && sourceSizePx != null && visibleBoundsPx != null) return;
        throw new ConstraintContractException($"Invalid PNG sidecar for '{assetId ?? "<unknown>"}': {string.Join("; ", faults)}");
    }

    static void CheckRect(List<string> faults, string label, PixelRect? rect, PixelSize canvas)
    {
        // A null rectangle fails the pattern as well, so missing bounds are reported as not
        // positive.
        if (rect is not { width: > 0, height: > 0 }) faults.Add($"{label} must be positive");
        else if (!rect.LiesIn(new PixelRect { width = canvas.width, height = canvas.height })) faults.Add($"{label} leaves the PNG canvas");
    }

    static void CheckPicture(List<string> faults, Sprite? sprite, PixelSize size)
    {
        if (sprite == null) return;
        // Sprite sizes are fractional, so they are rounded before the comparison: 99.6 counts as
        // 100.
        int width = (int)MathF.Round(sprite.Pixels.Width), height = (int)MathF.Round(sprite.Pixels.Height);
        if (width != size.width || height != size.height)
            faults.Add($"PNG is {width}x{height}, sidecar says {size.width}x{size.height}");
    }

    void CheckSlots(List<string> faults, PixelSize canvas)
    {
        HashSet<string> seen = new();
        // A contract without slots is valid.
        foreach (ConstraintSlotContract? slot in slots ?? [])
        {
            if (slot == null)
            {
                faults.Add("slots cannot contain null entries");
                continue;
            }
            if (string.IsNullOrWhiteSpace(slot.id)) faults.Add("every slot needs an id");
            else if (!seen.Add(slot.id)) faults.Add($"duplicate slot id '{slot.id}'");
            CheckRect(faults, $"slot '{slot.id}'", slot.boundsPx, canvas);
            // Bounds that are null give null here, not false, so CheckRect's fault for them is not
            // followed by a second one.
            if (visibleBoundsPx != null && slot.boundsPx?.LiesIn(visibleBoundsPx) == false)
                faults.Add($"slot '{slot.id}' leaves visibleBoundsPx");
        }
    }

    void CheckRenderMode(List<string> faults)
    {
        if (Renders("stretch") || Renders("contain")) return;
        // A border is looked at only for nine-slice; the other two modes ignore it.
        if (!Renders("nine-slice")) faults.Add("renderMode must be stretch, contain, or nine-slice");
        else if (sliceBorderPx == null) faults.Add("nine-slice requires sliceBorderPx");
        else if (sourceSizePx != null && !LeavesCenter(sliceBorderPx, sourceSizePx))
            faults.Add("sliceBorderPx must leave a positive stretchable center");
    }

    /// <summary>
    /// At least one pixel must remain each way: on a width of 100, borders of 50 and 49 pass, but
    /// 50 and 50 do not. The sums are long because two huge int borders could wrap to a negative
    /// number and pass.
    /// </summary>
    static bool LeavesCenter(PixelInsets border, PixelSize canvas) =>
        border is { left: >= 0, top: >= 0, right: >= 0, bottom: >= 0 }
        && (long)border.left + border.right < canvas.width
        && (long)border.top + border.bottom < canvas.height;
}
