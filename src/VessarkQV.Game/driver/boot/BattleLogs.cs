namespace VessarkQV.Game;

/// <summary>Sends the events of battles to the log, and a row for each result to telemetry.csv too.</summary>
static class BattleLogs
{
    /// <param name="actions">Also each action of the player, and why it was refused.</param>
    public static void Begin(QVGame game, bool actions)
    {
        ExperimentDef experiment = game.Experiment;
        QVEventLog.LineSink = actions ? line => Log.Info($"[QVEventLog] {line}") : null;
        QVEventLog.ResetSeq();
        QVEventLog.Emit(game.Sim, "boot", ("exp", experiment.id), ("config", QVConfig.Source));

        TelemetrySystem.BeginExperiment(experiment.id, experiment.simMechanicIds, Clock.Wall.UtcDateTime, Guid.NewGuid());
        TelemetrySystem.LineSink = Keep;
    }

    static void Keep(string row)
    {
        Log.Info($"[telemetry] {row}");
        try
        {
            File.AppendAllText(Path.Combine(App.SaveFolder, "telemetry.csv"), row + "\n");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The row is in the log, and the engine has already told the player that the folder cannot be written.
        }
    }
}
