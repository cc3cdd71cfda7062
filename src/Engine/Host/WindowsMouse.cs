using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Hears the mouse messages that Windows sends to the window. A touch sends them too, with a mark that the window library does not pass on.
/// </summary>
static unsafe class WindowsMouse
{
    const int MouseHook = 7, IsTaken = 0, LeftDown = 0x201, LeftUp = 0x202;
    const uint Mark = 0xFF515780, MarkBits = 0xFFFFFF80;

    static nint hook;

    /// <summary>The last press was a touch on the screen.</summary>
    public static bool ByFinger { get; private set; }

    /// <summary>From now on, <see cref="Devices"/> looks at the mouse between any two messages.</summary>
    public static void Hear()
    {
        // Hears only this thread, which is that of all windows.
        if (hook == 0) hook = SetWindowsHookExW(MouseHook, &Hear, 0, GetCurrentThreadId());
    }

    /// <summary>Called for each before the window library takes it, and after the one before it was taken.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    static nint Hear(int code, nint message, MouseMessage* details)
    {
        if (code >= 0)
        {
            Devices.ReportMouse();
            if (message == LeftDown) ByFinger = ((uint)details->Extra & MarkBits) == Mark;
            // The window may lose the focus before the next look.
            if (message == LeftUp && code == IsTaken) Input.Press(0, false);
        }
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
