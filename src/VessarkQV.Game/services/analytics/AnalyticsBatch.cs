namespace VessarkQV.Game;

/// <summary>Gathers events until they are worth a message: many of them, much text, or some time.</summary>
/// <param name="send">Called with the events as one JSON array.</param>
sealed class AnalyticsBatch(Action<string> send)
{
    const int MaxEvents = 20, MaxCharacters = 40960;
    const double MaxSeconds = 2;

    readonly List<string> events = [];
    int characters;
    double waited;

    public int Count => events.Count;

    /// <summary>An event that is too long for every message gets one of its own.</summary>
    public void Add(string text)
    {
        int size = text.Length + 1;
        if (characters + size > MaxCharacters) Flush();
        events.Add(text);
        characters += size;
        if (events.Count >= MaxEvents) Flush();
    }

    public void Tick(double seconds)
    {
        if (events.Count == 0) return;
        waited += seconds;
        if (waited >= MaxSeconds) Flush();
    }

    public void Flush()
    {
        if (events.Count == 0) return;
        string data = $"[{string.Join(',', events)}]";
        events.Clear();
        characters = 0;
        waited = 0;
        send(data);
    }
}
