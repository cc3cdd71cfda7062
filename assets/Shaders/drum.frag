// A drummer's beat on its way over the ground. vUv.y: -1 inside to 1 outside.
uniform vec4 _BeatColor;

void main()
{
    float outward = vUv.y;
    float line = exp(-outward * outward * 150.0);
    float wake = outward < 0.0 ? 0.35 * (1.0 + outward) * (1.0 + outward) : 0.0;
    oCol = vec4(_BeatColor.rgb, _BeatColor.a * max(line, wake));
}
