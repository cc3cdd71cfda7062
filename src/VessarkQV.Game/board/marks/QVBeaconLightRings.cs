using System.Runtime.InteropServices;
using Circle = VessarkQV.Core.QVBeaconRingGeometry.Circle;

namespace VessarkQV.Game;

/// <summary>How far the beacons shine, as one line round all of them.</summary>
sealed class QVBeaconLightRings
{
    const string ShaderPath = "Shaders/VessarkQVBeaconHalo";

    /// <summary>Half the width of the glowing band in world units, and the longest straight piece of it in cells.</summary>
    const float HalfWidth = 0.62f, MaxChordCells = 0.09f;

    /// <summary>Where two circles meet, their arcs end no further from each other.</summary>
    const float Meeting = 2 * QVBeaconRingGeometry.SampleCells;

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
        for (int i = 0; i < arcs.Count; i++)
            if (!GoesOn(i)) AddCorner(arcs[i]);
        mesh.Set(CollectionsMarshal.AsSpan(points), CollectionsMarshal.AsSpan(across), CollectionsMarshal.AsSpan(rays),
            [], CollectionsMarshal.AsSpan(triangles));
    }

    void AddArc(Circle circle, float from, float to)
    {
        int pieces = Math.Max(1, (int)MathF.Ceiling((to - from) * circle.r / MaxChordCells));
        for (int i = 0; i <= pieces; i++)
        {
            Rim rim = RimAt(circle, float.Lerp(from, to, (float)i / pieces));
            int inner = AddPoint(rim, -1), outer = AddPoint(rim, 1);
            if (i > 0) triangles.AddRange([inner - 2, outer - 2, outer, inner - 2, outer, inner]);
        }
    }

    /// <summary>The next arc of the same circle begins where this one ends.</summary>
    bool GoesOn(int arc) =>
        arc + 1 < arcs.Count && arcs[arc + 1].circle == arcs[arc].circle && arcs[arc + 1].a0 - arcs[arc].a1 < 0.001f;

    /// <summary>Where the line goes on along another circle, the glow on its inner side would have a dark gap.</summary>
    void AddCorner(QVBeaconRingGeometry.Arc arc)
    {
        const int pieces = 12;
        Rim from = RimAt(circles[arc.circle], arc.a1);
        foreach (QVBeaconRingGeometry.Arc next in arcs)
        {
            Rim to = RimAt(circles[next.circle], next.a0);
            if (next.circle == arc.circle || Vector3.Distance(from.Place, to.Place) > Meeting) continue;
            int hub = AddPoint(from, 0);
            for (int i = 0; i <= pieces; i++)
            {
                int point = AddPoint(Rim.Between(from, to, (float)i / pieces), -1);
                if (i > 0) triangles.AddRange([hub, point - 1, point]);
            }
            int end = AddPoint(to, 0);
            triangles.AddRange([hub, end - 1, end]);
            return;
        }
    }

    /// <summary>It is round in cells, which may be higher than they are wide.</summary>
    Rim RimAt(Circle circle, float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        Vector3 centre = site.Game.WorldFromGrid(circle.cx, circle.cy);
        Vector3 place = site.Game.WorldFromGrid(circle.cx + circle.r * cos, circle.cy + circle.r * sin);
        return new Rim(place, Vector3.Normalize(place - centre), centre);
    }

    /// <param name="side">-1 on the inner side of the band, 0 on the line, 1 on the outer side.</param>
    int AddPoint(Rim rim, float side)
    {
        points.Add(rim.Place + side * HalfWidth * rim.Outwards);
        across.Add(new Vector2(0, side));
        rays.Add(new Vector4(rim.Centre.X, rim.Centre.Y, rim.Outwards.X, rim.Outwards.Y));
        return points.Count - 1;
    }

    /// <summary>A place on a circle, in the world.</summary>
    readonly record struct Rim(Vector3 Place, Vector3 Outwards, Vector3 Centre)
    {
        public static Rim Between(Rim from, Rim to, float share) => new(
            Vector3.Lerp(from.Place, to.Place, share), Vector3.Normalize(Vector3.Lerp(from.Outwards, to.Outwards, share)), from.Centre);
    }
}
