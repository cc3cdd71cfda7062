/*
 * Follows an experiment from the address to the battle, one link to a test. GetParam reads the id
 * out of the address, the registry turns it into a definition with its files and rules,
 * CreateSimMechanics makes the rules, and AttachMechanic lets a battle ask them.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Which experiment an address asks for, and how its rules join a battle.</summary>
public sealed class ExperimentTests
{
    /// <summary>
    /// Only what stands between the first '?' and the '#' counts. The name is compared without
    /// regard to case, the first match wins, and the value comes back as written: nothing is
    /// decoded, and a second '=' belongs to it. A name without a value gives an empty text, a
    /// missing name gives null.
    /// </summary>
    [TestCase("", null)]
    [TestCase("http://qv.example/?", null)]
    [TestCase("http://qv.example/exp=b1", null)]
    [TestCase("?exp=b1#exp=probe", "b1")]
    [TestCase("?a=1#?exp=probe", null)]
    [TestCase("?a=1&&exp=", "")]
    [TestCase("?EXP=B1", "B1")]
    [TestCase("?dev&exp", "")]
    [TestCase("?exp=zh%2DCN+a=b", "zh%2DCN+a=b")]
    [TestCase("?exp=b1&exp=b4c", "b1")]
    public void An_address_names_the_experiment(string url, string? value) =>
        Assert.That(QVUrl.GetParam(url, "exp"), Is.EqualTo(value));

    /// <summary>
    /// Both null and "qv" lead to the baseline, and case does not matter. The b4 experiments share
    /// their texts but have numbers of their own.
    /// </summary>
    [TestCase(null, "baseline", "numbers_qv.json", "strings_qv", "")]
    [TestCase("qv", "baseline", "numbers_qv.json", "strings_qv", "")]
    [TestCase("PROBE", "probe", "numbers_qv.json", "strings_qv", "probe/probe_view")]
    [TestCase("b1", "b1", "numbers_b1.json", "strings_b1", "b1_econ/b1_view")]
    [TestCase("b4c", "b4c", "numbers_b4c.json", "strings_b4", "b4c_econ/b4c_view")]
    [TestCase("b4f1", "b4f1", "numbers_b4f1.json", "strings_b4", "b4f1_econ/b4f1_view")]
    [TestCase("b4f3", "b4f3", "numbers_b4f3.json", "strings_b4", "b4f3_econ/b4f3_view")]
    public void An_experiment_names_its_files_and_rules(string? asked, string id, string numbers, string texts, string mechanics)
    {
        ExperimentDef def = ExperimentRegistry.Get(asked);
        Assert.That((def.id, def.configFile, def.stringsPrefix), Is.EqualTo((id, numbers, texts)));
        Assert.That(string.Join('/', [.. def.simMechanicIds, .. def.viewMechanicIds]), Is.EqualTo(mechanics));
        Assert.That(ExperimentRegistry.CreateSimMechanics(def).Select(mechanic => mechanic.Id), Is.EqualTo(def.simMechanicIds));
    }

    [Test]
    public void Rules_that_nobody_can_make_are_refused()
    {
        // The first rule can be made and the second cannot: the whole call fails instead of
        // returning half of the rules.
        ExperimentDef def = new() { simMechanicIds = ["probe", "tides"] };
        Assert.That(() => ExperimentRegistry.CreateSimMechanics(def),
            Throws.InvalidOperationException.With.Message.EqualTo("no sim mechanic factory registered for 'tides'"));
        Assert.That(() => ExperimentRegistry.Register(new()), Throws.ArgumentException.With.Message.EqualTo("experiment def needs an id"));
    }

    [Test]
    public void A_battle_asks_the_probe()
    {
        QVSim sim = new(Drawn.Path(6, 14, 5, 0, 0, 0));
        ProbeSimMechanic probe = new();
        sim.AttachMechanic(probe);
        sim.AttachMechanic(new ProbeSimMechanic());
        // The probe forbids cell (0, 13), so the tower below goes to (1, 13). This question and
        // the one inside Build make the two CellChecks, while only the finished purchase counts as
        // a commit.
        Assert.That(sim.BuildRefusal(0, 0, 13), Is.EqualTo(QVBuildBlock.Mechanic));
        Assert.That(sim.Build(0, 1, 13), Is.True);
        Assert.That(sim.Gold, Is.EqualTo(1000 - 100 - 2), "each probe takes one more");
        Assert.That((probe.Commits, probe.CellChecks), Is.EqualTo((1, 2)));

        ProbeSimMechanic copy = (ProbeSimMechanic)probe.CloneForForecast();
        // The copy takes over the commits and the forbidden row, and both sides count the cloning.
        Assert.That((copy.Commits, copy.Clones, probe.Clones, copy.VetoY), Is.EqualTo((1, 1, 1, 13)));
    }
}
