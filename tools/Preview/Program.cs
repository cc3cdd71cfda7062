/*
 * Saves a PNG for each level named in the arguments, or for all without arguments; one unknown id
 * ends the run with code 2 before anything is drawn.
 */
using Preview;

const string folder = "artifacts/preview";

QVLevelDef[] levels = QVCampaignConfig.Data.levels;
string[] unknown = [.. args.Except(levels.Select(level => level.id))];
if (unknown.Length > 0)
{
    string known = string.Join(", ", levels.Select(level => level.id));
    Console.Error.WriteLine($"no level is called {string.Join(" or ", unknown)}; there are {known}");
    return 2;
}

// Levels follow the configuration's order, and repeated arguments draw nothing twice.
foreach (QVLevelDef level in levels.Where(level => args.Length == 0 || args.Contains(level.id)))
{
    string file = Path.Combine(folder, level.id + ".png");
    using SKBitmap picture = new Board(level).Draw();
    Workshop.Save(picture, file);
    Console.WriteLine(file);
}
return 0;
