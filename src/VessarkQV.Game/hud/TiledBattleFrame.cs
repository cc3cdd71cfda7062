/*
 * Builds a frame of picture pieces along the four sides of its own area and builds it anew when
 * the size, the thickness or the paused state changes. A resize goes straight to
 * RebuildTiledBattleFrame, while the two setters go through Rebuild, which repeats the last built
 * size. Each build drops the old pieces and adds long underlays first, then the corners, then the
 * rails of clipped tiles. The paused state only selects other art.
 */
namespace VessarkQV.Game;

/// <summary>The rails round the board. They look different while the battle is paused.</summary>
sealed class TiledBattleFrame : Element
{
    const string ArtRoot = "BattleFrame/", Edge = "battleframe_edge_256x39", Corner = "battleframe_corner_39x39", PausedSuffix = "_paused";

    /// <summary>The length of one piece of rail, in panel units.</summary>
    const float EdgeLength = 256;

    /// <summary>Smaller changes of size are not worth new rails.</summary>
    const float Tolerance = 0.05f;

    float thickness = 39;
    /// <summary>
    /// The size that the present pieces were made for; zero before the first build.
    /// </summary>
    Vector2 built;
    bool paused;

    public TiledBattleFrame()
    {
        Name = "BattleFrameRoot";
        TakesPointer = false;
        Pin = Pin.Whole();
        Style.Clip = true;
        Resized += (_, now) => RebuildTiledBattleFrame(now.Size);
    }

    public void SetThickness(float units)
    {
        // An equal value stops here, as a change replaces every piece of the frame.
        if (thickness == units) return;
        thickness = units;
        Rebuild();
    }

    public void SetBattleFramePaused(bool now)
    {
        if (paused == now) return;
        paused = now;
        Rebuild();
    }

    void Rebuild()
    {
        Vector2 size = built;
        // Forgetting the size gets the rebuild past the tolerance check, which would otherwise
        // find nothing changed. Before the first layout the size is zero and nothing is built; the
        // first resize then uses the new thickness or state.
        built = default;
        RebuildTiledBattleFrame(size);
    }

    void RebuildTiledBattleFrame(Vector2 size)
    {
        float width = size.X, height = size.Y;
        float t = Math.Max(1, thickness), right = width - t, bottom = height - t;
        // Both sides must have room for two corners: at a thickness of 39 that is 78 units. A
        // smaller size leaves the pieces as they are.
        if (right < t || bottom < t) return;
        // Compares with the last build, not with the last resize, so that small changes add up
        // until they exceed the tolerance.
        if (Math.Abs(width - built.X) < Tolerance && Math.Abs(height - built.Y) < Tolerance) return;
        built = size;
        Clear();

        // These lie below the seams between the pieces, or the board would shine through.
        AddPiece("BattleFrameUnderTop", Edge, new(0, 0, width, t), 0);
        AddPiece("BattleFrameUnderBottom", Edge, new(0, bottom, width, t), 180);
        AddPiece("BattleFrameUnderLeft", Edge, new(0, 0, t, height), -90);
        AddPiece("BattleFrameUnderRight", Edge, new(right, 0, t, height), 90);

        AddPiece("BattleFrameCornerTL", Corner, new(0, 0, t, t), 0);
        AddPiece("BattleFrameCornerTR", Corner, new(right, 0, t, t), 90);
        AddPiece("BattleFrameCornerBR", Corner, new(right, bottom, t, t), 180);
        AddPiece("BattleFrameCornerBL", Corner, new(0, bottom, t, t), 270);

        AddRail("BattleFrameTop", new(t, 0), width, 0);
        AddRail("BattleFrameBottom", new(t, bottom), width, 180);
        AddRail("BattleFrameLeft", new(0, t), height, -90);
        AddRail("BattleFrameRight", new(right, t), height, 90);
    }

    /// <summary>Piece after piece; the last one is cut off, not squeezed.</summary>
    /// <param name="outerLength">The whole side, corners included.</param>
    void AddRail(string name, Vector2 from, float outerLength, float degrees)
    {
        bool upright = Math.Abs(degrees) == 90;
        QVTileRun run = QVTiledFrameLayout.Solve(outerLength, thickness, EdgeLength);
        for (int i = 0; i < run.VisibleTileCount; i++)
        {
            // With 2 full tiles and a remainder of 100, the pieces start at 0, 256 and 512 and are
            // 256, 256 and 100 long.
            float length = i < run.FullTiles ? EdgeLength : run.Remainder, at = EdgeLength * i;
            // The picture keeps its full length inside the shorter clip, which is what cuts the
            // last one off.
            Rect tile = upright ? new(0, 0, thickness, EdgeLength) : new(0, 0, EdgeLength, thickness);
            Add(new Element
            {
                Name = $"{name}Clip_{i}",
                TakesPointer = false,
                Pin = Pin.FromTop(upright ? new(from.X, from.Y + at, thickness, length) : new(from.X + at, from.Y, length, thickness)),
                Style = { Clip = true },
                Children = [Piece($"{name}Piece_{i}", Edge, tile, degrees)],
            });
        }
    }

    void AddPiece(string name, string art, Rect box, float degrees) => Add(Piece(name, art, box, degrees));

    /// <param name="box">What the piece fills once it is turned.</param>
    Picture Piece(string name, string art, Rect box, float degrees)
    {
        // The corner turned by 270 does not count as upright, which makes no difference because
        // its box is square.
        bool upright = Math.Abs(degrees) == 90;
        // A quarter turn swaps the sides, so the unturned picture gets them swapped about the same
        // centre. For an upright box of 39 by 256 at 0, 0 the picture is 256 by 39 with its corner
        // at -108.5, 108.5, and once turned it fills the box.
        Vector2 size = upright ? new(box.Height, box.Width) : box.Size, corner = box.Center - size / 2;
        return new Picture(name, Art.Ui(ArtRoot + art + (paused ? PausedSuffix : "")))
        {
            Pin = Pin.FromTop(corner.X, corner.Y, size.X, size.Y),
            Style = { Turn = degrees },
        };
    }
}
