namespace VessarkQV.Game;

/// <summary>An arrow rises from each tower that its neighbours have made faster.</summary>
sealed class QVBuffArrows(BoardSite site)
{
    const float LifeSeconds = 0.95f;
    const double LeastGain = 1e-6;

    readonly ShortLives<Arrow> arrows = new(() => new Arrow(site.Place("BuffArrow", QVSpriteMap.BuffArrow, BoardOrder.BuffArrows)));
    readonly Mirror<QVTower, Gain> gains = new(_ => { });

    public void Tick(float dt)
    {
        QVSim sim = site.Sim;
        for (int i = 0; i < sim.Towers.Count; i++)
        {
            QVTower tower = sim.Towers[i];
            double rate = sim.TowerNeighbourRateBonus(i);
            // What a new tower gets at once shows no arrow.
            Gain shown = gains.Find(tower) ?? gains.Add(tower, new Gain { Rate = rate });
            if (rate > shown.Rate + LeastGain && sim.Cfg.towers[tower.defIndex].fireRate > 0) Rise(tower);
            shown.Rate = rate;
        }
        gains.Sweep();
        arrows.Tick(dt);
    }

    void Rise(QVTower tower)
    {
        Arrow arrow = arrows.Begin(LifeSeconds);
        arrow.Cell = site.Game.WorldFromCellCenter(tower.cellX, tower.cellY);
        arrow.CellHeight = site.CellRatio;
    }

    /// <summary>What a tower has from its neighbours, as last seen.</summary>
    sealed class Gain
    {
        public double Rate;
    }

    /// <summary>It pops up over the tower, and fades on its way. Lengths are cells.</summary>
    sealed class Arrow(SpriteView view) : ShortLife(view.Node)
    {
        const float Size = 0.45f, StartLift = 0.7f, RiseHeight = 0.85f;

        /// <summary>Shares of its life until it is grown, and until it begins to fade.</summary>
        const float Pop = 0.16f, Hold = 0.35f;

        public Vector3 Cell;
        public float CellHeight;

        public override void Show(float t)
        {
            view.Node.Position = Cell + new Vector3(0, (StartLift + RiseHeight * Ease.Out(t)) * CellHeight, 0);
            view.Node.Scale = new Vector2(Size * float.Lerp(0.45f, 1, MathF.Min(t / Pop, 1)));
            view.Color = Color.White with { A = MathF.Min((1 - t) / (1 - Hold), 1) };
        }
    }
}
