// Rain over the whole view, in three sheets one behind the other, and the rings where drops land.
uniform vec4 _RainColor;
uniform float _Opacity;
uniform float _Density;                 // columns in the height of the view
uniform float _StreakLength;            // share of a column's piece that holds one streak
uniform float _StreakWidth;
uniform float _Slant;
uniform float _RainPhase;
uniform float _ViewportAspect;

float streaks(float near, float seed)
{
    vec2 p = vec2(vUv.x * _ViewportAspect + _Slant * vUv.y, vUv.y) * _Density / near;
    float column = floor(p.x);
    float chance = hash(vec2(column, seed));
    float fall = p.y * 0.22 + 3.0 * _RainPhase * (0.8 + 0.4 * chance) * near + 19.0 * chance;
    float along = fract(fall) / (_StreakLength * (0.6 + 0.4 * chance));
    float falls = step(0.3, hash(vec2(column, floor(fall) + seed)));
    float across = abs(fract(p.x) - 0.2 - 0.6 * chance);
    // Thin at the upper end, like a drop's trail.
    float width = 1.5 * _StreakWidth * (1.0 - 0.7 * along);
    float soft = 0.7 * fwidth(p.x);
    float on = clamp((width - across) / soft + 0.5, 0.0, 1.0) * min(1.0, width / soft + 0.3);
    return along > 1.0 ? 0.0 : falls * on * smoothstep(0.0, 0.08, along) * (1.0 - 0.75 * along);
}

// One ring at a time in each cell of a grid in the world, every time elsewhere in it.
float rings(vec2 p)
{
    vec2 cell = floor(p);
    float time = 2.2 * _RainPhase + 7.0 * hash(cell);
    vec2 chance = vec2(hash(cell + floor(time)), hash(cell + floor(time) + 5.0));
    vec2 off = (p - cell - 0.25 - 0.5 * chance) * vec2(1.0, 1.8);
    float age = 2.5 * fract(time);
    float soft = fwidth(p.x);
    return clamp((0.02 - abs(length(off) - 0.2 * age)) / soft + 0.5, 0.0, 1.0) * max(1.0 - age, 0.0);
}

void main()
{
    float on = max(streaks(1.0, 3.0), max(0.65 * streaks(0.62, 34.0), 0.4 * streaks(0.4, 71.0)));
    oCol = vec4(_RainColor.rgb, max(on, 0.7 * rings(vWorld * 1.3)) * _Opacity);
}
