/*
 * Shows a tower as a single sprite, scaled to its ground, and swaps that sprite as time passes or
 * a perk arrives. The constructor tries the house layout before the general one. Move then takes
 * the picture from the flame or weapon clock, while Wear exchanges the clock or sprite and answers
 * whether the body alone shows the perk.
 */
namespace VessarkQV.Game;

/// <summary>A tower whose body is one picture: still, with a flame that never rests, or with a weapon that throws.</summary>
sealed class PlainTower : TowerView
{
    QVFrameAnimationClock? flame, weapon;

    public PlainTower(BoardSite site, QVTower tower) : base(site, tower)
    {
        string id = Def.id;
        flame = QVSpriteMap.CreateTowerBodyAnimation(id, null);
        weapon = QVSpriteMap.CreateTowerBodyFireAnimation(id, null);
        Body = PlaceStanding("Body", (flame ?? weapon)?.CurrentSprite ?? QVSpriteMap.TowerSprite(id));
        if (!QVSpriteMap.HasTowerArt(id)) Body.Color = QVSpriteMap.TowerColor(id);
        if (!WearRoof(null)) Stand();
    }

    public override SpriteView Body { get; }

    protected override bool Wear(string? perkId)
    {
        TowerLook look = TowerLook.Of(Def.id);
        if (look.Perks.Count == 0) return false;
        if (look.Weapon != null) return WearWeapon(perkId);
        if (look.Freezes) return WearCrystal(perkId);
        // The roof is laid anew even if the perk has no picture of its own. The plain house then
        // stays and the answer is false, so that a badge shows the perk.
        if (look.Flame == null) return WearRoof(perkId) && QVSpriteMap.HousePerkSprite(perkId) != null;
        // A golden basket does not say which perk it has: a badge does.
        WearFlame(perkId);
        return false;
    }

    protected override void Move(float battleDt)
    {
        if (flame != null)
        {
            // The clock runs on beneath the doused picture, so the flame does not start over once
            // that is gone.
            flame.Tick(battleDt);
            Body.Sprite = (Site.Sim.DousedByRain(Def) ? QVSpriteMap.DousedBodySprite(Def.id, Tower.perk?.id) : null) ?? flame.CurrentSprite;
        }
        if (weapon != null)
        {
            // A new shot starts the throw over, even halfway through. The base class clears
            // HasFired after Move, so a shot restarts it in one tick only.
            if (HasFired) weapon.Restart();
            weapon.Tick(battleDt);
            Body.Sprite = weapon.CurrentSprite;
        }
    }

    void WearFlame(string? perkId)
    {
        if (QVSpriteMap.CreateTowerBodyAnimation(Def.id, perkId) is not { } next) return;
        // It flickers on where it was.
        next.Tick((float)(flame?.ElapsedSeconds ?? 0));
        flame = next;
    }

    bool WearWeapon(string? perkId)
    {
        if (QVSpriteMap.CreateTowerBodyFireAnimation(Def.id, perkId) is not { } next) return false;
        weapon = next;
        return true;
    }

    bool WearCrystal(string? perkId)
    {
        if (QVSpriteMap.IcePerkSprite(perkId) is not { } sprite) return false;
        Body.Sprite = sprite;
        Stand();
        return true;
    }

    /// <summary>Houses are as wide as their ground. False: this is no house, or houses have no pictures.</summary>
    bool WearRoof(string? perkId)
    {
        if (!QVMath.IsYield(Def) || QVSpriteMap.HouseSprite(Tower.artVariant) is not { } house) return false;
        int side = Site.Sim.FootprintOfTower(Tower);
        Body.Sprite = QVSpriteMap.HousePerkSprite(perkId) ?? house;
        // The constructor may have tinted the body for want of tower art; a house picture must not
        // keep that tint.
        Body.Color = Color.White;
        // The scale comes from the plain house even under a perk's picture: with a side of 2 the
        // plain house is 2 wide. Place reads Body.Sprite for the height, so the sprite must be set
        // before.
        Place(QVSpriteMap.ScaleForWorldWidth(house, side), side);
        return true;
    }

    void Stand()
    {
        float scale = TowerArt.TowerBodySpriteScale(Def, Body.Sprite);
        if (QVSpriteMap.UsesFormalTowerBody(Def.id)) Place(scale, 1);
        else Body.Node.Scale = new Vector2(scale);
    }

    void Place(float scale, int side)
    {
        Body.Node.Scale = new Vector2(scale);
        Body.Node.Position = new Vector3(0, TowerArt.BottomAlignedLocalY(Body.Sprite, scale, side), 0);
    }
}
