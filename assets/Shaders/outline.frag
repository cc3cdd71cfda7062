// The hidden part of a body: a line along its edge, vAux.x texels wide, and its inside in vColor. The line runs inside the edge:
// outside, it would also show round bodies that stand in front.
uniform vec4 _OutlineColor;
uniform float _AlphaCutoff;

// 0 to 1. The shadow at a body's feet is too faint to belong to it.
float solid(vec2 uv)
{
    return smoothstep(_AlphaCutoff, _AlphaCutoff + 0.3, opacity(uv));
}

void main()
{
    float here = solid(vUv);
    if (here <= 0.0) discard;
    vec2 width = texels(vAux.x);
    int directions = vAux.x > 0.0 ? 12 : 0;
    float lowest = 1.0;
    for (int i = 0; i < directions; i++)
    {
        float angle = 0.5235988 * float(i);
        lowest = min(lowest, solid(vUv + width * vec2(cos(angle), sin(angle))));
    }
    float line = (1.0 - lowest) * _OutlineColor.a;
    float inside = lowest * vColor.a;
    vec3 c = (_OutlineColor.rgb * line + vColor.rgb * inside) / max(line + inside, 0.001);
    oCol = vec4(c, here * (line + inside));
}
