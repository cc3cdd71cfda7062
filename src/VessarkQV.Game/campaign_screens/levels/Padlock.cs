namespace VessarkQV.Game;

/// <summary>Hangs on a level that is not open yet. When it is opened it springs up and falls off.</summary>
sealed class Padlock : Element
{
    /// <summary>It falls for so many seconds, and how fast it is at first, in units a second: to the side and up.</summary>
    const float FallSeconds = 0.75f, Aside = 90, Up = 560;

    /// <summary>Units a second, each second; degrees a second.</summary>
    const float Gravity = 2600, Spin = 150;

    readonly Action sprung;

    /// <summary>Since it sprang open; below 0: it will. Null: it hangs still.</summary>
    float? seconds;

    /// <param name="sprung">Called when it springs open.</param>
    public Padlock(string name, Action sprung)
    {
        this.sprung = sprung;
        Name = name;
        TakesPointer = false;
        Hang(true);
    }

    /// <summary>Shut and in its place, or not there.</summary>
    public void Hang(bool locked)
    {
        seconds = null;
        Shown = locked;
        Style.Move = null;
        Style.Turn = null;
        Style.Opacity = null;
        DrawnArt.SetGateBadge(this);
    }

    /// <param name="after">In so many seconds.</param>
    public void Spring(float after) => seconds = -Math.Max(after, 0.001f);

    public void Tick(float dt)
    {
        if (seconds is not { } before) return;
        float now = before + dt;
        seconds = now;
        if (now < 0) return;
        if (before < 0)
        {
            QVCampaignArt.Badge(this, "lock_open");
            sprung();
        }
        if (now >= FallSeconds)
        {
            Hang(false);
            return;
        }
        Style.Move = new Vector2(Aside * now, Gravity / 2 * now * now - Up * now);
        Style.Turn = Spin * now;
        Style.Opacity = 1 - Ease.In(now / FallSeconds, 4);
    }
}
