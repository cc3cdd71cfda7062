using static VessarkQV.Core.QVSceneWipeMotion;

namespace VessarkQV.Game;

/// <summary>Covers the screen with diamonds, changes what lies behind them, and uncovers it.</summary>
public sealed class QVSceneWipe : Component
{
    enum Phase { Idle, Closing, Hold, Opening }

    const string ArtRoot = "VessarkQVArt/UI/Transition/diamond_";

    static readonly string[] variants = ["meander", "laurel", "aquila", "scroll"];
    static readonly Color cobalt = new(30 / 255f, 58 / 255f, 138 / 255f);

    readonly Element layer;
    readonly List<Tile> tiles = [];

    /// <summary>The size of the layer that the tiles were built for.</summary>
    Vector2 builtFor;
    Phase phase;

    /// <summary>Seconds of the phase so far, and of one sweep.</summary>
    float elapsed, sweepSeconds;
    Action? pending;

    /// <param name="layer">Above everything else.</param>
    public QVSceneWipe(Element layer)
    {
        ArgumentNullException.ThrowIfNull(layer);
        this.layer = layer;
        layer.Shown = false;
        layer.TakesPointer = false;
        layer.Style.Clip = true;
    }

    /// <summary>"nowipe=1" in the page address: every change is seen at once.</summary>
    public static bool IsDisabled(string? url) => QVUrl.GetParam(url, "nowipe") == "1";

    public bool Busy => phase != Phase.Idle;

    /// <summary>Length of a whole wipe, on a screen of the size that was covered last.</summary>
    public float TotalSeconds => 2 * sweepSeconds + HoldSeconds;

    /// <param name="swap">Runs once, while the screen is covered; at once, if a wipe is already running.</param>
    public void Play(Action swap)
    {
        if (Busy || !Build())
        {
            swap();
            return;
        }
        pending = swap;
        Enter(Phase.Closing);
        layer.Shown = true;
        layer.TakesPointer = true;
        layer.ToFront();
        Pose(0, closing: true);
    }

    protected override void Frame()
    {
        if (!Busy) return;
        elapsed += Clock.Delta;
        switch (phase)
        {
            case Phase.Closing:
                Pose(Math.Min(elapsed, sweepSeconds), closing: true);
                if (elapsed < sweepSeconds) break;
                RunPending();
                Enter(Phase.Hold);
                break;
            case Phase.Hold:
                if (elapsed >= HoldSeconds) Enter(Phase.Opening);
                break;
            case Phase.Opening:
                Pose(elapsed, closing: false);
                if (elapsed < sweepSeconds) break;
                Enter(Phase.Idle);
                layer.Shown = false;
                layer.TakesPointer = false;
                break;
        }
    }

    void Enter(Phase next)
    {
        phase = next;
        elapsed = 0;
    }

    void Pose(float seconds, bool closing)
    {
        foreach (Tile tile in tiles) tile.Pose(seconds, closing);
    }

    /// <summary>An error is only logged, since the cover has to open again, unless it puts a page in place of the game.</summary>
    void RunPending()
    {
        Action? swap = pending;
        pending = null;
        try
        {
            swap?.Invoke();
        }
        catch (Exception error) when (error is not BrokenDataException)
        {
            Log.Error($"[QVSceneWipe] {error.Message}", error);
        }
    }

    /// <summary>Once for each size of the screen. False: there is nothing to cover yet.</summary>
    bool Build()
    {
        Vector2 size = layer.Box.Size;
        if (Math.Min(size.X, size.Y) <= 1) size = layer.Panel?.Size ?? default; // Not laid out yet.
        if (!(Math.Min(size.X, size.Y) > 1)) return false;
        if (size == builtFor) return true;

        builtFor = size;
        foreach (Tile tile in tiles) tile.Destroy();
        tiles.Clear();
        float pitch = Pitch(size.X);
        int lastRow = LastRow(size.Y, pitch), lastColumn = LastColumn(size.X, pitch);
        for (int row = 0; row <= lastRow; row++)
            for (int column = 0; column <= lastColumn; column++)
                if (HasTile(column, row)) tiles.Add(new Tile(column, row, pitch));
        layer.Add([.. tiles]);
        sweepSeconds = SweepSeconds(lastColumn + lastRow);
        return true;
    }

    /// <summary>A diamond with a picture that fills its square; without one, a plain square that stands on its corner.</summary>
    sealed class Tile : Element
    {
        readonly int diagonal;
        readonly float restAngle;

        public Tile(int column, int row, float pitch)
        {
            Name = $"wipe_{column}_{row}";
            TakesPointer = false;
            diagonal = Diagonal(column, row);
            Sprite? art = Assets.Load<Sprite>(ArtRoot + variants[VariantFor(column, row, variants.Length)]);
            float side = pitch * (art != null ? 2 : MathF.Sqrt(2));
            Pin = Pin.FromTop(column * pitch - side / 2, row * pitch - side / 2, side, side);
            Style.Sprite = art;
            Style.Fit = Fit.Inside;
            if (art == null)
            {
                restAngle = 45;
                Style.Fill = cobalt;
            }
        }

        public void Pose(float elapsed, bool closing)
        {
            Style.Scale = new Vector2(TileScale(elapsed, diagonal, closing));
            Style.Turn = restAngle + TileSpin(elapsed, diagonal, closing);
        }
    }
}
