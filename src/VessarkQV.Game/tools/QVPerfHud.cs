/*
 * Records the frame time and the managed memory in two rings on each frame, even while the panel
 * is closed, so that opening it shows a history at once. DrawGui handles the button and, only when
 * drawing, calls DrawPanel, which places texts and charts at fixed heights. NiceCeil picks the top
 * of each chart's axis, and DrawChart scales the bars to it.
 */
namespace VessarkQV.Game;

/// <summary>Frame times and memory of the last two seconds, in the corner of the screen.</summary>
sealed class QVPerfHud : Component
{
    /// <summary>
    /// Counts frames, not time: two seconds at 60 fps, but four at 30.
    /// </summary>
    const int Samples = 120;
    const float FrameBudgetMs = 1000 / 60f, WarnMs = FrameBudgetMs * 1.15f, LeastCpuAxisMs = 33.4f, LeastMemAxisMb = 64, MiB = 1 << 20;
    const float PanelW = 320, PanelH = 252, ChartH = 58;

    static readonly Color
        cpuBar = new(0.42f, 0.82f, 1, 0.95f), slowBar = new(1, 0.45f, 0.35f, 0.95f), memBar = new(0.68f, 0.9f, 0.45f, 0.95f);
    static readonly GuiText
        body = new(11), small = new(9, Color.White with { A = 0.78f }), smallRight = small with { Align = Align.UpperRight };

    readonly QVPerfRing frameMs = new(Samples), memMb = new(Samples);
    bool open;

    protected override void Frame()
    {
        frameMs.Push(Clock.Delta * 1000);
        // False means no collection is forced, which would itself cost frame time; garbage not yet
        // collected is therefore included.
        memMb.Push(GC.GetTotalMemory(false) / MiB);
    }

    /// <summary>The next of 1, 2, 5, 10, 20 … that is not below the value, and at least the floor.</summary>
    public static float NiceCeil(float value, float floor)
    {
        // The logarithm needs a positive value, and DrawChart divides by the result, so it must
        // not be zero.
        if (value <= 0) return floor > 0 ? floor : 1;
        float power = MathF.Pow(10, MathF.Floor(MathF.Log10(value))), digits = value / power;
        // 37 is 3.7 times 10 and gives 50; 12 gives 20, which a floor of 33.4 then raises to 33.4.
        float nice = power * (digits <= 1 ? 1 : digits <= 2 ? 2 : digits <= 5 ? 5 : 10);
        return Math.Max(nice, floor);
    }

    protected override void DrawGui()
    {
        Gui.Scale = Math.Max(1, Screen.Width / 640f);
        float screen = Screen.Width / Gui.Scale;
        if (Gui.Button(new Rect(screen - 60, 8, 52, 26), open ? "PERF-" : "PERF+")) open = !open;
        if (open && Gui.Drawing) DrawPanel(Math.Min(PanelW, screen - 16), screen);
    }

    void DrawPanel(float width, float screen)
    {
        float left = screen - width - 8, x = left + 8;
        Gui.Fill(new Rect(left, 38, width, PanelH), Color.Black with { A = 0.62f });
        void Line(float y, string text, GuiText look) => Gui.Label(new Rect(x, y, width - 16, 19), text, look);

        float last = frameMs.Newest, average = frameMs.Avg;
        Line(46, $"<b>PERF</b>  {Fps(last):0} fps  (avg {Fps(average):0})", body);
        Line(65, $"CPU {last:0.0} ms  avg {average:0.0}  peak {frameMs.Max:0.0}", body);
        Line(84, $"load {average / FrameBudgetMs * 100:0}% of a 60fps frame budget", small);
        // The 90th percentile keeps a few long frames from flattening the rest; their bars are cut
        // at the top. Memory uses its maximum, so no bar is cut.
        float cpuAxis = NiceCeil(frameMs.Percentile(0.9f), LeastCpuAxisMs), memAxis = NiceCeil(memMb.Max, LeastMemAxisMb);
        DrawChart(frameMs, new Rect(x, 99, width - 16, ChartH), cpuAxis, cpuBar, FrameBudgetMs);
        Line(100, $"{cpuAxis:0.#} ms", smallRight);
        Line(141, "line = 16.7 ms", small);

        Line(162, $"MEM managed {memMb.Newest:0.0} MB", body);
        Line(181, $"gc {GC.CollectionCount(0)}", small);
        DrawChart(memMb, new Rect(x, 196, width - 16, ChartH), memAxis, memBar, gridAt: 0);
        Line(197, $"{memAxis:0} MB", smallRight);
        Line(257, $"{Samples} frames", small);
    }

    static float Fps(float ms) => ms > 0.0001f ? 1000 / ms : 0;

    /// <summary>The newest sample stands at the right edge.</summary>
    static void DrawChart(QVPerfRing ring, Rect at, float max, Color fill, float gridAt)
    {
        Gui.Fill(at, Color.White with { A = 0.1f });
        if (gridAt > 0 && gridAt < max)
            Gui.Fill(new Rect(at.X, at.Bottom - at.Height * gridAt / max, at.Width, 1), Color.White with { A = 0.28f });
        float width = Math.Max(1, at.Width / ring.Capacity);
        for (int i = 0; i < ring.Count; i++)
        {
            float height = Math.Max(1, at.Height * Math.Clamp(ring[i] / max, 0, 1));
            // A grid value of 0 also turns the warning colour off. Without that test, memory above
            // 19.2 MB would be drawn as slow frames.
            Color color = gridAt > 0 && ring[i] >= WarnMs ? slowBar : fill;
            // A ring that is not full leaves its gap on the left: with 30 of 120 samples the bars
            // fill places 90 to 119.
            Gui.Fill(new Rect(at.X + width * (i + ring.Capacity - ring.Count), at.Bottom - height, width, height), color);
        }
    }
}
