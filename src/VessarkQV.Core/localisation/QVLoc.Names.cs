namespace VessarkQV.Core;

// Texts whose key depends on what the battle holds.
static partial class QVLoc
{
    /// <param name="nameSet">The names of one army, as in "gaul"; empty: the general names.</param>
    public static string EnemyName(string nameSet, string enemyId) =>
        TOr($"enemy.name.{nameSet}.{enemyId}", TOr($"enemy.name.{enemyId}", enemyId));

    /// <summary>What the tower is good for, in a line. Empty when there is nothing to say.</summary>
    public static string TowerTrait(QVTowerDef? tower)
    {
        if (tower == null) return "";
        string trait = TOr($"tower.trait.{tower.id}", "");
        return Pattern.Fill(trait, tower.yieldGold, tower.yieldPeriod.ToString("0.#")) ?? trait;
    }

    /// <summary>Why nothing can be built there.</summary>
    public static string Deny(QVBuildBlock block) => T(DenyKey(block));

    public static string DenyKey(QVBuildBlock block) => block switch
    {
        QVBuildBlock.Occupied => "ui.deny.occupied",
        QVBuildBlock.Road => "ui.deny.road",
        QVBuildBlock.NeedsRoad => "ui.deny.needsRoad",
        QVBuildBlock.RoadEndpoint => "ui.deny.roadEndpoint",
        QVBuildBlock.GoalBuilding => "ui.deny.goalBuilding",
        QVBuildBlock.Swamp => "ui.deny.swamp",
        QVBuildBlock.Desert => "ui.deny.desert",
        QVBuildBlock.Water => "ui.deny.water",
        QVBuildBlock.Tree => "ui.deny.tree",
        QVBuildBlock.Bush => "ui.deny.bush",
        QVBuildBlock.Wall => "ui.deny.wall",
        QVBuildBlock.Obstacle => "ui.deny.obstacle",
        QVBuildBlock.NoGold => "ui.deny.noGold",
        QVBuildBlock.PhaseOver => "ui.deny.phaseOver",
        QVBuildBlock.ActionLocked => "ui.deny.locked",
        _ => "ui.deny.blocked",
    };
}
