using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace VessarkQV.Core;

/// <summary>What the rules are written with: a condition that holds, and what to say when it does not.</summary>
public static partial class QVValidate
{
    internal static void Require([DoesNotReturnIf(false)] bool rule, string message)
    {
        if (!rule) throw new ArgumentException(message);
    }

    internal static void Require([DoesNotReturnIf(false)] bool rule, [InterpolatedStringHandlerArgument(nameof(rule))] Message message)
    {
        if (!rule) throw new ArgumentException(message.ToString());
    }

    /// <summary>The name is what the caller wrote for the value: "crowd.traction".</summary>
    public static void CheckNumber(double v, double min = 0, [CallerArgumentExpression(nameof(v))] string name = "")
    {
        Require(double.IsFinite(v), $"{name} must be a finite number");
        Require(v >= min && v <= MaxNumber, $"{name} must be in [{min}, {MaxNumber}]");
    }

    /// <summary>A field of a tower, an enemy or a wave, named after its owner: "tower arrow damage".</summary>
    static void CheckNumber(string owner, double v, [CallerArgumentExpression(nameof(v))] string field = "")
    {
        if (v is not (>= 0 and <= MaxNumber)) CheckNumber(v, name: $"{owner} {FieldName(field)}");
    }

    public static void CheckRange(float v, float min, float max, string name)
    {
        Require(float.IsFinite(v), $"{name} must be a finite number");
        Require(v >= min && v <= max, $"{name} must be in [{min}, {max}] (got {v})");
    }

    /// <summary>Gold, lives and the like.</summary>
    internal static bool IsAmount(int v, int min = 0) => v >= min && v <= MaxNumber;

    /// <summary>"damage" of "tower.damage".</summary>
    static string FieldName(string expression) => expression[(expression.LastIndexOf('.') + 1)..];

    /// <summary>
    /// A text that is put together only when its rule is broken: a battle asks a thousand rules before it starts. So it may also name
    /// what only a broken rule has, like the character that is wrong.
    /// </summary>
    [InterpolatedStringHandler]
    internal ref struct Message
    {
        DefaultInterpolatedStringHandler text;

        public Message(int literalLength, int formattedCount, bool rule, out bool broken)
        {
            broken = !rule;
            text = broken ? new(literalLength, formattedCount) : default;
        }

        public void AppendLiteral(string part) => text.AppendLiteral(part);
        public void AppendFormatted<T>(T part) => text.AppendFormatted(part);
        public override string ToString() => text.ToStringAndClear();
    }
}
