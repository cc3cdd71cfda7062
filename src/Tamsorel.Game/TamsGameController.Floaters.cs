namespace Tamsorel.Game;

// Payouts rise from their businesses and fade.
partial class TamsGameController
{
    const float FloaterSeconds = 0.95f;

    /// <summary>From the middle of each business: just over its level text. That of the temple is close to the bars, so its payouts rise beside it.</summary>
    static readonly Vector2[] FloaterStarts = [new(0, 170), new(0, 170), new(0, 170), new(210, 60)];

    sealed class Floater
    {
        public required Label Text;
        public double Born;
        public int Biz;
    }

    /// <summary>All live equally long, so the next one in the round is always the oldest.</summary>
    readonly Floater?[] floaters = new Floater?[14];
    int nextFloater;

    void SpawnFloater(int biz, double amount)
    {
        var floater = floaters[nextFloater] ??= NewFloater();
        nextFloater = (nextFloater + 1) % floaters.Length;
        floater.Text.Text = "+" + Price(amount);
        floater.Text.Pin!.Min = floater.Text.Pin.Max = BlockPoints[biz];
        floater.Text.Shown = true;
        floater.Born = Clock.Now;
        floater.Biz = biz;
    }

    Floater NewFloater()
    {
        var text = Label(worldLayer, "floater", Around(0, 0, 280, 50), "", 30, TxtMain);
        Outline(text);
        return new Floater { Text = text };
    }

    void UpdateFloaters()
    {
        foreach (var floater in floaters)
        {
            if (floater is not { Text.Shown: true }) continue;
            float seconds = (float)(Clock.Now - floater.Born), age = seconds / FloaterSeconds;
            floater.Text.Shown = age < 1;
            floater.Text.Pin!.At = FloaterStarts[floater.Biz] + new Vector2(0, seconds * 110);
            floater.Text.Style.Opacity = age < 0.14f ? age / 0.14f : 1 - (age - 0.14f) / 0.86f;
        }
    }
}
