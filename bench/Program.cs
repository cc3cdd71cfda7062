using Bench;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;

// Frames by name, everything else by the options of BenchmarkDotNet.
Dictionary<string, Action> frames = new()
{
    ["players"] = () => PlayerFrames.Run(args.ElementAtOrDefault(1) ?? ""),
    ["sprites"] = SpriteFrames.Run,
    ["board"] = BoardFrames.Run, ["swarm"] = SwarmFrames.Run,
    ["panels"] = PanelFrames.Run, ["windows"] = WindowFrames.Run,
    ["backdrop"] = BackdropFrames.Run, ["editor"] = EditorFrames.Run,
};

if (args.Length > 0 && frames.TryGetValue(args[0], out Action? run)) run();
else
{
    Console.WriteLine($"Frames: {string.Join(", ", frames.Keys)}. Functions: --filter '*'");
    // In this process: a project of its own would need our build's settings.
    ManualConfig config = DefaultConfig.Instance.WithArtifactsPath("artifacts/bench")
        .AddJob(Job.ShortRun.WithToolchain(InProcessEmitToolchain.Instance));
    BenchmarkSwitcher.FromAssembly(typeof(SpriteFrames).Assembly).Run(args, config);
}
