namespace VessarkObrent.Game;

// Where the board lies on the screen.
public static partial class ObrentLayoutB
{
    /// <summary>Shows the board in the box that the layout has for it. False: there is none, and the camera stays as it is.</summary>
    public static bool TryFitCamera(Camera camera, int cols, int rows)
    {
        if (!Active || cols < 1 || rows < 1 || SlotRect("board") is not { } box) return false;
        (camera.Size, Vector2 at) = ComputeCameraFit(Screen.Width, Screen.Height, RefW, box, cols, rows);
        camera.Position = new Vector3(at, -10);
        return true;
    }

    /// <summary>The middle of the grid lands on the middle of the box, and one side of it fills the box.</summary>
    public static (float Size, Vector2 At) ComputeCameraFit(float screenW, float screenH, float refW, Rect board, int cols, int rows)
    {
        float k = screenW / Math.Max(refW, 1);
        float perCell = Math.Max(0.0001f, Math.Min(Math.Max(k * board.Width, 1) / cols, Math.Max(k * board.Height, 1) / rows));
        Vector2 middle = k * board.Center;
        return (screenH / perCell / 2, new Vector2(
            cols / 2f - (middle.X - screenW / 2) / perCell,
            rows / 2f - (screenH / 2 - middle.Y) / perCell));
    }

    public static float WorldUnitsPerCanvasPx(int cols, int rows)
    {
        if (cols < 1 || rows < 1 || SlotRect("board") is not { } box) return 0.05f;
        return Math.Max(cols / Math.Max(box.Width, 1), rows / Math.Max(box.Height, 1));
    }

    /// <summary>How wide the lines between cells are, in cells: as wide as the box's own outline.</summary>
    public static float BoardStrokeWorld(int cols, int rows)
    {
        float stroke = Slot("board") is { strokePx: > 0 and var told } ? told : 2;
        return Math.Clamp(stroke * WorldUnitsPerCanvasPx(cols, rows), 0.02f, 0.15f);
    }

    /// <summary>The same for the rails round the board.</summary>
    public static float BoardRailWorld(int cols, int rows) => Math.Clamp(3 * BoardStrokeWorld(cols, rows), 0.12f, 0.5f);
}
