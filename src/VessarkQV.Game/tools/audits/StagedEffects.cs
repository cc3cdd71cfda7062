/*
 * Stages small battles in the running game for looking at blasts, hit flashes and occlusion
 * outlines. In each class a request method reads the page address or a command line option, and
 * Apply sets up the scene. Apply first has AuditStand build the tower, since bodies are placed by
 * their distance above it. The blast and hit flash scenes then hold their bodies with
 * PinnedBodies; the occlusion scene leaves them unpinned and sets the speed to zero when a still
 * picture is wanted.
 */
namespace VessarkQV.Game;

/// <summary>A tower's shots land on three enemies that stand still: "blastaudit" with a tower's id, or 1 for the cannon.</summary>
static class QVBlastAudit
{
    const string DefaultTowerId = "cannon";

    /// <summary>Null: not requested.</summary>
    public static string? RequestedTower(string url) => QVUrl.GetParam(url, "blastaudit") switch
    {
        null or "" or "0" => null,
        "1" => DefaultTowerId,
        var id => id,
    };

    public static bool Apply(QVGame game, string towerId)
    {
        QVSim sim = game.Sim;
        if (AuditStand.Build(sim, towerId, out string why) is not { } stand) return Fail(why);
        sim.StartNextWave();
        List<QVEnemy> bodies = [];
        // The stand is chosen for road in the first two rows above it only, so the third may be
        // off the route and is skipped before anything spawns. A tower at (5,6) gets bodies at y
        // 5.5, 4.5 and 3.5.
        for (int above = 1; above <= 3; above++)
            if (!double.IsNaN(stand.ProgressAt(stand.X + 0.5, stand.Y + 0.5 - above)) && stand.PutBody(above) is { } body)
                bodies.Add(body);
        if (bodies.Count == 0) return Fail("no road cell above the tower is on the route");
        // Enemies of the wave are not in this list, so PinnedBodies marks them as not alive.
        game.Node.Add(new PinnedBodies(game, stand, bodies));
        double blast = sim.Cfg.towers[QVValidate.FindTower(sim.Cfg, towerId)].aoeRadius;
        Log.Info($"[QVBlastAudit] tower={towerId} at ({stand.X},{stand.Y}) aoeRadius={blast} bodies={bodies.Count}");
        return true;
    }

    static bool Fail(string why)
    {
        Log.Warn("[QVBlastAudit] cannot stage: " + why);
        return false;
    }
}

/// <summary>One enemy under fire, in the open or behind the tower: "hitflashaudit=open", or the option "-captureHitFlash".</summary>
static class QVHitFlashAudit
{
    const string ModeOpen = "open", ModeOccluded = "occluded";

    /// <summary>Null: not requested.</summary>
    public static string? RequestedMode(string url, IReadOnlyList<string> args) =>
        Normalize(App.Option("-captureHitFlash", args) ?? QVUrl.GetParam(url, "hitflashaudit"));

    /// <summary>
    /// Any value other than open, such as 1, means occluded.
    /// </summary>
    static string? Normalize(string? raw) => raw switch
    {
        null or "" or "0" => null,
        _ => raw.Equals(ModeOpen, StringComparison.OrdinalIgnoreCase) ? ModeOpen : ModeOccluded,
    };

    public static bool Apply(QVGame game, string mode)
    {
        QVSim sim = game.Sim;
        if (AuditStand.Build(sim, "", out string why) is not { } stand) return Fail(why);
        sim.StartNextWave();
        // Both rows are road by the stand's choice of cell, so the route is not checked here. For
        // a tower at (5,6) the body's y is 4.5 in the open and 5.5 when occluded.
        if (stand.PutBody(above: mode == ModeOpen ? 2 : 1) is not { } body) return Fail("the entrance would not take a body");
        game.Node.Add(new PinnedBodies(game, stand, [body]));
        Log.Info($"[QVHitFlashAudit] mode={mode} tower=({stand.X},{stand.Y}) "
            + $"body cell=({(int)body.posX},{(int)body.posY}) at ({body.posX:F2},{body.posY:F2}) "
            + $"progress={stand.ProgressAt(body.posX, body.posY):F3} flowNav={sim.IsFlowNav}");
        return true;
    }

    static bool Fail(string why)
    {
        Log.Warn("[QVHitFlashAudit] cannot stage: " + why);
        return false;
    }
}

/// <summary>
/// Enemies half hidden by a tower, to look at their outlines: "occlusionaudit=1", or "freeze" for a battle that stands still, or the option
/// "-captureOcclusion". "outlinelook" or "-outlineLook" chooses one of the looks.
/// </summary>
static class QVOcclusionAudit
{
    const string FreezeValue = "freeze";

    public static bool IsRequested(string url, IReadOnlyList<string> args) =>
        QVUrl.GetParam(url, "occlusionaudit") is not (null or "" or "0") || args.Contains("-captureOcclusion");

    public static string? LookFromEnvironment(string url, IReadOnlyList<string> args) =>
        App.Option("-outlineLook", args) ?? QVUrl.GetParam(url, "outlinelook");

    /// <summary>Each look starts from the defaults; an unknown one changes nothing else.</summary>
    public static void ApplyLook(string? look)
    {
        // Without a look even the reset is left out, so the current settings stay.
        if (string.IsNullOrEmpty(look)) return;
        QVOcclusionOutline.Feel.ResetDefaults();
        switch (look.ToLowerInvariant())
        {
            case "off": QVOcclusionOutline.Feel.Enabled = false; break;
            case "black": QVOcclusionOutline.Feel.OutlineColor = new(0.09f, 0.08f, 0.10f); break;
            case "ghost": QVOcclusionOutline.Feel.FillColor = new(1, 0.96f, 0.86f, 0.34f); break;
            case "thick": QVOcclusionOutline.Feel.WidthCells = 0.085f; break;
            case "thin": QVOcclusionOutline.Feel.WidthCells = 0.035f; break;
        }
    }

    public static bool Apply(QVGame game)
    {
        if (AuditStand.Build(game.Sim, "", out _) is not { } stand) return false;
        bool freeze = QVDevCaptureShot.RequestedPath != null
            || FreezeValue.Equals(App.Asked("occlusionaudit"), StringComparison.OrdinalIgnoreCase);
        // All three lie in the two road rows above the tower: at (5,6) they get y 5.95, 5.5 and
        // 4.8. A body that the entrance refuses is left out.
        foreach (double above in (double[])[0.55, 1, 1.7]) stand.PutBody(above);
        if (freeze) game.DevSpeed = 0;
        else game.Sim.StartNextWave();
        return true;
    }
}
