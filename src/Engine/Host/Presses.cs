using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Finds the mouse presses that the window library loses: it knows only whether a button is down at this moment, and a tap on a
/// touchpad is over before it looks. The system itself counts them. It also knows which of them were a finger on the screen.
/// </summary>
static class Presses
{
    /// <summary>The last press was a touch on the screen.</summary>
    public static bool ByFinger => OperatingSystem.IsLinux() ? X11.ByFinger : OperatingSystem.IsWindows() && WindowsMouse.ByFinger;

    /// <summary>A bit for each button, the lowest for the left one: down at the last look, and pressed shortly before it.</summary>
    static int down, recent;

    /// <summary>How often each had been pressed by then, where the system only tells that.</summary>
    static readonly uint[] counted = new uint[3];

    /// <summary>The buttons that were pressed and released between two looks.</summary>
    /// <param name="downNow">Those that the library says are down.</param>
    public static int FindShort(int downNow)
    {
        // The library may hear of a press a little later than we do, so it has until the next look to show it.
        int missed = Raylib.IsCursorOnScreen() ? recent & ~down & ~downNow : 0;
        down = downNow;
        recent = TakeFromSystem();
        return missed;
    }

    static int TakeFromSystem()
    {
        if (OperatingSystem.IsLinux())
        {
            int pressed = X11.TakePresses();
            // X11 counts the middle button second and the right one third; we do it the other way round.
            return pressed & 1 | (pressed & 4) >> 1 | (pressed & 2) << 1;
        }
        return OperatingSystem.IsWindows() ? WindowsMouse.TakePresses() : TakeFromMac();
    }

    static int TakeFromMac()
    {
        ReadOnlySpan<uint> kinds = [1, 3, 25];
        int pressed = 0;
        for (int button = 0; button < 3; button++)
        {
            uint count = CGEventSourceCounterForEventType(0, kinds[button]);
            if (count != counted[button]) pressed |= 1 << button;
            counted[button] = count;
        }
        return pressed;
    }

    [DllImport("/System/Library/Frameworks/CoreGraphics.framework/CoreGraphics")]
    static extern uint CGEventSourceCounterForEventType(int source, uint kind);
}
