namespace VessarkQV.Game;

/// <summary>
/// Brings all that moves in a battle to the graphics card while the player still builds. Otherwise the first walk, shot or fall of each
/// kind would hold up a frame.
/// </summary>
sealed class BattlePictures
{
    readonly Sprite[] pictures;
    int prepared;

    public BattlePictures(QVConfigData numbers)
    {
        IEnumerable<string?> folders = [.. EnemiesOf(numbers).SelectMany(FoldersOfEnemy), .. numbers.towers.SelectMany(FoldersOfTower),
            QVSpriteMap.BallistaHeadFireRoot, QVSpriteMap.FxRoot.TrimEnd('/')];
        pictures = [.. folders.OfType<string>().SelectMany(Assets.All<Sprite>),
            .. numbers.towers.SelectMany(tower => QVSpriteMap.TrapRiseFrames(tower.id, null) ?? [])];
        // The room for all is made at once, before the battle: growing takes longer than a frame.
        foreach (Sprite picture in pictures) picture.Reserve();
    }

    /// <summary>Call it once a frame: a single picture does not hold that up.</summary>
    public void PrepareNext()
    {
        if (prepared < pictures.Length) pictures[prepared++].Prepare();
    }

    /// <summary>Ids of enemies in the order in which they come: in the waves, aboard ships, and inside enemies that carry others.</summary>
    static HashSet<string> EnemiesOf(QVConfigData numbers)
    {
        HashSet<string> ids = [.. numbers.waves.SelectMany(wave => Ids(wave.entries).Concat(Ids(wave.cargo)))];
        foreach (QVEnemyDef kind in numbers.enemies)
            if (ids.Contains(kind.id)) ids.UnionWith(Ids(kind.cargo));
        return ids;

        static IEnumerable<string> Ids(IEnumerable<QVWaveEntry>? entries) => (entries ?? []).Select(entry => entry.enemy);
    }

    static IEnumerable<string?> FoldersOfEnemy(string id) => id == "transport"
        ? [QVTransportAnimation.RowRoot, QVTransportAnimation.SinkRoot]
        : [QVSpriteMap.EnemyWalkRoot(id), QVEnemyDeathAnimation.Root(id)];

    static IEnumerable<string?> FoldersOfTower(QVTowerDef tower) =>
        [QVSpriteMap.TowerBodyAnimationRoot(tower.id, null), QVSpriteMap.TowerBodyFireAnimationRoot(tower.id, null)];
}
