using static Atelier.Shape;

namespace Atelier;

/// <summary>The nine enemies. Each has one loud colour, an outline of its own, and something light that is still seen at night.</summary>
static class EnemyPictures
{
    public static IEnumerable<Picture> All => Enumerable.Range(0, 8).Select(frame =>
        Picture.OfThing($"AIGenAssets/VessarkQV/Enemies/GruntWalk8fps/{frame:00}", new SKRect(-50, -100, 50, 9.5f), canvas =>
        {
            canvas.Shadow(0, 0, 25, 7.5f);
            var cutout = new Cutout(2.8f, 1.4f);
            Grunt.AddTo(cutout, Pose.Walk(frame));
            cutout.Paint(canvas);
        }));

    static Puppet Grunt
    {
        get
        {
            var wool = new Tone(0x9FBBD2, 0x6A8CAB, 0x45627F);
            return new Puppet
            {
                Cloth = wool,
                Sleeve = wool,
                Face = cutout =>
                {
                    Features.Eyes(cutout, 19, 18, Palette.RedHair.Dark);
                    Features.Moustache(cutout, 19, Palette.RedHair);
                    Features.Nose(cutout, 19, Palette.Skin);
                },
                Hat = cutout => Features.Cap(cutout, 19, Palette.Iron),
                InFarHand = cutout => cutout.At(3, 0, () => RoundShield(cutout, 17, Palette.Wood, Palette.Iron)),
                InNearHand = cutout => cutout.At(0, 0, () => Spear(cutout), -13),
            };
        }
    }

    static void RoundShield(Cutout cutout, float radius, Tone face, Tone rim)
    {
        cutout.Add(Oval(0, 0, radius * 0.86f, radius), rim, 1.6f, 3);
        cutout.Add(Oval(0, 0, radius * 0.66f, radius * 0.78f), face, 1.8f, 3.4f, 1.1f);
        cutout.Add(Oval(0.5f, 0, radius * 0.24f, radius * 0.27f), Palette.Steel, 1.4f, 2, 1.2f);
    }

    static void Spear(Cutout cutout)
    {
        cutout.Add(Rod(0, 19, 0, -40, 3.6f), Palette.Wood, 0, 1.2f, 1.1f);
        cutout.Add(Poly(0, -56, 5.2f, -43, 2, -38, -2, -38, -5.2f, -43), Palette.Steel, 1.4f, 2.4f, 1.2f);
    }
}
