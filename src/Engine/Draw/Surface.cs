namespace Engine;

/// <summary>With what something is drawn. Neighbours in the order that look alike share a draw call.</summary>
/// <param name="Own">The values of this one view; null: none.</param>
/// <param name="Texture">Its name on the graphics card.</param>
internal readonly record struct Surface(Material Material, Uniforms? Own, int Texture)
{
    static readonly Uniform stencilRef = new("_StencilRef");

    /// <summary>See <see cref="Marks.Leaves"/>.</summary>
    public bool LeavesMark => Material.Shader.Marks == Marks.Leaves && Find(stencilRef.Number).Numbers.X != 0;

    /// <summary>Zeros when nobody set it.</summary>
    public UniformValue Find(int number)
    {
        if (Own != null && Own.Find(number, out UniformValue value) || Material.Values.Find(number, out value)) return value;
        Shader.Shared.Find(number, out value);
        return value;
    }
}
