namespace VessarkQV.Game;

/// <summary>Kinds of fire that shine at night. The numbers have a strength and a size for each.</summary>
enum Flame
{
    Tower, Goal,

    /// <summary>Fire baskets, also those that are towers.</summary>
    Prop,
}
