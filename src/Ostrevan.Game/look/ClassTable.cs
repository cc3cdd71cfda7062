namespace Ostrevan.Game;

/// <summary>The five classes of industries, which a wonder favours or holds back.</summary>
static class ClassTable
{
    /// <summary>In the order of a wonder's factors.</summary>
    public static readonly string[] Names = ["农业", "生产", "文化", "商业", "军事"];

    /// <summary>The name of a class behind a spot in its colour.</summary>
    /// <param name="classId">Counted from 1.</param>
    public static Element Mark(int classId, float fontSize, Pin pin) => new()
    {
        Name = "Class",
        Pin = pin,
        TakesPointer = false,
        Children =
        [
            new Card("Spot", Card.Disc, Palette.ClassColor(classId))
            {
                Pin = Pin.Spot(0, 0.5f, fontSize * 0.7f, fontSize * 0.7f, right: fontSize * 0.35f),
            },
            new Caption("ClassName", fontSize, Palette.INK, Align.Left) { Text = Names[classId - 1], Pin = Pin.Whole(new(Left: fontSize)) },
        ],
    };
}
