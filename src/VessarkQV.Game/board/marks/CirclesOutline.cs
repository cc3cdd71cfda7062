using System.Runtime.InteropServices;
using Circle = VessarkQV.Core.QVBeaconRingGeometry.Circle;

namespace VessarkQV.Game;

/// <summary>
/// One band round several circles; what lies inside any of them is left out. For shaders, <c>vUv.y</c> goes from -1 on its inner side to 1
/// on the outer, and <c>vAux</c> holds the circle's middle and the way outwards.
/// </summary>
sealed class CirclesOutline
{
    /// <summary>The longest straight piece, in cells.</summary>
    const float MaxChordCells = 0.09f;

    /// <summary>Where two circles meet, their arcs end no further from each other.</summary>
    const float Meeting = 2 * QVBeaconRingGeometry.SampleCells;

    readonly BoardSite site;
    readonly float halfWidth;
    readonly Mesh mesh;
    readonly List<QVBeaconRingGeometry.Arc> arcs = [];
    readonly List<Vector3> points = [];
    readonly List<Vector2> across = [];
    readonly List<Vector4> rays = [];
    readonly List<int> triangles = [];

    /// <param name="halfWidth">Half the width of the band in world units.</param>
    public CirclesOutline(BoardSite site, string name, string shaderPath, float halfWidth)
    {
        this.site = site;
        this.halfWidth = halfWidth;
        mesh = site.Root.Own(new Mesh());
        if (Assets.Load<Shader>(shaderPath) is { } shader)
            View = new Node(name, site.Root).Add(new MeshView { Mesh = mesh, Material = site.Root.Own(new Material(shader)) });
        else Log.Error($"[{name}] {shaderPath} is missing; nothing shows how far they reach");
    }

    /// <summary>Null: its shader is missing.</summary>
    public MeshView? View { get; }

    public void Build(List<Circle> circles)
    {
        QVBeaconRingGeometry.Build(circles, arcs, continuous: true);
        points.Clear();
        across.Clear();
        rays.Clear();
        triangles.Clear();
        foreach (QVBeaconRingGeometry.Arc arc in arcs) AddArc(circles[arc.circle], arc.a0, arc.a1);
        for (int i = 0; i < arcs.Count; i++)
            if (!GoesOn(i)) AddCorner(circles, arcs[i]);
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
            if (i == 0) continue;
            AddTriangle(inner - 2, outer - 2, outer);
            AddTriangle(inner - 2, outer, inner);
        }
    }

    /// <summary>The next arc of the same circle begins where this one ends.</summary>
    bool GoesOn(int arc) =>
        arc + 1 < arcs.Count && arcs[arc + 1].circle == arcs[arc].circle && arcs[arc + 1].a0 - arcs[arc].a1 < 0.001f;

    /// <summary>Where the line goes on along another circle, the glow on its inner side would have a dark gap.</summary>
    void AddCorner(List<Circle> circles, QVBeaconRingGeometry.Arc arc)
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
                if (i > 0) AddTriangle(hub, point - 1, point);
            }
            int end = AddPoint(to, 0);
            AddTriangle(hub, end - 1, end);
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
        points.Add(rim.Place + side * halfWidth * rim.Outwards);
        across.Add(new Vector2(0, side));
        rays.Add(new Vector4(rim.Centre.X, rim.Centre.Y, rim.Outwards.X, rim.Outwards.Y));
        return points.Count - 1;
    }

    void AddTriangle(int a, int b, int c)
    {
        triangles.Add(a);
        triangles.Add(b);
        triangles.Add(c);
    }

    /// <summary>A place on a circle, in the world.</summary>
    readonly record struct Rim(Vector3 Place, Vector3 Outwards, Vector3 Centre)
    {
        public static Rim Between(Rim from, Rim to, float share) => new(
            Vector3.Lerp(from.Place, to.Place, share), Vector3.Normalize(Vector3.Lerp(from.Outwards, to.Outwards, share)), from.Centre);
    }
}
