using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Hears the mouse messages that Windows sends to the window. A touch sends them too, with a mark that the window library does not pass on.
/// They speak of the left button when a left-handed player, who has exchanged the two, presses the right one.
/// </summary>
static unsafe class WindowsMouse
{
    const int MouseHook = 7, LeftDown = 0x201, RightDown = 0x204, MiddleDown = 0x207;
    const uint Mark = 0xFF515780, MarkBits = 0xFFFFFF80;

    static bool byFinger;
    static int pressed;

    // Hears only this thread, which is the window's.
    static readonly nint hook = SetWindowsHookExW(MouseHook, &Hear, 0, GetCurrentThreadId());

    /// <summary>The last press was a touch on the screen.</summary>
    public static bool ByFinger => hook != 0 && byFinger;

    /// <summary>The buttons that went down in the window since the last call: a bit for each, the lowest for the left one.</summary>
    public static int TakePresses()
    {
        int taken = hook == 0 ? 0 : pressed;
        pressed = 0;
        return taken;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    static nint Hear(int code, nint message, MouseMessage* details)
    {
        if (code >= 0 && message == LeftDown) byFinger = ((uint)details->Extra & MarkBits) == Mark;
        if (code >= 0) pressed |= message switch { LeftDown => 1, RightDown => 2, MiddleDown => 4, _ => 0 };
        return CallNextHookEx(0, code, message, details);
    }

    /// <summary>As the system lays it out on 64-bit machines.</summary>
    [StructLayout(LayoutKind.Explicit)]
    struct MouseMessage
    {
        [FieldOffset(24)] public nint Extra;
    }

    [DllImport("user32.dll")]
    static extern nint SetWindowsHookExW(
        int kind, delegate* unmanaged[Stdcall]<int, nint, MouseMessage*, nint> hear, nint module, uint thread);

    [DllImport("user32.dll")] static extern nint CallNextHookEx(nint hook, int code, nint message, MouseMessage* details);
    [DllImport("kernel32.dll")] static extern uint GetCurrentThreadId();
}
