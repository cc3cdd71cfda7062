// Burnt ground, with cracks that still glow.
uniform float _QVEmberTime;

const vec3 red = vec3(0.87, 0.29, 0.12), orange = vec3(0.98, 0.55, 0.14);

void main()
{
    vec4 c = texel(uTex, vUv) * vColor;
    float ridge = 1.0 - abs(2.0 * noise(vWorld * 1.9 + 7.0) - 1.0);
    float breath = 0.5 + 0.5 * sin(1.3 * _QVEmberTime + 6.0 * noise(vWorld));
    float ash = smoothstep(0.48, 0.52, noise(vWorld * 1.3 + 21.0));
    c.rgb *= 1.0 - 0.07 * ash;
    float heat = smoothstep(0.95, 0.985, ridge) * smoothstep(0.45, 0.65, noise(vWorld * 0.8 + 3.0));
    c.rgb = mix(c.rgb, mix(red, orange, breath), heat * (0.45 + 0.35 * breath));
    oCol = c;
}
