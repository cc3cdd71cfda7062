namespace Atelier;

/// <summary>Everything painted that can be read: the logo, and how a battle ended. All or nothing: the game expects whole sets.</summary>
static class TitlePictures
{
    public static IEnumerable<Picture> All =>
        Lettering.HasFonts ? [Logo.Plate, Logo.English, Logo.Chinese("cn", "罗马防线"), Logo.Chinese("tw", "羅馬防線"), .. ResultTitles.All] : [];
}
