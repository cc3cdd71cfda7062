namespace VessarkObrent.Game;

/// <summary>Rises where a building has just fallen: puffs that drift apart, swell and fade.</summary>
sealed class Dust
{
    const int Puffs = 11;
    const float Seconds = 1.1f;

    readonly SpriteView[] puffs = new SpriteView[Puffs];
    readonly float size;
    float age;

    /// <param name="size">Of the building, in cells.</param>
    public Dust(CityBoard board, in Wear puff, float size, Node parent)
    {
        this.size = size;
        for (int i = 0; i < Puffs; i++) puffs[i] = board.Place("Dust", puff, BoardOrder.Dust, parent: parent);
    }

    /// <returns>False: it has settled and is gone.</returns>
    public bool Follow(float dt)
    {
        age += dt;
        if (age >= Seconds)
        {
            foreach (SpriteView puff in puffs) puff.Node.Destroy();
            return false;
        }
        float way = Ease.Out(age / Seconds, 3);
        for (int i = 0; i < Puffs; i++) Drift(puffs[i], i, way);
        return true;
    }

    /// <param name="way">0 to 1.</param>
    void Drift(SpriteView puff, int number, float way)
    {
        (float sin, float cos) = MathF.SinCos(number * MathF.Tau / Puffs);
        // No two neighbours alike.
        float own = 0.65f + 0.35f * (number * 4 % Puffs) / Puffs, reach = size * own * (0.15f + 0.5f * way);
        puff.Node.Position = new Vector3(cos * reach, sin * reach * 0.6f - size * 0.1f + size * 0.15f * way, 0);
        puff.Node.Scale = new Vector2(size * own * (0.3f + 0.3f * way));
        puff.Color = puff.Color with { A = 0.95f * (1 - way * way) };
    }
}
