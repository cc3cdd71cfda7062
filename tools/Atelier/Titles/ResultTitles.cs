/*
 * Makes the tablet and one transparent picture of words for each outcome and language, gold for a
 * victory and steel for a defeat. All turns the two tables into pictures through Words, which
 * splits a title into lines and has Lettering shape and paint each one. The tablet is painted
 * apart from the words, so one tablet serves all titles.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// How a battle ended, in three languages, and the tablet behind the words. "result_titles_layout.json" names the size of each picture and
/// the place of the words: the game refuses titles that differ from it.
/// </summary>
static class ResultTitles
{
    const string Folder = "VessarkQVArt/UI/Campaign/ResultTitles/";
    const int Width = 1200, Height = 448, WordsWidth = 816, WordsHeight = 252;

    /// <summary>
    /// The name becomes the file name, and its start, zh-TW, also chooses the Traditional
    /// letterforms. A line break in the words starts a second line.
    /// </summary>
    static readonly (string Name, string Words)[] won =
    [
        ("en_victory", "THE OUTPOST\nHOLDS!"), ("en_endless_victory", "THEY RAN\nOUT OF MEN!"),
        ("zh-CN_victory", "据点守住了！"), ("zh-CN_endless_victory", "敌人没人可派了！"),
        ("zh-TW_victory", "據點守住了！"), ("zh-TW_endless_victory", "敵人沒人可派了！"),
    ];

    static readonly (string Name, string Words)[] lost =
    [
        ("en_defeat", "THE GATES\nHAVE FALLEN"), ("en_endless_defeat", "THE WATCH\nENDS HERE"),
        ("zh-CN_defeat", "大门失守了"), ("zh-CN_endless_defeat", "今天就守到这里"),
        ("zh-TW_defeat", "大門失守了"), ("zh-TW_endless_defeat", "今天就守到這裡"),
    ];

    public static IEnumerable<Picture> All =>
    [
        Tablet,
        .. won.Select(title => Words(title.Name, title.Words, Livery.Gold)),
        .. lost.Select(title => Words(title.Name, title.Words, Livery.Steel)),
    ];

    static Picture Tablet => new(Folder + "base", Width, Height, canvas =>
    {
        // From here on the tablet is 800 units wide, hence the 800 for mirroring the wing and the
        // 400 for the eagle in the middle.
        canvas.Scale(1.5f);
        Cutout tablet = Cutout.OfPlates();
        tablet.OnBothSides(800, () => tablet.At(466, 34, () => Crest.AddWing(tablet), scale: 0.92f));
        Shape frame = Ornament.Tablet(106, 58, 588, 220, 26), face = RoundBox(120, 71, 560, 194, 9);
        tablet.AddShadow(frame, 10);
        tablet.Add(frame, Livery.Brass.Base, inside: inside => Ornament.Stripes(inside, frame, Livery.FrameStripe));
        tablet.Add(face, Livery.Crimson.Base, inside: inside => inside.Fill(Box(120, 71, 560, 9), Palette.Ink));
        tablet.At(400, 52, () => Ornament.FeatheredEagle(tablet, 56, Livery.Gold, 4));
        tablet.Paint(canvas);
    });

    /// <summary>One line of Chinese, or two of English, which together are a little higher.</summary>
    static Picture Words(string name, string words, Tone tone) => new(Folder + name, WordsWidth, WordsHeight, canvas =>
    {
        const float pitch = 114;
        string[] lines = words.Split('\n');
        // A single line shrinks to fit: 8 characters get 790 / 8 = 98.75, while 5 would get 158
        // and stay at 136. Two lines get 136 whatever their length, so they must be short.
        float size = lines.Length > 1 ? 136 : MathF.Min(136, 790f / words.Length);
        // Centres the block of lines: one line sits at y 126, two at 69 and 183.
        canvas.Translate(WordsWidth / 2f, WordsHeight / 2f - pitch * (lines.Length - 1) / 2);
        foreach (string line in lines)
        {
            using SKPath letters = Lettering.Word(line, size, inTaiwan: name.StartsWith("zh-TW"));
            Lettering.Paint(canvas, letters, tone, 9, 6);
            canvas.Translate(0, pitch);
        }
    });
}
