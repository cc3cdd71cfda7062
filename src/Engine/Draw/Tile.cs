namespace Engine;

/// <summary>What a cell of a <see cref="TileMap"/> shows.</summary>
/// <param name="Scale">About the tile's middle; slightly more than 1 closes the seams between neighbours.</param>
public sealed record Tile(Sprite Sprite, Color Color, float Scale = 1);
