namespace VessarkQV.Game;

/// <summary>A picture that grows, drifts away and fades.</summary>
sealed class Flash(SpriteView view) : ShortLife(view.Node)
{
    /// <summary>Share of its full size at the beginning.</summary>
    const float BirthScale = 0.45f;

    Vector2 fullScale;
    Color color;
    Vector3 origin, travel;

    /// <param name="width">At the end, in cells.</param>
    /// <param name="flatness">Height as a share of the picture's own.</param>
    /// <param name="angle">Degrees.</param>
    public void Dress(Sprite sprite, Color tint, Vector3 from, Vector3 way, float width, float flatness, float angle = 0)
    {
        view.Sprite = sprite;
        color = tint;
        origin = from;
        travel = way;
        fullScale = new Vector2(1, flatness) * QVSpriteMap.ScaleForWorldWidth(sprite, width);
        view.Node.Angle = angle;
    }

    public override void Show(float t)
    {
        view.Color = color with { A = color.A * (1 - t) };
        view.Node.Position = origin + travel * Ease.Out(t);
        view.Node.Scale = fullScale * float.Lerp(BirthScale, 1, t);
    }
}
