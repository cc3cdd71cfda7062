// What a flame lights up: wide and full, with a soft end. Worked out here, as software is slow at looking into pictures.
void main()
{
    vec2 away = 2.0 * vUv - 1.0;
    float near = max(1.0 - dot(away, away), 0.0);
    oCol = vec4(vColor.rgb * vColor.a * near * near, 1.0);
}
