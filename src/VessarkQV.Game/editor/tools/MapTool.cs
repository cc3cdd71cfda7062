namespace VessarkQV.Game;

/// <summary>A tool for the map. It acts on cells, and says why it refuses one.</summary>
abstract class MapTool(EditedMap map, string caption, Color swatch)
{
    protected EditedMap Map => map;
    public string Caption => caption;
    public Color Swatch => swatch;

    /// <summary>How it is used; null: like any brush.</summary>
    public virtual string? Hint => null;

    public abstract void Press(int x, int y);

    /// <summary>Called for each further cell that the pointer comes to until it is released.</summary>
    public virtual void Drag(int x, int y) { }
}
