// Whatever stands on the board. vAux.x: how far it flashes, 0 to 1; vAux.y: only so many texels along its edge, 0: all of it.
uniform vec4 _FlashColor;

float opacity(vec2 uv)
{
    bool inside = all(greaterThan(uv, vRect.xy)) && all(lessThan(uv, vRect.zw));
    return inside ? texture(uTex, uv).a : 0.0;
}

void main()
{
    vec4 c = texel(uTex, vUv) * vColor;
    // Without a graphics card a loop that always ran eight times would triple the time.
    int directions = vAux.x > 0.0 && vAux.y > 0.0 ? 8 : 0;
    vec2 reach = vAux.y / vec2(textureSize(uTex, 0));
    float lowest = directions == 0 ? 0.0 : 1.0;
    for (int i = 0; i < directions; i++)
    {
        float angle = 0.7853982 * float(i);
        lowest = min(lowest, opacity(vUv + reach * vec2(cos(angle), sin(angle))));
    }
    float flash = lowest < 0.35 ? clamp(vAux.x, 0.0, 1.0) : 0.0;
    oCol = vec4(mix(c.rgb, _FlashColor.rgb, flash), c.a);
}
