namespace VessarkObrent.Game;

/// <summary>Where the HUD's elements lie and what they look like. What is made first lies lowest.</summary>
abstract class CityLayout(Panel panel)
{
    protected Element Root => panel.Root;

    public abstract GaugesUi Gauges();
    public abstract WavesUi Waves();
    public abstract TrayUi Tray();
    public abstract SelectionUi Selection();
    public abstract HarvestUi Harvest();
    public abstract SegmentUi Segment();

    public abstract int CardsOnPage { get; }

    /// <param name="place">On its page, from 0.</param>
    public abstract CardUi Card(int place, in CardFacts card);
    public abstract void PaintTab(CityButton tab, bool on);

    /// <summary>A coin that flies into the treasury. Pinned to the upper left corner by its middle.</summary>
    public abstract Element Coin();

    /// <summary>A window over everything, hidden at first. While it is shown, presses do not reach the board.</summary>
    protected Element AddWindow(string name, float shade, Element card)
    {
        Element window = new()
        {
            Name = name,
            Pin = Pin.Whole(),
            Shown = false,
            Style = { Fill = Color.Black with { A = shade } },
            Children = [card],
        };
        Root.Add(window);
        return window;
    }
}

/// <param name="GoldFill">A bar that grows with the gold. Null: the layout has none.</param>
sealed record GaugesUi(CityText Gold, Element? GoldFill, CityText Senate, CityText Wave, CityText Income);

/// <param name="Direction">Says where the enemies come from.</param>
sealed record WavesUi(CityText Direction, CityButton Start);

/// <param name="Tabs">One for each kind of building, and the speed.</param>
/// <param name="Show">False: the place belongs to the buttons of a building.</param>
sealed record TrayUi(CityButton[] Tabs, CityButton Previous, CityButton Next, Action<bool> Show);

/// <param name="ShowAdvice">True: <paramref name="Info"/> makes room below it.</param>
/// <param name="Preview">It and <paramref name="Goal"/> lie where the other two texts do: only one pair is shown.</param>
sealed record SelectionUi(
    CityText Info, CityText Advice, Action<bool> ShowAdvice, CityText Preview, CityText Goal, Element Buttons,
    CityButton Improve, CityButton Repair, CityButton Recycle);

sealed record HarvestUi(
    Element Panel, CityText Title, CityText Subtitle, CityText City, CityText Fields, CityText Total, CityButton Collect);

sealed record SegmentUi(Element Panel, CityText Title, CityText Detail, CityButton Continue);

/// <param name="ShowAffordable">Null: cards look the same whatever is in the treasury.</param>
readonly record struct CardUi(CityButton Button, Action<bool>? ShowAffordable = null);

/// <summary>What a build card says.</summary>
/// <param name="Locked">Why it cannot be built yet; empty when it can.</param>
readonly record struct CardFacts(BKind Kind, string Name, int Price, string Locked, bool Affordable);
