/*
 * Lets a developer pick, move and resize HUD elements while the game runs, and keep the result as
 * a JSON patch. Prepare scans the tree into targets once the HUD is up, then applies the saved
 * patch. The window's controls write the wanted values straight into the selected target, and
 * LateFrame applies the changed targets again each frame. Filter derives the filtered list from
 * targets and keeps the selection inside it, so it has to run after either the targets or the
 * search changes. Saving, exporting and rescanning all go through CurrentPatch, which holds
 * changed targets only.
 */
using System.Collections;

namespace VessarkQV.Game;

/// <summary>
/// Moves and sizes the elements of the running HUD by hand, and exports the changes as text. "layout=1" in the page address; F2 folds it.
/// </summary>
sealed class QVUILayoutPanel : TuningWindow
{
    /// <summary>
    /// Scan also knows the layer by this name and drops it, so that it cannot become a target
    /// itself.
    /// </summary>
    const string PickerName = "[LayoutPickerOverlay]";
    const float FixedRows = 246;

    enum Kind { All, Module, Text }

    readonly Element root;
    readonly LocalSave<QVUILayoutPatch> save = new("qv.uiLayout.v2", nameof(QVUILayoutPanel), QVUILayoutPatch.Parse);
    List<LayoutTarget> targets = [], filtered = [];
    LayoutTarget? selected;
    Element? picker;
    Kind kind;
    string filter = "";
    Vector2 scroll;
    bool prepared, showExport;

    public QVUILayoutPanel(QVUI ui) : base(8675310, "UI Layout  (F2 hides)", "LAYOUT +", statusSeconds: 3, Key.F2) => root = ui.LayoutRoot;

    public static bool IsRequested => App.Switch("layout");

    protected override void Start() => Run(Prepare());

    /// <summary>The HUD is laid out by then.</summary>
    IEnumerator Prepare()
    {
        yield return null;
        yield return null;
        Scan();
        prepared = true;
        // Filled by the callback while TryLoad runs, so it can be read in the message afterwards.
        int stale = 0;
        if (save.TryLoad(patch => ApplyPatch(patch, out stale)))
            Say($"loaded {targets.Count(target => target.IsChanged)} saved change(s)" + (stale > 0 ? $"; {stale} stale" : ""));
    }

    /// <summary>The HUD may have written over the changes during the frame.</summary>
    protected override void LateFrame()
    {
        foreach (LayoutTarget target in targets)
        {
            // Elements that were hidden at the scan get their own size here once they are laid
            // out. This comes before IsChanged, which compares box and font only when that size is
            // known.
            target.RefreshBaselineIfReady();
            if (target.IsChanged) target.Apply();
        }
    }

    /// <summary>
    /// The layer hangs in the HUD's tree, not on this component, and would stay there catching
    /// presses.
    /// </summary>
    protected override void Destroyed() => EndPick();

    // --- The targets

    void Scan()
    {
        // These are new objects even for the same elements, so the old selection is no longer
        // among them and Filter falls back to the first match.
        targets = LayoutTree.Discover(root);
        targets.RemoveAll(target => target.Element.Name == PickerName);
        Filter();
    }

    /// <summary>Everything goes back to its place first, or its changes would count twice.</summary>
    void Rescan()
    {
        // Has to be taken before the resets, which leave no target changed. Values come back as
        // rounded for the patch: an offset of 3.26 returns as 3.3.
        QVUILayoutPatch kept = CurrentPatch();
        foreach (LayoutTarget target in targets) target.Reset();
        Scan();
        ApplyPatch(kept, out _);
        Say("tree rescanned");
    }

    void Filter()
    {
        string needle = filter.Trim();
        // Module means everything that is not text.
        filtered = targets.FindAll(target => (kind == Kind.All || target.IsText == (kind == Kind.Text)) &&
            target.Path.Contains(needle, StringComparison.OrdinalIgnoreCase));
        if (selected == null || !filtered.Contains(selected)) Select(filtered.FirstOrDefault());
    }

    void Select(LayoutTarget? target)
    {
        selected = target;
        target?.RefreshBaselineIfReady();
        // A new selection leads back to the controls.
        showExport = false;
    }

    void Step(int by)
    {
        int now = selected == null ? -1 : filtered.IndexOf(selected);
        // Adding the count keeps the index from going negative: from 0 of 3, a step of -1 gives (0
        // - 1 + 3) % 3 = 2, the last. An empty list is caught first, as it would divide by zero.
        Select(filtered.Count == 0 ? null : filtered[(now + by + filtered.Count) % filtered.Count]);
    }

    QVUILayoutPatch CurrentPatch() =>
        new() { changes = [.. targets.Where(target => target.IsChanged).Select(target => target.ToPatchChange())] };

    /// <param name="stale">Changes of elements that are not there any more.</param>
    bool ApplyPatch(QVUILayoutPatch patch, out int stale)
    {
        stale = 0;
        foreach (QVUILayoutChange change in patch.Changes)
        {
            if (targets.Find(target => target.Path == change.path) is not { } target)
            {
                // The change is only counted, not kept, so the next save writes the patch without
                // it.
                stale++;
                continue;
            }
            // SetFromPatch falls back to the element's own size where the patch has none, so that
            // size should be read first.
            target.RefreshBaselineIfReady();
            target.SetFromPatch(change);
        }
        return true;
    }

    // --- Choosing one on the screen

    /// <summary>A layer over the whole HUD catches the next press.</summary>
    void BeginPick()
    {
        // Pressing pick twice must not leave two layers, of which only the newer could be removed.
        EndPick();
        picker = new Element { Name = PickerName, Pin = Pin.Whole(), Style = { Fill = new Color(0.15f, 0.65f, 1, 0.035f) } };
        picker.On(Pointing.Down, press => CompletePick(press.Position));
        root.Add(picker);
        Say("tap any UI element to select it");
    }

    void CompletePick(Vector2 point)
    {
        // The layer goes even when nothing is found, so each pick is good for one press.
        EndPick();
        if (LayoutTree.At(targets, point) is not { } target)
        {
            Say("no named UI element at that point");
            return;
        }
        // The target may be hidden by the search or the kind. Both are cleared before it is
        // selected, or the next Filter would drop it again.
        filter = "";
        kind = Kind.All;
        Filter();
        Select(target);
        Say("selected " + ShortPath(target));
    }

    void EndPick()
    {
        picker?.Destroy();
        picker = null;
    }

    /// <summary>
    /// The end is kept because the element's own name stands there: three dots and 51 characters
    /// make 54.
    /// </summary>
    static string ShortPath(LayoutTarget target) => target.Path.Length > 54 ? "..." + target.Path[^51..] : target.Path;

    // --- The window

    protected override Vector2 SizeOn(Vector2 screen) => new(Math.Min(350, screen.X - 16), Math.Min(470, screen.Y - 24));

    /// <summary>A frame around the selected element.</summary>
    protected override void DrawBelow()
    {
        if (selected?.Element is not { Panel: { } panel } element) return;
        // From panel units to the window's units. With a panel scale of 3 and a window scale of
        // 1.5 the factor is 2, so an element at x 100 is framed at 200. The frame is drawn while
        // the window is folded too.
        float unit = panel.Scale / Gui.Scale;
        Rect box = new(element.Bounds.X * unit, element.Bounds.Y * unit, element.Bounds.Width * unit, element.Bounds.Height * unit);
        Color gold = new(1, 0.82f, 0.08f, 0.95f);
        Gui.Fill(box with { Height = 2 }, gold);
        Gui.Fill(box with { Y = box.Bottom - 2, Height = 2 }, gold);
        Gui.Fill(box with { Width = 2 }, gold);
        Gui.Fill(box with { X = box.Right - 2, Width = 2 }, gold);
    }

    protected override void DrawBody()
    {
        using (Gui.Row())
        {
            if (Gui.Button("pick")) BeginPick();
            if (Gui.Button("rescan")) Rescan();
            if (Gui.Button("prev")) Step(-1);
            if (Gui.Button("next")) Step(1);
        }
        using (Gui.Row())
        {
            Offer("all", Kind.All);
            Offer("module", Kind.Module);
            Offer("text", Kind.Text);
        }
        string typed = Gui.Field(filter);
        // Filter can change the selection and close the export, so it runs only when the text
        // differs.
        if (typed != filter)
        {
            filter = typed;
            Filter();
        }
        if (!prepared)
        {
            Gui.Label("waiting for the runtime UI tree...");
            return;
        }
        Gui.Label(selected == null ? "no matching target" : ShortPath(selected));
        if (selected != null) Gui.Label(selected.IsText ? "TEXT: move + box + font" : "MODULE: move + uniform scale");
        // What the fixed rows leave over: 224 of a full height of 470. Below 376 the minimum of
        // 130 applies.
        float height = Math.Max(130, Height - FixedRows);
        if (showExport) DrawExport(height);
        else DrawControls(height);
        DrawFooter();
    }

    void Offer(string text, Kind offered)
    {
        // The button is tested first, so it is drawn for the active kind as well.
        if (!Gui.Button(text, active: kind == offered) || kind == offered) return;
        kind = offered;
        Filter();
    }

    /// <summary>False: the changes could not be read back in, and the text says why.</summary>
    bool TryWrite(out string text)
    {
        try
        {
            text = CurrentPatch().ToJson();
            return true;
        }
        catch (ArgumentException error)
        {
            text = error.Message;
            return false;
        }
    }

    void DrawExport(float height)
    {
        // Written anew at each draw, so the text follows the current changes.
        bool good = TryWrite(out string text);
        using (Gui.Row())
        {
            Gui.Label("send this JSON back to the developer:");
            // The button stands before the test, so it is drawn even when the text is an error,
            // which is then not copied.
            if (Gui.Button("COPY JSON", 112, 30) && good)
            {
                App.Copy(text);
                Say("JSON copied");
            }
        }
        Gui.Text(text, height - 18);
    }

    void DrawControls(float height)
    {
        if (selected is not { } target)
        {
            Gui.Label("No target. Clear the search or tap pick.");
            return;
        }
        // Without its own size known, Turn would clamp the box to at least 1, and
        // RefreshBaselineIfReady would keep that as a wanted size.
        if (!target.Ready)
        {
            Gui.Label("This state is hidden. Make it visible, then select it again.");
            return;
        }
        using (Gui.Scroll(ref scroll, height))
        {
            Turn("X offset", ref target.Dx, -540, 540, 1, 5, "0");
            Turn("Y offset", ref target.Dy, -960, 960, 1, 5, "0");
            Turn("uniform scale", ref target.Scale, 0.25f, 2, 0.01f, 0.05f, "0.00");
            if (target.IsText)
            {
                // The limit grows with the element: an own width of 600 allows 2160, one of 1500
                // allows 3000.
                Turn("text box W", ref target.Width, 1, Math.Max(2160, 2 * target.BaseWidth), 1, 10, "0");
                Turn("text box H", ref target.Height, 1, Math.Max(2160, 2 * target.BaseHeight), 1, 10, "0");
                Turn("font size", ref target.FontSize, 6, 240, 1, 5, "0.0");
            }
        }
        // LateFrame passes over a target whose values are back at their base, so this call is what
        // puts the element itself back, for example when the X offset returns from 5 to 0.
        if (Gui.Drawing) target.Apply();
    }

    static void Turn(string name, ref float value, float min, float max, float fine, float coarse, string format)
    {
        using (Gui.Row())
        {
            Gui.Label(name, 150);
            Gui.Spring();
            Gui.Label(value.ToString(format, System.Globalization.CultureInfo.InvariantCulture), 62);
        }
        using (Gui.Row())
        {
            if (Gui.Button("--", 34)) value -= coarse;
            if (Gui.Button("-", 30)) value -= fine;
            value = Gui.Slider(value, min, max);
            if (Gui.Button("+", 30)) value += fine;
            if (Gui.Button("++", 34)) value += coarse;
        }
        // The buttons can step past the ends: a scale of 1.98 plus 0.05 comes back to 2.
        value = Math.Clamp(value, min, max);
    }

    void DrawFooter()
    {
        using (Gui.Row())
        {
            if (Gui.Button("save"))
            {
                bool good = TryWrite(out string text);
                // When writing fails, the earlier save stays and the reason is shown instead.
                if (good) save.Save(text);
                Say(good ? "saved on this machine" : text);
            }
            if (Gui.Button(showExport ? "controls" : "export"))
            {
                showExport = !showExport;
                if (showExport) Say("export ready — tap COPY JSON");
            }
            if (selected != null && Gui.Button("reset one"))
            {
                // Only the running HUD changes; the stored patch stays until the next save or
                // clear.
                selected.Reset();
                Say("selected target reset");
            }
        }
        using (Gui.Row())
        {
            if (Gui.Button("reset all"))
            {
                // Goes through all targets, also those that the search hides.
                foreach (LayoutTarget target in targets) target.Reset();
                Say("all runtime overrides reset");
            }
            if (save.Exists && Gui.Button("clear saved"))
            {
                // The changes on the screen stay as they are.
                save.Clear();
                Say("local save cleared");
            }
        }
        Gui.Label($"active: {targets.Count(target => target.IsChanged)} changed / {targets.Count} named targets");
    }
}
