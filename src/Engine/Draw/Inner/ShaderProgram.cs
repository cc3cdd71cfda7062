using System.Text;

namespace Engine;

/// <summary>A compiled shader. One that does not compile is reported once and draws nothing.</summary>
sealed unsafe class ShaderProgram : IDisposable
{
    /// <summary>A value that the program reads and games set.</summary>
    /// <param name="Number">See <see cref="Uniform"/>.</param>
    /// <param name="Unit">For textures: the place on the card where the program looks for it.</param>
    public readonly record struct Input(int Number, int Location, int Kind, int Unit);

    const string Version = "#version 330 core\n";

    readonly int program = Gl.CreateProgram();
    readonly int view;
    readonly List<Input> inputs = [];

    public bool Works { get; }

    public ShaderProgram(Shader shader)
    {
        string complaints = Attach(Gl.VertexShader, Source("sprite.vert") + (shader.Bend ?? "vec2 bend(vec2 point) { return point; }"))
            + Attach(Gl.FragmentShader, Source("head.frag") + shader.Fragment);
        Gl.LinkProgram(program);
        int linked, count;
        Gl.GetProgramiv(program, Gl.LinkStatus, &linked);
        Works = linked != 0;
        if (!Works) Log.Warn($"The shader \"{shader.Name}\" does not work here, and nothing is drawn with it: {complaints}");
        Gl.GetProgramiv(program, Gl.ActiveUniforms, &count);
        for (int i = 0; i < count; i++) AddInput(i);
        fixed (byte* name = "uViewProj"u8) view = Gl.GetUniformLocation(program, name);
    }

    public ReadOnlySpan<Input> Inputs => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(inputs);

    /// <summary>A file of the engine's folder of shaders.</summary>
    public static string Source(string file)
    {
        using StreamReader reader = new(typeof(ShaderProgram).Assembly.GetManifestResourceStream(file)!);
        return reader.ReadToEnd();
    }

    public void Use(Matrix4x4 viewProjection)
    {
        Gl.UseProgram(program);
        Gl.UniformMatrix4fv(view, 1, 0, &viewProjection);
    }

    public void Dispose() => Gl.DeleteProgram(program);

    /// <summary>Notes a value that games set: its name begins with '_'. The engine sets the others.</summary>
    void AddInput(int index)
    {
        const int room = 64;
        byte* name = stackalloc byte[room];
        int length, size, kind;
        Gl.GetActiveUniform(program, index, room, &length, &size, &kind, name);
        if (name[0] != '_') return;
        int unit = 1 + inputs.Count(input => input.Kind == Gl.Sampler2DArray);
        inputs.Add(new Input(new Uniform(Encoding.ASCII.GetString(name, length)).Number, Gl.GetUniformLocation(program, name), kind, unit));
    }

    /// <summary>Compiles a part of the program, and returns the compiler's complaints.</summary>
    string Attach(int kind, string text)
    {
        int shader = Gl.CreateShader(kind);
        fixed (byte* source = Encoding.UTF8.GetBytes(Version + text + '\0')) Gl.ShaderSource(shader, 1, &source, null);
        Gl.CompileShader(shader);
        Gl.AttachShader(program, shader);
        Gl.DeleteShader(shader);

        const int room = 1024;
        byte* words = stackalloc byte[room];
        int length;
        Gl.GetShaderInfoLog(shader, room, &length, words);
        return Encoding.UTF8.GetString(words, length);
    }
}
