// What shines by itself at night. vAux.x = 0: the whole picture, for fire. Else a line in vColor along its edge, so many texels wide, for
// bodies in moonlight; below they stand in their own shadow. vAux.y is how much of the body itself is seen.
void main()
{
    // Scorched ground and the shadow at a body's feet are fainter.
    float here = opacity(vUv);
    if (here < 0.7) discard;
    if (vAux.x == 0.0)
    {
        oCol = texel(uTex, vUv) * vColor;
        return;
    }
    // From far away the line is still wider than a pixel, or it would break into dots.
    float pixel = length(vec2(dFdx(vUv.x), dFdy(vUv.x))) * float(textureSize(uTex, 0).x);
    vec2 width = texels(max(vAux.x, 1.2 * pixel)), aslant = 0.7 * width;
    float lowest = min(opacity(vUv + vec2(0.0, width.y)), min(opacity(vUv - vec2(width.x, 0.0)), opacity(vUv + vec2(width.x, 0.0))));
    lowest = min(lowest, min(opacity(vUv + vec2(-aslant.x, aslant.y)), opacity(vUv + aslant)));
    float line = vColor.a * (1.0 - lowest) * smoothstep(0.7, 1.0, here);
    if (vAux.y == 0.0)
    {
        oCol = vec4(vColor.rgb, line);
        return;
    }
    float body = vColor.a * vAux.y * (1.0 - line);
    oCol = vec4((vColor.rgb * line + texel(uTex, vUv).rgb * body) / max(line + body, 0.001), line + body);
}
