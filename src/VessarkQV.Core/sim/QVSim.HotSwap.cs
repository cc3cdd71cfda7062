namespace VessarkQV.Core;

/// <summary>New numbers for a running battle.</summary>
public sealed partial class QVSim
{
    /// <summary>
    /// Prices, stats and waves follow the new numbers from now on; board, towers and enemies on it stay as they are. Throws, and keeps the
    /// old numbers, when the new ones are broken or describe another board, other towers or other enemies.
    /// </summary>
    public void SetConfig(QVConfigData cfg)
    {
        QVValidate.Validate(cfg);
        if (HotSwapStructureDiff(Cfg, cfg) is { } difference)
            throw new ArgumentException($"hot-reload config structure changed ({difference}) — takes effect on restart");
        TakeConfig(cfg);
    }

    void TakeConfig(QVConfigData cfg)
    {
        Cfg = cfg;
        RebuildBehaviorCache();
        for (int i = 0; i < mechanics.Count; i++) mechanics[i].OnConfigLoaded(cfg);
    }

    /// <summary>The first difference that a running battle cannot take over, or null.</summary>
    static string? HotSwapStructureDiff(QVConfigData a, QVConfigData b)
    {
        if (a.gridCols != b.gridCols || a.gridRows != b.gridRows) return "grid size";
        if (a.waypoints.Length != b.waypoints.Length) return "waypoint count";
        for (int i = 0; i < a.waypoints.Length; i++)
            if (a.waypoints[i] != b.waypoints[i]) return $"waypoint[{i / 2}]";

        if (a.towers.Length != b.towers.Length) return "tower count";
        for (int i = 0; i < a.towers.Length; i++)
        {
            if (a.towers[i].id != b.towers[i].id) return $"tower[{i}] id";
            if (a.towers[i].placement != b.towers[i].placement) return $"tower[{i}] placement";
            if (a.towers[i].attackKind != b.towers[i].attackKind) return $"tower[{i}] attackKind";
            if (QVMath.FootprintOf(a.towers[i]) != QVMath.FootprintOf(b.towers[i])) return $"tower[{i}] footprint";
        }

        if (a.enemies.Length != b.enemies.Length) return "enemy count";
        for (int i = 0; i < a.enemies.Length; i++)
            if (a.enemies[i].id != b.enemies[i].id) return $"enemy[{i}] id";

        if (a.waves.Length != b.waves.Length) return "wave count";
        if ((a.nav?.mode ?? "") != (b.nav?.mode ?? "")) return "nav.mode";
        return HaveSameCells(a, b) ? null : "cells of the board";
    }

    /// <summary>A forecast would take its board from the new numbers, while the battle goes on upon the old one.</summary>
    static bool HaveSameCells(QVConfigData a, QVConfigData b)
    {
        return Same(a.roadCells, b.roadCells) && Same(a.roadDecorCells, b.roadDecorCells) && Same(a.terrainCells, b.terrainCells)
            && Same(a.plantCells, b.plantCells) && Same(a.wallCells, b.wallCells) && Same(a.obstacleCells, b.obstacleCells)
            && Same(a.seaCells, b.seaCells) && Same(a.seaSpawnCells, b.seaSpawnCells) && Same(a.landingCells, b.landingCells)
            && Same(a.spawnCells, b.spawnCells) && Same(a.goalCell, b.goalCell) && Same(a.bridges, b.bridges)
            && Same(a.playRect, b.playRect);

        static bool Same<T>(T[]? one, T[]? other) => one.AsSpan().SequenceEqual(other);
    }
}
