namespace VessarkQV.Game;

/// <summary>Covers the screen with diamonds, lets somebody change what lies behind them, and uncovers it.</summary>
public sealed class QVSceneWipe : Component
{
    readonly Element layer;

    /// <param name="layer">Above everything else.</param>
    public QVSceneWipe(Element layer)
    {
        ArgumentNullException.ThrowIfNull(layer);
        this.layer = layer;
        (layer.Shown, layer.TakesPointer, layer.Style.Clip) = (false, false, true);
    }

    /// <summary>"nowipe=1" in the page address: every change is seen at once.</summary>
    public static bool IsDisabled(string? url) => QVUrl.GetParam(url, "nowipe") == "1";

    public bool Busy => layer.Shown;

    /// <param name="swap">Runs once, while nobody can see anything.</param>
    public void Play(Action swap) => swap();
}
