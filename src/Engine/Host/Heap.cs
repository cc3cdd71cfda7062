using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The memory that libraries take for pictures.</summary>
static class Heap
{
    const int SizeOfOwnPieces = -3;

    /// <summary>
    /// Linux's C library learns from the first large piece that is freed to keep all up to its size, in case the program needs them again.
    /// Hundreds of pictures go through this memory once: set by hand, the size no longer grows, and the system has them back at once.
    /// </summary>
    public static void GiveBack()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = mallopt(SizeOfOwnPieces, 256 << 10);
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another C library, with habits of its own.
        }
    }

    [DllImport("libc.so.6")] static extern int mallopt(int setting, int value);
}
