/*
 * Binds the alternative HUD to its layout document. The constructor checks that the required names
 * are present, looks each element up once with the type it needs, settles which elements take the
 * pointer, and paints the pictures last. Presence and type fail separately: ValidateTree names a
 * missing element, while Get reports one of the wrong type. AlterStatus and AlterTowerRow then
 * work from the properties instead of searching the document again.
 */
namespace VessarkQV.Game;

/// <summary>The elements of the layout document by their names. The document may arrange them freely, but must have them all.</summary>
sealed class AlterTree
{
    const string ArtRoot = QVSpriteMap.AlterArtRoot;

    /// <summary>
    /// Checked for presence only, in this order. A name that no property holds, such as
    /// "board-surround", still stops the construction when it is absent.
    /// </summary>
    static readonly string[] required =
    [
        "alter-root", "board-surround", "top-seam", "left-rail", "right-rail", "bottom-seam", "top-hud-backplate", "top-hud", "gold-shell",
        "gold-icon-slot", "crest-spacer", "civic-crest", "lives-shell", "lives-icon-slot", "bottom-panel", "wave-bridge", "build-row",
        "tower-row", "wave-tray-neck", "wave-status", "wave-progress", "command-row", "gold-label", "lives-label", "wave-label",
        "info-label", "preview-label", "upgrade-button", "sell-button", "start-wave-button", "speed-button", "result-overlay",
        "result-title", "result-detail", "result-emblem", "play-again-button",
    ];

    /// <summary>Pictures that belong to one element each. Where the element or the picture is missing, nothing is painted.</summary>
    static readonly (string Element, string Art)[] contracted =
    [
        ("gold-icon-slot", "ui-hud-gold-icon"), ("civic-crest", "ui-hud-civic-crest"), ("lives-icon-slot", "ui-hud-lives-icon"),
        ("top-seam", "ui-frame-top-rail"), ("left-rail", "ui-frame-left-rail"),
        ("right-rail", "ui-frame-right-rail"), ("bottom-seam", "ui-frame-bottom-rail"),
        ("top-left-joint", "ui-frame-corner-tl"), ("top-right-joint", "ui-frame-corner-tr"),
        ("bottom-left-joint", "ui-frame-corner-bl"), ("bottom-right-joint", "ui-frame-corner-br"),
        ("speed-button", "ui-speed-control"), ("upgrade-button", "ui-upgrade-action"), ("sell-button", "ui-sell-action"),
    ];

    public AlterTree(Element root)
    {
        // Has to come before the lookups: Get would blame the type of an element that is not there
        // at all.
        if (!ValidateTree(root, out string? error)) throw new InvalidOperationException(error);
        Root = root;
        TopHud = Get("top-hud");
        GoldShell = Get("gold-shell");
        CrestSpacer = Get("crest-spacer");
        LivesShell = Get("lives-shell");
        TowerRow = Get("tower-row");
        CommandRow = Get("command-row");
        BuildRow = Get<Scroll>("build-row");
        GoldLabel = Get<Label>("gold-label");
        LivesLabel = Get<Label>("lives-label");
        WaveLabel = Get<Label>("wave-label");
        InfoLabel = Get<Label>("info-label");
        PreviewLabel = Get<Label>("preview-label");
        UpgradeButton = Get<Button>("upgrade-button");
        SellButton = Get<Button>("sell-button");
        StartWaveButton = Get<Button>("start-wave-button");
        SpeedButton = Get<Button>("speed-button");
        Overlay = Get("result-overlay");
        ResultEmblem = Get("result-emblem");
        ResultTitle = Get<Label>("result-title");
        ResultDetail = Get<Label>("result-detail");
        PlayAgainButton = Get<Button>("play-again-button");
        // An empty result is no error. AlterStatus takes its count from this array, so the layout
        // decides how finely the waves are divided: 5 segments over 20 waves stand for 4 waves
        // each.
        WaveSegments = [.. root.All<Element>("wave-segment")];

        LetPressesReachTheBoard();
        // The four corner joints are not among the required names, so Find may give null here and
        // Paint skips it. Fetching them through Get would make them compulsory.
        foreach ((string element, string art) in contracted) Paint(root.Find<Element>(element), art);
    }

    public Element Root { get; }
    public Element TopHud { get; }
    public Element GoldShell { get; }
    public Element CrestSpacer { get; }
    public Element LivesShell { get; }
    public Scroll BuildRow { get; }
    public Element TowerRow { get; }
    public Element CommandRow { get; }
    public Element[] WaveSegments { get; }
    public Label GoldLabel { get; }
    public Label LivesLabel { get; }
    public Label WaveLabel { get; }
    public Label InfoLabel { get; }
    public Label PreviewLabel { get; }
    public Button UpgradeButton { get; }
    public Button SellButton { get; }
    public Button StartWaveButton { get; }
    public Button SpeedButton { get; }
    public Element Overlay { get; }
    public Element ResultEmblem { get; }
    public Label ResultTitle { get; }
    public Label ResultDetail { get; }
    public Button PlayAgainButton { get; }

    /// <param name="error">Names the first element that is missing.</param>
    public static bool ValidateTree(Element? candidate, out string? error)
    {
        // The candidate's own name counts as well as those below it. With a null candidate both
        // tests hold for the first name, so the method returns false and reports "alter-root"
        // instead of throwing.
        string? missing = Array.Find(required, name => candidate?.Name != name && candidate?.Find<Element>(name) == null);
        error = missing == null ? null : $"The alternative HUD's layout document has no \"{missing}\"";
        return missing == null;
    }

    /// <summary>Without a picture the element keeps the look that the sheet gives it.</summary>
    public static void Paint(Element? element, string art)
    {
        // The element is tested first, so an absent one costs no attempt to load its picture.
        if (element != null && Assets.Load<Sprite>(ArtRoot + art) is { } picture) element.Style.Sprite = picture;
    }

    /// <summary>Only buttons, lists, the bars and the result take presses.</summary>
    void LetPressesReachTheBoard()
    {
        Root.TakesPointer = false;
        // Decides by type alone, which switches off labels and plain containers. The named areas
        // below must follow this loop, because it would clear their flag again if they are plain
        // elements.
        foreach (Element element in Root.All<Element>()) element.TakesPointer = element is Button or Scroll;
        foreach (string name in (ReadOnlySpan<string>)["top-hud", "wave-bridge", "bottom-panel", "result-overlay"])
            Get(name).TakesPointer = true;
    }

    Element Get(string name) => Get<Element>(name);

    /// <summary>
    /// Find gives null both for a missing name and for a wrong type. Since ValidateTree has already
    /// shown that the required names exist, the message speaks of the type.
    /// </summary>
    T Get<T>(string name) where T : Element => Root.Find<T>(name)
        ?? throw new InvalidOperationException($"\"{name}\" in the alternative HUD's layout document is no {typeof(T).Name}");
}
