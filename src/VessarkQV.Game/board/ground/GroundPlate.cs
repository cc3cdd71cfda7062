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
        float aspect = QVGame.EffectiveAspect, height = 2 * QVGame.Cam.Size;
        var window = new Vector2(height * aspect * QVBoardMetrics.BoardWindowWidthFraction,
            height * QVBoardMetrics.BoardWindowHeightFraction(aspect) + StripBelow());
        Vector2 scale = (Vector2.Max(window, board) + new Vector2(2 * Bleed)) / plate.Sprite!.Bounds.Size;
        plate.Node.Scale = new Vector2(Math.Max(scale.X, scale.Y));
    }

    /// <summary>An experiment keeps room below the board, which then does not stand in the middle of its window. World units.</summary>
    float StripBelow()
    {
        LayoutResult layout = site.Game.Layout;
        double above = layout.BoardYpx - layout.HudPx, below = QVGame.EffectiveScreen.Height - layout.TrayPx - layout.BoardYpx - layout.BoardHpx;
        return (float)Math.Max(0, below - above) / site.Game.ScreenPixelsPerWorldUnit;
    }
}
