namespace VessarkQV.Game;

/// <summary>The kinds of enemies in a level, in the order in which they come.</summary>
sealed class EnemyList : Scroll
{
    /// <summary>Round the rows; the ink and the shadow of the frame lie within it.</summary>
    const float Pad = 20, Ink = 6, Below = QVInkFrame.ShadowDepth + Ink;

    readonly List<EnemyIntelChip> rows = [];

    public EnemyList()
    {
        Name = "PrepEnemyScroll";
        Elastic = true;
        Style.Padding = new(Top: Ink, Bottom: Below);
        Content.Style.Padding = new(Pad, Pad - Ink, Pad, 4);
        Content.Style.MinHeight = Length.Percent(100.5f);
        AddBehind(new QVInkFrame(QVInkChrome.Slate, coloredBand: false) { Name = "BasicInkChrome", Pin = Pin.Whole() });
    }

    /// <param name="config">The configuration of the battle; null: there is none, and the list stays empty.</param>
    /// <param name="endless">The rows say from which wave on an enemy comes, not how many.</param>
    public void Fill(QVConfigData? config, string nameSet, bool endless)
    {
        foreach (EnemyIntelChip row in rows) row.Destroy();
        rows.Clear();
        if (config == null) return;
        foreach ((string id, int count) in QVMeta.EnemyRoster(config))
        {
            int known = QVValidate.FindEnemy(config, id);
            string howMany = endless ? QVLoc.F("endless.fromWave", FirstWave(config, id)) : $"×{count}";
            rows.Add(new EnemyIntelChip(id, known < 0 ? null : config.enemies[known], nameSet, howMany));
            Add(rows[^1]);
        }
    }

    /// <param name="k">Scale of the page, below 1 on a low screen.</param>
    public void LayOut(Rect box, float k)
    {
        Pin = Pin.FromTop(box);
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i].LayOut(box.Width - 2 * Pad, k);
            rows[i].Style.Margin = new(Bottom: i < rows.Count - 1 ? Math.Max(10, 16 * k) : 0);
        }
    }

    public void Tick(float dt)
    {
        foreach (EnemyIntelChip row in rows) row.Tick(dt);
    }

    /// <summary>Counted from 1.</summary>
    static int FirstWave(QVConfigData config, string enemy) =>
        1 + Array.FindIndex(config.waves, wave => wave.entries?.Any(entry => entry.enemy == enemy && entry.count > 0) == true);
}
