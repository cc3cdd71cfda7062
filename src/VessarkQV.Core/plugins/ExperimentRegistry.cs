/*
 * Keeps two tables for the life of the process: experiment definitions, and factories for the
 * rules those definitions name. The static constructor fills both before first use, and later
 * registrations add entries or replace them. A caller picks a definition with Get and hands it to
 * CreateSimMechanics, which looks up each rule id and runs its factory. Rule names are resolved
 * only then, so a definition may be registered before its factory.
 */
namespace VessarkQV.Core;

/// <summary>All experiments by id, and how their rules are made. Ids are compared without regard to case.</summary>
public static class ExperimentRegistry
{
    /// <summary>The game as it is, without an experiment.</summary>
    public const string BaselineId = "baseline";
    public const string ProbeId = "probe";

    static readonly Dictionary<string, ExperimentDef> defs = new(StringComparer.OrdinalIgnoreCase);
    static readonly Dictionary<string, Func<ISimMechanic>> simFactories = new(StringComparer.OrdinalIgnoreCase);

    static ExperimentRegistry()
    {
        Add(BaselineId, "VessarkQV baseline", "numbers_qv.json", "strings_qv");
        Add(ProbeId, "seam probe", "numbers_qv.json", "strings_qv", ProbeSimMechanic.MechId);
        // The last argument must match a factory id registered below, or creating the rules
        // throws. Here "b1" gets the rule "b1_econ" and the view "b1_view".
        Add("b1", "B1 farm economy", "numbers_b1.json", "strings_b1", "b1_econ");
        Add("b4c", "B4-C roadside-raid", "numbers_b4c.json", "strings_b4", "b4c_econ");
        Add("b4f1", "B4-F1 supply-line", "numbers_b4f1.json", "strings_b4", "b4f1_econ");
        Add("b4f3", "B4-F3 harvest-window", "numbers_b4f3.json", "strings_b4", "b4f3_econ");

        RegisterSimMechanic(ProbeSimMechanic.MechId, () => new ProbeSimMechanic());
        RegisterSimMechanic("b1_econ", () => new B1EconSim());
        RegisterSimMechanic("b4c_econ", () => new B4CEconSim());
        RegisterSimMechanic("b4f1_econ", () => new B4F1EconSim());
        RegisterSimMechanic("b4f3_econ", () => new B4F3EconSim());
    }

    public static IReadOnlyCollection<string> Ids => defs.Keys;

    /// <summary>
    /// The null test comes first because ContainsKey throws on a null key.
    /// </summary>
    public static bool Has(string? expid) => !string.IsNullOrEmpty(expid) && defs.ContainsKey(expid);

    /// <summary>The baseline for an unknown id.</summary>
    public static ExperimentDef Get(string? expid) => defs[Has(expid) ? expid! : BaselineId];

    /// <summary>New rules for a new battle.</summary>
    public static List<ISimMechanic> CreateSimMechanics(ExperimentDef? def)
    {
        List<ISimMechanic> mechanics = [];
        // The list keeps the order of the ids, and a null definition gives an empty one. An id
        // without a factory throws, so a battle never starts with half its rules.
        foreach (string id in def?.simMechanicIds ?? [])
            mechanics.Add(simFactories.TryGetValue(id, out Func<ISimMechanic>? make)
                ? make()
                : throw new InvalidOperationException($"no sim mechanic factory registered for '{id}'"));
        return mechanics;
    }

    public static void Register(ExperimentDef def)
    {
        if (string.IsNullOrEmpty(def?.id)) throw new ArgumentException("experiment def needs an id");
        // An id already present is replaced, whatever its case: "B1" takes the place of "b1".
        // Replacing the baseline also changes what Get returns for unknown ids.
        defs[def.id] = def;
    }

    public static void RegisterSimMechanic(string id, Func<ISimMechanic> factory)
    {
        if (string.IsNullOrEmpty(id) || factory == null) throw new ArgumentException("sim mechanic factory needs id + factory");
        simFactories[id] = factory;
    }

    /// <summary>Each experiment with rules has one view, named after it.</summary>
    static void Add(string id, string displayName, string configFile, string stringsPrefix, string? mechanicId = null) => Register(new()
    {
        id = id,
        displayName = displayName,
        configFile = configFile,
        stringsPrefix = stringsPrefix,
        simMechanicIds = mechanicId == null ? [] : [mechanicId],
        viewMechanicIds = mechanicId == null ? [] : [id + "_view"],
    });
}
