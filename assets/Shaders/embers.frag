// The embers and sparks of one cell of burnt ground. Its colour holds chance: seed, brightness, seed.
uniform float _QVEmberTime;

const vec3 red = vec3(0.87, 0.29, 0.12), orange = vec3(0.98, 0.55, 0.14), yellow = vec3(1.0, 0.88, 0.42);

// A lump that glows and dims, and a spark that rises from it and goes out. seed: of this lump.
vec4 ember(vec2 seed)
{
    vec2 at = 0.25 + 0.5 * vec2(hash(seed), hash(seed + 11.3));
    float size = 0.022 + 0.03 * hash(seed + 4.1);
    float phase = hash(seed + 2.0);
    float glow = 0.6 + 0.4 * sin(_QVEmberTime * (1.1 + 1.7 * hash(seed + 8.0)) + 6.28 * phase);
    vec2 off = vUv - at;
    float away = length(off * vec2(1.0, 1.5)) / size;

    float time = fract(0.23 * _QVEmberTime * (0.7 + 0.6 * phase) + phase);
    vec2 spark = off - vec2(0.05 * sin(9.0 * time + 6.28 * phase), 0.45 * time);
    float dot = smoothstep(0.016, 0.008, length(spark)) * (1.0 - time) * step(0.5, hash(seed + 6.0));

    float lump = smoothstep(1.1, 0.9, away);
    vec3 color = mix(orange, yellow, smoothstep(0.7, 0.3, away) * glow);
    float halo = 0.28 * smoothstep(4.5, 0.5, away);
    return vec4(mix(red, color, max(lump, dot)), max(max(lump * (0.35 + 0.65 * glow), halo * glow), dot));
}

void main()
{
    vec4 brightest = vec4(0.0);
    for (int i = 0; i < 4; i++)
    {
        vec4 one = ember(vec2(vColor.r * 61.0 + float(i) * 3.1, vColor.b * 47.0 + float(i) * 5.7));
        if (one.a > brightest.a) brightest = one;
    }
    oCol = vec4(brightest.rgb, brightest.a * vColor.g);
}
