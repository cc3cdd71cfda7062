using System.Text.RegularExpressions;

namespace VessarkQV.Core.Tests;

/// <summary>What must hold for every text, whoever writes it. A complaint names the file, the line and the key.</summary>
public sealed class TranslationTests
{
    static readonly string[] english = Lines(typeof(QVLoc), "en.properties");

    static readonly Regex sound = new(@"^([^<>{}]|\{\d}|<(pen|splash|slow|burn|buff|gold|single)>([^<>{}]|\{\d})+</\2>)+$");

    /// <summary>Words that have one name in each language: the table in the translators' README.</summary>
    static readonly string[][] glossary =
    [
        .. Lines(typeof(TranslationTests), "glossary").Where(line => line.StartsWith("| "))
            .Select(row => row.Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)),
    ];

    [Test]
    public void All_languages_say_the_same([Values("en", "zh-CN", "zh-TW")] string language)
    {
        string[] lines = Lines(typeof(QVLoc), $"{language}.properties");
        List<string> faults = [];
        for (int i = 0; i < english.Length; i++)
        {
            string line = i < lines.Length ? lines[i] : "";
            string[] own = line.Split('=', 2), model = english[i].Split('=', 2);
            string? fault = own[0] != model[0] ? $"English has another line here: {english[i]}"
                : own.Length == 2 && line[0] != '#' ? Fault(own[1].Trim(), model[1], Array.IndexOf(glossary[0], language)) : null;
            if (fault != null) faults.Add($"{language}.properties({i + 1}): {fault}\n    {line}");
            if (own[0] != model[0]) break;                           // all below are shifted
        }

        if (faults.Count > 0) Assert.Fail(string.Join('\n', faults));
        Assert.That(QVLoc.Merge(null, language), Has.Count.EqualTo(537));
    }

    /// <param name="column">Of the language in the glossary.</param>
    static string? Fault(string text, string english, int column)
    {
        if (Marks(text) != Marks(english)) return $"the marks are \"{Marks(text)}\", in English \"{Marks(english)}\"";
        if (!sound.IsMatch(text)) return "a mark is broken, or the text is missing";
        string[]? term = glossary.FirstOrDefault(row => Regex.IsMatch(english, $@"\b{row[0]}\b") && !text.Contains(row[column]));
        return term == null ? null : $"{term[0]} is called {term[column]}";
    }

    /// <summary>Numbers and coloured words in alphabetical order: languages put them in different places.</summary>
    static string Marks(string text) => string.Join(' ', Regex.Matches(text, @"\{\d\}|<\w+>").Select(mark => mark.Value).Order());

    static string[] Lines(Type beside, string file)
    {
        using StreamReader reader = new(beside.Assembly.GetManifestResourceStream(file)!);
        return reader.ReadToEnd().Split('\n');
    }
}
