namespace Engine;

// What all controls are drawn with: dark, half transparent, readable over any game.
public static partial class Gui
{
    const float Notch = 30;
    static readonly Insets margin = new(6, 2, 6, 0);

    static readonly Color
        back = Color.Parse("#141a26e8"), titleBar = Color.Parse("#2b4470"), paper = Color.Parse("#0a0e16"), bar = Color.Parse("#ffffff60"),
        resting = Color.Parse("#33476b"), hovered = Color.Parse("#4a6594"), down = Color.Parse("#1f6fb8"),
        thumb = Color.Parse("#8fb4de"), bright = Color.Parse("#c6e4ff");

    /// <summary>False: the control is not to be drawn in this run.</summary>
    static bool Meets(ControlKind kind, out Rect box, string text = "", float width = 0, float height = 0)
    {
        Control control = pane.Take(kind, settings, text, width, height);
        box = control.Box;
        return Drawing && control != Control.Nowhere;
    }

    static bool Press(Rect box, string text, bool active)
    {
        Answer answer = Ask(pane.Next(ControlKind.Button), box);
        Paint(box, active ? down : Face(answer), radius: 4);
        // Many buttons in a narrow row: small letters are better than half words.
        TextRun run = Rich(text);
        float room = box.Width - 4;
        if (run.Size.X > room) run = TextRun.Of(text, new TextShape(Font, FontSize * room / run.Size.X, Rich: true));
        Write(box, run, Align.Middle);
        return answer.Clicked;
    }

    static Color Face(Answer answer) => !answer.Hover ? resting : answer.Held ? down : hovered;

    // Boxes are in units, and cut by the group that they belong to.

    static void Paint(Rect box, Color color, float radius = 0) =>
        GuiLayer.Add(new GuiMark(ToPixels(box), pane.Outer.Clip, color, Scale, radius));

    static void Write(Rect box, TextRun text, Align align, Color? color = null) =>
        GuiLayer.Add(new GuiMark(ToPixels(box), pane.Outer.Clip, color ?? Color.White, Scale, Text: text, Align: align));

    static TextRun Plain(string text) => TextRun.Of(text, new TextShape(Font, FontSize));

    static TextRun Rich(string text, float width = float.PositiveInfinity) =>
        TextRun.Of(text, new TextShape(Font, FontSize, Rich: true, Width: width));

    static Rect ToPixels(Rect box) => new(box.X * Scale, box.Y * Scale, box.Width * Scale, box.Height * Scale);
}
