// Light that falls on the board.
void main()
{
    vec4 c = texel(uTex, vUv) * vColor;
    oCol = vec4(c.rgb * c.a, 1.0);
}
