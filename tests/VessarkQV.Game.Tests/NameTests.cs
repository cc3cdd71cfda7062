using System.Text.RegularExpressions;
using VessarkObrent.Core;

namespace VessarkQV.Game.Tests;

/// <summary>Names of texts and pictures in sources. Without these tests, a misspelt one would show late, on a single screen.</summary>
public sealed class NameTests
{
    /// <summary>The texts of one game, whose sources are in the folders that begin with its name.</summary>
    /// <param name="Calls">Functions whose first argument is always a key, even if it does not look like one.</param>
    sealed record Game(string Name, ICollection<string> Keys, params string[] Calls)
    {
        /// <summary>The parts of keys before the first dot.</summary>
        readonly HashSet<string> families = [.. Keys.Where(key => key.Contains('.')).Select(Family)];

        public bool IsKey(SourceText named) =>
            Calls.Contains(named.Call) || families.Contains(Family(named.Text)) && Regex.IsMatch(named.Text, @"^[\w-]+(\.[\w\0-]*)+$");

        static string Family(string key) => key.Split('.')[0];
    }

    static readonly string home = Home(), shipped = Path.Combine(home, "artifacts", "assets");

    static readonly Game[] games =
    [
        new("VessarkQV", QVLoc.BakedEn().Keys, "QVLoc.T", "QVLoc.F"),
        new("VessarkObrent", [.. ObrentLoc.Merge(null, ObrentLoc.En).Keys, .. ObrentAdvice.Table(ObrentLoc.En).Keys],
            "ObrentLoc.T", "ObrentLoc.F", "ObrentAdvice.Say"),
        new("Tamsorel", Json.Read<Dictionary<string, string>>(Assets.Load<string>("data/strings_tamsorel.en")!)!.Keys,
            "strings.S", "strings.SF"),
    ];

    /// <summary>Left out on purpose: the program asks for them and does well without.</summary>
    static readonly HashSet<string> optional =
    [
        "Fonts/ObrentFont", "Fonts/Gorvath", "Fonts/NotoSansSC-subset", // The city defence game is written in the engine's own face.
        "AIGenAssets/VessarkQV/FX/proj_greekfire", // An animated flame flies instead.
        "AIGenAssets/VessarkQV/FX/proj_ice", // The shot is a beam.
        "AIGenAssets/VessarkQV/Towers/", // For towers that VessarkQVArt lacks.
    ];

    /// <summary>Folders, and files with and without their endings.</summary>
    static readonly HashSet<string> assets = [.. Directory.EnumerateFileSystemEntries(shipped, "*", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(shipped, file).Replace('\\', '/'))
        .SelectMany(path => (string[])[path, Regex.Replace(path, @"\.[^/]*$", "")])];

    static readonly Dictionary<string, string> sources = ((string[])["src", "assets"])
        .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(home, folder), "*", SearchOption.AllDirectories))
        .Where(file => Path.GetExtension(file) is ".cs" or ".json")
        .ToDictionary(file => Path.GetRelativePath(home, file).Replace('\\', '/'), File.ReadAllText);

    static readonly SourceTexts texts = new(sources);

    [Test]
    public void Every_text_and_asset_that_a_source_names_is_there()
    {
        string[] complaints = [.. sources.SelectMany(source => Complaints(source.Key, source.Value))];
        if (complaints.Length == 0) return;
        Assert.Fail(string.Join('\n', complaints) + "\nWhat may be missing for good stands in \"optional\" above.");
    }

    // source → what it names in vain
    [TestCase("""QVLoc.T("ui.gold") + QVLoc.T("gold")""", "gold")]
    [TestCase("""(day ? "ui.gold" : "ui.golf", 'x', '"', "ui.gold is a key") // "ui.hole" """, "ui.golf")]
    [TestCase("""$"{QVLoc.T("ui.golf")}: {gold}" """, "ui.golf")]
    [TestCase("""Name("enemy.name." + id, "enemy.nome." + id, $"enemy.{what}.grunt", $"enemy.{what}.grumpy")""",
        "enemy.nome.* enemy.*.grumpy")]
    [TestCase("""const string Art = "VessarkQVArt/", Towers = Art + "Towers/";"""
        + """Assets.Need<Sprite>(Towers + "tower_cannon", Towers + "cannon")""",
        "VessarkQVArt/Towers/cannon")]
    [TestCase("""Assets.Need<Font>("Font/Default"); Assets.All<Sprite>($"AIGenAssets/VessarkQV/Enemies/{kind}Walk9fps")""",
        "Font/Default AIGenAssets/VessarkQV/Enemies/*Walk9fps")]
    public void What_is_misspelt_is_found(string source, string names)
    {
        const string file = "src/VessarkQV.Game/New.cs";
        SourceTexts own = new([new(file, source)]);
        Assert.That(Complaints(file, "\n" + source, own), Is.EqualTo(names.Split(' ').Select(name => $"{file}(2): there is no {name}")));
    }

    static IEnumerable<string> Complaints(string file, string source, SourceTexts? reader = null)
    {
        Game? game = Array.Find(games, game => file.StartsWith("src/" + game.Name));
        foreach (SourceText named in (reader ?? texts).In(file, source))
        {
            ICollection<string>? known = IsAsset(named) ? assets : game?.IsKey(named) == true ? game.Keys : null;
            if (known != null && !optional.Contains(named.Text) && !IsAmong(known, named.Text))
                yield return $"{file}({named.Line}): there is no {named.Text.Replace(SourceTexts.Hole, '*')}";
        }
    }

    static bool IsAsset(SourceText named) => named.Call is "Assets.Load" or "Assets.Need" or "Assets.All"
        || named.Text.Contains('/') && !named.Text.Contains(' ') && assets.Contains(named.Text.Split('/')[0]);

    /// <summary>What ends like "enemy." or "Towers/tower_" is a beginning, to which a name is added elsewhere.</summary>
    static bool IsAmong(ICollection<string> known, string text)
    {
        if (text != "" && text[^1] is '.' or '/' or '_') text += SourceTexts.Hole;
        if (!text.Contains(SourceTexts.Hole)) return known.Contains(text);
        Regex pattern = new($"^{Regex.Escape(text).Replace(SourceTexts.Hole.ToString(), ".+")}$");
        return known.Any(pattern.IsMatch);
    }

    static string Home()
    {
        DirectoryInfo folder = new(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Vessark.slnx"))) folder = folder.Parent!;
        return folder.FullName;
    }
}
