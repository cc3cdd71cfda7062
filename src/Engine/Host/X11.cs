using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Linux's display: tells what the window library does not, and hands that its events one by one.</summary>
static unsafe class X11
{
    const int KeyPress = 2, ButtonPress = 4, ButtonRelease = 5, MotionNotify = 6, EnterNotify = 7, LeaveNotify = 8, FocusOut = 10;
    const int GenericEvent = 35, RawButtonPress = 15, RawTouchBegin = 22, AllPointers = 1;

    // Never closed: a display that loses its last client starts anew, and the window would be opened in that very moment.
    static readonly nint display = Open();
    static readonly bool tellsPresses = AskForPresses();
    static bool byFinger;
    static Action atEnd = () => { };

    /// <summary>Tells of a refused request on the console, and ends the program.</summary>
    static delegate* unmanaged<nint, nint, int> giveUp;

    /// <summary>The window library's own display, and what reads events from it.</summary>
    static nint windows;
    static delegate* unmanaged<nint, Event*, nint, int> read;

    /// <summary>What the window library has yet to get.</summary>
    static readonly Queue<Event> held = new();

    public static nint Display => display;

    public static bool HasOpenGl => display != 0 && XQueryExtension(display, "GLX", out _, out _, out _) != 0;

    /// <summary>The number of the key that types this letter; 0: none does.</summary>
    public static int KeyOf(char letter) => XKeysymToKeycode(display, letter);

    /// <summary>What is left to do when the display ends the program, as at a logout.</summary>
    public static void AtEnd(Action last)
    {
        atEnd = last;
        if (display != 0) XSetIOErrorHandler(&Lose);
    }

    /// <summary>The last press, in any window, was a touch on the screen.</summary>
    public static bool ByFinger
    {
        get
        {
            while (tellsPresses && XPending(display) > 0)
            {
                _ = XNextEvent(display, out Event news);
                if (news.Type != GenericEvent || XGetEventData(display, ref news) == 0) continue;
                byFinger = news.Data->Kind == RawTouchBegin;
                XFreeEventData(display, ref news);
            }
            return byFinger;
        }
    }

    /// <summary>
    /// From now on, the window library gets what the player does only from <see cref="PassOn"/>. The window must be open.
    /// </summary>
    public static void HoldEvents()
    {
        windows = glXGetCurrentDisplay();
        // Those of a window that was closed.
        held.Clear();
        for (int kind = KeyPress; kind <= FocusOut; kind++) read = XESetWireToEvent(windows, kind, &Hold);
    }

    /// <summary>Gives the window library the next event. True: there are no more.</summary>
    public static bool PassOn()
    {
        const int afterReading = 1;
        // What was not held came first.
        if (XEventsQueued(windows, afterReading) == 0 && held.TryDequeue(out Event next))
        {
            _ = XPutBackEvent(windows, ref next);
            if (next.Type is ButtonPress or ButtonRelease)
            {
                // The window manager may have held it back, and the mouse has gone on since: it returns first. Both events are alike.
                next.Type = MotionNotify;
                _ = XPutBackEvent(windows, ref next);
            }
        }
        return held.Count == 0;
    }

    /// <summary>Called for each as it arrives. False: the window library does not get it yet.</summary>
    [UnmanagedCallersOnly]
    static int Hold(nint from, Event* result, nint news)
    {
        int isRead = read(from, result, news);
        // The way of the mouse matters only after something else.
        if (held.Count == 0 && result->Type is MotionNotify or EnterNotify or LeaveNotify) return isRead;
        held.Enqueue(*result);
        return 0;
    }

    /// <summary>
    /// The display refuses a request. Of ours it may: the window we asked about has just closed, or the window manager tells less than it
    /// should.
    /// </summary>
    [UnmanagedCallersOnly]
    static int Refuse(nint from, nint why)
    {
        if (from == display) return 0;
        End();
        return giveUp(from, why);
    }

    [UnmanagedCallersOnly]
    static int Lose(nint lost)
    {
        End();
        return 0;
    }

    static void End()
    {
        Action last = atEnd;
        // It may need the display, and end here again.
        atEnd = () => { };
        try
        {
            last();
        }
        catch (Exception e)
        {
            Log.Error($"The display has ended, and then: {e.Message}", e);
        }
    }

    static nint Open()
    {
        try
        {
            nint opened = XOpenDisplay(0);
            if (opened != 0) giveUp = XSetErrorHandler(&Refuse);
            return opened;
        }
        catch (DllNotFoundException)
        {
            return 0;
        }
    }

    static bool AskForPresses()
    {
        try
        {
            int major = 2, minor = 2; // Older displays know no touches.
            if (display == 0 || XIQueryVersion(display, ref major, ref minor) != 0) return false;
            byte* events = stackalloc byte[] { 0, 1 << RawButtonPress - 8, 1 << RawTouchBegin - 16 };
            Mask mask = new() { Device = AllPointers, Length = 3, Events = events };
            return XISelectEvents(display, XDefaultRootWindow(display), ref mask, 1) == 0;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    // As the libraries lay them out on 64-bit systems.

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    struct Event
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(48)] public RawEvent* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    struct RawEvent
    {
        [FieldOffset(36)] public int Kind;
    }

    struct Mask
    {
        public int Device, Length;
        public byte* Events;
    }

    [DllImport("libX11.so.6")] static extern nint XOpenDisplay(nint name);
    [DllImport("libX11.so.6")]
    static extern delegate* unmanaged<nint, nint, int> XSetErrorHandler(delegate* unmanaged<nint, nint, int> handler);

    [DllImport("libX11.so.6")] static extern nint XSetIOErrorHandler(delegate* unmanaged<nint, int> handler);
    [DllImport("libX11.so.6")] static extern nint XDefaultRootWindow(nint display);
    [DllImport("libX11.so.6")] static extern int XQueryExtension(nint display, string name, out int code, out int event0, out int error0);
    [DllImport("libX11.so.6")] static extern byte XKeysymToKeycode(nint display, nint symbol);
    [DllImport("libX11.so.6")] static extern int XPending(nint display);
    [DllImport("libX11.so.6")] static extern int XNextEvent(nint display, out Event news);
    [DllImport("libX11.so.6")] static extern int XGetEventData(nint display, ref Event news);
    [DllImport("libX11.so.6")] static extern void XFreeEventData(nint display, ref Event news);
    [DllImport("libX11.so.6")] static extern int XEventsQueued(nint display, int mode);
    [DllImport("libX11.so.6")]
    static extern delegate* unmanaged<nint, Event*, nint, int> XESetWireToEvent(
        nint display, int kind, delegate* unmanaged<nint, Event*, nint, int> read);

    [DllImport("libX11.so.6")] static extern int XPutBackEvent(nint display, ref Event news);

    [DllImport("libGL.so.1")] static extern nint glXGetCurrentDisplay();
    [DllImport("libXi.so.6")] static extern int XIQueryVersion(nint display, ref int major, ref int minor);
    [DllImport("libXi.so.6")] static extern int XISelectEvents(nint display, nint window, ref Mask mask, int count);
}
