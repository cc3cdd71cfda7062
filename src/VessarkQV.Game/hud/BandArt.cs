namespace VessarkQV.Game;

/// <summary>
/// A painted band across the whole screen, at any height: its caps keep their shape, the middle between them repeats, every second piece
/// mirrored so that the pattern goes on.
/// </summary>
sealed class BandArt : Element
{
    const int MostPieces = 32;

    readonly Sprite left, middle, right;
    readonly Element tiles = new() { Name = "BandArtTiles", TakesPointer = false, Pin = Pin.Whole() };

    /// <param name="leftCap">In pixels of the picture, as is <paramref name="rightCap"/>.</param>
    public BandArt(string name, string asset, int leftCap, int rightCap)
    {
        Name = name;
        TakesPointer = false;
        Texture art = Art.Ui(asset).Texture;
        int rest = art.Width - leftCap - rightCap;
        if (rest <= 0)
            throw new InvalidOperationException($"{asset}: end caps ({leftCap}+{rightCap}) do not leave a middle in {art.Width}px");
        left = Cut(0, leftCap);
        middle = Cut(leftCap, rest);
        right = Cut(leftCap + rest, rightCap);
        Children = [tiles];

        Sprite Cut(int x, int width) => new(art, new Rect(x, 0, width, art.Height), new Vector2(0.5f));
    }

    /// <param name="height">The height of the art without its extensions above and below, which lie behind notches.</param>
    public void RebuildBandArt(float height, float extendTop, float extendBottom)
    {
        if (height <= 0) return;
        tiles.Pin = Pin.Whole(new(Top: -extendTop, Bottom: -extendBottom));
        tiles.Clear();

        float scale = height / left.Pixels.Height, from = left.Pixels.Width * scale, to = PanelSpace.Width - right.Pixels.Width * scale;
        float span = Math.Max(0, to - from);
        int count = ChooseBandMirrorCount(span, middle.Pixels.Width * scale);
        Lay(left, 0, from);
        for (int i = 0; i < count; i++) Lay(middle, from + i * span / count, span / count, mirrored: i % 2 == 1);
        Lay(right, to, PanelSpace.Width - to);
    }

    /// <summary>How many middle pieces fill a span with the least distortion: one, or pairs of a plain and a mirrored one.</summary>
    public static int ChooseBandMirrorCount(float span, float naturalWidth)
    {
        if (span <= 0 || naturalWidth <= 0) return 1;
        int best = 1;
        for (int count = 2; count <= MostPieces; count += 2)
            if (Distortion(count) < Distortion(best)) best = count;
        return best;

        float Distortion(int count) => MathF.Abs(MathF.Log(span / (count * naturalWidth)));
    }

    void Lay(Sprite piece, float x, float width, bool mirrored = false) =>
        tiles.Add(new Picture(mirrored ? "BandPieceMirrored" : "BandPiece", piece)
        {
            Pin = Pin.Part(0, 0, 0, 1, new(Left: x, Right: -x - width)),
            Style = { Scale = mirrored ? new(-1, 1) : null },
        });
}
