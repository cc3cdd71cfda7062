namespace Engine;

/// <summary>A few things that live for a moment, all equally long: texts that rise and fade, coins on their way.</summary>
/// <example>
/// <c>new Flock&lt;Label&gt;(0.9f, (text, age) => text.Style.Opacity = 1 - age / 0.9f, text => text.Destroy())</c>, then
/// <c>rewards.Add(text)</c> and each frame <c>rewards.Tick(dt)</c>
/// </example>
/// <param name="show">Gets the age in seconds, once on coming and then at every tick.</param>
/// <param name="leave">Its time is over, or another one needs the place.</param>
/// <param name="most">Beyond that the oldest leaves early.</param>
public sealed class Flock<T>(float seconds, Action<T, float> show, Action<T> leave, int most = int.MaxValue)
{
    /// <summary>Oldest first.</summary>
    readonly List<(T One, double Born)> members = [];
    double now;

    public void Add(T one)
    {
        if (members.Count == most) DropOldest();
        members.Add((one, now));
        show(one, 0);
    }

    public void Tick(float dt)
    {
        now += dt;
        while (members.Count > 0 && Age(0) >= seconds) DropOldest();
        for (int i = 0; i < members.Count; i++) show(members[i].One, Age(i));
    }

    float Age(int i) => (float)(now - members[i].Born);

    void DropOldest()
    {
        T oldest = members[0].One;
        members.RemoveAt(0);
        leave(oldest);
    }
}
