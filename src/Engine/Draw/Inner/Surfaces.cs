namespace Engine;

/// <summary>Prepares the graphics card for what is drawn next.</summary>
sealed unsafe class Surfaces(Renderer renderer) : IDisposable
{
    static readonly Material solid = new(new Shader("Marks", ShaderProgram.Source("marks.frag")));

    readonly Dictionary<Shader, ShaderProgram> programs = [];

    /// <summary>Compiled when it is first asked for.</summary>
    public ShaderProgram Program(Shader shader)
    {
        if (!programs.TryGetValue(shader, out ShaderProgram? program)) programs[shader] = program = new ShaderProgram(shader);
        return program;
    }

    /// <summary>Whether both need the same preparation of the card.</summary>
    public bool Same(in Surface one, in Surface other)
    {
        if (one.Texture != other.Texture) return false;
        if (one.Material == other.Material) return true;
        if (one.Material.Shader != other.Material.Shader || one.Material.Blend != other.Material.Blend) return false;
        foreach (ShaderProgram.Input input in Program(one.Material.Shader).Inputs)
            if (one.Find(input.Number) != other.Find(input.Number)) return false;
        return true;
    }

    /// <summary>False when the shader does not work here.</summary>
    public bool Use(in Surface surface, Matrix4x4 viewProjection)
    {
        ShaderProgram program = Program(surface.Material.Shader);
        if (!program.Works) return false;
        program.Use(viewProjection);
        foreach (ShaderProgram.Input input in program.Inputs) Set(input, surface.Find(input.Number));
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.Texture2DArray, surface.Texture);
        Mix(surface.Material.Blend);
        Marks marks = surface.Material.Shader.Marks;
        if (marks >= Marks.Needs) Gl.Enable(Gl.StencilTest);
        else Gl.Disable(Gl.StencilTest);
        // When a shader cannot change marks, the card looks for them first and runs it only where one lets it draw.
        Gl.StencilMask(marks == Marks.Claims ? 255 : 0);
        Gl.StencilOp(Gl.Keep, Gl.Keep, Gl.Increase);
        Gl.StencilFunc(Gl.Equal, marks == Marks.Claims ? 0 : 1, 255);
        return true;
    }

    /// <summary>
    /// Draws nothing but marks, where a sprite is solid: soft shadows hide nothing. The side that is seen tells whether a sprite leaves a
    /// mark or wipes it. So towers and the enemies between them, which do the one and the other, are still drawn at once.
    /// </summary>
    public void UseMarks(int texture, Matrix4x4 viewProjection)
    {
        Use(new Surface(solid, texture), viewProjection);
        Gl.Enable(Gl.StencilTest);
        Gl.StencilMask(255);
        Gl.StencilOp(Gl.Keep, Gl.Keep, Gl.Replace);
        Gl.StencilFuncSeparate(Gl.Front, Gl.Always, 1, 255);
        Gl.StencilFuncSeparate(Gl.Back, Gl.Always, 0, 255);
    }

    public void Dispose()
    {
        foreach (ShaderProgram program in programs.Values) program.Dispose();
    }

    void Set(ShaderProgram.Input input, UniformValue value)
    {
        Vector4 numbers = value.Numbers;
        if (input.Kind == Gl.Float) Gl.Uniform1fv(input.Location, 1, &numbers);
        else if (input.Kind == Gl.FloatVec4) Gl.Uniform4fv(input.Location, 1, &numbers);
        else
        {
            // Find it before choosing its place: a texture that has changed is sent to the card by way of place 0.
            int texture = renderer.Find(value.Texture);
            Gl.ActiveTexture(Gl.Texture0 + input.Unit);
            Gl.BindTexture(Gl.Texture2DArray, texture);
            Gl.Uniform1i(input.Location, input.Unit);
        }
    }

    /// <summary>The picture's own opacity matters only where it becomes a texture.</summary>
    static void Mix(Blend blend)
    {
        (int source, int target) = blend switch
        {
            Blend.Add => (Gl.SrcAlpha, Gl.One),
            Blend.Multiply => (Gl.DstColor, 0),
            Blend.Light => (Gl.DstColor, Gl.One),
            Blend.Double => (Gl.DstColor, Gl.SrcColor),
            Blend.Replace => (Gl.SrcAlpha, 0),
            Blend.Over => (Gl.One, Gl.OneMinusSrcAlpha),
            _ => (Gl.SrcAlpha, Gl.OneMinusSrcAlpha),
        };
        Gl.BlendFuncSeparate(source, target, Gl.One, blend == Blend.Replace ? 0 : Gl.OneMinusSrcAlpha);
    }
}
