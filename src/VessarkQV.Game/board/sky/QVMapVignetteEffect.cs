namespace VessarkQV.Game;

/// <summary>
/// Darkens the board towards its frame: the screen without the bands of HUD and tray. Only the corners are drawn, as the rest does not
/// change.
/// </summary>
public sealed class QVMapVignetteEffect(QVGame game) : SceneOverlay(game, "MapVignetteWorldOverlay", BoardOrder.Vignette,
    "Shaders/VessarkQVMapVignette", "[QVMapVignetteEffect] shader missing; vignette disabled")
{
    static readonly Uniform
        strength = new("_Strength"), radius = new("_Radius"), softness = new("_Softness"), frameRect = new("_FrameRect");

    readonly Mesh ring = new();

    /// <summary>Where the darkness begins: the square of the distance from the middle, in halves of the frame.</summary>
    readonly Written<float> begin = new();

    private protected override View MakeView(Node node) => node.Add(new MeshView { Mesh = ring });

    private protected override (Vector2 Middle, Vector2 Size) Place => (Framed.Center, Framed.Size);

    protected override bool Tick(float dt, Uniforms values)
    {
        QVMapVignetteDef vignette = QVConfig.Data.mapVignette;
        float end = Math.Clamp(vignette.radius, 0.05f, 2), soft = Math.Clamp(vignette.softness, 0.01f, 2);
        if (begin.Changes(Math.Max(0, end - soft))) DrawRing(MathF.Sqrt(Math.Max(0, end - soft)));
        Rect frame = Framed;
        values.Set(strength, Math.Clamp(vignette.strength, 0, 1));
        values.Set(radius, end);
        values.Set(softness, soft);
        values.Set(frameRect, new Vector4(frame.Center, 2 / Math.Max(0.002f, frame.Width), 2 / Math.Max(0.002f, frame.Height)));
        return vignette is { enabled: true, strength: > 0 };
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        ring.Destroy();
    }

    /// <summary>From an ellipse in the frame to far beyond the screen.</summary>
    /// <param name="inner">1: the ellipse touches the frame.</param>
    void DrawRing(float inner)
    {
        const int Corners = 32;
        const float Outer = 16;
        Span<Vector3> points = stackalloc Vector3[2 * Corners];
        Span<int> triangles = stackalloc int[6 * Corners];
        for (int i = 0; i < Corners; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / Corners);
            points[2 * i] = new Vector3(cos, sin, 0) * (inner / 2);
            points[2 * i + 1] = new Vector3(cos, sin, 0) * Outer;
            int next = (i + 1) % Corners * 2;
            ((ReadOnlySpan<int>)[2 * i, 2 * i + 1, next + 1, 2 * i, next + 1, next]).CopyTo(triangles[(6 * i)..]);
        }
        ring.Set(points, [], [], [], triangles);
    }

    /// <summary>The frame in world units.</summary>
    Rect Framed
    {
        get
        {
            LayoutResult layout = Game.Layout;
            Rect seen = QVGame.Cam.View;
            float unit = seen.Height / QVGame.EffectiveScreen.Height, frame = (float)layout.FramePx;
            float left = seen.X + unit * frame, right = seen.Right - unit * frame;
            float low = seen.Y + unit * ((float)layout.TrayPx + frame), high = seen.Bottom - unit * ((float)layout.HudPx + frame);
            return new Rect(left, low, right - left, high - low);
        }
    }
}
