in vec3 normal;
in vec4 tone;
in vec3 place;
in float distant;
flat in float ink;

uniform vec4 forward;
uniform vec4 haze;
uniform vec4 light;
uniform vec4 look[5];

out vec4 pixel;

const vec3 shade = vec3(0.62, 0.58, 0.72);

float band(float value, float edge)
{
    return clamp((value - edge) / 0.06 + 0.5, 0.0, 1.0);
}

void main()
{
    vec3 color = tone.rgb;
#ifdef SOFT
    color *= mix(shade, vec3(1.0), clamp(dot(normalize(normal), light.xyz) * 0.9 + 0.35, 0.0, 1.0));
#elif !defined(PLAIN)
    if (ink < 0.5)
    {
        vec3 n = normalize(normal);
        float lit = dot(n, light.xyz);
        color *= mix(shade, vec3(1.0), band(lit, -0.05)) * (1.0 + band(lit, 0.62) * 0.12);
        color += band(1.0 + dot(n, forward.xyz), 0.72) * band(n.y, 0.1) * 0.16;
    }
#endif
    float grey = dot(color, vec3(0.3, 0.59, 0.11));
    color = mix(color, vec3(grey), look[3].x);
    color = mix(color, look[1].rgb, look[1].a);
    color += tone.rgb * look[3].z;
#ifdef DISSOLVE
    vec3 cell = place * 9.0;
    float noise = fract(sin(dot(floor(cell), vec3(12.99, 78.23, 37.72))) * 43758.55);
    noise = noise * 0.35 + 0.65 * (0.5 + 0.5 * sin(cell.x + 2.0 * sin(cell.y * 0.7)) * sin(cell.y * 0.9 + cell.z));
    float left = noise - look[3].y * 1.1 + 0.05;
    if (left < 0.0)
        discard;
    color = mix(color, look[4].rgb, clamp(1.0 - left / 0.09, 0.0, 1.0));
#endif
    color = mix(color, haze.rgb, distant);
    pixel = vec4(color * tone.a, tone.a * look[3].w);
}
