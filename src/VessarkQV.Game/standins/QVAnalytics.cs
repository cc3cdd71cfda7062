namespace VessarkQV.Game;

/// <summary>Stands in for the analytics client, and does what that does without a settings file: it sends nothing.</summary>
public static class QVAnalytics
{
    public static void Track(string eventName, IReadOnlyDictionary<string, object?> properties) { }
    public static void TrackRaw(string eventName, string properties) { }
}
