namespace VessarkQV.Game;

/// <summary>Lays an overlay over the battle, and a new one over each that follows. Farms stand on cells without a tower, so those can be selected.</summary>
public abstract class OverlayView : IViewMechanic
{
    QVGame? game;
    Component? overlay;

    public abstract string Id { get; }

    /// <summary>World units under the board where the strip lies.</summary>
    private protected virtual float StripRoom => 1.35f;

    /// <summary>Null: the battle does not follow these rules.</summary>
    private protected abstract Component? NewOverlay(QVGame game);

    public void Install(GameContext ctx)
    {
        game = ctx.Game;
        game.GameReset += Renew;
        MakeRoom(StripRoom);
        Renew();
    }

    public void Uninstall()
    {
        if (game == null) return;
        game.GameReset -= Renew;
        MakeRoom(0);
        overlay?.Destroy();
        (game, overlay) = (null, null);
    }

    void Renew()
    {
        overlay?.Destroy();
        overlay = NewOverlay(game!) is { } next ? game!.Node.Add(next) : null;
    }

    void MakeRoom(float units)
    {
        (game!.ExtraBottomMargin, game.AllowEmptyCellSelection) = (units, units > 0);
        game.FitCamera();
    }
}

/// <summary>Farms that leaks burn down.</summary>
public sealed class B1View : OverlayView
{
    public override string Id => "b1_view";
    private protected override Component? NewOverlay(QVGame game) => B1EconSim.On(game.Sim) is { } economy ? new B1ViewBehaviour(game, economy) : null;
}

/// <summary>Farms beside the road.</summary>
public abstract class B4ViewBase : OverlayView
{
    /// <summary>Two buttons need a higher strip.</summary>
    private protected override float StripRoom => 1.9f;

    private protected override Component? NewOverlay(QVGame game) => B4EconBase.On(game.Sim) is { } economy ? new B4ViewBehaviour(game, economy) : null;
}

public sealed class B4CView : B4ViewBase
{
    public override string Id => "b4c_view";
}

public sealed class B4F1View : B4ViewBase
{
    public override string Id => "b4f1_view";
}

public sealed class B4F3View : B4ViewBase
{
    public override string Id => "b4f3_view";
}
