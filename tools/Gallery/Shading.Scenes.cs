/*
 * Builds the scenes of ground, mud, rings and plants. Show hands each builder a node whose origin
 * is the lower left corner of its scene and which already holds a backdrop. Shore and Scorched lay
 * tiles, while Mire and Ring first compute vertex lists, then take a view with an empty mesh from
 * Span and fill it. Time does not enter here: Clocks sets the running uniforms for all shaders.
 */
namespace Gallery;

static partial class Shading
{
    static void Shore(Node scene)
    {
        string[] island = ["....", ".##.", ".###", "...."];
        dirt.Lay(scene, -19, island);
        dirt.Lay(scene, -11, island, "Materials/QVShoreline");
        grass.Lay(scene, -14, ["....", "....", ".##.", "...."]);
    }

    static void Scorched(Node scene)
    {
        string[] cells = ["....", ".##.", ".##.", "...."];
        burnt.Lay(scene, -13, cells, "Materials/QVScorchedGround");
        TileMap embers = new Node("embers", scene).Add(new TileMap
        {
            Order = -12,
            Material = Assets.Load<Material>("Materials/QVScorchedEmbers"),
            Anchor = new Vector2(0.5f, 0),
        });
        // Walks the block of four marked cells: i = 0 to 3 gives (1, 1), (2, 1), (1, 2), (2, 2).
        // Embers and burnt cells must be changed together.
        for (int i = 0; i < 4; i++)
        {
            embers[1 + i % 2, 1 + i / 2] = new Tile(Sprites.White, Color.White);
            embers.Tint(1 + i % 2, 1 + i / 2, new Color(Dice.Range(0, 1), Dice.Range(0.76f, 1), Dice.Range(0, 1)));
        }
    }

    static void Mire(Node scene)
    {
        List<Vector3> points = [];
        List<Vector2> uv = [];
        List<Vector4> corners = [];
        List<int> triangles = [];
        bool Mud(int x, int y) => (x, y) is (1, 1) or (2, 1) or (1, 2);
        for (int y = 1; y < 4; y++)
            for (int x = 1; x < 4; x++)
            {
                int first = points.Count;
                // Each quad is centred on a point where four cells meet, not on a cell. The vector
                // tells which of them are mud, in the order upper left, upper right, lower left,
                // lower right. At (2, 2) it is (1, 0, 1, 1), as only cell (2, 2) is dry.
                Vector4 here = new(Mud(x - 1, y) ? 1 : 0, Mud(x, y) ? 1 : 0, Mud(x - 1, y - 1) ? 1 : 0, Mud(x, y - 1) ? 1 : 0);
                for (int k = 0; k < 4; k++)
                {
                    points.Add(new Vector3(x - 0.5f + k % 2, y + 0.5f - k / 2, 0));
                    uv.Add(new Vector2(k % 2, k / 2));
                    // All four vertices get the same vector, so it stays constant across the quad
                    // instead of being blended.
                    corners.Add(here);
                }
                triangles.AddRange([first, first + 1, first + 2, first + 2, first + 1, first + 3]);
            }
        MeshView mud = Span(scene, -3, "Shaders/VessarkQVMire");
        mud.Mesh!.Set(Of(points), Of(uv), Of(corners), [], Of(triangles));

        // A part of it once more, as a picture.
        Texture portrait = new(128, 128);
        // Needs the filled mesh, so it comes after Set. The blend is changed on a second material,
        // which leaves the view in the scene as it is.
        portrait.Draw(new Rect(1.8f, 0.8f, 1.4f, 1.4f), mud.Mesh, new Material(mud.Material!) { Blend = Blend.Replace });
        Stand(scene, new Sprite(portrait, new Rect(0, 0, 128, 128), new Vector2(0.5f, 0), perUnit: 128), 3.3f, 2.5f);
    }

    static void Rings(Node scene)
    {
        Vector2 middle = new Vector2(Width, Height) / 2;
        Stand(scene, Sprites.Tower, middle.X, middle.Y - 0.3f);
        Ring(scene, middle, 1.1f, 0.62f, "Shaders/VessarkQVBeaconHalo");
        Set(Ring(scene, middle, 0.6f, 0.3f, "Shaders/VessarkQVDrumBeat"), "_BeatColor", Color.Parse("#4d1a80"));
    }

    /// <summary>
    /// Makes a closed band of 81 vertex pairs, inner then outer. The last pair lies on the first,
    /// so that the band has no gap. With radius 1.1 and half width 0.62 it reaches from 0.48 to
    /// 1.72 around the middle.
    /// </summary>
    static MeshView Ring(Node scene, Vector2 middle, float radius, float halfWidth, string shader)
    {
        const int pieces = 80;
        List<Vector3> points = [];
        List<Vector2> uv = [];
        List<Vector4> outward = [];
        List<int> triangles = [];
        for (int i = 0; i <= pieces; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / pieces);
            for (int side = -1; side <= 1; side += 2)
            {
                points.Add(new Vector3(middle + new Vector2(cos, sin) * (radius + halfWidth * side), 0));
                // Runs from -1 on the inner edge to 1 on the outer one, so 0 marks the radius
                // itself.
                uv.Add(new Vector2(0, side));
                outward.Add(new Vector4(middle, cos, sin));
            }
            // The last pair only ends a piece. Starting one there would ask for vertex 163, while
            // the highest is 161.
            if (i < pieces) triangles.AddRange([2 * i, 2 * i + 1, 2 * i + 3, 2 * i, 2 * i + 3, 2 * i + 2]);
        }
        MeshView ring = Span(scene, 100, shader);
        ring.Mesh!.Set(Of(points), Of(uv), Of(outward), [], Of(triangles));
        return ring;
    }

    static readonly (string Name, float Value)[] sway =
    [
        ("_SwayBendRad", 0.3f), ("_SwayHz", 0.2f), ("_SwayBase", 0.2f), ("_SwayBend", 1.2f), ("_SwayFlutter", 0.15f), ("_SwayArch", 1.6f),
    ];

    static void Plants(Node scene)
    {
        Sprite tree = Sprites.Tree;
        tree.Shape = SpriteShape.Strips(9);
        Shader.Shared.Set(new Uniform("_QVWindField"), new Vector4(0.94f, -0.34f, 0.3125f, 0.656f));
        Shader.Shared.Set(new Uniform("_QVWindGust"), new Vector4(0.1f, 0.55f, 0.35f, 1.25f));
        for (int i = 0; i < 6; i++)
        {
            // Three columns and two rows by whole-number division: i = 4 stands at x = 1.9, y =
            // 0.3.
            SpriteView plant = Stand(scene, tree, 0.7f + i % 3 * 1.2f, 1.9f - i / 3 * 1.6f);
            plant.Material = Assets.Load<Material>("Materials/QVVegetationSway");
            // What differs between plants travels here, since the material values are the same for
            // all six.
            plant.Extra = new Vector4(i, 1, tree.Bounds.Y, tree.Bounds.Height);
            Set(plant, sway);
        }
    }

    static MeshView Span(Node scene, int order, string shader) => new Node("mesh", scene).Add(new MeshView
    {
        Mesh = scene.Own(new Mesh()),
        Order = order,
        Material = new Material(Assets.Load<Shader>(shader)!),
    });

    /// <summary>
    /// The span looks straight into the list's storage, so a list must be complete before it is
    /// passed and must not grow while the span is in use.
    /// </summary>
    static ReadOnlySpan<T> Of<T>(List<T> list) => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(list);
}
