namespace VessarkQV.Core;

/// <summary>The pile of coins above the gold: each coin that falls on it makes it sway and squash, and it never lies quite still.</summary>
public sealed class QVCoinPouchPhysics
{
    public const float AngularStiffness = 210, AngularDamping = 13;
    public const float SquashStiffness = 320, SquashDamping = 17;

    /// <summary>What a coin of strength 1 does.</summary>
    public const float ImpulseAngularVelocity = 96, ImpulseSquashVelocity = 4.6f;
    public const float MaxAngleDegrees = 9, MaxSquash = 0.2f;

    /// <summary>Width gained for each part of the height that is lost.</summary>
    public const float BulgeRatio = 0.62f;
    public const float IdleSwayDegrees = 0.55f, IdleSwayHz = 0.32f;

    const float MaxStep = 1 / 120f;

    float angle, angularVelocity;
    float squash, squashVelocity;
    float idlePhase;
    int impactCount;

    public float RotationDegrees => angle + MathF.Sin(2 * MathF.PI * idlePhase) * IdleSwayDegrees;
    public float ScaleX => 1 + BulgeRatio * squash;
    public float ScaleY => 1 - squash;

    public bool IsSettled => Math.Abs(angle) < 0.05f && Math.Abs(angularVelocity) < 0.5f
        && Math.Abs(squash) < 0.002f && Math.Abs(squashVelocity) < 0.05f;

    public void Reset()
    {
        angle = angularVelocity = squash = squashVelocity = idlePhase = 0;
        impactCount = 0;
    }

    /// <summary>A coin of the given strength. Successive coins push to alternating sides.</summary>
    public void Impact(float strength)
    {
        if (strength <= 0) return;
        strength = Math.Min(strength, 2);
        angularVelocity += impactCount++ % 2 == 0 ? strength * ImpulseAngularVelocity : -strength * ImpulseAngularVelocity;
        squashVelocity += strength * ImpulseSquashVelocity;
    }

    /// <summary>In small steps: springs as stiff as these would fly apart in large ones.</summary>
    public void Advance(float deltaSeconds)
    {
        float left = Math.Clamp(deltaSeconds, 0, 0.25f);
        idlePhase = (idlePhase + IdleSwayHz * left) % 1;
        while (left > 0)
        {
            float step = Math.Min(left, MaxStep);
            Spring(ref angle, ref angularVelocity, AngularStiffness, AngularDamping, MaxAngleDegrees, step);
            Spring(ref squash, ref squashVelocity, SquashStiffness, SquashDamping, MaxSquash, step);
            left -= step;
        }
    }

    /// <summary>At its limit it loses half of its speed.</summary>
    static void Spring(ref float place, ref float velocity, float stiffness, float damping, float limit, float step)
    {
        velocity += step * (-stiffness * place - damping * velocity);
        place = Math.Clamp(place + step * velocity, -limit, limit);
        if (Math.Abs(place) >= limit) velocity /= 2;
    }
}
