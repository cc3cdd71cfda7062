namespace VessarkQV.Game;

/// <summary>How the views of experiments are made. Ids are compared without regard to case.</summary>
public static class ViewMechanicRegistry
{
    static readonly Dictionary<string, Func<IViewMechanic>> factories = new(StringComparer.OrdinalIgnoreCase)
    {
        ["probe_view"] = () => new ProbeViewMechanic(),
        ["b1_view"] = () => new B1View(),
        ["b4c_view"] = () => new B4CView(),
        ["b4f1_view"] = () => new B4F1View(),
        ["b4f3_view"] = () => new B4F3View(),
    };

    public static void Register(string id, Func<IViewMechanic> factory)
    {
        if (string.IsNullOrEmpty(id) || factory == null) throw new ArgumentException("view mechanic factory needs id + factory");
        factories[id] = factory;
    }

    /// <summary>A new one each time.</summary>
    public static IViewMechanic Create(string id) => factories.TryGetValue(id, out Func<IViewMechanic>? make)
        ? make()
        : throw new InvalidOperationException($"no view mechanic factory registered for '{id}'");

    /// <summary>All that an experiment asks for, in its order. They stay as long as the game.</summary>
    public static void InstallAll(ExperimentDef experiment, QVGame game)
    {
        GameContext context = new(game);
        foreach (string id in experiment.viewMechanicIds) Create(id).Install(context);
    }
}

/// <summary>Shows nothing; it only records that it was installed.</summary>
public sealed class ProbeViewMechanic : IViewMechanic
{
    public string Id => "probe_view";
    public bool Installed { get; private set; }
    public void Install(GameContext ctx) => Installed = true;
    public void Uninstall() => Installed = false;
}
