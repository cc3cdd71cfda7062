/*
 * Checks three promises of the cloud generator: the square pattern can be laid side by side
 * without a visible edge, a seed fixes the exact bytes, and an argument out of range is refused by
 * its name. The bytes lie row by row, so pixel (x, y) is at y * size + x.
 */
namespace VessarkQV.Core.Tests;

public sealed class CloudNoiseTests
{
    /// <summary>Where the pattern meets itself, neighbours differ no more than anywhere else.</summary>
    [TestCase(0)]
    [TestCase(6)]
    public void Clouds_have_no_seam(int blur)
    {
        const int Size = 64;
        byte[] clouds = QVCloudShadowNoise.Generate(Size, 7, 3, 2, blur);
        // The remainder wraps round the edge: from x = 63 one step to the right leads to column 0.
        int Step(int x, int y, int dx, int dy) =>
            Math.Abs(clouds[y * Size + x] - clouds[(y + dy) % Size * Size + (x + dx) % Size]);
        int seam = 0, inside = 0;
        for (int i = 0; i < Size; i++)
        {
            seam = Math.Max(seam, Math.Max(Step(Size - 1, i, 1, 0), Step(i, Size - 1, 0, 1)));
            for (int x = 0; x < Size - 1; x++) inside = Math.Max(inside, Math.Max(Step(x, i, 1, 0), Step(i, x, 0, 1)));
        }
        Assert.That(seam, Is.LessThanOrEqualTo(inside));
        Assert.That(clouds.Max() - clouds.Min(), Is.GreaterThan(60), "and they are no fog");
    }

    /// <summary>Two clouds lie across eight pixels: pixel (0, 0) has the exact value of the first, pixel (4, 4) that of the last.</summary>
    [TestCase(0, 0, 12)]
    [TestCase(1, 137, 75)]
    public void The_same_seed_gives_the_same_clouds(int seed, int first, int last)
    {
        byte[] clouds = QVCloudShadowNoise.Generate(8, seed, 2, 1, 0);
        Assert.That((clouds[0], clouds[4 * 8 + 4]), Is.EqualTo((first, last)));
    }

    /// <summary>
    /// One argument in each case is out of range, so the name in the exception tells which check
    /// refused it.
    /// </summary>
    [TestCase(7, 1, 1, 0, "size")]
    [TestCase(8, 0, 1, 0, "baseCells")]
    [TestCase(8, 1, 9, 0, "octaves")]
    [TestCase(8, 1, 1, 3, "blurRadius")]
    public void Impossible_clouds_are_refused(int size, int cells, int octaves, int blur, string name) =>
        Assert.That(() => QVCloudShadowNoise.Generate(size, 0, cells, octaves, blur),
            Throws.InstanceOf<ArgumentOutOfRangeException>().With.Property("ParamName").EqualTo(name));
}
