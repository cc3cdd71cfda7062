/*
 * Checks the enemy list of a config in separate passes: bodies, attacks, powers, and then what
 * carriers hold. CheckBodies has to come first, because it alone proves that the list is filled
 * and that each entry exists and has an id; the other passes read enemy.id without asking. Each
 * pass walks the whole list and stops at the first broken rule, so the error reported depends on
 * the order of passes as well as on the order of enemies. ValidateTransports hands each cargo list
 * to ValidateCargoManifest, which looks its entries up in the same enemy list.
 */
namespace VessarkQV.Core;

/// <summary>
/// Enemies: their bodies, how they attack buildings, what they do for each other, and what they carry. Each of these is checked for all
/// enemies before the next one is.
/// </summary>
public static partial class QVValidate
{
    static void CheckBodies(QVConfigData c)
    {
        Require(c.enemies is { Length: > 0 }, "enemies empty");
        foreach (QVEnemyDef enemy in c.enemies)
        {
            // The ?. lets a null entry fail with this message instead of a null reference. The
            // next line may then use enemy.id freely.
            Require(!string.IsNullOrEmpty(enemy?.id), "enemy missing id");
            string who = "enemy " + enemy.id;
            CheckNumber(who, enemy.hp);
            Require(enemy.hp > 0, $"{who} hp must be > 0");
            CheckNumber(who, enemy.speed);
            Require(enemy.speed > 0, $"{who} speed must be > 0");
            Require(IsAmount(enemy.bounty), $"{who} bounty out of range");
            Require(IsAmount(enemy.livesCost, min: 1), $"{who} livesCost out of range");
            CheckNumber(who, enemy.armor);
            CheckNumber(who, enemy.slowFactor);
            Require(enemy.slowFactor <= 1, $"{who} slowFactor must be in [0,1]");
        }
    }

    static void CheckAttacks(QVConfigData c)
    {
        // A loop of its own, so a bad raidCost on the last enemy is reported before a bad attack
        // on the first.
        foreach (QVEnemyDef enemy in c.enemies) Require(IsAmount(enemy.raidCost), $"enemy {enemy.id} raidCost out of range");
        foreach (QVEnemyDef enemy in c.enemies)
        {
            string who = "enemy " + enemy.id;
            // Only the numbers of the chosen behaviour are looked at: a biter may hold any
            // rangedRange. Names are compared exactly, so "Bite" ends in the default case.
            switch (enemy.attackBehavior)
            {
                case null or "" or "none": break;
                case "bite":
                    Require(enemy.biteDamage is > 0 and <= 1, $"{who} biteDamage must be in (0,1]");
                    Require(enemy.biteStop is > 0 and <= 5, $"{who} biteStop must be in (0,5]");
                    break;
                case "ranged":
                    Require(enemy.rangedDps is >= 0 and <= 1, $"{who} rangedDps must be in [0,1]");
                    Require(enemy.rangedRange is > 0 and <= 10, $"{who} rangedRange must be in (0,10]");
                    Require(enemy.rangedPeriod is > 0 and <= 10, $"{who} rangedPeriod must be in (0,10]");
                    break;
                default: throw new ArgumentException($"{who} attackBehavior '{enemy.attackBehavior}' invalid (none|bite|ranged)");
            }
        }
    }

    /// <summary>Healing, the drum against slows, and dodging.</summary>
    static void CheckPowers(QVConfigData c)
    {
        foreach (QVEnemyDef enemy in c.enemies)
        {
            string who = "enemy " + enemy.id;
            CheckNumber(who, enemy.healPerSec);
            CheckNumber(who, enemy.healRadius);
            CheckNumber(who, enemy.regenPerSec);
            CheckNumber(who, enemy.slowResistPct);
            CheckNumber(who, enemy.slowResistRadius);
            CheckNumber(who, enemy.dodge);
            Require(enemy.dodge <= QVMath.MaxDodgeFraction, $"{who} dodge must be <= {QVMath.MaxDodgeFraction}");
            // A radius is demanded only of an enemy that heals. With healPerSec 5 a healRadius of
            // 0 fails here; with healPerSec 0 it passes, but a healRadius of 12 still fails on the
            // next line. The drum below follows the same pattern.
            Require(enemy.healPerSec == 0 || enemy.healRadius is > 0 and <= 10, $"{who} heals but healRadius must be in (0,10] cells");
            Require(enemy.healRadius <= 10, $"{who} healRadius must be <= 10 cells");
            Require(enemy.slowResistPct <= MaxSlowResistPct, $"{who} slowResistPct must be <= {MaxSlowResistPct}");
            Require(enemy.slowResistPct == 0 || enemy.slowResistRadius is > 0 and <= 10,
                $"{who} carries a drum but slowResistRadius must be in (0,10] cells");
            Require(enemy.slowResistRadius <= 10, $"{who} slowResistRadius must be <= 10 cells");
        }
    }

    /// <summary>A carrier lands its men from a ship, or sets them free by dying.</summary>
    public static void ValidateTransports(QVConfigData c)
    {
        foreach (QVEnemyDef enemy in c.enemies)
        {
            string who = "enemy " + enemy.id;
            CheckNumber(who, enemy.unloadSeconds);
            Require(enemy.unloadSeconds <= 10, $"{who} unloadSeconds must be <= 10 — the hull is untouchable while it fades");
            Require(enemy.cargoDelivery is null or "" or "moor" or "death",
                $"{who} cargoDelivery is '{enemy.cargoDelivery}' — it must be 'moor', 'death', or empty");
            ValidateCargoManifest(c, enemy.cargo, who, enemy.id);
            // Runs one way only: a delivery without cargo is refused, while cargo with an empty
            // delivery passes.
            Require(QVMath.CarriesCargo(enemy) || string.IsNullOrEmpty(enemy.cargoDelivery),
                $"{who} says how it unloads ('{enemy.cargoDelivery}') but carries nothing");
        }
    }

    /// <summary>What one carrier holds. Messages begin with the owner.</summary>
    public static void ValidateCargoManifest(QVConfigData c, QVWaveEntry[]? cargo, string owner, string carrierId)
    {
        // A long, so that two slots of 2,000,000,000 add up to 4,000,000,000 and fail the ceiling,
        // where an int would wrap round.
        long soldiers = 0;
        // A null list counts as empty and passes with 0 soldiers. The same enemy may fill several
        // slots; their counts are added.
        foreach (QVWaveEntry slot in cargo ?? [])
        {
            Require(!string.IsNullOrEmpty(slot?.enemy), $"{owner} has a cargo slot with no enemy id");
            Require(slot.count > 0, $"{owner} carries {slot.count} of '{slot.enemy}' — a cargo count must be > 0");
            int kind = FindEnemy(c, slot.enemy);
            // Must stay ahead of the lookup below, which uses kind as an index into c.enemies.
            Require(kind >= 0, $"{owner} carries unknown enemy '{slot.enemy}'");
            // Asked before the test for nested carriers, so that an enemy listed in its own hold
            // gets the plainer message.
            Require(slot.enemy != carrierId, $"{owner} carries itself");
            Require(!QVMath.CarriesCargo(c.enemies[kind]),
                $"{owner} carries '{slot.enemy}', which is itself a carrier — cargo depth is one");
            soldiers += slot.count;
        }
        Require(soldiers <= MaxCargoPerShip, $"{owner} carries {soldiers} soldiers; the ceiling is {MaxCargoPerShip}");
    }
}
