using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Stands between macOS and the window library, which gets its events one by one.</summary>
static unsafe class MacEvents
{
    /// <summary>What passes an event on: object, name of the call, event.</summary>
    static delegate* unmanaged<nint, nint, nint, void> pass;

    /// <summary>From now on, <see cref="Devices"/> looks after every event.</summary>
    public static void Hear()
    {
        if (pass != null) return;
        nint method = class_getInstanceMethod(objc_getClass("NSApplication"), sel_registerName("sendEvent:"));
        pass = method_setImplementation(method, &Pass);
    }

    [UnmanagedCallersOnly]
    static void Pass(nint program, nint name, nint news)
    {
        pass(program, name, news);
        Devices.Look();
    }

    const string Library = "/usr/lib/libobjc.dylib";

    [DllImport(Library, CharSet = CharSet.Ansi)] static extern nint objc_getClass(string name);
    [DllImport(Library, CharSet = CharSet.Ansi)] static extern nint sel_registerName(string name);
    [DllImport(Library)] static extern nint class_getInstanceMethod(nint kind, nint name);

    [DllImport(Library)]
    static extern delegate* unmanaged<nint, nint, nint, void> method_setImplementation(
        nint method, delegate* unmanaged<nint, nint, nint, void> code);
}
