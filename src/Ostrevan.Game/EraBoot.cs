using System.Collections;

namespace Ostrevan.Game;

/// <summary>Reads the balance and the saved game, and starts the game with what the command line asks for.</summary>
sealed class EraBoot : Component
{
    protected override void Start() => Run(Boot());

    IEnumerator Boot()
    {
        // The first option counts. Such a run starts a new game: a saved one in its folder is left from an earlier film.
        string? film = App.Args.FirstOrDefault(option => option is AutoPlay.Option or PlaytestRunner.Option);
        if (film != null) SaveSystem.Delete();

        yield return ConfigLoader.LoadAsync(cacheBust: true);
        GameState? saved = IsShowcase ? Showcase() : SaveSystem.LoadPlayable();
        GameController game = Node.Add(new GameController(new GameLogic(saved ?? GameState.NewGame()), EraArt.Load(), keeps: !IsShowcase));
        if (saved != null && !IsShowcase && HoursSince(saved.lastSaveUnixSeconds) >= 1) game.Say("全城一直等着你，一个德拉克马也没挣。");
        if (film == AutoPlay.Option) Node.Add(new AutoPlay(game));
        if (film == PlaytestRunner.Option) Node.Add(new PlaytestRunner(game));
        if (DevPanel.IsRequested) Node.Add(new DevPanel(game));
        Captures.Begin(game);
    }

    static double HoursSince(long unixSeconds) => (Clock.Wall.ToUnixTimeSeconds() - unixSeconds) / 3600.0;

    /// <summary>A town in its second era, for pictures. It is never saved.</summary>
    static bool IsShowcase => App.PageUrl.Contains("art=era2", StringComparison.OrdinalIgnoreCase) || App.Args.Contains("-art-era2");

    static GameState Showcase()
    {
        GameState state = new() { era = 2, drachma = 284500, runLifetimeEarn = 8e13 };
        int[] owned = [35, 24, 12, 5];
        for (int i = 0; i < owned.Length; i++)
        {
            state.industries[i].owned = owned[i];
            state.industries[i].hasManager = i < 2;
        }
        return state;
    }
}
