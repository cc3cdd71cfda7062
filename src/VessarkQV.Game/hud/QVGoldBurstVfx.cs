namespace VessarkQV.Game;

/// <summary>
/// Coins that fly from where gold was earned to the purse. Each one carries its share and hands it over when it arrives, and the purse
/// counts no earlier. Add it after the HUD.
/// </summary>
public sealed class QVGoldBurstVfx : Component
{
    const int MaxActiveCoins = 48, JoyfulPayout = 25;
    const float FlightDuration = 0.92f, CoinStagger = 0.045f;

    /// <summary>How wide a coin is when it leaves: as a soldier, so that it covers none on a large board. It grows on its way.</summary>
    const float FirstCells = 0.4f;

    /// <summary>Houses pay all at once; their coins leave one house after the other, within this time.</summary>
    const float HouseBurstSpreadSeconds = 0.75f;

    readonly QVGame game;
    readonly QVUI ui;
    readonly Element layer;

    /// <summary>In the order in which they left.</summary>
    readonly List<FlyingCoin> active = [];
    readonly Stack<FlyingCoin> waiting = [];

    public QVGoldBurstVfx(QVGame game, QVUI ui)
    {
        this.game = game;
        this.ui = ui;
        layer = ui.CreateHudFxLayer("GoldBurstFx");
    }

    public static int CoinCountForBounty(int bounty) => bounty switch { <= 0 => 0, <= 15 => 2, <= 50 => 4, <= 150 => 6, _ => 9 };

    /// <summary>Always the same for a house.</summary>
    public static float HouseBurstDelay(int cellKey) => (ShuffleHash(cellKey) & 0xFFF) / 4095f * HouseBurstSpreadSeconds;

    /// <summary>Coins for show. They shake the purse, but it counts only gold that it is waiting for, so none is added.</summary>
    public void Throw(Vector3 from, int seed, int count, float delay) => Burst(from, seed, count * JoyfulPayout, count, delay);

    protected override void Added()
    {
        if (!CoinArt.IsPainted)
        {
            Log.Error($"[QVGoldBurstVfx] Missing or invalid 256x64 coin strip at Resources/{CoinArt.Path}");
            Enabled = false;
            return;
        }
        game.EnemyKilled += OnEnemyKilled;
        game.GoldYielded += OnGoldYielded;
        game.GameReset += Forget;
    }

    protected override void Frame()
    {
        ui.SetGoldCoinsInFlight(active.Count > 0);
        if (active.Count == 0) return;
        // The purse is not on the screen, so the gold counts at once.
        if (!ui.TryGetGoldCollectionTarget(out Vector2 target))
        {
            while (active.Count > 0) Land(active.Count - 1);
            return;
        }
        for (int i = active.Count - 1; i >= 0; i--)
        {
            if (active[i].Fly(Clock.Delta, target)) continue;
            QVAudio.PlayCoinLanded();
            Land(i);
        }
    }

    protected override void Destroyed()
    {
        game.EnemyKilled -= OnEnemyKilled;
        game.GoldYielded -= OnGoldYielded;
        game.GameReset -= Forget;
        while (active.Count > 0) Land(active.Count - 1);
        layer.Destroy();
    }

    void OnEnemyKilled(QVHit hit) =>
        Burst(game.WorldFromGrid(hit.x, hit.y), hit.targetSpawnId, hit.bounty, CoinCountForBounty(hit.bounty), delay: 0);

    void OnGoldYielded(QVYield paid)
    {
        int cellKey = paid.cellX * 73856093 ^ paid.cellY * 19349663;
        Vector3 house = game.WorldFromCellCenter(paid.cellX, paid.cellY);
        Burst(house, cellKey, paid.gold, CoinCountForBounty(paid.gold), HouseBurstDelay(cellKey));
    }

    void Burst(Vector3 from, int seed, int gold, int count, float delay)
    {
        Vector3 pixel = QVGame.Cam.ToScreen(from);
        if (count <= 0 || !Enabled || !ui.TryPanelPointFromScreen(new Vector2(pixel.X, pixel.Y), out Vector2 source)) return;
        float size = Math.Min(FirstCells * game.ScreenPixelsPerWorldUnit * PanelSpace.PerPixel / CoinArt.Size, 1);
        for (int i = 0; i < count; i++)
        {
            if (active.Count >= MaxActiveCoins) Land(0);
            if (!waiting.TryPop(out FlyingCoin? coin))
            {
                coin = new FlyingCoin();
                layer.Add(coin.Element);
            }
            coin.Start(
                CoinPath.Of(source, seed, i, count), size, delay + i * CoinStagger, QVGoldArrivalLedger.ShareForCoin(gold, i, count));
            active.Add(coin);
        }
    }

    /// <summary>Ends a coin's flight and counts its gold, wherever it is.</summary>
    void Land(int index)
    {
        FlyingCoin coin = active[index];
        active.RemoveAt(index);
        coin.Element.Shown = false;
        waiting.Push(coin);
        ui.CreditGoldArrival(coin.Payout);
    }

    /// <summary>A new battle has other gold: coins on their way bring nothing.</summary>
    void Forget()
    {
        foreach (FlyingCoin coin in active)
        {
            coin.Element.Shown = false;
            waiting.Push(coin);
        }
        active.Clear();
    }

    /// <summary>Scatters the keys, so that neighbouring houses get very different delays.</summary>
    static uint ShuffleHash(int cellKey)
    {
        uint a = (uint)cellKey * 747796405 ^ 2891336453;
        a ^= a >> 16;
        a *= 0x85EBCA6B;
        a ^= a >> 13;
        a *= 0xC2B2AE35;
        return a ^ a >> 16;
    }

    sealed class FlyingCoin
    {
        CoinPath path;

        /// <summary>The share of its full size with which it leaves.</summary>
        float firstSize;

        /// <summary>Seconds since it left; below 0: it has not left yet.</summary>
        float age;

        public Picture Element { get; } = new("FlyingCoin", fit: Fit.Inside)
        {
            Shown = false,
            Pin = Pin.FromTop(0, 0, CoinArt.Size, CoinArt.Size),
        };
        public int Payout { get; private set; }

        public void Start(CoinPath path, float firstSize, float delay, int payout)
        {
            this.path = path;
            this.firstSize = firstSize;
            age = -delay;
            Payout = payout;
        }

        /// <summary>False: it has arrived.</summary>
        public bool Fly(float dt, Vector2 target)
        {
            age += dt;
            if (age < 0) return true;
            if (age >= FlightDuration) return false;
            Element.Shown = true;
            Element.Sprite = CoinArt.At(age);
            Element.Style.Scale = new Vector2(float.Lerp(firstSize, 1, Ease.In(age / FlightDuration)));
            Element.Style.Move = path.At(age / FlightDuration, target) - new Vector2(CoinArt.Size / 2f);
            return true;
        }
    }
}
