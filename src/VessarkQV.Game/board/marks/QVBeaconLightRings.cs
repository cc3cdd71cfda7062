/*
 * Gathers a circle for each beacon with a range and has CirclesOutline turn them into one mesh.
 * Tick moves the shader's time on in each call, but rebuilds the mesh only when the circles differ
 * from those it was last built for. Without the shader it does nothing.
 */
using System.Runtime.InteropServices;
using Circle = VessarkQV.Core.QVBeaconRingGeometry.Circle;

namespace VessarkQV.Game;

/// <summary>How far the beacons shine, as one line round all of them.</summary>
sealed class QVBeaconLightRings
{
    static readonly Uniform haloTime = new("_HaloTime");

    readonly BoardSite site;
    readonly CirclesOutline outline;

    /// <summary>What shines now, and what the mesh was made for.</summary>
    readonly List<Circle> circles = [], shown = [];
    float time;

    public QVBeaconLightRings(BoardSite site)
    {
        this.site = site;
        outline = new CirclesOutline(site, "BeaconLightRings", "Shaders/VessarkQVBeaconHalo", halfWidth: 0.62f);
        if (outline.View is { } view) view.Order = BoardOrder.BeaconRings;
    }

    public void Tick(float dt)
    {
        if (outline.View is not { } view) return;
        view.Material!.Values.Set(haloTime, time += dt);
        FindCircles();
        // Both lists start empty, so nothing is built before the first beacon. When the last one
        // goes, the lists differ once more and the mesh is emptied.
        if (CollectionsMarshal.AsSpan(circles).SequenceEqual(CollectionsMarshal.AsSpan(shown))) return;
        shown.Clear();
        shown.AddRange(circles);
        outline.Build(circles);
    }

    void FindCircles()
    {
        circles.Clear();
        List<QVTower> towers = site.Sim.Towers;
        for (int i = 0; i < towers.Count; i++)
        {
            if (!QVMath.IsBeacon(site.Sim.Cfg.towers[towers[i].defIndex])) continue;
            float range = (float)site.Sim.TowerRange(i);
            // From the cell's corner to its middle. A radius of 0 would leave the outline no
            // direction outwards.
            if (range > 0) circles.Add(new Circle(towers[i].cellX + 0.5f, towers[i].cellY + 0.5f, range));
        }
    }
}
