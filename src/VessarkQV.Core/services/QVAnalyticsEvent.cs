using System.Text;

namespace VessarkQV.Core;

/// <summary>The text of one event for the analytics receiver: a JSON object without white space, its members in a fixed order.</summary>
public static class QVAnalyticsEvent
{
    public const string TimeFormat = "yyyy-MM-dd HH:mm:ss.fff";
    const string ZoneOffset = "#zone_offset";

    /// <param name="localTime">When it happened, on the player's clock.</param>
    /// <param name="zoneOffset">Hours that this clock is ahead of UTC at that moment.</param>
    /// <param name="uuid">Tells the event from all others; may be empty.</param>
    /// <param name="properties">Written in this order; those without a key or a value are left out.</param>
    public static string BuildTrack(string eventName, string distinctId, DateTime localTime, double zoneOffset, string? uuid,
        IEnumerable<KeyValuePair<string, object?>>? properties)
    {
        StringBuilder text = new(256);
        AppendHead(text, eventName, distinctId, localTime, zoneOffset, uuid);
        foreach ((string key, object? value) in properties ?? [])
            if (value != null && !string.IsNullOrEmpty(key) && key != ZoneOffset) text.Append($",\"{EscapeString(key)}\":{Value(value)}");
        return text.Append("}}").ToString();
    }

    /// <param name="properties">Members that are text already, without braces.</param>
    public static string BuildTrackRaw(string eventName, string distinctId, DateTime localTime, double zoneOffset, string? uuid,
        string? properties)
    {
        StringBuilder text = new((properties?.Length ?? 0) + 256);
        AppendHead(text, eventName, distinctId, localTime, zoneOffset, uuid);
        if (!string.IsNullOrEmpty(properties)) text.Append(',').Append(properties);
        return text.Append("}}").ToString();
    }

    /// <summary>Everything up to and with the first property.</summary>
    static void AppendHead(StringBuilder text, string eventName, string distinctId, DateTime localTime, double zoneOffset, string? uuid)
    {
        text.Append("{\"#type\":\"track\",\"#event_name\":").Append(Value(eventName));
        text.Append(",\"#time\":").Append(Value(localTime.ToString(TimeFormat)));
        text.Append(",\"#distinct_id\":").Append(Value(distinctId));
        if (!string.IsNullOrEmpty(uuid)) text.Append(",\"#uuid\":").Append(Value(uuid));
        text.Append(",\"properties\":{\"" + ZoneOffset + "\":").Append(Value(Math.Round(zoneOffset, 2)));
    }

    /// <summary>Numbers as short as they can be read back; one that is none would spoil the whole batch, and is null.</summary>
    public static string Value(object? value) => value switch
    {
        null => "null",
        bool yes => yes ? "true" : "false",
        int or long => value.ToString()!,
        double number => double.IsFinite(number) ? number.ToString() : "null",
        // By way of its digits: as a double, 0.1f would be 0.10000000149011612.
        float number => Value(double.Parse(number.ToString())),
        _ => $"\"{EscapeString(value.ToString())}\"",
    };

    public static string EscapeString(string? text) => new StringBuilder().AppendEscaped(text, withLetters: true).ToString();
}
