// Takes the day's light away.
uniform vec4 _OverlayColor;
uniform float _OverlayStrength;

void main()
{
    oCol = vec4(mix(vec3(1.0), _OverlayColor.rgb, _OverlayStrength), 1.0);
}
