namespace VessarkQV.Game;

/// <summary>How the program starts the main game.</summary>
public static class Entry
{
    public static readonly Engine.Game Game = new("vessark", root => root.Add(new QVBootstrap()))
    {
        Icon = "VessarkQVArt/UI/icon",
        Prefs = "prefs.json",
        Saves = QVProgressStore.Records,
        Speaks = QVBootstrap.PickLanguage,
        Widest = 3 / 4f, // A tablet's. Pages are made for upright screens, and players enlarge their windows.
        Shape = () => QVMapEditor.IsRequested(App.PageUrl) ? 16 / 9f : 9 / 16f,
        Curtain = "VessarkQVArt/UI/curtain",
    };
}
