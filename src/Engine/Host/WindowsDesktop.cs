using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Windows, asked for and told what the window library leaves out.</summary>
static class WindowsDesktop
{
    /// <summary>Returns when the player has read it.</summary>
    public static void Say(string title, string text)
    {
        const int error = 0x10, inFront = 0x10000;
        _ = MessageBoxW(0, text, title, error | inFront);
    }

    [DllImport("user32.dll", CharSet = CharSet.Unicode)] static extern int MessageBoxW(nint owner, string text, string title, int kind);
}
