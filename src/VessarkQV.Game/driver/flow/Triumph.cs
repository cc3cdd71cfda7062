namespace VessarkQV.Game;

/// <summary>
/// Celebrates a victory before the result is shown: towers jump, the city throws coins, and large letters announce it, all in time with
/// the fanfare.
/// </summary>
sealed class Triumph
{
    /// <summary>Seconds. The fanfare has 124 beats a minute; on the fourth the crowd in it shouts.</summary>
    const float Beat = 60f / 124, Shout = 3 * Beat;

    /// <summary>Seconds from the banner's start until its letters hit.</summary>
    const float Rush = 0.16f;

    /// <summary>How many coins the city throws and each tower, and how many towers throw. All coins land before the result comes.</summary>
    const int CityCoins = 12, TowerCoins = 2, MostTowers = 16;

    readonly QVGame game;
    readonly QVBoardView board;
    readonly SlamBanner banner = new("TriumphBanner");

    /// <summary>Seconds since the victory, at the last look.</summary>
    float seen;

    public Triumph(QVGame game, QVUI hud, QVBoardView board)
    {
        this.game = game;
        this.board = board;
        hud.CreateHudFxLayer("TriumphLayer").Add(banner);
    }

    /// <summary>Null: no coins fly in this game.</summary>
    public QVGoldBurstVfx? Coins { get; set; }

    /// <summary>Once a frame, as long as the moment lasts.</summary>
    /// <param name="seconds">Since the victory.</param>
    public void Tick(float seconds, float dt)
    {
        banner.Tick(dt);
        bool isLast = !game.Endless && game.LevelIndex == QVCampaignConfig.LevelCount - 1;
        if (Comes(Beat - Rush)) Announce(isLast);
        if (Comes(Beat)) Strike();
        if (Comes(Shout))
        {
            Strike();
            ThrowCoins();
        }
        // After the last level it strikes on every beat.
        if (Comes(Shout + 2 * Beat) || isLast && (Comes(Shout - Beat) || Comes(Shout + Beat))) Strike();
        seen = seconds;

        bool Comes(float moment) => seen < moment && seconds >= moment;
    }

    /// <summary>Ready for the next victory.</summary>
    public void Forget()
    {
        seen = 0;
        banner.Hide();
    }

    void Announce(bool isLast)
    {
        string place = game.Level is { id: var id } ? QVLoc.TOr("level.name." + id, id) : "";
        banner.Call(QVBannerKind.FinalWave, QVLoc.T("ui.victory"), isLast ? QVLoc.T("campaign.lastVictory") : place);
    }

    void Strike()
    {
        board.Rejoice();
        game.KickScreenShake(1);
    }

    void ThrowCoins()
    {
        if (Coins == null) return;
        QVSim sim = game.Sim;
        if (sim.TryGetGoalCell(out int x, out int y)) Coins.Throw(game.WorldFromCellCenter(x, y), seed: 1, CityCoins, delay: 0);
        for (int i = 0; i < Math.Min(sim.Towers.Count, MostTowers); i++)
            Coins.Throw(game.WorldFromCellCenter(sim.Towers[i].cellX, sim.Towers[i].cellY), seed: i + 2, TowerCoins, delay: 0.03f * i);
    }
}
