using System.Globalization;
using System.Text;
using static VessarkQV.Core.QVValidate;

namespace VessarkQV.Core;

/// <summary>
/// Reading a map. The text may come from anywhere, so no number in it decides how much memory is taken: rows are read one by one
/// for as long as there are lines.
/// </summary>
public static partial class QVMapCodec
{
    public static QVMapDoc Decode(string? base64)
    {
        Require(!string.IsNullOrWhiteSpace(base64), "empty map payload");
        byte[] bytes;
        try
        {
            bytes = Convert.FromBase64String(base64.Trim());
        }
        catch (FormatException e)
        {
            throw new ArgumentException("not base64: " + e.Message, e);
        }

        return DecodeText(Encoding.UTF8.GetString(bytes));
    }

    public static QVMapDoc DecodeText(string? text)
    {
        Require(!string.IsNullOrWhiteSpace(text), "empty map text");
        Queue<string> lines = new(text.Split(['\r', '\n'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries));
        string version = Next(lines);
        Require(version is Magic or MagicV4 or MagicV3 or MagicV2 or MagicV1, "not a VQVMAP5 map (wrong or missing header)");

        QVMapDoc doc = new() { LevelId = Field(lines, "level", mayBeEmpty: true) };
        (doc.Cols, doc.Rows) = Pair(lines, "size");
        ReadEnds(lines, doc, version);
        doc.Terrain = Rows(lines, doc, "terrain");
        Section(lines, "road");
        doc.Road = Rows(lines, doc, "road");
        ReadTail(lines, doc);
        Check(doc);
        return doc;
    }

    /// <summary>Entrances and goal, up to and with the line "terrain". The first version knew only one entrance.</summary>
    static void ReadEnds(Queue<string> lines, QVMapDoc doc, string version)
    {
        if (version == MagicV1)
        {
            doc.Spawns.Add(Pair(lines, "spawn"));
            (doc.GoalX, doc.GoalY) = Pair(lines, "goal");
            Section(lines, "terrain");
            return;
        }

        (doc.GoalX, doc.GoalY) = Pair(lines, "goal");
        Section(lines, "spawns");
        for (string line = Next(lines); line != "terrain"; line = Next(lines)) doc.Spawns.Add(Point(line, "spawn"));
    }

    /// <summary>What follows the road. All but the plants may be missing, but the order is fixed.</summary>
    static void ReadTail(Queue<string> lines, QVMapDoc doc)
    {
        Section(lines, "plants");
        string line = ReadList(lines, doc.Plants, Plant);
        if (line == "seaspawns") line = ReadList(lines, doc.SeaSpawns, cell => Point(cell, "sea entrance"));
        if (line == "landings") line = ReadList(lines, doc.Landings, cell => Point(cell, "landing"));
        if (line == "bridges") line = ReadList(lines, doc.Bridges, Bridge);
        if (line == "decorations") line = ReadList(lines, doc.Decorations, Decoration);
        doc.Walls = Mask(lines, doc, "walls", ref line);
        doc.RoadDecor = Mask(lines, doc, "roaddecor", ref line);
        doc.CityBase = Mask(lines, doc, "citybase", ref line);
        doc.Scorched = Mask(lines, doc, "scorched", ref line);
        if (line.StartsWith("playrect "))
        {
            string[] words = line["playrect ".Length..].Trim().Split(' ', 5);
            Require(words.Length == 4, $"'{line}' is not 'playrect <x> <y> <cols> <rows>'");
            doc.PlayX = Int(words[0]);
            doc.PlayY = Int(words[1]);
            doc.PlayCols = Int(words[2]);
            doc.PlayRows = Int(words[3]);
            line = Next(lines);
        }

        Require(line == "end", $"expected 'end', got '{line}'");
    }

    static string Next(Queue<string> lines)
    {
        Require(lines.TryDequeue(out string? line), "map payload ended early");
        return line;
    }

    static void Section(Queue<string> lines, string name)
    {
        string line = Next(lines);
        Require(line == name, $"expected section '{name}', got '{line}'");
    }

    /// <summary>The value behind a keyword. A level without an id leaves the keyword alone in its line.</summary>
    static string Field(Queue<string> lines, string key, bool mayBeEmpty = false)
    {
        string line = Next(lines);
        if (mayBeEmpty && line == key) return "";
        Require(line.StartsWith(key + ' '), $"expected '{key} <value>', got '{line}'");
        return line[key.Length..].Trim();
    }

    /// <summary>Two numbers behind a keyword. Between two blanks in a row stands an empty word, which is no number.</summary>
    static QVMapPoint Pair(Queue<string> lines, string key)
    {
        string[] words = Field(lines, key).Split(' ', 3);
        Require(words is [_, _] or [_, "", _], $"'{key}' needs exactly two numbers");
        return new(Int(words[0]), Int(words[1]));
    }

    static string[] Rows(Queue<string> lines, QVMapDoc doc, string what)
    {
        List<string> rows = [];
        while (rows.Count < doc.Rows)
        {
            string row = Next(lines);
            Require(row.Length == doc.Cols, $"{what} row {rows.Count} is {row.Length} characters, map is {doc.Cols} wide");
            rows.Add(row);
        }

        return [.. rows];
    }

    /// <summary>The rows of a section that may be missing; then none, and the line is left to the next section.</summary>
    static string[] Mask(Queue<string> lines, QVMapDoc doc, string name, ref string line)
    {
        if (line != name) return [];
        string[] rows = Rows(lines, doc, name);
        line = Next(lines);
        return rows;
    }

    /// <summary>Reads a line for each entry and returns the keyword behind them.</summary>
    static string ReadList<T>(Queue<string> lines, List<T> into, Func<string, T> read)
    {
        string line = Next(lines);
        for (; !IsTailKeyword(line); line = Next(lines)) into.Add(read(line));
        return line;
    }

    static bool IsTailKeyword(string line) =>
        line is "seaspawns" or "landings" or "bridges" or "decorations" or "walls" or "roaddecor" or "citybase" or "scorched" or "end"
        || line.StartsWith("playrect ");

    static QVMapPoint Point(string line, string what)
    {
        string[] words = Words(line, what, "<x> <y>");
        return new(Int(words[0]), Int(words[1]));
    }

    static QVMapPlant Plant(string line)
    {
        string[] words = Words(line, "plant", "<id> <x> <y>");
        return new(words[0], Int(words[1]), Int(words[2]));
    }

    static QVMapDecorationEntry Decoration(string line)
    {
        string[] words = Words(line, "decoration", "<id> <x> <y>");
        return new(words[0], Int(words[1]), Int(words[2]));
    }

    static QVMapBridge Bridge(string line)
    {
        string[] words = Words(line, "bridge", "<size> <h|v> <x> <y>");
        Require(words[1] is "h" or "v", $"bridge line '{line}' has direction '{words[1]}'; it is 'h' or 'v'");
        return new(Int(words[0]), words[1] == "v", Int(words[2]), Int(words[3]));
    }

    /// <summary>A line has as many words as its form.</summary>
    static string[] Words(string line, string what, string form)
    {
        int count = form.Split(' ').Length;
        string[] words = line.Split(' ', count + 1);
        Require(words.Length == count, $"{what} line '{line}' is not '{form}'");
        return words;
    }

    static int Int(string word)
    {
        Require(int.TryParse(word, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number), $"'{word}' is not a number");
        return number;
    }
}
