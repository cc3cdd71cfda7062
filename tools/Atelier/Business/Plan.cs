using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The plan of the city under the businesses. Each of them lies where it belongs: the temple on its hill, the potters
/// in town, the olive farm outside the wall, the harbour by the sea. The lower part is seen when the drawer is closed.
/// </summary>
static class Plan
{
    public static Picture Picture => new("Tamsorel/plan", 1080, 1920, canvas =>
    {
        canvas.Clear(Pigment.Street);
        Streets.Paint(canvas);
        canvas.At(594, 330, Monuments.Hill);
        Countryside.Paint(canvas);
        Waterside.Paint(canvas);
        canvas.At(215, 300, Monuments.Circus, turn: -20);
        canvas.At(915, 610, Monuments.Arena, turn: 28);
        canvas.At(424, 712, Monuments.Forum, turn: -11);
        canvas.At(486, 930, Monuments.Theatre, turn: 84);
    })
    { Bleeds = true };
}
