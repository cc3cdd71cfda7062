namespace VessarkQV.Game;

/// <summary>A pulsing square over the goal, as long as a press there would move it.</summary>
sealed class GoalHandle(QVGame game, Toolbox tools) : Thing
{
    /// <summary>In cells; the goal covers three by three.</summary>
    const float Side = 2.88f;
    const int Order = 102;

    readonly SpriteView square = new Node("MapEditorGoalHandle").Add(new SpriteView { Sprite = QVSpriteMap.Solid, Order = Order });

    public void Follow()
    {
        int x = -1, y = -1;
        square.Node.Active = tools.Held == null && game.Sim.IsFlowNav && game.Sim.TryGetGoalCell(out x, out y);
        if (!square.Node.Active) return;
        square.Color = new Color(1, 0.86f, 0.24f, 0.34f + 0.16f * (float)Math.Sin(4 * Clock.Now));
        square.Node.Position = game.WorldFromCellCenter(x, y);
        square.Node.Scale = QVSpriteMap.ScaleForWorldSize(square.Sprite, Side, Side * (float)game.CellRatio);
    }

    public override void Destroy()
    {
        base.Destroy();
        square.Node.Destroy();
    }
}
