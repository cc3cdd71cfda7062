/*
 * Makes three pictures for one bar that are meant to lie over each other. Each hands its painting
 * to HudPictures.Plate, which scales the canvas by TopBar; sizes counted in pixels are therefore
 * multiplied by Unit first, while bare numbers are already units of the interface. The frame
 * leaves its window unpainted, so that what lies beneath shows there.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>An empty trough, the cells that the game cuts off from the right as lives go, and the frame over both.</summary>
static class LifeBar
{
    /// <summary>
    /// Divides the 741 pixels of the cells into 37.05 each; a cut after 7 lives falls at 259.35
    /// pixels.
    /// </summary>
    const int Lives = 20;
    const float Unit = 1 / HudPictures.TopBar;

    public static Picture Track => HudPictures.Plate("ui_hp_track", 755, 47, HudPictures.TopBar, track =>
    {
        track.AddSpot(RoundBox(0, 0, 755 * Unit, 47 * Unit, 6), Palette.Rgb(0x2A1420));
        track.AddSpot(Box(0, 0, 755 * Unit, 8), Palette.Ink);
    }) with
    { Bleeds = true };

    public static Picture Cells => HudPictures.Plate("ui_hp_cells", 741, 35, HudPictures.TopBar, cells =>
    {
        const float width = 741 * Unit / Lives, height = 35 * Unit;
        for (int i = 0; i < Lives; i++)
        {
            cells.AddSpot(Box(i * width, 0, width, height), Livery.Coral.Base);
            cells.AddSpot(Box(i * width, 0, width, 7), Livery.Coral.Light);
            cells.AddSpot(Box(i * width, height - 7, width, 7), Livery.Coral.Dark);
            // The divider lies inside the right end of its own cell, so a row cut after a whole
            // cell still ends in ink.
            cells.AddSpot(Box((i + 1) * width - 3, 0, 3, height), Palette.Ink);
        }
    }) with
    { Bleeds = true };

    public static Picture Frame => HudPictures.Plate("ui_hp_frame", 916, 117, HudPictures.TopBar, frame =>
    {
        Shape window = RoundBox(133 * Unit, 35 * Unit, 749 * Unit, 41 * Unit, 5);
        frame.AddDetail(canvas =>
        {
            // Both fills keep out of the window; without this clip they would cover the cells.
            canvas.Outside(window, outside => outside.Fill(RoundBox(53.5f, 20, 623, 56.5f, 15), Palette.Ink));
            canvas.Outside(window, outside => outside.Body(RoundBox(56, 13, 618, 52, 13), Livery.Slate, 6, 0, Relief.FromAbove));
            canvas.Stroke(RoundBox(56, 13, 618, 52, 13), Palette.Ink, 5);
            canvas.Stroke(window, Palette.Ink, 5, 2);
            // The frame's own shadow on the cells.
            canvas.Within(window, inside => inside.Fill(Box(90, 35 * Unit, 600, 5.5f), Palette.Ink));
        });
        Ornament.Stud(frame, 665, 39, 3.6f, Livery.Gold, 0);
        frame.AddSpot(Oval(47, 48, 38, 38), Palette.Ink);
        frame.Add(Oval(47, 39, 36, 36), Livery.Gold, 4, 6);
        frame.Add(Oval(47, 39, 26.5f, 26.5f), Livery.Marble.Base, line: 4);
        frame.Add(Ornament.Heart(17.5f).Move(47, 41), Livery.Coral, 2.5f, 4, 3.6f);
    });
}
