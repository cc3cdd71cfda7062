namespace VessarkQV.Game;

/// <summary>Finds the named elements below a root, and names them so that the next run finds the same ones.</summary>
static class LayoutTree
{
    /// <summary>Holds all of the HUD; to move it would move the screen.</summary>
    const string Whole = "QVConstraintScreen";

    /// <summary>Parents before their children.</summary>
    public static List<LayoutTarget> Discover(Element root)
    {
        List<LayoutTarget> found = [];
        Visit(root, Segment(root));
        return found;

        void Visit(Element parent, string path)
        {
            foreach (Element child in parent.Children)
            {
                string own = $"{path}/{Segment(child)}";
                if (child.Name is not ("" or Whole)) found.Add(new LayoutTarget(child, own));
                Visit(child, own);
            }
        }
    }

    /// <summary>The element's name, and its place among siblings that share it.</summary>
    public static string Segment(Element element)
    {
        string text = NameOf(element);
        int twins = 0, place = 0;
        foreach (Element sibling in element.Parent?.Children ?? [])
        {
            if (sibling == element) place = twins;
            if (NameOf(sibling) == text) twins++;
        }
        return twins > 1 ? $"{text}#{place}" : text;
    }

    static string NameOf(Element element) => element.Name != "" ? element.Name : "$" + element.GetType().Name;

    /// <summary>The innermost target that is seen at a point of the panel, and the smallest of several.</summary>
    public static LayoutTarget? At(IEnumerable<LayoutTarget> targets, Vector2 point) => targets
        .Where(target => IsSeen(target.Element) && target.Element.Bounds is { Width: > 0, Height: > 0 } box && box.Contains(point))
        .OrderByDescending(target => target.Path.Count(c => c == '/'))
        .ThenBy(target => target.Element.Bounds.Width * target.Element.Bounds.Height)
        .FirstOrDefault();

    static bool IsSeen(Element? element)
    {
        for (; element != null; element = element.Holder)
            if (!element.Shown || element.Style.Opacity <= 0.01f)
                return false;
        return true;
    }
}
