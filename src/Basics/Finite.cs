using System.Reflection;

namespace Basics;

/// <summary>
/// The last check of a record that was read from a file. Its own rules come first and say more, but none of them sees every number.
/// </summary>
public static class Finite
{
    /// <summary>
    /// Throws an <see cref="ArgumentException"/> that names the first field with a number that is none, or so large that calculating with
    /// it would lead to one. Whole numbers have bounds of their own.
    /// </summary>
    /// <param name="largest">Above and below 0.</param>
    public static void Require(object record, double largest) => Require(record, largest, "");

    static void Require(object? value, double largest, string name)
    {
        if (value is double or float)
        {
            double number = Convert.ToDouble(value);
            if (!double.IsFinite(number)) throw new ArgumentException($"{name} must be a finite number");
            if (Math.Abs(number) > largest) throw new ArgumentException($"{name} must be in [{-largest}, {largest}]");
        }
        else if (value is Array list)
        {
            for (int i = 0; i < list.Length; i++) Require(list.GetValue(i), largest, $"{name}[{i}]");
        }
        else if (value is not (null or string or ValueType))
        {
            foreach (FieldInfo field in value.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
                Require(field.GetValue(value), largest, name == "" ? field.Name : $"{name}.{field.Name}");
        }
    }
}
