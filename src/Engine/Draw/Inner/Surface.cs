namespace Engine;

/// <summary>The material, values and texture to draw something with. Neighbours in the order with equal ones share a draw call.</summary>
/// <param name="Texture">Its name on the graphics card.</param>
readonly record struct Surface(Material Material, int Texture)
{
    static readonly Uniform stencilRef = new("_StencilRef");

    /// <summary>See <see cref="Marks.Leaves"/>.</summary>
    public bool LeavesMark => Material.Shader.Marks == Marks.Leaves && Find(stencilRef.Number).Numbers.X != 0;

    /// <summary>Zeros when it was never set.</summary>
    public UniformValue Find(int number)
    {
        if (Material.Values.Find(number, out UniformValue value)) return value;
        Shader.Shared.Find(number, out value);
        return value;
    }
}
