uniform sampler2D uStill;

// Copies each pixel to the same place.
void main()
{
    oCol = texelFetch(uStill, ivec2(gl_FragCoord.xy), 0);
}
