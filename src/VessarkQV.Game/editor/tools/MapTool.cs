namespace VessarkQV.Game;

/// <summary>What can be held over the map. It acts on cells; what it does not do, it says.</summary>
abstract class MapTool(EditedMap map, string caption, Color swatch)
{
    protected EditedMap Map => map;
    public string Caption => caption;
    public Color Swatch => swatch;

    /// <summary>How it is used; null: as any brush.</summary>
    public virtual string? Hint => null;

    public abstract void Press(int x, int y);

    /// <summary>Each further cell that the pointer comes to until it is let go.</summary>
    public virtual void Drag(int x, int y) { }
}
