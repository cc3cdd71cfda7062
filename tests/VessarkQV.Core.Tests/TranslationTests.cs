using System.Text.RegularExpressions;

namespace VessarkQV.Core.Tests;

/// <summary>What must hold for every text in every language. A complaint names the file, the line and the key.</summary>
public sealed class TranslationTests
{
    static readonly string[] english = Lines(typeof(QVLoc), "en.ini");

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
        // The program's own reader comes first: it names a line that is none.
        Dictionary<string, string> englishTexts = QVLoc.BakedEn(), texts = QVLoc.Merge(null, language);
        string file = $"{language}.ini";
        string[] lines = Lines(typeof(QVLoc), file);
        int column = Array.IndexOf(glossary[0], language);
        List<string> faults = [];
        for (int i = 0; i < english.Length; i++)
        {
            string line = i < lines.Length ? lines[i] : "";
            string[] own = line.Split('=', 2), model = english[i].Split('=', 2);
            if (own[0] != model[0])
            {
                faults.Add($"{file}({i + 1}): English has another line here: {english[i]}\n    {line}");
                break;                                               // all below are shifted
            }

            if (line == "" || line[0] == '#') continue;
            if (Fault(own[1].Trim(), model[1], column) is { } fault) faults.Add($"{file}({i + 1}): {fault}\n    {line}");
        }

        if (faults.Count > 0) Assert.Fail(string.Join('\n', faults));
        Assert.That(texts.Keys, Is.EqualTo(englishTexts.Keys));
    }

    [Test]
    public void English_texts_count_one_thing_too()
    {
        string[] filled = [.. QVLoc.BakedEn().Values.Select(text => Pattern.Fill(text, 1, 1, 1, 1)!)];
        Assert.That(filled.Where(text => Regex.IsMatch(text, @"(^|\W)1 \w{2,}s\b")), Is.Empty, "Pattern knows what is counted");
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
        return reader.ReadToEnd().ReplaceLineEndings("\n").Split('\n');
    }
}
