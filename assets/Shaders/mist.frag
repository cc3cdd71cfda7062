// Soft patches of mist that drift over the whole view.
uniform vec4 _MistColor;
uniform float _MistOpacity;
uniform float _MistScale;
uniform float _MistSoftness;
uniform float _MistCoverage;            // share of the view
uniform float _MistDriftSpeed;
uniform float _MistPhase;
uniform float _ViewportAspect;

void main()
{
    vec2 p = vec2(vUv.x * _ViewportAspect, 1.6 * vUv.y) * _MistScale + vec2(_MistDriftSpeed, 0.25 * _MistDriftSpeed) * _MistPhase;
    p += 0.5 * vec2(noise(p * 1.3 + 2.0), noise(p * 1.3 + 17.0 - 0.05 * _MistPhase));
    float thickness = 0.55 * noise(p) + 0.30 * noise(p * 2.1 + 5.0 - 0.04 * _MistPhase) + 0.15 * noise(p * 4.3 + 11.0);
    float edge = 1.0 - _MistCoverage;
    float on = smoothstep(edge - 0.5 * _MistSoftness, edge + 0.5 * _MistSoftness, thickness);
    oCol = vec4(_MistColor.rgb, _MistOpacity * on);
}
