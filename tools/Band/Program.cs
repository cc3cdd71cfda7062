/*
 * Chooses by its arguments between bringing the sound files up to date and saving a review of all
 * or some recordings. It returns 0 when done, and 2 with a message on the error stream for a wrong
 * call or mistakes in scores.
 */
using Band;

const string usage = """
    Plays the sounds and the music of all games.
      Band <folder> --sources <folder>     brings the files below the first up to date; the second is that of this project
      Band --review <folder>               figures, a picture and .wav files, to judge them by
      Band --review <folder> night horn    only some
    """;

// Parallel work gathers its exceptions in one AggregateException. If any of them is not a
// FormatException, it passes through unhandled.
try
{
    if (args is [var folder, "--sources", var sources]) new Archive(folder, sources).BringUpToDate(Catalogue.All);
    else if (args is ["--review", var review, .. var names])
        Report.Save([.. Catalogue.All.Where(recording => names.Length == 0 || names.Contains(recording.Name))], review);
    else return Refuse(usage);
    return 0;
}
catch (AggregateException errors) when (errors.InnerExceptions.All(error => error is FormatException))
{
    // Mistakes in scores. The build shows them like those in code.
    return Refuse(string.Join('\n', errors.InnerExceptions.Select(error => error.Message)));
}

static int Refuse(string reason)
{
    Console.Error.WriteLine(reason);
    return 2;
}
