namespace VessarkQV.Game;

/// <summary>How large a tower's body is drawn, and how it stands: the same on the board, while it is dragged, and on cards.</summary>
public static class TowerArt
{
    public const float BallistaVisualScale = 0.75f, CatapultVisualScale = 0.75f;

    /// <summary>Its picture is 235 pixels wide and has to fill a cell of 128.</summary>
    internal const float ArcherScale = 0.54468083f;

    /// <summary>In cells, for towers that were not painted at their size.</summary>
    const float UsualWidth = 1.55f;

    public static float TowerBodySpriteScale(QVTowerDef def, Sprite? sprite)
    {
        TowerLook look = TowerLook.Of(def.id);
        if (look.Scale is { } scale) return scale;
        if (!QVSpriteMap.UsesFormalTowerBody(def.id)) return QVSpriteMap.ScaleForWorldWidth(sprite, QVMath.IsMire(def) ? 1 : UsualWidth);
        return QVMath.IsYield(def)
            ? QVSpriteMap.ScaleForWorldWidth(QVSpriteMap.HouseSprite(0), QVMath.FootprintOf(def))
            : look.PaintedScale;
    }

    /// <summary>The height of the sprite's pivot over the middle of the tower's cells, when it stands on their lower edge.</summary>
    /// <param name="footprint">Cells along one side.</param>
    public static float BottomAlignedLocalY(Sprite? sprite, float scale, int footprint = 1) =>
        sprite == null ? 0 : -0.5f * footprint - sprite.Bounds.Y * scale;

    /// <summary>In cells' widths: as large as it stands on the board.</summary>
    public static Vector2 TowerBodyWorldSize(QVTowerDef def, double cellRatio)
    {
        if (QVSpriteMap.TowerPortraitSprite(def.id) is not { } portrait) return default;
        Vector2 size = portrait.Bounds.Size;
        // Traps lie flat, so they are as high as their cell.
        if (QVMath.AttackKindOf(def) == QVAttackKind.Trap && QVSpriteMap.TrapRiseFrames(def.id, null) != null)
            return size with { Y = size.Y * (float)cellRatio };
        return size * TowerBodySpriteScale(def, portrait);
    }

    /// <summary>From the middle of its cells to the middle of its portrait, in cells' widths, when it stands on the board.</summary>
    public static Vector2 TowerBodyMiddle(QVTowerDef def, double cellRatio)
    {
        if (QVSpriteMap.TowerPortraitSprite(def.id) is not { } portrait || QVMath.IsMire(def)) return default;
        float scale = TowerBodySpriteScale(def, portrait);
        Vector2 middle = portrait.Bounds.Center * scale;
        if (QVSpriteMap.HasTurningHead(def.id)) middle.Y += BallistaJointY;
        else if (QVSpriteMap.UsesFormalTowerBody(def.id)) middle.Y += BottomAlignedLocalY(portrait, scale, QVMath.FootprintOf(def));
        return QVMath.AttackKindOf(def) == QVAttackKind.Trap ? middle with { Y = middle.Y * (float)cellRatio } : middle;
    }

    /// <summary>Whether it hides what lies behind that place, which counts from the middle of its cells. Mud hides nothing.</summary>
    public static bool Covers(QVTowerDef def, Vector2 place, double cellRatio)
    {
        if (QVSpriteMap.TowerPortraitSprite(def.id) is not { } portrait || QVMath.IsMire(def)) return false;
        Vector2 share = (place - TowerBodyMiddle(def, cellRatio)) / TowerBodyWorldSize(def, cellRatio);
        return portrait.Covers(share + new Vector2(0.5f));
    }

    /// <summary>How high over the middle of its cell a ballista's bow rests on the stand.</summary>
    public static float BallistaJointY => BottomAlignedLocalY(QVSpriteMap.BallistaBaseSprite(), BallistaVisualScale)
        + BallistaFeel.PivotYAdjustPx / BallistaFeel.PixelsPerUnit * BallistaVisualScale;
}
