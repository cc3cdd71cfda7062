namespace Engine;

/// <summary>Stands where the game was: a file that it cannot do without has a mistake, and its author wants to know which.</summary>
sealed class MistakePage : Component
{
    readonly Panel panel = new() { Reference = new(1080, 1080) };

    MistakePage(string mistake)
    {
        panel.Root.Style.Fill = OwnLook.Paper;
        panel.Root.Add(new Caption("Mistake", 52, OwnLook.Ink)
        {
            Text = mistake,
            Rich = false,
            Pin = Pin.Whole(new(60, 60, 60, 60)),
            Style = { Wrap = true },
        });
    }

    /// <summary>An unattended run ends: nobody would read the page.</summary>
    public static void Open(string mistake)
    {
        if (Captures.Asked)
        {
            App.Quit(1);
            return;
        }
        Scene.Reset();
        Scene.Begin(root => root.Add(new MistakePage(mistake)));
    }

    protected override void Added() => Node.Add(panel);
}
