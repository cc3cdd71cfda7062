using System.Text;

namespace Engine;

/// <summary>One line of text in the scene, with its middle on the node.</summary>
public sealed class TextView : View
{
    /// <summary>Null: <see cref="Font.Default"/>.</summary>
    public Font? Font;
    public string Text = "";

    /// <summary>The height of an em, in world units.</summary>
    public float Height = 1;
    public bool Bold;
    public Color Color = Color.White;

    internal override void Draw(Renderer renderer)
    {
        Font font = Font.Exists() ? Font : Font.Default;
        float width = 0;
        foreach (Rune letter in Text.EnumerateRunes()) width += font.Glyph(letter.Value, Bold).Width;

        // As in all texts, the middle of the capitals is the middle of the line.
        Matrix3x2 place = Matrix3x2.CreateTranslation(-width / 2, -font.Capitals / 2) * Matrix3x2.CreateScale(Height) * Node.World;
        foreach (Rune letter in Text.EnumerateRunes())
        {
            Glyph glyph = font.Glyph(letter.Value, Bold);
            Sprite picture = Letters.Find(glyph);
            renderer.Batch.Add(Key, Finish, renderer.Find(picture, Finish.Shader), picture.Bounds, place, Color, Extra);
            place = Matrix3x2.CreateTranslation(glyph.Width, 0) * place;
        }
    }
}
