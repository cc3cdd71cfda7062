/*
 * Covers its box with grass tiles from the terrain sheet and lays them anew on each resize,
 * clipping what sticks out.
 */
namespace VessarkQV.Game;

/// <summary>The battle's own grass, for a tower to stand on.</summary>
sealed class GrassField : Element
{
    public GrassField()
    {
        Name = "ArsenalPortraitBackdrop";
        TakesPointer = false;
        Style.Clip = true;
        Resized += (_, now) => TileArsenalGrass(now.Width, now.Height);
    }

    void TileArsenalGrass(float width, float height)
    {
        // Tiles overlap a little, or seams would show.
        const float Side = QVDualGrid.TilePixels, Overlap = 0.5f;
        Clear();
        if (TerrainSheet.Load("grass") is not { } sheet)
        {
            Log.Error("Arsenal grass requires the battlefield dual-grid grass atlas.");
            return;
        }
        // A tile is added as long as its near edge lies inside the box. If Side were 100, a width
        // of 250 would take tiles at 0, 100 and 200, and the last would be clipped.
        for (int y = 0; y * Side < height; y++)
            for (int x = 0; x * Side < width; x++)
                Add(new Picture($"Grass_{x}_{y}", sheet.TileFor(QVTerrain.Grass, x, y, QVDualGrid.FullMask)?.Sprite)
                {
                    Pin = Pin.FromTop(x * Side, y * Side, Side + Overlap, Side + Overlap),
                });
    }
}
