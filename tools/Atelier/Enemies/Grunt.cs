namespace Atelier;

/// <summary>The foot soldier that comes in crowds: slate blue wool, iron cap, ginger moustache.</summary>
static class Grunt
{
    const float head = 19;

    static readonly Tone wool = new(0x9FBBD2, 0x6A8CAB, 0x45627F);

    public static readonly Fighter Fighter = new(_ => Dress());

    public static Puppet Dress(bool fallen = false) => new()
    {
        Cloth = wool,
        Sleeve = wool,
        Face = cutout =>
        {
            Faces.Cheek(cutout, head);
            Faces.Look(cutout, head, 18, Palette.RedHair.Dark, 1.06f, fallen);
            Features.Moustache(cutout, head, Palette.RedHair);
            Features.Nose(cutout, head, Palette.Skin);
        },
        Hat = Cap,
        InFarHand = cutout => cutout.At(2, 0, () => Shield(cutout)),
        InNearHand = cutout => cutout.At(0, 0, () => Gear.Spear(cutout), -13),
    };

    public static void Cap(Cutout cutout) => Features.Cap(cutout, head, Palette.Iron);

    public static void Shield(Cutout cutout) => Gear.RoundShield(cutout, 17, Palette.Wood, Palette.Iron);
}
