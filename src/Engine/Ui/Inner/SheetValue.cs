/*
 * Turns a JSON value into an object of the requested type. Read decides by the kind of JSON value
 * and the type together, handing strings to OfText and arrays to OfList. A combination that has no
 * case gives null, so the caller has to check for it.
 */
using System.Text.Json;

namespace Engine;

/// <summary>
/// The values of a sheet: numbers, true and false, "50%", "auto", "#rrggbb", names like "Center", paths of fonts and sprites, and lists
/// for what has several numbers.
/// </summary>
static class SheetValue
{
    /// <summary>Null when the value does not suit the type.</summary>
    public static object? Read(Type type, JsonElement value)
    {
        // A float? is handled like a float, since a boxed float fits both.
        type = Nullable.GetUnderlyingType(type) ?? type;
        return value.ValueKind switch
        {
            JsonValueKind.True or JsonValueKind.False when type == typeof(bool) => value.GetBoolean(),
            JsonValueKind.Number when type == typeof(float) => value.GetSingle(),
            JsonValueKind.Number when type == typeof(Length) => (Length)value.GetSingle(),
            JsonValueKind.Number when type == typeof(Insets) => (Insets)value.GetSingle(),
            JsonValueKind.String => OfText(type, value.GetString()!),
            JsonValueKind.Array => OfList(type, [.. value.EnumerateArray().Select(number => number.GetSingle())]),
            _ => null,
        };
    }

    static object? OfText(Type type, string text)
    {
        if (type == typeof(Color)) return Color.Parse(text);
        if (type == typeof(Sprite)) return Assets.Need<Sprite>(text);
        if (type == typeof(Font)) return Assets.Need<Font>(text);
        if (type.IsEnum) return Enum.TryParse(type, text, out object? known) ? known : null;
        if (type != typeof(Length)) return null;
        if (text == "auto") return Length.Auto;
        // "50%" loses its last character and becomes Length.Percent(50). "50" without the sign
        // gives null, because plain units come as JSON numbers.
        return text.EndsWith('%') && float.TryParse(text[..^1], out float percent) ? Length.Percent(percent) : null;
    }

    /// <summary>
    /// Count and type must both match: four numbers make Insets or a Rect depending on the type,
    /// three give null.
    /// </summary>
    static object? OfList(Type type, float[] numbers) => numbers switch
    {
        [var x, var y] when type == typeof(Vector2) => new Vector2(x, y),
        [var left, var top, var right, var bottom] when type == typeof(Insets) => new Insets(left, top, right, bottom),
        [var x, var y, var width, var height] when type == typeof(Rect) => new Rect(x, y, width, height),
        _ => null,
    };
}
