/*
 * Plays one game, call after call of LiveOn, for the given hours of game time, while a Physician
 * measures it 16 times at even distances. Exit code 0 means neither complaints nor growth, 1 means
 * either of them, 2 wrong arguments.
 */
using System.Diagnostics;
using System.Globalization;
using Endurance;

const string Usage = "usage: Endurance vessark|obrent|ostrevan|tamsorel [HOURS]";

double hours = 24;
Func<Life>? begin = args.FirstOrDefault() switch
{
    "vessark" => () => new CampaignLife(),
    "obrent" => () => new CityLife(),
    "ostrevan" => () => new EraLife(),
    "tamsorel" => () => new TownLife(),
    _ => null,
};
bool isTimed = args.Length < 2 || double.TryParse(args[1], CultureInfo.InvariantCulture, out hours) && hours > 0;
if (begin == null || args.Length > 2 || !isTimed)
{
    Console.Error.WriteLine(Usage);
    return 2;
}

Stopwatch clock = Stopwatch.StartNew();
using Life life = begin();
Physician physician = new(life);
// With 24 hours the looks fall due at 1.5, 3, 4.5 and so on; LiveOn may overshoot each a little.
for (int look = 1; look <= Physician.Looks; look++)
{
    while (life.Hours < hours * look / Physician.Looks) life.LiveOn();
    Console.WriteLine($"{life.Hours,5:F1} h: {physician.Look()}; {life.Progress}");
}
Console.WriteLine($"{life.Hours:F1} hours in {clock.Elapsed.TotalSeconds:F0} s");
string[] complaints = [.. life.Complaints.Distinct()];
foreach (string complaint in complaints) Console.WriteLine($"complaint: {complaint}");
// IsContent runs, and prints its comparison, only if the log held no complaints.
return complaints.Length == 0 && physician.IsContent() ? 0 : 1;
