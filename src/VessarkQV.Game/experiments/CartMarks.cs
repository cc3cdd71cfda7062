/*
 * Draws square i at the place on the path of cart i. The list only grows, up to the most carts
 * seen at once; surplus squares are hidden and used again later.
 */
namespace VessarkQV.Game;

/// <summary>Carts on their way home.</summary>
sealed class CartMarks(EconomyOverlay overlay, QVGame game, B4F1EconSim econ)
{
    readonly List<SpriteView> carts = [];

    public void Follow()
    {
        while (carts.Count < econ.Carts.Count) carts.Add(overlay.NewSquare("Cart", 0, 0, EconomyInk.CartBrown, 0.4f, 15));
        for (int i = 0; i < carts.Count; i++)
        {
            carts[i].Node.Active = i < econ.Carts.Count;
            // A hidden square has no cart to read a distance from.
            if (i >= econ.Carts.Count) continue;
            game.Sim.PointOnPath(econ.Carts[i].dist, out double x, out double y);
            carts[i].Node.Position = game.WorldFromGrid(x, y);
        }
    }
}
