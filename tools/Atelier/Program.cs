using Atelier;

const string usage = """
    Paints the pictures of all games.
      Atelier <folder>              all of them below this folder, if the painter has changed since the last time
      Atelier <folder> --only bar   those with "bar" in their path, always
      Atelier --sheet <file.png>    all on one sheet, to look at; with --only fewer
    """;

string? folder = null, sheet = null, only = null;
for (int i = 0; i < args.Length; i++)
{
    if (args[i] == "--only" && i + 1 < args.Length) only = args[++i];
    else if (args[i] == "--sheet" && i + 1 < args.Length) sheet = args[++i];
    else if (folder == null && !args[i].StartsWith('-')) folder = args[i];
    else return Refuse();
}
if ((folder == null) == (sheet == null)) return Refuse();

Picture[] pictures = [.. Catalogue.All.Where(p => only == null || p.Path.Contains(only, StringComparison.OrdinalIgnoreCase))];
if (sheet != null) ContactSheet.Save(pictures, sheet);
else if (only != null) Output.Save(pictures, folder!);
else Output.SaveWhenChanged(pictures, folder!);
return 0;

static int Refuse()
{
    Console.Error.WriteLine(usage);
    return 2;
}
