using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Draws the window's frames without showing them. Linux needs no display for it; other systems hide a window.</summary>
sealed unsafe class OffscreenStage() : GlStage(MakeContext())
{
    // Static: they exist before the stage does. There is one at a time.
    static nint display, context;

    /// <summary>Stands for the window in measurements: frames are brought there too, as they are for players.</summary>
    public static Framebuffer? Monitor;

    public override void Show()
    {
        // As for a window: the driver would keep the commands of all frames until the next picture is read.
        if (Monitor == null) Gl.Finish();
        else ShowInWindow(Monitor.Width, Monitor.Height, new Rect(0, 0, Monitor.Width, Monitor.Height), Monitor.Name);
        base.Show();
    }

    public override void Dispose()
    {
        base.Dispose();
        if (!OperatingSystem.IsLinux())
        {
            Raylib.CloseWindow();
            return;
        }
        _ = eglMakeCurrent(display, 0, 0, 0);
        eglDestroyContext(display, context);
    }

    /// <summary>The function that finds the context's others; 0 for a window's.</summary>
    static nint MakeContext()
    {
        if (!OperatingSystem.IsLinux())
        {
            Raylib.SetConfigFlags(ConfigFlags.HiddenWindow);
            Raylib.InitWindow(16, 16, "");
            return 0;
        }
        const int surfaceless = 0x31DD, openGl = 0x30A2, major = 0x3098, minor = 0x30FB, profile = 0x30FD, core = 1, end = 0x3038;
        display = eglGetPlatformDisplay(surfaceless, 0, 0);
        if (eglInitialize(display, out _, out _) == 0 || eglBindAPI(openGl) == 0)
            throw new InvalidOperationException("EGL has no OpenGL here");
        context = eglCreateContext(display, 0, 0, [major, 3, minor, 3, profile, core, end]);
        if (eglMakeCurrent(display, 0, 0, context) == 0) throw new InvalidOperationException("EGL has no OpenGL 3.3 here");
        return NativeLibrary.GetExport(NativeLibrary.Load("libEGL.so.1"), "eglGetProcAddress");
    }

    [DllImport("libEGL.so.1")] static extern nint eglGetPlatformDisplay(int platform, nint native, nint attributes);
    [DllImport("libEGL.so.1")] static extern int eglInitialize(nint display, out int major, out int minor);
    [DllImport("libEGL.so.1")] static extern int eglBindAPI(int api);
    [DllImport("libEGL.so.1")] static extern nint eglCreateContext(nint display, nint config, nint share, int[] attributes);
    [DllImport("libEGL.so.1")] static extern int eglMakeCurrent(nint display, nint draw, nint read, nint context);
    [DllImport("libEGL.so.1")] static extern void eglDestroyContext(nint display, nint context);
}
