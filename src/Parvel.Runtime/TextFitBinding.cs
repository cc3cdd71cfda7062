namespace Parvel.Runtime;

public static partial class ConstraintLayoutEngine
{
    /// <summary>Keeps one text fitted until it is disposed.</summary>
    public sealed class TextFitBinding : IDisposable
    {
        /// <summary>In as many frames: a new size may change the box.</summary>
        const int Passes = 3;

        readonly Label text;
        readonly ConstraintTextFitSpec spec;
        readonly Action<bool>? completion;
        Routine? pending;
        bool disposed;

        internal TextFitBinding(Label text, ConstraintTextFitSpec spec, Action<bool>? completion)
        {
            (this.text, this.spec, this.completion) = (text, spec, completion);
            text.Resized += OnGeometryChanged;
            text.Attached += Invalidate;
            Invalidate();
        }

        /// <summary>For whoever has changed the text, its font or its language: fits it anew, in the next frames.</summary>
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
