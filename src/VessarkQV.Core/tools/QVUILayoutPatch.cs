using System.Globalization;
using System.Text;
using System.Text.Json.Serialization;

namespace VessarkQV.Core;

/// <summary>How elements of the HUD were moved and sized by hand, as a text that can be handed on.</summary>
public sealed class QVUILayoutPatch
{
    public const int PatchVersion = 1, MostChanges = 512;

    /// <summary>No element is larger or farther away than this.</summary>
    const float Far = 2160;

    public int version = PatchVersion;
    public QVUILayoutChange[]? changes = [];

    [JsonIgnore] public IReadOnlyList<QVUILayoutChange> Changes => changes ?? [];

    /// <summary>Throws the message of the first rule that is broken.</summary>
    public void Validate()
    {
        if (version != PatchVersion) throw new ArgumentException($"layout patch version {version} is unsupported");
        if (Changes.Count > MostChanges) throw new ArgumentException($"layout patch has more than {MostChanges} changes");
        HashSet<string> seen = [];
        foreach (QVUILayoutChange? change in Changes)
        {
            if (string.IsNullOrWhiteSpace(change?.path)) throw new ArgumentException("layout change path is missing");
            if (!seen.Add(change.path)) throw new ArgumentException("duplicate layout change path: " + change.path);
            Check(change, ".dx", change.dx, -Far, Far);
            Check(change, ".dy", change.dy, -Far, Far);
            Check(change, ".scale", change.scale, 0.25f, 2);
            if (change.width != QVUILayoutChange.Unchanged) Check(change, ".width", change.width, 1, Far);
            if (change.height != QVUILayoutChange.Unchanged) Check(change, ".height", change.height, 1, Far);
            if (change.fontSize != QVUILayoutChange.Unchanged) Check(change, ".fontSize", change.fontSize, 6, 240);
        }
    }

    static void Check(QVUILayoutChange change, string field, float value, float min, float max)
    {
        if (value >= min && value <= max) return;
        throw new ArgumentException(string.Create(CultureInfo.InvariantCulture, $"{change.path}{field} must be in [{min},{max}]"));
    }

    /// <summary>Throws when it is no patch, or one that breaks a rule.</summary>
    public static QVUILayoutPatch Parse(string? text)
    {
        if (string.IsNullOrWhiteSpace(text)) throw new ArgumentException("layout patch is empty");
        QVUILayoutPatch patch = Json.Read<QVUILayoutPatch>(text) ?? throw new ArgumentException("layout patch is null");
        patch.Validate();
        return patch;
    }

    /// <summary>A line for each value, so that people can compare two patches. Throws when a rule is broken.</summary>
    public string ToJson()
    {
        Validate();
        StringBuilder text = new("{\n");
        text.Append(CultureInfo.InvariantCulture, $"  \"version\": {version},\n  \"changes\": [");
        for (int i = 0; i < Changes.Count; i++) Write(text.Append(i == 0 ? "\n" : ",\n"), Changes[i]);
        return text.Append(Changes.Count > 0 ? "\n  ]\n}" : "  ]\n}").ToString();
    }

    static void Write(StringBuilder text, QVUILayoutChange change)
    {
        text.Append("    {\n      \"path\": \"").AppendEscaped(change.path, withLetters: true).Append('"');
        Write("dx", change.dx, "0.#");
        Write("dy", change.dy, "0.#");
        Write("scale", change.scale, "0.###");
        Write("width", change.width, "0.#");
        Write("height", change.height, "0.#");
        Write("fontSize", change.fontSize, "0.#");
        text.Append("\n    }");

        void Write(string name, float value, string format) =>
            text.Append(",\n      \"").Append(name).Append("\": ").Append(value.ToString(format, CultureInfo.InvariantCulture));
    }
}

/// <summary>The changes made by hand to one element.</summary>
public sealed class QVUILayoutChange
{
    public const float Unchanged = -1;

    /// <summary>The names from the root down.</summary>
    public string path = "";
    public float dx;
    public float dy;
    public float scale = 1;

    // --- Only texts have these, in units of the panel
    public float width = Unchanged;
    public float height = Unchanged;
    public float fontSize = Unchanged;
}
