namespace Atelier;

/// <summary>The map's colours, from the darkest to the lightest: always below the boxes and texts that lie on it.</summary>
static class Slate
{
    public static readonly SKColor Sea = new(0x1C, 0x1F, 0x24);
    public static readonly SKColor Ground = new(0x22, 0x25, 0x2B);
    public static readonly SKColor Wave = new(0x25, 0x29, 0x30);
    public static readonly SKColor Roof = new(0x28, 0x2B, 0x32);
    public static readonly SKColor Wall = new(0x30, 0x34, 0x3D);
    public static readonly SKColor Landmark = new(0x3A, 0x3F, 0x49);
}
