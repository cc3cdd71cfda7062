namespace VessarkQV.Game;

/// <summary>A tower under the finger: from its tile into a slot, from one slot to another, or out of the rack.</summary>
/// <remarks>
/// The tiles lie in a list that scrolls by the same gesture. A press becomes a drag when it moves sideways, leaves the list towards the
/// rack below, or pulls down a list that is at its top already. Everything else scrolls.
/// </remarks>
sealed class LoadoutDrag
{
    /// <summary>Panel units, like <see cref="GhostSize"/>. A press that moves less is a tap.</summary>
    const float DragSlop = 14;
    const float GhostSize = 132;
    const int NoPointer = -1;

    readonly Element page, layer;
    readonly LoadoutRack rack;
    readonly Scroll list;
    readonly Picture ghost = new("ArsenalDragGhost", fit: Fit.Inside)
    {
        Shown = false,
        Pin = Pin.FromTop(0, 0, 0, 0),
        Style = { Opacity = 0.92f },
    };
    int pointer = NoPointer;
    Vector2 origin;
    string tower = "";
    bool fromRack;

    /// <summary>The list was at its top when the press began.</summary>
    bool fromTop;

    /// <param name="layer">Over all pages.</param>
    /// <param name="list">The list of tiles.</param>
    public LoadoutDrag(Element page, Element layer, LoadoutRack rack, Scroll list)
    {
        this.page = page;
        this.layer = layer;
        this.rack = rack;
        this.list = list;
        layer.Add(ghost);
        page.OnWayDown(Pointing.Move, OnArsenalPointerMove);
        page.OnWayDown(Pointing.Up, OnArsenalPointerUp);
        page.OnWayDown(Pointing.Cancel, _ => CancelDrag());
    }

    public bool IsDragging => ghost.Shown;

    /// <summary>A press has become a drag.</summary>
    public event Action? Began;

    /// <summary>The tower, the slot that it was dropped over (-1: beside the rack), and whether it came from a slot.</summary>
    public event Action<string, int, bool>? Dropped;

    /// <summary>A press that may become a drag.</summary>
    public void BeginDragCandidate(string tower, bool fromRack, PointerEvent e)
    {
        CancelDrag();
        this.tower = tower;
        this.fromRack = fromRack;
        pointer = e.Pointer;
        origin = e.Position;
        fromTop = list.Offset.Y <= 0;
    }

    public void CancelDrag()
    {
        pointer = NoPointer;
        if (!IsDragging) return;
        ghost.Shown = false;
        rack.HighlightDropTarget(-1);
    }

    void OnArsenalPointerMove(PointerEvent e)
    {
        if (e.Pointer != pointer) return;
        if (!IsDragging)
        {
            if (Vector2.Distance(e.Position, origin) < DragSlop || !IsCarriedOff(e.Position)) return;
            // From now on neither the list nor a button hears of this press.
            page.Capture(pointer);
            ghost.Sprite = QVSpriteMap.TowerPortraitSprite(tower);
            ghost.Shown = true;
            ghost.ToFront();
            Began?.Invoke();
        }
        PlaceDragGhost(layer.ToLocal(e.Position));
        rack.HighlightDropTarget(rack.SlotUnderPoint(e.Position));
    }

    bool IsCarriedOff(Vector2 at)
    {
        Vector2 way = at - origin;
        if (fromRack || at.Y > list.Bounds.Bottom || way.Y > 0 && fromTop) return true;
        return !list.HasCapture(pointer) && Math.Abs(way.X) > Math.Abs(way.Y);
    }

    void OnArsenalPointerUp(PointerEvent e)
    {
        if (e.Pointer != pointer) return;
        bool dropped = IsDragging;
        CancelDrag();
        if (dropped) Dropped?.Invoke(tower, rack.SlotUnderPoint(e.Position), fromRack);
    }

    /// <summary>Just above the finger, so that it can be seen.</summary>
    void PlaceDragGhost(Vector2 at)
    {
        float size = GhostSize * QVCampaignLayout.Squeeze(PanelSpace.PanelHeight);
        ghost.Pin!.Size = new(size);
        ghost.Style.Move = at - new Vector2(0, 0.35f * size);
    }
}
