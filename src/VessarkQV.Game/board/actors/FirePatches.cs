namespace VessarkQV.Game;

/// <summary>Burning ground.</summary>
sealed class FirePatches(BoardSite site)
{
    readonly Mirror<int, FirePatchView> views = new(view => view.Node.Destroy());

    public void Follow()
    {
        foreach (QVFirePatch patch in site.Sim.FirePatches)
            (views.Find(patch.id) ?? views.Add(patch.id, new FirePatchView(site, patch))).Follow();
        views.Sweep();
    }
}
