using System.Runtime.InteropServices;
using Circle = VessarkQV.Core.QVBeaconRingGeometry.Circle;

namespace VessarkQV.Game;

/// <summary>How far the beacons shine, as one line round all of them.</summary>
sealed class QVBeaconLightRings
{
    const string ShaderPath = "Shaders/VessarkQVBeaconHalo";

    /// <summary>Half the width of the glowing band in world units, and the longest straight piece of it in cells.</summary>
    const float HalfWidth = 0.62f, MaxChordCells = 0.09f;

    static readonly Uniform haloTime = new("_HaloTime");

    readonly BoardSite site;
    readonly MeshView? view;

    /// <summary>What shines now, and what the mesh was made for.</summary>
    readonly List<Circle> circles = [], shown = [];

    readonly List<QVBeaconRingGeometry.Arc> arcs = [];
    readonly List<Vector3> points = [];

    /// <summary>-1 on the inner side of the band, 1 on the outer.</summary>
    readonly List<Vector2> across = [];

    /// <summary>For the shader: the circle's middle, and the way outwards.</summary>
    readonly List<Vector4> rays = [];
    readonly List<int> triangles = [];
    float time;

    public QVBeaconLightRings(BoardSite site)
    {
        this.site = site;
        if (Assets.Load<Shader>(ShaderPath) is { } shader)
            view = new Node("BeaconLightRings", site.Root).Add(new MeshView
            {
                Mesh = site.Root.Own(new Mesh()),
                Material = site.Root.Own(new Material(shader)),
                Order = BoardOrder.BeaconRings,
            });
        else Log.Error($"[QVBeaconLightRings] {ShaderPath} is missing; beacons have no ring");
    }

    public void Tick(float dt)
    {
        if (view == null) return;
        view.Material!.Values.Set(haloTime, time += dt);
        FindCircles();
        if (CollectionsMarshal.AsSpan(circles).SequenceEqual(CollectionsMarshal.AsSpan(shown))) return;
        shown.Clear();
        shown.AddRange(circles);
        Build(view.Mesh!);
    }

    void FindCircles()
    {
        circles.Clear();
        List<QVTower> towers = site.Sim.Towers;
        for (int i = 0; i < towers.Count; i++)
        {
            if (!QVMath.IsBeacon(site.Sim.Cfg.towers[towers[i].defIndex])) continue;
            float range = (float)site.Sim.TowerRange(i);
            if (range > 0) circles.Add(new Circle(towers[i].cellX + 0.5f, towers[i].cellY + 0.5f, range));
        }
    }

    void Build(Mesh mesh)
    {
        QVBeaconRingGeometry.Build(circles, arcs, continuous: true);
        points.Clear();
        across.Clear();
        rays.Clear();
        triangles.Clear();
        foreach (QVBeaconRingGeometry.Arc arc in arcs) AddArc(circles[arc.circle], arc.a0, arc.a1);
        mesh.Set(CollectionsMarshal.AsSpan(points), CollectionsMarshal.AsSpan(across), CollectionsMarshal.AsSpan(rays),
            [], CollectionsMarshal.AsSpan(triangles));
    }

    void AddArc(Circle circle, float from, float to)
    {
        int pieces = Math.Max(1, (int)MathF.Ceiling((to - from) * circle.r / MaxChordCells));
        for (int i = 0; i <= pieces; i++)
        {
            int last = points.Count;
            AddEdge(circle, float.Lerp(from, to, (float)i / pieces));
            if (i > 0) triangles.AddRange([last - 2, last - 1, last + 1, last - 2, last + 1, last]);
        }
    }

    /// <summary>Two points, inside and outside the circle. It is round in cells, which may be higher than they are wide.</summary>
    void AddEdge(Circle circle, float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        Vector3 centre = site.Game.WorldFromGrid(circle.cx, circle.cy);
        Vector3 rim = site.Game.WorldFromGrid(circle.cx + circle.r * cos, circle.cy + circle.r * sin);
        Vector3 outwards = Vector3.Normalize(rim - centre);
        for (int side = -1; side <= 1; side += 2)
        {
            points.Add(rim + side * HalfWidth * outwards);
            across.Add(new Vector2(0, side));
            rays.Add(new Vector4(centre.X, centre.Y, outwards.X, outwards.Y));
        }
    }
}
