// Mud that fills its cells and rounds their common corners. vUv: 0 to 1 from the upper left; vAux: which of the four cells round this
// corner are mud, by rows from the top.
uniform float _MireTime;

const vec3 bank = vec3(0.27, 0.18, 0.115), deep = vec3(0.42, 0.285, 0.165), mud = vec3(0.54, 0.375, 0.215),
    thick = vec3(0.66, 0.48, 0.29), glint = vec3(0.93, 0.82, 0.62);

// 1 inside an edge of a shape, without steps.
float within(float edge, float value)
{
    float soft = 0.7 * fwidth(value);
    return smoothstep(edge - soft, edge + soft, value);
}

// A bubble that swells and bursts, in some cells of a grid: x is its skin, y the light on it.
vec2 bubble(vec2 p)
{
    vec2 cell = floor(p);
    float chance = hash(cell);
    float age = fract(0.25 * _MireTime + 7.0 * chance);
    vec2 off = p - cell - 0.35 - 0.3 * vec2(hash(cell + 3.0), hash(cell + 7.0));
    float radius = 0.27 * sqrt(age);
    float skin = smoothstep(radius, radius - 0.04, length(off));
    float light = smoothstep(0.35 * radius, 0.35 * radius - 0.05, length(off - radius * vec2(-0.35, 0.4)));
    return chance < 0.62 ? vec2(0.0) : vec2(skin, light) * smoothstep(1.0, 0.93, age);
}

void main()
{
    vec2 w = smoothstep(0.0, 1.0, vUv);
    float above = mix(vAux.x, vAux.y, w.x), below = mix(vAux.z, vAux.w, w.x);
    float depth = mix(above, below, w.y) + 0.035 * sin(vWorld.x * 9.0 + 1.3 * sin(vWorld.y * 7.0)) + 0.025 * sin(vWorld.y * 15.0 + 2.0 * vWorld.x);
    // The ground around it is damp.
    float on = max(within(0.44, depth), 0.4 * within(0.36, depth));
    if (on <= 0.0) discard;

    // Whoever looks down into a pit sees its far side: there the bank is high, and at the near side its edge shines.
    float farSide = 6.0 * vUv.y * (1.0 - vUv.y) * (below - above);
    float surface = depth - 0.1 * max(farSide, 0.0);

    vec2 flow = vWorld * vec2(1.5, 3.6) + 0.8 * vec2(noise(vWorld * 2.0 + 0.12 * _MireTime), noise(vWorld * 2.0 + 9.0));
    float thickness = noise(flow + vec2(0.1 * _MireTime, 0.0));
    vec3 c = mix(deep, mud, within(0.4, thickness));
    c = mix(c, thick, within(0.6, thickness));
    // Wet ridges catch the light along their edge.
    c = mix(c, glint, within(0.6, thickness) * (1.0 - within(0.63, thickness)) * within(0.45, noise(vWorld * 2.3 + 4.0)));
    // Ripples run along the shore, in pieces.
    float ripple = surface + 0.02 * sin(vWorld.x * 13.0 + _MireTime);
    float piece = within(0.52, noise(vWorld * 2.7 + vec2(0.1 * _MireTime, 11.0)));
    c = mix(c, thick, piece * within(0.66, ripple) * (1.0 - within(0.71, ripple)));
    c = mix(c, glint, piece * within(0.84, ripple) * (1.0 - within(0.87, ripple)));
    vec2 blister = bubble(vWorld * 2.6);
    c = mix(mix(c, thick, blister.x), glint, blister.y);

    c = mix(bank, c, within(0.53, surface));
    c = mix(c, thick, within(0.44, depth) * (1.0 - within(0.44 - 0.05 * min(farSide, 0.0), depth)));
    oCol = vec4(c, on);
}
