using System.Runtime.CompilerServices;

namespace VessarkQV.Game;

// English headings: short words in narrow letters. They fill their boxes better when larger, with their lines close together.
public static partial class QVTypography
{
    /// <summary>Share of the font's own line height.</summary>
    public const float HeadingLineHeightScale = 0.67f;
    public const string HeadingLineHeightClose = "</line-height>";

    const string LineHeightOpen = "<line-height=";

    static readonly ConditionalWeakTable<Label, object> spaced = [];

    /// <summary>Extra scale of a heading, by the label's name.</summary>
    public static float HeadingFill(Label label) => !IsEnglish ? 1 : label.Name switch
    {
        "PrepTitle" or "SelectTitle" => 1.2f,
        "ResultTitle" => 1.3f,
        "PrepBackLabel" => 1.4f,
        "StartLabel" or "WipeLabel" or "EndlessLabel" => 1.8f,
        "PrepReadyLabel" => 2,
        "ResultNextLabel" or "ResultRetryLabel" or "ResultToLevelsLabel" => 1.25f,
        _ => 1,
    };

    /// <summary>The text with the tags for closer lines if it may have several, and without them in Chinese.</summary>
    public static string HeadingText(string text, float percent)
    {
        bool tagged = text.StartsWith(LineHeightOpen);
        bool mayBreak = text.AsSpan().ContainsAny(' ', '\n');
        if (IsEnglish) return mayBreak && !tagged ? $"{LineHeightOpen}{percent:0.##}%>{text}{HeadingLineHeightClose}" : text;
        return tagged ? text[(text.IndexOf('>') + 1)..].Replace(HeadingLineHeightClose, "") : text;
    }

    /// <summary>
    /// Keeps the lines close together, whatever text the label will get. Its text then holds the tags: code that writes it in every frame
    /// must remember what it wrote instead of comparing with the label's text, or each frame sets it anew.
    /// </summary>
    public static void HeadingLineSpacing(Label label)
    {
        Apply();
        if (spaced.TryAdd(label, label)) label.TextChanged += () => label.Later(Apply);

        void Apply()
        {
            string text = HeadingText(label.Text, HeadingLineHeightScale * 100);
            if (text == label.Text) return;
            label.Rich = true;
            label.SetSilently(text);
        }
    }
}
