// A mark on the ground. vAux: the part of the picture that it shows, as scale and offset.
void main()
{
    oCol = texel(uTex, vUv * vAux.xy + vAux.zw) * vColor;
}
