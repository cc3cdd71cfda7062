namespace Ostrevan.Game;

/// <summary>The five classes of industries, which a wonder favours or holds back.</summary>
static class ClassTable
{
    /// <summary>In the order of a wonder's factors.</summary>
    public static readonly string[] Names = ["农业", "生产", "文化", "商业", "军事"];

    /// <summary>A sign and a colour that say whether a factor is good or bad for a class.</summary>
    public static (string Sign, Color Ink) Verdict(double factor) =>
        factor > 1 ? ("▲", Palette.GREEN) : factor < 1 ? ("▼", Palette.RED) : ("", Palette.INK);
}
