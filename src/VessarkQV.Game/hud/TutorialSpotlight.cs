/*
 * Dims the whole screen and lays a working copy of one status row over the real one, with a
 * bobbing hand and a plate for the hint. Tick does the work: it decides whether the spotlight is
 * seen, then takes size and place from the real row again, so the copy follows when the strip
 * moves. The copy is handed card.Show, and the spotlight stays away while the card has a rule
 * open.
 */
namespace VessarkQV.Game;

/// <summary>Darkens everything but one row of the status strip until the player taps it.</summary>
sealed class TutorialSpotlight : Element
{
    public const float HandSize = 96;
    const float PlateHeight = 108, Margin = 8;

    readonly StatusStrip strip;
    readonly StatusInfoCard card;

    /// <summary>A copy that lies exactly over the row, so that the row seems lit.</summary>
    readonly StatusRow badge;
    readonly QVCoachHand hand = new("SpotlightPointer") { Shown = true, Pin = Pin.FromTop(0, 0, HandSize, HandSize) };
    readonly FittedLabel text = new("SpotlightText", 34, 22, Face.Body, wrap: true, inset: 6)
    {
        Pin = Pin.FromTop(28, 4, 512, PlateHeight),
    };
    readonly Element plate;
    readonly Written<string> written = new();
    float pulse;

    public TutorialSpotlight(StatusStrip strip, StatusInfoCard card)
    {
        this.strip = strip;
        this.card = card;
        Name = "TutorialSpotlight";
        Shown = false;
        Pin = Pin.Whole();
        Style.Fill = new Color(0, 0, 0, 0.72f);
        // Night and the empty size are only starting values; Tick sets the rule, the size and the
        // place whenever the spotlight is shown.
        badge = new StatusRow("SpotlightBadge", QVStatusRule.Night, card.Show) { Pin = Pin.FromTop(0, 0, 0, 0) };
        plate = new Element
        {
            Name = "SpotlightPlate",
            TakesPointer = false,
            Children = [text],
            Pin = Pin.Spot(0.5f, 0.8f, 560, PlateHeight, up: -PlateHeight / 2),
            Style = { Fill = Palette.Ivory, BorderColor = Palette.Gold, Border = 4, Radius = 18 },
        };
        Children = [badge, plate, hand];
    }

    /// <param name="rule">None: everything is lit.</param>
    public void Tick(float dt, QVStatusRule rule, string? hint)
    {
        // The row must be shown and wider than 1, because the copy is measured from its bounds.
        Shown = rule != QVStatusRule.None && card.Rule == QVStatusRule.None && strip.RowOf(rule) is { Shown: true, Bounds.Width: > 1 };
        if (!Shown) return;
        badge.Rule = rule;
        Rect row = strip.RowOf(rule).Bounds;
        Vector2 corner = ToLocal(new Vector2(row.X, row.Y));
        badge.Pin!.Size = row.Size;
        // The move goes to the row's middle, not its corner: a row at (40, 20) of 200 by 60 gives
        // (140, 50).
        badge.Style.Move = corner + row.Size / 2;

        pulse += dt;
        Vector2 place = QVCoachHand.Origin(corner + new Vector2(row.Width / 2, QVCoachHand.Bob(pulse)), HandSize);
        float screen = PanelSpace.FullPanelHeight;
        // Keeps the hand on the screen for a low row: on a panel 1920 high its Y stops at 1920 -
        // 96 - 8 = 1816.
        hand.Style.Move = place with { Y = Math.Min(place.Y, screen - HandSize - Margin) };

        plate.Shown = hint != null;
        if (hint != null && written.Changes(hint)) text.Text = QVLoc.T(hint);
    }

    public override void Reword()
    {
        base.Reword();
        // Written remembers the hint's key, which stays the same when its translation changes.
        // Without this the next Tick would leave the old words standing.
        written.Forget();
    }
}
