namespace VessarkObrent.Game;

/// <summary>How the program starts the city defence game.</summary>
public static class Entry
{
    public static readonly Engine.Game Game = new("obrent", root => root.Add(new ObrentBootstrap()))
    {
        Title = "Obrent",
        Icon = "AIGenAssets/Obrent/Buildings/senate",
        Saves = [ObrentSaveIO.Key],
        Speaks = () => ObrentLoc.PickLanguage(App.PageUrl, App.Language),
    };
}
