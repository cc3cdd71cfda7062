// Where land meets the sea: shallows, foam, and the earth that is seen where land ends towards the viewer. The tile's place in its
// sheet of 4 x 4 tells which of the cells round this corner are land, and that gives the distance to the shore.
uniform float _QVWaterTime;

// By the tile's place, the top row first. Bits: upper left 1, upper right 2, lower left 4, lower right 8.
const int corners[16] = int[16](4, 10, 13, 12, 9, 14, 15, 7, 2, 3, 11, 5, 0, 8, 6, 1);

// How far inland, in hundredths of a cell. p: 0 to 1, y down.
float inland(int mask, vec2 p)
{
    p = clamp(p, 0.0, 1.0);
    vec2 w = p * p * (3.0 - 2.0 * p);
    vec2 slope = 6.0 * p * (1.0 - p);
    float a = float(mask & 1), b = float(mask >> 1 & 1), c = float(mask >> 2 & 1), d = float(mask >> 3 & 1);
    float top = mix(a, b, w.x), bottom = mix(c, d, w.x);
    vec2 steepness = slope * vec2(mix(b - a, d - c, w.y), bottom - top);
    return clamp((mix(top, bottom, w.y) - 0.5) / max(0.35, length(steepness)) * 100.0, -60.0, 60.0);
}

void main()
{
    vec2 tile = floor(2.0 * (vRect.xy + vRect.zw));
    int mask = corners[int(tile.x) + 4 * (3 - int(tile.y))];
    vec2 p = vUv * 4.0 - tile;
    p.y = 1.0 - p.y;
    float sea = -inland(mask, p);
    float soft = max(0.8, 50.0 * fwidth(vWorld.y));
    if (sea < -0.5 * soft) discard;

    float shallow = 1.0 - smoothstep(19.0 - soft, 20.0 + soft, sea + 3.0 * noise(vWorld * 3.0));
    vec4 c = vec4(0.42, 0.68, 0.80, 0.75 * shallow);

    float wave = abs(sea - 10.5 - 2.2 * sin(3.0 * vWorld.x - 2.0 * vWorld.y + 1.2 * _QVWaterTime));
    float broken = step(0.36, noise(vWorld * 1.8 + 3.0));
    c = mix(c, vec4(0.90, 0.96, 0.96, 1.0), clamp((1.5 - wave) / soft + 0.5, 0.0, 1.0) * broken);

    float foot = inland(mask, p - vec2(0.0, 0.125));
    float foam = clamp(max(3.2 - sea, foot) / soft + 0.5, 0.0, 1.0);
    c = mix(c, vec4(0.93, 0.97, 0.95, 1.0), foam);

    float bank = clamp(inland(mask, p - vec2(0.0, 0.09)) / soft + 0.5, 0.0, 1.0);
    float upper = clamp(inland(mask, p - vec2(0.0, 0.035)) / soft + 0.5, 0.0, 1.0);
    vec3 earth = mix(vec3(0.45, 0.33, 0.21), vec3(0.60, 0.45, 0.28), upper);
    oCol = mix(c, vec4(earth, 1.0), bank);
}
