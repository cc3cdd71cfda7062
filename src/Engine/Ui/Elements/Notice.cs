namespace Engine;

/// <summary>One line that is read and goes by itself; the next one takes its place. Presses go through it.</summary>
/// <example><c>notice.Say("The town waited for you.")</c>, and each frame <c>notice.Tick(dt)</c></example>
public sealed class Notice : Element
{
    const float Seconds = 8, FadeSeconds = 0.3f;

    readonly Caption text;
    float age;

    /// <param name="text">Where the line stands. The box round it wears the game's own style.</param>
    public Notice(Caption text)
    {
        this.text = text;
        Name = "Notice";
        TakesPointer = false;
        Shown = false;
        Add(text);
    }

    public void Say(string line)
    {
        text.Text = line;
        age = 0;
        Shown = true;
        Fade();
    }

    public void Tick(float dt)
    {
        if (!Shown) return;
        age += dt;
        Shown = age < Seconds;
        Fade();
    }

    void Fade() => Style.Opacity = Math.Min(1, Math.Min(age, Seconds - age) / FadeSeconds);
}
