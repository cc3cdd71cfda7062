namespace Parvel.Runtime;

public static partial class ConstraintLayoutEngine
{
    /// <summary>Keeps one text fitted until it is disposed.</summary>
    public sealed class TextFitBinding : IDisposable
    {
        /// <summary>The text is fitted in this many frames in a row, since a new font size may change its box.</summary>
        const int Passes = 3;

        readonly Label text;
        readonly ConstraintTextFitSpec spec;
        readonly Action<bool>? completion;
        Routine? pending;
        bool disposed;

        internal TextFitBinding(Label text, ConstraintTextFitSpec spec, Action<bool>? completion)
        {
            this.text = text;
            this.spec = spec;
            this.completion = completion;
            text.Resized += OnGeometryChanged;
            text.Attached += Invalidate;
            Invalidate();
        }

        /// <summary>Call it after a change of the text, its font or its language: the next frames fit it anew.</summary>
        public void Invalidate()
        {
            pending?.Stop();
            if (!disposed) SchedulePass(1);
        }

        public void Dispose()
        {
            disposed = true;
            pending?.Stop();
            text.Resized -= OnGeometryChanged;
            text.Attached -= Invalidate;
        }

        void SchedulePass(int pass) => pending = text.Later(() =>
        {
            bool fits = FitText(text, spec);
            if (pass < Passes) SchedulePass(pass + 1);
            else completion?.Invoke(fits);
        });

        void OnGeometryChanged(Rect old, Rect now)
        {
            if (!SameLength(old.Width, now.Width) || !SameLength(old.Height, now.Height)) Invalidate();
        }

        /// <summary>Rounding somewhere above the text must not start a fit that moves things again.</summary>
        static bool SameLength(float a, float b) => MathF.Abs(a - b) <= 1e-6f * Math.Max(MathF.Abs(a), MathF.Abs(b));
    }
}
