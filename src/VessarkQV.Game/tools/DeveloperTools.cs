namespace VessarkQV.Game;

/// <summary>Opens the developer tools that page address and command line ask for. Without a switch there are none.</summary>
static class DeveloperTools
{
    /// <param name="hud">The alternative look has none.</param>
    public static void AddRequested(Node node, QVGame game, QVUI? hud, bool panel)
    {
        if (panel) node.Add(new QVDevPanel(game));
        if (QVSandbox.IsRequested) node.Add(new QVSandbox(game, hud));
        if (QVBallistaFeelPanel.IsRequested) node.Add(new QVBallistaFeelPanel());
        if (hud != null && QVUILayoutPanel.IsRequested) node.Add(new QVUILayoutPanel(hud));
        if (!QVDebugSurfaces.Visible) return;
        node.Add(new QVPerfHud());
        string service = QVRemoteDragConfig.AllowedService(App.Asked("dragservice"));
        QVRemoteDragConfig remote = node.Add(new QVRemoteDragConfig(game, service));
        node.Add(new QVDragAssistPanel(game, remote));
    }

    /// <summary>An effect is to be filmed, so a level must open at once.</summary>
    public static bool StagesEffect => QVBlastAudit.RequestedTower(App.PageUrl) != null
        || QVHitFlashAudit.RequestedMode(App.PageUrl, App.Args) != null || QVOcclusionAudit.IsRequested(App.PageUrl, App.Args);

    /// <summary>In the level that was just opened. Over the menu, the recording of a ship ends with an error: there is no sea.</summary>
    public static void StageEffects(QVGame game)
    {
        if (QVTransportCaptureAudit.RequestedMode(App.Args) is { } ship) QVTransportCaptureAudit.Apply(game, ship);
        if (QVOcclusionAudit.IsRequested(App.PageUrl, App.Args))
        {
            QVOcclusionAudit.ApplyLook(QVOcclusionAudit.LookFromEnvironment(App.PageUrl, App.Args));
            if (!QVOcclusionAudit.Apply(game))
                Log.Warn("[QVOcclusionAudit] this level has no buildable cell with road above it — the shot below is an ORDINARY board, "
                    + "do not read an outline into it.");
        }
        if (QVBlastAudit.RequestedTower(App.PageUrl) is { } weapon && !QVBlastAudit.Apply(game, weapon))
            Log.Warn("[QVBlastAudit] could not stage a weapon landing shots on this level — the recording below is an ORDINARY board, "
                + "do not read a blast into it.");
        if (QVHitFlashAudit.RequestedMode(App.PageUrl, App.Args) is { } mode && !QVHitFlashAudit.Apply(game, mode))
            Log.Warn("[QVHitFlashAudit] could not stage a body under fire on this level — the recording below is an ORDINARY board, "
                + "do not read a flash into it.");
    }
}
