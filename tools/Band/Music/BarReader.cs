/*
 * Turns the text of a bar into marks, each with a start and a length in beats and a sign. Read
 * cuts the text into beats and these into signs, ReadSign strips accents and prefixes, and
 * ReadDegree reads what is left. A wrong count of beats or an unreadable degree throws a
 * FormatException that names the bar.
 */
using System.Text.RegularExpressions;

namespace Band;

/// <summary>Reads one bar of one part, like "1 - 5 [6 5]".</summary>
static partial class BarReader
{
    /// <summary>Each sign has one beat; those in a bracket share theirs evenly.</summary>
    public static Mark[] Read(string text, int beatsPerBar, int number)
    {
        MatchCollection beats = Beat().Matches(text);
        if (beats.Count != beatsPerBar) throw new FormatException($"bar {number} has {beats.Count} beats instead of {beatsPerBar}");
        List<Mark> marks = new();
        for (int beat = 0; beat < beats.Count; beat++)
        {
            string[] signs = beats[beat].Value.Trim('[', ']').Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // In "1 - 5 [6 5]" the bracket is beat 3, counted from 0: its signs start at 3 and 3.5
            // and last 0.5 each.
            double length = 1.0 / signs.Length;
            for (int i = 0; i < signs.Length; i++) marks.Add(new(beat + i * length, length, ReadSign(signs[i], number)));
        }
        return [.. marks];
    }

    static Sign ReadSign(string text, int bar)
    {
        if (text == "-") return Sign.Hold;
        if (text == ".") return Sign.Rest;
        // Only the last character decides, though all of them are trimmed below.
        bool accent = text.EndsWith('!'), maybe = text.EndsWith('?');
        float force = accent ? 1.25f : maybe ? 0.75f : 1;
        string plain = text.TrimEnd('!', '?');
        // Must come before the degrees, whose pattern refuses these letters. "t!" gets 0.62 * 1.25
        // = 0.775.
        if (plain.Length == 1 && "DTX".Contains(char.ToUpperInvariant(plain[0])))
            return new Sign([], 0, char.IsLower(plain[0]) ? 0.62f * force : force, maybe, plain is "T" or "t");

        // Taken off before the split at '+', so it holds for the whole chord.
        int neighbour = plain[0] == '~' ? 1 : plain[0] == '_' ? -1 : 0;
        if (neighbour != 0) plain = plain[1..];
        return new Sign([.. plain.Split('+').Select(degree => ReadDegree(degree, text, bar))], neighbour, force, maybe);
    }

    /// <summary>"3", "b7", "#4", with ' for each octave up and , for each octave down.</summary>
    static Degree ReadDegree(string text, string sign, int bar)
    {
        Match match = DegreeText().Match(text);
        if (!match.Success) throw new FormatException($"bar {bar}: '{sign}' is no sign");
        int octaves = text.Count(letter => letter == '\'') - text.Count(letter => letter == ',');
        int sharp = text[0] == '#' ? 1 : text[0] == 'b' ? -1 : 0;
        // Counts from 0, seven to an octave: "b7," gives 6 - 7 = -1, with sharp -1.
        return new Degree(match.Groups[1].Value[0] - '1' + 7 * octaves, sharp);
    }

    [GeneratedRegex(@"\[[^\]]*\]|[^\s\[\]]+")]
    private static partial Regex Beat();

    [GeneratedRegex("^[b#]?([1-7])[',]*$")]
    private static partial Regex DegreeText();
}
