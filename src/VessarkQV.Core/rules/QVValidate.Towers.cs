/*
 * Checks each tower against the rules of its attackKind. CheckTower runs the common tests and
 * calls the others in turn: CheckSlows, CheckKind, which branches to one method for trap, mire,
 * yield or beacon, then CheckYield and CheckShot. Need and Forbid express the central idea: a
 * number is either required to be above 0 or required to be exactly 0, with the reason given to
 * the designer. CheckSlows has to precede CheckKind, since some kinds ask for the slow at level 1.
 * The first broken rule ends the whole check.
 */
using System.Runtime.CompilerServices;

namespace VessarkQV.Core;

/// <summary>
/// Each kind of tower has numbers that it needs, and numbers that it would silently ignore. The latter must be 0, so that a designer does
/// not tune what nothing reads.
/// </summary>
public static partial class QVValidate
{
    static void CheckTowers(QVConfigData c)
    {
        Require(c.towers is { Length: > 0 }, "towers empty");
        foreach (QVTowerDef tower in c.towers) CheckTower(tower);
    }

    static void CheckTower(QVTowerDef tower)
    {
        // Covers a null entry as well as a missing id, so the lines below can read the tower
        // without further tests.
        Require(!string.IsNullOrEmpty(tower?.id), "tower missing id");
        string who = "tower " + tower.id;
        Require(IsAmount(tower.cost, min: 1), $"{who} cost out of range");
        // Null and empty are accepted as a kind without a name, and are later treated like the
        // shooting kinds in CheckKind. The comparison is exact, so "Trap" is refused.
        Require(tower.attackKind is null or "" or "ballistic" or "piercing" or "incendiary" or "trap" or "mire" or "yield" or "beacon",
            $"{who} attackKind '{tower.attackKind}' invalid (ballistic|piercing|incendiary|trap|mire|yield|beacon)");

        CheckNumber(who, tower.damage);
        // The switch yields a reason for kinds that must have 0 and null for the rest, which must
        // have more than 0. A mire with damage 5 is refused, and so is a trap with damage 0. Fire
        // rate and range below are handled alike.
        Need(tower, tower.damage, unless: tower.attackKind switch
        {
            "mire" => "it slows, it never hurts anyone",
            "yield" => "it produces gold, it never attacks anyone",
            "beacon" => "it lights the ground, it never attacks anyone",
            _ => null,
        });
        CheckNumber(who, tower.armorPen);
        Require(tower.armorPen == 0 || tower.attackKind is not ("beacon" or "yield" or "mire" or "incendiary"),
            $"{who} is a {tower.attackKind} and must have armorPen 0 — its damage never travels the shot/strike path, so penetration " +
            $"there is a number nothing reads");
        CheckNumber(who, tower.fireRate);
        Need(tower, tower.fireRate, unless: tower.attackKind switch
        {
            "mire" => "it never fires",
            "yield" => "it never fires; its clock is yieldPeriod",
            "beacon" => "it never acts; its light is simply on",
            _ => null,
        });
        CheckNumber(who, tower.range);
        // A beacon is missing from this switch on purpose of the rule: its circle is its range, so
        // it needs one above 0 although it never attacks.
        Need(tower, tower.range, unless: tower.attackKind switch
        {
            "mire" or "trap" => "it reaches its own cell and nothing else",
            "yield" => "it reaches nobody",
            _ => null,
        });
        CheckNumber(who, tower.aoeRadius);
        // Has to stay before CheckKind, whose methods call SlowPctAtLevel; by then the table is
        // known to exist and to have its full length.
        CheckSlows(who, tower);
        CheckNumber(who, tower.projectileSpeed);
        CheckKind(who, tower);
        CheckYield(who, tower);
        // CheckKind has already applied the stricter rules by now. A mire with a misspelt
        // placement fails there, while a misspelt yield building or beacon gets past its "not on
        // the road" test and is stopped here.
        Require(tower.placement is null or "" or "offroad" or "road", $"{who} placement '{tower.placement}' invalid (offroad|road)");
        Require(tower.attackKind != "piercing" || tower.aoeRadius <= 0,
            $"{who} is piercing AND aoe — a bolt has no landing spot to burst at");
        Require(tower.attackKind != "incendiary" || tower.aoeRadius > 0,
            $"{who} is incendiary but has no aoeRadius — the pool of fire IS its weapon");
        CheckShot(who, tower);
        Require(tower.maxLevel is >= 0 and <= QVConfigData.MaxTowerLevel,
            $"{who} maxLevel must be in [0, {QVConfigData.MaxTowerLevel}] (0 = no per-tower ceiling)");
        Require(tower.footprint <= MaxBoardSide, $"{who} footprint must be <= {MaxBoardSide} — no board has room for more");
    }

    static void CheckSlows(string who, QVTowerDef tower)
    {
        // With ?. a null table gives a null length, which equals no number, so it fails here and
        // the loop below can index it.
        Require(tower.slowPct?.Length == QVConfigData.MaxTowerLevel,
            $"{who} slowPct must have {QVConfigData.MaxTowerLevel} entries");
        for (int i = 0; i < tower.slowPct.Length; i++)
            Require(tower.slowPct[i] is >= 0 and < 1,
                $"{who} slowPct[{i}] must be in [0,1) — a 100% slow freezes enemies forever");
    }

    static void CheckKind(string who, QVTowerDef tower)
    {
        switch (tower.attackKind)
        {
            // Returns instead of breaking, because a trap may have a riseDelay and the test after
            // the switch demands 0 from the other kinds.
            case "trap": CheckTrap(who, tower); return;
            case "mire": CheckMire(who, tower); break;
            case "yield": CheckYieldBuilding(who, tower); break;
            case "beacon": CheckBeacon(who, tower); break;
            // Takes ballistic, piercing, incendiary and the unnamed kind: those that send
            // something out.
            default:
                Need(tower, tower.projectileSpeed);
                // Need has already refused 0, so this catches the crawling speeds between: 0.005
                // passes the line above and fails here.
                Require(tower.projectileSpeed >= 0.01, $"{who} projectileSpeed must be >= 0.01 — a slower shot never gets anywhere");
                Require(tower.windup == 0,
                    $"{who} has a windup but is not a trap — nothing else in the kernel waits before it hits");
                break;
        }
        Require(tower.riseDelay == 0, $"{who} has a riseDelay but is not a trap — nothing else holds a pose before it acts");
    }

    static void CheckTrap(string who, QVTowerDef tower)
    {
        Forbid(tower, tower.projectileSpeed, "nothing leaves it");
        CheckNumber(who, tower.windup);
        Require(tower.windup > 0, $"{who} is a trap but has no windup — the delay is what a fast enemy outruns");
        Require(tower.windup <= 5, $"{who} windup must be <= 5 seconds");
        CheckNumber(who, tower.riseDelay);
        // Equality is refused too: with a windup of 0.5, a riseDelay of 0.4 leaves 0.1 seconds to
        // rise in, and 0.5 leaves none. Zero is fine, since the windup is above 0.
        Require(tower.riseDelay < tower.windup,
            $"{who} riseDelay ({tower.riseDelay}) must be < windup ({tower.windup}) — " +
            $"a delay that reaches the blow leaves no frames to rise through");
        Require(tower.aoeRadius <= 0, $"{who} is a trap AND aoe — a trap's area is its own cell, not a circle");
    }

    static void CheckMire(string who, QVTowerDef tower)
    {
        Forbid(tower, tower.projectileSpeed, "nothing leaves it");
        Forbid(tower, tower.windup, "a mire never triggers, so it has nothing to wait for");
        Require(tower.aoeRadius <= 0, $"{who} is a mire AND aoe — a mire's area is its own cell, not a circle");
        Require(QVMath.SlowPctAtLevel(tower, 1) > 0,
            $"{who} is a mire with no slowPct at level 1 — slowing what stands in it IS the weapon");
        // The word must be written out. An empty placement, which other kinds may leave, is
        // refused for a mire.
        Require(tower.placement == "road", $"{who} is a mire but is not placed on the road — nothing would ever stand in it");
        ForbidMuzzle(tower);
    }

    static void CheckYieldBuilding(string who, QVTowerDef tower)
    {
        Forbid(tower, tower.projectileSpeed, "nothing leaves it");
        Forbid(tower, tower.windup, "it is never triggered, so it has nothing to wait for");
        Require(tower.aoeRadius <= 0, $"{who} is a yield building AND aoe — it has no blast, because it has no shot");
        ForbidMuzzle(tower);
        Require(tower.placement != "road", $"{who} is a yield building but is placed on the road — the crowd would walk through the house");
        // The field name is given by hand, because the argument is a call and its text would not
        // name a field of the tower.
        Forbid(tower, QVMath.SlowPctAtLevel(tower, 1), "it never touches an enemy", "slowPct");
    }

    static void CheckBeacon(string who, QVTowerDef tower)
    {
        Forbid(tower, tower.projectileSpeed, "nothing leaves it");
        Forbid(tower, tower.windup, "it is never triggered, so it has nothing to wait for");
        Require(tower.aoeRadius <= 0, $"{who} is a beacon AND aoe — it has no blast, because it has no shot. Its circle is `range`");
        ForbidMuzzle(tower);
        Require(tower.placement != "road", $"{who} is a beacon but is placed on the road — the crowd would walk through the fire");
        Forbid(tower, QVMath.SlowPctAtLevel(tower, 1), "it never touches an enemy", "slowPct");
        Forbid(tower, tower.aimError, "it never looses a shot to scatter");
    }

    /// <summary>
    /// Runs for each kind, while CheckYieldBuilding sees yield buildings only. Other kinds must
    /// leave both numbers at 0 and are done at the return; a yield building needs at least 1 gold
    /// and a period in (0,120].
    /// </summary>
    static void CheckYield(string who, QVTowerDef tower)
    {
        CheckNumber(who, tower.yieldPeriod);
        if (tower.attackKind != "yield")
        {
            Require(tower is { yieldGold: 0, yieldPeriod: 0 },
                $"{who} has yieldGold/yieldPeriod but is not a yield building — nothing else in the kernel pays the player on a clock");
            return;
        }

        Require(tower.yieldGold >= 1, $"{who} is a yield building with no yieldGold — paying the player IS the building");
        Require(IsAmount(tower.yieldGold), $"{who} yieldGold out of range");
        Require(tower.yieldPeriod > 0, $"{who} is a yield building with no yieldPeriod — it would pay on every tick");
        Require(tower.yieldPeriod <= 120, $"{who} yieldPeriod must be <= 120 seconds — a longer clock never runs out inside a wave");
    }

    /// <summary>How the head turns, and where and how a shot flies.</summary>
    static void CheckShot(string who, QVTowerDef tower)
    {
        CheckNumber(who, tower.aimError);
        Require(tower.aimError <= 1, $"{who} aimError must be <= 1 cell of scatter per cell of range");
        CheckNumber(who, tower.turnSpeedDegPerSec);
        // In a pattern, and binds tighter than or, so this reads as 0, or 20 to 3600. A speed of
        // 10 is refused.
        Require(tower.turnSpeedDegPerSec is 0 or >= 20 and <= 3600,
            $"{who} turnSpeedDegPerSec must be 0 (no head to turn) or in [20,3600]");
        CheckNumber(who, tower.arcHeight);
        Require(tower.arcHeight <= 1,
            $"{who} arcHeight must be <= 1 (a lob taller than the shot is long stops reading as a lob and starts reading as the shot " +
            $"changing direction)");
        CheckNumber(who, tower.arcVertexAt);
        // With port height h and the landing at 0, the curve's leading factor is h / (2v - 1) for
        // a vertex at v. At v = 0.25 and h = 1 it is -2, and the peak is 1.125; at 0.45 it is -10,
        // and the peak is already 3.025; at 0.5 it divides by zero. The limit therefore stops
        // short of 0.5, where the peak would grow without bound.
        Require(tower.arcVertexAt < 0.45,
            $"{who} arcVertexAt must be < 0.45 — it is a position in flight progress, and a parabola through the port and the landing " +
            $"spot with its vertex at 0.5 does not exist (past it the curve opens upward and the shot dips through the ground)");
        Require(tower.arcVertexAt == 0 || tower.attackKind != "piercing",
            $"{who} is piercing and cannot have an arcVertexAt — a bolt flies flat by definition and has no arc to put a vertex on");
        // With a height of 0 the factor above is 0 for any vertex, and the curve falls flat. An
        // arcVertexAt of 0 switches the vertex rule off and needs no port.
        Require(tower.arcVertexAt == 0 || tower.muzzleHeight > 0,
            $"{who} has an arcVertexAt but fires from the dirt (muzzleHeight 0) — the whole parabola is anchored on the port's height, " +
            $"so with no port there is no arc for the vertex rule to place");
        CheckNumber(who, tower.muzzleHeight);
        Require(tower.muzzleHeight <= 3,
            $"{who} muzzleHeight must be <= 3 cells — the port is a point on the tower's own art, and no tower in this game " +
            $"is three cells tall");
        CheckNumber(who, tower.muzzleForward);
        Require(tower.muzzleForward <= 2,
            $"{who} muzzleForward must be <= 2 cells — beyond that the shot is not leaving the tower, it is being born on top of somebody");
        // Since a trap must have range 0, this also keeps muzzleForward at 0 for traps, which have
        // no ForbidMuzzle call.
        Require(tower.muzzleForward == 0 || tower.range > 0, $"{who} has a muzzleForward but no range — nothing ever leaves it");
    }

    /// <summary>A number that a tower lives by, unless there is a reason why its kind does without.</summary>
    static void Need(QVTowerDef tower, double value, string? unless = null, [CallerArgumentExpression(nameof(value))] string field = "")
    {
        // The field is passed on explicitly; left out, the compiler would supply the text "value"
        // and the message would lose the real name.
        if (unless != null) Forbid(tower, value, unless, field);
        else Require(value > 0, $"tower {tower.id} {FieldName(field)} must be > 0");
    }

    /// <summary>
    /// Compares with exactly 0, so a negative number is refused as well as a positive one. The
    /// field name comes from the text of the argument unless the caller supplies it.
    /// </summary>
    static void Forbid(QVTowerDef tower, double value, string reason, [CallerArgumentExpression(nameof(value))] string field = "") =>
        Require(value == 0, $"tower {tower.id} is a {KindName(tower)} and must have {FieldName(field)} 0 — {reason}");

    static void ForbidMuzzle(QVTowerDef tower) => Require(tower is { muzzleHeight: 0, muzzleForward: 0 },
        $"tower {tower.id} is a {KindName(tower)} and must have muzzleHeight/muzzleForward 0 — nothing is ever fired from it");

    /// <summary>
    /// The callers reach this only for trap, mire, yield and beacon, so the null or empty kind does
    /// not end up in a message. Only "yield" needs a second word to read as a noun.
    /// </summary>
    static string KindName(QVTowerDef tower) => tower.attackKind == "yield" ? "yield building" : tower.attackKind;
}
