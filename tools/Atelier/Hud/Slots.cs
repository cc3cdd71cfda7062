using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// Where a tower lies to be taken: a diamond with a light face, and in its lower corner room for the price. Neighbours touch, so none casts
/// a shadow; a thick black lower edge gives it depth.
/// </summary>
static class Slots
{
    const float X = 130.29f, Y = 134.12f;

    public static Picture Picture(string name, Tone tone) => HudPictures.Plate("ui_slot_" + name, 371, 381, 371 / 258.49023f, slot =>
    {
        Shape body = Diamond(X, Y - 3.5f, 119, 119).Rounded(8), face = Diamond(X, Y, 96.15f, 97.2f).Rounded(6);
        slot.AddSpot(Diamond(X, Y, 128.2f, 129.9f).Rounded(6), Palette.Ink);
        slot.AddSpot(body, tone.Base);
        slot.AddDetail(canvas => canvas.Within(body, inside =>
        {
            // The two lower edges lie in shade.
            inside.Fill(Poly(X - 140, Y - 3.5f, X + 140, Y - 3.5f, X, Y + 140), tone.Dark);
            inside.Fill(Diamond(X, Y - 3.5f, 108, 108), tone.Base);
            inside.Fill(Diamond(X, Y, 101, 102).Rounded(6), Palette.Ink);
            inside.Fill(face, Livery.Marble.Base);
            inside.Within(face, PaintEdges);
            inside.Fill(Poly(X - 70, Y + 54, X, Y + 66, X + 70, Y + 54, X, Y + 126), tone.Dark);
        }));

        void PaintEdges(SKCanvas canvas)
        {
            canvas.Outside(face.Move(0, 9), outside => outside.DrawColor(Palette.Ink));
            canvas.Fill(Poly(X - 120, Y + 50, X, Y + 62, X + 120, Y + 50, X + 120, Y + 130, X - 120, Y + 130), Palette.Ink);
        }
    });
}
