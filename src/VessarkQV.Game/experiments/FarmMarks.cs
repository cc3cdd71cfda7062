/*
 * Keeps a square on the board for each farm and workshop, with a health bar above it and dots for
 * the workshop links. Tick drives it: it finds or makes the mark of each building, updates it,
 * sweeps the set, and lays the dots anew when a count has changed. Flash only sets a timer on a
 * mark that exists, and the ticks after it run that down.
 */
namespace VessarkQV.Game;

/// <summary>A square on each farm and workshop. It flashes when hit, turns grey when it no longer works, and has a health bar.</summary>
sealed class FarmMarks
{
    readonly EconomyOverlay overlay;
    readonly B4EconBase econ;
    readonly Mirror<int, Mark> marks = new(mark => mark.Destroy());

    /// <summary>Dots on the farms that a workshop serves.</summary>
    readonly List<SpriteView> dots = [];
    readonly Written<(int Farms, int Workshops)> linked = new();

    public FarmMarks(EconomyOverlay overlay, B4EconBase econ)
    {
        this.overlay = overlay;
        this.econ = econ;
        // Counts the empty board as already shown, so a first tick without buildings lays no dots.
        linked.Changes((0, 0));
    }

    public void Flash(int order, float seconds)
    {
        if (marks.Peek(order) is { } mark) mark.Flash = seconds;
    }

    public void Tick(float dt)
    {
        foreach (B4Farm farm in econ.Farms) Tick(farm, "Farm", EconomyInk.FarmYellow, dt);
        foreach (B4Workshop workshop in econ.Workshops) Tick(workshop, "Workshop", EconomyInk.WorkshopCopper, dt);
        // Comes after both loops, because farms and workshops share this one set, keyed by order.
        // A sweep between the loops would run before the workshops were looked up.
        marks.Sweep();
        if (linked.Changes((econ.Farms.Count, econ.Workshops.Count))) LinkFarms();
    }

    void Tick(RoadsideBuilding building, string name, Color color, float dt)
    {
        Mark mark = marks.Find(building.order) ?? marks.Add(building.order, new Mark(overlay, building, name));
        mark.Tick(econ.IsWorking(building) ? color : EconomyInk.FarmIdle, econ.IsWorking(building), dt);
    }

    void LinkFarms()
    {
        foreach (SpriteView dot in dots) dot.Node.Destroy();
        dots.Clear();
        foreach (int order in econ.LinkAssignment(builtState: true).Keys)
        {
            if (econ.FarmById(order) is not { } farm) continue;
            SpriteView dot = overlay.NewSquare($"LinkDot_{order}", farm.cellX, farm.cellY, EconomyInk.LinkDot, 0.16f, 13);
            dot.Node.Position += new Vector3(0.3f, 0.3f, 0);
            dots.Add(dot);
        }
    }

    sealed class Mark
    {
        const float BarWidth = 0.7f, BarHeight = 0.09f, BarUp = 0.42f;

        readonly RoadsideBuilding building;
        readonly SpriteView square, back, fill;
        readonly Vector3 barAt;

        public Mark(EconomyOverlay overlay, RoadsideBuilding building, string name)
        {
            this.building = building;
            SpriteView New(string part, Color color, float scale, int order) =>
                overlay.NewSquare($"{part}_{building.order}", building.cellX, building.cellY, color, scale, order);
            square = New(name, EconomyInk.FarmYellow, 0.72f, 9);
            back = New("HpBack", EconomyInk.HpBack, BarWidth, 11);
            fill = New("HpFill", EconomyInk.HpOk, BarWidth, 12);
            barAt = square.Node.Position + new Vector3(0, BarUp, 0);
            back.Node.Position = barAt;
            back.Node.Scale = new(BarWidth, BarHeight);
        }

        /// <summary>Seconds for which it still flashes.</summary>
        public float Flash;

        public void Tick(Color color, bool works, float dt)
        {
            // The colour is chosen before the time is taken off, so a flash of any positive length
            // shows for at least one tick.
            square.Color = Flash > 0 ? EconomyInk.HitFlash : color;
            Flash -= dt;
            back.Node.Active = fill.Node.Active = building.hp < 1;
            if (building.hp >= 1) return;
            float left = (float)Math.Max(building.hp, 0);
            fill.Node.Scale = new(BarWidth * left, BarHeight);
            // A square scales about its centre, so the fill moves left by half of the width it
            // lost. At hp 0.25 it is 0.175 wide and moves by 0.2625, which keeps its left end 0.35
            // from the middle, level with that of the back.
            fill.Node.Position = barAt - new Vector3(BarWidth / 2 * (1 - left), 0, 0);
            fill.Color = works ? EconomyInk.HpOk : EconomyInk.HpBad;
        }

        public void Destroy()
        {
            foreach (SpriteView view in (SpriteView[])[square, back, fill]) view.Node.Destroy();
        }
    }
}
