/*
 * Shows the game's name in one of three ways, depending on which pictures exist: lettering over a
 * shield, a single logo picture, or plain letters with a crest. Reword picks the pictures for the
 * language and decides which elements are shown. LayOut relies on that choice, because the logo's
 * size follows from its picture, so Reword has to run first. Tick passes the shown variant's
 * elements to the breathing motion.
 */
using static VessarkQV.Game.QVCampaignArt;

namespace VessarkQV.Game;

/// <summary>The game's name: painted letters on a painted shield. Where those are missing, plain letters below an eagle.</summary>
sealed class MenuTitle : Element
{
    const float Left = 90, Width = PanelSpace.Width - 2 * Left;

    readonly QVCampaignTitleMotion breathing = new();
    readonly Picture logo = new("MenuLogo", fit: Fit.Inside), plate = new("MenuLogoBase", fit: Fit.Inside) { Pin = Pin.Whole() };
    readonly Picture lettering = new("MenuLogoMainTitle", fit: Fit.Inside), crest = new("MenuCrest", Art.Ui("ui_topbar_crest"), Fit.Inside);
    readonly SizedLabel subtitle = new("MenuLogoSubtitle", 60, Face.Heading)
    {
        Words = () => QVLoc.T("campaign.logoSubtitle"),
        Style = { TextColor = Palette.TxtInk },
    };
    readonly SizedLabel plain = new("MenuTitle", 190, Face.Headline)
    {
        Words = () => QVLoc.T("campaign.title"),
        Style = { TextColor = Palette.TitleBlue, OutlineColor = Color.Black, ShadowColor = Color.Black },
    };

    public MenuTitle()
    {
        Name = "MenuTitleGroup";
        TakesPointer = false;
        Pin = Pin.Whole();
        // The subtitle belongs to the plate, so it appears only with the layered logo.
        plate.Add(subtitle);
        logo.Add(plate);
        logo.Add(lettering);
        Children = [crest, logo, plain];
    }

    /// <summary>What comes in when the page opens.</summary>
    public IEnumerable<Element> Rows => [logo, crest, plain];

    public Element Crest => crest;

    static bool IsEnglish => QVLoc.Lang == QVLoc.En;

    /// <summary>The shield is the same in all languages.</summary>
    public override void Reword()
    {
        base.Reword();
        plate.Sprite = Texture("menu_title_cn_base");
        lettering.Sprite = QVLoc.Lang == QVLoc.ZhTW ? Texture("menu_title_tw_main") : null;
        // Traditional Chinese without a picture of its own falls back to the lettering of the
        // other Chinese version.
        lettering.Sprite ??= Texture(IsEnglish ? "menu_title_en_main" : "menu_title_cn_main");
        bool layered = plate.Shown = lettering.Shown = plate.Sprite != null && lettering.Sprite != null;
        // With both layers present the logo only holds them and has no picture itself; otherwise
        // it tries the single picture.
        logo.Sprite = layered ? null : Texture(IsEnglish ? "menu_title_en" : "menu_title_cn");
        logo.Shown = layered || logo.Sprite != null;
        crest.Shown = plain.Shown = !logo.Shown;
    }

    /// <param name="top">The crest stays below this height.</param>
    /// <param name="foot">Lower edge of the name.</param>
    /// <param name="k">Scale of the page, below 1 on a low screen.</param>
    public void LayOut(float top, float foot, float k)
    {
        LayOutLogo(foot, k);
        // The crest ends 130 units above the foot and may reach 90 units into the box of the plain
        // letters, which is 220 tall. It shrinks from 450 when there is less room below top.
        float crestFoot = foot - 130 * k, crestHeight = Math.Min(450, crestFoot - top);
        crest.Pin = Pin.FromTop(Left, crestFoot - crestHeight, Width, crestHeight);
        plain.Pin = Pin.FromTop(Left, foot - 220 * k, Width, 220 * k);
        plain.Style.FontSize = Math.Max(60, k * (IsEnglish ? 118 : 190));
        plain.Style.Outline = k * (IsEnglish ? 5 : 11);
        plain.Style.Shadow = new Vector2(0, 12 * k);
    }

    public void Tick(float dt, bool active)
    {
        if (logo.Shown) breathing.Tick(dt, active, lettering, plate);
        else breathing.Tick(dt, active, plain, null);
    }

    void LayOutLogo(float foot, float k)
    {
        if ((plate.Shown ? plate : logo).Sprite is not { } art) return;
        // The tighter of two limits wins: the full width, or a top edge no higher than 90 * k.
        // With foot 700 and k 1 the logo is at most 610 tall.
        float aspect = art.Pixels.Width / art.Pixels.Height, height = Math.Min(Width / aspect, foot - 90 * k), width = height * aspect;
        logo.Pin = Pin.FromTop((PanelSpace.Width - width) / 2, foot - height, width, height);
        // Measured from the logo's own corner, since the lettering is its child. English lettering
        // has the logo's full size, moved up by 3%; the others fill a centred box from 16% to 84%
        // of the width.
        lettering.Pin = Pin.FromTop(IsEnglish
            ? new(0, -0.03f * height, width, height)
            : new(0.16f * width, 0.205f * height, 0.68f * width, 0.53f * height));
        subtitle.Pin = Pin.FromTop(0.18f * width, 0.7344f * height, 0.64f * width, 0.06f * height);
        subtitle.Style.FontSize = height * (IsEnglish ? 0.043f : 0.058f);
    }
}
