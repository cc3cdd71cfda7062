/*
 * Paints the shield for both states in the same place, so that one picture can replace the other.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>The button that leads to the menu.</summary>
static class MenuShield
{
    const float Middle = 42.8f;

    public static Picture Picture(bool pressed) => HudPictures.Plate(Name(pressed), 115, 125, HudPictures.TopBar, button =>
    {
        Shape shield = Drawn($"M8 10 C22 10 34 8 42.8 4 C51.6 8 63.6 10 77.6 10 C79 42 71 66 42.8 78 C14.6 66 6.6 42 8 10 Z");
        button.Add(shield.Move(0, 9), Palette.Ink);
        // The black copy above stays where it is, 9 units down; a pressed shield sinks 7 and
        // leaves 2 of them showing.
        button.At(0, pressed ? 7 : 0, () =>
        {
            button.Add(shield, Livery.Brass, 3, 5);
            button.Add(shield.Scale(0.74f, 0.74f, Middle, 38), pressed ? Livery.Slate : Livery.Blue, 0, 4, 4);
            // Bars of 34, 30 and 26 units, each starting 2 further in, stay centred while they
            // follow the narrowing shield.
            for (int i = 0; i < 3; i++) button.AddSpot(RoundBox(Middle - 17 + 2 * i, 20 + i * 12, 34 - 4 * i, 7, 3), Livery.LightText);
        });
    });

    static string Name(bool pressed) => pressed ? "ui_topbar_menu_pressed" : "ui_topbar_menu";
}
