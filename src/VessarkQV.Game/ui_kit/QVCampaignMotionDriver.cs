using System.Runtime.CompilerServices;

namespace VessarkQV.Game;

/// <summary>
/// The movements of the campaign's pages: buttons shrink under a finger, slots swell when a tower lands in them, the rows of a page rise
/// one after the other, its crest grows and shrinks slowly. Its owner calls <see cref="Tick"/> once a frame.
/// </summary>
sealed class QVCampaignMotionDriver
{
    /// <summary>Pages throw elements away and make new ones: nothing here keeps the old ones.</summary>
    readonly ConditionalWeakTable<Element, Press> presses = [];

    readonly List<Press> live = [];
    readonly List<Landing> bounces = [];
    readonly List<Shake> shakes = [];
    readonly List<Element> entranceRows = [];
    Element? crest;
    float entranceElapsed, crestSeconds;

    /// <summary>Makes an element shrink a little and get darker under a finger.</summary>
    public void Pressable(Element element)
    {
        if (presses.TryGetValue(element, out _)) return;
        Press press = new(element);
        presses.Add(element, press);
        element.OnPress(down =>
        {
            if (down) Begin(press);
            else End(press);
        });
    }

    /// <summary>Call it after giving the element another tint: the one that it returns to when it is let go.</summary>
    public void Rebase(Element element, Color tint)
    {
        if (presses.TryGetValue(element, out Press? press)) press.BaseTint = tint;
    }

    /// <summary>The rows of a page are on their way.</summary>
    public bool IsEntering => entranceRows.Count > 0;

    /// <summary>The rows fade in and rise to their places. Hidden ones are left out.</summary>
    public void Enter(IEnumerable<Element> rows)
    {
        EndEntrance();
        entranceRows.AddRange(rows.Where(row => row.Shown));
        TickEntrance(0); // Hides them: no frame may show them in their places before they come.
    }

    /// <summary>Makes the element swell once.</summary>
    public void Bounce(Element element)
    {
        if (presses.TryGetValue(element, out Press? press) && live.Remove(press)) press.Stop();
        Landing? landing = bounces.Find(landing => landing.Target == element);
        if (landing == null) bounces.Add(landing = new Landing(element));
        landing.Since = 0;
    }

    /// <summary>Shakes what the player cannot have.</summary>
    public void Refuse(Element element)
    {
        Shake? shake = shakes.Find(shake => shake.Target == element);
        if (shake == null) shakes.Add(shake = new Shake(element));
        shake.Since = 0;
    }

    /// <summary>The element that grows and shrinks slowly from its foot while it is shown; null: none.</summary>
    public void SetCrest(Element? element)
    {
        crest = element;
        crestSeconds = 0;
        if (crest != null) crest.Style.Origin = new Vector2(0.5f, 1);
    }

    public void Tick(float dt)
    {
        for (int i = live.Count - 1; i >= 0; i--)
            if (live[i].Target.Gone || !live[i].Tick(dt)) live.RemoveAt(i);
        for (int i = bounces.Count - 1; i >= 0; i--)
            if (bounces[i].Target.Gone || !bounces[i].Tick(dt)) bounces.RemoveAt(i);
        for (int i = shakes.Count - 1; i >= 0; i--)
            if (shakes[i].Target.Gone || !shakes[i].Tick(dt)) shakes.RemoveAt(i);
        if (entranceRows.Count > 0) TickEntrance(dt);
        if (crest?.Shown == true)
        {
            crestSeconds = (crestSeconds + dt) % QVCampaignMotion.CrestBreathSeconds;
            crest.Style.Scale = new Vector2(QVCampaignMotion.CrestBreath(crestSeconds));
        }
    }

    void Begin(Press press)
    {
        if (press.IsHeld) return; // By another finger.
        bounces.RemoveAll(landing => landing.Target == press.Target);
        press.Begin(wasMoving: live.Contains(press));
        if (!live.Contains(press)) live.Add(press);
    }

    void End(Press press)
    {
        if (press.IsHeld) press.Release();
    }

    void TickEntrance(float dt)
    {
        entranceElapsed += dt;
        int count = entranceRows.Count;
        for (int i = 0; i < count; i++)
        {
            float progress = QVCampaignMotion.EntranceProgress(i, count, entranceElapsed);
            entranceRows[i].Style.Opacity = progress;
            entranceRows[i].Style.Move = new Vector2(0, (1 - progress) * QVCampaignMotion.EntranceRise);
        }
        if (entranceElapsed >= QVCampaignMotion.EntranceDuration(count)) EndEntrance();
    }

    void EndEntrance()
    {
        foreach (Element row in entranceRows)
        {
            row.Style.Opacity = null;
            row.Style.Move = null;
        }
        entranceRows.Clear();
        entranceElapsed = 0;
    }

    /// <summary>A button under a finger, or on its way back.</summary>
    sealed class Press(Element target)
    {
        /// <summary>Seconds; -1: not held, or not on its way back.</summary>
        float held = -1, released = -1;
        float releaseFrom = 1;

        public readonly Element Target = target;
        public Color BaseTint = Color.White;

        public bool IsHeld => held >= 0;

        /// <param name="wasMoving">It is still on its way back, and its tint the darkened one.</param>
        public void Begin(bool wasMoving)
        {
            if (!wasMoving) BaseTint = Target.Style.SpriteTint ?? Color.White;
            held = 0;
            released = -1;
        }

        public void Release()
        {
            releaseFrom = QVCampaignMotion.PressCurve(held);
            held = -1;
            released = 0;
        }

        public void Stop()
        {
            held = -1;
            released = -1;
            Apply(1, 1);
        }

        /// <summary>False: it is at rest again.</summary>
        public bool Tick(float dt)
        {
            const float darker = 1 - QVCampaignMotion.PressTint;
            if (IsHeld)
            {
                held += dt;
                Apply(QVCampaignMotion.PressCurve(held), 1 - darker * QVCampaignMotion.EaseOut(held / QVCampaignMotion.PressSeconds));
                return true;
            }
            released += dt;
            if (!QVCampaignMotion.ReleaseActive(released))
            {
                Stop();
                return false;
            }
            float back = QVCampaignMotion.EaseOut(released / QVCampaignMotion.ReleaseSeconds);
            Apply(QVCampaignMotion.ReleaseCurve(released, releaseFrom), QVCampaignMotion.PressTint + darker * back);
            return true;
        }

        void Apply(float scale, float tint)
        {
            Target.Style.Scale = new Vector2(scale);
            Target.Style.SpriteTint = new Color(tint, tint, tint) * BaseTint;
        }
    }

    /// <summary>An element that swells once.</summary>
    sealed class Landing(Element target)
    {
        public readonly Element Target = target;
        public float Since;

        public bool Tick(float dt)
        {
            Since += dt;
            Target.Style.Scale = new Vector2(QVCampaignMotion.SocketBounce(Since));
            return QVCampaignMotion.SocketBounceActive(Since);
        }
    }

    /// <summary>An element that shakes from side to side.</summary>
    sealed class Shake(Element target)
    {
        const float Seconds = 0.34f, Width = 14, Swings = 4;

        public readonly Element Target = target;
        public float Since;

        public bool Tick(float dt)
        {
            Since = Math.Min(Since + dt, Seconds);
            float done = Since / Seconds;
            Target.Style.Move = done < 1 ? new Vector2((1 - done) * MathF.Sin(done * Swings * MathF.Tau) * Width, 0) : null;
            return done < 1;
        }
    }
}
