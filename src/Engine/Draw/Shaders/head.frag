in vec2 vUv;
in vec4 vColor;
in vec4 vAux;                           // four numbers from the view
in vec2 vWorld;
flat in vec4 vRect;                     // the picture's low and high corner in its texture
flat in float vPage;                    // the picture's page in its texture
out vec4 oCol;

uniform sampler2DArray uTex;

// Textures hold colours times their opacity, which filters without dark rims; blending wants plain ones.
vec4 texel(sampler2DArray picture, vec2 uv)
{
    // Where there is only one page, it is taken instead of any other.
    vec4 c = texture(picture, vec3(uv, vPage));
    return vec4(c.rgb / max(c.a, 0.002), c.a);
}

// How solid the picture is there. What lies beside it in its texture counts for nothing.
float opacity(vec2 uv)
{
    bool inside = all(greaterThan(uv, vRect.xy)) && all(lessThan(uv, vRect.zw));
    return inside ? texture(uTex, vec3(uv, vPage)).a : 0.0;
}

// A distance in texels of the picture, as shares of its texture.
vec2 texels(float distance)
{
    return distance / vec2(textureSize(uTex, 0).xy);
}

// 0 to 1, without a pattern.
float hash(vec2 p)
{
    p = fract(p * vec2(0.1031, 0.1030));
    p += dot(p, p.yx + 33.33);
    return fract((p.x + p.y) * p.x * 7.13 + p.y * 3.7);
}

// 0 to 1, smooth; about one hill or hole in each unit.
float noise(vec2 p)
{
    vec2 i = floor(p);
    vec2 f = p - i;
    f = f * f * (3.0 - 2.0 * f);
    float low = mix(hash(i), hash(i + vec2(1.0, 0.0)), f.x);
    float high = mix(hash(i + vec2(0.0, 1.0)), hash(i + vec2(1.0, 1.0)), f.x);
    return mix(low, high, f.y);
}

