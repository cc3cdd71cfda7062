using Atelier;

const string usage = """
    Paints the pictures of all games.
      Atelier <folder>              all of them, below this folder
      Atelier --sheet <file.png>    all on one sheet, to look at
      --only <part of a path>       fewer: "block" or "Tamsorel/bar"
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

Picture[] pictures = [.. Catalogue.All.Where(picture => only == null || picture.Path.Contains(only))];
if (sheet != null)
{
    ContactSheet.Save(pictures, sheet);
}
else
{
    Output.Save(pictures, folder!);
    Output.SaveNotes(folder!);
}
Console.WriteLine($"painted {pictures.Length} pictures");
return 0;

static int Refuse()
{
    Console.Error.WriteLine(usage);
    return 2;
}
