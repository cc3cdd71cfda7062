/*
 * Lists the speakers, one Person per row, as data without any drawing. A row names the methods
 * from Headgear, Helmets, Marks and the other wardrobe classes that draw its parts, and sets the
 * tones and the numbers for the face. PortraitPictures.All turns each row into a picture, and
 * Paint calls the chosen methods in a fixed order, so the order within a row has no effect on the
 * drawing. What a row leaves out keeps the default from Person.
 */
namespace Atelier;

/// <summary>The speakers of the campaign's scenes.</summary>
static class People
{
    /// <summary>
    /// These tones must stay above All: static fields are initialised in the order of the text, and
    /// a row that reads a tone further down would get it before it is set. Each of the three serves
    /// two speakers, so a change to moss recolours both the scout and vercingetorix.
    /// </summary>
    static readonly Tone bronze = Livery.Of(0xC98B3C), moss = Livery.Of(0x5E8B4A), royal = Livery.Of(0x3E62B0);
    /// <summary>
    /// Used for hannibal's cloth and cloak and for aurelian's cloak.
    /// </summary>
    static readonly Tone purple = Livery.Of(0x7B3F8C);

    /// <summary>
    /// The name becomes part of the picture's path, as in portrait_scout, so it must be unique, and
    /// renaming a speaker moves the file. Cut is Haircuts.Short unless set, which is why rows with
    /// a helmet, hood, pelt or fur cap set it to null, while those with a wreath or circlet keep
    /// their hair. Behind holds one thing only, either long hair or the back of the headgear.
    /// Odoacer shows the defaults: without a Hat that step is skipped, and he keeps olive skin and
    /// brown hair. The scout's Mouth of 0.9 is above 0.7, the limit for a grin.
    /// </summary>
    public static readonly Person[] All =
    [
        new("legate")
        {
            Hat = Helmets.Crested, Behind = Helmets.CrestedBehind, Cut = null, Beard = Beards.Stubble,
            Armour = Armours.Bands, Collar = Cloaks.Scarf,
            Jaw = 0.8f, Brow = 3, Mouth = 0.5f, Gaze = new(0.08f, 0.06f),
        },
        new("scout")
        {
            Skin = Skins.Fair, Hair = Skins.Ginger, Marks = Marks.Freckles,
            Hat = Headgear.Hood, Behind = Headgear.HoodBehind, Cut = null, Over = Cloaks.Scout, Cloak = moss,
            Jaw = -0.8f, Nose = 0.72f, Brow = -4, BrowWidth = 7, Lid = 0.04f, Mouth = 0.9f, Gaze = new(0.36f, -0.08f),
        },
        new("romulus")
        {
            Hair = Skins.Black, Hat = Headgear.Wolf, Behind = Headgear.WolfBehind, Cut = null, Beard = Beards.Boxed,
            Cloth = Skins.Linen, Collar = Cloaks.Paws,
            Jaw = 0.4f, Nose = 0.9f, Brow = 4, Mouth = 0.3f,
        },
        new("brennus")
        {
            Skin = Skins.Fair, Hair = Skins.Blond, Hat = Helmets.Winged, Cut = null, Beard = Beards.Walrus, Metal = bronze,
            Armour = Armours.Mail, Collar = Cloaks.Torque, Over = Cloaks.Plaid, Cloak = royal,
            Jaw = 1, Nose = 1.15f, Brow = 5, BrowWidth = 12, Mouth = -0.2f, Gaze = new(0.2f, 0.16f),
        },
        new("hannibal")
        {
            Skin = Skins.Tan, Hair = Skins.Black, Hat = Helmets.Peaked, Cut = null, Beard = Beards.Curly, Metal = bronze,
            Plume = Skins.Linen, Armour = Armours.Muscles, Cloth = purple, Over = Cloaks.Plain, Cloak = purple, OverEyes = Marks.EyePatch,
            Nose = 1.1f, Brow = 6, Mouth = 0.1f, Gaze = new(0, 0.08f),
        },
        new("caesar")
        {
            Skin = Skins.Pale, Hair = Skins.Grey, Cut = Haircuts.Thin, Hat = Headgear.Laurel, Armour = Armours.Toga,
            Jaw = -0.5f, Nose = 1.18f, Brow = 1, BrowWidth = 7, Lid = 0.34f, Mouth = 0.1f, Age = 1, Gaze = new(0.44f, 0.2f),
        },
        new("vercingetorix")
        {
            Skin = Skins.Fair, Hair = Skins.Ginger, Cut = Haircuts.Long, Behind = Haircuts.LongBehind, Hat = Headgear.Band,
            Plume = Livery.Gold, Beard = Beards.MoustacheAlone, Armour = Armours.Mail, Collar = Cloaks.Torque,
            Over = Cloaks.Plaid, Cloak = moss,
            Jaw = 0.5f, Nose = 0.95f, Brow = 6, Mouth = -0.3f,
        },
        new("warlord")
        {
            Skin = Skins.Pale, Hair = Skins.Rust, Cut = Haircuts.Wild, Behind = Haircuts.WildBehind, Beard = Beards.Forked,
            Marks = Marks.Woad, Cloth = Livery.Leather, Over = Cloaks.Fur, Cloak = Skins.Wolf,
            Jaw = 0.7f, Nose = 0.85f, Brow = 8, BrowWidth = 12, Lid = 0.1f, Mouth = -0.8f, Gaze = new(0.06f, 0.1f),
        },
        new("aurelian")
        {
            Hair = Skins.Grey, Hat = Headgear.Rays, Beard = Beards.Boxed, Metal = Livery.Gold,
            Armour = Armours.Muscles, Over = Cloaks.Plain, Cloak = purple,
            Jaw = 0.8f, Brow = 6, Mouth = -0.2f, Age = 0.5f, Gaze = new(0.12f, 0.08f),
        },
        new("aetius")
        {
            Hat = Helmets.Ridged, Behind = Helmets.RidgedBehind, Cut = null, Beard = Beards.Full,
            Armour = Armours.Scales, Over = Cloaks.Plain, Cloak = royal,
            Jaw = 0.3f, Nose = 1.05f, Brow = 3, Age = 0.5f,
        },
        new("attila")
        {
            Skin = Skins.Amber, Hair = Skins.Black, Hat = Headgear.FurCap, Behind = Headgear.FurCapBehind, Cut = null,
            Beard = Beards.OfTheSteppe, Marks = Marks.Scar, Cloth = Livery.Teal, Metal = Livery.Iron, Armour = Armours.Plates,
            Over = Cloaks.Fur, Cloak = Skins.Bear,
            Jaw = 0.6f, Nose = 0.8f, Brow = 8, BrowWidth = 11, Lid = 0.38f, Mouth = -0.6f, Gaze = new(0.02f, 0.12f),
        },
        new("majorian")
        {
            Skin = Skins.Fair, Cut = Haircuts.Curly, Hat = Headgear.Diadem, Metal = Livery.Gold, Armour = Armours.Scales,
            Over = Cloaks.Plain,
            Jaw = -0.2f, Nose = 0.9f, Brow = 0, BrowWidth = 8, Lid = 0.1f, Mouth = 0.5f, Gaze = new(0.34f, -0.22f),
        },
        new("vandal")
        {
            Skin = Skins.Pale, Hair = Skins.Blond, Cut = Haircuts.Long, Behind = Haircuts.LongBehind, Hat = Headgear.Crown,
            Metal = Livery.Gold, Beard = Beards.Goatee, Cloth = Livery.Slate, Over = Cloaks.Plain, Cloak = Livery.Teal,
            Jaw = -0.3f, Nose = 1.1f, Brow = 5, Lid = 0.3f, Mouth = 0.4f, Gaze = new(0.46f, 0.1f),
        },
        new("odoacer")
        {
            Cut = Haircuts.Thin, Beard = Beards.Walrus, Armour = Armours.Plates, Over = Cloaks.Fur, Cloak = Livery.Of(0x4E4650),
            Jaw = 1, Nose = 1.2f, Brow = 7, BrowWidth = 12, Lid = 0.3f, Mouth = -0.4f, Age = 1, Gaze = new(0.12f, 0.14f),
        },
    ];
}
