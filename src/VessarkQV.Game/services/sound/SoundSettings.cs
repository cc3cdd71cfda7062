namespace VessarkQV.Game;

/// <summary>How loud the player wants music and effects.</summary>
static class SoundSettings
{
    const string Prefix = "qv.audio.", Music = Prefix + "music", Effects = Prefix + "effects";
    const string MusicSwitch = Prefix + "musicOff", EffectsSwitch = Prefix + "effectsOff", LegacyMute = Prefix + "mute";

    /// <summary>Silence, whatever the settings say.</summary>
    public static bool Muted { get; set; }

    public static float MusicVolume => SafeVolume(Prefs.Get(Music, 1f));
    public static float EffectsVolume => SafeVolume(Prefs.Get(Effects, 1f));
    public static bool MusicOff => IsOff(MusicSwitch);
    public static bool EffectsOff => IsOff(EffectsSwitch);

    /// <summary>The volume after all switches.</summary>
    public static float MusicOutput => Muted || MusicOff ? 0 : MusicVolume;
    public static float EffectsOutput => Muted || EffectsOff ? 0 : EffectsVolume;

    /// <summary>Not yet on the disk: a slider that moves changes it many times.</summary>
    public static void SetVolume(bool music, float value) => Prefs.Set(music ? Music : Effects, SafeVolume(value));

    /// <param name="category">"musicOff" or "effectsOff".</param>
    public static void Toggle(string category)
    {
        string key = Prefix + category;
        if (key is not (MusicSwitch or EffectsSwitch)) throw new ArgumentException("Unknown audio category", nameof(category));
        MigrateLegacyMute();
        Prefs.Set(key, Prefs.Get(key, 0) == 0 ? 1 : 0);
        Prefs.Flush();
    }

    /// <summary>There used to be one switch for both.</summary>
    public static void MigrateLegacyMute()
    {
        if (!Prefs.Has(LegacyMute)) return;
        if (Prefs.Get(LegacyMute, 0) != 0)
        {
            Prefs.Set(MusicSwitch, 1);
            Prefs.Set(EffectsSwitch, 1);
        }
        Prefs.Delete(LegacyMute);
        Prefs.Flush();
    }

    static bool IsOff(string key)
    {
        MigrateLegacyMute();
        return Prefs.Get(key, 0) != 0;
    }

    public static float SafeVolume(float value) => float.IsFinite(value) ? Math.Clamp(value, 0, 1) : 1;
}
