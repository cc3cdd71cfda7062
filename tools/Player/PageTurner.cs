namespace Player;

/// <summary>Goes through the pages, into a battle and back, over and over, and tells how much memory the game holds on to.</summary>
public sealed class PageTurner(Campaigner player)
{
    /// <summary>After so many changes everything has been loaded.</summary>
    const int Warm = 20;

    /// <summary>Bytes that may come and go.</summary>
    const long Slack = 1 << 18;

    static readonly string[] round = ["Start", "LevelCard0", "PrepReady", "PrepStart", "SettingsShield", "SettingsAbandon"];

    /// <param name="changes">How many times to change the page. Memory is measured after every twentieth.</param>
    /// <returns>False: the memory has grown.</returns>
    public bool Measure(int changes)
    {
        long warm = 0, now = 0;
        for (int change = 1; change <= changes; change++)
        {
            string next = round[(change - 1) % round.Length];
            player.WaitFor(next);
            while (player.Sees("DialogueScreen")) player.Tap("DialogueSkip");
            player.Tap(next);
            if (change % Warm != 0) continue;
            now = Held();
            if (change == Warm) warm = now;
            Console.WriteLine($"{change,4} changes: {now / 1024.0 / 1024:F2} MB, {Environment.WorkingSet / 1024 / 1024} MB in all");
        }
        return now <= warm + Slack;
    }

    /// <summary>Without the log, which the player keeps and the game does not.</summary>
    long Held() => GC.GetTotalMemory(forceFullCollection: true) - player.Said.Sum(line => 2L * line.Length);
}
