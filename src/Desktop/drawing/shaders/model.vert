layout(location = 0) in vec3 position;
layout(location = 1) in vec3 direction;
layout(location = 2) in float bone;
layout(location = 3) in vec4 color;

uniform vec4 camera[4];
uniform vec4 eye;
uniform vec4 forward;
uniform vec4 haze;
uniform vec4 look[5];
uniform vec4 bones[3 * 64];

out vec3 normal;
out vec4 tone;
out vec3 place;
out float distant;
flat out float ink;

void main()
{
    // Each corner is there twice: the second one, counted from 128, belongs to the outline's shell.
    ink = step(127.5, bone);
    int first = int(bone - 128.0 * ink + 0.5) * 3;
    vec4 x = bones[first], y = bones[first + 1], z = bones[first + 2];
    vec4 at = vec4(position, 1.0);
    vec3 world = vec3(dot(x, at), dot(y, at), dot(z, at));
    normal = normalize(vec3(dot(x.xyz, direction), dot(y.xyz, direction), dot(z.xyz, direction)));
    float away = max(dot(world - eye.xyz, forward.xyz), 0.01);

    // Far outlines keep a pixel's width or so, or they would flicker.
    float width = clamp(eye.w * away * 1.1, look[2].w, look[2].w * 3.0);
    world += normal * width * ink;

    gl_Position = camera[0] * world.x + camera[1] * world.y + camera[2] * world.z + camera[3];
    if (ink > 0.5 && look[2].w <= 0.0)
        gl_Position = vec4(0.0, 0.0, 2.0, 1.0);
    tone = mix(color * look[0], vec4(look[2].rgb, look[0].a), ink);
    place = position;
    float depth = away * haze.w;
    distant = 1.0 - exp(-depth * depth);
}
