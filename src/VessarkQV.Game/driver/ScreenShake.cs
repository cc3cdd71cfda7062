namespace VessarkQV.Game;

/// <summary>Shakes the camera after hard hits, by the running battle's numbers. It goes on while the battle is paused.</summary>
sealed class ScreenShake(Battle battle)
{
    float trauma;
    double clock;

    public float Trauma => trauma;

    /// <summary>The camera's distance from its resting place, in world units.</summary>
    public Vector2 Offset { get; private set; }

    /// <param name="strength">0 to 1. A weak hit never reduces the shaking.</param>
    public void Kick(float strength) => trauma = Math.Clamp(MathF.Max(trauma, strength), 0, 1);

    public void Tick(float dt)
    {
        QVScreenShakeParams? shake = battle.Sim.Cfg.screenShake;
        if (shake is not { enabled: true } || trauma <= 0)
        {
            Stop();
            return;
        }
        clock += dt;
        trauma = MathF.Max(trauma - dt / MathF.Max(0.01f, (float)shake.duration), 0);
        QVMath.ScreenShakeOffset(shake, trauma, clock, out double x, out double y);
        Offset = new Vector2((float)x, (float)y);
    }

    public void Stop()
    {
        trauma = 0;
        Offset = Vector2.Zero;
    }
}
