namespace VessarkQV.Game;

/// <summary>Something that shows for a moment: a puff, a number, a flash. It is set up once; after that only its age changes.</summary>
abstract class ShortLife(Node node)
{
    public Node Node => node;

    /// <summary>Seconds.</summary>
    public float Age, Life;

    /// <param name="t">From 0, when it begins, to 1.</param>
    public abstract void Show(float t);
}

/// <summary>A pool of one kind: those that are over are used again.</summary>
/// <param name="make">A new one, hanging on the board.</param>
sealed class ShortLives<T>(Func<T> make) where T : ShortLife
{
    /// <summary>The oldest first.</summary>
    readonly List<T> living = [];
    readonly Stack<T> idle = [];

    /// <summary>One to set up; it shows from the next <see cref="Tick"/> on.</summary>
    /// <param name="most">When so many live already, the oldest makes room.</param>
    public T Begin(float life, int most = int.MaxValue)
    {
        while (living.Count > 0 && living.Count >= most) End(0);
        T next = idle.TryPop(out T? known) ? known : make();
        next.Age = 0;
        next.Life = life;
        next.Node.Active = true;
        living.Add(next);
        return next;
    }

    /// <summary>Makes one more, until there are enough. Call it in quiet frames, so that busy ones need to make none.</summary>
    public void PrepareNext(int enough)
    {
        if (living.Count + idle.Count >= enough) return;
        T next = make();
        next.Node.Active = false;
        idle.Push(next);
    }

    public void Tick(float dt)
    {
        for (int i = 0; i < living.Count; i++)
        {
            T one = living[i];
            one.Age += dt;
            if (one.Age < one.Life) one.Show(one.Age / one.Life);
            else End(i--);
        }
    }

    void End(int index)
    {
        T over = living[index];
        living.RemoveAt(index);
        over.Node.Active = false;
        idle.Push(over);
    }
}
