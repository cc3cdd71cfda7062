using System.Runtime.InteropServices;

namespace VessarkQV.Game;

/// <summary>The values that the clouds' picture is made from. Equal ones give the same picture.</summary>
readonly record struct CloudPattern(int Size, int Seed, int Cells, int Octaves, int Blur)
{
    /// <summary>Keeps the numbers within limits, as painting takes time.</summary>
    public static CloudPattern Of(QVCloudShadowDef clouds)
    {
        int size = Math.Clamp(clouds.textureSize, 32, 512);
        return new CloudPattern(size, clouds.seed, Math.Clamp(clouds.baseCells, 1, 16), Math.Clamp(clouds.octaves, 1, 5),
            Math.Clamp(clouds.blurRadius, 0, Math.Min(size / 4, 32)));
    }

    public Texture Paint()
    {
        byte[] noise = QVCloudShadowNoise.Generate(Size, Seed, Cells, Octaves, Blur);
        uint[] greys = Array.ConvertAll(noise, grey => grey * 0x010101u | 0xFF000000);
        Texture picture = new(Size, Size, $"VessarkQV Cloud Noise {Size}px seed {Seed}") { Repeat = true };
        picture.Write(MemoryMarshal.AsBytes<uint>(greys));
        return picture;
    }
}
