// Shadows of clouds that drift over the board, and the warmer light between them.
uniform sampler2DArray _NoiseTex;
uniform vec4 _LiftTone;
uniform vec4 _ShadowTone;
uniform vec4 _CloudDirection;
uniform float _LiftIntensity;
uniform float _ShadowIntensity;
uniform float _ShadowThreshold;
uniform float _ShadowSoftness;
uniform float _CloudScale;              // pictures of the noise in a world unit
uniform float _CloudPhase;              // pictures that it has moved

// Calm enough that roads and grounds keep their colours: players read the board by them.
const float calm = 0.55;

void main()
{
    float thickness = texel(_NoiseTex, vWorld * _CloudScale - _CloudDirection.xy * _CloudPhase).r;
    float shadow = smoothstep(_ShadowThreshold - _ShadowSoftness, _ShadowThreshold + _ShadowSoftness, thickness);
    vec3 light = vec3(1.0) + calm * _LiftTone.rgb * _LiftIntensity * (1.0 - shadow);
    oCol = vec4(0.5 * mix(light, _ShadowTone.rgb, calm * _ShadowIntensity * shadow), 1.0);
}
