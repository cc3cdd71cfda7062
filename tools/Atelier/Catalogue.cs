/*
 * Gathers the pictures of the painting classes into one table of named families and offers them as
 * one sequence, in the order of the table.
 */
namespace Atelier;

/// <summary>Every picture that ships, by the folder that paints it.</summary>
public static class Catalogue
{
    /// <summary>
    /// The strings after the pictures are names of other entries, so renaming an entry means
    /// changing them too. They may point further down, as Landscapes does to Towers.
    /// </summary>
    public static readonly Family[] Families =
    [
        new("Business", BusinessPictures.All),
        new("Effects", EffectPictures.All),
        new("Enemies", EnemyPictures.All),
        new("Hud", HudPictures.All),
        new("Campaign", CampaignPictures.All, "Hud"),
        new("City", CityPictures.All, "Enemies"),
        new("Era", EraPictures.All, "City"),
        new("Titles", TitlePictures.All, "Campaign", "Hud"),
        new("Portraits", PortraitPictures.All),
        new("Landscapes", [.. Landmarks.All, .. Parallax.All], "Towers", "Enemies"),
        new("Towers", TowerPictures.All),
        new("Buildings", BuildingPictures.All, "Towers"),
        new("Alternative", AlternativePictures.All, "Towers", "Enemies", "Effects", "Ground"),
        new("Ground", GroundPictures.All),
        new("Plants", PlantPictures.All),
        new("Props", PropPictures.All),
    ];

    /// <summary>
    /// Flattened anew at each enumeration; the families themselves are built once.
    /// </summary>
    public static IEnumerable<Picture> All => Families.SelectMany(family => family.Pictures);
}
