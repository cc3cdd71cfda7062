namespace Engine;

/// <summary>What a shader does with the marks that tell where something stands in front.</summary>
enum Marks
{
    None,

    /// <summary>Sprites leave one where "_StencilRef" is not 0, and wipe it where it is.</summary>
    Leaves,

    /// <summary>Draws only where there is one.</summary>
    Needs,

    /// <summary>Draws only where there is none, and leaves one: where such sprites overlap, the first is seen.</summary>
    Claims,
}

/// <summary>A program for the graphics card. It is compiled for its first material, or when <see cref="Works"/> is read.</summary>
public sealed class Shader : Thing
{
    public string Name { get; }

    /// <summary>True without a graphics card: there nothing can go wrong.</summary>
    public bool Works => Renderer.Current?.Surfaces.Program(this).Works ?? true;

    /// <summary>Values for all shaders, such as the wind.</summary>
    public static Uniforms Shared { get; } = new();

    internal static Shader Default { get; } = new("Default", ShaderProgram.Source("sprite.frag"));

    internal readonly string Fragment;

    /// <summary>Moves the points of a picture: the text of a function "vec2 bend(vec2 point)".</summary>
    internal readonly string? Bend;

    // The rest is for shaders that draw sprites.

    internal Blend Blend { get; init; }
    internal Marks Marks { get; init; }

    /// <summary>
    /// Wants the sprite's whole texture, 0 to 1 in both directions, instead of its place on a page that it shares with others.
    /// </summary>
    internal bool WholeTexture { get; init; }

    internal Shader(string name, string fragment, string? bend = null)
    {
        Name = name;
        Fragment = fragment;
        Bend = bend;
    }
}
