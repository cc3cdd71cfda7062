/*
 * Runs the simulated player from the command line and reports by exit code: 0 for success without
 * complaints, 1 for failure, 2 for unfit arguments. Options are read first, because they decide
 * the save, screen and pointer that the one Campaigner is built with. Career or PageTurner then
 * drives that same player, so each step starts from the progress the last one left.
 */
using System.Diagnostics;
using Player;

const string Usage = "usage: Player [--level NUMBER] [--pages COUNT] [--lang en|zh-CN|zh-TW] [--size 1080x1920] [--hand mouse|finger]";

int? level = null, pages = null;
string language = "en", hand = "mouse";
(int Width, int Height) size = (1080, 1920);
// Options come in pairs. A name without a value gets an empty one, which for --level and --pages
// is no number and ends in the usage text.
for (int i = 0; i < args.Length; i += 2)
{
    string value = i + 1 < args.Length ? args[i + 1] : "";
    bool isFit = args[i] switch
    {
        "--level" => IsNumber(value, QVCampaignConfig.LevelCount, out level),
        "--pages" => IsNumber(value, int.MaxValue, out pages),
        "--lang" => QVLoc.Languages.Contains(language = value),
        "--hand" => (hand = value) is "mouse" or "finger",
        "--size" => value.Split('x') is [var w, var h] && int.TryParse(w, out size.Width) && int.TryParse(h, out size.Height),
        _ => false,
    };
    if (isFit) continue;
    Console.Error.WriteLine(Usage);
    return 2;
}

// Level 5 starts from a save with four levels won, --pages from one with a single win, and a full
// run from none.
Stopwatch clock = Stopwatch.StartNew();
using Campaigner player = new($"?lang={language}", size, Career.Before(pages != null ? 1 : level - 1 ?? 0)) { Touches = hand == "finger" };
Career career = new(player);
try
{
    // --pages goes before --level. Levels count from 1 outside and from 0 inside: 5 becomes index
    // 4.
    bool won = pages is { } changes ? new PageTurner(player).Measure(changes)
        : level is { } one ? Play(one - 1)
        : PlayEverything();
    foreach (string complaint in player.Complaints) Console.WriteLine($"complaint: {complaint}");
    Console.WriteLine($"{player.Seconds / 60:F0} minutes of play in {clock.Elapsed.TotalSeconds:F0} s");
    return won && !player.Complaints.Any() ? 0 : 1;
}
catch (Exception obstacle) when (obstacle is TimeoutException or InvalidOperationException)
{
    string picture = Path.Combine(Path.GetTempPath(), "player.png");
    File.WriteAllBytes(picture, player.Capture());
    Console.WriteLine($"{obstacle.Message}\n{picture} shows where he was.");
    return 1;
}

static bool IsNumber(string text, int most, out int? number)
{
    number = int.TryParse(text, out int read) && read >= 1 && read <= most ? read : null;
    return number != null;
}

bool PlayEverything()
{
    for (int i = 0; i < QVCampaignConfig.LevelCount; i++)
        if (!Play(i)) return false;

    Outcome lost = career.LoseAndRetry(level: 3);
    Console.WriteLine($"{NameOf(3)} undefended: lost after {lost.Seconds:F0} s, and tried again");
    Outcome endless = career.PlayEndless(level: 0);
    Console.WriteLine($"{NameOf(0)} without end: {endless.Waves} waves, {endless.Seconds:F0} s");
    foreach (string code in QVLoc.Languages) Console.WriteLine($"{code}: the menu says \"{career.ChangeLanguage(code)}\"");
    // Must follow the endless battle: a successful wipe takes the Endless button away. The first
    // level is played again only if the record is gone.
    bool wiped = career.Wipe();
    Console.WriteLine($"the record is {(wiped ? "empty" : "still there")}");
    return !lost.Won && endless.Waves > 0 && wiped && Play(0); // With all lessons again.
}

bool Play(int index)
{
    Outcome end = career.Play(index);
    Console.WriteLine($"{NameOf(index)} {(end.Won ? "won" : "lost")} {end.Lives} lives {end.Seconds:F0} s");
    return end.Won;
}

static string NameOf(int index) => QVCampaignConfig.Level(index)!.id;
