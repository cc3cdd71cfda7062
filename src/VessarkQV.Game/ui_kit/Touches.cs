namespace VessarkQV.Game;

static class Touches
{
    /// <summary>Tells when a finger comes down on the element, and when it is lifted, slips off or is taken away.</summary>
    public static void OnPress(this Element element, Action<bool> pressed)
    {
        element.OnWayDown(Pointing.Down, _ => pressed(true));
        element.OnWayDown(Pointing.Up, _ => pressed(false));
        // An element that has captured the pointer may stop its release.
        foreach (Pointing end in (Pointing[])[Pointing.Leave, Pointing.Cancel, Pointing.Lost]) element.On(end, _ => pressed(false));
    }

    /// <summary>The same, and whether the mouse is over the element.</summary>
    public static void OnTouch(this Element element, Action<bool, bool> overAndPressed)
    {
        bool over = false, down = false;
        element.On(Pointing.Move, _ => overAndPressed(over = true, down));
        element.On(Pointing.Leave, _ => overAndPressed(over = false, down));
        element.OnPress(pressed => overAndPressed(over, down = pressed));
    }
}
