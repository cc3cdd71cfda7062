using System.Text.Json;

namespace Parvel.Runtime;

/// <summary>A place in a painted frame that is meant to hold an element.</summary>
public sealed class ConstraintSlotContract
{
    public string? id;

    /// <summary>For people who read the file.</summary>
    public string? role;
    public bool required = true;
    public PixelRect? boundsPx;
}

/// <summary>
/// What a painted frame says about itself, in a text beside its picture: how large its canvas is, which part of it is seen, how it may be
/// stretched and where its slots are.
/// </summary>
public sealed partial class ConstraintAssetContract
{
    public const int CurrentSchemaVersion = 1;

    public int schemaVersion;
    public string? assetId;

    /// <summary>The picture's path.</summary>
    public string? resourcePath;

    /// <summary>"stretch", "contain" or "nine-slice".</summary>
    public string? renderMode = "stretch";
    public PixelSize? sourceSizePx;

    /// <summary>The canvas without its transparent margin.</summary>
    public PixelRect? visibleBoundsPx;
    public PixelInsets? sliceBorderPx;
    public List<ConstraintSlotContract?>? slots;

    public static ConstraintAssetContract ParseAndValidate(string? json, Sprite? sourceSprite)
    {
        if (string.IsNullOrWhiteSpace(json)) throw new ConstraintContractException("The PNG sidecar is empty.");
        ConstraintAssetContract? contract;
        try
        {
            contract = Json.Read<ConstraintAssetContract>(json);
        }
        catch (JsonException error)
        {
            throw new ConstraintContractException("The PNG sidecar is not valid JSON.", error);
        }
        if (contract == null) throw new ConstraintContractException("The PNG sidecar has no root object.");
        contract.Validate(sourceSprite);
        return contract;
    }

    public ConstraintSlotContract RequireSlot(string id) =>
        slots?.Find(slot => slot?.id == id)
        ?? throw new ConstraintContractException($"PNG sidecar '{assetId}' does not declare slot '{id}'.");

    internal bool Renders(string mode) => string.Equals(renderMode, mode, StringComparison.OrdinalIgnoreCase);
}
