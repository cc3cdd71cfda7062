namespace VessarkQV.Game;

/// <summary>A view for each tower, and the smoke of building and tearing down.</summary>
sealed class TowerViews
{
    readonly BoardSite site;
    readonly Torches torches;
    readonly Braziers braziers;
    readonly QVSmokePuffs smoke;
    readonly Mirror<QVTower, TowerView> views;

    public TowerViews(BoardSite site, Torches torches, Braziers braziers, QVSmokePuffs smoke)
    {
        this.site = site;
        this.torches = torches;
        this.braziers = braziers;
        this.smoke = smoke;
        views = new Mirror<QVTower, TowerView>(TearDown);
    }

    /// <summary>For a board made in the middle of a battle: shows its towers without landing and smoke.</summary>
    public void TakeOver()
    {
        foreach (QVTower tower in site.Sim.Towers) Show(tower);
    }

    /// <summary>Fills <see cref="BoardSite.Built"/> too.</summary>
    public void Follow()
    {
        site.Built.Clear();
        foreach (QVTower tower in site.Sim.Towers)
        {
            Cover(tower);
            if (views.Find(tower) is not { } view)
            {
                view = Show(tower);
                view.Land();
                Puff(view, QVSmokePuffs.Kind.Place);
            }
            else if (view.FitPerk())
            {
                view.Learn();
                Puff(view, QVSmokePuffs.Kind.Upgrade);
            }
        }
        views.Sweep();
    }

    /// <summary>After the shots of this frame are known.</summary>
    public void Tick(float battleDt)
    {
        foreach (QVShot shot in site.Game.ShotsThisFrame) ViewAt(shot.towerCellX, shot.towerCellY)?.Fire();
        foreach (TowerView view in views.Views) view.Tick(battleDt);
    }

    /// <summary>All towers jump, the nearest to the place first.</summary>
    public void Rejoice(Vector3 from)
    {
        const float secondsPerCell = 0.035f;
        foreach (TowerView view in views.Views) view.Jump(secondsPerCell * Vector3.Distance(view.Node.Position, from));
    }

    /// <summary>Null: no tower covers the cell, or it has no view yet.</summary>
    public TowerView? ViewAt(int x, int y) => site.Sim.TowerIndexAt(x, y) is var i and >= 0 ? views.Peek(site.Sim.Towers[i]) : null;

    TowerView Show(QVTower tower)
    {
        TowerView view = views.Add(tower, NewView(tower));
        view.FitPerk();
        torches.Attach(view.Node, view.Def, braziers.LightAt(tower.cellX, tower.cellY, site.Sim.FootprintOfTower(tower)));
        return view;
    }

    TowerView NewView(QVTower tower)
    {
        QVTowerDef def = site.Sim.Cfg.towers[tower.defIndex];
        return QVMath.AttackKindOf(def) switch
        {
            QVAttackKind.Mire => new MirePatch(site, tower),
            QVAttackKind.Trap => new TrapView(site, tower),
            _ when QVSpriteMap.HasTurningHead(def.id) => new BallistaView(site, tower),
            _ => new PlainTower(site, tower),
        };
    }

    void TearDown(TowerView view)
    {
        Puff(view, QVSmokePuffs.Kind.Demolish);
        view.Node.Destroy();
    }

    void Cover(QVTower tower)
    {
        int side = site.Sim.FootprintOfTower(tower);
        for (int y = 0; y < side; y++)
            for (int x = 0; x < side; x++) site.Built.Add(site.Key(tower.cellX + x, tower.cellY + y));
    }

    void Puff(TowerView view, QVSmokePuffs.Kind kind)
    {
        QVConfigData numbers = site.Sim.Cfg;
        // Dust comes from the foot, which is farther down on a larger ground.
        Vector3 place = view.Node.Position - new Vector3(0, (QVMath.FootprintOf(view.Def) - 1) / 2f, 0);
        smoke.Emit(kind, place, TowerLook.Of(view.Def.id).DustScale);
        site.Game.KickScreenShake((float)QVMath.TraumaForAmplitude(numbers.screenShake, QVSmokePuffs.ShakeCellsFor(kind, numbers.buildFx)));
    }
}
