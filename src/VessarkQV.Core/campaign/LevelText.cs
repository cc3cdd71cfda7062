using System.Reflection;

namespace VessarkQV.Core;

/// <summary>
/// Reads a built-in level. A line begins with a field of <see cref="QVLevelDef"/>; what it holds follows, or comes below it, line by line,
/// up to the next empty one. "map" stands for a whole board, as the map editor copies it. levels/README.md shows it.
/// </summary>
sealed class LevelText(string file, TextReader text)
{
    static readonly char[] gaps = [' ', '\t', ','];

    /// <summary>Which line has set a field, and by which word.</summary>
    readonly Dictionary<FieldInfo, (int Line, string Word)> given = [];

    int number;

    public QVLevelDef Read()
    {
        QVLevelDef level = new() { file = file };
        try
        {
            while (Next() is { } words)
            {
                if (words is not [var name, .. var rest]) continue;
                IEnumerable<string[]> lines = rest.Length > 0 ? [rest] : Block();
                if (name.StartsWith("map"))
                {
                    // The blank behind the word is easily forgotten.
                    TakeMap(name == "map" ? One(lines) : name["map".Length..], level);
                    continue;
                }

                FieldInfo field = typeof(QVLevelDef).GetField(name)
                    ?? throw new FormatException($"\"{name}\" is no field of a level, and an empty line ends the one above it");
                Claim(field, name);
                field.SetValue(level, Value(field.FieldType, lines));
            }

            // A level that says nothing else has 20 lives, and its best rating is for who loses none.
            if (level.startLives == 0) level.startLives = 20;
            if (level.starLives3 == 0) level.starLives3 = level.startLives;
            if (level.starLives2 == 0) level.starLives2 = level.starLives3;
            return level;
        }
        catch (Exception error) when (error is FormatException or ArgumentException)
        {
            throw new BrokenDataException($"{file}({number}): {error.Message}", error);
        }
    }

    void TakeMap(string copied, QVLevelDef level)
    {
        QVLevelDef board = new(), blank = new();
        QVLevelMap.Write(QVMapCodec.Decode(copied), board);
        foreach (FieldInfo field in typeof(QVLevelDef).GetFields())
        {
            if (Equals(field.GetValue(board), field.GetValue(blank))) continue;
            Claim(field, "map");
            field.SetValue(level, field.GetValue(board));
        }
    }

    /// <summary>Of two boards in one file, one would be lost without a word.</summary>
    void Claim(FieldInfo field, string word)
    {
        if (!given.TryAdd(field, (number, word)))
            throw new FormatException($"\"{word}\" sets {field.Name}, and so does \"{given[field].Word}\" in line {given[field].Line}");
    }

    /// <summary>
    /// The words of the next line, up to a ';', which begins a note: none for an empty line, null at the end of the text. A line that holds
    /// only a note does not count.
    /// </summary>
    string[]? Next()
    {
        while (text.ReadLine() is { } line)
        {
            number++;
            string[] words = line.Split(';')[0].Split(gaps, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length > 0 || !line.Contains(';')) return words;
        }

        return null;
    }

    /// <summary>Reads on only when asked for the next line, so that the number is right when one is wrong.</summary>
    IEnumerable<string[]> Block()
    {
        for (bool first = true; Next() is { Length: > 0 } words; first = false)
        {
            if (!first && (words[0] == "map" || typeof(QVLevelDef).GetField(words[0]) != null))
                throw new FormatException("an empty line belongs above this one");
            yield return words;
        }
    }

    object Value(Type type, IEnumerable<string[]> lines)
    {
        if (type == typeof(string)) return One(lines);
        if (type == typeof(int)) return Whole(One(lines));
        if (type == typeof(double)) return Number(One(lines));
        if (type == typeof(int[])) return Array.ConvertAll(lines.SelectMany(words => words).ToArray(), Whole);

        // Behind each row stands its number, which is only for people.
        if (type == typeof(string[])) return lines.Select(words => words[0]).ToArray();
        if (type == typeof(QVWaveDef[])) return lines.Select(Wave).ToArray();
        if (type == typeof(QVDialogueLine[])) return lines.Select(Dialogue).ToArray();
        if (type == typeof(QVBridgeDef[])) return lines.Select(Bridge).ToArray();
        if (type == typeof(QVPrePlacedDef[])) return Place(lines, (id, x, y) => new QVPrePlacedDef { tower = id, x = x, y = y });
        if (type == typeof(QVVegetationDef[])) return Place(lines, (id, x, y) => new QVVegetationDef { id = id, x = x, y = y });
        if (type == typeof(QVMapDecorationDef[])) return Place(lines, (id, x, y) => new QVMapDecorationDef { id = id, x = x, y = y });
        if (type == typeof(QVLightDef[])) return Place(lines, (id, x, y) => new QVLightDef { id = id, x = x, y = y });
        throw new NotSupportedException($"nobody has taught level texts to hold a {type}");
    }

    static string One(IEnumerable<string[]> lines) =>
        lines.FirstOrDefault() is [var word] ? word : throw new FormatException("one value belongs here");

    /// <summary>"1.9 55 transport 1, grunt 5 cargo grunt 5 entrances 0 1"; the last two may be missing.</summary>
    QVWaveDef Wave(string[] words)
    {
        int entrances = At("entrances", words.Length), cargo = At("cargo", entrances);
        if (cargo < 4) throw new FormatException("a wave is the seconds between two enemies, those to the next wave, and enemies");
        return new()
        {
            interval = Number(words[0]),
            waveGapSeconds = Number(words[1]),
            entries = Entries(words[2..cargo]),
            cargo = cargo < entrances ? Entries(words[(cargo + 1)..entrances]) : null,
            entrances = entrances < words.Length ? Array.ConvertAll(words[(entrances + 1)..], Whole) : null,
            line = number,
        };

        int At(string word, int otherwise) => Array.IndexOf(words, word) is >= 0 and int index ? index : otherwise;
    }

    static QVWaveEntry[] Entries(string[] words)
    {
        if (words.Length % 2 != 0) throw new FormatException("each enemy needs a count: \"grunt 5\"");
        return [.. words.Chunk(2).Select(pair => new QVWaveEntry { enemy = pair[0], count = Whole(pair[1]) })];
    }

    /// <summary>"scout right dlg.ostia.2".</summary>
    static QVDialogueLine Dialogue(string[] words) => words is [var who, "left" or "right", var key]
        ? new() { speaker = $"char.{who}", text = key, portrait = who, right = words[1] == "right" }
        : throw new FormatException("a line of a scene is a portrait, \"left\" or \"right\", and the key of its text");

    /// <summary>"2 down 16,10" or "1 across 17,11".</summary>
    static QVBridgeDef Bridge(string[] words) => words is [var size, "down" or "across", var x, var y]
        ? new() { size = Whole(size), vertical = words[1] == "down", x = Whole(x), y = Whole(y) }
        : throw new FormatException("a bridge is its length, \"down\" or \"across\", and its first cell");

    /// <summary>"tree_03 13,9 9,1": the same thing in each of these cells.</summary>
    static T[] Place<T>(IEnumerable<string[]> lines, Func<string, int, int, T> place)
    {
        List<T> placed = [];
        foreach (string[] words in lines)
        {
            if (words.Length < 3 || words.Length % 2 == 0) throw new FormatException($"\"{words[0]}\" needs cells: \"{words[0]} 3,5 8,2\"");
            for (int i = 1; i < words.Length; i += 2) placed.Add(place(words[0], Whole(words[i]), Whole(words[i + 1])));
        }

        return [.. placed];
    }

    static int Whole(string word) => int.TryParse(word, out int n) ? n : throw new FormatException($"\"{word}\" is no whole number");
    static double Number(string word) => double.TryParse(word, out double n) ? n : throw new FormatException($"\"{word}\" is no number");
}
