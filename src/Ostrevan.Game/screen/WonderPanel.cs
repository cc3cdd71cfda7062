/*
 * Builds one card for each wonder in GameConfig, once, in the constructor. NewCard lays out the
 * name, blurb, picture and pick button, and calls NewColumn for each class factor of the wonder. A
 * press on a pick button raises Chosen with the wonder's index and does nothing else, so the
 * listener has to start the run and hide the panel.
 */
namespace Ostrevan.Game;

/// <summary>Asks for the wonder of a new run. It closes only with a choice.</summary>
sealed class WonderPanel : Overlay
{
    /// <summary>The column of a class on a card: its factor above, its industries below.</summary>
    const float ColumnWidth = 136, SignSize = 56;

    /// <summary>The frame lies outside of the card.</summary>
    const float Rim = 14;

    public WonderPanel() : base("WonderPanel", 0.92f)
    {
        Page.Add(new Caption("WTitle", 38, Palette.GOLD_BR, Align.Upper) { Text = "选择一座奇观 · 决定本局走向", Pin = Pin.Part(0, 0.9f, 1, 0.98f) });
        for (int i = 0; i < GameConfig.WonderCount; i++) Page.Add(NewCard(i, GameConfig.Wonders[i]));
    }

    public event Action<int>? Chosen;

    Plaque NewCard(int i, GameConfig.WonderDef wonder)
    {
        RoundButton pick = new("Pick", "选定", 28, ButtonInk.Red, new(14, 5, 6)) { Pin = Pin.Part(0.72f, 0.59f, 0.955f, 0.92f) };
        // This is the method's own parameter, so each card keeps its own index. A lambda that
        // captured the constructor's loop variable would see its final value, the number of
        // wonders, on every card.
        pick.Pressed += () => Chosen?.Invoke(i);
        // Heights count from the bottom, so the cards stack downwards: card 0 takes 0.62 to 0.88
        // and card 1 takes 0.34 to 0.6, with a gap of 0.02. The negative rim widens the plaque by
        // 14 units on each side.
        return new Plaque("Wonder" + i, Palette.INK)
        {
            Pin = Pin.Part(0.04f, 0.62f - 0.28f * i, 0.96f, 0.88f - 0.28f * i, -Rim),
            Children =
            [
                new Element
                {
                    // Takes the rim off again, so that the fractions of the children refer to the
                    // card without its frame.
                    Name = "Inside",
                    Pin = Pin.Whole(Rim),
                    TakesPointer = false,
                    Children =
                    [
                        new Caption("Name", 40, Palette.RED, Align.Left) { Text = wonder.Name, Pin = Pin.Part(0.04f, 0.76f, 0.7f, 0.95f) },
                        new Caption("Blurb", 25, Palette.GOLD_TX, Align.Left)
                        {
                            Text = wonder.Blurb,
                            Pin = Pin.Part(0.04f, 0.62f, 0.7f, 0.76f),
                        },
                        new Element
                        {
                            Name = "Mults",
                            Pin = Pin.Part(0.035f, 0.06f, 0.72f, 0.58f),
                            TakesPointer = false,
                            Children = [.. wonder.ClassMult.Select(NewColumn)],
                        },
                        new Element
                        {
                            Name = "Picture",
                            Pin = Pin.Part(0.75f, 0.05f, 0.98f, 0.55f),
                            TakesPointer = false,
                            Style = { Sprite = EraArt.Wonder(i), Fit = Fit.Inside },
                        },
                        pick,
                    ],
                },
            ],
        };
    }

    /// <summary>What the wonder does to a class of industries, and which ones these are.</summary>
    static Card NewColumn(double factor, int k)
    {
        (string sign, Color ink) = ClassTable.Verdict(factor);
        Card column = new("Mult" + k, 10, ink with { A = 0.1f })
        {
            // Both edges hang on the parent's left side, and a negative right inset moves that
            // edge rightwards. Column 1 thus runs from 136 to 266: 130 units wide, with 6 left
            // free before the next one.
            Pin = Pin.Part(0, 0, 0, 1, new(Left: k * ColumnWidth, Right: -(k + 1) * ColumnWidth + 6)),
            Children =
            [
                new Caption("Way", 30, ink) { Text = sign, Pin = Pin.Part(0, 0.81f, 1, 0.97f) },
                new Caption("Factor", 27, ink)
                {
                    Text = $"{ClassTable.Names[k]} ×{factor:0.00}",
                    Pin = Pin.Part(0, 0.51f, 1, 0.82f),
                    Style = { Bold = true, Wrap = true },
                },
            ],
        };
        // Class ids begin at 1 and columns at 0.
        int[] industries = [.. Enumerable.Range(0, GameConfig.IndustryCount).Where(i => GameConfig.Industries[i].ClassId == k + 1)];
        for (int i = 0; i < industries.Length; i++)
        {
            // Two side by side; an odd one stands in the middle.
            float across = i == industries.Length - 1 && i % 2 == 0 ? 0 : i % 2 - 0.5f;
            // Rows of two go down from the column's middle. With three signs, the first two stand
            // 28 units left and right of the centre and 28 below it, and the third stands centred,
            // 84 below.
            column.Add(new Element
            {
                Name = "Sign",
                Pin = Pin.Spot(0.5f, 0.5f, SignSize, SignSize, right: across * SignSize, up: -SignSize * (i / 2 + 0.5f)),
                TakesPointer = false,
                Style = { Sprite = EraArt.Sign(industries[i]), Fit = Fit.Inside },
            });
        }
        return column;
    }
}
