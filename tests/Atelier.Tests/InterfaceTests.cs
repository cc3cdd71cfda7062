/*
 * Compares the JSON files in the Campaign folder of the assets with the pictures that the
 * Catalogue paints. The slices file supplies one test case per frame, with the width of its
 * corners, and the sides between them must repeat. The layout file lists the result titles with
 * the sizes that the painted ones must have.
 */
using System.Text.Json.Nodes;

namespace Atelier.Tests;

/// <summary>Files beside the pictures tell the game how to cut them, and must agree with what is painted.</summary>
public class InterfaceTests
{
    /// <summary>
    /// The path climbs three folders from the test program, so it depends on where the build puts
    /// that program.
    /// </summary>
    static JsonNode Read(string name) =>
        JsonNode.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "../../../assets/VessarkQVArt/UI/Campaign", name)))!;

    static IEnumerable<TestCaseData> Frames =>
        Read("campaign_ui_slices.json")["pieces"]!.AsObject().Select(piece => new TestCaseData(piece.Key, (int)piece.Value!["slice"]!));

    /// <summary>The stripes lie ten units apart, which are 20 pixels.</summary>
    [TestCaseSource(nameof(Frames))]
    public void Sides_of_a_frame_repeat_between_its_corners(string name, int corner)
    {
        const int period = 20;
        using SKBitmap frame = Catalogue.All.Single(picture => picture.Name == name).Render();
        // Frames are taken to be square: the width serves for both directions.
        int side = frame.Width;
        // Each pixel is compared with the one a period further on, and both must lie between the
        // corners: with a side of 100 and corners of 30, at runs from 30 to 49.
        for (int at = corner; at < side - corner - period; at++)
            for (int depth = 0; depth < side; depth++)
            {
                Assert.That(Pixel(at + period, depth), Is.EqualTo(Pixel(at, depth)).Within(2), $"({at}, {depth})");
                Assert.That(Pixel(depth, at + period), Is.EqualTo(Pixel(depth, at)).Within(2), $"({depth}, {at})");
            }

        int[] Pixel(int x, int y)
        {
            SKColor color = frame.GetPixel(x, y);
            return [color.Red, color.Green, color.Blue, color.Alpha];
        }
    }

    /// <summary>The game stops when one differs.</summary>
    [Test]
    public void Result_titles_have_the_size_that_their_layout_names()
    {
        IEnumerable<string> named = Read("result_titles_layout.json")["frames"]!.AsArray()
            .Select(frame => $"{frame!["id"]} {frame["textureWidth"]} x {frame["textureHeight"]}");
        IEnumerable<string> painted = Catalogue.All.Where(picture => picture.Folder.EndsWith("ResultTitles"))
            .Select(title => $"{title.Name} {title.Width} x {title.Height}");
        // Name and size are compared as one text. The check goes one way: the layout may name
        // titles that nobody paints, but not the reverse.
        Assert.That(painted, Is.SubsetOf(named));
    }
}
