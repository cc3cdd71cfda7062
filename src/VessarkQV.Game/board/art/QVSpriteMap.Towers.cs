namespace VessarkQV.Game;

// Towers at rest, and how perks and rain change them.
public static partial class QVSpriteMap
{
    public const string
        FormalTowerRoot = "VessarkQVArt/Towers/",
        LegacyTowerRoot = "AIGenAssets/VessarkQV/Towers/",
        PerkBadgeRoot = "VessarkQVArt/Perks/",
        BrazierResource = PropRoot + "prop_brazier_1x1",
        BrazierTowerId = "brazier";
    public const int MaxHouseVariants = 8;

    static int? houseVariants;

    public static Sprite? AuthoredBrazier => Painted(BrazierResource);
    public static bool HasBrazierArt => AuthoredBrazier != null;
    public static Sprite BrazierSprite => AuthoredBrazier ?? Torch;

    /// <summary>Houses are numbered from 1, without a gap.</summary>
    public static int HouseVariantCount => ForceGraybox ? 0 : houseVariants ??= CountHouses();

    /// <summary>Whether a ballista's head turns on a base of its own.</summary>
    public static bool UsesBallistaSplitBody => IsUsualLook && BallistaBaseSprite() != null && BallistaHeadSprite() != null;

    public static Sprite TowerSprite(string? id) =>
        AlterSprite(TowerLook.Of(id).AlterBody) ?? FormalBody(id) ?? LegacyBody(id) ?? TowerLook.Of(id).Shape();

    /// <summary>False: it is a plain shape in its <see cref="TowerColor"/>.</summary>
    public static bool HasTowerArt(string? id) =>
        AlterSprite(TowerLook.Of(id).AlterBody) != null || HasTurningHead(id) || HasFormalBody(id) || LegacyBody(id) != null;

    /// <summary>Whether it is painted at its size and stands on the lower edge of its picture.</summary>
    public static bool UsesFormalTowerBody(string? id) => IsUsualLook && HasFormalBody(id);

    /// <summary>Whether it is drawn as a head that turns on a stand.</summary>
    internal static bool HasTurningHead(string? id) => TowerLook.Of(id).Turns && UsesBallistaSplitBody;

    public static Sprite? FormalTowerSprite(string assetName) => Painted(FormalTowerRoot + assetName);

    /// <summary>Looks up: it turns towards its target.</summary>
    public static Sprite? BallistaHeadSprite() => FormalTowerSprite("tower_ballista_head");

    public static Sprite? BallistaBaseSprite() => FormalTowerSprite("tower_ballista_base");

    /// <param name="variant">Any number.</param>
    public static Sprite? HouseSprite(int variant)
    {
        int count = HouseVariantCount;
        return UseAlterArt || count == 0 ? null : FormalTowerSprite($"tower_house_{(variant % count + count) % count + 1}");
    }

    public static Sprite? HousePerkSprite(string? perkId) =>
        IsUsualLook && TowerLook.Of("house").PerkOf(perkId) is { } perk ? Painted(perk.Art) : null;

    public static Sprite? IcePerkSprite(string? perkId) =>
        IsUsualLook ? Painted(TowerLook.Of("ice").PerkOf(perkId)?.Art ?? FormalTowerRoot + "tower_ice") : null;

    /// <summary>For perks that leave the tower's body as it is.</summary>
    public static Sprite? PerkBadgeSprite(string? towerId, string? perkId) =>
        !IsUsualLook || string.IsNullOrEmpty(towerId) || string.IsNullOrEmpty(perkId) ? null
        : Assets.Load<Sprite>($"{PerkBadgeRoot}perk_{towerId}_{perkId}");

    /// <summary>With its fire put out by rain. Each frame of rain asks for it, so the paths are not put together here.</summary>
    public static Sprite? DousedBodySprite(string? id, string? perkId)
    {
        TowerLook look = TowerLook.Of(id);
        return IsUsualLook && (look.PerkOf(perkId)?.Doused ?? look.Doused) is { } picture ? Assets.Load<Sprite>(picture) : null;
    }

    public static bool UsesGoldBrazier(string? perkId) => TowerLook.Of(BrazierTowerId).PerkOf(perkId) != null;

    /// <summary>The tower's picture on cards and while it is dragged.</summary>
    public static Sprite? TowerPortraitSprite(string? id)
    {
        if (TowerLook.Of(id).Portrait is { } portrait) return portrait();
        if (HasTurningHead(id)) return BallistaHeadSprite();
        return TrapRiseFrames(id, null)?[^1] ?? TowerSprite(id);
    }

    public static Texture? TowerPortraitTexture(string? id) => TowerPortraitSprite(id)?.Texture;

    static bool HasFormalBody(string? id) =>
        FormalBody(id) != null || id == "house" && HouseVariantCount > 0 || id == BrazierTowerId && HasBrazierArt;

    static Sprite? FormalBody(string? id) => FormalTowerSprite("tower_" + id);

    static Sprite? LegacyBody(string? id) => Painted(LegacyTowerRoot + "tower_" + id);

    static int CountHouses()
    {
        int count = 0;
        while (count < MaxHouseVariants && FormalTowerSprite($"tower_house_{count + 1}") != null) count++;
        return count;
    }
}
