namespace VessarkQV.Game;

/// <summary>Trees, bushes and crops, swaying in the wind.</summary>
sealed class Vegetation
{
    public Vegetation(BoardSite site) { }

    public void Rebuild() { }

    /// <summary>See <see cref="BoardSite.Built"/>.</summary>
    public void HideUnderTowers() { }
}
