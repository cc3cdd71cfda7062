using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Tells the player in the game's window where the copy of a saved game is kept that could not be read, or that came when another one had
/// begun.
/// </summary>
public sealed class KeptCopy : Component
{
    /// <summary>The preference with the path of a copy of which the last run could not tell any more.</summary>
    const string Untold = "untold";

    static readonly ConcurrentQueue<(string File, string Key)> copies = new();

    static bool toldOnce;

    readonly Game game;
    readonly Panel panel = new() { Reference = new(540, 960), Order = int.MaxValue, FitsReference = true };
    readonly Button button;
    readonly Caption text = new("News", 24, OwnLook.Ink) { Pin = Pin.TopBand(20, 110, 24, 24), Style = { Wrap = true } };
    readonly Caption name = new("Copy", 22, OwnLook.Ink) { Pin = Pin.TopBand(140, 34, 20, 20), BestFit = new(8, 22), Rich = false };
    readonly Caption folder = new("Folder", 18, OwnLook.Ink) { Pin = Pin.TopBand(174, 30, 20, 20), BestFit = new(8, 18), Rich = false };

    internal KeptCopy(Game game)
    {
        this.game = game;
        Shown = false;
        panel.Root.Style.Font = OwnLook.Font;
        button = OwnLook.MakeButton("GoOn", "", Close);
        button.Escape = Close;
        panel.Root.Add(new Element
        {
            Name = "Veil",
            Pin = Pin.Whole(),
            Style = { Fill = Color.Black with { A = 0.6f } },
        });
        Element card = new() { Name = "Card", Pin = Pin.Spot(0.5f, 0.5f, 470, 310), Style = { Fill = OwnLook.Paper, Radius = 12 } };
        card.Add(text, name, folder, button);
        panel.Root.Add(card);
    }

    /// <summary>Any thread may call it.</summary>
    /// <param name="file">The copy's path.</param>
    /// <param name="key">Its name in that file; empty: it is the whole file.</param>
    public static void Tell(string file, string key = "") => copies.Enqueue((file, key));

    /// <summary>The same, once in a run: two computers that play in one folder find each other's game again and again.</summary>
    public static void TellOnce(string file)
    {
        if (!toldOnce) Tell(file);
        toldOnce = true;
    }

    internal static void Reset()
    {
        copies.Clear();
        toldOnce = false;
    }

    /// <summary>To be called when the last file is written: by then there is no window to tell it in.</summary>
    internal static void KeepUntold()
    {
        if (!copies.TryDequeue(out (string File, string Key) copy)) return;
        Prefs.Set(Untold, copy.File);
        Prefs.Close();
    }

    protected override void Added()
    {
        Node.Add(panel);
        if (Prefs.Get(Untold, "") is not { Length: > 0 } copy) return;
        Tell(copy);
        Prefs.Delete(Untold);
        Prefs.Flush();
    }

    protected override void Frame()
    {
        if (Shown || !copies.TryDequeue(out (string File, string Key) copy)) return;
        bool late = Path.GetExtension(copy.File).StartsWith(SafeFile.Late);
        (string news, button.Text) = game.Speaks() switch
        {
            "zh-CN" => (late ? "又出现了一个存档，这一局照常继续。\n另一个存档保留在：" : "有存档无法读取，已重新开始。\n原存档保留在：", "继续"),
            "zh-TW" => (late ? "又出現了一個存檔，這一局照常繼續。\n另一個存檔保留在：" : "有存檔無法讀取，已重新開始。\n原存檔保留在：", "繼續"),
            _ => (late ? "Another saved game has turned up.\nThis one goes on. The other is kept:"
                : "Something saved could not be read, so it begins anew.\nThe old copy is kept:", "Go on"),
        };
        text.Text = news;
        name.Text = copy.Key == "" ? Path.GetFileName(copy.File) : $"{copy.Key} ({Path.GetFileName(copy.File)})";
        folder.Text = Path.GetDirectoryName(copy.File) ?? "";
        Shown = true;
    }

    protected override void Destroyed()
    {
        Shown = false;
        panel.Destroy();
    }

    /// <summary>Meanwhile the game stands still.</summary>
    bool Shown
    {
        get => panel.Root.Shown;
        set => panel.Root.Shown = Scene.IsCovered = value;
    }

    void Close() => Shown = false;
}
