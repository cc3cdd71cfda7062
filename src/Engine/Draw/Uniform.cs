namespace Engine;

/// <summary>A value that shaders read, by its name in their code. Keep it in a static field: looking the name up takes time.</summary>
public readonly struct Uniform(string name)
{
    static readonly Dictionary<string, int> numbers = [];

    internal readonly int Number = NumberOf(name);

    static int NumberOf(string name)
    {
        if (!numbers.TryGetValue(name, out int number)) numbers[name] = number = numbers.Count;
        return number;
    }
}
