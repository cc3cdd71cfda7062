namespace VessarkQV.Game;

/// <summary>
/// Shows the map between the editor's tools: all of it, until its author moves it. From then on it shows the same cells in a window of any
/// size.
/// </summary>
sealed class EditorCamera(QVGame game)
{
    readonly Written<(float, Vector2)> place = new();

    /// <summary>The cells that the author has moved into sight; null: the whole board.</summary>
    Rect? chosen;

    int Cols => game.Sim.Cfg.gridCols;
    int Rows => game.Sim.Cfg.gridRows;

    /// <summary>A battle may go on below the editor.</summary>
    Vector3 Shake => new(game.ShakeOffset, 0);

    public void ShowWhole()
    {
        chosen = null;
        Show();
    }

    /// <summary>After a change of the screen or of the board.</summary>
    public void Show()
    {
        game.SetEditorFraming(true);
        Rect free = EditorPanel.FreePixels, cells = chosen ?? new Rect(0, 0, Cols, Rows);
        game.SetZoom((float)Math.Min(free.Width / (cells.Width * game.Layout.CellWpx), free.Height / (cells.Height * game.Layout.CellHpx)));
        Vector3 middle = QVGame.Cam.ToScreen(game.WorldFromGrid(cells.Center.X, cells.Center.Y) + Shake);
        game.PanBy((middle.X - free.Center.X) / game.ScreenPixelsPerWorldUnit, (middle.Y - free.Center.Y) / game.ScreenPixelsPerWorldUnit);
        game.ReleasePan();
        place.Changes((game.Zoom, game.Pan));
    }

    /// <summary>Once a frame, after all that moves the map.</summary>
    public void Follow()
    {
        if (place.Changes((game.Zoom, game.Pan))) chosen = Seen();
    }

    Rect Seen()
    {
        Rect free = EditorPanel.FreePixels;
        Vector3 middle = QVGame.Cam.ToWorld(new Vector3(free.Center, 0)) - Shake;
        float width = free.Width / (float)game.Layout.CellWpx / game.Zoom, height = free.Height / (float)game.Layout.CellHpx / game.Zoom;
        return new Rect(middle.X - width / 2, Rows - middle.Y / (float)game.CellRatio - height / 2, width, height);
    }
}
