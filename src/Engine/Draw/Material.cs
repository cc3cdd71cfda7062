namespace Engine;

/// <summary>How a picture mixes with what is there already.</summary>
public enum Blend
{
    Alpha, Add, Multiply,

    /// <summary>Brightens what is there by as much: colours come back at night, and ink stays black.</summary>
    Light,

    /// <summary>Twice the product: half grey leaves everything as it is, so one picture can darken here and lighten there.</summary>
    Double,
    Replace,

    /// <summary>Like <see cref="Alpha"/>, for colours that come times their opacity.</summary>
    Over,
}

/// <summary>A shader with its values. Views that share one are drawn together.</summary>
public sealed class Material : Thing
{
    /// <summary>Sorts between the order and z of the views.</summary>
    public const int UsualQueue = 3000;

    public string Name;
    public Shader Shader { get; }
    public Uniforms Values { get; } = new();

    /// <summary>What meshes show. Sprites bring their own.</summary>
    public Texture? Texture;
    public Blend Blend;
    public int Queue = UsualQueue;

    /// <summary>The material of all views that were given none.</summary>
    public static Material Default { get; } = new(Shader.Default, "Default");

    public Material(Shader shader, string name = "")
    {
        Shader = shader;
        Name = name;
        Blend = shader.Blend;
        // Asking compiles the shader now, while the game builds its scene, and not when rain begins in the middle of a battle.
        _ = shader.Works;
    }

    public Material(Material copy) : this(copy.Shader, copy.Name)
    {
        Texture = copy.Texture;
        Blend = copy.Blend;
        Queue = copy.Queue;
        copy.Values.CopyTo(Values);
    }
}
