namespace VessarkQV.Game;

/// <summary>How the program starts the main game: so far with a battle and nothing round it.</summary>
public static class Entry
{
    public static readonly Engine.Game Game = new("vessark", root =>
    {
        var game = root.Add(new QVGame(developerKeys: true));
        root.Add(new QVBoardView(game, Assets.Need<Font>("Fonts/BebasNeue-Regular")));
        root.Add(new QVCloudShadowEffect(game));
        root.Add(new QVNightSceneEffect(game));
        root.Add(new QVMapVignetteEffect(game));
        root.Add(new QVRainMistSceneEffect(game));
        root.Add(new QVRainSceneEffect(game));
        root.Add(new StagedBattle(game));
    });
}
