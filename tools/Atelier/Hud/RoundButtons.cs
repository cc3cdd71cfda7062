/*
 * Builds every button from a medal and an icon on top of it. AddMedal sinks a pressed medal by
 * Depth on its own, but icons and studs do not follow by themselves: Speed and Large have to move
 * them by the same Depth.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Round means: act now. A pressed one lies deeper and darker, and its shadow is gone.</summary>
static class RoundButtons
{
    const float Depth = 9;

    public static Picture Play(bool pressed) => Large("ui_play", pressed, Livery.Teal, Poly(-24, -40, 42, 0, -24, 40).Rounded(9));

    public static Picture Pause(bool pressed) =>
        Large("ui_pause", pressed, Livery.Coral, RoundBox(-31, -34, 22, 68, 6), RoundBox(9, -34, 22, 68, 6));

    /// <summary>
    /// The name is used as it stands, so the caller adds any ending for the pressed state; Large
    /// appends it itself.
    /// </summary>
    public static Picture Speed(string name, Tone face, bool pressed = false) => HudPictures.Plate(name, 300, 300, 2, button =>
    {
        AddMedal(button, 75, 69, 65, Livery.Brass, face, pressed);
        Shape arrow = Drawn($"M0 0 L22 0 L46 27 L22 54 L0 54 L24 27 Z").Scale(0.82f, 0.82f).Move(0, pressed ? Depth : 0);
        foreach (int x in new[] { 39, 72 }) AddIcon(button, arrow.Move(x, 47), 5, 4.4f);
    });

    static Picture Large(string name, bool pressed, Tone face, params Shape[] icon) =>
        HudPictures.Plate(name + (pressed ? "_pressed" : ""), 372, 392, 2, button =>
        {
            const float x = 93;
            float y = pressed ? 91 + Depth : 91;
            // Takes the resting height 91 and not y, since AddMedal adds Depth itself; y would
            // sink the medal twice.
            AddMedal(button, x, 91, 87, Livery.Gold, face, pressed);
            for (int i = 0; i < 12; i++)
            {
                // Studs at 15, 45 and so on to 345 degrees; 77 lies on the rim, between the face's
                // edge at 67.9 and the outer 87.
                SKPoint stud = OnOval(x, y, 77, 77, i * 30 + 15);
                Ornament.Stud(button, stud.X, stud.Y, 3.6f, Livery.Gold, 2.4f);
            }
            foreach (Shape part in icon) AddIcon(button, part.Move(x, y), 7);
        });

    static void AddMedal(Cutout button, float x, float y, float radius, Tone rim, Tone face, bool pressed)
    {
        // Added before y changes, so the shadow stays put and the pressed medal covers most of it.
        button.AddSpot(Oval(x, y + 11, radius + 2.5f, radius + 2.5f), Palette.Ink);
        if (pressed)
        {
            y += Depth;
            face = new Tone(face.Base, face.Dark, face.Dark);
        }
        button.Add(Oval(x, y, radius, radius), rim, 4, 7);
        Shape inner = Oval(x, y, radius * 0.78f, radius * 0.78f);
        // Ink fills what the face moved down by 7 leaves free: a crescent along the upper edge, as
        // if the rim cast a shadow.
        button.Add(inner, face, 0, 8, inside: canvas => canvas.Outside(inner.Move(0, 7), outside => outside.DrawColor(Palette.Ink)));
    }

    static void AddIcon(Cutout button, Shape icon, float shadow, float line = 5)
    {
        button.Add(icon.Move(0, shadow), Palette.Ink, line: line);
        button.Add(icon, Livery.Marble, 0, 6, line);
    }
}
