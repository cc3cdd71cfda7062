/*
 * Builds a grid of cards and compares frames that differ only in what they change: all fills,
 * nothing, or the bar, price or position of six cards. The local Frame calls the given change once
 * for each card, then steps the game. MakeCard and Add also build the page and shapes of
 * BackdropFrames, so a change to them alters that measurement too.
 */
namespace Bench;

/// <summary>A screen of 60 cards, 300 elements: what a frame costs should depend on what changed in it.</summary>
static class PanelFrames
{
    const int Cards = 60;

    public static void Run()
    {
        using Headless game = new(graphics: true);
        Element root = game.Root.Add<Panel>().Root;
        Element[] cards = [.. Enumerable.Range(0, Cards).Select(i => MakeCard(root, i))];
        Element[] bars = [.. cards.Select(card => card.Find<Element>("bar")!)];
        Label[] prices = [.. cards.Select(card => card.Find<Label>("price")!)];
        game.Step(2);

        int frame = 0;
        void Frame(Action<int> change)
        {
            frame++;
            for (int i = 0; i < Cards; i++) change(i);
            game.Step();
        }
        // In the cases of six, cards 0, 10, 20, 30, 40 and 50 get a new value; the others are
        // assigned their usual one again, which tests that equal values cost little.
        Turns.Compare($"{Cards} cards of 5 elements",
            ("everything changes", () => Frame(i => cards[i].Style.Fill = new Color(frame % 7 / 7f, 0.2f, 0.3f))),
            ("nothing changes", () => Frame(_ => { })),
            ("6 bars grow", () => Frame(i => bars[i].Pin!.Max.X = i % 10 == 0 ? frame % 100 / 100f : 0.3f)),
            ("6 prices change", () => Frame(i => prices[i].Text = i % 10 == 0 ? "金币 " + frame : "金币 1200")),
            ("6 cards move", () => Frame(i => cards[i].Style.Move = i % 10 == 0 ? new Vector2(0, frame % 20) : null)));
    }

    public static Button MakeCard(Element root, int i)
    {
        // Four columns: card 5 lies at (274, 138). The last, card 59, ends at (1056, 1888), still
        // within 1080 × 1920.
        Button card = Add(root, new Button(), 8 + i % 4 * 266, 12 + i / 4 * 126, 250, 112);
        card.Style.Fill = Color.Parse("#3b2f45");
        card.Style.Radius = 18;
        card.Style.Border = 4;
        card.Style.BorderColor = Color.Parse("#e9c46a");
        card.Style.TextColor = Color.White;
        card.Style.Outline = 5;
        card.Style.FontSize = 22;
        Add(card, new Label { Text = "弩炮 Ballista " + i }, 20, 8, 220, 34);
        Add(card, new Label { Name = "price", Text = "金币 1200" }, 20, 42, 220, 34);
        Element track = Add(card, new Element(), 16, 84, 218, 12);
        track.Style.Fill = Color.Black;
        track.Style.Radius = 6;
        // Run finds this element and the price by name within each card, so the names must stay.
        // Added directly, because Add would replace its Pin, whose 0.3 is a share of the track's
        // width.
        Element bar = new() { Name = "bar", Pin = new Pin { Min = default, Max = new Vector2(0.3f, 1) } };
        bar.Style.Fill = Color.Parse("#7bc950");
        bar.Style.Radius = 6;
        track.Add(bar);
        return card;
    }

    public static T Add<T>(Element parent, T element, float x, float y, float width, float height) where T : Element
    {
        element.Pin = Pin.FromTop(x, y, width, height);
        parent.Add(element);
        return element;
    }
}
