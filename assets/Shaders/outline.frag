// The hidden part of a body: a line along its edge, vAux.x texels wide, and its inside in vColor. The line runs inside the edge:
// outside, it would also show round bodies that stand in front.
uniform vec4 _OutlineColor;
uniform float _AlphaCutoff;

bool covers(vec2 uv)
{
    bool inside = all(greaterThan(uv, vRect.xy)) && all(lessThan(uv, vRect.zw));
    return inside && texture(uTex, uv).a >= _AlphaCutoff;
}

void main()
{
    if (!covers(vUv)) discard;
    vec2 width = vAux.x / vec2(textureSize(uTex, 0));
    bool edge = false;
    int directions = vAux.x > 0.0 ? 12 : 0;
    for (int i = 0; i < directions && !edge; i++)
    {
        float angle = 0.5235988 * float(i);
        edge = !covers(vUv + width * vec2(cos(angle), sin(angle)));
    }
    oCol = edge ? _OutlineColor : vColor;
}
