// The vertex shader of all materials. Vertices arrive already projected, so that graphics of many nodes can share a
// batch.

layout(location = 0) in vec4 position;
layout(location = 1) in vec4 color;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec2 uv1;
layout(location = 4) in vec3 extra;

out vec4 vColor;
out vec2 vUv;
out vec2 vUv1;
out vec3 vExtra;
out vec3 vTarget;

void main()
{
    gl_Position = position;
    vColor = color;
    vUv = uv;
    vUv1 = uv1;
    vExtra = extra;
    vTarget = position.xyw;
}
