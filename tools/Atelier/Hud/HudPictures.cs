using static Atelier.Shape;

namespace Atelier;

/// <summary>The frame round a battle: bars, badges, buttons. Units are those of the interface, 1080 across the screen.</summary>
static class HudPictures
{
    public static IEnumerable<Picture> All => [Medallion];

    static Picture Medallion => new("AIGenAssets/VessarkQV/SemanticModel/laurel_rail", 236, 236, canvas =>
    {
        canvas.Scale(2);
        Cutout plate = Cutout.OfPlates();
        Shape plaque = Oval(60, 62, 40, 40);
        plate.AddShadow(plaque, 8);
        plate.Add(plaque, Livery.Crimson, 3, 5, inside: inside => Ornament.Stripes(inside, plaque, Livery.FrameStripe));
        Ornament.Wreath(plate, 60, 60, 38, Livery.Laurel, Livery.Crimson, line: 3);
        Ornament.Coin(plate, 60, 60, 18, 18);
        plate.Paint(canvas);
    });
}
