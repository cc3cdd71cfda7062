using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Without OpenGL 3.3 or a monitor the window library warns that it has no window, and then crashes. Its warning is the last moment to tell
/// the player.
/// </summary>
static unsafe class NoOpenGl
{
    /// <summary>Until <see cref="Rest"/>.</summary>
    public static void Watch()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
    }

    public static void Rest()
    {
        Raylib.SetTraceLogCallback(null);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* text, sbyte* values)
    {
        string message = Logging.GetLogMessage((nint)text, (nint)values);
        if (message.Contains("determine Monitor"))
        {
            Log.Error("No window can be opened, for no monitor is connected.");
            Environment.Exit(Host.Misuse);
        }
        // The library's parts that speak to OpenGL on Windows and on Linux. They complain of nothing else.
        if (!message.Contains(" WGL: ") && !message.Contains(" GLX: ")) return;
        Log.Error($"No window can be opened, for the graphics driver has no OpenGL 3.3. {message}");
        if (OperatingSystem.IsWindows()) WindowsDesktop.Say(Advice);
        Environment.Exit(Host.Misuse);
    }

    static string Advice => App.Language switch
    {
        Language.SimplifiedChinese or Language.Chinese => "此电脑的显卡驱动不支持 OpenGL 3.3，游戏无法显示。请安装显卡厂商的最新驱动程序。",
        Language.TraditionalChinese => "這台電腦的顯示卡驅動程式不支援 OpenGL 3.3，遊戲無法顯示。請安裝顯示卡廠商的最新驅動程式。",
        _ => """
            Vessark needs OpenGL 3.3, and this computer's graphics driver lacks it.

            The newest driver from the maker of the graphics card usually has it.
            """,
    };
}
