using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Tells the player in the game's window that something saved could not be read and begins anew, and where its copy is kept.
/// </summary>
public sealed class DamagedSave : Component
{
    static readonly ConcurrentQueue<(string File, string Key)> copies = new();

    readonly Func<string> language;
    readonly Panel panel = new() { Reference = new(540, 960), Order = int.MaxValue };
    readonly Button button;
    readonly Caption text = new("News", 24, OwnLook.Ink) { Pin = Pin.TopBand(20, 110, 24, 24), Style = { Wrap = true } };
    readonly Caption name = new("Copy", 22, OwnLook.Ink) { Pin = Pin.TopBand(140, 34, 20, 20), BestFit = new(8, 22), Rich = false };
    readonly Caption folder = new("Folder", 18, OwnLook.Ink) { Pin = Pin.TopBand(174, 30, 20, 20), BestFit = new(8, 18), Rich = false };

    /// <param name="language">As <see cref="Game.Speaks"/> tells it.</param>
    internal DamagedSave(Func<string> language)
    {
        this.language = language;
        panel.Root.Shown = false;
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
    /// <param name="file">Where what could not be read is kept.</param>
    /// <param name="key">Its name in that file; empty: it is the whole file.</param>
    public static void Tell(string file, string key = "") => copies.Enqueue((file, key));

    internal static void Reset() => copies.Clear();

    protected override void Added() => Node.Add(panel);

    protected override void Frame()
    {
        panel.FitReference();
        if (panel.Root.Shown || !copies.TryDequeue(out (string File, string Key) copy)) return;
        (string news, button.Text) = language() switch
        {
            "zh-CN" => ("有存档无法读取，已重新开始。\n原存档保留在：", "继续"),
            "zh-TW" => ("有存檔無法讀取，已重新開始。\n原存檔保留在：", "繼續"),
            _ => ("Something saved could not be read, so it begins anew.\nThe old copy is kept:", "Go on"),
        };
        text.Text = news;
        name.Text = copy.Key == "" ? Path.GetFileName(copy.File) : $"{copy.Key} ({Path.GetFileName(copy.File)})";
        folder.Text = Path.GetDirectoryName(copy.File) ?? "";
        panel.Root.Shown = true;
    }

    protected override void Destroyed() => panel.Destroy();

    void Close() => panel.Root.Shown = false;
}
