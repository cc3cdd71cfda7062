using System.Numerics;

namespace Basics;

/// <summary>Curves from 0 to 1, in single or double precision. What lies outside counts as 0 or 1.</summary>
public static class Ease
{
    /// <summary>Starts and ends gently: t² (3 - 2t).</summary>
    public static T Smooth<T>(T t) where T : IFloatingPoint<T>
    {
        t = T.Clamp(t, T.Zero, T.One);
        return t * t * (T.CreateChecked(3) - T.CreateChecked(2) * t);
    }

    /// <summary>Starts gently: t², or a higher power.</summary>
    public static T In<T>(T t, int power = 2) where T : IFloatingPoint<T>
    {
        t = T.Clamp(t, T.Zero, T.One);
        T result = t;
        while (--power > 0) result *= t;
        return result;
    }

    /// <summary>Ends gently: 1 - (1 - t)², or a higher power.</summary>
    public static T Out<T>(T t, int power = 2) where T : IFloatingPoint<T> => T.One - In(T.One - t, power);

    /// <summary>Nearer to the target by this step, never beyond it.</summary>
    public static T Toward<T>(T value, T target, T step) where T : IFloatingPoint<T> =>
        T.Abs(target - value) <= step ? target : value + T.CopySign(step, target - value);
}
