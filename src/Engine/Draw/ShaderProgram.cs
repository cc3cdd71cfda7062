/*
 * Builds an OpenGL program from two embedded shader texts and makes it current for drawing. The
 * constructor compiles, links and records the outcome in Works; failure throws nothing, so Works
 * is to be read before Use.
 */
using System.Text;

namespace Engine;

/// <summary>A compiled pair of shaders. One that does not compile is reported once and draws nothing.</summary>
internal sealed unsafe class ShaderProgram : IDisposable
{
    readonly int program = Gl.CreateProgram();
    readonly int view;

    public bool Works { get; }

    /// <param name="vertex">Files of the engine's folder of shaders.</param>
    public ShaderProgram(string vertex, string fragment)
    {
        // Attach does not check whether compiling succeeded: a shader that failed makes the link
        // fail, which is tested below.
        string complaints = Attach(Gl.VertexShader, vertex) + Attach(Gl.FragmentShader, fragment);
        Gl.LinkProgram(program);
        int linked;
        Gl.GetProgramiv(program, Gl.LinkStatus, &linked);
        Works = linked != 0;
        if (!Works) Log.Warn($"The shader {fragment} does not work here, and nothing is drawn with it: {complaints}");
        fixed (byte* name = "uViewProj"u8) view = Gl.GetUniformLocation(program, name);
    }

    public void Use(Matrix4x4 viewProjection)
    {
        Gl.UseProgram(program);
        // The 0 means untransposed: the matrix's rows in memory become the shader's columns, which
        // suits its row-vector convention.
        Gl.UniformMatrix4fv(view, 1, 0, &viewProjection);
    }

    public void Dispose() => Gl.DeleteProgram(program);

    /// <summary>What the compiler had to say.</summary>
    string Attach(int kind, string file)
    {
        using Stream resource = typeof(ShaderProgram).Assembly.GetManifestResourceStream(file)!;
        using var reader = new StreamReader(resource);
        int shader = Gl.CreateShader(kind);
        // With null for the lengths, OpenGL reads up to the zero byte, so it is appended here.
        fixed (byte* source = Encoding.UTF8.GetBytes("#version 330 core\n" + reader.ReadToEnd() + '\0')) Gl.ShaderSource(shader, 1, &source, null);
        Gl.CompileShader(shader);
        Gl.AttachShader(program, shader);
        // Only marks it for deletion while it is attached, so its log can still be read below.
        Gl.DeleteShader(shader);

        const int room = 1024;
        byte* words = stackalloc byte[room];
        int length;
        Gl.GetShaderInfoLog(shader, room, &length, words);
        return Encoding.UTF8.GetString(words, length);
    }
}
