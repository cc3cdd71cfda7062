// What shines by itself at night. vAux.x = 0: the whole picture, for fire. Else a line in vColor along its edge, so many texels wide, for
// bodies in moonlight; below they stand in their own shadow. vAux.y is how much of the body itself is seen.
const vec2 ways[5] = vec2[](vec2(0.0, 1.0), vec2(-1.0, 0.0), vec2(1.0, 0.0), vec2(-0.7, 0.7), vec2(0.7, 0.7));

void main()
{
    vec4 c = texel(uTex, vUv);
    // Taken here, since it would be wrong in the loop, beside pixels that are discarded.
    vec2 across = dFdx(vUv), up = dFdy(vUv);
    // Scorched ground and the shadow at a body's feet are fainter.
    if (c.a < 0.7) discard;
    // From far away the line is still wider than a pixel, or it would break into dots.
    float pixel = length(vec2(across.x, up.x)) * float(textureSize(uTex, 0).x);
    vec2 width = texels(max(vAux.x, 1.2 * pixel));
    // Without a graphics card, only a loop is skipped where nothing is drawn: five lines in a row took 10 of 100 ms more by night.
    int directions = vAux.x > 0.0 ? 5 : 0;
    float lowest = 1.0;
    for (int i = 0; i < directions; i++)
    {
        vec2 uv = vUv + width * ways[i];
        bool inside = all(greaterThan(uv, vRect.xy)) && all(lessThan(uv, vRect.zw));
        lowest = min(lowest, inside ? textureGrad(uTex, vec3(uv, vPage), across, up).a : 0.0);
    }
    float line = vColor.a * (1.0 - lowest) * smoothstep(0.7, 1.0, c.a);
    float body = vColor.a * vAux.y * (1.0 - line);
    if (vAux.x == 0.0) oCol = c * vColor;
    else if (vAux.y == 0.0) oCol = vec4(vColor.rgb, line);
    else oCol = vec4((vColor.rgb * line + c.rgb * body) / max(line + body, 0.001), line + body);
}
