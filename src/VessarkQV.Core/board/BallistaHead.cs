using System.Numerics;

namespace VessarkQV.Core;

/// <summary>
/// The head of one ballista as players see it. Angles are degrees on the screen, against the clock from the right; 90 is up.
/// It points where the battle says, when the battle turns it; else it moves by <see cref="BallistaFeel"/>.
/// </summary>
public sealed class BallistaHead
{
    float lastAimDeg = BallistaFeel.BaseFacingDeg;
    bool everFired;
    float sinceShot = BallistaFeel.IdleReturnDelaySec;
    float overshootLeft;
    int overshootSign = 1;
    float recoilLeft;

    public float AngleDeg { get; private set; } = BallistaFeel.BaseFacingDeg;

    /// <summary>How far the last shot has thrown it back, in cells of a body of full size.</summary>
    public Vector2 Recoil { get; private set; }

    /// <param name="tower">Null for a head that belongs to no tower: it turns back to its resting direction.</param>
    /// <param name="turnsInBattle">The battle's numbers give this tower a turning head.</param>
    /// <param name="fired">Since the last call.</param>
    public void Advance(QVTower? tower, bool turnsInBattle, bool fired, float dt)
    {
        float shotDeg = tower == null ? lastAimDeg : WorldAngleFromGridDirection(tower.lastFireDirX, tower.lastFireDirY);
        if (fired) BallistaFeel.LastFireMisalignDeg = Math.Abs(SignedAngleDifference(shotDeg - AngleDeg));

        if (tower != null && turnsInBattle && tower.headDirX * tower.headDirX + tower.headDirY * tower.headDirY > 1e-12)
        {
            AngleDeg = lastAimDeg = WorldAngleFromGridDirection(tower.headDirX, tower.headDirY);
            overshootLeft = 0;
            sinceShot = fired ? 0 : sinceShot + dt;
            everFired |= fired;
        }
        else
        {
            if (fired) TakeAim(shotDeg);
            else sinceShot += dt;
            Turn(tower, dt);
        }
        Kick(tower, fired, dt);
    }

    /// <summary>Another shot in the same direction does not make it swing again.</summary>
    void TakeAim(float shotDeg)
    {
        float turn = SignedAngleDifference(shotDeg - (everFired ? lastAimDeg : BallistaFeel.BaseFacingDeg));
        if (!everFired || Math.Abs(turn) > BallistaFeel.MinRotationThresholdDeg)
        {
            overshootSign = turn < 0 ? -1 : 1;
            overshootLeft = BallistaFeel.OvershootRecoverSec;
        }
        lastAimDeg = shotDeg;
        everFired = true;
        sinceShot = 0;
    }

    void Turn(QVTower? tower, float dt)
    {
        bool tracking = tower is { hasAim: true } && BallistaFeel.AimTracking;
        bool home = !tracking && (!everFired || sinceShot >= BallistaFeel.IdleReturnDelaySec);
        float target = home ? BallistaFeel.BaseFacingDeg
            : tracking ? WorldAngleFromGridDirection(tower!.aimDirX, tower.aimDirY)
            : lastAimDeg;
        float speed = home ? BallistaFeel.IdleReturnSpeedDegPerSec : BallistaFeel.RotationSpeedDegPerSec;

        float overshoot = 0;
        if (overshootLeft > 0)
        {
            overshootLeft -= dt;
            overshoot = BallistaFeel.OvershootDeg * overshootSign * Share(overshootLeft, BallistaFeel.OvershootRecoverSec);
        }

        float turn = SignedAngleDifference(target + (home ? 0 : overshoot) - AngleDeg), way = Math.Abs(turn);
        if (way <= BallistaFeel.MinRotationThresholdDeg && Math.Abs(overshoot) <= 0.01f) return;
        float damping = (Math.Min(way / 45, 1) - 1) * Math.Clamp(BallistaFeel.DampingStrength, 0, 1);
        AngleDeg += MathF.CopySign(Math.Min(way, speed * dt * (1 + damping)), turn);
    }

    /// <summary>Against the direction of the shot.</summary>
    void Kick(QVTower? tower, bool fired, float dt)
    {
        if (fired) recoilLeft = BallistaFeel.RecoilRecoverSec;
        recoilLeft = Math.Max(recoilLeft - dt, 0);
        Recoil = tower == null || recoilLeft == 0
            ? Vector2.Zero
            : new Vector2(-(float)tower.lastFireDirX, (float)tower.lastFireDirY)
                * (BallistaFeel.RecoilDistance * Share(recoilLeft, BallistaFeel.RecoilRecoverSec));
    }

    static float Share(float left, float whole) => Math.Clamp(left / Math.Max(whole, 0.0001f), 0, 1);

    /// <summary>On the board y grows downward.</summary>
    public static float WorldAngleFromGridDirection(double gridX, double gridY) => (float)(Math.Atan2(-gridY, gridX) * 180 / Math.PI);

    /// <summary>The shorter way round: above -180 and up to 180.</summary>
    public static float SignedAngleDifference(float degrees)
    {
        float turn = Math.Clamp(degrees - MathF.Floor(degrees / 360) * 360, 0, 360);
        return turn > 180 ? turn - 360 : turn;
    }
}
