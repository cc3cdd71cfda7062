using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Linux's window managers, asked for and told what the window library leaves out.</summary>
static unsafe class LinuxDesktop
{
    const nint AnyType = 0;

    /// <summary>A property that is missing; as a workspace, also all of them.</summary>
    const int Unsaid = -1;

    static readonly nint display = X11.Display, root = XDefaultRootWindow(display);
    static readonly nint workspace = Atom("_NET_CURRENT_DESKTOP"), ownWorkspace = Atom("_NET_WM_DESKTOP");
    static nint window;

    /// <summary>Finds the program's new window, which the library does not name. It must not have been shown yet.</summary>
    public static void FindWindow()
    {
        nint process = Atom("_NET_WM_PID");
        window = 0;
        _ = XQueryTree(display, root, out _, out _, out nint* all, out int count);
        // The newest is the last.
        for (int i = count - 1; i >= 0 && window == 0; i--)
            if (Read(all[i], process) == Environment.ProcessId) window = all[i];
        _ = XFree(all);
    }

    /// <summary>Where the picture may lie: the monitor without panels, less the window's title. Pixels from the top left.</summary>
    public static Rect Room(Rect monitor)
    {
        nint free = Atom("_NET_WORKAREA");
        return Room(monitor, new Rect(Read(root, free, 0), Read(root, free, 1), Read(root, free, 2), Read(root, free, 3)));
    }

    /// <param name="free">What the panels leave of all monitors together.</param>
    public static Rect Room(Rect monitor, Rect free)
    {
        // Its height is known only when the window is shown: 20 to 40 pixels, more on finer monitors.
        float title = 0.05f * monitor.Height;
        (float x, float width) = Common(monitor.X, monitor.Width, free.X, free.Width);
        (float y, float height) = Common(monitor.Y, monitor.Height, free.Y, free.Height);
        return new Rect(x, y + title, width, height - title);
    }

    static (float From, float Length) Common(float from, float length, float freeFrom, float freeLength)
    {
        // When less is left, a panel lies in the middle of the whole, at the edge of a smaller monitor. Or nobody has said what is free.
        const float leastFree = 0.75f;
        float start = Math.Max(from, freeFrom), common = Math.Min(from + length, freeFrom + freeLength) - start;
        return common < length * leastFree ? (from, length) : (start, common);
    }

    /// <summary>
    /// The window is on another workspace than the player. Some managers count it as visible there. With several monitors we cannot tell:
    /// each may show a workspace of its own.
    /// </summary>
    public static bool IsElsewhere
    {
        get
        {
            if (window == 0 || Raylib.GetMonitorCount() > 1) return false;
            int own = Read(window, ownWorkspace), current = Read(root, workspace);
            return own != Unsaid && current != Unsaid && own != current;
        }
    }

    /// <summary>
    /// Brings the window to the front as a taskbar does, because the player asked for it. What a program asks for on its own account, some
    /// managers refuse while another one is in use.
    /// </summary>
    public static void ComeToFront()
    {
        const int clientMessage = 33, forThePlayer = 2;
        const nint toManager = 1 << 19 | 1 << 20;
        Message message = new()
        {
            Type = clientMessage,
            Window = window,
            Kind = Atom("_NET_ACTIVE_WINDOW"),
            Format = 32,
            Source = forThePlayer,
        };
        _ = XSendEvent(display, root, 0, toManager, ref message);
        _ = XFlush(display);
    }

    /// <summary>One number of a window's property.</summary>
    static int Read(nint from, nint property, nint index = 0)
    {
        _ = XGetWindowProperty(display, from, property, index, 1, 0, AnyType, out _, out _, out nint count, out _, out nint* numbers);
        int number = count == 0 ? Unsaid : (int)*numbers;
        _ = XFree(numbers);
        return number;
    }

    static nint Atom(string name) => XInternAtom(display, name, 0);

    /// <summary>As the library lays it out on 64-bit systems.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    struct Message
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(32)] public nint Window;
        [FieldOffset(40)] public nint Kind;
        [FieldOffset(48)] public int Format;
        [FieldOffset(56)] public nint Source;
    }

    [DllImport("libX11.so.6")] static extern nint XDefaultRootWindow(nint display);
    [DllImport("libX11.so.6")] static extern nint XInternAtom(nint display, string name, int onlyIfExists);
    [DllImport("libX11.so.6")] static extern int XFlush(nint display);
    [DllImport("libX11.so.6")] static extern int XFree(void* data);
    [DllImport("libX11.so.6")]
    static extern int XQueryTree(nint display, nint window, out nint root, out nint parent, out nint* children, out int count);

    [DllImport("libX11.so.6")]
    static extern int XGetWindowProperty(nint display, nint window, nint property, nint from, nint length, int delete, nint type,
        out nint actualType, out int format, out nint count, out nint left, out nint* data);

    [DllImport("libX11.so.6")] static extern int XSendEvent(nint display, nint window, int propagate, nint mask, ref Message message);
}
