using Basics;

// Arguments: ids of experiments, "design" for the main game. Without any, all are judged.
string[] known = ["design", "b1", "b4c", "b4f1", "b4f3"];
foreach (string what in args.Length > 0 ? args : known)
    foreach (string line in Judge(what))
        Console.WriteLine(line);

static IEnumerable<string> Judge(string what) => what switch
{
    "design" => QVGates.RunAll(QVConfig.Data, Facts()).JsonLines,
    "b1" => B1Gates.RunAll(NumbersOf(what)).JsonLines,
    "b4c" => B4Gates.RunAll(NumbersOf(what), what, () => new B4CEconSim()).JsonLines,
    "b4f1" => B4Gates.RunAll(NumbersOf(what), what, () => new B4F1EconSim()).JsonLines,
    "b4f3" => B4Gates.RunAll(NumbersOf(what), what, () => new B4F3EconSim()).JsonLines,
    _ => [$"unknown: {what}"],
};

static QVConfigData NumbersOf(string experiment)
{
    string file = ExperimentRegistry.Get(experiment).configFile;
    using StreamReader numbers = new(typeof(Program).Assembly.GetManifestResourceStream(file)!);
    return Json.Read<QVConfigData>(numbers.ReadToEnd())!;
}

// What the rules alone do not tell: whether texts speak of immunity, and that players can pause a wave.
static QVGateFacts Facts()
{
    bool immune = QVLoc.BakedEn().Values.Any(text => text.Contains("immune", StringComparison.OrdinalIgnoreCase));
    return new()
    {
        ImmuneWordFound = immune,
        ImmuneWordEvidence = immune ? "the game's English texts" : "searched the game's English texts",
        PlayerPauseFound = true,
        PauseEvidence = "the play button pauses a running wave; what is built meanwhile stands when it goes on",
    };
}
