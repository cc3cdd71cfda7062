// Changes no colour: only the marks count.
void main()
{
    if (opacity(vUv) * vColor.a < 0.5) discard;
    oCol = vec4(0.0);
}
