/*
 * Reads the command line and then does one of three things: refresh changed pictures, save one
 * sheet, or save all pictures and their notes to a folder. Wrong arguments lead to Refuse, which
 * prints the usage and gives exit code 2.
 */
using Atelier;

const string usage = """
    Paints the pictures of all games.
      Atelier <folder>              all of them, below this folder
      --sources <folder>            only what has changed since the last time; the folder is that of this project
      Atelier --sheet <file.png>    all on one sheet, to look at
      --only <part of a path>       fewer: "Enemies/Grunt" or "ui_play"
      --scale <factor>              on the sheet: 0.3 shows things of the world about as large as players see them
    """;

Dictionary<string, string> options = [];
string? folder = null;
for (int i = 0; i < args.Length; i++)
{
    // The or belongs to the pattern, so the check for a following value covers all four options.
    // An option at the very end falls through and is refused; a repeated one keeps its last value.
    if (args[i] is "--sources" or "--sheet" or "--only" or "--scale" && i + 1 < args.Length) options[args[i]] = args[++i];
    else if (folder == null && !args[i].StartsWith('-')) folder = args[i];
    else return Refuse();
}
string? sheet = options.GetValueOrDefault("--sheet"), only = options.GetValueOrDefault("--only");
// Exactly one of folder and sheet must be given: both or neither is refused.
if (folder == null == (sheet == null)) return Refuse();

if (folder != null && options.GetValueOrDefault("--sources") is { } sources)
{
    Workshop.BringUpToDate(Catalogue.Families, folder, sources);
    return 0;
}
Picture[] pictures = [.. Catalogue.All.Where(picture => only == null || picture.Path.Contains(only))];
if (sheet != null) ContactSheet.Save(pictures, sheet, float.Parse(options.GetValueOrDefault("--scale", "1")));
else
{
    Workshop.Save(pictures, folder!);
    Workshop.SaveNotes(Catalogue.Families, folder!);
}
Console.WriteLine($"painted {pictures.Length} pictures");
return 0;

static int Refuse()
{
    Console.Error.WriteLine(usage);
    return 2;
}
