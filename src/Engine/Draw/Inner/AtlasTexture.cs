namespace Engine;

/// <summary>An atlas's pages on the graphics card, with copies at a half and a quarter of the size for sprites shown small.</summary>
sealed unsafe class AtlasTexture : IDisposable
{
    public const int Levels = 3;
    const int Spare = 2;

    readonly int size;

    public int Name { get; }

    /// <summary>How many pages it has room for.</summary>
    public int Pages { get; private set; }

    public AtlasTexture(int size, int pages)
    {
        this.size = size;
        int name;
        Gl.GenTextures(1, &name);
        Name = name;
        Bind();
        // Before memory is allotted: otherwise some drivers allot it for one level, and again for the others.
        Gl.TexParameteri(Gl.Texture2DArray, Gl.MaxLevel, Levels - 1);
        Gl.TexParameteri(Gl.Texture2DArray, Gl.MinFilter, Gl.LinearMipmapLinear);
        Gl.TexParameteri(Gl.Texture2DArray, Gl.MagFilter, Gl.Linear);
        Allot(pages);
    }

    /// <summary>
    /// Makes room for this many pages, and a few more: growing takes longer than a frame. The texture keeps its name on the graphics card,
    /// which sprites of this frame have noted already.
    /// </summary>
    public void Grow(int pages)
    {
        if (Pages == 0)
        {
            Allot(pages + Spare);
            return;
        }
        using AtlasTexture copy = new(size, Pages);
        copy.Take(this);
        Allot(pages + Spare);
        Take(copy);
    }

    /// <param name="texels">Overwritten with the smaller copies.</param>
    public void Write(int page, int x, int y, int width, int height, uint[] texels)
    {
        Bind();
        for (int level = 0; level < Levels; level++)
        {
            if (level > 0) Halve(texels, width >> level, height >> level);
            fixed (uint* data = texels)
                Gl.TexSubImage3D(Gl.Texture2DArray, level, x >> level, y >> level, page, width >> level, height >> level, 1,
                    Gl.Rgba, Gl.UnsignedByte, data);
        }
    }

    public void Dispose()
    {
        int name = Name;
        Gl.DeleteTextures(1, &name);
    }

    void Bind()
    {
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.Texture2DArray, Name);
    }

    /// <summary>What was there is lost.</summary>
    void Allot(int pages)
    {
        Bind();
        Pages = pages;
        for (int level = 0; level < Levels; level++)
            Gl.TexImage3D(Gl.Texture2DArray, level, Gl.Rgba8, size >> level, size >> level, pages, 0, Gl.Rgba, Gl.UnsignedByte, null);
    }

    /// <summary>Copies all pages that both have.</summary>
    void Take(AtlasTexture other)
    {
        int source;
        Gl.GenFramebuffers(1, &source);
        Gl.BindFramebuffer(Gl.ReadFramebuffer, source);
        Bind();
        for (int page = 0; page < Math.Min(Pages, other.Pages); page++)
            for (int level = 0; level < Levels; level++)
            {
                Gl.FramebufferTextureLayer(Gl.ReadFramebuffer, Gl.ColorAttachment0, other.Name, level, page);
                Gl.CopyTexSubImage3D(Gl.Texture2DArray, level, 0, 0, page, 0, 0, size >> level, size >> level);
            }
        Gl.DeleteFramebuffers(1, &source);
    }

    /// <summary>Each texel becomes the mean of four. The smaller picture takes the place of the larger one.</summary>
    static void Halve(uint[] texels, int width, int height)
    {
        // Two bytes of each at a time, with room between them for the sums.
        const uint mask = 0x00FF00FF, half = 0x00020002;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                int at = 4 * y * width + 2 * x;
                uint a = texels[at], b = texels[at + 1], c = texels[at + 2 * width], d = texels[at + 2 * width + 1];
                uint even = (a & mask) + (b & mask) + (c & mask) + (d & mask) + half;
                uint odd = (a >> 8 & mask) + (b >> 8 & mask) + (c >> 8 & mask) + (d >> 8 & mask) + half;
                texels[y * width + x] = even >> 2 & mask | (odd >> 2 & mask) << 8;
            }
    }
}
