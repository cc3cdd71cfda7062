/*
 * Turns each level of the default campaign into one test case, builds from its ids the asset paths
 * of its landmark, plants, props and portraits, and fails with the paths that load no texture.
 */
namespace VessarkQV.Game.Tests;

/// <summary>Levels are written by hand: a plant, a prop, a speaker or a landmark without a picture would leave a hole.</summary>
public class LevelArtTests
{
    static IEnumerable<TestCaseData> Levels =>
        QVCampaign.CreateDefault().levels.Select(level => new TestCaseData(level).SetArgDisplayNames(level.id));

    [TestCaseSource(nameof(Levels))]
    public void Everything_a_level_names_is_painted(QVLevelDef level)
    {
        IEnumerable<QVDialogueLine> lines = (level.dialogue ?? []).Concat(level.dawnDialogue ?? []).Concat(level.rainDialogue ?? []);
        string[] pictures =
        [
            "VessarkQVArt/UI/Campaign/RoadmapA/landmark_" + level.id,
            .. (level.vegetation ?? []).Select(plant => "VessarkQVArt/Props/Vegetation/" + plant.id),
            .. (level.decorations ?? []).Select(decoration => "VessarkQVArt/Props/prop_" + decoration.id),
            .. lines.Select(line => "data/portraits/portrait_" + line.portrait),
        ];
        // The id list is asked apart from the pictures, since a portrait file may exist for a
        // speaker whom the list lacks.
        Assert.That(lines.Select(line => line.portrait).Distinct().Where(speaker => !QVCampaignPortraitArt.IsKnown(speaker)), Is.Empty,
            "QVCampaignPortraitArt.AllIds names all who speak");
        Assert.That(pictures.Distinct().Where(path => Assets.Load<Texture>(path) == null), Is.Empty);
    }
}
