namespace VessarkQV.Game.Tests;

/// <summary>Levels are written by hand: a plant, a prop or a speaker that nobody painted would be a hole in the board.</summary>
public class LevelArtTests
{
    static IEnumerable<QVLevelDef> Levels => QVCampaignConfig.Data.levels;

    [TestCaseSource(nameof(Levels))]
    public void Everything_a_level_names_is_painted(QVLevelDef level)
    {
        string[] pictures =
        [
            .. (level.vegetation ?? []).Select(plant => "VessarkQVArt/Props/Vegetation/" + plant.id),
            .. (level.decorations ?? []).Select(decoration => "VessarkQVArt/Props/prop_" + decoration.id),
            .. (level.dialogue ?? []).Concat(level.dawnDialogue ?? []).Concat(level.rainDialogue ?? []).Select(line => "data/portraits/portrait_" + line.portrait),
        ];
        Assert.That(pictures.Distinct().Where(path => Assets.Load<Texture>(path) == null), Is.Empty);
    }
}
