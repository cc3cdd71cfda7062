using Raylib_cs;
using SkiaSharp;
using Color = Basics.Color;

namespace Engine;

/// <summary>
/// The program's window. The frame has the size of the <see cref="Screen"/>, normally the window's own, unless that is too wide for the
/// game. When a game asks for more than the monitor can show, the window shows it smaller.
/// </summary>
sealed unsafe class WindowStage : GlStage
{
    /// <summary>How long the system may take to carry out a change of size that we asked for.</summary>
    const double ResizeSeconds = 0.5;

    /// <summary>An unchanged picture is shown again after this time: what lay over the window may have wiped it.</summary>
    const double RemindSeconds = 0.2;

    /// <summary>Frames a second while the player looks at another window.</summary>
    const int RateBehind = 30;

    /// <summary>Reading the devices takes less.</summary>
    const double LeastHeldSeconds = 0.1;

    /// <summary>For so long the player sees no new picture while frames catch up with what he has pressed.</summary>
    const double MostUnseenSeconds = 0.1;

    /// <summary>Systems show icons in several sizes, and make small ones badly from large ones.</summary>
    static readonly int[] iconSizes = [16, 32, 48, 128];

    (int Width, int Height) window = WindowSize;
    double resizedAt = double.NegativeInfinity, shownAt = double.NegativeInfinity, restedAt = double.NegativeInfinity, due;
    bool closing;

    /// <summary>
    /// Each press and each release has a frame of its own. While more of them wait, frames are neither drawn nor slept through: quick
    /// presses would queue up on a machine that draws slowly.
    /// </summary>
    bool hurries;

    /// <summary>The game asked for the picture's size, and the player has not changed the window since.</summary>
    bool sizeIsAsked;

    /// <summary>Something has come to the screen. Games first wait for files, and empty pictures would only hold them up.</summary>
    bool hasContent;

    /// <param name="shape">Its width by its height.</param>
    /// <param name="share">How much of the monitor it may fill. A tenth stays free for the window's title and the system's bars.</param>
    public static WindowStage? Open(string title, float shape, out string why, float share = 0.9f)
    {
        // Without such a display the window library would end the process.
        why = OperatingSystem.IsLinux() && !X11.HasOpenGl
            ? "No window can be opened: DISPLAY names no display with OpenGL that this user may use." : "";
        if (why != "") return null;
        MakeWindow(title, shape, share);
        return new WindowStage();
    }

    WindowStage() : base(lookup: 0) => Screen.DrawnByProcessor = Gl.IsSoftware;

    public override bool Closing => closing;

    public override void Read()
    {
        // Windows lets the player push the lower edge up to the title.
        bool isFlat = WindowSize is (0, _) or (_, 0);
        bool isAway = isFlat || Raylib.IsWindowMinimized() || !Input.HasFocus && OperatingSystem.IsLinux() && LinuxDesktop.IsElsewhere;
        // What the player did before he left comes first.
        IsAway = isAway && (IsAway || !Input.Waits);
        if (Screen.TakeSize())
        {
            Place(Raylib.GetCurrentMonitor(), Screen.Width, Screen.Height, largest: 1);
            resizedAt = Clock.Real;
            sizeIsAsked = true;
        }
        if (isAway) return;
        if (window != WindowSize)
        {
            window = WindowSize;
            shownAt = double.NegativeInfinity;
            sizeIsAsked &= Clock.Real <= resizedAt + ResizeSeconds;
        }
        if (sizeIsAsked) return;
        Screen.Width = (int)Math.Min(MathF.Round(window.Height * Screen.Widest), window.Width);
        Screen.Height = window.Height;
    }

    public override void Draw()
    {
        hasContent |= View.All.Count > 0 || Engine.Draw.Waits || !Ui.IsEmpty || !GuiLayer.IsEmpty || Scene.Camera.Clear != Color.Black;
        hurries = Input.Waits && !Screen.CaptureAsked && Clock.Real < restedAt + MostUnseenSeconds;
        if (!hurries && (IsSeen || Screen.CaptureAsked)) base.Draw();
        else Engine.Draw.Forget();
    }

    public override void Show()
    {
        if (!hurries && IsSeen && (HasNews || Clock.Real > shownAt + RemindSeconds))
        {
            ShowInWindow(window.Width, window.Height, Shown);
            Raylib.SwapScreenBuffer();
            shownAt = Clock.Real;
        }
        // What the player has done by now was meant for the old picture. And a button that he has let go must not count as held meanwhile.
        Poll();
        if (hurries) return;
        base.Show();
        // Otherwise the next frame would wait as long again as the machine has just slept.
        LeaveSleepOut();
        // Counted from when this frame was due, not from now: otherwise every little delay would add up.
        due = Math.Max(due + 1.0 / (Input.HasFocus ? App.FrameRate : Math.Min(App.FrameRate, RateBehind)), Clock.Real);
        while (Clock.Real < due)
        {
            Thread.Sleep(1);
            Poll();
        }
        restedAt = Clock.Real;
    }

    public override void SetTitle(string title) => Raylib.SetWindowTitle(title);

    public override void ComeToFront()
    {
        if (Raylib.IsWindowMinimized()) Raylib.RestoreWindow();
        Raylib.SetWindowFocused();
        if (OperatingSystem.IsLinux()) LinuxDesktop.ComeToFront();
    }

    public override void SetIcon(Texture icon)
    {
        SKBitmap[] bitmaps = Array.ConvertAll(iconSizes, size => new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        Image[] images = Array.ConvertAll(bitmaps, bitmap =>
        {
            icon.Image.ScalePixels(bitmap.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            return new Image
            {
                Data = (void*)bitmap.GetPixels(),
                Width = bitmap.Width,
                Height = bitmap.Height,
                Mipmaps = 1,
                Format = PixelFormat.UncompressedR8G8B8A8,
            };
        });
        fixed (Image* first = images) Raylib.SetWindowIcons(first, images.Length);
        foreach (SKBitmap bitmap in bitmaps) bitmap.Dispose();
    }

    public override void Copy(string text) => Raylib.SetClipboardText(text);

    public override string Paste() => Raylib.GetClipboardText_() ?? "";

    public override void Dispose()
    {
        base.Dispose();
        Raylib.CloseWindow();
    }

    void Poll()
    {
        LeaveSleepOut();
        double before = Clock.Real;
        closing |= Devices.Read(Shown);
        // Also what it slept just now, or that would count as held too.
        LeaveSleepOut();
        // Windows does not return before the player lets go of the window's edge or title.
        double held = Clock.Real - before;
        if (held > LeastHeldSeconds) Clock.LeaveOut(held);
    }

    static void LeaveSleepOut()
    {
        if (OperatingSystem.IsWindows()) Clock.LeaveOut(WindowsDesktop.TakeSleep());
    }

    bool IsSeen => hasContent && !IsAway;

    /// <summary>Where the picture lies in the window: as large as it can be, in the middle. Pixels from the top left.</summary>
    Rect Shown
    {
        get
        {
            float scale = Math.Min((float)window.Width / Screen.Width, (float)window.Height / Screen.Height);
            float width = MathF.Max(1, MathF.Round(Screen.Width * scale)), height = MathF.Max(1, MathF.Round(Screen.Height * scale));
            return new Rect(MathF.Floor((window.Width - width) / 2), MathF.Floor((window.Height - height) / 2), width, height);
        }
    }

    static (int, int) WindowSize => (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    static void MakeWindow(string title, float shape, float share)
    {
        const int primary = 0;
        // Where a window does not count the monitor's real pixels by itself, it must be told to.
        ConfigFlags sharp = OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0;
        Raylib.SetConfigFlags(sharp | ConfigFlags.HiddenWindow | ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow);
        NoOpenGl.Watch();
        Raylib.InitWindow(540, 960, title);
        NoOpenGl.Rest();
        Devices.Listen();
        if (OperatingSystem.IsWindows()) WindowsDesktop.LetFingersRest();
        if (OperatingSystem.IsLinux()) LinuxDesktop.FindWindow();
        Raylib.SetExitKey(KeyboardKey.Null);
        // The monitors are known only now.
        Place(primary, shape, 1, largest: float.PositiveInfinity, share);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        // Until the game has something to show.
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        Raylib.SwapScreenBuffer();

        (Screen.Width, Screen.Height) = WindowSize;
        int millimetres = Raylib.GetMonitorPhysicalWidth(primary);
        Screen.Dpi = millimetres == 0 ? 0 : Raylib.GetMonitorWidth(primary) * 25.4f / millimetres;
    }

    /// <summary>Gives the window that shape, in the middle of the monitor and as large as fits.</summary>
    /// <param name="largest">How many times the given size it may have.</param>
    static void Place(int monitor, float width, float height, float largest, float share = 0.9f)
    {
        Vector2 corner = Raylib.GetMonitorPosition(monitor);
        Rect all = new(corner.X, corner.Y, Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        Rect room = OperatingSystem.IsWindows() ? WindowsDesktop.Room(all) : OperatingSystem.IsLinux() ? LinuxDesktop.Room(all) : all;
        float most = Math.Min(share * Math.Min(all.Width / width, all.Height / height), Math.Min(room.Width / width, room.Height / height));
        int w = (int)MathF.Round(width * Math.Min(largest, most)), h = (int)MathF.Round(height * Math.Min(largest, most));
        Raylib.SetWindowSize(w, h);
        Raylib.SetWindowPosition((int)(room.X + (room.Width - w) / 2), (int)(room.Y + (room.Height - h) / 2));
    }
}
