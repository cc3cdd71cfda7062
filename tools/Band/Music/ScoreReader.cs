/*
 * Turns the text of a piece into a Score, line by line. Load fetches the text from the assembly
 * and Read gives it to a fresh reader, whose section field holds the state: until the first
 * heading in brackets, lines belong to the head, and after it they are bars of the latest section.
 * Borrowing and the form wait until every line is read. Whatever fails on the way leaves as a
 * FormatException that carries the place.
 */
using System.Reflection;

namespace Band;

/// <summary>Reads the texts in Scores; the README there explains them. Errors name the file, the line and the bar.</summary>
sealed class ScoreReader
{
    static readonly Dictionary<string, float> forces = new()
    {
        ["pp"] = 0.38f, ["p"] = 0.48f, ["mp"] = 0.58f, ["mf"] = 0.69f, ["f"] = 0.82f, ["ff"] = 0.95f,
    };

    readonly Score score;
    readonly Dictionary<string, Section> sections = [];
    Section? section;

    ScoreReader(string name) => score = new Score { Name = name };

    public static Score Load(string name)
    {
        // A missing text raises the same kind of exception as a mistake in a score, so Program can
        // report both alike.
        Stream text = Assembly.GetExecutingAssembly().GetManifestResourceStream(name)
            ?? throw new FormatException($"Scores/{name}.txt: error: the catalogue names it, but there is none");
        using StreamReader reader = new(text);
        return Read(name, reader.ReadToEnd());
    }

    /// <summary>
    /// Empty lines stay in the array, so that an index plus one is the line number in the text.
    /// </summary>
    public static Score Read(string name, string text) => new ScoreReader(name).Read(text.ReplaceLineEndings("\n").Split('\n'));

    Score Read(string[] lines)
    {
        // Declared outside the try, so that the catch can tell which line was being read.
        int at = 0;
        try
        {
            for (; at < lines.Length; at++) ReadLine(lines[at].Trim());
            // Moves at to the form line, so a wrong section name in the form is reported there and
            // not at the end of the text.
            at = Array.FindIndex(lines, line => line.StartsWith("form "));
            if (at < 0) throw new FormatException("no line tells the form");
            // Must follow the reading, because borrowed lists are shared: bars added after
            // borrowing would also land in the lender. In a chain, where C is like B and B like A,
            // B has to be filled before C, which counts on the dictionary returning sections in
            // the order they were added.
            foreach (Section section in sections.Values) section.Borrow();
            score.Form = [.. Words(lines[at])[1..].Select(FindPlayed)];
        }
        catch (Exception error)
        {
            throw new FormatException($"Scores/{score.Name}.txt({at + 1}): error: {error.Message}");
        }
        return score;
    }

    /// <summary>
    /// Score takes the longest line as the length of a section, which fails without lines, so an
    /// empty one is refused here. One that the form leaves out may stay empty.
    /// </summary>
    Section FindPlayed(string name)
    {
        Section section = Find(sections, name, "section");
        return section.Lines.Count > 0 ? section : throw new FormatException($"section '{name}' has no bars");
    }

    void ReadLine(string line)
    {
        if (line == "" || line[0] == '#') return;
        if (line[0] == '[') ReadSection(line);
        else if (section != null) ReadBars(line);
        else ReadHead(Words(line));
    }

    void ReadHead(string[] words)
    {
        switch (words[0])
        {
            // The form is skipped here, since the sections it names are not yet known.
            case "about" or "form":
                break;
            case "mode":
                // The position in the text is the number of half tones above c, with dots for the
                // black keys: d is 2, f is 5, b is 11.
                score.Scale = new Scale(Find(Scale.Modes, words[1], "mode"), "c.d.ef.g.a.b".IndexOf(words[3][0]));
                break;
            case "beat":
                score.BeatsPerMinute = float.Parse(words[1]);
                score.BeatsPerBar = int.Parse(words[2]);
                break;
            case "hall":
                score.HallSeconds = float.Parse(words[1]);
                score.HallShare = float.Parse(words[2]);
                break;
            case "rest":
                score.Lead = float.Parse(words[1]);
                score.Tail = float.Parse(words[2]);
                break;
            case "part":
                score.Parts.Add(ReadPart(words));
                break;
            default:
                throw new FormatException($"'{words[0]}' is none of about, mode, beat, hall, rest, part, form");
        }
    }

    static Part ReadPart(string[] words)
    {
        Instrument instrument = Find(Instrument.All, words[2], "instrument");
        return new Part(words[1], instrument, int.Parse(words[3]), float.Parse(words[4]), float.Parse(words[5]), float.Parse(words[6]));
    }

    /// <summary>"[A2] p &lt; f like A slower": name, force or a change of force, what it borrows, and whether the time broadens.</summary>
    void ReadSection(string line)
    {
        // In "[A2] p < f like A slower" the words after the bracket are p, <, f, like, A, slower.
        // So the force goes from 0.48 to 0.82, and A must stand further up. Either sign merely
        // marks where the second force follows; its direction is not compared with the forces.
        int close = line.IndexOf(']');
        string[] words = Words(line[(close + 1)..]);
        int like = Array.IndexOf(words, "like"), change = Array.FindIndex(words, word => word is "<" or ">");
        float from = Find(forces, words[0], "force");
        section = new Section
        {
            From = from,
            To = change < 0 ? from : Find(forces, words[change + 1], "force"),
            Like = like < 0 ? null : Find(sections, words[like + 1], "section"),
            Slower = words.Contains("slower"),
        };
        sections.Add(line[1..close], section);
    }

    void ReadBars(string line)
    {
        string[] cells = line.Split('|', StringSplitOptions.TrimEntries);
        if (!score.Parts.Exists(part => part.Name == cells[0])) throw new FormatException($"no part is called '{cells[0]}'");
        // A further line of the same part in this section goes on where the last one stopped.
        if (!section!.Lines.TryGetValue(cells[0], out List<Mark[]>? bars)) section.Lines[cells[0]] = bars = [];
        foreach (string cell in cells[1..])
        {
            if (cell == "") continue;
            // The sign % takes the part's bar before it in this section, so it cannot come first.
            bars.Add(cell == "%" ? bars[^1] : BarReader.Read(cell, score.BeatsPerBar, bars.Count + 1));
        }
    }

    static string[] Words(string line) => line.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    static T Find<T>(Dictionary<string, T> table, string word, string kind) => table.TryGetValue(word, out T? found)
        ? found : throw new FormatException($"'{word}' is no {kind}; there are {string.Join(", ", table.Keys)}");
}
