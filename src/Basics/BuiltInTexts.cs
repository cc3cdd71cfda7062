using System.Reflection;

namespace Basics;

/// <summary>
/// The texts that a module brings along, in a file for each language that translators edit: a line is a key, "=" and its text; "#" begins a
/// remark, "\n" is a line break.
/// </summary>
public static class BuiltInTexts
{
    /// <param name="file">As the module names it among its resources, as in "en.ini".</param>
    /// <param name="finish">Fills in what translators write in short.</param>
    /// <returns>A new table with every call.</returns>
    public static Dictionary<string, string> Read(Assembly module, string file, Func<string, string>? finish = null)
    {
        Stream? resource = module.GetManifestResourceStream(file);
        using StreamReader lines = new(resource ?? throw new FileNotFoundException($"{module.GetName().Name} has no {file}"));
        return Read(file, lines, finish);
    }

    /// <param name="file">What mistakes call it.</param>
    public static Dictionary<string, string> Read(string file, TextReader lines, Func<string, string>? finish = null)
    {
        Dictionary<string, string> texts = [];
        for (int number = 1; lines.ReadLine() is { } line; number++)
        {
            if (line == "" || line[0] == '#') continue;
            if (line.Split('=', 2, StringSplitOptions.TrimEntries) is not [var key, var text])
                throw new BrokenDataException($"{file}({number}): a line is \"key = text\", but this one has no \"=\": {line}");
            if (!texts.TryAdd(key, Finished(text, finish)))
                throw new BrokenDataException($"{file}({number}): \"{key}\" has a text already, further up");
        }

        return texts;
    }

    static string Finished(string text, Func<string, string>? finish)
    {
        text = text.Replace("\\n", "\n");
        return finish == null ? text : finish(text);
    }
}
