namespace VessarkObrent.Game;

/// <summary>What something on the board shows: a picture, its colour and its size.</summary>
/// <param name="Angle">Degrees that turn the picture so that it points the way that <see cref="BoardLook"/> says.</param>
readonly record struct Wear(Sprite Sprite, Color Color, Vector2 Scale, float Angle = 0);

/// <summary>Pictures and colours of all things on the board. Their views do not know whether the game is painted or grey.</summary>
abstract class BoardLook
{
    /// <summary>Draws everything that never moves, frame included.</summary>
    public abstract void LayGround(CityBoard board);

    /// <summary>Once a frame: the camera may have moved.</summary>
    public virtual void FollowCamera() { }

    public abstract Wear Building(Building2 building);

    /// <summary>An edge that lies under the building. Null: there is none.</summary>
    public virtual Wear? BuildingEdge(Building2 building) => null;

    /// <summary>One puff of the dust that rises where an enemy or a building falls. Null: there is no dust.</summary>
    public virtual Wear? Dust => null;

    public abstract Wear LevelPip { get; }

    public abstract Wear Enemy(string id);
    public abstract Wear Bag { get; }

    /// <summary>Multiplies the colours of slowed enemies.</summary>
    public virtual Color Frost => Color.White;

    /// <summary>Points to the right.</summary>
    public abstract Wear Shot(BKind tower);

    /// <summary>The dark bar that shows how much is missing, 0.6 × 0.1 cells.</summary>
    public abstract Wear BarBack { get; }
    public abstract Color BarFill { get; }
    public abstract Color BarFillDamaged { get; }

    public abstract Wear Selection { get; }

    /// <summary>A cell wide.</summary>
    public abstract Wear Range { get; }

    public abstract Wear Gate { get; }

    /// <summary>Points up.</summary>
    public abstract Wear GateArrow { get; }

    /// <summary>Along the whole edge through which a wave will come.</summary>
    public abstract Color GateBand { get; }
}
