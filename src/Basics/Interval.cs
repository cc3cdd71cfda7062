namespace Basics;

/// <summary>Due again and again.</summary>
/// <example><c>if (autosave.Due(dt)) Save();</c></example>
public sealed class Interval(float seconds)
{
    float passed;

    /// <summary>To be asked with the time since the last question. True at most once a call, however long that was.</summary>
    public bool Due(float dt)
    {
        passed += dt;
        if (passed < seconds) return false;
        passed = 0;
        return true;
    }

    /// <summary>The whole time lies ahead again.</summary>
    public void Restart() => passed = 0;
}
