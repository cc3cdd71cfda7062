/*
 * Lets four grades of player go through the campaign at the same time and prints a table, with a
 * row for each level and a column for each grade. Reading a player's Result waits until that whole
 * campaign is over.
 */
using static VessarkQV.Core.QVCampaignGuarantee;

QVConfigData numbers = QVConfig.Data;
QVCampaignData campaign = QVCampaignConfig.Data;
QVConfigData[] battles = Array.ConvertAll(campaign.levels, level => QVCampaign.BuildConfig(numbers, level));

Grade[] grades = [Grade.Thrifty, Grade.Reference, Grade.Sloppy, Grade.Careless];
Task<List<Result>>[] players = Array.ConvertAll(grades, Play);
Console.WriteLine($"{"",-12}waves  path  {string.Concat(grades.Select(grade => $"{grade,-16}"))}");
for (int i = 0; i < battles.Length; i++)
{
    string outcomes = string.Concat(players.Select(player => $"{Tell(player.Result[i]),-16}"));
    Console.WriteLine($"{campaign.levels[i].id,-12}{battles[i].waves.Length,5}{new QVSim(battles[i]).PathLength,6:F0}  {outcomes}");
}

// One level after the other: what a battle earns is spent before the next one.
Task<List<Result>> Play(Grade grade) => Task.Run(() => RunCampaign(numbers, campaign, grade, out _, LongestBattle));

// The order matters: an error is told before the phase is looked at, and whatever is neither error
// nor victory counts as lost.
static string Tell(Result result) => result switch
{
    { error: { } error } => error,
    { phase: QVPhase.Victory } => $"won, {result.livesLeft} left",
    _ => $"lost in wave {result.waveReached}",
};
