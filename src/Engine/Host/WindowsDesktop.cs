using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Windows, asked for and told what the window library leaves out.</summary>
static unsafe class WindowsDesktop
{
    static double asleep = AllSleep;
    static Action logout = () => { };

    /// <summary>The library's, which answers all messages that we do not.</summary>
    static nint answers;

    static nint Window => (nint)Raylib.GetWindowHandle();

    /// <summary>Where the picture may lie: the monitor without the taskbar, less the window's frame. Pixels from the top left.</summary>
    public static Rect Room(Rect on)
    {
        const int nearest = 2;
        Edges all = new() { Left = (int)on.X, Top = (int)on.Y, Right = (int)on.Right, Bottom = (int)on.Bottom };
        Monitor monitor = new() { Size = sizeof(Monitor) };
        _ = GetMonitorInfoW(MonitorFromRect(ref all, nearest), ref monitor);
        _ = GetWindowRect(Window, out Edges outer);
        _ = GetClientRect(Window, out Edges inner);
        Edges free = monitor.Free;
        int border = (outer.Right - outer.Left - inner.Right) / 2, title = outer.Bottom - outer.Top - inner.Bottom - border;
        return new Rect(free.Left + border, free.Top + title,
            free.Right - free.Left - 2 * border, free.Bottom - free.Top - title - border);
    }

    /// <summary>A finger that rests would become a right click, and holding a button is how players buy.</summary>
    public static void LetFingersRest()
    {
        const int disablePressAndHold = 1;
        _ = SetPropW(Window, "MicrosoftTabletPenServiceProperty", disablePressAndHold);
    }

    /// <summary>From now on, <see cref="Devices"/> looks after every message to the new window.</summary>
    public static void Hear()
    {
        const int answerer = -4;
        answers = SetWindowLongPtrW(Window, answerer, &Answer);
    }

    /// <summary>
    /// At a logout or a shutdown, programs with a window get no signal but a message, and may be ended as soon as they have answered it.
    /// </summary>
    public static void AtLogout(Action end) => logout = end;

    /// <summary>The last press was a touch on the screen.</summary>
    public static bool ByFinger { get; private set; }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    static nint Answer(nint window, uint message, nint first, nint second)
    {
        const uint sessionEnds = 0x16, leftDown = 0x201, touchMark = 0xFF515780, markBits = 0xFFFFFF80;
        // Otherwise another program has held up the logout.
        bool isCertain = first != 0;
        if (message == sessionEnds && isCertain)
        {
            logout();
            Environment.Exit(0);
        }
        if (message == leftDown) ByFinger = ((uint)GetMessageExtraInfo() & markBits) == touchMark;
        nint answer = CallWindowProcW(answers, window, message, first, second);
        Devices.Look();
        return answer;
    }

    /// <summary>Seconds for which the machine slept since the last call. Nowhere else does the stopwatch count them.</summary>
    public static double TakeSleep()
    {
        double before = asleep;
        asleep = AllSleep;
        // One of the two clocks goes in steps.
        return asleep - before < 1 ? 0 : asleep - before;
    }

    /// <summary>For players, who have no console there. Returns when they have read it.</summary>
    public static void Say(string text)
    {
        const int error = 0x10, inFront = 0x10000;
        // Nobody would close the message of a run that only takes a picture.
        if (!Captures.Asked) _ = MessageBoxW(0, text, "Vessark", error | inFront);
    }

    /// <summary>How far the stopwatch is ahead of a clock that stops while the machine sleeps. In seconds.</summary>
    static double AllSleep
    {
        get
        {
            _ = QueryUnbiasedInterruptTime(out long awake);
            return Stopwatch.GetElapsedTime(0).TotalSeconds - awake / (double)TimeSpan.TicksPerSecond;
        }
    }

    struct Edges
    {
        public int Left, Top, Right, Bottom;
    }

    /// <summary>As the system lays it out.</summary>
    struct Monitor
    {
        public int Size;
        public Edges All, Free;
        public int Kind;
    }

    [DllImport("kernel32.dll")] static extern int QueryUnbiasedInterruptTime(out long time);
    [DllImport("user32.dll")]
    static extern nint SetWindowLongPtrW(nint window, int which, delegate* unmanaged[Stdcall]<nint, uint, nint, nint, nint> value);

    [DllImport("user32.dll")] static extern nint CallWindowProcW(nint answers, nint window, uint message, nint first, nint second);
    [DllImport("user32.dll")] static extern nint GetMessageExtraInfo();
    [DllImport("user32.dll")] static extern nint MonitorFromRect(ref Edges edges, int otherwise);
    [DllImport("user32.dll")] static extern int GetMonitorInfoW(nint monitor, ref Monitor info);
    [DllImport("user32.dll")] static extern int GetWindowRect(nint window, out Edges edges);
    [DllImport("user32.dll")] static extern int GetClientRect(nint window, out Edges edges);
    [DllImport("user32.dll", CharSet = CharSet.Unicode)] static extern int SetPropW(nint window, string name, nint value);
    [DllImport("user32.dll", CharSet = CharSet.Unicode)] static extern int MessageBoxW(nint owner, string text, string title, int kind);
}
