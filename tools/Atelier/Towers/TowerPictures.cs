/*
 * Gathers every tower picture, with its path, frame and state, and leaves the painting to the
 * classes of the towers. Most upright ones go through Standing, which supplies the cut-out and
 * scales the pixels to the size at which the games draw them. The flat mud pit and spike trap need
 * neither and make their pictures directly.
 */
using static Atelier.Tower;

namespace Atelier;

/// <summary>
/// The towers, each with an outline and a colour of its own. (0, 0) is the middle of the footprint's lower edge; no picture has anything
/// below it.
/// </summary>
static class TowerPictures
{
    const string Props = "VessarkQVArt/Props/";

    /// <summary>
    /// Each read builds the whole list anew. The fires loop, so their phase stops short of 1, which
    /// would repeat frame 0: twelve frames run from 0 to 11/12. The spikes rise once, so their nine
    /// frames include both 0 and 1.
    /// </summary>
    public static IEnumerable<Picture> All =>
    [
        Standing(Folder + "tower_arrow", 57, 172, ArrowTower.Paint, 0.54468083f),
        Standing(Folder + "tower_cannon", 62, 106, (ground, cutout) => Catapult.Plain.Paint(ground, cutout, 0, true), EngineSize),
        .. Catapult.Plain.Frames("CatapultFireReload6fps", 5),
        .. Catapult.Ballistics.Frames("CatapultBallistics6fps", 2),
        .. Catapult.Grapeshot.Frames("CatapultGrapeshot6fps", 6),
        .. IceTower.Pictures,
        Ballista.Base,
        BallistaHead.Plain.Picture("tower_ballista_head", 1, true),
        .. BallistaHead.Plain.Frames("BallistaHeadFire6fps", 3),
        .. BallistaHead.HeavyBolt.Frames("BallistaHeavyboltFire6fps", 1),
        .. BallistaHead.SiegeBolt.Frames("BallistaSiegeboltFire6fps", 1),
        OfGreekFire("tower_greekfire", 0),
        OfGreekFire("tower_greekfire_doused", null),
        .. Enumerable.Range(0, 12).Select(frame => OfGreekFire($"GreekfireFlame12fps/{frame:00}", frame / 12f)),
        OfBrazier("prop_brazier_1x1", false, 0),
        OfBrazier("prop_brazier_1x1_doused", true, null),
        OfBrazier("prop_brazier_1x1_doused_gray", false, null),
        .. Enumerable.Range(0, 8).Select(frame => OfBrazier($"BrazierGrayFire8fps/{frame:00}", false, frame / 8f)),
        .. Enumerable.Range(0, 8).Select(frame => OfBrazier($"BrazierFire8fps/{frame:00}", true, frame / 8f)),
        SpikeTrap.Plain.Picture(Folder + "tower_spikes", 1),
        .. SpikeTrap.Plain.Frames("SpikesRise"),
        .. SpikeTrap.Forge.Frames("SpikesRiseForge"),
        .. SpikeTrap.Mechanism.Frames("SpikesRiseMechanism"),
        Picture.OfThing(Folder + "tower_mudpit", new SKRect(-50, -100, 50, 0), MudPit.Paint),
        .. PerkBadges.All,
    ];

    /// <summary>
    /// Lit, doused and flickering pictures share one frame, so that one can replace another without
    /// a shift.
    /// </summary>
    static Picture OfGreekFire(string name, float? fire) =>
        Standing(Folder + name, 50, 156, (ground, cutout) => GreekFire.Paint(ground, cutout, fire));

    static Picture OfBrazier(string name, bool isGolden, float? fire) =>
        Standing(Props + name, 50, 138, (ground, cutout) => Brazier.Paint(ground, cutout, isGolden, fire));
}
