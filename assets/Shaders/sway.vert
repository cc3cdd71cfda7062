// A plant in the wind: it bends more the higher a point is. aExtra: its phase; how strongly it answers the wind, about 1, plus 2 for a
// shrub or 4 for a crop; its lowest point; its height. All plants are drawn at once, so each takes its own kind from the values below.
uniform float _QVWindTime;
uniform vec4 _QVWindField;              // direction, 1 / length of a wave, speed
uniform vec4 _QVWindGust;               // scale, drift, the wind when it is calm and in a gust

// For trees, shrubs and crops.
uniform vec4 _SwayBendRad;
uniform vec4 _SwayHz;
uniform vec4 _SwayBase;                 // share of the height that never moves
uniform vec4 _SwayBend;
uniform vec4 _SwayFlutter;
uniform vec4 _SwayArch;                 // how much the tip sinks

float chance(vec2 p)
{
    return fract(sin(127.1 * p.x + 311.7 * p.y) * 43758.547);
}

float smoothChance(vec2 p)
{
    vec2 i = floor(p);
    vec2 f = p - i;
    f = f * f * (3.0 - 2.0 * f);
    float low = mix(chance(i), chance(i + vec2(1.0, 0.0)), f.x);
    float high = mix(chance(i + vec2(0.0, 1.0)), chance(i + vec2(1.0, 1.0)), f.x);
    return mix(low, high, f.y);
}

vec2 turned(vec2 p, float angle)
{
    return vec2(p.x * cos(angle) - p.y * sin(angle), p.x * sin(angle) + p.y * cos(angle));
}

// Waves that travel over the board.
float flow(vec2 p)
{
    float sum = 0.0, weight = 0.0, share = 1.0, scale = 1.0;
    for (int i = 0; i < 3; i++)
    {
        sum += share * smoothChance(vec2(9.2, 23.7) * float(i) + scale * turned(p, 0.79 * float(i)));
        weight += share;
        share *= 0.5;
        scale *= 2.13;
    }
    return sum / weight;
}

// Where it blows harder for a while.
float gust(vec2 p, vec2 wind)
{
    float sum = 0.0, weight = 0.0, share = 1.0, scale = 1.0;
    for (int i = 0; i < 6; i++)
    {
        float angle = 0.61 * float(i);
        float moved = scale * _QVWindGust.y * (1.0 + 0.5 * float(i)) * _QVWindTime;
        sum += share * smoothChance(vec2(17.3, 5.1) * float(i) + scale * turned(p, angle) + moved * turned(wind, angle));
        weight += share;
        share *= 0.55;
        scale *= 2.17;
    }
    return sum / weight;
}

vec2 bend(vec2 point)
{
    vec2 wind = _QVWindField.xy;
    int kind = int(aExtra.y / 2.0);
    float phase = aExtra.x, gain = aExtra.y - 2.0 * float(kind), foot = aExtra.z, height = max(aExtra.w, 0.0001);
    float base = _SwayBase[kind];
    float share = clamp((point.y - foot) / height, 0.0, 1.0);
    float above = max(point.y - (height * base + foot), 0.0);

    vec2 from = aOrigin + wind * (phase * 0.02 / max(_QVWindField.z, 0.0001));
    float wave = (2.0 * flow(from * _QVWindField.z - wind * _QVWindField.w * _QVWindTime) - 1.0) * 2.13;
    float strength = mix(_QVWindGust.z, _QVWindGust.w, clamp(gust(aOrigin * _QVWindGust.x, wind), 0.0, 1.0));
    float swing = wave * strength + _SwayFlutter[kind] * sin(share * 3.7 + 12.566371 * _SwayHz[kind] * _QVWindTime + phase);

    float free = clamp((share - base) / max(1.0 - base, 0.001), 0.0, 1.0);
    float angle = swing * _SwayBendRad[kind] * gain * pow(free, max(_SwayBend[kind], 0.1));
    return point + vec2(above * sin(angle), _SwayArch[kind] * above * (cos(angle) - 1.0));
}
