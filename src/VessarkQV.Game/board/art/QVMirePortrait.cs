namespace VessarkQV.Game;

/// <summary>One cell of moving mud as a picture, for screens that show the mud pit. Dispose of it after use.</summary>
public sealed class QVMirePortrait : IDisposable
{
    const int Size = 256;
    const string ShaderPath = "Shaders/VessarkQVMire";

    static readonly Uniform mireTime = new("_MireTime");

    /// <summary>The cell and a little around it.</summary>
    static readonly Rect view = new(-0.72f, -0.72f, 1.44f, 1.44f);

    readonly Mesh mesh = new();
    readonly Texture picture = new(Size, Size, "Mire portrait");

    /// <summary>Null without its shader.</summary>
    readonly Material? material;
    readonly bool isDrawn;

    public QVMirePortrait()
    {
        MireQuads mud = new();
        for (int x = -1; x <= 0; x++)
            for (int y = -1; y <= 0; y++)
                mud.Add(new Vector2(x, y + 1), new Vector2(x + 1, y), MudIn(x, y));
        mud.Write(mesh);
        if (Assets.Load<Shader>(ShaderPath) is { } shader) material = new Material(shader, "Mire portrait") { Blend = Blend.Replace };
        Render(0);
        // Nothing is drawn without a graphics card. The middle of the mud is never transparent.
        isDrawn = picture.Read()[(Size / 2 * Size + Size / 2) * 4 + 3] > 0;
    }

    /// <summary>The mud at rest, the same for all.</summary>
    public static Sprite Still => still ?? MakeStill();
    static Sprite? still;

    public float Phase { get; set; }

    /// <summary>A drawn patch where no mud can be rendered.</summary>
    public Texture Texture => isDrawn ? picture : QVSpriteMap.MirePatchSprite.Texture;

    /// <summary>Ignores steps that are negative or not finite.</summary>
    public void Render(float dt)
    {
        if (!(dt >= 0 && float.IsFinite(dt)) || material == null) return;
        Phase += dt;
        material.Values.Set(mireTime, Phase);
        picture.Draw(view, mesh, material);
    }

    public void Dispose()
    {
        picture.Destroy();
        mesh.Destroy();
        material?.Destroy();
    }

    /// <summary>Which corner of a piece the muddy cell is: the pieces lie round it.</summary>
    static int MudIn(int x, int y) => (x, y) switch
    {
        (0, -1) => QVDualGrid.CornerTopLeft,
        (-1, -1) => QVDualGrid.CornerTopRight,
        (0, 0) => QVDualGrid.CornerBottomLeft,
        _ => QVDualGrid.CornerBottomRight,
    };

    static Sprite MakeStill()
    {
        QVMirePortrait portrait = new();
        if (portrait.isDrawn)
            return still = new Sprite(portrait.picture, new Rect(0, 0, Size, Size), new Vector2(0.5f), Size, "Battle mire portrait");
        portrait.Dispose();
        return QVSpriteMap.MirePatchSprite;
    }
}
