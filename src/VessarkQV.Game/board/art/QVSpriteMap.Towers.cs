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

    public static IReadOnlyCollection<string> DousableTowerIds { get; } = ["greekfire", BrazierTowerId];

    public static Sprite? AuthoredBrazier => Painted(BrazierResource);
    public static bool HasBrazierArt => AuthoredBrazier != null;
    public static Sprite BrazierSprite => AuthoredBrazier ?? Torch;

    /// <summary>Houses are numbered from 1, without a gap.</summary>
    public static int HouseVariantCount => ForceGraybox ? 0 : houseVariants ??= CountHouses();

    /// <summary>Whether a ballista's head turns on a base of its own.</summary>
    public static bool UsesBallistaSplitBody => IsUsualLook && BallistaBaseSprite() != null && BallistaHeadSprite() != null;

    public static Sprite TowerSprite(string? id) => AlterSprite(AlterTowerId(id)) ?? FormalBody(id) ?? LegacyBody(id) ?? id switch
    {
        "arrow" or "ice" => Circle,
        "ballista" or "spikes" => Diamond,
        "mudpit" => MirePatchSprite,
        BrazierTowerId => BrazierSprite,
        "house" => HouseSprite(0) ?? Square,
        _ => Square,
    };

    /// <summary>False: it is a plain shape in its <see cref="TowerColor"/>.</summary>
    public static bool HasTowerArt(string? id) =>
        AlterSprite(AlterTowerId(id)) != null || id == "ballista" && UsesBallistaSplitBody || HasFormalBody(id) || LegacyBody(id) != null;

    /// <summary>Whether it is painted at its size and stands on the lower edge of its picture.</summary>
    public static bool UsesFormalTowerBody(string? id) => IsUsualLook && HasFormalBody(id);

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
        IsUsualLook && perkId is "market" or "levy" ? FormalTowerSprite("tower_house_" + perkId) : null;

    public static Sprite? IcePerkSprite(string? perkId)
    {
        if (!IsUsualLook) return null;
        return FormalTowerSprite(perkId is "deepfreeze" or "calibration" ? "tower_ice_" + perkId : "tower_ice");
    }

    /// <summary>For perks that leave the tower's body as it is.</summary>
    public static Sprite? PerkBadgeSprite(string? towerId, string? perkId) =>
        !IsUsualLook || string.IsNullOrEmpty(towerId) || string.IsNullOrEmpty(perkId) ? null
        : Assets.Load<Sprite>($"{PerkBadgeRoot}perk_{towerId}_{perkId}");

    /// <summary>With its fire put out by rain. Asked for in every frame of it, so these are whole paths.</summary>
    public static Sprite? DousedBodySprite(string? id, string? perkId) => !IsUsualLook ? null : id switch
    {
        "greekfire" => Assets.Load<Sprite>(FormalTowerRoot + "tower_greekfire_doused"),
        BrazierTowerId when UsesGoldBrazier(perkId) => Assets.Load<Sprite>(BrazierResource + "_doused"),
        BrazierTowerId => Assets.Load<Sprite>(BrazierResource + "_doused_gray"),
        _ => null,
    };

    public static bool UsesGoldBrazier(string? perkId) => perkId is "sighting" or "sacredflame";

    /// <summary>What stands for a tower on cards and while it is dragged.</summary>
    public static Sprite? TowerPortraitSprite(string? id)
    {
        if (id == "mudpit") return QVMirePortrait.Still;
        if (id == "ballista" && UsesBallistaSplitBody) return BallistaHeadSprite();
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

    static string AlterTowerId(string? id) => id switch
    {
        "arrow" => "tower-arrow-world",
        "cannon" => "tower-cannon-world",
        "ice" => "tower-ice-world",
        "ballista" => "tower-ballista-world",
        _ => "",
    };
}
