in vec2 vUv;
in vec4 vColor;
uniform sampler2D uTex;
out vec4 oCol;

void main()
{
    // The texture holds colours times their opacity, which filters without dark rims; blending wants plain ones.
    vec4 c = texture(uTex, vUv);
    oCol = vec4(c.rgb / max(c.a, 0.002), c.a) * vColor;
}
