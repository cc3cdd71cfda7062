namespace Atelier;

/// <summary>A picture in all the sizes that Windows shows of a program, in the one file that it reads them from.</summary>
static class IconFile
{
    static readonly int[] sizes = [16, 24, 32, 48, 256];

    public static void Save(Picture picture, string file)
    {
        const int headLength = 6, entryLength = 16;
        const short unused = 0, icon = 1, planes = 1, bitsPerPixel = 32;
        byte[][] images = Array.ConvertAll(sizes, size =>
        {
            using SKBitmap bitmap = picture.Render((float)size / picture.Width);
            return Workshop.Encode(bitmap);
        });
        using BinaryWriter writer = new(File.Create(file));
        writer.Write(unused);
        writer.Write(icon);
        writer.Write((short)sizes.Length);
        int start = headLength + entryLength * sizes.Length;
        for (int i = 0; i < sizes.Length; i++)
        {
            // 256 does not fit into a byte, and is written as 0.
            byte edge = unchecked((byte)sizes[i]);
            writer.Write(edge);
            writer.Write(edge);
            writer.Write(unused);
            writer.Write(planes);
            writer.Write(bitsPerPixel);
            writer.Write(images[i].Length);
            writer.Write(start);
            start += images[i].Length;
        }
        foreach (byte[] image in images) writer.Write(image);
    }
}
