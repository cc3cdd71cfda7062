namespace Atelier.Tests;

public class BridgeTests
{
    /// <summary>The game lays a bridge over the water by this part of its picture: x and y from the lower left, width, height.</summary>
    [TestCase("bridge_1x1", 16, 141, 472, 232)]
    [TestCase("bridge_1x1_v", 164, 21, 183, 471)]
    [TestCase("bridge_1x2", 20, 188, 472, 136)]
    [TestCase("bridge_1x2_v", 177, 20, 158, 472)]
    public void Deck_and_rails_fill_their_part_of_the_picture(string name, int x, int y, int width, int height)
    {
        using SKBitmap picture = Catalogue.All.Single(picture => picture.Name == name).Render();
        SKColor[] pixels = picture.Pixels;
        int[] inked = [.. Enumerable.Range(0, pixels.Length).Where(i => pixels[i].Alpha > 128)];
        int left = inked.Min(i => i % 512), right = inked.Max(i => i % 512) + 1, top = inked[0] / 512, bottom = inked[^1] / 512 + 1;
        Assert.That(new[] { left, 512 - bottom, right - left, bottom - top }, Is.EqualTo(new[] { x, y, width, height }).Within(2));
    }
}
