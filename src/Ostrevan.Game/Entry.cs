namespace Ostrevan.Game;

/// <summary>How the program starts the era game.</summary>
public static class Entry
{
    public static readonly Engine.Game Game = new("ostrevan", root => root.Add(new EraBoot()))
    {
        Title = "Ostrevan",
        Icon = "AIGenAssets/Idle/icon",
        Speaks = () => "zh-CN",
        Films = [AutoPlay.Option, PlaytestRunner.Option],
    };
}
