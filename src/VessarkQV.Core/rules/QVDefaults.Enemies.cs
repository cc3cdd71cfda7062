/*
 * Builds the enemy table that Create stores in cfg.enemies. Each call makes new objects, so Create
 * can write a pressureWeight into each one before ComposeWaves uses the table. The ids are keys:
 * wave pools and cargo lists name enemies by them, so a rename must reach those too.
 */
namespace VessarkQV.Core;

public static partial class QVDefaults
{
    /// <summary>
    /// Fields left out stay 0, and that carries meaning: berserker and boss set no slowFactor, so
    /// nothing slows them. Armour 1400 cuts an arrow's 10 damage to 10 * 100 / 1500, about 0.67.
    /// </summary>
    static QVEnemyDef[] Enemies() =>
    [
        new() { id = "grunt", hp = 50, speed = 1, bounty = 10, livesCost = 1, slowFactor = 1, scaleHp = true },
        new() { id = "runner", hp = 30, speed = 2.4, bounty = 10, livesCost = 1, slowFactor = 1, scaleHp = true, dodge = 0.5 },
        new() { id = "armored", hp = 300, speed = 0.6, armor = 100, bounty = 40, livesCost = 2, slowFactor = 1, scaleHp = true },
        new()
        {
            id = "drummer", hp = 140, speed = 1, bounty = 40, livesCost = 1, slowFactor = 1, scaleHp = true,
            slowResistPct = 0.6, slowResistRadius = 4.5,
        },
        new()
        {
            id = "druid", hp = 120, speed = 1, bounty = 40, livesCost = 1, slowFactor = 1, scaleHp = true,
            healPerSec = 6, healRadius = 2,
        },
        new()
        {
            id = "chariot", hp = 260, speed = 1.2, armor = 40, bounty = 45, livesCost = 2, slowFactor = 1, scaleHp = true,
            cargo = [new() { enemy = "grunt", count = 3 }], cargoDelivery = QVMath.CargoDeliveryDeath,
        },
        new() { id = "berserker", hp = 200, speed = 1.4, armor = 30, bounty = 45, livesCost = 2, scaleHp = true, regenPerSec = 10 },
        new() { id = "boss", hp = 3000, speed = 0.5, bounty = 400, livesCost = 20, regenPerSec = 20 },
        new()
        {
            id = "transport", hp = 40, speed = 0.5, armor = 1400, livesCost = 1, slowFactor = 1, scaleHp = true,
            cargo = [new() { enemy = "grunt", count = 6 }, new() { enemy = "armored", count = 1 }],
            cargoDelivery = QVMath.CargoDeliveryMoor,
        },
    ];
}
