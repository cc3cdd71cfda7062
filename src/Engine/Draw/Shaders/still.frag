uniform sampler2D uStill;

// Each pixel where it was drawn before.
void main()
{
    oCol = texelFetch(uStill, ivec2(gl_FragCoord.xy), 0);
}
