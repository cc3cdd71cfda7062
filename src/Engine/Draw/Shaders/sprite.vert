// Points come in world units. Whatever a sprite is drawn with, its vertices look like this.
layout(location = 0) in vec2 aPos;
layout(location = 1) in vec2 aUv;
layout(location = 2) in vec4 aColor;
layout(location = 3) in vec4 aAux;
uniform mat4 uViewProj;
out vec2 vUv;
out vec4 vColor;
out vec4 vAux;

void main()
{
    gl_Position = uViewProj * vec4(aPos, 0.0, 1.0);
    vUv = aUv;
    vColor = aColor;
    vAux = aAux;
}
