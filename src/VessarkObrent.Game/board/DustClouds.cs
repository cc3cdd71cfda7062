namespace VessarkObrent.Game;

/// <summary>Dust where an enemy or a building has fallen, or a new one has come down: puffs that drift apart, swell and fade.</summary>
sealed class DustClouds
{
    const int Puffs = 11;
    const float Seconds = 1.1f;

    /// <summary>Clouds made with the board, so that the battle rarely has to make one.</summary>
    const int Ready = 4;

    sealed record Cloud(Node Node, SpriteView[] Puffs);

    readonly CityBoard board;
    readonly Wear? puff;
    readonly Stack<Cloud> idle = [];
    readonly Flock<Cloud> rising;

    public DustClouds(CityBoard board, BoardLook look)
    {
        this.board = board;
        puff = look.Dust;
        rising = new Flock<Cloud>(Seconds, Drift, Rest);
        if (puff is not { } one) return;
        for (int i = 0; i < Ready; i++) Rest(NewCloud(one));
    }

    /// <param name="size">Size of what has fallen, in cells.</param>
    public void Rise(Vector3 at, float size) => Raise(at, new Vector2(size), Color.White, BoardOrder.Dust);

    /// <summary>Low over the ground, from under a building to both sides.</summary>
    /// <param name="tint">Multiplies the colour of dust.</param>
    public void Settle(Vector3 foot, float size, Color tint) => Raise(foot, new Vector2(1.5f, 0.75f) * size, tint, BoardOrder.LowDust);

    void Raise(Vector3 at, Vector2 size, Color tint, int order)
    {
        if (puff is not { } one) return;
        Cloud cloud = idle.TryPop(out Cloud? rested) ? rested : NewCloud(one);
        cloud.Node.Position = at;
        cloud.Node.Scale = size;
        cloud.Node.Active = true;
        foreach (SpriteView view in cloud.Puffs)
        {
            view.Color = one.Color * tint;
            view.Order = order;
        }
        rising.Add(cloud);
    }

    public void Tick(float dt) => rising.Tick(dt);

    Cloud NewCloud(in Wear one)
    {
        Node node = board.NewNode("Dust");
        SpriteView[] puffs = new SpriteView[Puffs];
        for (int i = 0; i < Puffs; i++) puffs[i] = board.Place("Puff", one, BoardOrder.Dust, parent: node);
        return new Cloud(node, puffs);
    }

    void Rest(Cloud cloud)
    {
        cloud.Node.Active = false;
        idle.Push(cloud);
    }

    static void Drift(Cloud cloud, float age)
    {
        float way = Ease.Out(age / Seconds, 3);
        for (int i = 0; i < Puffs; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Puffs);
            // No two neighbours alike. One stays in the middle.
            float own = 0.65f + 0.35f * (i * 4 % Puffs) / Puffs, reach = i == 0 ? 0 : own * (0.15f + 0.5f * way);
            SpriteView puff = cloud.Puffs[i];
            puff.Node.Position = new Vector3(cos * reach, sin * reach * 0.6f + 0.15f * way - 0.1f, 0);
            puff.Node.Scale = new Vector2(own * (0.3f + 0.3f * way));
            puff.Color = puff.Color with { A = 0.95f * (1 - way * way) };
        }
    }
}
