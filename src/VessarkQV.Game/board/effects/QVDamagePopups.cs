namespace VessarkQV.Game;

/// <summary>Numbers that jump out of enemies when they are hit.</summary>
sealed class QVDamagePopups
{
    const string MaterialResourcePath = "Fonts/QVDamageNumber";

    readonly BoardSite site;
    readonly ShortLives<DamageNumber> numbers;

    /// <summary>Each flies to another side than the last.</summary>
    int arcSeq;

    /// <param name="font">Null: the usual one.</param>
    public QVDamagePopups(BoardSite site, Font? font)
    {
        this.site = site;
        Material? material = Assets.Need<Material>(MaterialResourcePath);
        numbers = new(() => new DamageNumber(site, font, material));
    }

    /// <param name="landOffsetY">How far the ground is below the place.</param>
    public void Spawn(Vector3 place, double amount, bool killed, bool crit, float landOffsetY)
    {
        QVDamagePopupParams settings = site.Sim.Cfg.damagePopups;
        if (!settings.enabled) return;
        double size = settings.size * QVMath.PopupSizeMult(settings, amount);
        if (killed) size *= Math.Max(settings.killSizeMult, 1);
        if (crit) size *= Math.Max(settings.critSizeMult, 1);

        DamageNumber number = numbers.Begin((float)Math.Max(settings.lifetime, 0.01), Math.Max(settings.maxAlive, 1));
        number.Write(amount, crit, (float)size, (float)settings.outlineWidth);
        number.Throw(place, settings, QVMath.PopupArcDirection(arcSeq++), landOffsetY);
    }

    public void PrepareNext() => numbers.PrepareNext(site.Sim.Cfg.damagePopups is { enabled: true } settings ? settings.maxAlive : 0);

    public void Tick(float dt) => numbers.Tick(dt);
}
