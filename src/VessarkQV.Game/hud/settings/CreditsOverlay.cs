/*
 * Shows the credits in a panel over a full-size catcher that closes them when pressed. Show fills
 * the list from QVCreditsData anew each time, lays out the panel and returns the list to its
 * start, so lines and notes are joined in the language of that moment. Hide only clears Shown and
 * serves the close button, Escape and the catcher alike; the old rows stay until the next Show
 * clears them.
 */
namespace VessarkQV.Game;

/// <summary>The credits, in a list that scrolls. A press beside it closes it.</summary>
sealed class CreditsOverlay : Element
{
    const float CreditsHeadingHeight = 78, CreditsBodyHeight = 52, CreditsBodySize = 24;
    const string Between = "  ·  ";

    readonly QVCampaignMotionDriver motion;
    readonly InkPanel panel = new("CreditsPanel", Palette.Ivory, band: true), board = new("CreditsBoard", QVInkChrome.Slate);
    readonly SizedLabel title = new("CreditsTitle", 54, Face.Heading)
    {
        Words = () => QVLoc.T("ui.creditsTitle"),
        Style = { TextColor = Palette.TxtInk },
    };
    readonly Scroll list = new() { Name = "CreditsScroll", Pin = Pin.Whole(new(8, 16, 8, 16)) };
    readonly InkButton close;

    public CreditsOverlay(QVCampaignMotionDriver motion)
    {
        this.motion = motion;
        Name = "CreditsOverlay";
        Shown = false;
        Pin = Pin.Whole();
        Style.Fill = new Color(0, 0, 0, 0.78f);
        Escape = Hide;
        Element beside = new() { Name = "CreditsCatcher", Pin = Pin.Whole() };
        beside.Clicked += Hide;
        close = new InkButton("CreditsClose", 38, QVInkChrome.Slate, motion, Hide)
        {
            Caption = { Words = () => QVLoc.T("ui.close") },
        };
        list.Content.Style.Padding = new(26, 18, 26, 24);
        board.Add(list);
        panel.Add(title, board, close);
        // The catcher comes first, so that the panel lies over it and a press on the panel does
        // not count as one beside it.
        Children = [beside, panel];
        Resized += (_, _) => LayOutCreditsPanel();
    }

    public void Show()
    {
        FillCreditsContent();
        LayOutCreditsPanel();
        Shown = true;
        list.Offset = default;
        motion.Enter([title, close]);
    }

    void Hide() => Shown = false;

    void FillCreditsContent()
    {
        // Show can run many times, and without this each opening would append the whole list
        // again.
        list.Clear();
        AddCreditsHeading("ui.creditsTeam");
        foreach (string name in QVCreditsData.Team) AddCreditsLine(name);
        AddCreditsHeading("ui.creditsMusic");
        foreach (QVCreditsData.MusicGroup group in QVCreditsData.MusicGroups)
        {
            AddCreditsLine(group.Author);
            AddCreditsQuiet(group.LicenceLine);
            AddCreditsQuiet(group.LicenceUrl);
            foreach (string work in group.Titles) AddCreditsLine(work);
        }
        AddCreditsHeading("ui.creditsSound");
        foreach (QVCreditsData.Credit credit in QVCreditsData.SoundAttributed)
        {
            AddCreditsLine(credit.Title, credit.Detail, credit.Licence);
            // "CC BY" and "CC BY-SA" pass this test and get their address on a line of its own;
            // "CC0" does not.
            if (credit.Licence.StartsWith("CC BY", StringComparison.Ordinal)) AddCreditsQuiet(credit.Url);
        }
        string courtesy = QVCreditsData.SoundCourtesy;
        if (courtesy != "") AddCreditsQuiet("CC0", courtesy);
        AddCreditsHeading("ui.creditsFonts");
        foreach (QVCreditsData.Credit credit in QVCreditsData.Fonts) AddCreditsLine(credit.Title, credit.Licence);
    }

    /// <summary>Names stand as they are, everything else is a text's key.</summary>
    static string Joined(string[] parts) => string.Join(Between, parts.Where(part => part != "").Select(part => QVLoc.TOr(part, part)));

    /// <summary>
    /// Holds the key in a function that looks the words up when called, whereas AddRow stores text
    /// that is already finished.
    /// </summary>
    void AddCreditsHeading(string key) => list.Add(new SizedLabel("CreditsHeading", 32, Face.Heading)
    {
        Words = () => QVLoc.T(key),
        EnglishFill = 1.45f,
        Style =
        {
            Height = CreditsHeadingHeight, Margin = new(Top: 28), Shrink = 0,
            TextAlign = Align.LowerLeft, TextColor = new Color(0.98f, 0.85f, 0.55f),
        },
    });

    /// <summary>
    /// Empty parts drop out before joining: "A", "" and "B" give "A  ·  B", without a doubled
    /// separator.
    /// </summary>
    void AddCreditsLine(params string[] parts) => AddRow("CreditsWork", Joined(parts), Face.Body, Palette.Ivory);

    void AddCreditsQuiet(params string[] parts)
    {
        // Tests the joined text, so a note whose parts are all empty adds no row. AddCreditsLine
        // has no such test and would add a blank one.
        if (Joined(parts) is not "" and var text) AddRow("CreditsNote", text, Face.Main, Palette.CreditsQuietInk);
    }

    /// <summary>
    /// A shrink of 0 keeps the rows at full height, so a long list scrolls instead of being pressed
    /// together. As the height is only a minimum, a wrapped text can make its row taller.
    /// </summary>
    void AddRow(string name, string text, Face face, Color color) => list.Add(new SizedLabel(name, CreditsBodySize, face)
    {
        Text = text,
        Style = { MinHeight = CreditsBodyHeight, Shrink = 0, Wrap = true, TextAlign = Align.Left, TextColor = color },
    });

    void LayOutCreditsPanel()
    {
        const float Width = 780;
        // The smaller limit wins: a room of 1000 gives 800, leaving 200 free, while a room of 2000
        // gives 1720, which is 0.86 of it.
        float room = PanelSpace.PanelHeight, k = QVCampaignLayout.Squeeze(room), height = Math.Min(0.86f * room, room - 200);
        // The margin is wider when the ivory panel has its picture: with k at 1, the content is
        // 612 wide with it and 676 without.
        float margin = (QVCampaignArt.Has("panel_ivory") ? 84 : 52) * k, width = Width - 2 * margin, foot = 108 * k;
        panel.Pin = Pin.FromTop((PanelSpace.Width - Width) / 2, PanelSpace.Insets.X + (room - height) / 2, Width, height);
        title.Pin = Pin.FromTop(margin, 50.4f * k, width, 92.4f * k);
        // The board takes what the title and the button leave, but at least 120. With k at 1 and a
        // height of 800 it is 436.4 high and ends at 596, 48 above the close button.
        board.Pin = Pin.FromTop(margin, 159.6f * k, width, Math.Max(120, height - 159.6f * k - foot - 96 * k));
        close.Pin = Pin.FromTop((Width - 0.56f * width) / 2, height - foot - 48 * k, 0.56f * width, foot);
    }
}
