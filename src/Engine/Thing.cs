using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Something that can be destroyed while others still hold it. Ask <see cref="Things.Exists"/> before using a kept reference.
/// </summary>
public abstract class Thing
{
    public bool Gone { get; private set; }

    /// <summary>Works at once; a second call does nothing.</summary>
    public virtual void Destroy() => Gone = true;
}

public static class Things
{
    public static bool Exists([NotNullWhen(true)] this Thing? thing) => thing is { Gone: false };
}
