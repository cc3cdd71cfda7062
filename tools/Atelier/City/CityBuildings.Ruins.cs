/*
 * Lists and paints the ruined buildings. Most are one heap from Ruin, told apart by two tones; the
 * wall and the senate have painters of their own, because one must join its neighbours and the
 * other is larger. Each painter lays the burnt ground on the canvas first and then collects walls,
 * beams, shards and stones in a cutout, roughly from back to front. The helpers below derive
 * bevels and corners from the size of a piece, so it can be resized by one number.
 */
using static Atelier.Shape;

namespace Atelier;

// What is left of a building when it has fallen: low, burnt, and still in its own colours.
static partial class CityBuildings
{
    /// <summary>
    /// The tone of each fallen beam, whatever the building was made of.
    /// </summary>
    static readonly Tone charred = new(0x7B6558, 0x52423C, 0x332A2A);

    static IEnumerable<Picture> Ruins =>
    [
        Cell("senate_ruin", SenateRuin, 200),
        Cell("wall_ruin", WallRuin) with { Bleeds = true },
        Ruin("arrow_tower", Palette.Plaster, Palette.Green), Ruin("ice_tower", Palette.DarkStone, Palette.Ice),
        Ruin("cannon_tower", Palette.DarkWood, Palette.Red), Ruin("ballista", Palette.DarkStone, Palette.Purple),
        Ruin("farm", Palette.Plaster, Palette.Straw), Ruin("warehouse", new Tone(0xE0A070, 0xBF7145, 0x84452E), Palette.Wood),
        Ruin("gold_mine", new Tone(0xB9B0B0, 0x8C8287, 0x5E555E), Palette.Gold), Ruin("temple", marble, Palette.Blue),
    ];

    /// <param name="wall">What stood upright, and <paramref name="top"/> what has come down.</param>
    static Picture Ruin(string name, Tone wall, Tone top) => Cell(name + "_ruin", canvas =>
    {
        Scorch(canvas, 45, 23);
        Paint(canvas, cutout =>
        {
            Site site = new(cutout, 0, 20, Yaw);
            // Three stumps joined edge to edge, from -27.5 over -12.5 and 0.5 to 11.5, and falling
            // in steps of 27, 17 and 9. If one changes its width, the next has to move.
            site.Box(-20, 0, 16, 15, 27, 9, wall);
            site.Box(-6, 0, 16, 13, 17, 9, wall);
            site.Box(6, 0, 16, 11, 9, 9, wall);
            // Beams and shards alternate, so that the rubble lies crosswise over and under itself.
            AddBeam(cutout, -32, 9, 14, -15, 6.5f);
            Shard(cutout, top, 17, -3, 27, 9, 24);
            Shard(cutout, top, -15, 10, 30, 9, -14);
            AddBeam(cutout, 2, 6, 37, 15, 6);
            Shard(cutout, top, 13, 18, 18, 8, -32);
            Stone(cutout, wall, -32, 17, 8);
            Stone(cutout, wall, -6, 24, 9);
            Stone(cutout, wall, 31, 23, 7);
        });
    });

    /// <summary>A breach: both ends still reach the neighbours.</summary>
    static void WallRuin(SKCanvas canvas)
    {
        Scorch(canvas, 40, 18);
        Paint(canvas, cutout =>
        {
            Tone sandstone = new(0xE7D9BD, 0xC6B391, 0x8F7B5E);
            Site site = new(cutout, 0, 20);
            // No yaw here, so the wall runs straight across. The outer blocks span 31.5 to 48.5 on
            // either side.
            site.Box(-40, 0, 14, 17, 26, 40, sandstone);
            site.Box(40, 0, 14, 17, 21, 40, sandstone);
            // Lower and thinner blocks towards the gap, 15 and 9 high against 26 and 21, make the
            // break look stepped.
            site.Box(-27, 0, 8, 10, 15, 34, sandstone);
            site.Box(27, 0, 10, 10, 9, 30, sandstone);
            Stone(cutout, sandstone, -9, 2, 9);
            Stone(cutout, sandstone, 10, -4, 7);
            Stone(cutout, sandstone, 6, 12, 11);
            Stone(cutout, sandstone, -15, 20, 10);
            Stone(cutout, sandstone, 22, 25, 8);
            Stone(cutout, sandstone, 1, 29, 7);
        });
    }

    /// <summary>The steps and some columns still stand; the roof lies between them.</summary>
    static void SenateRuin(SKCanvas canvas)
    {
        Scorch(canvas, 90, 44);
        Paint(canvas, cutout =>
        {
            Site site = new(cutout, -3, 44, -17);
            // Base and floor take their measures from the standing senate, so the ruin keeps its
            // footprint if those constants change.
            site.Box(0, 0, 0, SenateWidth + 32, 9, SenateDepth + 26, Palette.Stone, front =>
                Surface.Courses(front, SenateWidth + 32, 9, Palette.Stone.Dark, 30, 26));
            site.Box(0, 9, 2, SenateWidth + 14, 8, SenateDepth + 12, Palette.Plaster);
            // What is left of the back wall drops from 36 over 20 to 9; it stands 30 away, behind
            // the columns, and so comes first.
            site.Box(-30, 17, 30, 50, 36, 10, Palette.Plaster);
            site.Box(8, 17, 30, 26, 20, 10, Palette.Plaster);
            site.Box(36, 17, 30, 22, 9, 10, Palette.Plaster);
            ReadOnlySpan<float> columns = [44, 17, 33, 10, 24];
            // The columns stand at -55, -27.5, 0, 27.5 and 55, the same places across as in the
            // standing front, where the shafts are 49 high.
            for (int i = 0; i < columns.Length; i++)
                site.Drum(-55 + i * 27.5f, 17, -36, 6.6f, 6, columns[i], Palette.Ivory, Palette.Ivory.Light);
            AddBeam(cutout, -44, 2, 18, -22, 9);
            Shard(cutout, Palette.Terracotta, 20, -8, 58, 17, 17);
            Shard(cutout, Palette.Terracotta, -22, 16, 50, 16, -12);
            Shard(cutout, Palette.Red, 46, 18, 30, 12, -28);
            AddBeam(cutout, 4, 14, 62, 34, 8);
            Stone(cutout, Palette.Plaster, -60, 40, 13);
            Stone(cutout, Palette.Plaster, 8, 42, 15);
            Stone(cutout, Palette.Stone, 40, 52, 12);
            Stone(cutout, Palette.Stone, -26, 56, 11);
        }, 3.8f);
    }

    /// <summary>Burnt earth under it.</summary>
    static void Scorch(SKCanvas canvas, float width, float height) => canvas.Fill(
        Blob(-width, 4, -width * 0.62f, -height * 0.7f, 0, -height * 0.86f, width * 0.7f, -height * 0.6f, width, 6, width * 0.66f, height,
            -width * 0.1f, height * 1.2f, -width * 0.72f, height * 0.96f).Move(0, height * 0.36f), Palette.Rgb(0x4B4433).WithAlpha(120));

    /// <summary>
    /// Bevels grow with the beam: a width of 6 gives 1.5 and 2.4.
    /// </summary>
    static void AddBeam(Cutout cutout, float x, float y, float toX, float toY, float width) =>
        cutout.Add(Rod(x, y, toX, toY, width), charred, width * 0.25f, width * 0.4f, 1.4f);

    /// <summary>A piece of roof or platform.</summary>
    static void Shard(Cutout cutout, Tone tone, float x, float y, float width, float height, float turn)
    {
        float half = height / 2;
        // Laid out round zero, so that the turn below spins the piece about its own middle; the
        // uneven corners make it look broken.
        Shape shard = Poly(-width / 2, -half, width * 0.4f, -half, width / 2, 0, width * 0.36f, half, -width * 0.42f, half);
        cutout.At(x, y, () => cutout.Add(shard, tone, height * 0.25f, height * 0.4f, 1.4f), turn);
    }

    static void Stone(Cutout cutout, Tone tone, float x, float y, float size)
    {
        // The outline is about 2 units broad, so size is half the breadth: 10 gives a stone 20
        // across. Rounding follows the scaling, as its radius is in final units.
        Shape stone = Poly(-1, 0.3f, -0.7f, -0.6f, 0.2f, -0.8f, 1, -0.2f, 0.8f, 0.6f, -0.3f, 0.75f).Scale(size, size * 0.8f);
        cutout.Add(stone.Rounded(size * 0.2f).Move(x, y), tone, size * 0.25f, size * 0.45f, 1.4f);
    }
}
