/*
 * Keeps what is drawn in step with the city's enemies. Tick gives each living enemy a view under
 * its spawnId, made when first met, and ticks it; the sweep afterwards hands views no longer
 * wanted to Leave. Leave destroys the view of an enemy that left alive, and passes a killed one to
 * the falling flock, which plays Fall by age and then destroys the node.
 */
namespace VessarkObrent.Game;

/// <summary>A view for each living enemy.</summary>
sealed class EnemyViews
{
    readonly CityBoard board;
    readonly BoardLook look;
    readonly Mirror<int, EnemyView> views;

    /// <summary>Killed enemies, until they have hit the ground.</summary>
    readonly Flock<EnemyView> falling = new(Tumble.Seconds, (view, age) => view.Fall(age), view => view.Node.Destroy());

    public EnemyViews(CityBoard board, BoardLook look)
    {
        this.board = board;
        this.look = look;
        views = new Mirror<int, EnemyView>(Leave);
    }

    public void Tick(float dt)
    {
        // Ticked before the sweep, so a view that starts to fall in this frame is first moved on
        // in the next.
        falling.Tick(dt);
        foreach (Enemy2 enemy in board.City.Enemies)
            if (enemy.alive) (views.Find(enemy.spawnId) ?? views.Add(enemy.spawnId, new EnemyView(board, look, enemy))).Tick(dt);
        views.Sweep();
    }

    void Leave(EnemyView view)
    {
        if (view.IsKilled) falling.Add(view);
        else view.Node.Destroy();
    }
}

sealed class EnemyView
{
    // From the enemy's middle, in cells.
    const float BarHeight = 0.56f;
    const float BagBehind = 0.18f, BagHeight = 0.3f;

    const float DustSize = 0.7f;

    readonly CityBoard board;
    readonly Enemy2 enemy;
    readonly SpriteView body, bag;
    readonly HealthBar bar;
    readonly Color baseColor, slowedColor;
    readonly Blow blow = new();
    readonly Gait gait = new();
    bool isDust;

    public Node Node { get; }

    public EnemyView(CityBoard board, BoardLook look, Enemy2 enemy)
    {
        this.board = board;
        this.enemy = enemy;
        string id = board.City.Cfg.enemies[enemy.defIndex].id;
        Node = board.NewNode($"E_{id}_{enemy.spawnId}");
        body = board.Place("Body", look.Enemy(id), BoardOrder.Enemies, parent: Node);
        baseColor = body.Color;
        // The tint multiplies the body's own colour, so it can only be worked out after the body
        // is placed.
        slowedColor = baseColor * look.Frost;
        bar = new HealthBar(board, look, Node, BarHeight, look.BarFill, BoardOrder.EnemyBars);
        bag = board.Place("Bag", look.Bag, BoardOrder.Bags, parent: Node);
    }

    public void Tick(float dt)
    {
        Vector3 place = board.Game.WorldFromGrid(enemy.x, enemy.y);
        // Those higher up on the board are drawn first.
        Node.Position = place with { Z = place.Y * 0.001f };
        // Must run before the offset, angle and facing are read below. A rise in atkTimer is what
        // the gait takes for a blow.
        gait.Tick(new Vector2(place.X, place.Y), enemy.atkTimer, dt);
        body.Node.Position = gait.Offset;
        body.Node.Angle = gait.Angle;
        body.FlipX = gait.LooksLeft;
        bar.Show(HealthBar.Share(enemy.hp, enemy.maxHp));
        blow.Tick(enemy.hp, dt);
        body.Color = blow.Tint(enemy.slowTimer > 0 ? slowedColor : baseColor);
        bag.Node.Active = enemy is { plunderer: true, bag: > 0 };
        // On the enemy's back.
        if (bag.Node.Active) bag.Node.Position = new Vector3(gait.LooksLeft ? BagBehind : -BagBehind, BagHeight, 0);
    }

    /// <summary>False: the enemy left the board alive.</summary>
    public bool IsKilled => enemy.hp <= 0;

    /// <param name="age">Seconds since the shot that killed the enemy.</param>
    public void Fall(float age)
    {
        bar.Shown = bag.Node.Active = false;
        body.Color = baseColor with { A = baseColor.A * Tumble.Opacity(age) };
        body.Node.Position = Tumble.Offset(age, gait.LooksLeft);
        body.Node.Angle = Tumble.Angle(age, gait.LooksLeft);
        // Fall runs again and again with a growing age; isDust lets only the first call at or past
        // DustSeconds raise a cloud.
        if (isDust || age < Tumble.DustSeconds) return;
        isDust = true;
        // Node stays where the enemy died, as Tick has stopped; adding the body's offset puts the
        // dust where the body has tumbled to.
        board.Dust.Rise(Node.Position + body.Node.Position, DustSize);
    }
}
