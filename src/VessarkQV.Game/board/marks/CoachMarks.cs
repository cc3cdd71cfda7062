/*
 * Places two sprites, an edge and a ring, on each required cell of the running tutorial. Follow
 * takes markers from both rows as it needs them, then hides those left over. Without a tutorial it
 * takes none, so all are hidden.
 */
namespace VessarkQV.Game;

/// <summary>Rings on the cells where a lesson wants a tower.</summary>
sealed class CoachMarks(BoardSite site)
{
    const float BreathsPerSecond = 0.7f, Breath = 0.06f;

    readonly SpriteRow
        edges = new(site, "CoachCellEdge", QVSpriteMap.CellRingOutline, BoardOrder.CoachMarks - 1, QVSpriteMap.AlertInk),
        rings = new(site, "CoachCellMarker", QVSpriteMap.CellRing, BoardOrder.CoachMarks, QVSpriteMap.CoachCell);

    public void Follow()
    {
        if (site.Game.TutorialEnabled) MarkCells(site.Game.Tutorial);
        edges.HideRest();
        rings.HideRest();
    }

    void MarkCells(QVTutorial lesson)
    {
        // Swings between 0.94 and 1.06. The remainder is taken before the cast, so a long running
        // time costs no precision.
        float size = 1 + Breath * MathF.Sin((float)(Clock.Now * BreathsPerSecond % 1) * MathF.Tau);
        // The listed cell is the top left one: side 2 at (3, 5) marks columns 3 and 4, rows 5 and
        // 6.
        int side = Math.Max(1, lesson.RequiredFootprint);
        for (int i = 0; i < lesson.RequiredCells.Count; i++)
        {
            (int left, int top) = lesson.RequiredCells[i];
            for (int y = top; y < top + side; y++)
                for (int x = left; x < left + side; x++)
                {
                    Mark(edges.Next().Node, x, y, size);
                    Mark(rings.Next().Node, x, y, size);
                }
        }
    }

    void Mark(Node ring, int x, int y, float size)
    {
        ring.Position = site.Game.WorldFromCellCenter(x, y);
        ring.Scale = new Vector2(size, size * site.CellRatio);
    }
}
