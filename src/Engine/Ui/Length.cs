namespace Engine;

public enum Unit { Units, Percent, Auto }

/// <summary>A size or a place in the panel's units, as a share of the parent, or left to the layout.</summary>
public readonly record struct Length(float Value, Unit Unit)
{
    public static Length Auto => new(0, Unit.Auto);
    public static Length Percent(float value) => new(value, Unit.Percent);
    public static implicit operator Length(float units) => new(units, Unit.Units);

    /// <summary>Null: automatic, as is a share of something that is automatic itself.</summary>
    internal float? Of(float? whole) => Unit switch { Unit.Units => Value, Unit.Percent => whole * Value / 100, _ => null };
}
