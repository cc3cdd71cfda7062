using SkiaSharp;

namespace Engine;

/// <summary>A picture, its first row at the bottom. Games write and read plain colours; inside they are premultiplied.</summary>
public sealed partial class Texture : Thing
{
    /// <summary>The most that a file may hold: 256 MB once unpacked. A file of 2 KB may claim five times as many.</summary>
    const long MostPixels = 8192 * 8192;

    /// <summary>What a destroyed texture shows where it is still in use.</summary>
    static readonly SKImage nothing = Freeze(new SKBitmap(Format(1, 1)));

    /// <summary>Packed. Null: the pixels are not those of a file, or no longer.</summary>
    SKData? file;

    /// <summary>
    /// Files are decoded in the background: a folder of frames would hold up the game. The result is null when the file is damaged.
    /// </summary>
    Task<SKImage?>? reading;

    /// <summary>Null while nobody needs those of a file.</summary>
    SKImage? pixels;

    /// <summary>The same on the graphics card, for the user interface.</summary>
    (SKImage Picture, GRContext Card)? shown;
    Sprite? whole;

    public string Name = "";
    public int Width { get; }
    public int Height { get; }
    public bool Smooth { get; set { field = value; Version++; } } = true;
    public bool Repeat { get; set { field = value; Version++; } }

    /// <summary>Empty, that is transparent, until something is written.</summary>
    public Texture(int width, int height, string name = "") : this(Freeze(new SKBitmap(Format(width, height))), name) { }

    Texture(SKImage pixels, string name)
    {
        this.pixels = pixels;
        Width = pixels.Width;
        Height = pixels.Height;
        Name = name;
    }

    Texture(SKData file, SKImageInfo info, string name)
    {
        this.file = file;
        Width = info.Width;
        Height = info.Height;
        Name = name;
        reading = Task.Run(() => Unpack(file));
    }

    /// <summary>Null when the bytes are no picture, or one that is too large.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> png, string name = "")
    {
        SKData file = SKData.CreateCopy(png);
        using SKCodec? codec = SKCodec.Create(file);
        if (codec != null && (long)codec.Info.Width * codec.Info.Height <= MostPixels) return new Texture(file, codec.Info, name);
        file.Dispose();
        return null;
    }

    /// <summary>A white shape with soft edges, to be tinted where it is shown.</summary>
    /// <param name="inside">How far within the edge a point lies, in pixels. Points count from the middle of the picture.</param>
    /// <example>A disc: <c>Texture.Shape(96, at => 47 - at.Length())</c></example>
    public static Texture Shape(int size, Func<Vector2, float> inside)
    {
        Color[] colors = new Color[size * size];
        for (int i = 0; i < colors.Length; i++)
        {
            Vector2 at = new(i % size + 0.5f - size / 2f, i / size + 0.5f - size / 2f);
            colors[i] = Color.White with { A = Math.Clamp(inside(at) + 0.5f, 0, 1) };
        }
        Texture texture = new(size, size);
        texture.Write(colors);
        return texture;
    }

    /// <summary>All pixels, row by row from the bottom left.</summary>
    public void Write(ReadOnlySpan<Color> colors)
    {
        CheckCount(colors.Length, Width * Height, "colours");
        byte[] rgba = new byte[colors.Length * 4];
        for (int i = 0; i < colors.Length; i++)
        {
            Color c = colors[i];
            rgba[i * 4] = ToByte(c.R);
            rgba[i * 4 + 1] = ToByte(c.G);
            rgba[i * 4 + 2] = ToByte(c.B);
            rgba[i * 4 + 3] = ToByte(c.A);
        }
        Write(rgba);
    }

    /// <summary>All pixels as red, green, blue and opacity, row by row from the bottom left.</summary>
    public void Write(ReadOnlySpan<byte> rgba)
    {
        CheckCount(rgba.Length, Width * Height * 4, "bytes");
        SKBitmap next = new(Format(Width, Height));
        Span<byte> inside = next.GetPixelSpan();
        int row = Width * 4;
        for (int y = 0; y < Height; y++) Premultiply(rgba.Slice(y * row, row), inside.Slice((Height - 1 - y) * row, row));
        Replace(next);
    }

    /// <summary>What <see cref="Write(ReadOnlySpan{byte})"/> takes. Where a colour is nearly transparent, little of it is left.</summary>
    public byte[] Read()
    {
        using SKPixmap inside = Image.PeekPixels();
        byte[] rgba = new byte[Width * Height * 4];
        int row = Width * 4;
        for (int y = 0; y < Height; y++) Divide(inside.GetPixelSpan().Slice((Height - 1 - y) * row, row), rgba.AsSpan(y * row, row));
        return rgba;
    }

    /// <summary>Becomes a picture of the mesh alone, seen in that part of the world. Without a graphics card nothing happens.</summary>
    public void Draw(Rect world, Mesh mesh, Material material)
    {
        if (Renderer.Current is not { } renderer) return;
        SKBitmap next = new(Format(Width, Height));
        renderer.Paint(Width, Height, world, mesh, material, next.GetPixelSpan());
        Replace(next);
    }

    public override void Destroy()
    {
        if (Gone) return;
        base.Destroy();
        whole?.Destroy();
        Alone?.Dispose();
        Keep(nothing);
    }

    internal static Texture Paint(int width, int height, Action<SKCanvas> paint)
    {
        SKBitmap picture = new(Format(width, height));
        using (SKCanvas canvas = new(picture)) paint(canvas);
        return new Texture(Freeze(picture), "");
    }

    internal Sprite Whole => whole ??= new Sprite(this, new Rect(0, 0, Width, Height), new Vector2(0.5f), name: Name);

    /// <summary>Grows with every change of the picture, and so tells what shows it to paint again.</summary>
    internal int Version { get; private set; }

    /// <summary>On the graphics card, once a shader wanted all of it.</summary>
    internal LoneTexture? Alone;

    void Replace(SKBitmap next)
    {
        if (Gone)
        {
            next.Dispose();
            return;
        }
        Keep(Freeze(next));
    }

    void CheckCount(int given, int needed, string what)
    {
        if (given != needed)
            throw new ArgumentException($"texture \"{Name}\" is {Width} × {Height} and takes {needed} {what}, not {given}");
    }
}
