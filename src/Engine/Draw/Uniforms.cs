namespace Engine;

/// <summary>Values for shaders. A material's own win over <see cref="Shader.Shared"/>.</summary>
public sealed class Uniforms
{
    // Few enough that looking through them beats a dictionary.
    readonly List<(int Number, UniformValue Value)> entries = [];

    public void Set(Uniform uniform, float value) => Set(uniform, new UniformValue(new Vector4(value, 0, 0, 0)));
    public void Set(Uniform uniform, Vector4 value) => Set(uniform, new UniformValue(value));
    public void Set(Uniform uniform, Texture value) => Set(uniform, new UniformValue(Texture: value));

    public void Clear() => entries.Clear();

    internal void CopyTo(Uniforms other) => other.entries.AddRange(entries);

    internal bool Find(int number, out UniformValue value)
    {
        for (int i = 0; i < entries.Count; i++)
        {
            if (entries[i].Number != number) continue;
            value = entries[i].Value;
            return true;
        }
        value = default;
        return false;
    }

    void Set(Uniform uniform, UniformValue value)
    {
        int at = 0;
        while (at < entries.Count && entries[at].Number != uniform.Number) at++;
        if (at == entries.Count) entries.Add(default);
        entries[at] = (uniform.Number, value);
    }
}

/// <summary>One of the two: up to four numbers, or a texture.</summary>
readonly record struct UniformValue(Vector4 Numbers = default, Texture? Texture = null);
