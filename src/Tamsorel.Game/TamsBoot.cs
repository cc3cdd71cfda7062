/*
 * Start runs Boot as a coroutine, which fetches the numbers and the texts, loads the saved game
 * and hands all of it to a TamsGameController. A file that is missing arrives as null and leads to
 * the built-in numbers or to labels that show their keys. Begin runs once per game and shares the
 * same numbers, texts and save between them.
 */
using System.Collections;

namespace Tamsorel.Game;

/// <summary>Reads the files that the page address asks for, and starts the game.</summary>
sealed class TamsBoot(TamsSwitches asked) : Component
{
    readonly SavedGame save = new(asked.Zero ? SavedGame.Zero : SavedGame.Usual);

    protected override void Start() => Run(Boot());

    IEnumerator Boot()
    {
        string? numbersFile = null, stringsFile = null;
        yield return LoadStreaming(asked.Zero ? "numbers_tamsorel_zero.json" : "numbers_tamsorel.json", text => numbersFile = text);
        yield return LoadStreaming($"strings_tamsorel.{asked.Language}.json", text => stringsFile = text);
        if (stringsFile == null) yield return LoadStreaming("strings_tamsorel.zh-CN.json", text => stringsFile = text);

        TamsStrings strings = new(stringsFile);
        TamsNumbers numbers = TamsNumbers.FromJsonOrDefaults(numbersFile);
        // Needs the numbers first: a new game is made from them and the saved one is laid over it.
        TamsState state = save.Load(numbers);
        Begin(new TamsLogic(numbers, state), strings);
        Log.Info($"[Tamsorel] booted; biz={numbers.businesses.Length} money={state.money}");
        Captures.Begin(this);
    }

    /// <summary>Starting over replaces the whole game, screen included.</summary>
    void Begin(TamsLogic logic, TamsStrings strings)
    {
        TamsGameController game = Node.Add(new TamsGameController(logic, strings, save, asked));
        game.StartedOver += () =>
        {
            game.Destroy();
            // The state comes from NewGame, not from the save. This call also hooks up the new
            // controller, so starting over works repeatedly.
            Begin(new TamsLogic(logic.Numbers, TamsLogic.NewGame(logic.Numbers)), strings);
        };
    }

    /// <param name="done">Gets null when there is no such file.</param>
    static IEnumerator LoadStreaming(string file, Action<string?> done)
    {
        using Request request = Web.Get(DataFile.Address(file));
        yield return request;
        done(request.Ok ? request.Text : null);
    }
}
