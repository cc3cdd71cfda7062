/*
 * Tunes a ballista's aiming while the game runs, through the static BallistaFeel, which holds the
 * live values. They come from sliders, three presets or a record saved on this machine. The
 * constructor loads that record first, unless the configuration decides, and then remembers the
 * values in force for the reset button. DrawBody puts either the sliders or the export text into
 * the same area, between the presets and the footer. Sliders, saving and export work directly on
 * BallistaFeel, so there is no separate step to apply a slider.
 */
using System.Globalization;

namespace VessarkQV.Game;

/// <summary>Tunes how a ballista's head follows its target. "tweak=1" in the page address; F1 folds it.</summary>
sealed class QVBallistaFeelPanel : TuningWindow
{
    /// <summary>
    /// Height taken by what surrounds the middle part. A window 340 high leaves that part 340 - 132
    /// = 208; another row in DrawBody or DrawFooter needs a larger number here.
    /// </summary>
    const float FixedRows = 132;

    /// <summary>
    /// In the order of Preset's parameters: smooth turns 340 degrees a second with damping 0.25 and
    /// overshoots by 8 degrees, snappy does not overshoot. The objects are shared and OfferPreset
    /// writes to them, so they are not constants.
    /// </summary>
    static readonly QVBallistaFeelDef
        smooth = Preset(340, 0.25f, 8, 0.18f, 0.09f, 0.12f, 1.2f, 80, 1.5f),
        snappy = Preset(520, 0.1f, 0, 0.1f, 0.06f, 0.1f, 0.8f, 140, 1),
        heavy = Preset(190, 0.45f, 14, 0.26f, 0.14f, 0.18f, 1.6f, 55, 2);

    readonly LocalSave<QVBallistaFeelDef> save = new("qv.ballistaFeel.v1", nameof(QVBallistaFeelPanel), Read);
    readonly QVBallistaFeelDef opening;
    Vector2 scroll;
    bool showValues;

    public QVBallistaFeelPanel() : base(8675309, "Ballista Feel", "TWEAK +", statusSeconds: 2, Key.F1)
    {
        // An enabled block in the configuration wins, and the saved record is then neither read
        // nor deleted. A missing or disabled block lets the record in.
        bool fileDecides = QVConfig.Data.ballistaFeel is { enabled: true };
        // TryLoad passes on the result of ApplyDef: on false nothing is announced and the record
        // stays. An exception while reading or applying deletes it.
        if (!fileDecides && save.TryLoad(def => BallistaFeel.ApplyDef(def, "local save (this machine)"))) Say("loaded your saved values");
        // Taken after the record was applied, so a reset returns to the saved values if they were
        // loaded.
        opening = BallistaFeel.ToDef();
    }

    public static bool IsRequested => App.Switch("tweak");

    static QVBallistaFeelDef Read(string text)
    {
        QVBallistaFeelDef def = Json.Read<QVBallistaFeelDef>(text)!;
        // Has to run before the result is handed on: its exception is what makes LocalSave drop a
        // bad record instead of applying it.
        QVValidate.ValidateBallistaFeel(def);
        return def;
    }

    static QVBallistaFeelDef Preset(
        float speed, float damping, float overshoot, float settle, float recoil, float recoilSettle,
        float idleDelay, float idleSpeed, float deadZone) => new()
        {
            enabled = true,
            aimTracking = true,
            rotationSpeedDegPerSec = speed,
            dampingStrength = damping,
            overshootDeg = overshoot,
            overshootRecoverSec = settle,
            recoilDistance = recoil,
            recoilRecoverSec = recoilSettle,
            idleReturnDelaySec = idleDelay,
            idleReturnSpeedDegPerSec = idleSpeed,
            minRotationThresholdDeg = deadZone,
        };

    /// <summary>
    /// Leaves a margin on small screens: 320 wide gives 304, while 346 or more gives the full 330.
    /// </summary>
    protected override Vector2 SizeOn(Vector2 screen) => new(Math.Min(330, screen.X - 16), Math.Min(340, screen.Y - 60));

    protected override void DrawBody()
    {
        using (Gui.Row())
        {
            Gui.Label("preset:", 48);
            OfferPreset("Smooth", smooth);
            OfferPreset("Snappy", snappy);
            OfferPreset("Heavy", heavy);
        }
        using (Gui.Row())
        {
            BallistaFeel.AimTracking = Gui.Toggle(BallistaFeel.AimTracking, " aim tracking");
            Gui.Spring();
            Gui.Label($"off-axis {BallistaFeel.LastFireMisalignDeg:0.0}deg");
        }
        // Never below 80, even where less is left: a height of 180 would leave 48, and the part
        // still gets 80.
        float height = Math.Max(80, Height - FixedRows);
        if (showValues)
        {
            Gui.Label("paste into numbers_qv.json (no rebuild):");
            Gui.Text(ConfigBlockJson(), height - 20);
        }
        else
        {
            using (Gui.Scroll(ref scroll, height)) DrawSliders();
        }
        DrawFooter();
    }

    /// <summary>Pivot and base facing belong to the picture, so a preset leaves them as they are.</summary>
    void OfferPreset(string name, QVBallistaFeelDef preset)
    {
        if (!Gui.Button(name)) return;
        // Preset does not set these two, so without the copies ApplyDef would receive their
        // defaults.
        preset.pivotYAdjustPx = BallistaFeel.PivotYAdjustPx;
        preset.baseFacingDeg = BallistaFeel.BaseFacingDeg;
        // The present label is handed back, so the "active" line goes on naming the earlier source
        // after a preset.
        BallistaFeel.ApplyDef(preset, BallistaFeel.SourceLabel);
        Say(name + " applied");
    }

    static void DrawSliders()
    {
        Turn("turn speed (deg/s)", ref BallistaFeel.RotationSpeedDegPerSec, 20, 720, "0");
        Turn("damping [0-1]", ref BallistaFeel.DampingStrength, 0, 1, "0.00");
        Turn("dead zone (deg)", ref BallistaFeel.MinRotationThresholdDeg, 0, 15, "0.0");
        Turn("overshoot (deg)", ref BallistaFeel.OvershootDeg, 0, 45, "0.0");
        Turn("overshoot settle (s)", ref BallistaFeel.OvershootRecoverSec, 0.02f, 1, "0.00");
        Turn("recoil (cells)", ref BallistaFeel.RecoilDistance, 0, 0.4f, "0.000");
        Turn("recoil settle (s)", ref BallistaFeel.RecoilRecoverSec, 0.02f, 1, "0.00");
        Turn("idle delay (s)", ref BallistaFeel.IdleReturnDelaySec, 0, 4, "0.00");
        Turn("idle return (deg/s)", ref BallistaFeel.IdleReturnSpeedDegPerSec, 10, 360, "0");
        Turn("head pivot Y (px)", ref BallistaFeel.PivotYAdjustPx, -40, 40, "0.0");
        Turn("art base facing (deg)", ref BallistaFeel.BaseFacingDeg, 0, 360, "0.0");
    }

    /// <summary>
    /// Writes the slider's result straight into the live value at each drawing. Because of the ref,
    /// what is passed must be a field, not an ordinary property.
    /// </summary>
    static void Turn(string name, ref float value, float min, float max, string format) => value = Slide(name, value, min, max, format);

    void DrawFooter()
    {
        using (Gui.Row())
        {
            if (Gui.Button("save"))
            {
                save.Save(Json.Write(BallistaFeel.ToDef()));
                Say("saved on this machine");
            }
            if (Gui.Button(showValues ? "sliders" : "export"))
            {
                showValues = !showValues;
                // The flag is already flipped here, so the text is copied on the way into the
                // export view and not on the way back.
                if (showValues) Export();
            }
            if (Gui.Button("reset"))
            {
                BallistaFeel.ApplyDef(opening, BallistaFeel.SourceLabel);
                Say("reset to opening values");
            }
            if (save.Exists && Gui.Button("clr"))
            {
                // Deletes the record only; the values in force stay as they are.
                save.Clear();
                Say("local save cleared");
            }
        }
        Gui.Label("active: " + BallistaFeel.SourceLabel);
    }

    void Export()
    {
        App.Copy(ConfigBlockJson());
        Say("copied - also shown above");
    }

    /// <summary>One member of the numbers file.</summary>
    public static string ConfigBlockJson()
    {
        QVBallistaFeelDef def = BallistaFeel.ToDef();
        // The invariant culture keeps the decimal point on machines that write a comma. The
        // formats round, so a damping of 0.126 is exported as 0.13. "enabled" is fixed to true:
        // once this block is in the configuration, the constructor no longer loads the local
        // record.
        return string.Create(CultureInfo.InvariantCulture, $$"""
            "ballistaFeel": {
                "enabled": true,
                "aimTracking": {{(def.aimTracking ? "true" : "false")}},
                "rotationSpeedDegPerSec": {{def.rotationSpeedDegPerSec:0}},
                "dampingStrength": {{def.dampingStrength:0.##}},
                "overshootDeg": {{def.overshootDeg:0.#}},
                "overshootRecoverSec": {{def.overshootRecoverSec:0.##}},
                "recoilDistance": {{def.recoilDistance:0.###}},
                "recoilRecoverSec": {{def.recoilRecoverSec:0.##}},
                "idleReturnDelaySec": {{def.idleReturnDelaySec:0.##}},
                "idleReturnSpeedDegPerSec": {{def.idleReturnSpeedDegPerSec:0}},
                "minRotationThresholdDeg": {{def.minRotationThresholdDeg:0.#}},
                "pivotYAdjustPx": {{def.pivotYAdjustPx:0.#}},
                "baseFacingDeg": {{def.baseFacingDeg:0.#}}
            }
            """);
    }
}
