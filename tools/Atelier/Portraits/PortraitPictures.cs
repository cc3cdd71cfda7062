using static Atelier.Shape;

namespace Atelier;

/// <summary>The speakers of the campaign's scenes: busts that look to the right. The game mirrors those on the right side.</summary>
static class PortraitPictures
{
    const int Width = 420, Height = 525;

    /// <summary>The head is drawn in its own coordinates and then set on the shoulders, a little larger.</summary>
    static readonly SKMatrix head = SKMatrix.CreateScale(1.1f, 1.1f, 222, 302).PostConcat(SKMatrix.CreateTranslation(0, 20));

    public static IEnumerable<Picture> All => People.All.Select(person =>
        new Picture("data/portraits/portrait_" + person.Name, Width, Height, canvas => Paint(canvas, person)) { Bleeds = true });

    static void Paint(SKCanvas canvas, Person person)
    {
        Cutout bust = new(4, 5) { Fall = Relief.FromAbove };
        bust.At(head, () => person.Behind?.Invoke(bust, person));
        person.Armour(bust, person);
        person.Collar?.Invoke(bust, person);
        AddNeck(bust, person);
        person.Over?.Invoke(bust, person);
        bust.At(head, () =>
        {
            Face.Add(bust, person);
            person.Cut?.Invoke(bust, person);
            person.Hat?.Invoke(bust, person);
        });
        bust.Paint(canvas);
    }

    static void AddNeck(Cutout bust, Person person)
    {
        Shape neck = Drawn($"M166 270 C172 318 170 338 150 352 C190 384 256 388 292 354 C272 342 268 326 270 296 Z");
        Shape shade = Drawn($"M150 250 L290 250 L284 338 C250 352 204 350 168 326 Z");
        bust.Add(neck, person.Skin.Base, inside: canvas => canvas.Fill(shade, person.Skin.Dark));
    }
}
