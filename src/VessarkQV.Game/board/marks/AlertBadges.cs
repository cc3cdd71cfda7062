using System.Runtime.InteropServices;

namespace VessarkQV.Game;

/// <summary>Badges at the edge of the screen that point to where the next wave comes from.</summary>
sealed class AlertBadges
{
    /// <summary>In cells.</summary>
    const float BadgeWidth = 0.86f, ArrowWidth = 0.42f, ArrowDistance = 0.6064f;

    /// <summary>From the edges of the board's window to where badges move, in cells.</summary>
    const float SideMargin = 0.85f + 0.35f, TopMargin = 0.85f + 0.75f, BottomMargin = 0.85f + 1.45f;

    const float PulseSeconds = 1.15f, Pulse = 0.075f;

    /// <summary>Of a badge that swells, in cells.</summary>
    public const float LargestBadge = BadgeWidth * (1 + Pulse);

    /// <summary>From middle to middle, so that badges of neighbouring entrances do not touch even when they swell.</summary>
    const float LeastDistance = 0.96f;

    /// <summary>Ships whose entrances are no further apart than this come from the same side.</summary>
    const float OneSeaCells = 8;

    /// <summary>Depths: the badge in front of all that stands in its row, the arrow in front of the badge.</summary>
    const float BadgeDepth = -0.06f, ArrowDepth = -0.01f;

    readonly BoardSite site;
    readonly BoardWishes wishes;
    readonly SpriteRow badges, arrows;
    readonly List<Vector3> entrances = [];

    /// <summary>Where the badges go, and which way their arrows point.</summary>
    readonly List<(Vector2 At, float Angle)> spots = [];
    readonly List<AlertMarker> markers = [];
    readonly Written<(int Wave, bool Land, bool Sea, int Road)> announced = new();
    float seconds;

    public AlertBadges(BoardSite site, BoardWishes wishes)
    {
        this.site = site;
        this.wishes = wishes;
        badges = new SpriteRow(site, "AlertBadge", QVSpriteMap.AlertBadge, BoardOrder.Alerts);
        arrows = new SpriteRow(site, "AlertArrow", QVSpriteMap.AlertArrow, BoardOrder.Alerts);
    }

    /// <summary>One for each entrance in use, also while the HUD draws them.</summary>
    public ReadOnlySpan<AlertMarker> Markers => CollectionsMarshal.AsSpan(markers);

    public void Tick(float dt)
    {
        QVSim sim = site.Sim;
        bool land = wishes.Visible && sim.AlertingWaveUsesLandEntrances, sea = wishes.Visible && sim.AlertingWaveUsesSeaEntrances;
        if (announced.Changes((sim.AlertingWaveIndex, land, sea, sim.RoadVersion))) FindEntrances(land, sea);

        markers.Clear();
        if (entrances.Count > 0) PointAtEntrances(dt);
        if (!wishes.AlertsDrawnByUi)
            foreach (AlertMarker marker in markers) Draw(marker);
        badges.HideRest();
        arrows.HideRest();
    }

    void FindEntrances(bool land, bool sea)
    {
        entrances.Clear();
        if (land)
            foreach ((int x, int y) in site.Sim.SpawnCells)
                if (site.Sim.AlertingWaveUsesLandEntrance(x, y)) entrances.Add(site.Game.WorldFromCellCenter(x, y));
        if (!sea) return;
        int first = entrances.Count;
        foreach ((int x, int y) in site.Sim.SeaSpawnCells)
        {
            Vector3 place = site.Game.WorldFromCellCenter(x, y);
            if (entrances.Count > first && Vector3.Distance(place, entrances[^1]) > OneSeaCells) first = Gather(first);
            entrances.Add(place);
        }
        Gather(first);
    }

    /// <summary>All entrances from this one on get the same place, in their middle.</summary>
    int Gather(int first)
    {
        Vector3 sum = Vector3.Zero;
        for (int i = first; i < entrances.Count; i++) sum += entrances[i];
        for (int i = first; i < entrances.Count; i++) entrances[i] = sum / (entrances.Count - first);
        return entrances.Count;
    }

    void PointAtEntrances(float dt)
    {
        seconds += dt;
        float size = 1 + Pulse * MathF.Sin(MathF.Tau * seconds / PulseSeconds);
        Rect rail = Rail();
        spots.Clear();
        foreach (Vector3 entrance in entrances)
        {
            (float x, float y, float angle) = QVEdgeIndicator.Solve(rail.X, rail.Y, rail.Right, rail.Bottom, entrance.X, entrance.Y);
            spots.Add((new Vector2(x, y), angle));
        }
        KeepApart(rail);
        foreach ((Vector2 at, float angle) in spots)
        {
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(angle + 90));
            Vector3 badge = BoardSite.Standing(new Vector3(at, 0)) + new Vector3(0, 0, BadgeDepth);
            Vector3 arrow = badge + new Vector3(new Vector2(cos, sin) * ArrowDistance * size, ArrowDepth);
            markers.Add(new AlertMarker(badge, arrow, angle, BadgeWidth * size, ArrowWidth * size));
        }
    }

    /// <summary>Neighbours on the rail push each other aside, along their side of it.</summary>
    void KeepApart(Rect rail)
    {
        // One push may bring a badge too near to the next one.
        for (int round = 0; round < 2 * spots.Count; round++)
            for (int i = 1; i < spots.Count; i++)
                for (int k = 0; k < i; k++)
                    if (!LiesOnLast(i) && !LiesOnLast(k)) Part(i, k, rail);
        for (int i = 1; i < spots.Count; i++)
            if (LiesOnLast(i)) spots[i] = spots[i - 1];
    }

    /// <summary>Entrances of one sea share a badge: theirs lie on each other.</summary>
    bool LiesOnLast(int i) => i > 0 && entrances[i] == entrances[i - 1];

    void Part(int i, int k, Rect rail)
    {
        Vector2 way = spots[i].At - spots[k].At;
        float distance = way.Length();
        if (distance >= LeastDistance) return;
        bool onSide = spots[i].At.X <= rail.X || spots[i].At.X >= rail.Right;
        Vector2 along = distance > 0.001f ? way / distance : onSide ? -Vector2.UnitY : Vector2.UnitX;
        Vector2 push = along * (LeastDistance - distance) / 2, low = new(rail.X, rail.Y), high = new(rail.Right, rail.Bottom);
        spots[i] = spots[i] with { At = Vector2.Clamp(spots[i].At + push, low, high) };
        spots[k] = spots[k] with { At = Vector2.Clamp(spots[k].At - push, low, high) };
    }

    /// <summary>The frame on which badges move, inside what HUD and tray leave of the screen.</summary>
    Rect Rail()
    {
        Rect seen = QVGame.Cam.View;
        float pixels = site.Game.ScreenPixelsPerWorldUnit;
        float low = seen.Y + (float)site.Game.Layout.TrayPx / pixels + BottomMargin;
        float top = seen.Y + seen.Height - (float)site.Game.Layout.HudPx / pixels - TopMargin;
        return new Rect(seen.X + SideMargin, low, seen.Width - 2 * SideMargin, top - low);
    }

    void Draw(in AlertMarker marker)
    {
        Node badge = badges.Next().Node, arrow = arrows.Next().Node;
        badge.Position = marker.BadgeWorld;
        badge.Scale = new Vector2(QVSpriteMap.ScaleForWorldWidth(QVSpriteMap.AlertBadge, marker.BadgeWorldWidth));
        arrow.Position = marker.ArrowWorld;
        arrow.Angle = marker.AngleDegrees;
        arrow.Scale = new Vector2(QVSpriteMap.ScaleForWorldWidth(QVSpriteMap.AlertArrow, marker.ArrowWorldWidth));
    }
}
