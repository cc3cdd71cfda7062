namespace Atelier;

/// <summary>Every picture that ships, by family.</summary>
public static class Catalogue
{
    public static IEnumerable<Picture> All => Business;

    /// <summary>White and grey: the game tints them with its own colours. The plan alone is in final colours.</summary>
    static IEnumerable<Picture> Business =>
    [
        .. Emblem.Names.Select(Plates.Block),
        .. Emblem.Names.Select(Plates.Avatar),
        Plates.Button, Plates.Chip, Plates.Row, Plates.Bar,
        Plan.Picture,
    ];
}
