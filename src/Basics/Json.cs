using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Basics;

/// <summary>
/// Plain records to text and back: their public fields by exact name, nothing else. A field marked
/// <see cref="JsonIgnoreAttribute"/> stays out. What a text leaves out keeps the value that the record's constructor set; so does a null
/// where the field is never null.
/// </summary>
public static class Json
{
    static readonly JsonSerializerOptions compact = new()
    {
        IncludeFields = true,
        // A save with a number that went wrong must still be written; the reader checks the values.
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepFieldsOnly, PassOverNulls } },
    };
    static readonly JsonSerializerOptions indented = new(compact) { WriteIndented = true };

    /// <summary>Throws a <see cref="JsonException"/> that says what is wrong; only the text "null" gives null.</summary>
    public static T? Read<T>(string text) where T : class => JsonSerializer.Deserialize<T>(text.TrimStart('\uFEFF'), compact);

    public static string Write<T>(T record, bool pretty = false) => JsonSerializer.Serialize(record, pretty ? indented : compact);

    static void KeepFieldsOnly(JsonTypeInfo type)
    {
        for (int i = type.Properties.Count - 1; i >= 0; i--)
            if (type.Properties[i].AttributeProvider is not System.Reflection.FieldInfo { IsInitOnly: false })
                type.Properties.RemoveAt(i);
    }

    static void PassOverNulls(JsonTypeInfo type)
    {
        foreach (JsonPropertyInfo field in type.Properties)
            if (!field.PropertyType.IsValueType && !field.IsSetNullable && field.Set is { } set)
                field.Set = (record, value) =>
                {
                    if (value != null) set(record, value);
                };
    }
}
