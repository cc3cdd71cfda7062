namespace VessarkQV.Core;

/// <summary>
/// The rules that numbers must keep before a battle uses them. The first broken one ends the check: an <see cref="ArgumentException"/>
/// names the field and the rule. Nothing is ever changed. Later rules rely on earlier ones, and which message comes first is fixed.
/// </summary>
public static partial class QVValidate
{
    /// <summary>No number may be larger.</summary>
    public const double MaxNumber = 1e9;
    public const int MaxSpawnsPerWave = 500;
    public const int MaxCargoPerShip = 24;
    public const double MaxSlowResistPct = 0.85;
    public const char RoadCellChar = '#';

    /// <summary>Seconds of one step of the battle. A force too strong for one step would make bodies swing.</summary>
    const double Step = 1 / 60.0;

    public static void Validate(QVConfigData c)
    {
        ArgumentNullException.ThrowIfNull(c);

        ValidateCloudShadow(c.cloudShadow);
        ValidateMapVignette(c.mapVignette);
        ValidateNightScene(c.nightScene);
        ValidateRainScene(c.rainScene);

        CheckBoardSize(c);
        CheckWaypoints(c);
        ValidateAuthoredRoad(c);
        ValidateSurfaceRows(c);

        CheckEconomy(c);
        CheckTowers(c);
        QVMeta.Validate(c);
        QVEndless.Validate(c);
        CheckBodies(c);
        CheckPauses(c);
        CheckWaves(c);
        CheckAttacks(c);
        CheckPowers(c);
        ValidateTransports(c);

        ValidateSeaRoute(c);
        ValidateBridges(c);
        ValidatePrePlaced(c);

        if (c.ballistaFeel is { enabled: true }) ValidateBallistaFeel(c.ballistaFeel);
        if (c.b4 != null) CheckRoadsideEconomy(c.b4);
        if (c.crowd != null) CheckCrowd(c.crowd);
        if (c.nav != null) CheckNavigation(c.nav);
        if (c.damagePopups != null) CheckDamagePopups(c.damagePopups);
        if (c.blood != null) CheckBlood(c.blood);
        if (c.screenShake != null) CheckScreenShake(c.screenShake);
        if (c.buildFx != null) CheckBuildFx(c.buildFx);
        if (c.impactFx != null) CheckImpactFx(c.impactFx);
        if (c.combat != null) CheckCombat(c.combat, c.towers);
        if (c.fire != null) CheckFire(c.fire);
        if (c.b1 != null) CheckFarmEconomy(c.b1);
    }

    /// <summary>The index of the first tower with exactly this id, or -1.</summary>
    public static int FindTower(QVConfigData c, string? id)
    {
        for (int i = 0; i < c.towers?.Length; i++)
            if (c.towers[i] is { } tower && tower.id == id) return i;
        return -1;
    }

    /// <summary>The index of the first enemy with exactly this id, or -1.</summary>
    public static int FindEnemy(QVConfigData c, string? id)
    {
        for (int i = 0; i < c.enemies?.Length; i++)
            if (c.enemies[i] is { } enemy && enemy.id == id) return i;
        return -1;
    }
}
