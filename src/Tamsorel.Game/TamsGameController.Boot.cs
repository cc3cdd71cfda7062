/*
 * Turns the page address into switches, fetches numbers and texts one after the other, and lays
 * the saved game over a new one. Boot then builds the screen and fills it. LoadGame and SaveNow
 * share SaveKey, which follows the zero switch, so games with either set of numbers never
 * overwrite each other.
 */
using System.Collections;

namespace Tamsorel.Game;

// From the page address to a game that can be played.
partial class TamsGameController
{
    bool dev, demo, zero;
    string lang = "zh-CN";
    TamsStrings strings = null!;

    string SaveKey => zero ? "tamsorel_a_v1_zero" : "tamsorel_a_v1";

    /// <summary>
    /// Must run before Boot, which picks its files by zero and lang.
    /// </summary>
    void ParseUrl()
    {
        dev = App.PageUrl.Contains("dev=1");
        demo = App.PageUrl.Contains("demo=1");
        zero = App.PageUrl.Contains("zero=1");
        if (App.PageUrl.Contains("lang=en")) lang = "en";
    }

    IEnumerator Boot()
    {
        string? numbersFile = null, stringsFile = null;
        yield return LoadStreaming(zero ? "numbers_tamsorel_zero.json" : "numbers_tamsorel.json", text => numbersFile = text);
        yield return LoadStreaming($"strings_tamsorel.{lang}.json", text => stringsFile = text);
        if (stringsFile == null) yield return LoadStreaming("strings_tamsorel.zh-CN.json", text => stringsFile = text);

        strings = new TamsStrings(stringsFile);
        var numbers = TamsNumbers.FromJsonOrDefaults(numbersFile);
        logic = new TamsLogic(numbers, LoadGame(numbers));
        BuildUi();
        // Refresh reads logic and writes into the rows and labels, so both must exist by now.
        Refresh();
        loaded = true;
        Log.Info($"[Tamsorel] booted; biz={numbers.businesses.Length} money={logic.State.money}");
        Captures.Begin(this);
    }

    /// <param name="done">Gets null when there is no such file.</param>
    static IEnumerator LoadStreaming(string file, Action<string?> done)
    {
        using var request = Web.Get(DataFile.Address(file));
        yield return request;
        done(request.Ok ? request.Text : null);
    }

    TamsState LoadGame(TamsNumbers numbers)
    {
        var state = TamsLogic.NewGame(numbers);
        string saved = Prefs.Get(SaveKey, "");
        // Apply checks the whole text before it changes the state, so after a refusal the state is
        // still a new game. A save with three businesses leaves the fourth at its starting level.
        if (!TamsSave.Apply(saved, state))
        {
            // The next save overwrites the text within two seconds. Whoever can mend it finds it here.
            Prefs.Set(SaveKey + "_refused", saved);
            Prefs.Flush();
            Log.Warn($"[Tamsorel] the saved game cannot be read and a new one begins; its text is kept as {SaveKey}_refused");
        }

        return state;
    }

    void SaveNow()
    {
        Prefs.Set(SaveKey, TamsSave.ToJson(logic.State));
        Prefs.Flush();
    }
}
