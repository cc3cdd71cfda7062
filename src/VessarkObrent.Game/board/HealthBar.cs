/*
 * Draws a bar as a fixed back and a fill, one order higher, that Show resizes; Share turns health
 * into the 0 to 1 it expects.
 */
namespace VessarkObrent.Game;

/// <summary>The health that is left. The bar shrinks toward its left end.</summary>
sealed class HealthBar
{
    const float Width = 0.52f, Height = 0.06f;

    readonly SpriteView back, fill;
    readonly float y;

    public HealthBar(CityBoard board, BoardLook look, Node parent, float y, Color color, int order)
    {
        this.y = y;
        back = board.Place("HpBack", look.BarBack, order, 0, y, parent);
        fill = board.Place("HpFront", new Wear(Shapes.Solid, color, new(Width, Height)), order + 1, 0, y, parent);
    }

    public bool Shown
    {
        set
        {
            if (back.Node.Active == value) return;
            back.Node.Active = fill.Node.Active = value;
        }
    }

    /// <param name="share">0 to 1.</param>
    public void Show(float share)
    {
        fill.Node.Scale = new Vector2(Width * share, Height);
        // Scaling works from the middle, so the fill also moves left: at 0.5 it is 0.26 wide and
        // centred on -0.13, which keeps its left end at -0.26.
        fill.Node.Position = new Vector3(-Width / 2 * (1 - share), y, 0);
    }

    public static float Share(double hp, double maxHp) => maxHp > 0 ? (float)Math.Clamp(hp / maxHp, 0, 1) : 0;
}
