/*
 * Guards level data with two groups of checks, each of which throws at the first broken rule.
 * Validate needs only the campaign itself: it takes the levels in order and looks at ids, then
 * star and life counts, then scenes. The checks of plants, decorations, lights and terrain also
 * need the size of the board, so BuildConfig calls them once that is settled and the rows are laid
 * out. Ids are checked before anything else in a level, because the later messages name it by
 * them.
 */
using static VessarkQV.Core.QVValidate;

namespace VessarkQV.Core;

/// <summary>What a level must keep to, beside the rules for its numbers. The first broken rule throws its message.</summary>
public static partial class QVCampaign
{
    public static void Validate(QVCampaignData data)
    {
        ArgumentNullException.ThrowIfNull(data);
        Require(data.levels is { Length: > 0 }, "campaign has no levels");
        // Case counts when ids are compared, so "Ostia" and "ostia" are two levels.
        HashSet<string> ids = [];
        foreach (QVLevelDef level in data.levels)
        {
            // A null entry fails here too, so the level can be used freely below.
            Require(!string.IsNullOrEmpty(level?.id), "level missing id");
            Require(ids.Add(level.id), $"duplicate level id '{level.id}'");
            CheckNumbers(level);
            CheckScenes(level);
        }
    }

    static void CheckNumbers(QVLevelDef level)
    {
        string id = level.id;
        Require(level.starLives2 >= 1, $"level {id} starLives2 must be >= 1");
        Require(level.starLives3 >= level.starLives2, $"level {id} starLives3 must be >= starLives2");
        // Zero or less leaves the lives to the base numbers, which are not known here, so there is
        // nothing to compare. With 20 lives, starLives3 may be 20, for losing none, but not 21.
        Require(level.startLives <= 0 || level.startLives >= level.starLives3,
            $"level {id} starLives3 ({level.starLives3}) exceeds startLives ({level.startLives}) — 3 stars would be unreachable");
        Require(level.waveGapSeconds >= 0, $"level {id} waveGapSeconds cannot be negative");
        // Zero leaves the gold alone: in LayBattle, Own takes a level's number only when it is
        // above zero.
        Require(level.startGold == 0, $"level {id} authors startGold ({level.startGold}) — the opening purse is " +
            $"fixed campaign-wide in numbers_qv.json (260) and levels may not override it");
    }

    /// <summary>Day, night and rain, and their dialogues.</summary>
    static void CheckScenes(QVLevelDef level)
    {
        string id = level.id;
        Require(HasTexts(level.dialogue), $"level {id} has a dialogue line with no text id");

        Require(HasTexts(level.dawnDialogue), $"level {id} has a dawn dialogue line with no text id");
        // A missing or empty scene passes; one with lines needs a wave to play at.
        Require(level.dawnDialogue is not { Length: > 0 } || level.sceneFlipWave > 0,
            $"level {id} authors a dawn scene but has no sceneFlipWave — it could never play");

        Require(level.rainStartWave >= 0, $"level {id} rainStartWave cannot be negative");
        // Counts only waves that the level brings itself. Without them the base numbers' waves are
        // played, and how many those are is not known here. Rain from wave 5 needs at least 5
        // waves.
        Require(level.waves is not { Length: > 0 } waves || waves.Length >= level.rainStartWave,
            $"level {id} starts raining on wave {level.rainStartWave} but only has {level.waves?.Length} waves");
        Require(HasTexts(level.rainDialogue), $"level {id} has a rain dialogue line with no text id");
        Require(level.rainDialogue is not { Length: > 0 } || level.rainStartWave > 0,
            $"level {id} authors a rain scene but has no rainStartWave — it could never play");

        Require(QVScene.IsValidMood(level.scene), $"level {id} has unknown scene '{level.scene}' (expected empty, 'day' or 'night')");
    }

    /// <summary>
    /// No list at all is fine, but a null line within a list counts as one without text.
    /// </summary>
    static bool HasTexts(QVDialogueLine[]? lines) => lines == null || Array.TrueForAll(lines, line => !string.IsNullOrEmpty(line?.text));

    /// <summary>
    /// The size must be that of the finished board, which may come from the level or from the base
    /// numbers. PlantRows has by then skipped plants that lie off it, so they are reported here.
    /// </summary>
    public static void ValidateVegetation(QVLevelDef level, int cols, int rows)
    {
        HashSet<(int, int)> taken = [];
        foreach (QVVegetationDef plant in level.vegetation ?? [])
        {
            Require(!string.IsNullOrEmpty(plant?.id), $"level {level.id} has vegetation with no id");
            string id = plant.id;
            int x = plant.x, y = plant.y;
            // Something must follow the prefix: "tree_03" passes, while "tree_" alone and
            // "tree_Oak" do not.
            Require(IsPlantId(id, "shrub_") || IsPlantId(id, "tree_"), $"level {level.id} has unknown vegetation id '{id}'");
            Require(x >= 0 && y >= 0 && x < cols && y < rows,
                $"level {level.id} vegetation {id} is outside the {cols}x{rows} grid at ({x},{y})");
            Require(taken.Add((x, y)), $"level {level.id} places more than one plant in cell ({x},{y})");
        }
    }

    /// <summary>Decorations may overlap, but not begin in the same cell.</summary>
    public static void ValidateDecorations(QVLevelDef level, int cols, int rows)
    {
        HashSet<(int, int)> taken = [];
        foreach (QVMapDecorationDef decoration in level.decorations ?? [])
        {
            Require(!string.IsNullOrEmpty(decoration?.id), $"level {level.id} has a decoration with no id");
            string id = decoration.id;
            int x = decoration.x, y = decoration.y;
            // Comes before the check of the place, which needs the width and height found here.
            Require(QVMapDecoration.TryFootprint(id, out int width, out int height),
                $"level {level.id} has unknown decoration id '{id}'");
            // The whole footprint must fit: on 20 columns, a width of 3 may start at x 17 and
            // cover 17 to 19, but not at 18. If it is wider than the board, no x passes.
            Require(x >= 0 && y >= 0 && x <= cols - width && y <= rows - height,
                $"level {level.id} decoration {id} footprint {width}x{height} is outside the {cols}x{rows} grid at ({x},{y})");
            Require(taken.Add((x, y)), $"level {level.id} places more than one decoration at ({x},{y})");
        }
    }

    public static void ValidateLights(QVLevelDef level, int cols, int rows)
    {
        HashSet<(int, int)> taken = [];
        foreach (QVLightDef light in level.lights ?? [])
        {
            Require(!string.IsNullOrEmpty(light?.id), $"level {level.id} has a light with no id");
            string id = light.id;
            int x = light.x, y = light.y;
            Require(IsKnownLightId(id), $"level {level.id} has unknown light id '{id}'");
            // A light takes a single cell, so no footprint is looked up.
            Require(x >= 0 && y >= 0 && x < cols && y < rows,
                $"level {level.id} light {id} is outside the {cols}x{rows} grid at ({x},{y})");
            Require(taken.Add((x, y)), $"level {level.id} places more than one light in cell ({x},{y})");
        }
    }

    /// <summary>The ground and the two masks that are laid over it.</summary>
    public static void ValidateTerrain(QVLevelDef level, int cols, int rows)
    {
        // Without ground of its own a level passes at once, and its masks are not looked at.
        if (level.terrain is not { Length: > 0 } terrain) return;
        // The checks inside are not given the level, so NameLevel puts its id before their
        // message.
        NameLevel(level, () =>
        {
            QVTerrainLayers.Parse(terrain, cols, rows);
            ValidateOptionalMask(level.cityBase, cols, rows, "cityBase");
            ValidateOptionalMask(level.scorched, cols, rows, "scorched");
        });
    }

    /// <summary>
    /// Both masks are painted with the characters of walls; the name tells them apart.
    /// </summary>
    public static void ValidateOptionalMask(string[]? mask, int cols, int rows, string name) =>
        CheckRows(mask, name, QVBuildSurface.WallChars, cols, rows, "expected '#' or '.'");

    public static bool IsKnownLightId(string? id) => id == "brazier_1x1";

    /// <summary>The prefix, and then small letters, digits and '_'.</summary>
    public static bool IsPlantId(string? id, string prefix) =>
        id != null && id.Length > prefix.Length && id.StartsWith(prefix, StringComparison.Ordinal)
        && id.Skip(prefix.Length).All(c => char.IsAsciiLetterLower(c) || char.IsAsciiDigit(c) || c == '_');
}
