// Burnt ground whose cracks flare up here and there: they are the only red in its picture.
uniform float _QVEmberTime;

void main()
{
    vec4 c = texel(uTex, vUv) * vColor;
    float crack = smoothstep(0.12, 0.35, c.r - c.g);
    float heat = smoothstep(0.5, 0.8, noise(vWorld * 1.1 + vec2(7.0, 0.06 * _QVEmberTime)));
    float breath = 0.75 + 0.25 * sin(1.3 * _QVEmberTime + 6.0 * noise(vWorld));
    vec3 glow = mix(vec3(0.80, 0.24, 0.10), vec3(1.0, 0.60, 0.18), heat * breath);
    c.rgb = mix(c.rgb, glow, crack * heat * breath);
    c.rgb += 0.10 * heat * breath * vec3(1.0, 0.35, 0.1);
    oCol = c;
}
