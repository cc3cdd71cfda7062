using System.Text.RegularExpressions;

namespace VessarkQV.Game.Tests;

/// <summary>A text that a source holds in quotes, or the sum of several, with constants filled in.</summary>
/// <param name="Text">With a <see cref="SourceTexts.Hole"/> for each part that only the running program knows.</param>
/// <param name="Call">The function whose first argument it is, as in "QVLoc.T"; empty: none.</param>
readonly record struct SourceText(string Text, string Call, int Line);

/// <summary>Finds the texts in sources without compiling them.</summary>
sealed partial class SourceTexts
{
    public const char Hole = '\0';

    // A text in quotes, one with holes, or the name of something.
    const string Part = """(?<part> \$"(\\.|\{\{|\{([^{}"]|"(\\.|[^"\\])*")*}|[^"\\{])*" | "(\\.|[^"\\])*" | [A-Za-z_][\w.]* )""";

    const RegexOptions Options = RegexOptions.IgnorePatternWhitespace | RegexOptions.ExplicitCapture;

    /// <summary>By name. Several classes may have constants of the same name.</summary>
    readonly ILookup<string, (string File, Match Sum)> constants;

    /// <param name="sources">What is in each file.</param>
    public SourceTexts(IEnumerable<KeyValuePair<string, string>> sources) => constants = sources
        .SelectMany(source => ConstantLists.Matches(source.Value)
            .SelectMany(list => Constants.Matches(list.Value))
            .Select(constant => (File: source.Key, Sum: constant)))
        .ToLookup(constant => constant.Sum.Groups["name"].Value);

    public IEnumerable<SourceText> In(string file, string source, int firstLine = 1)
    {
        int line = firstLine, counted = 0;
        foreach (Match sum in Sums.Matches(source))
        {
            line += source.AsSpan(counted..sum.Index).Count('\n');
            counted = sum.Index;
            if (!sum.Groups["part"].Captures.Any(part => part.Value[^1] == '"')) continue;
            yield return new SourceText(Value(file, sum), sum.Groups["call"].Value, line);
            foreach (Capture part in sum.Groups["part"].Captures.Where(part => part.Value[0] == '$'))
                foreach (Match hole in Holes.Matches(part.Value))
                    foreach (SourceText inside in In(file, hole.Groups["inside"].Value, line)) yield return inside;
        }
    }

    string Value(string file, Match sum) => string.Concat(sum.Groups["part"].Captures.Select(part => part.Value[0] switch
    {
        '"' => part.Value[1..^1],
        '$' => Holes.Replace(part.Value[2..^1], hole => Constant(file, hole.Groups["inside"].Value)),
        _ => Constant(file, part.Value),
    }));

    /// <summary>A constant of the same file comes first. Several in other files are ambiguous: the value stays a hole.</summary>
    string Constant(string file, string name)
    {
        (string File, Match Sum)[] known = [.. constants[name.Split('.')[^1]].OrderBy(constant => constant.File != file)];
        return known.Length == 1 || known.Length > 1 && known[0].File == file ? Value(known[0].File, known[0].Sum) : Hole.ToString();
    }

    // Comments, single characters and texts over several lines come first: they are skipped, whatever quotes they hold.
    [GeneratedRegex($"""
        //.* | /\*[\s\S]*?\*/ | '(\\.|[^'\\])+' | "{"{3}"}[\s\S]*?"{"{3}"} |
        (?<= (?<call>[\w.]*) (<[^()]*>)? \( )? {Part} (\s* \+ \s* {Part})*
        """, Options)]
    private static partial Regex Sums { get; }

    [GeneratedRegex(@"\bconst\ string\ [^;]+;", Options)]
    private static partial Regex ConstantLists { get; }

    [GeneratedRegex($@"(?<name>\w+) \s* = \s* {Part} (\s* \+ \s* {Part})*", Options)]
    private static partial Regex Constants { get; }

    [GeneratedRegex("""\{(?<inside>([^{}"]|"(\\.|[^"\\])*")*)}""", Options)]
    private static partial Regex Holes { get; }
}
