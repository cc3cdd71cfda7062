namespace VessarkObrent.Game;

/// <summary>Finds out which cell of the board a finger has just come down on.</summary>
static class BoardTaps
{
    /// <summary>True: the board was pressed in this frame, and nothing lies over it there.</summary>
    /// <param name="cell">Null: beside the city.</param>
    public static bool Next(Sim2 city, out (int X, int Y)? cell)
    {
        cell = null;
        if (!Input.MouseDown() || IsPointerOverUi) return false;
        cell = CellFromScreen(city, Input.Mouse);
        return true;
    }

    static (int X, int Y)? CellFromScreen(Sim2 city, Vector2 pixel)
    {
        Vector3 place = Scene.Camera.ToWorld(new Vector3(pixel, 0));
        int x = (int)MathF.Floor(place.X), y = (int)MathF.Floor(city.Rows - place.Y);
        return city.InBounds(x, y) ? (x, y) : null;
    }

    /// <summary>While fingers are on the screen, one on a button keeps the others off the board.</summary>
    static bool IsPointerOverUi
    {
        get
        {
            foreach (Touch touch in Input.Touches)
                if (Ui.Under(touch.Id) != null || Gui.Covers(touch.Position)) return true;
            return Input.Touches.IsEmpty && (Ui.Under(0) != null || Gui.Covers(Input.Mouse));
        }
    }
}
