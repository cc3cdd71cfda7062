/*
 * Compares pictures, pressing and window placement across the ways a game can be shown. Draw
 * builds one fixed scene and returns its PNG, so a window and an off-screen stage can be compared
 * byte for byte. The other tests let a Headless game run frames and read back its capture, its
 * saved file or the buttons pressed.
 */
namespace Engine.Tests;

/// <summary>The stages are interchangeable: a test sees what a player sees.</summary>
public class StageTests
{
    [Test]
    public void The_window_shows_what_is_drawn_off_screen()
    {
        byte[] inWindow;
        // The window is closed before the off-screen stage is created, so only one stage exists at
        // a time.
        using (Stage? window = Stage.Window("Test", shape: 9 / 16f, out string why))
        {
            // Assert.Ignore throws, so the window is not null below. A machine that cannot open
            // one skips the test and gives the reason.
            if (window == null) Assert.Ignore(why);
            inWindow = Draw(window!);
        }
        using Stage offscreen = Stage.Offscreen();
        Assert.That(Draw(offscreen), Is.EqualTo(inWindow));
    }

    // A laptop beside a large monitor: no panel, one above both, one below the monitor, one below the laptop. Then a laptop with two.
    [TestCase("1366 0 3840 2160", "0 0 5206 2160", "1366 108 3840 2052")]
    [TestCase("1366 0 3840 2160", "0 60 5206 2100", "1366 168 3840 1992")]
    [TestCase("0 0 1366 768", "0 0 5206 2100", "0 38 1366 730")]
    [TestCase("1366 0 3840 2160", "0 0 5206 740", "1366 108 3840 2052")]
    [TestCase("0 0 1366 768", "0 28 1366 712", "0 66 1366 674")]
    public void A_window_opens_on_its_monitor_between_the_panels(string monitor, string free, string room)
    {
        // The room is the part of the monitor that is free, less a twentieth of the monitor's
        // height at the top. With 60 taken above, 2160 / 20 = 108 gives a top of 168 and a height
        // of 2100 - 108 = 1992. A free area only 740 high is disregarded on the monitor of 2160,
        // which keeps 2052.
        Rect found = LinuxDesktop.Room(Read(monitor), Read(free));
        // Rounds to whole numbers: 768 / 20 = 38.4 appears as 38, and the remaining 729.6 as 730.
        Assert.That($"{found.X:0} {found.Y:0} {found.Width:0} {found.Height:0}", Is.EqualTo(room));

        static Rect Read(string text)
        {
            float[] numbers = [.. text.Split(' ').Select(float.Parse)];
            return new Rect(numbers[0], numbers[1], numbers[2], numbers[3]);
        }
    }

    [Test]
    public void Captures_are_the_frame_they_were_asked_in()
    {
        using Headless game = new(20, 10);
        Scene.Camera.Clear = new Color(1, 0, 0);
        string file = Path.Combine(App.SaveFolder, "new", "folder", "shot.png");
        // Asked before the frame runs, and the file must exist after that single step, in folders
        // that nothing here has created.
        Screen.Capture(file);
        game.Step();
        Texture shot = Texture.Decode(File.ReadAllBytes(file))!;
        Assert.That((shot.Width, shot.Height, shot.Read()[0]), Is.EqualTo((20, 10, 255)));
    }

    [Test]
    public void A_still_picture_changes_with_whatever_comes_and_goes()
    {
        using Headless game = new(40, 40, graphics: true);
        byte[] empty = Next(), before = empty;
        // Takes two frames for each change: the first must differ from the picture before, the
        // second must equal the first, so nothing goes on changing by itself.
        void Differs(string what)
        {
            byte[] now = Next();
            Assert.That(now, Is.Not.EqualTo(before), what);
            Assert.That(Next(), Is.EqualTo(now), what + ", then nothing");
            before = now;
        }
        byte[] Next()
        {
            game.Step();
            return game.Capture();
        }

        Panel panel = game.Root.Add<Panel>();
        // Half transparent, so the background that changes next still shows through.
        panel.Root.Style.Fill = new Color(0, 1, 0, 0.5f);
        Differs("a panel");
        Scene.Camera.Clear = new Color(0, 0, 1);
        Differs("the background");
        SpriteView view = game.Root.Add<SpriteView>();
        Texture white = new(1, 1);
        white.Write([Color.White]);
        view.Sprite = new Sprite(white, new Rect(0, 0, 1, 1), new Vector2(0.5f), perUnit: 1);
        Differs("a sprite");
        view.Destroy();
        Differs("no sprite");
        panel.Enabled = false;
        Differs("no panel");
        // With sprite and panel gone and the background black, the picture must be the first one
        // again, with no trace left over.
        Scene.Camera.Clear = Color.Black;
        Assert.That(Next(), Is.EqualTo(empty));
    }

    [Test]
    public void What_has_been_shown_for_a_while_can_be_pressed([Values] bool graphics)
    {
        int pressed = 0;
        using Headless game = new(40, 40, graphics: graphics);
        Panel panel = game.Root.Add<Panel>();
        foreach (string name in (string[])["first", "second"])
        {
            // Each button fills the whole panel, so the second is added over a first one that has
            // already been shown and pressed.
            panel.Root.Add(new Button(() => pressed++) { Name = name, Pin = Pin.Whole() });
            game.Wait(1);
            game.Tap(name);
        }
        Assert.That(pressed, Is.EqualTo(2));
    }

    /// <summary>
    /// Draws the same scene on whichever stage is given. The node is destroyed only after the PNG
    /// is taken, and before the next call builds its own.
    /// </summary>
    static byte[] Draw(Stage stage)
    {
        Node node = new("all");
        Texture flower = new(64, 64);
        // Red rises along a row, green over all 4096 pixels, and alpha runs through seven steps
        // from 0 to 1, so blending is compared at every degree.
        flower.Write([.. Enumerable.Range(0, 64 * 64).Select(i => new Color(i % 64 / 64f, i / 4096f, 0.5f, i % 7 / 6f))]);
        SpriteView view = node.Add<SpriteView>();
        view.Sprite = new Sprite(flower, new Rect(0, 0, 64, 64), new Vector2(0.5f), perUnit: 10);
        // A turned sprite makes the stages agree on slanted edges and on sampling between pixels
        // too.
        node.Angle = 30;

        Panel panel = node.Add<Panel>();
        Label label = new() { Text = "Vessark 罗马", Pin = new Pin { Size = new Vector2(900, 200) } };
        label.Style.Fill = new Color(0.2f, 0.5f, 0.3f, 0.5f);
        label.Style.Radius = 30;
        label.Style.FontSize = 60;
        panel.Root.Add(label);
        // No game loop runs here, so the layout is worked out by hand before drawing.
        panel.LayOut();

        stage.Draw();
        byte[] png = stage.Png();
        node.Destroy();
        return png;
    }
}
