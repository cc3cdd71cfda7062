using System.Text.RegularExpressions;

namespace VessarkQV.Game.Tests;

/// <summary>Finds a text in its file, for whoever has to change it: "en.ini(353): campaign.starPerfect = Nobody got in."</summary>
static class TextLines
{
    public static string Of(string key, string language) => All(language).Single(line => line.Key == key).Whole;

    /// <param name="illegible">What <see cref="Headless.Illegible"/> says of a text in the language of the screen.</param>
    /// <returns>The same, and below it the lines that read like the text; none for a bare number.</returns>
    public static string Add(string illegible)
    {
        string said = Plain(illegible);
        IEnumerable<string>? lines = All(QVLoc.Lang)
            .Where(line => Regex.IsMatch(said, $": {Regex.Replace(Regex.Escape(line.Text), @"\\\{\d}", ".+")}$"))
            .GroupBy(line => line.Text.Length, line => "\n    " + line.Whole)
            .MaxBy(alike => alike.Key);
        return illegible + string.Concat(lines ?? []);
    }

    static IEnumerable<(string Whole, string Key, string Text)> All(string language)
    {
        using StreamReader file = new(typeof(QVLoc).Assembly.GetManifestResourceStream($"{language}.ini")!);
        for (int number = 1; file.ReadLine() is { } line; number++)
            if (line.Split('=', 2, StringSplitOptions.TrimEntries) is [var key, var text])
                yield return ($"{language}.ini({number}): {line}", key, Plain(text.Replace("\\n", " ")));
    }

    /// <summary>Without marks and line breaks, which differ between a file and a screen.</summary>
    static string Plain(string text) => Regex.Replace(Regex.Replace(text, "<[^>]*>", ""), @"\s+", " ");
}
