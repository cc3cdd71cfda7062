namespace VessarkQV.Game;

/// <summary>One large picture as the ground. It covers the board and all that the camera sees, with a little more on each side.</summary>
sealed class GroundPlate
{
    /// <summary>In cells.</summary>
    const float Bleed = 1;

    readonly BoardSite site;
    readonly Vector2 board;
    readonly SpriteView plate;

    public GroundPlate(BoardSite site, Sprite picture)
    {
        this.site = site;
        board = new Vector2(site.Sim.Cfg.gridCols, site.Sim.Cfg.gridRows * site.CellRatio);
        plate = site.PlaceOnGround("GroundPlate", picture, BoardOrder.GroundPlate);
        plate.Node.Position = new Vector3(board / 2, 0);
        Fit();
    }

    public void Fit()
    {
        LayoutResult layout = site.Game.Layout;
        (int width, int height) = QVGame.EffectiveScreen;
        double above = layout.BoardYpx - layout.HudPx, below = height - layout.TrayPx - layout.BoardYpx - layout.BoardHpx;
        // An experiment keeps room below the board, which then does not stand in the middle of its window.
        double windowHeight = layout.BoardHpx + 2 * Math.Max(above, below);
        Vector2 window = new Vector2(width, (float)windowHeight) / site.Game.ScreenPixelsPerWorldUnit;
        Vector2 scale = (Vector2.Max(window, board) + new Vector2(2 * Bleed)) / plate.Sprite!.Bounds.Size;
        plate.Node.Scale = new Vector2(Math.Max(scale.X, scale.Y));
    }
}
