layout(location = 0) in vec3 position;
layout(location = 1) in vec3 direction;
layout(location = 2) in float bone;
layout(location = 3) in vec4 color;

uniform vec4 camera[4];
uniform vec4 eye;
uniform vec4 forward;
uniform vec4 haze;
uniform vec4 light;
uniform vec4 look[5];
uniform vec4 bones[3 * 64];

// What goes to the pixels is kept small: a software renderer prepares it for every triangle. Uniforms are no way around
// that, for it looks them up anew for every single pixel.
out vec4 tone;
#ifdef BY_PIXEL
out vec4 facing;
flat out vec4 air;
flat out float cover;
#endif
#ifdef DISSOLVE
out vec3 place;
#endif

void main()
{
    // Each corner is there twice: the second one, counted from 128, belongs to the outline's shell.
    float ink = step(127.5, bone);
    int first = int(bone - 128.0 * ink + 0.5) * 3;
    vec4 x = bones[first], y = bones[first + 1], z = bones[first + 2];
    vec4 at = vec4(position, 1.0);
    vec3 world = vec3(dot(x, at), dot(y, at), dot(z, at));
    vec3 normal = normalize(vec3(dot(x.xyz, direction), dot(y.xyz, direction), dot(z.xyz, direction)));
#ifdef SHADOW
    // A little of the height is left, so that the depth still tells which of two parts lies above the other.
    world += vec3(look[4].y, -0.95, look[4].z) * (world.y - look[4].x);
#endif
    float away = max(dot(world - eye.xyz, forward.xyz), 0.01);

    // Far outlines keep a pixel's width or so, or they would flicker.
    // The shell's directions are as long as their corners go, at half the scale.
    world += normal * (clamp(eye.w * away * 1.1, look[2].w, look[2].w * 3.0) * ink * length(direction) * 2.0);
    gl_Position = camera[0] * world.x + camera[1] * world.y + camera[2] * world.z + camera[3];

    tone = color * look[0];
    tone.rgb = mix(tone.rgb, vec3(dot(tone.rgb, vec3(0.3, 0.59, 0.11))), look[3].x) * (1.0 + look[3].z);
    tone = mix(tone, vec4(look[2].rgb, look[0].a), ink);
    tone.rgb = mix(tone.rgb, look[1].rgb, look[1].a);
#ifdef SHADOW
    tone.a *= 1.0 - look[4].w * smoothstep(0.6, 0.95, abs(gl_Position.x) / gl_Position.w);
#endif
#ifdef SOFT
    tone.rgb *= mix(vec3(0.62, 0.58, 0.72), vec3(1.0), clamp(dot(normal, light.xyz) * 0.9 + 0.35, 0.0, 1.0));
#endif
    float depth = away * haze.w;
    float mist = 1.0 - exp(-depth * depth);
#ifdef BY_PIXEL
    // The first is light: below 0 dark, from 1 on lit, from 12 on shining. The other two make the rim, which
    // needs both. Ink is lit and has none.
    vec3 bands = vec3(dot(normal, light.xyz) + 0.05, 0.28 + dot(normal, forward.xyz), normal.y - 0.1) / 0.06 + 0.5;
    facing = vec4(mix(bands, vec3(1.0, 0.0, 0.0), ink), mist);
    air = vec4(haze.rgb, look[1].a);
    cover = look[3].w;
#else
    tone = vec4(mix(tone.rgb, haze.rgb, mist) * tone.a, tone.a * look[3].w);
#endif
#ifdef DISSOLVE
    place = position;
#endif
}
