namespace Player;

/// <summary>
/// The board as the player sees and touches it. Reads from the running battle where cells lie and what stands there, and changes it by
/// presses alone.
/// </summary>
sealed class Board(Campaigner player)
{
    static QVGame Picture => Scene.Find<QVGame>()!;
    static Panel Panel => Scene.Find<Panel>()!;

    /// <summary>Cells that the coach has marked with a ring.</summary>
    public static IReadOnlyList<(int X, int Y)> Marks => Picture.TutorialEnabled ? Picture.Tutorial.RequiredCells : [];

    public static bool IsTaken(int x, int y) => Picture.Sim.TowerIndexAt(x, y) >= 0;

    /// <summary>The card of a tower in the tray, by its picture; null: it is not there, or grey.</summary>
    public Element? CardOf(string tower) => Find(tower) is { Holder.Style.SpriteTint: var tint } card && tint == Color.White ? card : null;

    public bool Has(string tower) => Find(tower) != null;

    /// <summary>Carries a tower's card to a cell, its upper left one, and lets go there.</summary>
    /// <returns>Whether the tower stands.</returns>
    public bool Build(Element card, string tower, int x, int y)
    {
        QVConfigData numbers = Picture.Sim.Cfg;
        return Carry(card, x, y, QVMath.FootprintOf(numbers.towers[QVValidate.FindTower(numbers, tower)]));
    }

    /// <summary>Carries a card to the middle of the coach's first ring and lets go there.</summary>
    /// <returns>Whether the tower stands.</returns>
    public bool BuildOnMark(Element card)
    {
        (int x, int y) = Marks[0];
        return Carry(card, x, y, Picture.Tutorial.RequiredFootprint);
    }

    /// <param name="side">In cells. The mouse holds a tower by its middle.</param>
    bool Carry(Element card, int x, int y, int side)
    {
        BringIntoSight(x, y);
        player.FingerDown(card.Bounds.Center);
        if (player.Touches) AimAt(x, y);
        else player.FingerTo(Panel.FromWorld(Picture.WorldFromGrid(x + side / 2f, y + side / 2f)));
        player.FingerUp();
        return IsTaken(x, y);
    }

    /// <summary>Moves the finger until the tower, which floats above it, hangs over the cell.</summary>
    void AimAt(int x, int y)
    {
        Vector2 finger = PlaceOf(x, y);
        const int MostCorrections = 12;
        for (int i = 0; i < MostCorrections; i++)
        {
            player.FingerTo(finger);
            (int X, int Y) seen = Picture.DragCell;
            if (seen == (x, y)) return;
            finger += seen.X < 0 ? new Vector2(0, 40) : PlaceOf(x, y) - PlaceOf(seen.X, seen.Y);
        }
    }

    /// <summary>False: no tap shows the tower. One that stands before it may hide its lower half.</summary>
    public bool Select(int x, int y)
    {
        BringIntoSight(x, y);
        Vector2 cell = PlaceOf(x, y), up = PlaceOf(x, y - 1) - cell;
        for (float rise = 0; rise < 1.5f; rise += 0.25f)
        {
            player.Press(cell + rise * up);
            if (ShowsTower && Picture.Sim.TowerIndexAt(Picture.SelX, Picture.SelY) == Picture.Sim.TowerIndexAt(x, y)) return true;
        }
        return false;
    }

    /// <summary>The button of a perk of the selected tower; null: it cannot be bought now.</summary>
    public Element? PerkButton(string perk)
    {
        for (int row = 0; row < 2; row++)
        {
            bool isOffered = player.Read($"PerkName{row}").Contains(perk) && player.Read($"PerkPrice{row}") != "";
            if (isOffered && player.Look($"Perk{row}") is { EnabledInTree: true } button) return button;
        }

        return null;
    }

    /// <summary>The tray shows a tower instead of the cards, and the battle waits.</summary>
    public bool ShowsTower => player.Sees("TowerRow") && !player.Sees("StartWave");

    /// <summary>Nobody has begun to speak, and the battle goes on.</summary>
    public bool AnswersTaps => !player.Sees("DialogueScreen") && Picture.Sim.Phase is QVPhase.Build or QVPhase.Wave;

    /// <summary>Taps free ground, so that no tower is selected.</summary>
    public void LeaveTower()
    {
        if (TapsFreeGround()) return;
        Zoom(-3); // All that is in sight may be built on.
        if (!TapsFreeGround() && AnswersTaps) throw new InvalidOperationException("no free ground to tap");
    }

    bool TapsFreeGround()
    {
        Rect window = Window;
        for (float down = 0.2f; down < 0.8f; down += 0.05f)
            for (float along = 0.2f; along < 0.8f; along += 0.05f)
            {
                Vector2 at = new(window.X + along * window.Width, window.Y + down * window.Height);
                (int x, int y) = Picture.CellFromScreen(Panel.ToScreen(at));
                if (x < 0 || IsBehindTower(x, y) || IsCovered(at)) continue;
                player.Press(at);
                // Else a wide tower was met.
                if (!ShowsTower) return true;
            }
        return false;
    }

    public void Zoom(float notches) => player.Wheel(Window.Center, notches);

    /// <summary>Moves the map under the finger. A shorter way would be a tap.</summary>
    public void Pan(Vector2 way)
    {
        const float Shortest = 40;
        if (way.Length() < Shortest) way *= Shortest / way.Length();
        Vector2 start = Window.Center - way / 2;
        for (int i = 0; i < 10 && IsCovered(start); i++) start.Y -= 30;
        player.Drag(start, start + way, frames: 6);
    }

    /// <summary>The part of the screen between the HUD and the tray.</summary>
    static Rect Window
    {
        get
        {
            LayoutResult layout = Picture.Layout;
            return new(InPanel(layout.BoardXpx), InPanel(layout.BoardYpx), InPanel(layout.BoardWpx), InPanel(layout.BoardHpx));

            static float InPanel(double pixels) => (float)pixels / Panel.Scale;
        }
    }

    Element? Find(string tower)
    {
        Sprite? picture = QVSpriteMap.TowerPortraitSprite(tower);
        for (int slot = 0; slot < QVMeta.SlotCount; slot++)
            if (player.Look($"Build_{slot}") is { } card && card.Find<Element>("ModelArtSlot")?.Style.Sprite == picture) return card;
        return null;
    }

    static Vector2 PlaceOf(int x, int y) => Panel.FromWorld(Picture.WorldFromCellCenter(x, y));

    /// <summary>Towers are up to two cells higher than their ground, and a tap there means them too.</summary>
    static bool IsBehindTower(int x, int y) => IsTaken(x, y) || IsTaken(x, y + 1) || IsTaken(x, y + 2);

    static bool IsCovered(Vector2 at) => Ui.At(Panel.ToScreen(at)) != null;

    /// <summary>Moves a cell towards the middle of the screen, as far as the map goes.</summary>
    void BringIntoSight(int x, int y)
    {
        const int MostPulls = 12;
        for (int pull = 0; pull < MostPulls; pull++)
        {
            Rect window = Window;
            Vector2 at = PlaceOf(x, y), room = new(0.36f * window.Width, 0.36f * window.Height);
            Vector2 wanted = Vector2.Clamp(at, window.Center - room, window.Center + room);
            if (wanted == at) return;
            Pan(Vector2.Clamp(wanted - at, -0.8f * window.Size, 0.8f * window.Size));
            if (Vector2.Distance(PlaceOf(x, y), at) < 4) return; // The edge of the map.
        }
    }
}
