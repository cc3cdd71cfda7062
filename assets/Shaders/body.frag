// Whatever stands on the board. vAux.x: how far it flashes, 0 to 1; vAux.y: only so many texels along its edge, 0: all of it.
uniform vec4 _FlashColor;

float opacity(vec2 uv)
{
    bool inside = all(greaterThan(uv, vRect.xy)) && all(lessThan(uv, vRect.zw));
    return inside ? texture(uTex, uv).a : 0.0;
}

bool nearEdge()
{
    vec2 reach = vAux.y / vec2(textureSize(uTex, 0));
    float lowest = 1.0;
    for (int i = 0; i < 8; i++)
    {
        float angle = 0.7853982 * float(i);
        lowest = min(lowest, opacity(vUv + reach * vec2(cos(angle), sin(angle))));
    }
    return lowest < 0.35;
}

void main()
{
    vec4 c = texel(uTex, vUv) * vColor;
    if (c.a < 0.02) discard;            // it would mark or wipe what it does not cover
    float flash = vAux.y <= 0.0 || nearEdge() ? clamp(vAux.x, 0.0, 1.0) : 0.0;
    oCol = vec4(mix(c.rgb, _FlashColor.rgb, flash), c.a);
}
