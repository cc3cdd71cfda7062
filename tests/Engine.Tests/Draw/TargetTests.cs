/*
 * Clears a target through OpenGL, lets Skia draw it onto a second one and reads the result. Doing
 * so twice with different colours shows that Skia does not go on using the first picture.
 */
using SkiaSharp;

namespace Engine.Tests;

/// <summary>What OpenGL and the painting library must know of each other when they share a picture.</summary>
public class TargetTests
{
    [Test]
    public void A_picture_is_shown_as_it_is_now_whoever_drew_it()
    {
        using Stage stage = Stage.Offscreen();
        using GRGlInterface calls = GRGlInterface.Create(Gl.Find);
        using GRContext skia = GRContext.CreateGl(calls);
        using Target picture = new(skia, 4, 4), window = new(skia, 4, 4);
        Assert.That(Shown(new Color(1, 0, 0)), Is.EqualTo((255, 0)));
        Assert.That(Shown(new Color(0, 0, 1)), Is.EqualTo((0, 255)));

        (int Red, int Blue) Shown(Color clear)
        {
            picture.Begin(clear);
            // Skia remembers OpenGL's state. Begin has changed it from outside, so Skia must
            // forget what it assumed.
            skia.ResetContext();
            picture.DrawOn(window.Canvas, new Rect(0, 0, 4, 4));
            skia.Flush();
            byte[] pixels = Texture.Decode(window.Png())!.Read();
            return (pixels[0], pixels[2]);
        }
    }
}
