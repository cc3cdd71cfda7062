namespace Atelier;

/// <summary>Those who want the city's gold: the same people as in the tower defence game, each in a box of its own size.</summary>
static class CityRaiders
{
    public static IEnumerable<Picture> All => [];
}
