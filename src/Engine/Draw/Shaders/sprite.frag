void main()
{
    oCol = texel(uTex, vUv) * vColor;
}
