/*
 * Checks measures of the towers that the game depends on: where the crystal of the ice towers
 * ends, because the beam starts there, and that all houses share one width. Both tests look
 * pictures up by name in the Catalogue.
 */
namespace Atelier.Tests;

public class TowerTests
{
    [TestCase("tower_ice")]
    [TestCase("tower_ice_deepfreeze")]
    [TestCase("tower_ice_calibration")]
    public void The_ice_beam_starts_at_the_tip_of_the_crystal(string name)
    {
        using SKBitmap tower = Catalogue.All.Single(picture => picture.Name == name).Render();
        Assert.That((tower.Width, tower.Height), Is.EqualTo((119, 305)));
        // Heights count from the lower edge, but rows from the top: 265 up in a picture of 305 is
        // row 40. Row 15, 25 pixels higher, must be empty.
        Assert.That(tower.GetPixel(30, 305 - 265), Is.EqualTo(SKColors.White));
        Assert.That(tower.GetPixel(30, 305 - 265 - 25).Alpha, Is.Zero, "above the tip");
    }

    /// <summary>The game draws a house with a perk at the scale of the house without one.</summary>
    [Test]
    public void All_houses_are_equally_wide()
    {
        IEnumerable<Picture> houses = Catalogue.All.Where(picture => picture.Name.StartsWith("tower_house_"));
        // Width over PerUnit is the width in units of the game, so houses painted at different
        // resolutions still compare. If no house were found, the count of 0 would fail too.
        Assert.That(houses.Select(house => house.Width / house.PerUnit).Distinct().Count(), Is.EqualTo(1));
    }
}
