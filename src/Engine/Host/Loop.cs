namespace Engine;

/// <summary>One frame, the same with and without a window. The order is part of the contract with the games.</summary>
internal static class Loop
{
    /// <summary>False when the game has ended.</summary>
    /// <param name="seconds">Since the last frame began.</param>
    public static bool Step(Stage stage, double seconds)
    {
        Clock.Move(seconds);
        stage.Read();
        Input.NextFrame();
        TellWindow(stage);
        Web.Deliver();
        Ui.Point();

        Scene.RunFrame();
        Routine.RunDue(frameEnd: false);
        Scene.RunLateFrame();
        Ui.Settle();
        Mixer.Update(Clock.Delta);

        stage.Draw();
        Routine.RunDue(frameEnd: true);
        Screen.SaveCapture(stage);
        stage.Show();

        if (stage.Closing) App.Quit();
        if (App.QuitCode == null) return true;
        End();
        return false;
    }

    static void TellWindow(Stage stage)
    {
        bool left = Scene.HasFocus && !stage.HasFocus || !Scene.IsAway && stage.IsAway;
        Scene.TellAway(stage.IsAway);
        Scene.TellFocus(stage.HasFocus);
        if (!left) return;
        Ui.CancelAll();
        // The player may never come back to this run.
        Prefs.Flush();
    }

    static void End()
    {
        Scene.End();
        Prefs.Close();
        Web.Finish(seconds: 2);
    }
}
