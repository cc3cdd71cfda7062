using static Atelier.Shape;

namespace Atelier;

static class Coins
{
    /// <summary>Drawn a little too large for its picture.</summary>
    static readonly SKMatrix fitted = new(0.94f, 0, 5.5f, 0, 0.915f, 3.5f, 0, 0, 1);

    /// <summary>A heap that swings when gold comes in. The lower coins lie in front.</summary>
    public static Picture Pile => HudPictures.Plate("ui_coin_pile", 681, 381, 681 / 185.04f, pile => pile.At(fitted, () =>
    {
        AddLying(pile, 92, 46, 26, 0.62f, 0);
        AddLying(pile, 62, 60, 25, 0.6f, -10);
        AddLying(pile, 122, 60, 25, 0.6f, 12);
        AddLying(pile, 92, 72, 26, 0.5f, 0);
        AddLying(pile, 40, 78, 25, 0.55f, 8);
        AddLying(pile, 146, 78, 25, 0.55f, -8);
        AddLying(pile, 66, 86, 24, 0.6f, 0);
        AddLying(pile, 118, 86, 24, 0.6f, 0);
        AddLying(pile, 24, 88, 20, 0.62f, 20);
        AddLying(pile, 162, 88, 20, 0.62f, -20);
        pile.At(92, 24, () => Ornament.Coin(pile, 0, 0, 20, 20, 3.4f), -8);
    }), 3.2f);

    /// <summary>Four frames of a coin that spins.</summary>
    public static Picture Flip => new("VessarkQVArt/FX/coin_flip_strip", 256, 64, canvas =>
    {
        Cutout strip = Cutout.OfPlates();
        float[] widths = [27, 17.8f, 5.4f, 17.8f];
        for (int frame = 0; frame < 4; frame++) Ornament.Coin(strip, 32 + 64 * frame, 32, widths[frame], 27, 4.4f);
        strip.Paint(canvas);
    });

    /// <param name="flat">How much of its height is seen.</param>
    static void AddLying(Cutout pile, float x, float y, float radius, float flat, float turn)
    {
        pile.At(x, y + 6, () => pile.Add(Oval(0, 0, radius, radius * flat), Livery.Gold.Dark), turn);
        pile.At(x, y, () => Ornament.Coin(pile, 0, 0, radius, radius * flat, 3.2f), turn);
    }
}
