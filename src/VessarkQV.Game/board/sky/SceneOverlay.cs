namespace VessarkQV.Game;

/// <summary>One sprite over the whole view, whose shader gives the board its mood. It follows the battle without being told.</summary>
public abstract class SceneOverlay : Component
{
    /// <summary>Slightly larger than the view, or a line of light could stay at its rim.</summary>
    const float Cover = 1.01f;

    readonly string name;
    readonly int order;
    readonly Material? material;

    /// <summary>Null until it is on a node, and without a shader.</summary>
    SpriteView? view;

    /// <param name="shader">Its path.</param>
    /// <param name="missing">Logged when there is no such shader, or one that does not work here.</param>
    private protected SceneOverlay(QVGame game, string name, int order, string shader, string missing)
    {
        (Game, this.name, this.order) = (game, name, order);
        if (Assets.Load<Shader>(shader) is { Works: true } program) material = new Material(program, name);
        else Log.Error(missing);
    }

    protected QVGame Game { get; }

    /// <summary>It shows something now.</summary>
    public bool IsActive => view is { Node.Active: true };

    /// <summary>Sets what the shader reads, for this frame.</summary>
    /// <returns>False when there is nothing to see.</returns>
    protected abstract bool Follow(Uniforms values);

    protected override void Added()
    {
        Enabled = material != null;
        if (material == null) return;
        view = new Node(name, Node).Add(new SpriteView { Sprite = QVSpriteMap.Solid, Order = order, Material = material });
        // Nobody has told it what to show yet.
        view.Node.Active = false;
    }

    /// <summary>After the camera has moved.</summary>
    protected override void LateFrame()
    {
        // Whoever edits a map sees it as it was painted.
        view!.Node.Active = !Game.EditorFraming && Follow(material!.Values);
        Rect seen = QVGame.Cam.View;
        view.Node.Position = new Vector3(seen.Center, 0);
        view.Node.Scale = Cover * QVSpriteMap.ScaleForWorldSize(view.Sprite, seen.Width, seen.Height);
    }
}
