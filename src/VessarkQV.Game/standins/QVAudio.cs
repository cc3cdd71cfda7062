namespace VessarkQV.Game;

/// <summary>Stands in for the sounds and the music: nothing is heard.</summary>
public static class QVAudio
{
    public static bool Muted { get; set; }

    /// <summary>No music while the screen is covered.</summary>
    public static void BeginAudioWipe() { }
    public static void EndAudioWipe() { }

    /// <summary>The battle's own sounds end with it.</summary>
    public static void LeaveBattle() { }
}
