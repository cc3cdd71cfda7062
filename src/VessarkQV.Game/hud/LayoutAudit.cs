using Parvel.Runtime;
using static Parvel.Runtime.ConstraintAnchor;

namespace VessarkQV.Game;

/// <summary>Checks shortly after each change whether the HUD is still laid out as designed.</summary>
/// <param name="screen">All elements that are checked.</param>
sealed class LayoutAudit(Element screen)
{
    const float FirstDelay = 0.15f, NextDelay = 0.05f;
    const int QuietFrames = 3;

    bool isQueued;
    int lastRequest;

    /// <summary>The result of the last check.</summary>
    public string Summary { get; private set; } = "PENDING";

    /// <summary>Several requests lead to one check.</summary>
    public void Request()
    {
        lastRequest = Clock.Frame;
        if (isQueued || screen.Panel == null) return;
        isQueued = true;
        screen.Later(RunLayoutAudits, FirstDelay);
    }

    /// <summary>Scales a designed distance to the size in which a reference element is drawn.</summary>
    public static float ScaleAuditDelta(float designDelta, float designReferenceSize, float renderedReferenceSize)
    {
        if (!(designReferenceSize > 0 && float.IsFinite(designReferenceSize)))
            throw new ArgumentOutOfRangeException(nameof(designReferenceSize));
        bool isDrawn = renderedReferenceSize > 0 && float.IsFinite(renderedReferenceSize);
        return isDrawn ? designDelta * renderedReferenceSize / designReferenceSize : designDelta;
    }

    void RunLayoutAudits()
    {
        // Under a finger the speed button is smaller than designed.
        bool isPressed = screen.Find<SpeedButton>() is { FacePressed: true };
        if (screen.Panel != null && (isPressed || Clock.Frame - lastRequest < QuietFrames))
        {
            screen.Later(RunLayoutAudits, NextDelay);
            return;
        }
        isQueued = false;
        if (screen.Panel == null || !screen.Shown) return;
        // Texts that this frame has changed have no place yet.
        screen.Panel.LayOut();

        ConstraintLayoutAudit.Result[] results =
            [ConstraintLayoutAudit.Inspect(screen, Bands()), ConstraintLayoutAudit.Inspect(screen, Anchors())];
        bool passed = results.All(result => result.LayoutPass);
        string summary = (passed ? "PASS " : "FAIL ") + string.Join(" || ", results.Select(Describe));
        // Said once: the HUD is checked after every change.
        if (summary == Summary) return;
        Summary = summary;
        string line = "[Parvel][VessarkQV] " + Summary;
        if (passed) Log.Info(line);
        else Log.Error(line);
    }

    static string Describe(ConstraintLayoutAudit.Result result) =>
        result.LayoutPass || result.FailureDetails.Count == 0
            ? result.Summary
            : $"{result.Summary} [{string.Join("; ", result.FailureDetails)}]";

    /// <summary>The three bands follow each other without a gap, and every text fits.</summary>
    ConstraintAuditPlan Bands() => new()
    {
        flowContainerName = screen.Name,
        itemClass = "screen-band",
        textClass = FittedLabel.FitClass,
        expectedItemCount = 3,
        axis = ConstraintAxis.Column,
        tolerance = 1,
    };

    ConstraintAuditPlan Anchors()
    {
        float slot = screen.Find<Element>("BuildingSlot_0")?.Bounds.Width ?? 0;
        float pitch = ScaleAuditDelta(QVSlotLattice.CenterPitch, QVSlotLattice.SlotW, slot);
        float drop = ScaleAuditDelta(QVSlotLattice.JunctionDrop, QVSlotLattice.SlotW, slot);
        float sunk = screen.Find<SpeedButton>()?.Sunk ?? 0;
        return new ConstraintAuditPlan
        {
            textClass = "no-text-in-geometric-anchor-audit",
            tolerance = 1.5f,
            anchors =
            [
                Rule("ImperialEagle", CenterX, "SegmentedLife", 0, always: true),
                Rule("BuildingSlot_0", CenterX, "BuildingSlot_1", -pitch),
                Rule("BuildingSlot_2", CenterX, "BuildingSlot_0", drop),
                Rule("BuildingSlot_2", CenterY, "BuildingSlot_0", drop),
                Rule("BuildingSlot_3", CenterX, "BuildingSlot_5", -pitch),
                Rule("BuildingSlot_4", CenterX, "BuildingSlot_3", drop),
                Rule("BuildingSlot_4", CenterY, "BuildingSlot_3", drop),
                Rule("WaveCrest", CenterX, "StartWave", 0),
                Rule("Speed", Right, "BoardSurround", -SpeedButton.FromRight, always: true),
                Rule("Speed", Bottom, "BoardSurround", sunk - SpeedButton.FromBottom, always: true),
            ],
        };
    }

    /// <param name="always">Also when one of the two is hidden.</param>
    static ConstraintAnchorRule Rule(string source, ConstraintAnchor anchor, string target, float delta, bool always = false) => new()
    {
        sourceName = source,
        sourceAnchor = anchor,
        targetName = target,
        targetAnchor = anchor,
        expectedDelta = delta,
        skipWhenHidden = !always,
    };
}
