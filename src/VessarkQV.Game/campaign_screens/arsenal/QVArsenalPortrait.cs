/*
 * Animates the picture of the tower given to Bind, as long as Tick is called. A looping clock
 * simply runs, one that does not loop is restarted at the tower's fire rate, and a mire is
 * rendered by a QVMirePortrait instead. FitPicture sizes and places each frame by the standing
 * sprite, so the tower does not jump between frames of different sizes. The mire's renderer is
 * disposed of when another tower is bound or the element is detached.
 */
namespace VessarkQV.Game;

/// <summary>The chosen tower at work: it moves, and shoots as often as it would in battle.</summary>
sealed class QVArsenalPortrait : Element
{
    readonly Picture picture = new("ArsenalPortraitPicture") { Pin = Pin.FromTop(0, 0, 0, 0) };
    QVFrameAnimationClock? clock;

    /// <summary>The standing tower; the frames of its animation are aligned with it.</summary>
    Sprite? reference;
    string towerId = "";
    double rate, shotPhase;
    bool isMire;
    QVMirePortrait? mire;

    public QVArsenalPortrait()
    {
        Name = "ArsenalPortrait";
        TakesPointer = false;
        Children = [picture];
        Resized += (_, _) => FitPicture();
        Detached += ReleaseMire;
    }

    public void Bind(QVTowerDef def)
    {
        // Binding the same tower again leaves its animation running; a changed fire rate starts it
        // over.
        if (def.id == towerId && def.fireRate == rate) return;
        ReleaseMire();
        towerId = def.id;
        rate = def.fireRate;
        shotPhase = 0;
        isMire = QVMath.IsMire(def);
        reference = QVSpriteMap.TowerPortraitSprite(towerId);
        // The first animation found wins. The ballista's is tried just for a tower that turns, and
        // with none at all the standing sprite stays.
        clock = QVSpriteMap.CreateTowerBodyAnimation(towerId, null) ?? QVSpriteMap.CreateTowerBodyFireAnimation(towerId, null)
            ?? (TowerLook.Of(towerId).Turns ? QVSpriteMap.CreateBallistaHeadFireAnimation(null) : null);
        if (clock is { Loops: false } && rate > 0) clock.Restart();
        Show(clock?.CurrentSprite ?? reference);
    }

    public void Tick(float dt)
    {
        // Written as a negation so that NaN is turned away too, which dt <= 0 would let through.
        if (!(dt > 0) || !float.IsFinite(dt)) return;
        if (isMire)
        {
            // Made on the first tick that needs it, and so again after a release.
            mire ??= new QVMirePortrait();
            mire.Render(dt);
            picture.Sprite = mire.Texture;
            return;
        }
        if (clock == null) return;
        if (clock.Loops) clock.Tick(dt);
        else if (rate > 0) TickShots(dt);
        Show(clock.CurrentSprite);
    }

    void TickShots(float dt)
    {
        shotPhase += dt;
        if (shotPhase < 1 / rate)
        {
            clock!.Tick(dt);
            return;
        }
        // Keeps what ran over, so that shots don't drift with the frame length. At a rate of 2 the
        // period is 0.5: a phase of 0.53 leaves 0.03, and the restarted clip is moved on by that
        // much.
        shotPhase %= 1 / rate;
        clock!.Restart();
        clock.Tick((float)shotPhase);
    }

    void Show(Sprite? sprite)
    {
        if (picture.Sprite == sprite) return;
        picture.Sprite = sprite;
        FitPicture();
    }

    /// <summary>Scales by the standing tower, and aligns the frame shown with it.</summary>
    void FitPicture()
    {
        if (reference is not { } still || picture.Sprite is not { } shown || Box.Width <= 0 || Box.Height <= 0) return;
        Vector2 whole = still.Bounds.Size, part = shown.Bounds.Size;
        float scale = Math.Min(Box.Width / whole.X, Box.Height / whole.Y);
        Vector2 corner = (Box.Size - whole * scale) / 2;
        // Brings both pivots to the same x. If the frame's pivot lies half a unit further right
        // than the standing one's, at a scale of 40 the frame starts 20 further left.
        float left = corner.X + scale * (still.Pivot.X / still.PerUnit - shown.Pivot.X / shown.PerUnit);
        // The ballista turns about its pivot, all others stand on their feet.
        float top = TowerLook.Of(towerId).Turns
            ? corner.Y + scale * (TopOf(still) - TopOf(shown))
            : corner.Y + scale * (whole.Y - part.Y);
        picture.Pin!.Size = part * scale;
        picture.Style.Move = new Vector2(left, top) + part * scale / 2;
    }

    /// <summary>How far it reaches above its pivot.</summary>
    static float TopOf(Sprite sprite) => sprite.Bounds.Y + sprite.Bounds.Height;

    void ReleaseMire()
    {
        if (mire == null) return;
        // The picture lets go of the mire's texture before that is disposed of.
        picture.Sprite = reference;
        mire.Dispose();
        mire = null;
    }
}
