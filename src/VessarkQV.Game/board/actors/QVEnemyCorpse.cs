namespace VessarkQV.Game;

/// <summary>A dead enemy: it falls, lies, and fades once it is swept.</summary>
sealed class QVEnemyCorpse(QVGame game, SpriteView body, QVFrameAnimationClock fall) : Component
{
    const float FadeSeconds = 0.5f;

    bool isSwept;

    /// <summary>Seconds since it began to fade.</summary>
    float faded;

    /// <summary>Null: there are no pictures of this enemy's death.</summary>
    /// <param name="foot">Where the enemy stood.</param>
    public static QVEnemyCorpse? Spawn(BoardSite site, string id, Vector3 foot, bool facingRight)
    {
        if (QVEnemyDeathAnimation.Create(id) is not { } fall) return null;
        fall.Restart();
        SpriteView body = site.Place("EnemyCorpse_" + id, fall.CurrentSprite, BoardOrder.Corpses);
        body.FlipX = !facingRight;
        body.Node.Position = BoardSite.Standing(foot);
        float width = QVEnemyDeathAnimation.CanvasWidthMultiplier * QVSpriteMap.EnemyScale(id);
        body.Node.Scale = new Vector2(QVSpriteMap.ScaleForWorldWidth(fall.CurrentSprite, width));
        return body.Node.Add(new QVEnemyCorpse(site.Game, body, fall));
    }

    /// <inheritdoc cref="BoardSite.PlaceCopy"/>
    public QVEnemyCorpse CopyTo(BoardSite site, float stretch)
    {
        SpriteView copy = site.PlaceCopy(body, stretch);
        return copy.Node.Add(new QVEnemyCorpse(game, copy, fall));
    }

    /// <summary>It finishes its fall before it fades.</summary>
    public void Sweep() => isSwept = true;

    protected override void LateFrame() => Advance(Clock.Delta * game.ClockScale);

    public void Advance(float deltaSeconds)
    {
        if (!(deltaSeconds > 0)) return;
        float falling = (float)(fall.DurationSeconds - fall.ElapsedSeconds);
        fall.Tick(deltaSeconds);
        body.Sprite = fall.CurrentSprite;
        if (!isSwept || !fall.IsComplete) return;
        faded += MathF.Max(0, deltaSeconds - falling);
        body.Color = new Color(1, 1, 1, Math.Clamp(1 - faded / FadeSeconds, 0, 1));
        if (faded >= FadeSeconds) Node.Destroy();
    }
}
