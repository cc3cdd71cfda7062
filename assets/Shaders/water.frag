// The sea: flat, with darker patches and short crests that come and go. The pattern follows the world, not the picture, so that
// tiles and the ground under them meet.
uniform float _QVWaterTime;

// Two turned layers: no grid to be seen.
float patches(vec2 p)
{
    vec2 wide = mat2(0.8, 0.6, -0.6, 0.8) * p * 0.42 + vec2(7.0, 0.0);
    vec2 fine = mat2(0.28, -0.96, 0.96, 0.28) * p * 0.88 + vec2(0.0, 31.0);
    return 0.62 * noise(wide) + 0.38 * noise(fine);
}

// One crest, thick in its middle and bent, in a cell of a loose grid; or none.
float crest(vec2 p, vec2 cell, vec2 size)
{
    float chance = hash(cell + vec2(11.0, 5.0));
    float place = hash(cell + vec2(3.0, 17.0));
    if (chance < 0.52) return 0.0;
    vec2 middle = (cell + vec2(0.25 + 0.5 * place, 0.3 + 0.4 * fract(5.0 * chance))) * size;
    float along = (p.x - middle.x) / (0.17 + 0.20 * fract(9.0 * chance));
    float bow = 1.0 - along * along;
    float life = sin(3.14159 * fract(0.13 * _QVWaterTime + 7.0 * place));
    float away = abs(p.y - middle.y - 0.055 * bow);
    return bow <= 0.0 ? 0.0 : clamp((0.021 * bow * life - away) / fwidth(p.y) + 0.5, 0.0, 1.0) * life;
}

float crests(vec2 p)
{
    const vec2 size = vec2(1.25, 0.62);
    vec2 cell = floor(p / size);
    // A crest may reach a little into the cell beside its own, never into those above and below.
    float side = p.x < (cell.x + 0.5) * size.x ? -1.0 : 1.0;
    return max(crest(p, cell, size), crest(p, cell + vec2(side, 0.0), size));
}

void main()
{
    vec4 c = texel(uTex, vUv) * vColor;
    float soft = 0.5 * fwidth(vWorld.y);
    float deep = smoothstep(0.54 - soft, 0.54 + soft, patches(vWorld));
    c.rgb *= mix(vec3(1.0), vec3(0.93, 0.95, 0.965), deep);
    oCol = vec4(mix(c.rgb, vec3(0.56, 0.77, 0.89), crests(vWorld)), c.a);
}
