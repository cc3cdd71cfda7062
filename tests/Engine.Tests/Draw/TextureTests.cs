/*
 * Writes pixels to textures and reads them back, as raw bytes and as colours, and decodes picture
 * files from memory. The expected arrays hold four bytes a pixel: red, green, blue, alpha.
 */
namespace Engine.Tests;

/// <summary>Pixels there and back. The first row is the bottom one, in writing and in reading.</summary>
public class TextureTests
{
    /// <summary>
    /// The half-transparent green keeps its full 255, so the test would notice colours multiplied
    /// by alpha.
    /// </summary>
    static readonly byte[] red = [255, 0, 0, 255], halfGreen = [0, 255, 0, 128], nothing = [0, 0, 0, 0], dimBlue = [0, 0, 100, 255];

    [Test]
    public void What_was_written_is_read()
    {
        byte[] rows = [.. red, .. halfGreen, .. nothing, .. dimBlue];
        Texture texture = new(2, 2);
        texture.Write(rows);
        Assert.That(texture.Read(), Is.EqualTo(rows));
    }

    [Test]
    public void Colours_are_clamped_and_halves_go_to_the_even_neighbour()
    {
        Texture texture = new(1, 1);
        // 0.5 × 255 = 127.5 lies between 127 and 128 and becomes 128, the even one.
        texture.Write([new Color(2, 0.5f, -1)]);
        Assert.That(texture.Read(), Is.EqualTo(new byte[] { 255, 128, 0, 255 }));
    }

    [Test]
    public void A_file_starts_with_its_last_row()
    {
        byte[] redOverBlue = Convert.FromBase64String(
            "iVBORw0KGgoAAAANSUhEUgAAAAEAAAACCAIAAAAW4yFwAAAADUlEQVR42mP4zwAC/wEIAAH/Bs6pJQAAAABJRU5ErkJggg==");
        Assert.That(Texture.Decode(redOverBlue)!.Read(), Is.EqualTo(new byte[] { 0, 0, 255, 255, 255, 0, 0, 255 }));
    }

    /// <summary>
    /// Decode answers with null instead of throwing, so callers have to check for it.
    /// </summary>
    [Test]
    public void Bytes_that_are_no_picture_give_null() => Assert.That(Texture.Decode("no picture"u8), Is.Null);
}
