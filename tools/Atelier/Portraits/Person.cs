namespace Atelier;

/// <summary>Adds one part of a person to a bust.</summary>
delegate void Wear(Cutout bust, Person person);

/// <summary>One speaker as a row of choices. All share the same skull, so every hat, beard and armour fits.</summary>
sealed record Person(string Name)
{
    public Tone Skin = Skins.Olive, Hair = Skins.Brown, Metal = Livery.Steel, Plume = Livery.Coral, Cloth = Livery.Crimson,
        Cloak = Livery.Crimson;

    public Wear? Cut = Haircuts.Short, Beard, Hat, Over;
    public Wear Armour = Armours.Tunic;

    /// <summary>What lies behind the head: long hair, the back of a helmet.</summary>
    public Wear? Behind;

    /// <summary>On the skin: scars, paint, freckles.</summary>
    public Wear? Marks;
    public Wear? OverEyes;

    /// <summary>Round the neck.</summary>
    public Wear? Collar;

    /// <summary>-1 is narrow, 1 broad.</summary>
    public float Jaw;

    /// <summary>Length, 0.5 to 1.3.</summary>
    public float Nose = 1;

    /// <summary>-6 is open, 8 stern.</summary>
    public float Brow = 2;
    public float BrowWidth = 9;

    /// <summary>0 is wide awake, 0.5 sleepy.</summary>
    public float Lid = 0.1f;

    /// <summary>Where the eyes look: shares of their size, to the right and down.</summary>
    public SKPoint Gaze = new(0.3f, 0.08f);

    /// <summary>-1 is grim, 1 smiles; above 0.7 with teeth.</summary>
    public float Mouth = 0.2f;

    /// <summary>0 to 1: wrinkles.</summary>
    public float Age;
}

/// <summary>Skin, hair and fur of the speakers: richer than those of the small figures on the board.</summary>
static class Skins
{
    public static readonly Tone Fair = new(0xFFDDB8, 0xF3BC90, 0xCF8468);
    public static readonly Tone Olive = new(0xF8CFA0, 0xE3A571, 0xB56F50);
    public static readonly Tone Tan = new(0xD9A06E, 0xB57648, 0x834A3C);
    public static readonly Tone Pale = new(0xFCE6CC, 0xEFC7A4, 0xC78F7C);
    public static readonly Tone Amber = Livery.Of(0xD79A5E);
    public static readonly Tone Brown = new(0x8A5A3C, 0x5E3B2C, 0x3B2526);
    public static readonly Tone Black = new(0x55536A, 0x35323F, 0x201D29);
    public static readonly Tone Grey = new(0xDAD8D2, 0xB0AFB1, 0x7C7C8A);
    public static readonly Tone Ginger = new(0xF2944E, 0xCB5A2B, 0x8C3326);
    public static readonly Tone Rust = Livery.Of(0xA8522F);
    public static readonly Tone Blond = new(0xFFE08A, 0xE3AE45, 0xAA7430);
    public static readonly Tone Bear = new(0xB08A64, 0x7D5A42, 0x4E3733);
    public static readonly Tone Wolf = new(0xB9BDC2, 0x868C98, 0x565C6E);
    public static readonly Tone Linen = new(0xFFFFFF, 0xF1EBDC, 0xC5BBB0);
}
