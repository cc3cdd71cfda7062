namespace VessarkQV.Game;

/// <summary>A small sign at a tower's body that tells of its perk.</summary>
sealed class PerkBadge
{
    /// <summary>The share of the badge that lies over the body.</summary>
    const float Overlap = 0.75f;

    readonly SpriteView view;

    PerkBadge(SpriteView view) => this.view = view;

    /// <summary>Null: there is no picture for this perk.</summary>
    /// <param name="body">Where the body is, from the tower's node.</param>
    public static PerkBadge? For(string towerId, string perkId, TowerView tower, Rect body)
    {
        QVPerkBadgePlacement place = QVPerkBadgeArt.PlacementFor(towerId, perkId);
        if (QVSpriteMap.PerkBadgeSprite(towerId, perkId) is not { } sprite || place.heightCells <= 0) return null;

        Rect picture = sprite.Bounds;
        float scale = place.heightCells / picture.Height;
        Vector2 foot = FootOf(place, scale * picture.Width, body) + new Vector2(place.nudgeX, place.nudgeY);
        SpriteView view = new() { Sprite = sprite, Order = tower.Body.Order + 1 };
        QVOcclusionOutline.MarkOccluder(view);
        new Node("PerkBadge", tower.Node)
        {
            Position = new Vector3(foot.X - scale * (picture.X + picture.Width / 2), foot.Y - scale * picture.Y, 0),
            Scale = new Vector2(scale),
        }.Add(view);
        return new PerkBadge(view);
    }

    public void Remove() => view.Node.Destroy();

    /// <summary>The middle of its lower edge.</summary>
    static Vector2 FootOf(in QVPerkBadgePlacement place, float width, in Rect body) => place.anchor switch
    {
        QVPerkAnchor.Crown => new Vector2(body.X + body.Width / 2, body.Y + body.Height - Overlap * place.heightCells),
        QVPerkAnchor.FootLeft => new Vector2(body.X + (1 - Overlap) * width, body.Y),
        _ => new Vector2(body.X + body.Width - (1 - Overlap) * width, body.Y),
    };
}
