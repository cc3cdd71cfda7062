namespace VessarkQV.Game;

/// <summary>What the pointer does on the board: it uses the tool that is held, moves the goal, or moves the map.</summary>
sealed class EditorHand(QVGame game, QVUI hud, Toolbox tools, MapHistory history)
{
    const int MiddleButton = 2, NoButton = -1;

    /// <summary>A quick hand passes several cells in a frame, and draws on all of them.</summary>
    const float StepsPerCell = 4;

    /// <summary>The tool that draws since the press; null: none does.</summary>
    MapTool? stroke;
    (int X, int Y) lastCell;

    /// <summary>The button that moves the map.</summary>
    int panButton = NoButton;

    /// <summary>Where the pointer was a frame ago.</summary>
    Vector2 last;

    /// <summary>Once a frame.</summary>
    public void Follow()
    {
        if (game.TickCameraGestures()) LetGo();
        else if (Input.Touches.Length == 0 && Input.MouseDown(MiddleButton)) Press(Input.Mouse, MiddleButton);
        else if (Input.MouseDown()) Press(Input.Mouse, 0);
        else if (stroke == null && panButton == NoButton) return;
        else
        {
            Move(Input.Mouse);
            if (!Input.MouseHeld(Math.Max(panButton, 0))) Release();
        }
    }

    public void Press(Vector2 pixel, int button)
    {
        LetGo();
        if (hud.IsPointerOverInteractiveUi(pixel) || Gui.Covers(pixel)) return;
        if (button == MiddleButton)
        {
            BeginPan(pixel, button);
            return;
        }
        (int X, int Y) cell = game.CellFromScreen(pixel);
        if (cell.X < 0) return;
        if ((tools.Held ?? tools.GoalAt(cell.X, cell.Y)) is not { } tool)
        {
            BeginPan(pixel, button);
            return;
        }
        stroke = tool;
        lastCell = cell;
        last = pixel;
        history.Begin();
        tool.Press(cell.X, cell.Y);
    }

    public void BeginPan(Vector2 pixel, int button)
    {
        panButton = button;
        last = pixel;
    }

    public void Move(Vector2 pixel)
    {
        Vector2 from = last, way = (pixel - from) / game.ScreenPixelsPerWorldUnit;
        last = pixel;
        if (panButton != NoButton) game.PanBy(-way.X, -way.Y);
        float steps = MathF.Ceiling(way.Length() * StepsPerCell);
        for (int i = 1; i <= steps; i++) Draw(game.CellFromScreen(Vector2.Lerp(from, pixel, i / steps)));
    }

    void Draw((int X, int Y) cell)
    {
        if (stroke == null || cell.X < 0 || cell == lastCell) return;
        // Over a corner no enemy walks, and no ship sails.
        if (Math.Abs(cell.X - lastCell.X) == 1 && Math.Abs(cell.Y - lastCell.Y) == 1) Draw((cell.X, lastCell.Y));
        lastCell = cell;
        // An undo during the stroke has closed its edit.
        history.Begin();
        stroke.Drag(cell.X, cell.Y);
    }

    public void Release()
    {
        if (stroke != null) history.End();
        LetGo();
    }

    /// <summary>Stops drawing and moving. What was drawn stays, and the edit is still open: two fingers may only interrupt it.</summary>
    void LetGo()
    {
        stroke = null;
        if (panButton != NoButton) game.ReleasePan();
        panButton = NoButton;
    }
}
