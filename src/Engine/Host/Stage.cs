namespace Engine;

/// <summary>Where a frame is drawn: a window, an off-screen context, or a plain bitmap that knows only the user interface.</summary>
abstract class Stage : IDisposable
{
    /// <summary>
    /// Reads the window's size into <see cref="Screen"/>. Without a window there is only the one that <see cref="Screen.Resize"/> asked
    /// for.
    /// </summary>
    public virtual void Read() => Screen.TakeSize();

    /// <summary>The window as it was last read; a test sets it in its place.</summary>
    public bool IsAway;

    /// <summary>The close button was pressed.</summary>
    public virtual bool Closing => false;

    /// <summary>The whole picture: views, panels, developer windows.</summary>
    public abstract void Draw();

    /// <summary>The picture just drawn, opaque.</summary>
    public abstract byte[] Png();

    /// <summary>
    /// Brings the picture to the monitor, reads the devices into <see cref="Input"/>, and goes on doing so until the next frame is due.
    /// </summary>
    public virtual void Show() => Sight.Renew();

    public virtual void SetTitle(string title) { }

    /// <summary>Also restores a minimized window.</summary>
    public virtual void ComeToFront() { }

    /// <summary>See <see cref="Game.Curtain"/>. Null: the room beside the game is black.</summary>
    public Texture? Curtain;

    /// <summary>Stands for the window in its title and the system's bars.</summary>
    public virtual void SetIcon(Texture icon) { }

    /// <summary>Puts a text on the system's clipboard.</summary>
    public virtual void Copy(string text) { }

    /// <summary>The text on it, if any.</summary>
    public virtual string Paste() => "";

    public abstract void Dispose();

    /// <summary>Null when this machine has no display; the reason is in <paramref name="why"/>.</summary>
    /// <param name="shape">Its width by its height.</param>
    public static Stage? Window(string title, float shape, out string why) => WindowStage.Open(title, shape, out why);

    /// <summary>Graphics without a display: Linux draws off screen, other systems in a hidden window.</summary>
    public static Stage Offscreen() => new OffscreenStage();

    /// <summary>Only the user interface, on plain memory.</summary>
    public static Stage Bitmap() => new BitmapStage();
}
