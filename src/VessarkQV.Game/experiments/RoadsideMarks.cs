/*
 * Draws what a roadside economy has on the board: building squares with health bars and link dots,
 * carts on the road, rings of ripeness, and a tint on the selected stretch of road. The classes do
 * not call one another; each reads the simulation when it is ticked or followed and brings its own
 * squares or elements into line with it. Squares come from the overlay's NewSquare and so hang
 * under its root, while the rings live on a panel of their own. What is costly to lay out, the
 * dots and the tint, is rebuilt only when a remembered key changes.
 */
namespace VessarkQV.Game;

/// <summary>A square on each farm and workshop. It flashes when hit, turns grey when it no longer works, and has a health bar.</summary>
sealed class FarmMarks
{
    readonly EconomyOverlay overlay;
    readonly B4EconBase econ;
    /// <summary>
    /// Keyed by the building's order, which farms and workshops share, so an order must not be used
    /// by both at once.
    /// </summary>
    readonly Mirror<int, Mark> marks = new(mark => mark.Destroy());

    /// <summary>Dots on the farms that a workshop serves.</summary>
    readonly List<SpriteView> dots = [];
    readonly Written<(int Farms, int Workshops)> linked = new();

    public FarmMarks(EconomyOverlay overlay, B4EconBase econ)
    {
        (this.overlay, this.econ) = (overlay, econ);
        // Without this the first tick would see a change even with no buildings, and lay out dots
        // for nothing.
        linked.Changes((0, 0));
    }

    public void Flash(int order, float seconds)
    {
        // Peek may find no mark, as when a building has not been ticked yet; the flash is then
        // dropped. A new flash replaces the time left of an old one and does not add to it.
        if (marks.Peek(order) is { } mark) mark.Flash = seconds;
    }

    public void Tick(float dt)
    {
        foreach (B4Farm farm in econ.Farms) Tick(farm, "Farm", EconomyInk.FarmYellow, dt);
        foreach (B4Workshop workshop in econ.Workshops) Tick(workshop, "Workshop", EconomyInk.WorkshopCopper, dt);
        marks.Sweep();
        // Looks at the two counts only, so asking for the link assignment is spared on ticks where
        // no building came or went.
        if (linked.Changes((econ.Farms.Count, econ.Workshops.Count))) LinkFarms();
    }

    void Tick(RoadsideBuilding building, string name, Color color, float dt)
    {
        // The new mark is made only when none is found, so its three squares are created once for
        // as long as the set holds it.
        Mark mark = marks.Find(building.order) ?? marks.Add(building.order, new Mark(overlay, building, name));
        mark.Tick(econ.IsWorking(building) ? color : EconomyInk.FarmIdle, econ.IsWorking(building), dt);
    }

    void LinkFarms()
    {
        foreach (SpriteView dot in dots) dot.Node.Destroy();
        dots.Clear();
        foreach (int order in econ.LinkAssignment(builtState: true).Keys)
        {
            // The keys of the assignment are farm orders; one that no longer leads to a farm gets
            // no dot.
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
            square.Color = Flash > 0 ? EconomyInk.HitFlash : color;
            // Runs on below zero without harm, since only a time above zero counts as a flash.
            Flash -= dt;
            back.Node.Active = fill.Node.Active = building.hp < 1;
            if (building.hp >= 1) return;
            // Health below zero is drawn as zero, because a negative width would turn the fill
            // inside out.
            float left = (float)Math.Max(building.hp, 0);
            fill.Node.Scale = new(BarWidth * left, BarHeight);
            // Keeps the left end of the fill in place while it shrinks about its centre: at half
            // health it is 0.35 wide and moves left by 0.175.
            fill.Node.Position = barAt - new Vector3(BarWidth / 2 * (1 - left), 0, 0);
            fill.Color = works ? EconomyInk.HpOk : EconomyInk.HpBad;
        }

        public void Destroy()
        {
            foreach (SpriteView view in (SpriteView[])[square, back, fill]) view.Node.Destroy();
        }
    }
}

/// <summary>Carts on their way home.</summary>
sealed class CartMarks(EconomyOverlay overlay, QVGame game, B4F1EconSim econ)
{
    /// <summary>
    /// A pool that grows to the largest number of carts seen and is not cut back. A square belongs
    /// to a place in the list, not to a cart, so it may show another cart after one has gone.
    /// </summary>
    readonly List<SpriteView> carts = [];

    public void Follow()
    {
        while (carts.Count < econ.Carts.Count) carts.Add(overlay.NewSquare("Cart", 0, 0, EconomyInk.CartBrown, 0.4f, 15));
        for (int i = 0; i < carts.Count; i++)
        {
            // Squares beyond the present carts are hidden and kept for later: with five squares
            // and two carts, the last three are switched off.
            carts[i].Node.Active = i < econ.Carts.Count;
            if (i >= econ.Carts.Count) continue;
            game.Sim.PointOnPath(econ.Carts[i].dist, out double x, out double y);
            carts[i].Node.Position = game.WorldFromGrid(x, y);
        }
    }
}

/// <summary>How ripe each farm is, and what it holds.</summary>
sealed class HarvestRings(QVGame game, B4F3EconSim econ)
{
    /// <summary>They belong to the board, so the HUD and its sheets lie over them.</summary>
    public Panel Panel { get; } = new() { Order = -1, Root = { Name = "HarvestRings", Style = { Font = Faces.LoadFont() } } };

    readonly Mirror<int, Ring> rings = new(ring => ring.Destroy());

    public void Follow()
    {
        foreach (B4Farm farm in econ.Farms)
        {
            Ring ring = rings.Find(farm.order) ?? rings.Add(farm.order, new Ring(Panel, farm));
            ring.Follow(Panel.FromWorld(game.WorldFromCellCenter(farm.cellX, farm.cellY)), econ.P.matureWaves);
        }
        // Has to wait until the loop has looked up the ring of each farm.
        rings.Sweep();
    }

    sealed class Ring : Element
    {
        const float Size = 70;

        readonly B4Farm farm;
        readonly Element fill;
        readonly Label stored = EconomyCanvas.NewText("Stored", 30, EconomyInk.StoredInk, Align.Middle);
        readonly Written<int> shown = new();

        public Ring(Panel panel, B4Farm farm)
        {
            this.farm = farm;
            // The ring lies over a cell that can be selected, so it must leave the pointer to the
            // board.
            TakesPointer = false;
            Name = $"Ring_{farm.order}";
            Pin = Pin.FromTop(-Size / 2, -Size / 2, Size, Size);
            fill = Donut("RingFill", EconomyInk.RingGrow);
            fill.Style.AmountFrom = From.Clock;
            stored.Style.Bold = true;
            stored.Pin = Pin.Spot(0.5f, 0.5f, 120, 40, up: -2);
            Children = [Donut("RingTrack", EconomyInk.RingTrack), fill, stored];
            panel.Root.Add(this);
        }

        static Element Donut(string name, Color tint) => new()
        {
            Name = name,
            TakesPointer = false,
            Pin = Pin.Whole(),
            Style = { Sprite = QVSpriteMap.Donut, SpriteTint = tint },
        };

        public void Follow(Vector2 at, int matureWaves)
        {
            Style.Move = at;
            bool ripe = farm.age >= matureWaves - 1;
            fill.Style.Amount = Math.Clamp((farm.age + 1f) / Math.Max(1, matureWaves), 0, 1);
            // Swings the alpha of a ripe ring between 0.5 and 1. The remainder is taken before the
            // cast to float, so the sine stays smooth however long the clock has run.
            float pulse = 0.75f + 0.25f * MathF.Sin((float)(Clock.Now * 6 % Math.Tau));
            fill.Style.SpriteTint = ripe ? EconomyInk.RingReady with { A = pulse } : EconomyInk.RingGrow;
            int gold = (int)Math.Round(farm.stored);
            if (shown.Changes(gold)) stored.Text = gold >= 1 ? $"{gold}" : "";
        }
    }
}

/// <summary>Lights up the stretch of road that the selected cell lies at: red when nothing more fits there.</summary>
sealed class SegmentTint(EconomyOverlay overlay, QVGame game, B4EconBase econ)
{
    readonly List<SpriteView> tints = [];
    /// <summary>
    /// Holds the building count beside the segment, so the colour is also renewed when something is
    /// built or lost there while the selection stays.
    /// </summary>
    readonly Written<(int Segment, int Buildings)> shown = new();

    public void Follow()
    {
        QVSim sim = game.Sim;
        // The segment is asked for only when the selected cell touches the road; -1 stands for no
        // stretch and clears the tint.
        int segment = game.HasSelection && sim.IsRoadAdjacent(game.SelX, game.SelY) ? sim.SegmentOf(game.SelX, game.SelY) : -1;
        int buildings = segment < 0 ? 0 : econ.SegBuildingCount(segment);
        if (!shown.Changes((segment, buildings))) return;
        foreach (SpriteView tint in tints) tint.Node.Destroy();
        tints.Clear();
        if (segment < 0) return;
        // Reaching the cap already counts as full: with a cap of 3, two buildings give SegmentFree
        // and three give SegmentFull.
        Color color = buildings < econ.P.segFarmCap ? EconomyInk.SegmentFree : EconomyInk.SegmentFull;
        // Goes through the whole grid to find the cells of one segment, which is affordable
        // because the key above lets it run only on a change.
        for (int y = 0; y < sim.Cfg.gridRows; y++)
            for (int x = 0; x < sim.Cfg.gridCols; x++)
                if (sim.IsRoadAdjacent(x, y) && sim.SegmentOf(x, y) == segment)
                    tints.Add(overlay.NewSquare($"SegTint_{x}_{y}", x, y, color, 0.96f, 3));
    }
}
