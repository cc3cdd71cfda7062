namespace VessarkQV.Core.Tests;

/// <summary>
/// Battles on a straight road, 20 cells from west to east in row 2, where bodies and shots are set down by hand.
/// Between waves enemies stand still, but shots fly and fires burn.
/// </summary>
static class Staged
{
    /// <summary>Enemies follow the waypoints.</summary>
    public static QVConfigData Road(params QVEnemyDef[] enemies) => With(enemies, Drawn.Path(20, 5, 0, 2, 19, 2));

    /// <summary>Enemies steer by the field.</summary>
    public static QVConfigData Field(params QVEnemyDef[] enemies) => With(enemies, Drawn.Board(
        """
        gggggggggggggggggggg
        gggggggggggggggggggg
        S#################G#
        gggggggggggggggggggg
        gggggggggggggggggggg
        """));

    /// <summary>Enemies stand still during a wave too.</summary>
    public static QVConfigData Standstill()
    {
        QVEnemyDef statue = Kind();
        statue.speed = 1e-9;
        QVConfigData numbers = Road(statue);
        numbers.crowd = null;
        return numbers;
    }

    static QVConfigData With(QVEnemyDef[] enemies, QVConfigData numbers)
    {
        numbers.enemies = enemies.Length > 0 ? enemies : [Kind()];
        numbers.waves[0].entries![0].enemy = numbers.enemies[0].id;
        return numbers;
    }

    public static QVEnemyDef Kind(string id = "walker") => new() { id = id, hp = 100, speed = 1, livesCost = 1, slowFactor = 1 };

    public static QVEnemy Put(this QVSim sim, double x, double y = 2.5, int kind = 0)
    {
        double hp = sim.Cfg.enemies[kind].hp;
        QVEnemy enemy = new() { spawnId = sim.Enemies.Count, defIndex = kind, hp = hp, maxHp = hp, spawnWave = 1 };
        enemy.posX = x;
        enemy.posY = y;
        enemy.dist = x - 0.5;
        enemy.headX = 1;
        sim.Enemies.Add(enemy);
        return enemy;
    }

    /// <summary>Puts up a tower without a payment or a question to the rules.</summary>
    public static QVTower Place(this QVSim sim, string id, int x, int y, string effect = "", double value = 0)
    {
        QVTower tower = sim.NewTower(QVValidate.FindTower(sim.Cfg, id), x, y);
        if (effect != "") tower.perk = new() { effect = effect, value = value };
        sim.Towers.Add(tower);
        return tower;
    }

    /// <summary>A shot that lands in the next step.</summary>
    public static QVProjectile Drop(this QVSim sim, double x, double y, QVProjectile shot)
    {
        shot.aimX = x;
        shot.aimY = y;
        sim.Projectiles.Add(shot);
        return shot;
    }

    public static void Hit(this QVSim sim, QVEnemy enemy, QVProjectile shot)
    {
        sim.Drop(enemy.posX + enemy.offX, enemy.posY + enemy.offY, shot);
        sim.Tick(0);
    }
}
