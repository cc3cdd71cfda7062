/*
 * Checks the rows that QVCampaignLayout computes for the menu, preparation, arsenal, detail and
 * pause screens. The screens are compared through Write, which turns a Stack into text, one
 * "top+height" for each row. Rows_share_a_space tests the solver by itself: rows have a preferred
 * height, a least height and a weight, and Solve stretches or shrinks them to fill a span.
 */
using static VessarkQV.Core.QVCampaignLayout;

namespace VessarkQV.Core.Tests;

/// <summary>Where the rows of the campaign's screens lie, each with its top and height.</summary>
public sealed class CampaignLayoutTests
{
    [TestCase("1920", "150+473.21 657.21+347.88 1039.09+114.91 1188+170 1392+150 1576+150 1760+70")]
    [TestCase("1920 bare", "150+702.06 886.06+419.39 1339.46+286.55 1660+170 1830+0 1830+0 1830+0")]
    [TestCase("1080", "84.38+266.18 369.68+195.68 584.49+64.64 668.25+95.63 783+84.38 886.5+84.38 990+39.38")]
    public void Menu(string screen, string rows)
    {
        // "bare" switches off the three optional rows. They then shrink to nothing and give up
        // their gaps of 34 as well, so all three lie at 1830, where the row above them ends. At
        // 1080 the measures are those of 1920 times 0.5625: 150 becomes 84.38.
        bool all = !screen.EndsWith("bare");
        Assert.That(Write(QVCampaignLayout.Menu(float.Parse(screen.Split(' ')[0]), all, all, all)), Is.EqualTo(rows));
    }

    /// <summary>
    /// The 420 that the taller screen adds go to the fourth row, from 624 to 1044. The others keep
    /// their heights.
    /// </summary>
    [TestCase(1920, "158+96 274+640 934+52 1006+624 1650+160")]
    [TestCase(2340, "158+96 274+640 934+52 1006+1044 2070+160")]
    public void Prep(float height, string rows) => Assert.That(Write(QVCampaignLayout.Prep(height)), Is.EqualTo(rows));

    [Test]
    public void Arsenal_and_rack_share_the_screen()
    {
        // The arsenal ends at 225.01 + 1168.99 = 1394, which leaves 20 above the rack at 1414.
        Assert.That(Write(SharedRack(1920)), Is.EqualTo("1414+60 1494+490"));
        Assert.That(Write(Arsenal(1920)), Is.EqualTo("164+47.01 225.01+1168.99"));
    }

    /// <summary>
    /// Asking for 0 leaves the height to the layout, and 300 is taken as asked.
    /// </summary>
    [TestCase(0, 358.01f)]
    [TestCase(300, 300)]
    public void A_card_gives_its_portrait(float asked, float height) =>
        Assert.That(Detail(1238, asked).Height((int)DetailRow.Portrait), Is.EqualTo(height).Within(0.01));

    [TestCase(1920, 5, "150 463 780 994", "168+116 302+116 436+116 570+116 704+116 838+108")]
    [TestCase(2600, 5, "150 713.54 780 1172.92", "168+147.95 333.95+147.95 499.9+147.95 665.85+147.95 831.8+147.95 997.75+127.17")]
    public void Settings(float height, int count, string plate, string rows)
    {
        // The plate is centred: 463 + 994 + 463 = 1920. Its rows are measured from its own top, so
        // the first stays at 168 on both screens. Five settings give six rows, and the last ends
        // 48 above the lower edge.
        Plate pause = Pause(height, count);
        Assert.That($"{pause.Left} {pause.Top:0.##} {pause.Width} {pause.Height:0.##}", Is.EqualTo(plate));
        Assert.That(Write(PauseRows(pause, count, height)), Is.EqualTo(rows));
    }

    [Test]
    public void Many_settings_on_a_low_screen_shrink()
    {
        // Eight settings do not fit at 116 each, so rows shrink to 52.16 while the plate stays
        // centred: 2 × 205.2 + 669.6 = 1080.
        Plate pause = Pause(1080, 8);
        Assert.That((pause.Top, pause.Height, PauseRows(pause, 8, 1080).Height(0)), Is.EqualTo((205.2f, 669.6f, 52.16f)).Within(0.01));
    }

    /// <summary>From 10 to 110 with gaps of 5: preferred, least height and weight of each row.</summary>
    [TestCase("20 10 0, 25 25 0", "10+20 35+25", 0)]
    [TestCase("20 10 1, 25 25 3", "10+32.5 47.5+62.5", 0)]
    [TestCase("60 40 1, 55 15 3", "10+53.33 68.33+41.67", 0)]
    [TestCase("90 70 1, 55 35 3", "10+70 85+35", 10)]
    public void Rows_share_a_space(string given, string expected, float overflow)
    {
        Row[] rows = Array.ConvertAll(given.Split(", "), row => row.Split(' ') is [var preferred, var min, var grow]
            ? new Row(float.Parse(preferred), float.Parse(min), float.Parse(grow))
            : throw new FormatException(row));
        // The gap leaves 95 for two rows. Preferring 20 and 25 with weights 1 and 3, they share
        // the spare 50 as 12.5 and 37.5. Preferring 60 and 55 they are 20 too high, and shrink in
        // proportion to what each can give, 20 and 40, to 53.33 and 41.67. Least heights of 70 and
        // 35 need 105, so 10 overflow. Without weights the spare space stays empty.
        Stack stack = Solve(rows, 10, 110, 5);
        Assert.That((Write(stack), stack.Overflow), Is.EqualTo((expected, overflow)));
    }

    [Test]
    public void Impossible_rows_are_named() => Assert.Multiple(() =>
    {
        Assert.That(() => new Row(5, 6, 0),
            Throws.InstanceOf<ArgumentOutOfRangeException>().With.Message.StartsWith("min must be in [0, preferred]"));
        Assert.That(() => Pause(1920, 0), Throws.InstanceOf<ArgumentOutOfRangeException>().With.Property("ParamName").EqualTo("rows"));
        Assert.That(() => SolveWithHidden([Row.Fixed(1)], [], 0, 9, 0),
            Throws.ArgumentException.With.Message.StartsWith("one flag per row"));
    });

    static string Write(Stack stack) => string.Join(' ', stack.Tops.Select((top, i) => $"{top:0.##}+{stack.Heights[i]:0.##}"));
}
