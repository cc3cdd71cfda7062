using System.Text.Json;

namespace VessarkQV.Game;

/// <summary>All sounds by name, and how loud each one is. What the manifest does not list is never heard.</summary>
sealed class SoundShelf
{
    const string Folder = "Audio/Review/";

    readonly Dictionary<string, float> volumes = [];

    /// <summary>The sounds asked for so far. Null: the file is missing.</summary>
    readonly Dictionary<string, Sound?> clips = [];

    public SoundShelf()
    {
        if (Assets.Need<string>(Folder + "manifest") is not { } text) return;
        try
        {
            foreach (ClipEntry clip in Json.Read<ClipManifest>(text)?.clips ?? []) volumes[clip.id] = clip.volume;
        }
        catch (JsonException error)
        {
            Log.Warn($"[QVAudio] the manifest cannot be read, the game stays silent: {error.Message}");
        }
    }

    public Sound? Find(string id)
    {
        if (!volumes.ContainsKey(id)) return null;
        if (!clips.TryGetValue(id, out Sound? clip)) clips[id] = clip = Assets.Need<Sound>(Folder + id);
        return clip;
    }

    /// <summary>0 for what is not listed.</summary>
    public float VolumeOf(string id) => volumes.GetValueOrDefault(id);

    /// <summary>The name of a sound is that of its file, which is its id.</summary>
    public float VolumeOf(Sound? clip) => clip == null ? 0 : VolumeOf(clip.Name);

    internal sealed class ClipManifest
    {
        public ClipEntry[] clips = [];
    }

    internal sealed class ClipEntry
    {
        public string id = "";
        public float volume;
    }
}
