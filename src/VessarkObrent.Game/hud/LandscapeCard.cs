/*
 * Builds the button for one building in the landscape HUD and keeps its look in step with whether
 * it can be paid. The constructor derives all places from the slot's width and height, then goes
 * one of two ways: with a kit picture, Paint lays it behind the caption and returns the mask that
 * dims it; without one, the button gets an outline and a grey icon. ShowAffordable follows that
 * same choice later on.
 */
namespace VessarkObrent.Game;

/// <summary>A build card in greys, or on a picture of the kit.</summary>
sealed class LandscapeCard
{
    readonly CityText cost;
    /// <summary>
    /// Null on a grey card. ShowAffordable tells the two looks apart by it, so it has to be set
    /// before the first call.
    /// </summary>
    readonly Element? mask;

    public CityButton Button { get; }

    public LandscapeCard(ObrentLayoutBComponent place, in CardFacts card)
    {
        string picture = card.Kind switch { BKind.Wall => "card-wall", BKind.Arrow => "card-arrow", BKind.Ice => "card-ice", _ => "" };
        bool painted = KitArt.Kit(picture) != null, open = card.Locked == "";
        float width = place.Box.Width, height = place.Box.Height;
        // The icon is square, with the same room on all sides; the name has what is left before the price.
        float gap = height * 0.12f, icon = Math.Max(height - 2 * gap, 4), nameX = 2 * gap + icon;
        // In a slot of 300 by 100 the gap is 12, the icon 76 and the name starts at 100, which
        // leaves it 74 on a picture and 128 in grey.
        float nameWidth = painted ? width * 0.58f - nameX : width * 0.76f - nameX;

        CityText name = new("Label", open ? new(16, 20, (10, 12), 2) : new(12, 14, (10, 12), 2), ObrentLayoutB.Ink)
        {
            Pin = Pin.FromTop(nameX, 0, Math.Max(nameWidth, 8), height),
            Text = open ? card.Name : $"{card.Name}\n{card.Locked}",
        };
        cost = new CityText("Cost", new TextSize(13, 16, (9, 12), 2), ObrentLayoutB.Ink)
        {
            Pin = painted ? Pin.FromTop(width * 0.6f, height * 0.1f, width * 0.34f, height * 0.8f)
                : Pin.FromTop(width * 0.76f, height * 0.1f, width * 0.22f, height * 0.8f),
            Text = open ? ObrentLoc.F("ui.cost", card.Price) : "",
        };
        Button = new CityButton("Build_" + card.Kind, name) { Pin = Boxes.Place(place.Box) };
        Rect area = new(0, 0, width, height);
        if (painted) mask = Paint(area, picture, open);
        else
        {
            Boxes.AddOutline(Button, place.strokePx);
            Rect square = new(gap, gap, icon, icon);
            Button.Add(new GreyBox("BuildingIcon", square, ObrentLayoutB.BuildingGray(card.Kind), 1.5f) { TakesPointer = false });
        }
        // Comes after the mask, so the price lies above it.
        Button.Add(cost);
        ShowAffordable(card.Affordable);
    }

    /// <summary>A card that cannot be paid, or not be built yet, is dimmed.</summary>
    public void ShowAffordable(bool affordable)
    {
        if (mask != null) mask.Shown = !affordable;
        else Button.Style.Fill = affordable ? ObrentLayoutB.Action : ObrentLayoutB.ActionDim;
        Button.Caption.Style.TextColor = cost.Style.TextColor = affordable ? ObrentLayoutB.Ink : ObrentLayoutB.TagInk;
    }

    /// <returns>What dims the picture.</returns>
    Element Paint(Rect area, string picture, bool open)
    {
        // The caller has found this picture in the kit, hence no check for null; Button must
        // already be built.
        Button.TintTarget = KitArt.KitNatural(Button, "KitCard", area, picture, 0.5f, 1)!;
        Button.AddBehind(Button.TintTarget);
        Element dim = new()
        {
            Name = "DimMask",
            TakesPointer = false,
            Pin = Pin.Whole(),
            Style = { Fill = Color.Black with { A = open ? 0.28f : 0.45f } },
        };
        Button.Add(dim);
        // Added after the mask, so that the lock is not dimmed; it ends 8 short of the right edge.
        if (!open) KitArt.KitNatural(Button, "LockBadge", new Rect(area.Width - 48, 0, 40, area.Height), "lock-roundel-slot", 0.5f, 0.5f);
        return dim;
    }
}
