namespace Ostrevan.Game;

/// <summary>How far the run has come, and the golden part of the way on which it can end.</summary>
sealed class EraBar : Element
{
    /// <summary>A run that has earned so much fills it.</summary>
    static readonly double full = Math.Log10(4e15);

    readonly Card goal, fill;
    readonly Written<double> begins = new();

    public EraBar(float radius)
    {
        Name = "EraBar";
        TakesPointer = false;
        goal = new Card("EraGoal", radius, Palette.GOLD_BR);
        fill = new Card("EraFill", radius, Palette.RED) { Pin = Pin.Whole() };
        Children = [goal, fill];
    }

    public void Follow(double earned)
    {
        if (begins.Changes(CostMath.FirstPointAt)) goal.Pin = Pin.Part((float)Share(CostMath.FirstPointAt), 0, 1, 1);
        // Rounded to less than a pixel: else every frame would paint the whole picture anew for a bar that looks the same.
        fill.Style.Amount = (float)Math.Round(Share(earned), 3);
    }

    static double Share(double earned) => Math.Clamp(Math.Log10(Math.Max(1, earned)) / full, 0, 1);
}
