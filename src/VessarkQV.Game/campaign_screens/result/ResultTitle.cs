/*
 * Shows a battle's outcome either as two pictures, tablet and lettering, or as plain text, never
 * both. RefreshResultTitle chooses sprites, words and colour from the two flags, then places the
 * pictures if they are used. ResultPage reads IsPainted right after that call to decide how far
 * down its card begins, so the order matters.
 */
using static VessarkQV.Game.ResultTitles;

namespace VessarkQV.Game;

/// <summary>How a battle ended, in painted letters on a tablet; without those, in plain ones.</summary>
sealed class ResultTitle : Element
{
    /// <summary>Middle of the tablet, where the card begins.</summary>
    public const float ResultTitleCenterY = 181.5f;

    public static readonly Color Won = new(0.75f, 0.43f, 0.08f);

    const float MostWidth = 800, MostHeight = 299;

    readonly Picture backing = new("ResultTitleBacking", fit: Fit.Inside), art = new("ResultTitleArt", fit: Fit.Inside);
    readonly SizedLabel text = new("ResultTitle", 72, Face.Heading) { LeastWidth = 0.7f, Pin = Pin.FromTop(40, 50, 820, 130) };

    public ResultTitle()
    {
        Name = "ResultTitleGroup";
        TakesPointer = false;
        Pin = Pin.Whole();
        Children = [backing, art, text];
    }

    public bool IsPainted => backing.Shown;

    public void RefreshResultTitle(bool won, bool endless)
    {
        backing.Sprite = ResultTitleBase;
        art.Sprite = ResultTitles.ResultTitle(won, endless);
        // One missing sprite hides both pictures, and the plain text takes over.
        backing.Shown = art.Shown = backing.Sprite != null && art.Sprite != null;
        text.Shown = !IsPainted;
        text.Style.TextColor = won ? Won : new Color(0.72f, 0.15f, 0.13f);
        text.Text = QVLoc.T((won, endless) switch
        {
            (true, false) => "ui.victory",
            (true, true) => "endless.clearedTitle",
            (false, false) => "ui.defeat",
            (false, true) => "endless.title",
        });
        if (IsPainted) PlacePictures(backing.Sprite!.Pixels.Size);
    }

    void PlacePictures(Vector2 tablet)
    {
        // The smaller ratio keeps the proportions within both limits: 1600 x 400 gives min(0.5,
        // 0.7475), so 800 x 200. A small tablet is enlarged the same way.
        tablet *= Math.Min(MostWidth / tablet.X, MostHeight / tablet.Y);
        Rect place = new((ResultPage.CardWidth - tablet.X) / 2, ResultTitleCenterY - tablet.Y / 2, tablet.X, tablet.Y);
        // Shares of the tablet, not units: with X = 0.1, a tablet 800 wide at 50 puts the
        // lettering at 130.
        Rect free = ResultTitleTextSafeRect;
        backing.Pin = Pin.FromTop(place);
        art.Pin = Pin.FromTop(
            place.X + tablet.X * free.X, place.Y + tablet.Y * free.Y, tablet.X * free.Width, tablet.Y * free.Height);
    }
}
