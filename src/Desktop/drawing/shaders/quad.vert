layout(location = 0) in vec3 position;
layout(location = 1) in vec2 point;
layout(location = 2) in vec4 color;
layout(location = 3) in float grey;

uniform vec4 camera[4];

out vec2 at;
out vec4 tint;
flat out float pale;

void main()
{
    gl_Position = camera[0] * position.x + camera[1] * position.y + camera[2] * position.z + camera[3];
    at = point;
    tint = color;
    pale = grey;
}
