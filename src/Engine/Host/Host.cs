using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

/// <summary>Runs one game in a window until it ends.</summary>
public static class Host
{
    internal const int Misuse = 2;
    const int Crashed = 1;

    /// <summary>The process's exit code. --game chooses by name; the first game is the default.</summary>
    public static int Run(string[] args, params Game[] games)
    {
        App.Begin(args, Folders.Save, SystemLanguage.Read());
        string name = App.Option("--game") ?? games[0].Name;
        if (Array.Find(games, game => game.Name == name) is not { } game)
        {
            string mistake = $"There is no game \"{name}\". Choose one of: {string.Join(", ", games.Select(known => known.Name))}.";
            Console.Error.WriteLine(mistake);
            if (OperatingSystem.IsWindows()) WindowsDesktop.Say(mistake);
            return Misuse;
        }
        // A game that films itself begins without progress and saves its own: the player's stays as it is.
        if (FilmsItself(game)) App.SaveFolder = Path.Combine(App.SaveFolder, "films");
        if (!Captures.Asked) return Run(game);

        // With an empty folder, the pictures neither depend on what the player has saved nor change it.
        App.SaveFolder = Directory.CreateTempSubdirectory("vessark-").FullName;
        int code = Run(game);
        if (!File.Exists(Path.Combine(App.SaveFolder, LogFile.CrashReport))) Directory.Delete(App.SaveFolder, recursive: true);
        return code;
    }

    static bool FilmsItself(Game game) => game.Films.Any(App.Args.Contains);

    static int Run(Game game)
    {
        using SingleRun run = new(App.SaveFolder, game.Name);
        if (run.IsSecond)
        {
            // Not to the log file: that belongs to the run that came first.
            Console.WriteLine($"{game.Title} is running already.");
            // No player is there to close the window.
            bool wantsGame = !FilmsItself(game) && TellSecondStart(game, run);
            if (!run.BecomeFirst())
            {
                run.CallFirst();
                return 0;
            }
            if (!wantsGame) return 0;
        }
        using LogFile log = new(App.SaveFolder, game.Name, Folders.Desktop);
        AppDomain.CurrentDomain.UnhandledException += (_, e) => log.Crash((Exception)e.ExceptionObject);
        try
        {
            return Play(game, run);
        }
        catch (Exception e)
        {
            log.Crash(e);
            // What was saved a moment ago may still be on its way to the disk.
            Prefs.Close();
            LateWriter.FinishAll();
            return Crashed;
        }
    }

    /// <summary>Returns when the player has closed the window or the first run has ended, at once where there is no display.</summary>
    /// <returns>Whether the player wants to go to the game.</returns>
    static bool TellSecondStart(Game game, SingleRun run)
    {
        using Stage? stage = WindowStage.Open(game.Title, shape: 5 / 2f, out _, share: 0.3f);
        if (stage == null) return false;
        Prefs.Open(App.SaveFolder, game);
        string language = game.Speaks();
        // They belong to the run that came first.
        Prefs.Forget();
        Clock.Reset(runs: true);
        if (Assets.Load<Texture>(game.Icon) is { } icon) stage.SetIcon(icon);
        SecondStart notice = new(game.Title, language);
        Scene.Begin(root => root.Add(notice));
        RunFrames(stage, () =>
        {
            if (run.TakeEnd()) App.Quit();
        });
        // As if nothing had been shown: the game may begin now.
        App.Begin(App.Args, App.SaveFolder, App.Language);
        Scene.Reset();
        Ui.Reset();
        Input.Reset();
        return notice.WantsGame;
    }

    static int Play(Game game, SingleRun run)
    {
        // Read in the background while the window opens.
        Prefs.Open(App.SaveFolder, game);
        Screen.Widest = game.Widest;
        using Stage? stage = Stage.Window(game.Title, game.Shape(), out string why)
            ?? (Captures.Asked || FilmsItself(game) ? Stage.Offscreen() : null);
        if (stage == null)
        {
            Log.Error(why);
            return Misuse;
        }
        App.CopyText = stage.Copy;
        App.PasteText = stage.Paste;
        App.OpenLink = OpenInBrowser;
        Mixer.Open(device: true);
        Clock.Reset(runs: true);
        if (Assets.Load<Texture>(game.Icon) is { } icon) stage.SetIcon(icon);
        else if (game.Icon != "") Log.Warn($"There is no icon \"{game.Icon}\"");
        if (game.Curtain != "") stage.Curtain = Assets.Need<Texture>(game.Curtain);
        if (Captures.Asked) Screen.Resize(1080, 1920);

        Scene.Begin(root =>
        {
            game.Start(root);
            new Node("KeptCopy", root).Add(new KeptCopy(game));
        });
        using EndSignals end = new();
        if (OperatingSystem.IsLinux()) X11.AtEnd(Loop.End);
        if (OperatingSystem.IsWindows()) WindowsDesktop.AtLogout(Loop.End);
        bool keeps = true;
        RunFrames(stage, () =>
        {
            if (run.TakeCall()) stage.ComeToFront();
            Captures.EndHopeless();
            if (end.Came) App.Quit();
            if (keeps != SafeFile.AllKept)
            {
                // In the title, since few players read a log.
                keeps = !keeps;
                stage.SetTitle(keeps ? game.Title : $"{game.Title} {TellUnkept(game.Speaks())}");
            }
        });

        Mixer.Close();
        return App.QuitCode ?? 0;
    }

    static string TellUnkept(string language) => language switch
    {
        "zh-CN" => "(无法存档)",
        "zh-TW" => "(無法存檔)",
        _ => "(nothing will be saved)",
    };

    /// <summary>Until the window is closed or the game ends.</summary>
    /// <param name="between">Runs after each frame but the last.</param>
    static void RunFrames(Stage stage, Action between)
    {
        double last = Clock.Real, now = last;
        while (Loop.Step(stage, now - last))
        {
            between();
            last = now;
            now = Clock.Real;
        }
    }

    static void OpenInBrowser(string link)
    {
        try
        {
            Process.Start(new ProcessStartInfo(link) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception e)
        {
            Log.Warn($"No browser opened {link}: {e.Message}");
        }
    }
}
