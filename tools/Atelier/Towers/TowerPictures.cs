using static Atelier.Tower;

namespace Atelier;

/// <summary>
/// The towers, each with an outline and a colour of its own. (0, 0) is the middle of the footprint's lower edge; no picture has anything
/// below it.
/// </summary>
static class TowerPictures
{
    const string Props = "VessarkQVArt/Props/";

    public static IEnumerable<Picture> All =>
    [
        Standing(Folder + "tower_arrow", 54, 172, ArrowTower.Paint, 0.54468083f),
        Standing(Folder + "tower_cannon", 62, 106, Catapult.Plain.Paint, EngineSize),
        .. IceTower.Pictures,
        Ballista.Base,
        BallistaHead.Plain.Picture(Folder + "tower_ballista_head", 1, true),
        OfGreekFire("tower_greekfire", 0),
        OfGreekFire("tower_greekfire_doused", null),
        OfBrazier("prop_brazier_1x1", Palette.Iron, 0),
        OfBrazier("prop_brazier_1x1_doused", Palette.Gold, null),
        OfBrazier("prop_brazier_1x1_doused_gray", Palette.Iron, null),
        SpikeTrap.Plain.Picture(Folder + "tower_spikes", 1),
        Picture.OfThing(Folder + "tower_mudpit", new SKRect(-50, -100, 50, 0), MudPit.Paint),
    ];

    static Picture OfGreekFire(string name, float? fire) =>
        Standing(Folder + name, 50, 156, (ground, cutout) => GreekFire.Paint(ground, cutout, fire));

    static Picture OfBrazier(string name, Tone metal, float? fire) =>
        Standing(Props + name, 50, 138, (ground, cutout) => Brazier.Paint(ground, cutout, metal, fire));
}
