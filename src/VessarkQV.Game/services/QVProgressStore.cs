namespace VessarkQV.Game;

/// <summary>The saved records of the player: the key of each one, and its form.</summary>
public static class QVProgressStore
{
    const string Progress = "vessarkqv.progress.v1", Meta = "vessarkqv.meta.v1", Endless = "vessarkqv.endless.v1",
        Tutorial = "vessarkqv.tutorial.v1", Tutorial2 = "vessarkqv.tutorial2.v1", Tutorial3 = "vessarkqv.tutorial3.v1",
        StatusInfo = "vessarkqv.statusinfo.v1", Language = "vessarkqv.lang.v1";

    /// <summary>What the player has won. The rest is soon learnt again.</summary>
    public static readonly string[] Records = [Progress, Meta, Endless];

    public static readonly string[] WipeableKeys = [Progress, Meta, Endless, Tutorial, Tutorial2, Tutorial3, StatusInfo];

    /// <summary>A player who starts over keeps the language.</summary>
    public static readonly string[] PreservedKeys = [Language];

    /// <summary>Tells what was written: "progress", "endless", "meta" or "wipe".</summary>
    public static event Action<string>? Saved;

    // --- Records; a text that cannot be read gives an empty one

    public static QVProgress Load(int levelCount) => QVProgress.Deserialize(Read(Progress, QVProgress.Version), levelCount);

    public static void Save(QVProgress? progress) =>
        Write(Progress, WithRest(QVSaveIO.GetString(Progress, ""), progress?.Serialize()), "progress");

    public static QVEndlessProgress LoadEndless(int levelCount) =>
        QVEndlessProgress.Deserialize(Read(Endless, QVEndlessProgress.Version, QVEndlessProgress.LegacyVersion), levelCount);

    public static void SaveEndless(QVEndlessProgress? records) =>
        Write(Endless, WithRest(QVEndlessProgress.Modernize(QVSaveIO.GetString(Endless, "")), records?.Serialize()), "endless");

    public static QVMetaProgress LoadMeta() =>
        QVMetaProgress.Deserialize(Read(Meta, QVMetaProgress.Version, QVMetaProgress.LegacyCountVersion));

    public static void SaveMeta(QVMetaProgress? meta) => Write(Meta, meta?.Serialize(), "meta");

    // --- Lessons that were learnt

    public static bool LoadTutorialDone() => IsSet(Tutorial);
    public static bool LoadTutorial2Done() => IsSet(Tutorial2);
    public static bool LoadTutorial3Done() => IsSet(Tutorial3);

    public static void SaveTutorialDone(bool done) => Mark(Tutorial, done);
    public static void SaveTutorial2Done(bool done) => Mark(Tutorial2, done);
    public static void SaveTutorial3Done(bool done) => Mark(Tutorial3, done);

    // --- Rules that the player has read about

    public static bool LoadStatusInfoRead(string? tag) =>
        !string.IsNullOrEmpty(tag) && $",{QVSaveIO.GetString(StatusInfo, "")},".Contains($",{tag},");

    public static void SaveStatusInfoRead(string? tag)
    {
        if (string.IsNullOrEmpty(tag) || LoadStatusInfoRead(tag)) return;
        string read = QVSaveIO.GetString(StatusInfo, "");
        QVSaveIO.SetString(StatusInfo, read == "" ? tag : $"{read},{tag}");
    }

    // --- The language that the player chose

    /// <summary>Null: none, or one that no longer ships.</summary>
    public static string? LoadLanguage() => QVSaveIO.GetString(Language, "") is var tag && QVLoc.IsShipped(tag) ? tag : null;

    public static void SaveLanguage(string? tag)
    {
        if (QVLoc.IsShipped(tag)) QVSaveIO.SetString(Language, tag);
    }

    public static void Wipe()
    {
        QVSaveIO.DeleteKeys(WipeableKeys);
        Tell("wipe");
    }

    /// <summary>A text from a newer or a damaged game is put aside.</summary>
    static string Read(string key, params ReadOnlySpan<string> versions)
    {
        string text = QVSaveIO.GetString(key, "");
        if (text == "") return "";
        foreach (string version in versions)
            if (text.StartsWith(version, StringComparison.Ordinal)) return text;
        Log.Warn($"[QVProgressStore] {key} cannot be read and begins anew; its text is kept as {new SavedText(key).SetAside(text)}");
        return "";
    }

    /// <summary>
    /// A campaign file may have fewer levels than the player has won. What was saved beyond them stays, for the day that they are back.
    /// </summary>
    static string? WithRest(string old, string? text)
    {
        if (text == null) return null;
        string[] saved = old.Split(':'), written = text.Split(':');
        return saved[0] == written[0] ? string.Join(':', [.. written, .. saved.Skip(written.Length)]) : text;
    }

    static void Write(string key, string? text, string kind)
    {
        if (text == null) return;
        QVSaveIO.SetString(key, text);
        Tell(kind);
    }

    static bool IsSet(string key) => QVSaveIO.GetString(key, "") == "1";

    static void Mark(string key, bool done)
    {
        if (done) QVSaveIO.SetString(key, "1");
        else QVSaveIO.DeleteKey(key);
    }

    /// <summary>The record is saved by now, so an error in a listener is only logged.</summary>
    static void Tell(string kind)
    {
        try
        {
            Saved?.Invoke(kind);
        }
        catch (Exception error)
        {
            Log.Warn($"[QVProgressStore] Saved listener failed: {error.Message}");
        }
    }
}
