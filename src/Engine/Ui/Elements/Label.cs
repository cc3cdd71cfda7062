using System.Text;

namespace Engine;

/// <summary>An element with a text of its own, over its box and under its children.</summary>
public partial class Label : Element
{
    string text = "";
    TextRun? run;
    (string Text, TextShape Shape) runOf;

    public virtual string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            text = value;
            Raise(nameof(TextChanged), TextChanged);
        }
    }

    /// <summary>Where the text comes from, now and after each change of the language. Such a label's text is never set by hand.</summary>
    /// <example><c>new Label { Words = () => QVLoc.T("ui.close") }</c></example>
    public Func<string>? Words
    {
        get;
        set
        {
            field = value;
            if (value != null) Text = value();
        }
    }

    public override void Reword()
    {
        if (Words != null) Text = Words();
        base.Reword();
    }

    public event Action? TextChanged;

    /// <summary>Sets the text without raising <see cref="TextChanged"/>.</summary>
    public void SetSilently(string text) => this.text = text;

    /// <summary>Tags like &lt;b&gt; take effect.</summary>
    public bool Rich = true;

    /// <summary>The text as it is read, without its tags.</summary>
    public string PlainText =>
        string.Concat(RichText.Read(Text, Shape(Lettering, float.PositiveInfinity)).SkipLast(1).Select(letter => (Rune)letter.Character));

    /// <summary>At the label's own font, size and weight.</summary>
    public Vector2 Measure(string text, float width = float.PositiveInfinity) => TextRun.Of(text, Shape(Lettering, width)).Size;

    protected override Vector2 MeasureContent(float width) => Measure(Text, Lettering.Wrap ? width : float.PositiveInfinity);

    private protected override TextRun? TextIn(Vector2 size, in Lettering lettering)
    {
        if (Text == "") return null;
        TextShape shape = Shape(lettering, lettering.Wrap ? size.X : float.PositiveInfinity);
        if (run == null || runOf != (Text, shape))
        {
            run = TextRun.Of(Text, shape);
            runOf = (Text, shape);
        }
        return run;
    }

    private protected TextShape Shape(in Lettering lettering, float width) =>
        new(lettering.Font.ForTexts, lettering.Size, lettering.Bold, Rich, width);
}

/// <summary>A label that is there to be clicked. It has no look of its own.</summary>
public class Button : Label
{
    public Button(Action? clicked = null)
    {
        if (clicked != null) Clicked += clicked;
    }

    internal override bool Clickable => true;
}
