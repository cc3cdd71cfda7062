using System.Reflection;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Looks for elements by name ("#gold-label") and class (".hud-slot.is-disabled"), from a ".style.json" file. Later rules win over earlier
/// ones, and what code sets on an element over all of them. Motion belongs to code alone.
/// </summary>
public sealed class Sheet
{
    static readonly string[] motion = [nameof(Style.Move), nameof(Style.Scale), nameof(Style.Turn), nameof(Style.Origin)];

    readonly Rule[] rules;

    Sheet(Rule[] rules) => this.rules = rules;

    internal static Sheet Read(string text) => new([.. Json.Read<List<SheetRule>>(text)!.Select(Rule.Read)]);

    /// <summary>Null: no rule speaks of this element.</summary>
    internal Style? For(Element element)
    {
        Style? style = null;
        foreach (Rule rule in rules)
        {
            if (!rule.Matches(element)) continue;
            style ??= new Style();
            foreach ((PropertyInfo property, object value) in rule.Values) property.SetValue(style, value);
        }
        return style;
    }

    /// <param name="Name">Empty: any.</param>
    sealed record Rule(string Name, string[] Classes, (PropertyInfo Property, object Value)[] Values)
    {
        public static Rule Read(SheetRule text)
        {
            string[] parts = text.match.Split('.');
            if (parts[0] != "" && parts[0][0] != '#') throw new FormatException($"\"{text.match}\" is neither \"#name\" nor \".class\"");
            return new Rule(parts[0].TrimStart('#'), parts[1..], [.. text.style.Select(entry => Read(text.match, entry.Key, entry.Value))]);
        }

        public bool Matches(Element element) =>
            (Name == "" || Name == element.Name) && Array.TrueForAll(Classes, element.HasClass);

        static (PropertyInfo, object) Read(string match, string name, JsonElement value)
        {
            PropertyInfo? property = typeof(Style).GetProperty(name);
            if (property == null || motion.Contains(name)) throw new FormatException($"{match}: no sheet can set \"{name}\"");
            return (property, SheetValue.Read(property.PropertyType, value) ?? throw new FormatException($"{match}: {value} is no {name}"));
        }
    }
}

/// <summary>A rule as it is written: names of <see cref="Style"/> with their values.</summary>
sealed class SheetRule
{
    public string match = "";
    public Dictionary<string, JsonElement> style = [];
}
