/*
 * Binds OpenGL by hand: each public function pointer is named like its OpenGL function without the
 * "gl", and Load fills it by reflection. Load opens the system's library, settles on a lookup
 * function, and then has Find search for each name, first through that lookup and then among the
 * library's exports. Until Load has run with a current context the pointers are null, and calling
 * one crashes the process instead of throwing. The same happens with a function that was not
 * found, since Load does not report it.
 */
using System.Reflection;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>The OpenGL calls and constants that we need, under the names of its manual. <see cref="Load"/> fills in the calls.</summary>
static unsafe class Gl
{
#pragma warning disable CS0649 // Load assigns them all.
    // Textures
    public const int Texture2D = 0xDE1, Texture2DArray = 0x8C1A, Rgba = 0x1908, Rgba8 = 0x8058, UnsignedByte = 0x1401,
        MagFilter = 0x2800, MinFilter = 0x2801, Nearest = 0x2600, Linear = 0x2601,
        LinearMipmapLinear = 0x2703, MaxLevel = 0x813D, WrapS = 0x2802, WrapT = 0x2803, Repeat = 0x2901, ClampToEdge = 0x812F;
    /// <summary>
    /// Calls with the same signature share a declaration. The compiler cannot check a signature
    /// against the driver, so a wrong parameter type or count corrupts the call without an error.
    /// OpenGL's unsigned names and enums pass as int, which has the same 32 bits.
    /// </summary>
    public static delegate* unmanaged<int, int*, void> GenTextures, DeleteTextures;
    public static delegate* unmanaged<int, void> ActiveTexture;
    public static delegate* unmanaged<int, int, void> BindTexture, BindSampler;
    public static delegate* unmanaged<int, int, int, void> TexParameteri;
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> TexImage2D;
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, int, void*, void> TexImage3D;
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void*, void> TexSubImage3D;
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, int, void> CopyTexSubImage3D;

    // Vertices
    public const int ArrayBuffer = 0x8892, ElementArrayBuffer = 0x8893, StreamDraw = 0x88E0, Float = 0x1406, UnsignedInt = 0x1405,
        UnsignedShort = 0x1403, Triangles = 4;
    public static delegate* unmanaged<int, int*, void> GenBuffers, DeleteBuffers, GenVertexArrays, DeleteVertexArrays;
    public static delegate* unmanaged<int, int, void> BindBuffer;
    public static delegate* unmanaged<int, void> BindVertexArray, EnableVertexAttribArray;
    /// <summary>
    /// The size is in bytes and as wide as a pointer, hence nint. Null data reserves the room
    /// without filling it.
    /// </summary>
    public static delegate* unmanaged<int, nint, void*, int, void> BufferData;
    /// <summary>
    /// The byte is OpenGL's boolean: 1 maps whole numbers to 0 to 1, so an UnsignedByte of 255
    /// reaches the shader as 1. The last value is an offset into the buffer bound to ArrayBuffer at
    /// the time of the call, which the attribute then keeps.
    /// </summary>
    public static delegate* unmanaged<int, int, int, byte, int, nint, void> VertexAttribPointer;
    public static delegate* unmanaged<int, int, void> VertexAttribDivisor;
    /// <summary>
    /// The nint is an offset in bytes into the bound index buffer, not a count of indices: index 6
    /// of 32 bits lies at 24.
    /// </summary>
    public static delegate* unmanaged<int, int, int, nint, int, void> DrawElementsInstanced;

    // Shaders
    public const int VertexShader = 0x8B31, FragmentShader = 0x8B30, LinkStatus = 0x8B82,
        ActiveUniforms = 0x8B86, FloatVec4 = 0x8B52, Sampler2DArray = 0x8DC1;
    public static delegate* unmanaged<int, int> CreateShader;
    public static delegate* unmanaged<int> CreateProgram;
    /// <summary>
    /// With null for the lengths, each text must end in a zero byte.
    /// </summary>
    public static delegate* unmanaged<int, int, byte**, int*, void> ShaderSource;
    public static delegate* unmanaged<int, int, void> AttachShader;
    public static delegate* unmanaged<int, void> CompileShader, DeleteShader, LinkProgram, UseProgram, DeleteProgram;
    public static delegate* unmanaged<int, int, int*, void> GetProgramiv;
    public static delegate* unmanaged<int, int, int*, byte*, void> GetShaderInfoLog;
    public static delegate* unmanaged<int, byte*, int> GetUniformLocation;
    public static delegate* unmanaged<int, int, int, int*, int*, int*, byte*, void> GetActiveUniform;
    public static delegate* unmanaged<int, int, void> Uniform1i;
    public static delegate* unmanaged<int, int, void*, void> Uniform1fv, Uniform4fv;
    /// <summary>
    /// The byte asks for transposing. Matrix4x4 is stored by rows for row vectors, and OpenGL reads
    /// columns for column vectors, so the two cancel out and 0 is right.
    /// </summary>
    public static delegate* unmanaged<int, int, byte, Matrix4x4*, void> UniformMatrix4fv;

    // Framebuffers
    public const int Framebuffer = 0x8D40, ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9, Renderbuffer = 0x8D41,
        ColorAttachment0 = 0x8CE0, DepthStencilAttachment = 0x821A, Depth24Stencil8 = 0x88F0,
        ColorBufferBit = 0x4000, StencilBufferBit = 0x400;
    public static delegate* unmanaged<int, int*, void> GenFramebuffers, DeleteFramebuffers, GenRenderbuffers, DeleteRenderbuffers;
    public static delegate* unmanaged<int, int, void> BindFramebuffer, BindRenderbuffer;
    public static delegate* unmanaged<int, int, int, int, void> RenderbufferStorage, FramebufferRenderbuffer;
    public static delegate* unmanaged<int, int, int, int, int, void> FramebufferTexture2D, FramebufferTextureLayer;
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void> BlitFramebuffer;
    public static delegate* unmanaged<int, int, int, int, int, int, void*, void> ReadPixels;
    public static delegate* unmanaged<int, void> Clear;
    public static delegate* unmanaged<float, float, float, float, void> ClearColor;

    // State
    public const int Blend = 0xBE2, One = 1, SrcColor = 0x300, SrcAlpha = 0x302, OneMinusSrcAlpha = 0x303, DstColor = 0x306,
        StencilTest = 0xB90, DepthTest = 0xB71, ScissorTest = 0xC11, CullFace = 0xB44, Texture0 = 0x84C0,
        Front = 0x404, Back = 0x405, Always = 0x207, Equal = 0x202, Keep = 0x1E00, Replace = 0x1E01, Increase = 0x1E02;
    public static delegate* unmanaged<int, void> Enable, Disable, StencilMask;
    public static delegate* unmanaged<int, int, int, void> StencilOp, StencilFunc;
    public static delegate* unmanaged<int, int, int, int, void> Viewport, Scissor, BlendFuncSeparate, StencilFuncSeparate;
    public static delegate* unmanaged<byte, byte, byte, byte, void> ColorMask;
    public static delegate* unmanaged<void> Finish;
    public const int Renderer = 0x1F01;
    public static delegate* unmanaged<int, nint> GetString;
#pragma warning restore CS0649

    /// <summary>Parts of the names under which drivers draw without a graphics card.</summary>
    static readonly string[] software = ["llvmpipe", "softpipe", "SwiftShader", "Software", "Basic Render"];

    /// <summary>
    /// Set by Load before anything is looked up; Find falls back on its exports.
    /// </summary>
    static nint library;

    /// <summary>The context's own function that finds the others.</summary>
    public static nint Lookup { get; private set; }

    /// <summary>To be called once a context is current.</summary>
    /// <param name="lookup">See <see cref="Lookup"/>; 0: that of the system's windows.</param>
    public static void Load(nint lookup)
    {
        // Throws when the system has no such library, before any call is filled in.
        library = NativeLibrary.Load(OperatingSystem.IsWindows() ? "opengl32.dll"
            : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1");
        // A failed search leaves lookup at 0, and Find then goes by the library's exports alone.
        if (lookup == 0)
            NativeLibrary.TryGetExport(library, OperatingSystem.IsWindows() ? "wglGetProcAddress" : "glXGetProcAddressARB", out lookup);
        Lookup = lookup;
        // GetFields returns only public fields, so the private ones stay untouched, and IsLiteral
        // leaves out the constants. Any other public field added to this class would be taken for
        // an OpenGL call: GenBuffers is looked up as "glGenBuffers".
        foreach (FieldInfo call in typeof(Gl).GetFields())
            if (!call.IsLiteral) call.SetValue(null, Find("gl" + call.Name));
    }

    /// <summary>
    /// Asks the driver for its name each time, so it needs Load and a current context. Part of the
    /// name is enough, but case counts: "llvmpipe (LLVM)" matches, "LLVMPIPE" does not. Without a
    /// name the answer is false.
    /// </summary>
    public static bool IsSoftware =>
        Marshal.PtrToStringAnsi(GetString(Renderer)) is { } name && Array.Exists(software, name.Contains);

    /// <summary>0 when there is none. On Windows the context finds only the newer functions, and the library only the oldest.</summary>
    public static nint Find(string name)
    {
        nint address = 0;
        // The lookup is a C function that reads up to a zero byte, so one is appended; the array
        // is pinned only during the call.
        if (Lookup != 0)
            fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0')) address = ((delegate* unmanaged<byte*, nint>)Lookup)(text);
        // The library is searched only if the lookup gave 0, so the context's own address wins
        // where both know the name.
        return address != 0 || NativeLibrary.TryGetExport(library, name, out address) ? address : 0;
    }
}
