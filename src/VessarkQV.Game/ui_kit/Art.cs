namespace VessarkQV.Game;

/// <summary>Pictures that the HUD cannot do without. Those of the campaign's pages are optional: see <see cref="QVCampaignArt"/>.</summary>
static class Art
{
    const string FormalUiArtRoot = "VessarkQVArt/UI/", SemanticArtRoot = "AIGenAssets/VessarkQV/SemanticModel/";

    /// <summary>Nearly everything that the HUD shows.</summary>
    public static Sprite Ui(string name) => Need(FormalUiArtRoot + name, "authored UI");

    public static Sprite Semantic(string name) => Need(SemanticArtRoot + name, "semantic model");

    /// <summary>How a tower looks on its card, in the player's hand and in texts about it.</summary>
    public static Sprite Tower(string id) =>
        QVSpriteMap.TowerPortraitSprite(id) ?? throw new InvalidOperationException("Missing VessarkQV tower model asset: " + id);

    /// <param name="kind">What the picture is for, for the message.</param>
    public static Sprite Need(string path, string kind) =>
        Assets.Load<Sprite>(path) ?? throw new InvalidOperationException($"Missing VessarkQV {kind} asset: {path}");
}
