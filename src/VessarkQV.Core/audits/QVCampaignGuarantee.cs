namespace VessarkQV.Core;

/// <summary>
/// Plays the campaign automatically, each level with the experience from the earlier ones, and reports how it went. Whether that is too
/// hard is for the callers to judge.
/// </summary>
public static partial class QVCampaignGuarantee
{
    const double Step = 1 / 60.0;

    /// <summary>Seconds. A longer battle has a fault.</summary>
    public const double LongestBattle = 7200;

    public enum Grade
    {
        /// <summary>Keeps to the contract.</summary>
        Reference,

        /// <summary>A few arrow towers on the best cells, and nothing else.</summary>
        Sloppy,

        /// <summary>The same on the worst cells.</summary>
        Careless,

        /// <summary>
        /// Saves first: houses, then one arrow tower after the other with all its upgrades. This player must win every level.
        /// </summary>
        Thrifty,
    }

    /// <summary>How a level went.</summary>
    public sealed class Result
    {
        public string levelId = "";

        /// <summary>Neither victory nor defeat when there was an error.</summary>
        public QVPhase phase;
        public int waveReached;
        public int livesLeft;
        public int livesLost;
        public int goldEarned;

        /// <summary>Lives lost while each wave was the current one.</summary>
        public int[] lostPerWave = [];

        /// <summary>Towers and gold when each wave became the current one.</summary>
        public int[] towersAtWave = [], goldAtWave = [];
        public string? error;

        /// <summary>Experience from earlier levels.</summary>
        public int xpOnArrival;

        /// <summary>How many entries of the contract the experience did not pay for.</summary>
        public int unpaid;
    }

    /// <summary>Every level in order, with the experience that this player earned in the earlier ones, including lost ones.</summary>
    public static List<Result> RunCampaign(
        QVConfigData baseCfg, QVCampaignData campaign, Grade grade, out List<int> xpOnArrival, double maxSimSeconds)
    {
        List<Result> results = [];
        int xp = 0;
        for (int i = 0; i < campaign.levels.Length; i++)
        {
            results.Add(RunWith(baseCfg, campaign.levels[i], ContractAt(campaign, i), grade, xp, maxSimSeconds));
            xp += results[i].goldEarned;
        }
        xpOnArrival = results.ConvertAll(result => result.xpOnArrival);
        return results;
    }

    /// <summary>One level that has a contract.</summary>
    /// <param name="xp">Below 0: what the reference player earns in the earlier levels, which are then played first.</param>
    public static Result Play(QVConfigData baseCfg, QVCampaignData campaign, string levelId, Grade grade, int xp, double maxSimSeconds)
    {
        Contract contract = For(levelId) ?? throw new ArgumentException("no contract for level " + levelId);
        int index = Array.FindIndex(campaign.levels, level => level.id == levelId);
        if (index < 0) throw new ArgumentException("no such level: " + levelId);
        if (xp < 0) xp = XpThrough(baseCfg, campaign, index);
        return RunWith(baseCfg, campaign.levels[index], contract, grade, xp, maxSimSeconds);
    }

    /// <summary>Experience that the reference player has when a level begins.</summary>
    public static int XpThrough(QVConfigData baseCfg, QVCampaignData campaign, int index)
    {
        int xp = 0;
        for (int i = 0; i < Math.Min(index, campaign.levels.Length); i++)
            xp += RunWith(baseCfg, campaign.levels[i], ContractAt(campaign, i), Grade.Reference, xp, LongestBattle).goldEarned;
        return xp;
    }

    /// <summary>Its own, or that of the last level before it which has one.</summary>
    static Contract ContractAt(QVCampaignData campaign, int index) =>
        campaign.levels.Take(index + 1).Select(level => For(level.id)).LastOrDefault(contract => contract != null) ?? EarlyContract(index);

    static Result RunWith(QVConfigData baseCfg, QVLevelDef level, Contract contract, Grade grade, int xp, double maxSimSeconds)
    {
        QVMetaProgress player = ProgressFor(baseCfg, contract, xp, out int unpaid);
        Result result = RunOne(QVMeta.ApplyToConfig(QVCampaign.BuildConfig(baseCfg, level), player), contract, grade, maxSimSeconds);
        result.levelId = level.id;
        result.xpOnArrival = xp;
        result.unpaid = unpaid;
        return result;
    }

    static Result RunOne(QVConfigData cfg, Contract contract, Grade grade, double maxSimSeconds)
    {
        int waves = cfg.waves.Length;
        Result result = new() { lostPerWave = new int[waves], towersAtWave = new int[waves], goldAtWave = new int[waves] };
        QVSim sim = new(cfg);
        try
        {
            QVAutoPilot pilot = new(sim, Plan(cfg, contract, grade));
            int wave = -1;
            for (double elapsed = 0; !sim.IsOver; elapsed += Step)
            {
                if (elapsed > maxSimSeconds)
                {
                    result.error = "did not terminate";
                    break;
                }
                if (wave != sim.WavesCompleted)
                {
                    wave = sim.WavesCompleted;
                    result.towersAtWave[wave] = sim.Towers.Count;
                    result.goldAtWave[wave] = sim.Gold;
                }
                int lives = sim.Lives;
                pilot.Step();
                sim.Tick(Step);
                result.lostPerWave[wave] += lives - sim.Lives;
            }
        }
        catch (InvalidOperationException failure)
        {
            result.error = failure.Message;
        }
        result.phase = sim.Phase;
        result.waveReached = QVAutoPilot.WaveReached(sim);
        result.livesLeft = sim.Lives;
        result.livesLost = cfg.startLives - sim.Lives;
        result.goldEarned = sim.GoldEarned;
        return result;
    }
}
