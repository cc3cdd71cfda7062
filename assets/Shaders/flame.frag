// What a flame lights up: the numbers that a picture of 128 × 128 texels and its filter would give, to the last bit. Lights lie over each
// other, and each multiplies what the others rounded. They are worked out here, as software is slow at looking into pictures.
void main()
{
    vec2 at = floor(vUv * 32768.0 + 0.5) / 256.0;
    vec2 part = fract(at - 0.5);
    // From the middle to the texels at the left and below, and to their neighbours.
    vec2 low = at - part - 64.0;
    vec2 high = low + 1.0;
    low = 4096.0 - low * low;
    high *= high;
    float right = 4096.0 - high.x;
    vec4 near = max(vec4(low.x + low.y - 4096.0, right + low.y - 4096.0, low.x - high.y, right - high.y), 0.0);
    near = floor(near * near * (255.0 / 16777216.0) + 0.5);
    float below = floor(near.x + part.x * (near.y - near.x) + 0.5);
    float above = floor(near.z + part.x * (near.w - near.z) + 0.5);
    float light = floor(below + part.y * (above - below) + 0.5) / 255.0;
    oCol = vec4(vColor.rgb * vColor.a * light, 1.0);
}
