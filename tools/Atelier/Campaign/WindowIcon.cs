using static Atelier.Shape;

namespace Atelier;

/// <summary>The logo's eagle and its shield, for the window and the program's file: still an eagle at 16 pixels.</summary>
static class WindowIcon
{
    public static Picture Picture => HudPictures.Plate("icon", 256, 256, 2, icon =>
    {
        Shape shield = Drawn($"M8 16 C30 16 48 12 64 5 C80 12 98 16 120 16 C124 66 106 106 64 123 C22 106 4 66 8 16 Z");
        icon.Add(shield, Livery.Brass, 3, 5);
        icon.Add(shield.Scale(0.84f, 0.84f, 64, 62), Livery.Crimson, 0, 4, 4);
        icon.At(54, 86, () => Crest.AddHead(icon), scale: 0.86f);
    }) with
    {
        IsIcon = true,
    };
}
