namespace Engine.Tests;

/// <summary>A screen of 4 × 4 pixels, a world unit each, with the origin in the middle. Each test has its own.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public abstract class SmallScreen : IDisposable
{
    /// <summary>A picture file: red and green above blue and white.</summary>
    const string Tile = "iVBORw0KGgoAAAANSUhEUgAAAAIAAAACCAIAAAD91JpzAAAAEklEQVR42mP4z8DAAMIM/4EAAB/uBfvxq7p3AAAAAElFTkSuQmCC";

    protected static readonly Color red = new(1, 0, 0), green = new(0, 1, 0), blue = new(0, 0, 1);

    protected readonly Headless game = new(4, 4, graphics: true);
    protected readonly Sprite tile = new(Texture.Decode(Convert.FromBase64String(Tile))!, new Rect(0, 0, 2, 2), pivot: default, perUnit: 1);

    protected SmallScreen() => Scene.Camera.Size = 2;

    public void Dispose()
    {
        game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected SpriteView Show(Sprite sprite, int order = 0, float z = 0)
    {
        SpriteView view = new Node("view", game.Root) { Position = new Vector3(0, 0, z) }.Add<SpriteView>();
        view.Sprite = sprite;
        view.Order = order;
        return view;
    }

    protected static Sprite Dot(Color color)
    {
        Texture texture = new(1, 1);
        texture.Write([color]);
        return new Sprite(texture, new Rect(0, 0, 1, 1), default, perUnit: 1);
    }

    /// <summary>A letter for each pixel, the top row first.</summary>
    protected string Seen()
    {
        game.Step();
        byte[] pixels = Texture.Decode(game.Capture())!.Read();
        char[][] rows = [.. Enumerable.Range(0, 16).Select(i => Letter(pixels.AsSpan((3 - i / 4) * 16 + i % 4 * 4, 3))).Chunk(4)];
        return string.Join(' ', rows.Select(row => new string(row)));
    }

    static char Letter(ReadOnlySpan<byte> color) => color switch
    {
        [0, 0, 0] => '.',
        [255, 0, 0] => 'r',
        [0, 255, 0] => 'g',
        [0, 0, 255] => 'b',
        [255, 255, 255] => 'w',
        _ => '?',
    };
}
