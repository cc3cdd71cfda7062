namespace Atelier;

/// <summary>A cut stone of a street: a tile has four courses of three, every other one half a stone further.</summary>
/// <param name="X">Of its middle, in tiles; a stone that lies across the border belongs to both tiles.</param>
readonly record struct Slab(float X, float Y, float Chance)
{
    const int Courses = 4, InCourse = 3;

    public static Slab At(float x, float y)
    {
        int course = (int)MathF.Floor(y * Courses);
        float shift = course % 2 == 0 ? 0 : 0.5f;
        int number = (int)MathF.Floor(x * InCourse + shift);
        return new Slab((number + 0.5f - shift) / InCourse, (course + 0.5f) / Courses, Noise.Of(number % InCourse + 7 * course, 4));
    }

    /// <summary>In hundredths of a tile.</summary>
    public float DistanceToJoint(float x, float y) =>
        100 * MathF.Min(0.5f / InCourse - MathF.Abs(x - X), 0.5f / Courses - MathF.Abs(y - Y));
}
