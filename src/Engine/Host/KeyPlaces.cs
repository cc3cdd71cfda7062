using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Where a letter is on this keyboard. The window library names keys after what a US keyboard has in the same place.</summary>
static class KeyPlaces
{
    static readonly (int First, string Letters)[] rows = [(16, "QWERTYUIOP"), (30, "ASDFGHJKL"), (44, "ZXCVBNM")];

    /// <summary>A letter that the keyboard lacks, as Greek ones do, counts as where a US one has it. On a Mac all do.</summary>
    public static KeyboardKey Of(char letter)
    {
        // Linux counts the same keys from 8 on.
        int number = OperatingSystem.IsLinux() ? X11.KeyOf(char.ToLowerInvariant(letter)) - 8
            : OperatingSystem.IsWindows() ? MapVirtualKey(letter, 0) : 0;
        foreach ((int first, string letters) in rows)
            if (number >= first && number < first + letters.Length) return (KeyboardKey)letters[number - first];
        return (KeyboardKey)letter;
    }

    [DllImport("user32.dll", EntryPoint = "MapVirtualKeyW")] static extern int MapVirtualKey(int key, int kind);
}
