/*
 * Lays out the page of shaders and holds what its scenes share: their size, the grounds, and
 * helpers that place views and set shader values. Show walks the list of scenes, gives each a
 * node, a backdrop and a caption, and then calls its builder, which adds the rest. The board of
 * hidden soldiers follows, and the capture begins when everything stands. From then on only Clocks
 * works, feeding the time to all shaders at once.
 */
namespace Gallery;

/// <summary>Every shader on a small scene of its own, and hidden soldiers at the foot of the page.</summary>
static partial class Shading
{
    /// <summary>The size of one scene, in cells.</summary>
    const float Width = 3.9f, Height = 3.6f;

    static readonly Ground grass = new("grass"), burnt = new("swamp"), dirt = new("dirt"), road = new("road");

    /// <summary>
    /// A name is the node's name and the caption, and Show also compares it to choose the sea as
    /// backdrop, so renaming "Shoreline" or "Water" needs a change there. Water builds nothing,
    /// because its backdrop is the whole scene.
    /// </summary>
    static readonly (string Name, Action<Node> Build)[] scenes =
    [
        ("Shoreline", Shore), ("ScorchedTerrain", Scorched), ("Mire", Mire),
        ("Beacon Halo, Drum Beat", Rings), ("VegetationSway", Plants), ("BloodDecal, text", Blood),
        ("Cloud Shadow", Clouds), ("Night Grade, lights", Night), ("Map Vignette", Vignette),
        ("Rain", Rain), ("Rain Mist", Mist), ("Water", _ => { }),
    ];

    public static void Show(Node root)
    {
        // The top row ends at 6.95 + 3.6 = 10.55 and the board begins at -10.7, so both lie within
        // 10.8 of the centre.
        Scene.Camera.Size = 10.8f;
        Scene.Camera.Clear = Color.Parse("#22252b");
        for (int i = 0; i < scenes.Length; i++)
        {
            // Three columns around x = 0, rows going down. Scene 5 has its lower left corner at
            // (2.1, 2.85). The step of 4.1 leaves 0.5 below each scene, where the caption goes.
            Vector3 place = new((i % 3 - 1) * 4.05f - Width / 2, 6.95f - i / 3 * 4.1f, 0);
            Node scene = new(scenes[i].Name, root) { Position = place };
            bool sea = scenes[i].Name is "Shoreline" or "Water";
            SpriteView back = Fill(scene, -30, sea ? "#4a86b8" : "#9db968");
            if (sea) back.Material = Assets.Load<Material>("Materials/QVCartoonWater");
            Write(scene, scenes[i].Name, new Vector3(Width / 2, -0.25f, 0));
            scenes[i].Build(scene);
        }
        Hidden(new Node("board", root) { Position = new Vector3(-6, -10.7f, 0) });
        Captures.Begin(root.Add(new Clocks()));
    }

    /// <summary>A view as large as the scene.</summary>
    static SpriteView Fill(Node scene, int order, string color = "#ffffff", string? shader = null) =>
        new Node("fill", scene) { Position = new Vector3(Width / 2, 0, 0), Scale = new Vector2(Width, Height) }.Add(new SpriteView
        {
            Sprite = Sprites.White,
            Order = order,
            Color = Color.Parse(color),
            Material = shader == null ? null : new Material(Assets.Load<Shader>("Shaders/VessarkQV" + shader)!),
        });

    /// <summary>
    /// Figures share order 10, so z tells them apart: one that stands higher up gets a slightly
    /// greater z, 0.002 at y = 2.
    /// </summary>
    static SpriteView Stand(Node scene, Sprite sprite, float x, float y) =>
        new Node("figure", scene) { Position = new Vector3(x, y, y * 0.001f) }.Add(new SpriteView { Sprite = sprite, Order = 10 });

    static TextView Write(Node scene, string text, Vector3 at) =>
        new Node("text", scene) { Position = at }.Add(new TextView { Text = text, Height = 0.3f, Order = 105 });

    /// <summary>
    /// The view must already have a material; one from Stand, or from Fill without a shader, has
    /// none. Views that share a material all change together.
    /// </summary>
    static void Set(View view, params (string Name, float Value)[] values)
    {
        foreach ((string name, float value) in values) view.Material!.Values.Set(new Uniform(name), value);
    }

    static void Set(View view, string name, Color color) =>
        view.Material!.Values.Set(new Uniform(name), new Vector4(color.R, color.G, color.B, color.A));

    /// <summary>Drives the clocks of all shaders.</summary>
    sealed class Clocks : Component
    {
        static readonly Uniform[] clocks =
        [
            new("_QVWaterTime"), new("_QVEmberTime"), new("_QVWindTime"), new("_MireTime"), new("_HaloTime"),
            new("_RainPhase"), new("_MistPhase"),
        ];

        protected override void Frame()
        {
            // Setting the shared values reaches every scene without a list of their materials. All
            // clocks get the same time, three ahead of Clock.Now.
            foreach (Uniform clock in clocks) Shader.Shared.Set(clock, (float)Clock.Now + 3);
        }
    }
}
