namespace Engine;

/// <summary>
/// One frame, the same with and without a window. The order is part of the contract with the games: a press reaches the buttons
/// before the scene looks at the mouse, and what the scene moved is where the user interface expects it.
/// </summary>
static class Loop
{
    /// <summary>Returns false after the last frame.</summary>
    /// <param name="seconds">Since the last frame began.</param>
    public static bool Step(Stage stage, double seconds)
    {
        Clock.Move(seconds);
        Input.NextFrame();
        stage.Read();
        TellWindow(stage);
        Web.Deliver();
        Ui.Point();

        Scene.RunFrame();
        Routine.RunDue(frameEnd: false);
        Scene.RunLateFrame();
        Ui.Settle();
        // A developer's button may have changed or even replaced what is laid out.
        if (Gui.Run()) Ui.LayOut();
        Mixer.Update(Clock.Delta);

        stage.Draw();
        Routine.RunDue(frameEnd: true);
        if (Screen.CaptureAsked) Screen.SaveCapture(stage.Png());
        stage.Show();

        if (Errors.Mistake is { } mistake)
        {
            Errors.Reset();
            MistakePage.Open(mistake);
        }
        if (stage.Closing) App.Quit();
        if (App.QuitCode == null) return true;
        End();
        return false;
    }

    static void TellWindow(Stage stage)
    {
        bool changed = Scene.TellAway(stage.IsAway);
        changed |= Scene.TellFocus(Input.HasFocus);
        if (!changed) return;
        Ui.CancelAll();
        // The player may start another game now, or end this one without coming back to its window.
        Prefs.Flush();
    }

    /// <summary>The games save what they hold, and it reaches the disk.</summary>
    public static void End()
    {
        Scene.End();
        Prefs.Close();
        KeptCopy.KeepUntold();
        Web.Finish(seconds: 2);
    }
}
