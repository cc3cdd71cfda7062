/*
 * Keeps one view for each fire patch of the battle, keyed by patch id, and passes its place and
 * strength on to the lights.
 */
namespace VessarkQV.Game;

/// <summary>Burning ground.</summary>
sealed class FirePatches(BoardSite site)
{
    readonly Mirror<int, FirePatchView> views = new(view => view.Node.Destroy());

    /// <summary>Null where it never gets dark.</summary>
    readonly FireLights? lights = QVNightSceneEffect.NightIsOn(site.Game) ? new FireLights(site) : null;

    public void Follow()
    {
        foreach (QVFirePatch patch in site.Sim.FirePatches)
        {
            FirePatchView view = views.Find(patch.id) ?? views.Add(patch.id, new FirePatchView(site, patch));
            view.Follow();
            // Only after Follow: that sets the position and strength read here.
            lights?.Add(view.Node.Position, patch.x, patch.y, view.Strength);
        }
        views.Sweep();
        lights?.Shine();
    }
}
