namespace VessarkObrent.Game;

/// <summary>
/// Shows the whole board in the room that the HUD leaves, whatever the window's shape. When the board has grown, it draws back from what it
/// showed before.
/// </summary>
sealed class CityCamera
{
    /// <summary>What the HUD covers above and below, in the units of its canvas.</summary>
    const float TopBand = 180, BottomBand = 300;

    /// <summary>Likewise for a board that needs all the room: its frame may lie under the edges of the HUD.</summary>
    const float TopEdge = 174, BottomEdge = 294;

    /// <summary>Likewise in a wide window, where the gauges stand beside the board.</summary>
    const float TopGap = 14, BottomTray = 180;

    /// <summary>Units of the canvas from which on a window is wide.</summary>
    const float WideWidth = 2540;

    /// <summary>Cells beside the board, for its frame and some of the land; and for the frame alone.</summary>
    const float Margin = 2.3f, Frame = 1;

    /// <summary>A board of up to so many columns is shown with some land round it.</summary>
    const int SmallBoard = 12;

    const float DrawBackSeconds = 1.6f;

    /// <summary>From a view of the board before it grew, 0, to one of the whole board, 1.</summary>
    readonly Slide drawBack = new(DrawBackSeconds, on: true);

    (int Width, int Height, int Cols, int Rows) fitted;

    /// <summary>Half the height that is seen, and the middle; the near one counts from the senate, with which the city moves.</summary>
    (float Size, Vector3 Middle) near, whole;

    /// <summary>Fits again when the window or the city has another size.</summary>
    public void Tick(Sim2 city, float dt)
    {
        if (fitted != (Screen.Width, Screen.Height, city.Cols, city.Rows)) Fit(city);
        if (drawBack.Advance(dt)) Show(city);
    }

    public void Fit(Sim2 city)
    {
        bool grows = fitted.Cols > 0 && city.Cols > fitted.Cols;
        fitted = (Screen.Width, Screen.Height, city.Cols, city.Rows);
        FitWhole(city.Cols, city.Rows);
        whole = (Scene.Camera.Size, Scene.Camera.Position);
        drawBack.Go(!grows, atOnce: true);
        if (grows) drawBack.Go(true);
        else near = (whole.Size, whole.Middle - Senate(city));
        Show(city);
    }

    void Show(Sim2 city)
    {
        float way = Ease.Smooth(drawBack.Value);
        Scene.Camera.Size = float.Lerp(near.Size, whole.Size, way);
        Scene.Camera.Position = Vector3.Lerp(near.Middle + Senate(city), whole.Middle, way);
    }

    static Vector3 Senate(Sim2 city) =>
        city.FindSenate() is { } senate ? new Vector3((float)senate.CenterX, (float)(city.Rows - senate.CenterY), 0) : default;

    static void FitWhole(int cols, int rows)
    {
        Camera camera = Scene.Camera;
        if (ObrentLayoutB.TryFitCamera(camera, cols, rows)) return;

        bool small = cols <= SmallBoard;
        (float above, float below) = IsWide ? (TopGap, BottomTray) : small ? (TopBand, BottomBand) : (TopEdge, BottomEdge);
        // Both bands as shares of the screen's height.
        float top = above * HudScale / Screen.Height, bottom = below * HudScale / Screen.Height;
        float framedRows = small || IsWide ? rows + Frame : rows;
        float height = Math.Max(framedRows / (1 - top - bottom), (cols + (small ? Margin : Frame)) / camera.Aspect);
        camera.Size = height / 2;
        camera.Position = new Vector3(cols / 2f, rows / 2f + (top - bottom) * height / 2, -10);
    }

    /// <summary>The window has room for the gauges beside the board.</summary>
    public static bool IsWide => Screen.Width >= WideWidth * HudScale;

    /// <summary>Pixels for a unit of the portrait canvas, which is 1080 × 1920 and always seen whole.</summary>
    static float HudScale => Math.Min(Screen.Width / 1080f, Screen.Height / 1920f);
}
