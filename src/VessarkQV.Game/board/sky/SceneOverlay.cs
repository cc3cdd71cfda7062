namespace VessarkQV.Game;

/// <summary>One picture over the whole view, whose shader gives the board its mood. It reads the battle by itself in every frame.</summary>
public abstract class SceneOverlay : Component
{
    /// <summary>Slightly larger than the view, or a line of light could stay at its rim.</summary>
    const float Cover = 1.01f;

    readonly string name;
    readonly int order;
    readonly Material? material;

    /// <summary>Null until it is on a node, and without a shader.</summary>
    View? view;

    /// <param name="shader">Its path.</param>
    /// <param name="missing">Logged when there is no such shader, or one that does not work here.</param>
    private protected SceneOverlay(QVGame game, string name, int order, string shader, string missing)
    {
        Game = game;
        this.name = name;
        this.order = order;
        if (Assets.Load<Shader>(shader) is { Works: true } program) material = new Material(program, name);
        else Log.Error(missing);
    }

    protected QVGame Game { get; }

    /// <summary>It shows something now.</summary>
    public bool IsActive => view is { Node.Active: true };

    /// <summary>Sets what the shader reads, for this frame.</summary>
    /// <param name="dt">0 in a pause.</param>
    /// <returns>False when there is nothing to see.</returns>
    protected abstract bool Tick(float dt, Uniforms values);

    /// <summary>What it is drawn on: one unit wide and high, with the middle at its node.</summary>
    private protected virtual View MakeView(Node node) => node.Add(new SpriteView { Sprite = QVSpriteMap.Solid });

    /// <summary>Where that lies.</summary>
    private protected virtual (Vector2 Middle, Vector2 Size) Place => (QVGame.Cam.View.Center, Cover * QVGame.Cam.View.Size);

    protected override void Added()
    {
        Enabled = material != null;
        if (material == null) return;
        view = MakeView(new Node(name, Node));
        view.Order = order;
        view.Material = material;
        // Its shader has no values yet.
        view.Node.Active = false;
    }

    /// <summary>After the camera has moved.</summary>
    protected override void LateFrame()
    {
        // The map editor shows maps as they were painted.
        view!.Node.Active = !Game.EditorFraming && Tick(new BoardTime(Game).Scenery, material!.Values);
        (Vector2 middle, Vector2 size) = Place;
        view.Node.Position = new Vector3(middle, 0);
        view.Node.Scale = size;
    }
}
