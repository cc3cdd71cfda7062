using Band;

const string usage = """
    Plays the sounds and the music of all games.
      Band <folder> --sources <folder>     brings the files below the first up to date; the second is that of this project
      Band --review <folder>               figures, a picture and .wav files, to judge them by
      Band --review <folder> night horn    only some
    """;

if (args is [var folder, "--sources", var sources])
{
    Archive.BringUpToDate(Catalogue.All, folder, sources);
    return 0;
}
if (args is ["--review", var review, .. var names])
{
    Report.Save([.. Catalogue.All.Where(recording => names.Length == 0 || names.Contains(recording.Name))], review);
    return 0;
}
Console.Error.WriteLine(usage);
return 2;
