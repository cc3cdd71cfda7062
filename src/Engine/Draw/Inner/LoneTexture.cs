namespace Engine;

/// <summary>A texture that has its place on the graphics card for itself: it may repeat, and its edges are at 0 and 1.</summary>
sealed unsafe class LoneTexture(Renderer renderer) : IDisposable
{
    int name, version = -1;

    public Renderer Renderer => renderer;

    /// <summary>Its name on the graphics card, after bringing its newest pixels there.</summary>
    public int Find(Texture texture)
    {
        if (version == texture.Version) return name;
        if (version >= 0) Renderer.Repaints++;
        version = texture.Version;
        if (name == 0) fixed (int* made = &name) Gl.GenTextures(1, made);
        int filter = texture.Smooth ? Gl.Linear : Gl.Nearest, edge = texture.Repeat ? Gl.Repeat : Gl.ClampToEdge;
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.Texture2DArray, name);
        fixed (uint* data = texture.Texels())
            Gl.TexImage3D(Gl.Texture2DArray, 0, Gl.Rgba8, texture.Width, texture.Height, 1, 0, Gl.Rgba, Gl.UnsignedByte, data);
        Gl.TexParameteri(Gl.Texture2DArray, Gl.MinFilter, filter);
        Gl.TexParameteri(Gl.Texture2DArray, Gl.MagFilter, filter);
        Gl.TexParameteri(Gl.Texture2DArray, Gl.WrapS, edge);
        Gl.TexParameteri(Gl.Texture2DArray, Gl.WrapT, edge);
        return name;
    }

    public void Dispose()
    {
        // The card may give its name to another one.
        Renderer.Repaints++;
        // When an earlier window closed, the textures on its graphics context were freed with it.
        if (renderer == Renderer.Current) fixed (int* made = &name) Gl.DeleteTextures(1, made);
    }
}
