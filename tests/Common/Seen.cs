using System.Text;
using System.Text.RegularExpressions;
using Engine;

namespace Tests.Common;

/// <summary>
/// What a screen shows from moment to moment, as a text to keep. Each element has a line: its place in the one that it is indented under,
/// its size, its words. After the first moment only what is new is told.
/// </summary>
/// <param name="except">Names of elements that are left out with all that they hold: decoration, and what never rests.</param>
sealed partial class Seen(params string[] except)
{
    readonly StringBuilder moments = new();

    /// <summary>What is told of each element, by the names from the outside in.</summary>
    Dictionary<string, string> before = [], now = [];

    public void Note(string moment)
    {
        (before, now) = (now, []);
        moments.Append(moment).Append('\n').Append(NewIn(Scene.Find<Panel>()!.Root, default, "", "  "));
        string[] gone = [.. before.Keys.Where(path => !now.ContainsKey(path) && (Above(path) == "" || now.ContainsKey(Above(path))))];
        if (gone.Length > 0) moments.Append("  without ").AppendJoin(", ", gone.Select(NameOf)).Append('\n');
    }

    public override string ToString() => moments.ToString();

    /// <param name="corner">Where the holder lies in the nearest element with a name.</param>
    /// <param name="above">That element's path.</param>
    string NewIn(Element holder, Vector2 corner, string above, string indent)
    {
        StringBuilder text = new();
        foreach (Element element in holder.Children)
        {
            if (!element.Shown || element.Resolved.Opacity < 0.01f || except.Contains(element.Name)) continue;
            // Not its bounds: many elements swell and shrink all the time.
            Rect box = element.Box;
            Vector2 place = corner + new Vector2(box.X, box.Y) + (element.Style.Move ?? default);
            if (element.Name == "")
            {
                text.Append(NewIn(element, place, above, indent));
                continue;
            }

            string words = WordsOf(element);
            // What only fills its holder is not worth a line.
            bool fills = words == "" && place.Length() < 1 && Vector2.Distance(box.Size, holder.Box.Size) < 1;
            string line = fills ? "all of it" : $"{Whole(place.X)} {Whole(place.Y)}, {Whole(box.Width)} × {Whole(box.Height)}{words}";
            string path = $"{above}/{element.Name}";
            for (int twin = 2; !now.TryAdd(path, line); twin++) path = $"{above}/{element.Name} {twin}";

            bool isNew = before.TryGetValue(path, out string? last) ? line != last : !fills;
            bool hasLine = isNew || !fills;
            string inner = NewIn(element, default, path, hasLine ? indent + "  " : indent);
            if (hasLine && (isNew || inner != "")) text.Append(indent).Append(NameOf(path)).Append(isNew ? $", {line}\n" : "\n");
            text.Append(inner);
        }
        return text.ToString();
    }

    static string WordsOf(Element element) => element is Label { Text: not "" } label
        ? $", \"{Mark().Replace(label.Text, "").Replace("\n", " / ").Replace('\u00A0', ' ')}\""
        : "";

    static string Above(string path) => path[..path.LastIndexOf('/')];

    static string NameOf(string path) => path[(path.LastIndexOf('/') + 1)..];

    /// <summary>Many places end on a half: it must not fall to one side here and to the other there.</summary>
    static int Whole(float units) => (int)MathF.Round(units - 0.05f);

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Mark();
}
