using System.Text.RegularExpressions;

namespace Atelier.Tests;

/// <summary>The games load these pictures by name: one that is missing or has another size would show late, on a single screen.</summary>
public class AskedForTests
{
    static readonly Dictionary<string, Picture> painted = Catalogue.All.ToDictionary(picture => picture.Path);
    static readonly Dictionary<string, int> folders = Catalogue.All.CountBy(picture => picture.Folder).ToDictionary();

    [Test]
    public void Everything_that_the_games_ask_for_is_painted()
    {
        string list = Path.Combine(TestContext.CurrentContext.TestDirectory, "AskedFor.txt");
        Assert.That(File.ReadLines(list).Where(line => line != "" && line[0] != '#').Select(Complaint).OfType<string>(), Is.Empty);
    }

    /// <summary>What is wrong with a line of the list; null: nothing.</summary>
    static string? Complaint(string line)
    {
        string[] words = line.Split(' ', 2);
        string path = words[0], wish = words.Length > 1 ? words[1] : "";
        if (Regex.Match(wish, @"^x (\d+)(\+?)$") is { Success: true } frames)
        {
            int count = folders.GetValueOrDefault(path), asked = int.Parse(frames.Groups[1].Value);
            return count == asked || count > asked && frames.Groups[2].Value == "+" ? null : $"{line}: there are {count}";
        }
        if (!painted.TryGetValue(path, out Picture? picture)) return $"{line}: nobody paints it";
        return wish == "" || wish == $"{picture.Width}x{picture.Height}" ? null : $"{line}: it is {picture.Width}x{picture.Height}";
    }
}
