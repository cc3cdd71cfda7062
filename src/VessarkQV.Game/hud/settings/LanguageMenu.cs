/*
 * Offers one button for each entry of QVLoc.Languages inside a full-size catcher. A choice is only
 * reported through the picked callback; storing it and switching the language are left to the
 * owner. Refresh and LayOutLanguageMenu go by index, so options and names must keep the order of
 * QVLoc.Languages.
 */
namespace VessarkQV.Game;

/// <summary>Drops down from its button. Any press while it is open closes it.</summary>
sealed class LanguageMenu : Element
{
    readonly InkPanel menu = new("SettingsLanguageMenu", Palette.Ivory);
    readonly Button[] options;
    readonly SizedLabel[] names;

    public LanguageMenu(Action<string> picked)
    {
        Name = "SettingsLanguageCatcher";
        Shown = false;
        Pin = Pin.Whole();
        Clicked += () => Shown = false;
        Escape = Click;
        names = Array.ConvertAll(QVLoc.Languages, code => new SizedLabel("Name", 34) { Words = () => QVLoc.LanguageName(code) });
        options = new Button[names.Length];
        for (int i = 0; i < options.Length; i++)
        {
            // A new local in each pass, so every button reports its own code; a closure over i
            // would see its final value.
            string code = QVLoc.Languages[i];
            options[i] = new Button(() => picked(code)) { Name = "SettingsLanguage_" + code, Children = [names[i]] };
            options[i].Style.BorderColor = Palette.Ink with { A = 0.22f };
            menu.Add(options[i]);
        }
        Add(menu);
    }

    public IReadOnlyList<Element> Options => options;

    /// <param name="top">The lower edge of its button.</param>
    public void LayOutLanguageMenu(float left, float top, float width, float buttonHeight)
    {
        float h = Math.Max(buttonHeight, 1) * 0.82f, pad = 0.12f * h, side = 0.1f * h;
        // The panel starts pad above the button's lower edge. For a button 100 high, h is 82, pad
        // 9.84 and side 8.2, so three options make it 272.24 high and the first one begins 8.2
        // below that edge.
        menu.Pin = Pin.FromTop(left, top - pad, width, options.Length * h + pad + 2 * side);
        for (int i = 0; i < options.Length; i++)
        {
            options[i].Pin = Pin.FromTop(side, pad + side + i * h, width - 2 * side, h);
            // The last option has no line under it. The name is inset by the same amount, so its
            // label stays off the line.
            Insets line = new(Bottom: i < options.Length - 1 ? 2 : 0);
            options[i].Style.Border = line;
            names[i].Pin = Pin.Whole(line);
        }
    }

    public override void Reword()
    {
        base.Reword();
        Refresh();
    }

    public void Refresh()
    {
        for (int i = 0; i < options.Length; i++)
        {
            bool current = QVLoc.Languages[i] == QVLoc.Lang;
            options[i].Style.Fill = current ? QVInkChrome.Teal with { A = 0.2f } : null;
            names[i].Style.TextColor = Palette.TxtInk with { A = current ? 1 : 0.78f };
            names[i].Style.Bold = current;
        }
    }
}
