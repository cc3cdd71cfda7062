// Darkens the corners of the board.
uniform vec4 _FrameRect;                // its middle, and 1 / half its size
uniform float _Strength;
uniform float _Radius;                  // 2: the very corner
uniform float _Softness;

void main()
{
    vec2 p = (vWorld - _FrameRect.xy) * _FrameRect.zw;
    oCol = vec4(0.05, 0.04, 0.08, _Strength * smoothstep(_Radius - _Softness, _Radius, dot(p, p)));
}
