namespace VessarkQV.Game;

/// <summary>
/// For screens, board, flow and developer tools, and for programs that drive a battle from outside: some of it only these call.
/// Each line hands on to the class that has the job.
/// </summary>
public sealed partial class QVGame
{
    // --- The battle

    /// <summary>Replaced by each reset; its <c>Cfg</c> may change under a running battle. Only the driver calls its <c>Tick</c>.</summary>
    public QVSim Sim => battle.Sim;
    public ExperimentDef Experiment { get; }

    /// <summary>Null: the numbers' own board.</summary>
    public QVLevelDef? Level => battle.Level;

    /// <summary>-1 without a level.</summary>
    public int LevelIndex => battle.LevelIndex;
    public bool Endless => battle.Endless;

    /// <summary>What the player has unlocked. Set it before a level is loaded; null: everything.</summary>
    public QVMetaProgress? Meta { get => battle.Meta; set => battle.Meta = value; }

    /// <summary>The index of the tower in each slot of the tray, -1 for none.</summary>
    public int[] Loadout => battle.Loadout;
    public int SlotsLive => battle.SlotsLive;
    public bool IsSlotLive(int slot) => battle.IsSlotLive(slot);

    /// <summary>The numbers that the next battle would begin with.</summary>
    public QVConfigData ActiveConfig => battle.NextConfig();

    /// <inheritdoc cref="Battle.DraftConfig"/>
    public QVConfigData DraftConfig(out string? missing) => battle.DraftConfig(out missing);

    /// <inheritdoc cref="Battle.TakesDrafts"/>
    public bool TakesDrafts { get => battle.TakesDrafts; set => battle.TakesDrafts = value; }

    /// <summary>Gives the running battle the numbers that were just loaded. False: they do not fit it, and the old ones stay.</summary>
    public bool TryHotSwapConfig() => battle.TryHotSwapConfig();

    // --- What happened in this frame, step by step. Read it in the same frame

    public ReadOnlySpan<QVShot> ShotsThisFrame => steps.Shots;
    public ReadOnlySpan<QVHit> HitsThisFrame => steps.Hits;
    public ReadOnlySpan<QVProjectileEnd> ProjectileEndsThisFrame => steps.ProjectileEnds;
    public ReadOnlySpan<QVYield> YieldsThisFrame => steps.Yields;

    // --- The clock

    /// <summary>Seconds of battle time per second of real time; 0: the battle stands still.</summary>
    public float ClockScale => pace.Scale;
    public bool IsPaused => pace.IsPaused;
    public bool AutoPaused => pace.AutoPaused;
    public bool WavePaused => pace.WavePaused;
    public bool MenuPaused => pace.MenuPaused;
    public bool InfoPaused => pace.InfoPaused;
    public bool WaveRunning => pace.WaveRunning;

    /// <summary>A wave runs that the player could speed up.</summary>
    public bool HurryAvailable => pace.HurryAvailable;
    public bool FastForwardOn => pace.FastForwardOn;
    public int UserSpeed { get => pace.UserSpeed; set => pace.UserSpeed = value; }
    public float DevSpeed { get => pace.DevSpeed; set => pace.DevSpeed = value; }
    public bool HoldProjectilesForAudit { get => pace.HoldProjectilesForAudit; set => pace.HoldProjectilesForAudit = value; }

    /// <summary>No screen shows the battle, so it stands still.</summary>
    public bool BattleHidden { get => pace.BattleHidden; set => pace.BattleHidden = value; }

    /// <summary>False: no wave runs that could be paused.</summary>
    public bool ToggleWavePause() => pace.ToggleWavePause();
    public void SetMenuPaused(bool paused) => pace.SetMenuPaused(paused);
    public void SetInfoPaused(bool paused) => pace.SetInfoPaused(paused);
    public void SetFastForward(bool on) => pace.SetFastForward(on);
    public void ToggleFastForward() => pace.SetFastForward(!pace.FastForwardOn);

    // --- The lessons of the first levels

    public QVTutorial Tutorial => coaching.Tutorial;
    public bool TutorialEnabled => coaching.Enabled;
    public bool TutorialPaused => coaching.HoldsClock;
    public event Action? TutorialCompleted { add => coaching.Completed += value; remove => coaching.Completed -= value; }

    /// <summary>After a dialogue was read or a rule was shown.</summary>
    public void RefreshTutorial() => coaching.Follow();
    public bool CoachingRefusesCell(int x, int y) => coaching.RefusesCell(x, y);
    public bool CoachingRefusesUpgradeAt(int x, int y) => coaching.RefusesUpgradeAt(x, y);

    // --- The selected cell

    public bool HasSelection => selection.HasSelection;
    public int SelX => selection.X;
    public int SelY => selection.Y;
    public bool AllowEmptyCellSelection { get => selection.AllowEmptyCell; set => selection.AllowEmptyCell = value; }

    /// <summary>Also raised in the middle of a reset, when the new battle is there but <see cref="GameReset"/> is still to come.</summary>
    public event Action? SelectionChanged { add => selection.Changed += value; remove => selection.Changed -= value; }
    public void ClearSelection() => selection.Clear();
    public void DevSelectCell(int x, int y) => selection.Select(x, y);

    /// <summary>What a tap there would do.</summary>
    public void SelectAtScreenPoint(Vector2 pixel) => selection.Tap(towers.CellAt(pixel));

    // --- The tower in the player's hand

    public bool DragActive => drag.IsActive;

    /// <summary>-1: none.</summary>
    public int DragDefIndex => drag.DefIndex;

    /// <summary>The upper left cell of where it would land; (-1, -1): nowhere.</summary>
    public (int X, int Y) DragCell => drag.Cell;
    public Vector2 DragScreenPos => drag.Pointer;
    public bool DragDropAllowed => drag.IsDropAllowed;

    /// <summary>The pixel that chooses the cell: above a finger, and where a mouse is.</summary>
    public Vector2 DragAim => drag.Aim;

    /// <summary>Why a release here would be refused. <c>OffGrid</c>: the tower goes back to the tray.</summary>
    public QVBuildBlock DragBlock => drag.Block;

    /// <summary>The carried tower was built. This and <see cref="BuildRefused"/> have a sound.</summary>
    public event Action? TowerPlaced { add => drag.Placed += value; remove => drag.Placed -= value; }

    /// <summary>Dropped on the board and not built, with the pixel. <c>None</c>: only the tutorial refuses the cell.</summary>
    public event Action<QVBuildBlock, Vector2>? BuildRefused { add => drag.Refused += value; remove => drag.Refused -= value; }

    public void BeginTowerDrag(int defIndex, Vector2 pixel) => drag.Begin(defIndex, pixel);
    public void UpdateTowerDrag(Vector2 pixel) => drag.Move(pixel);
    public bool CommitTowerDrag() => drag.Drop();
    public void CancelTowerDrag() => drag.Cancel();

    /// <summary>The upper left cell from which the tower would cover this one; (-1, -1): it fits nowhere.</summary>
    public (int X, int Y) DropAnchorFor(int x, int y, int defIndex) => drag.AnchorFor(x, y, defIndex);
    public Vector2 PointerForDropCell(int x, int y) => drag.PointerFor(x, y);

    // --- The pointer

    /// <summary>The HUD's answers: which tower's card lies at a pixel, -1 for none, and whether the speed button does.</summary>
    public Func<Vector2, int>? BuildCardAtScreenPoint { get => hand.BuildCardAt; set => hand.BuildCardAt = value; }
    public Func<Vector2, bool>? FastForwardButtonAtScreenPoint { get => hand.FastForwardButtonAt; set => hand.FastForwardButtonAt = value; }

    /// <summary>For the event log: what the HUD has at a pixel.</summary>
    public Func<Vector2, string>? DescribePickAtScreenPoint { get => hand.DescribePickAt; set => hand.DescribePickAt = value; }

    /// <summary>The player neither moves the map nor carries a tower, nor looks at one.</summary>
    public bool IsHandFree => hand.IsFree && !selection.HasSelection;

    public static bool IsPointerOverUi => OverUi.Mouse;
    public bool BoardPressActive => press.IsActive;
    public bool PanDragging => press.IsPanning;

    /// <summary>Fast forward, for as long as the finger rests on the board.</summary>
    public bool HurryFromBoardHold => press.IsHurrying;
    public void CancelBoardPress() => press.Cancel();

    /// <summary>Wheel and two fingers, for callers that have suspended the driver's input. True while two fingers move the map.</summary>
    public bool TickCameraGestures() => hand.FollowCamera();

    // --- The camera. Pixels count from the screen's lower left, cells from the board's upper left

    /// <summary>For <see cref="BeginIntroZoom"/>, when a level opens.</summary>
    public const float IntroZoomSeconds = 0.3f;

    public static Camera Cam => Scene.Camera;
    public static (int Width, int Height) EffectiveScreen => BoardCamera.EffectiveScreen;
    public static float EffectiveAspect => BoardCamera.EffectiveAspect;
    public static (double Top, double Bottom) CurrentSafeInsetsPt => BoardCamera.SafeInsets;

    /// <summary>What notches and system bars cover, in units of a screen 1080 wide.</summary>
    public static (float Top, float Bottom) SafeInsetsPanelUnits
    {
        get
        {
            (double top, double bottom) = BoardCamera.SafeInsets;
            const double Units = QVBoardMetrics.ReferenceWidthPx / QVLayout.RefPtW;
            return ((float)(top * Units), (float)(bottom * Units));
        }
    }

    /// <summary>How the screen is shared out between HUD, board and tray.</summary>
    public LayoutResult Layout => camera.Layout;
    public double SafeTopPx => camera.SafeTopPx;
    public double SafeBotPx => camera.SafeBotPx;

    /// <summary>A cell's height over its width. It changes with the shape of the window.</summary>
    public double CellRatio => camera.CellRatio;
    public float ScreenPixelsPerWorldUnit => camera.PixelsPerWorldUnit;
    public Vector3 WorldFromGrid(double gridX, double gridY) => camera.WorldFromGrid(gridX, gridY);
    public Vector3 WorldFromCellCenter(int x, int y) => camera.WorldFromGrid(x + 0.5, y + 0.5);

    /// <summary>(-1, -1) off the board.</summary>
    public (int X, int Y) CellFromScreen(Vector2 pixel) => camera.CellAt(pixel);

    public float Zoom => camera.Zoom;
    public float ZoomMin => camera.ZoomMin;
    public float ZoomMax => camera.ZoomMax;
    public float FitOrthoSize => camera.FitOrthoSize;
    public Vector2 Pan => camera.Pan;
    public Vector2 PanOverscroll => camera.PanOverscroll;
    public bool IntroZoomActive => camera.IntroIsActive;
    public Vector2 ShakeOffset => camera.ShakeOffset;
    public float ShakeTrauma => camera.ShakeTrauma;
    public bool EditorFraming => camera.EditorFraming;

    public void FitCamera() => camera.Fit();
    public void PanBy(float dx, float dy) => camera.PanBy(dx, dy);
    public void ReleasePan() => camera.Release();
    public void ZoomBy(float factor, Vector2 anchor) => camera.ZoomBy(factor, anchor);
    public void SetZoom(float zoom) => camera.SetZoom(zoom);
    public void SetCameraView(float zoom, float panX, float panY) => camera.SetView(zoom, panX, panY);
    public void SetEditorFraming(bool editing) => camera.SetEditorFraming(editing);
    public void BeginIntroZoom(float seconds) => camera.BeginIntroZoom(seconds);
    public void CancelIntroZoom() => camera.CancelIntroZoom();

    /// <param name="trauma">0 to 1; <see cref="QVMath.TraumaForAmplitude"/> gives it for a distance.</param>
    public void KickScreenShake(float trauma) => camera.Kick(trauma);

    /// <summary>The alternative look shows the whole board in a fixed frame. Call <see cref="FitCamera"/> afterwards.</summary>
    public bool UseAlterLayoutFraming { get => camera.AlternativeFraming; set => camera.AlternativeFraming = value; }
    public float ExtraBottomMargin { get => camera.ExtraBottomMargin; set => camera.ExtraBottomMargin = value; }
    public float BottomStrip { get => camera.BottomStrip; set => camera.BottomStrip = value; }
}
