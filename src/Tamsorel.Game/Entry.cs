namespace Tamsorel.Game;

/// <summary>How the program starts the business idle game.</summary>
public static class Entry
{
    public static readonly Engine.Game Game = new("tamsorel", root => root.Add(new TamsBoot(new TamsSwitches(App.PageUrl))))
    {
        Title = "Tamsorel",
        Icon = "Tamsorel/icon",
        Saves = [SavedGame.Usual, SavedGame.Zero],
        Speaks = () => new TamsSwitches(App.PageUrl).Language,
    };
}
