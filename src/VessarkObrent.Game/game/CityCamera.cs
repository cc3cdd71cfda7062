namespace VessarkObrent.Game;

/// <summary>Shows the whole board in the room that the HUD leaves, whatever the window's shape.</summary>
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

    (int Width, int Height, int Cols, int Rows) fitted;

    /// <summary>Fits again when the window or the city has another size.</summary>
    public void Follow(Sim2 city)
    {
        if (fitted != (Screen.Width, Screen.Height, city.Cols, city.Rows)) Fit(city);
    }

    public void Fit(Sim2 city)
    {
        int cols = city.Cols, rows = city.Rows;
        fitted = (Screen.Width, Screen.Height, cols, rows);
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
