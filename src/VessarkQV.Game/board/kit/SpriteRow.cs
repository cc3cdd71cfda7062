namespace VessarkQV.Game;

/// <summary>As many equal sprites as this frame needs. They are made when they are missing, hidden when they are too many.</summary>
/// <example><c>foreach ((int x, int y) in cells) Mark(rings.Next().Node, x, y); rings.HideRest();</c></example>
sealed class SpriteRow(BoardSite site, string name, Sprite? sprite, int order, Color? tint = null, Node? parent = null)
{
    readonly List<SpriteView> views = [];

    /// <summary>Used so far in this frame, and in the last one.</summary>
    int used, shown;

    public SpriteView Next()
    {
        if (used == views.Count) views.Add(site.Place(name + views.Count, sprite, order, tint, parent));
        SpriteView view = views[used++];
        view.Node.Active = true;
        return view;
    }

    /// <summary>The next frame begins with the first one again.</summary>
    public void HideRest()
    {
        for (int i = used; i < shown; i++) views[i].Node.Active = false;
        shown = used;
        used = 0;
    }
}
