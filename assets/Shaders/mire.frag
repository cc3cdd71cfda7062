// Mud that fills its cells and rounds their common corners. vUv: 0 to 1 from the upper left; vAux: which of the four cells round this
// corner are mud, by rows from the top.
uniform float _MireTime;

const vec3 rim = vec3(0.30, 0.22, 0.14), mud = vec3(0.46, 0.355, 0.23), sheen = vec3(0.60, 0.485, 0.32);

// A bubble that swells and bursts, in some cells of a grid.
float bubble(vec2 p)
{
    vec2 cell = floor(p);
    float chance = hash(cell);
    float age = fract(0.3 * _MireTime + chance);
    vec2 off = p - cell - 0.3 - 0.4 * vec2(hash(cell + 3.0), hash(cell + 7.0));
    float radius = 0.22 * sqrt(age);
    float ring = smoothstep(0.05, 0.025, abs(length(off) - radius));
    float shine = smoothstep(0.06, 0.03, length(off - radius * vec2(-0.4, 0.4)));
    return chance < 0.6 ? 0.0 : max(ring, shine) * smoothstep(1.0, 0.85, age);
}

void main()
{
    vec2 w = smoothstep(0.0, 1.0, vUv);
    float depth = mix(mix(vAux.x, vAux.y, w.x), mix(vAux.z, vAux.w, w.x), w.y);
    depth += 0.03 * sin(vWorld.x * 9.0 + 1.3 * sin(vWorld.y * 7.0));
    float soft = fwidth(depth);
    float on = smoothstep(0.44 - soft, 0.44 + soft, depth);
    if (on <= 0.0) discard;

    vec2 flow = vWorld * vec2(1.6, 3.2) + 0.5 * vec2(noise(vWorld * 2.0 + 0.15 * _MireTime), noise(vWorld * 2.0 + 9.0));
    float streak = smoothstep(0.60, 0.63, noise(flow + vec2(0.12 * _MireTime, 0.0)));
    vec3 c = mix(mud, sheen, 0.55 * streak);
    c = mix(c, sheen * 1.15, 0.8 * bubble(vWorld * 3.0));
    oCol = vec4(mix(rim, c, smoothstep(0.56 - soft, 0.56 + soft, depth)), on);
}
