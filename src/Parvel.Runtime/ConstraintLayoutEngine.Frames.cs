using System.Runtime.CompilerServices;

namespace Parvel.Runtime;

/// <summary>The box of a whole canvas, counted from the box of its visible part.</summary>
public readonly record struct ConstraintFramePlacement(float Left, float Top, float Width, float Height);

// Painted frames behind an element, and elements in the frames' slots. The visible part of a frame covers its host; its transparent margin
// lies around it.
public static partial class ConstraintLayoutEngine
{
    public const string FrameLayerClass = "constraint-png-frame-layer";

    internal static readonly ConditionalWeakTable<Element, BoundSlotState> BoundSlots = [];

    /// <param name="sidecarResourcePath">Without ending.</param>
    public static ConstraintAssetContract LoadContract(string sidecarResourcePath, Sprite? sourceSprite)
    {
        string text = Assets.Load<string>(sidecarResourcePath)
            ?? throw new ConstraintContractException($"Missing PNG sidecar Resources/{sidecarResourcePath}.json");
        return ConstraintAssetContract.ParseAndValidate(text, sourceSprite);
    }

    /// <summary>Where the canvas lies when its visible part is shown at this size.</summary>
    public static ConstraintFramePlacement CalculateFramePlacement(
        float visibleWidth, float visibleHeight, ConstraintAssetContract contract)
    {
        contract.Validate();
        Rect canvas = Scale(Canvas(contract), contract.visibleBoundsPx, visibleWidth, visibleHeight);
        return new ConstraintFramePlacement(canvas.X, canvas.Y, canvas.Width, canvas.Height);
    }

    /// <summary>Where a slot lies in the visible part when that is shown at this size.</summary>
    public static Rect CalculateSlotRect(float visibleWidth, float visibleHeight, ConstraintAssetContract contract, string slotId)
    {
        contract.Validate();
        return Scale(contract.RequireSlot(slotId).boundsPx!.ToRect(), contract.visibleBoundsPx, visibleWidth, visibleHeight);
    }

    /// <summary>Paints the frame behind everything in the host, in place of an earlier one. Its slots must be bound again.</summary>
    public static Element AttachFrame(Element host, Sprite sourceSprite, ConstraintAssetContract contract)
    {
        ArgumentNullException.ThrowIfNull(host);
        ArgumentNullException.ThrowIfNull(sourceSprite);
        contract.Validate(sourceSprite);

        RemoveDirectFrameLayers(host);
        BoundSlots.Remove(host);
        host.Style.Sprite = null;
        host.Style.Clip = false;

        Element layer = new() { Name = "constraint-frame-" + contract.assetId, TakesPointer = false };
        layer.SetClass(FrameLayerClass);
        PutInShares(layer, Canvas(contract), contract.visibleBoundsPx);
        layer.Style.Sprite = sourceSprite;
        layer.Style.Fit = contract.Renders("contain") ? Fit.Inside : Fit.Stretch;
        // Also when there is none: the sprite may have edges of its own.
        PixelInsets slice = contract.Renders("nine-slice") ? contract.sliceBorderPx! : new PixelInsets();
        layer.Style.Slice = new Insets(slice.left, slice.top, slice.right, slice.bottom);
        layer.Style.SliceScale = 1;
        host.AddBehind(layer);
        return layer;
    }

    static void RemoveDirectFrameLayers(Element host)
    {
        for (int i = host.Children.Count - 1; i >= 0; i--)
            if (host.Children[i].HasClass(FrameLayerClass))
                host.Children[i].Remove();
    }

    public static void BindSlot(Element paintedHost, Element element, ConstraintAssetContract contract, string slotId)
    {
        ArgumentNullException.ThrowIfNull(paintedHost);
        ArgumentNullException.ThrowIfNull(element);
        ArgumentNullException.ThrowIfNull(contract);
        contract.Validate();
        if (element.Parent != paintedHost)
            throw new ConstraintContractException(
                $"Slot element '{element.Name}' must be a direct child of painted host '{paintedHost.Name}'.");
        PutInShares(element, contract.RequireSlot(slotId).boundsPx!.ToRect(), contract.visibleBoundsPx);

        BoundSlotState bound = BoundSlots.GetOrCreateValue(paintedHost);
        if (bound.AssetId != "" && bound.AssetId != contract.assetId)
            throw new ConstraintContractException(
                $"Painted host '{paintedHost.Name}' already binds slots for '{bound.AssetId}', not '{contract.assetId}'.");
        bound.AssetId = contract.assetId!;
        bound.SlotIds.Add(slotId);
    }

    public static void ValidateRequiredSlots(Element paintedHost, ConstraintAssetContract contract)
    {
        ArgumentNullException.ThrowIfNull(paintedHost);
        ArgumentNullException.ThrowIfNull(contract);
        contract.Validate();
        BoundSlots.TryGetValue(paintedHost, out BoundSlotState? bound);
        string[] missing = [.. (contract.slots ?? [])
            .Where(slot => slot is { required: true } && bound?.SlotIds.Contains(slot.id!) != true)
            .Select(slot => slot!.id!)];
        if (missing.Length > 0)
            throw new ConstraintContractException(
                $"Painted host '{paintedHost.Name}' did not bind required slots for '{contract.assetId}': {string.Join(", ", missing)}");
    }

    static Rect Canvas(ConstraintAssetContract contract) => new(0, 0, contract.sourceSizePx!.width, contract.sourceSizePx.height);

    /// <summary>In shares of the host, so that it holds at any size.</summary>
    static void PutInShares(Element element, Rect area, PixelRect visible)
    {
        Rect share = Scale(area, visible, 100, 100);
        Style style = element.Style;
        style.Absolute = true;
        style.Left = Length.Percent(share.X);
        style.Top = Length.Percent(share.Y);
        style.Width = Length.Percent(share.Width);
        style.Height = Length.Percent(share.Height);
    }

    static Rect Scale(Rect area, PixelRect visible, float width, float height)
    {
        Vector2 scale = new Vector2(width, height) / visible.ToRect().Size;
        return new Rect(
            (area.X - visible.x) * scale.X, (area.Y - visible.y) * scale.Y, area.Width * scale.X, area.Height * scale.Y);
    }
}
