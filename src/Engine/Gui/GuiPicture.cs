using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>All that the developer windows show, listed anew in every frame: callbacks run whether or not somebody looks.</summary>
internal static class GuiPicture
{
    static List<GuiMark> now = [], before = [];

    /// <summary>The last frame looked different.</summary>
    public static bool Changed { get; private set; }

    public static bool IsEmpty => now.Count == 0;

    public static void Begin()
    {
        (now, before) = (before, now);
        now.Clear();
    }

    public static void Add(in GuiMark mark)
    {
        if (mark.IsSeen) now.Add(mark);
    }

    public static void End() => Changed = !CollectionsMarshal.AsSpan(now).SequenceEqual(CollectionsMarshal.AsSpan(before));

    public static void Paint(SKCanvas canvas)
    {
        foreach (GuiMark mark in now) mark.Paint(canvas);
    }

    public static void Reset()
    {
        now.Clear();
        before.Clear();
        Changed = false;
    }
}
