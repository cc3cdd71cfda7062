namespace VessarkObrent.Game;

/// <summary>Shots on their way. They are only shown: the damage is done when they are fired.</summary>
sealed class ShotViews(CityBoard board, BoardLook look)
{
    sealed class Shot(SpriteView view)
    {
        public readonly SpriteView View = view;

        /// <summary>In the world.</summary>
        public Vector2 At, Target;

        /// <summary>Cells a second of the city's time.</summary>
        public float Speed;
    }

    readonly List<Shot> flying = [];

    /// <summary>The city's time when shots were last fired: a frame without a step must not fire them again.</summary>
    readonly Written<double> shown = new();

    /// <summary>Shots that have arrived, to be used again.</summary>
    readonly Stack<Shot> idle = [];

    public void Tick(float dt)
    {
        if (shown.Changes(board.City.Time))
            foreach (Shot2 shot in board.City.ShotsThisTick) Fire(shot);
        for (int i = flying.Count - 1; i >= 0; i--)
            if (Arrives(flying[i], dt)) Rest(i);
    }

    void Fire(in Shot2 fired)
    {
        if (board.City.TowerDefIndex(fired.towerKind) is not (>= 0 and var tower)) return;
        Shot shot = idle.TryPop(out Shot? rested) ? rested : new Shot(board.Place("Shot", look.Shot(fired.towerKind), BoardOrder.Shots));
        shot.At = ToWorld(fired.fromX, fired.fromY);
        shot.Target = ToWorld(fired.toX, fired.toY);
        shot.Speed = (float)board.City.Cfg.towers[tower].projectileSpeed;

        CityBoard.Dress(shot.View, look.Shot(fired.towerKind));
        Vector2 way = shot.Target - shot.At;
        shot.View.Node.Angle += float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        shot.View.Node.Active = true;
        flying.Add(shot);
    }

    static bool Arrives(Shot shot, float dt)
    {
        Vector2 way = shot.Target - shot.At;
        float distance = way.Length(), step = shot.Speed * dt;
        if (distance <= step) return true;
        shot.At += way * (step / distance);
        shot.View.Node.Position = new Vector3(shot.At, 0);
        return false;
    }

    void Rest(int index)
    {
        Shot shot = flying[index];
        flying.RemoveAt(index);
        shot.View.Node.Active = false;
        idle.Push(shot);
    }

    Vector2 ToWorld(double x, double y) => new((float)x, (float)(board.Rows - y));
}
