namespace VessarkObrent.Game;

/// <summary>Shows the whole board in the room that the HUD leaves, whatever the window's shape.</summary>
sealed class CityCamera
{
    /// <summary>What the HUD covers above and below, in the units of its canvas.</summary>
    const float TopBand = 180, BottomBand = 300;

    /// <summary>Cells beside the board, for its frame and some of the land; and above and below it, for the frame alone.</summary>
    const float Margin = 2.3f, Frame = 1;

    (int Width, int Height, int Cols, int Rows) fitted;

    /// <summary>Fits again when the window or the city has another size.</summary>
    public void Follow(Sim2 city)
    {
        if (fitted != (Screen.Width, Screen.Height, city.Cols, city.Rows)) Fit(city);
    }

    public void Fit(Sim2 city)
    {
        (int cols, int rows) = (city.Cols, city.Rows);
        fitted = (Screen.Width, Screen.Height, cols, rows);
        Camera camera = Scene.Camera;
        if (ObrentLayoutB.TryFitCamera(camera, cols, rows)) return;

        // Both bands as shares of the screen's height.
        float top = TopBand * HudScale / Screen.Height, bottom = BottomBand * HudScale / Screen.Height;
        float height = Math.Max((rows + Frame) / (1 - top - bottom), (cols + Margin) / camera.Aspect);
        camera.Size = height / 2;
        camera.Position = new Vector3(cols / 2f, rows / 2f + (top - bottom) * height / 2, -10);
    }

    /// <summary>Pixels for a unit of the portrait canvas, which is 1080 × 1920 and always seen whole.</summary>
    static float HudScale => Math.Min(Screen.Width / 1080f, Screen.Height / 1920f);
}
