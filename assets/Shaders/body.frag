// Whatever stands on the board. vAux.x: how far it flashes, 0 to 1; vAux.y: only so many texels along its edge, 0: all of it.
uniform vec4 _FlashColor;

void main()
{
    vec4 c = texel(uTex, vUv) * vColor;
    // Without a graphics card a loop that always ran eight times would triple the time.
    int directions = vAux.x > 0.0 && vAux.y > 0.0 ? 8 : 0;
    vec2 reach = texels(vAux.y);
    float lowest = directions == 0 ? 0.0 : 1.0;
    for (int i = 0; i < directions; i++)
    {
        float angle = 0.7853982 * float(i);
        lowest = min(lowest, opacity(vUv + reach * vec2(cos(angle), sin(angle))));
    }
    float flash = lowest < 0.35 ? clamp(vAux.x, 0.0, 1.0) : 0.0;
    oCol = vec4(mix(c.rgb, _FlashColor.rgb, flash), c.a);
}
