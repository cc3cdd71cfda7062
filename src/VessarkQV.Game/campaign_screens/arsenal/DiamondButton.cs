namespace VessarkQV.Game;

/// <summary>A button that takes presses on its diamond only: the boxes of neighbours overlap.</summary>
class DiamondButton : Button
{
    /// <summary>The painted diamond, as shares of the box: its middle, and how far it reaches to each side.</summary>
    static readonly Vector2 middle = new(0.5040431f, 0.5052493f), reach = new(0.4973046f, 0.4895013f);

    protected override bool Covers(Vector2 local)
    {
        if (Box.Width <= 0 || Box.Height <= 0) return false;
        Vector2 off = Vector2.Abs(local / Box.Size - middle) / reach;
        return off.X + off.Y <= 1;
    }
}
