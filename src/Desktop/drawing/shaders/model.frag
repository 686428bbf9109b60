in vec4 tone;
in vec4 facing;
#ifdef DISSOLVE
in vec3 place;
#endif

uniform vec4 haze;
uniform vec4 look[5];

out vec4 pixel;

void main()
{
#ifdef HIDDEN
    // Every other stripe: whoever is in front must still be seen, however many faces lie behind one another.
    if (mod(gl_FragCoord.x + gl_FragCoord.y, 4.0) < 2.0)
        discard;
#endif
    vec3 color = tone.rgb;
#if !defined(SOFT) && !defined(PLAIN) && !defined(HIDDEN) && !defined(SHADOW)
    vec3 bands = clamp(facing.xyz, 0.0, 1.0);
    vec3 shaded = color * mix(vec3(0.62, 0.58, 0.72), vec3(1.0), bands.x) * (1.0 + clamp(facing.x - 11.17, 0.0, 1.0) * 0.12);
    color = mix(shaded + bands.y * bands.z * 0.16, color, look[1].a);
#endif
#ifdef DISSOLVE
    vec3 cell = place * 9.0;
    float noise = fract(sin(dot(floor(cell), vec3(12.99, 78.23, 37.72))) * 43758.55);
    noise = noise * 0.35 + 0.65 * (0.5 + 0.5 * sin(cell.x + 2.0 * sin(cell.y * 0.7)) * sin(cell.y * 0.9 + cell.z));
    float left = noise - look[3].y * 1.1 + 0.05;
    if (left < 0.0)
        discard;
    color = mix(color, look[4].rgb, clamp(1.0 - left / 0.09, 0.0, 1.0));
#endif
    color = mix(color, haze.rgb, facing.w);
    pixel = vec4(color * tone.a, tone.a * look[3].w);
}
