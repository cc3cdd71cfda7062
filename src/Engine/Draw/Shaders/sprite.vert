layout(location = 0) in vec2 aPos;
layout(location = 1) in vec2 aUv;
layout(location = 2) in vec4 aColor;
layout(location = 3) in vec4 aAux;
layout(location = 4) in vec4 aRect;     // the picture's low and high corner in its texture
layout(location = 5) in float aPage;

// One value for the whole mesh:
layout(location = 6) in vec4 aTurn;     // its x and y axis in the world
layout(location = 7) in vec2 aOrigin;
layout(location = 8) in vec4 aTint;
layout(location = 9) in vec4 aExtra;
layout(location = 10) in vec4 aBox;     // what a shape of 1 by 1 is stretched to: low corner, size
layout(location = 11) in vec4 aPicture; // what it shows: low and high corner in the texture
layout(location = 12) in float aPicturePage;

uniform mat4 uViewProj;

out vec2 vUv;
out vec4 vColor;
out vec4 vAux;
out vec2 vWorld;
flat out vec4 vRect;
flat out float vPage;

// Where a point of the mesh is now, in the mesh's own units.
vec2 bend(vec2 point);

void main()
{
    vWorld = mat2(aTurn.xy, aTurn.zw) * bend(aBox.xy + aPos * aBox.zw) + aOrigin;
    gl_Position = uViewProj * vec4(vWorld, 0.0, 1.0);
    vUv = mix(aPicture.xy, aPicture.zw, aUv);
    vColor = aColor * aTint;
    vAux = aAux + aExtra;
    vRect = mix(aPicture.xyxy, aPicture.zwzw, aRect);
    vPage = aPage + aPicturePage;
}

