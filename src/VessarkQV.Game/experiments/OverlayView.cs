namespace VessarkQV.Game;

/// <summary>Lays a new overlay over each battle. Farms stand on cells without a tower, so these can be selected too.</summary>
public abstract class OverlayView : IViewMechanic
{
    /// <summary>World units.</summary>
    const float Margin = 1.35f;

    QVGame? game;
    Component? overlay;

    public abstract string Id { get; }

    /// <summary>How high the strip under the board is, in units of its canvas.</summary>
    private protected abstract float StripHeight { get; }

    /// <summary>Null: the battle does not follow these rules.</summary>
    private protected abstract Component? NewOverlay(QVGame game);

    public void Install(GameContext ctx)
    {
        game = ctx.Game;
        game.GameReset += Renew;
        MakeRoom(Margin, StripHeight);
        Renew();
    }

    public void Uninstall()
    {
        if (game == null) return;
        game.GameReset -= Renew;
        MakeRoom(0, 0);
        overlay?.Destroy();
        game = null;
        overlay = null;
    }

    void Renew()
    {
        overlay?.Destroy();
        overlay = NewOverlay(game!) is { } next ? game!.Node.Add(next) : null;
    }

    void MakeRoom(float margin, float strip)
    {
        game!.ExtraBottomMargin = margin;
        game.BottomStrip = strip;
        game.AllowEmptyCellSelection = strip > 0;
        game.FitCamera();
    }
}

/// <summary>Farms that leaks burn down.</summary>
public sealed class B1View : OverlayView
{
    public override string Id => "b1_view";
    private protected override float StripHeight => B1ViewBehaviour.StripHeight;

    private protected override Component? NewOverlay(QVGame game) =>
        B1EconSim.On(game.Sim) is { } economy ? new B1ViewBehaviour(game, economy) : null;
}

/// <summary>Farms beside the road.</summary>
public abstract class B4ViewBase : OverlayView
{
    private protected override float StripHeight => B4ViewBehaviour.StripHeight;

    private protected override Component? NewOverlay(QVGame game) =>
        B4EconBase.On(game.Sim) is { } economy ? new B4ViewBehaviour(game, economy) : null;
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
