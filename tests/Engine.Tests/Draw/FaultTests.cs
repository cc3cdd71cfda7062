/*
 * Feeds the engine odd window sizes, half a picture file and a shader that cannot compile, then
 * looks at the log and the picture. Each test has its own off-screen game, whose Lines hold what
 * was reported. Reports are counted after several frames, so a fault that repeats itself in every
 * frame fails the test.
 */
namespace Engine.Tests;

/// <summary>What goes wrong with a screen takes nothing else along.</summary>
public sealed class FaultTests
{
    [Test]
    public void A_window_may_be_tiny_or_huge()
    {
        using Headless game = new(300, 500, graphics: true);
        Panel panel = game.Root.Add<Panel>();
        panel.Root.Add(new Label { Text = "Vessark", Pin = new Pin { Max = Vector2.One, Min = default } });
        game.Step();
        byte[] usual = game.Capture();
        foreach ((int width, int height) in new[] { (1, 1), (5000, 3000), (1, 2000), (300, 500) })
        {
            game.Resize(width, height);
            game.Step(2);
            Texture picture = Texture.Decode(game.Capture())!;
            Assert.That((picture.Width, picture.Height), Is.EqualTo((width, height)));
        }
        // The last size in the list is the one the game began with, so the picture must match the
        // first one byte for byte.
        Assert.That(game.Capture(), Is.EqualTo(usual));
        Assert.That(game.Lines, Is.Empty);
    }

    [Test]
    public void A_damaged_picture_is_reported_and_stays_empty()
    {
        using Headless game = new(40, 40, graphics: true);
        game.Step();
        byte[] picture = game.Capture();
        game.Root.Add<SpriteView>().Sprite = Texture.Decode(picture.AsSpan(0, picture.Length / 2), "torn");
        game.Step(3);
        // Single also demands that three frames with the torn picture bring one report, not three.
        Assert.That(game.Lines.Single().Line, Does.Contain("\"torn\""));
        Assert.That(game.Capture(), Is.EqualTo(picture));
    }

    [Test]
    public void A_shader_that_does_not_compile_is_reported_and_draws_nothing()
    {
        using Headless game = new(10, 10, graphics: true);
        Shader broken = new("Broken", "no program");
        SpriteView view = game.Root.Add<SpriteView>();
        // The view needs a sprite, or there would be nothing to draw with the broken shader.
        view.Sprite = new Texture(1, 1);
        view.Material = new Material(broken);
        game.Step(3);
        Assert.That(broken.Works, Is.False);
        Assert.That(game.Lines.Single().Line, Does.Contain("\"Broken\""));
    }
}
