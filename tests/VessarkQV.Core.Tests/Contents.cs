using System.Collections;
using System.Reflection;
using System.Text;

namespace VessarkQV.Core.Tests;

/// <summary>All that an object holds, private fields too, down to the last bit of each number: a line for each value.</summary>
static class Contents
{
    /// <param name="except">Names of fields that do not matter.</param>
    public static string Of(object thing, params string[] except)
    {
        StringBuilder lines = new();
        WriteFields("", thing, except, lines);
        return lines.ToString();
    }

    static void WriteFields(string path, object thing, string[] except, StringBuilder lines)
    {
        foreach (FieldInfo field in thing.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            // The compiler calls the field of a property "<Gold>k__BackingField".
            string name = field.Name.Split('<', '>') is [_, var property, _] ? property : field.Name;
            if (!except.Contains(name)) Write($"{path}.{name}", field.GetValue(thing), lines);
        }
    }

    static void Write(string path, object? value, StringBuilder lines)
    {
        // A battle only reads its numbers.
        if (value is QVConfigData) return;
        if (value is null or string or Enum || value.GetType().IsPrimitive) lines.Append(path).Append(": ").Append(value).Append('\n');
        else if (value is IEnumerable list)
        {
            int i = 0;
            foreach (object? item in list) Write($"{path}[{i++}]", item, lines);
        }
        else WriteFields(path, value, [], lines);
    }
}
