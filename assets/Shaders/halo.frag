// The edge of lit ground. vUv.y: -1 inside to 1 outside; vAux.zw: the way outwards.
uniform float _HaloTime;

void main()
{
    float outward = vUv.y;
    float angle = atan(vAux.w, vAux.z);
    float wave = 0.5 + 0.5 * sin(9.0 * angle + 0.9 * _HaloTime) * sin(5.0 * angle - 0.6 * _HaloTime);
    float line = exp(-outward * outward * 900.0);
    float glow = outward < 0.0 ? exp(-outward * outward * 5.0) : exp(-outward * outward * 60.0);
    float fade = 1.0 - smoothstep(0.85, 1.0, abs(outward));
    vec3 c = mix(vec3(1.0, 0.50, 0.20), vec3(1.0, 0.82, 0.55), line);
    oCol = vec4(c, (0.45 * line + 0.30 * glow * (0.55 + 0.45 * wave)) * fade) * vColor;
}
