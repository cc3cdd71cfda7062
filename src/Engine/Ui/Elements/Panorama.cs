namespace Engine;

/// <summary>
/// A picture that goes on to both sides, mirrored each time, so that it has no seams: however wide the window is, there is land. The box is
/// that of the picture itself. Presses go through it.
/// </summary>
public sealed class Panorama : Element
{
    /// <param name="beside">Colours what lies to both sides.</param>
    public Panorama(Sprite? picture, Color? beside = null)
    {
        TakesPointer = false;
        for (int side = -3; side <= 3; side++)
            Add(new Element
            {
                Pin = Pin.Part(side, 0, side + 1, 1),
                TakesPointer = false,
                Style =
                {
                    Sprite = picture,
                    SpriteTint = side == 0 ? null : beside,
                    Window = side % 2 == 0 ? null : new Rect(1, 0, -1, 1),
                },
            });
    }
}
