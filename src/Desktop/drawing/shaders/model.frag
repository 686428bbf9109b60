in vec4 tone;
#ifdef BY_PIXEL
in vec4 facing;
flat in vec4 air;
flat in float cover;
#endif
#ifdef DISSOLVE
in vec3 place;

uniform vec4 look[5];
#endif

out vec4 pixel;

void main()
{
#ifdef HIDDEN
    // Two of five pixels: whoever is in front must still be seen, however many faces lie behind one another.
    // Every second one would cover him, or leave nothing, where the picture is shown at half its size.
    if ((2 * int(gl_FragCoord.x) + 4 * int(gl_FragCoord.y)) % 5 > 1)
        discard;
#endif
#ifdef BY_PIXEL
    vec3 color = tone.rgb;
#ifdef BANDS
    vec3 bands = clamp(facing.xyz, 0.0, 1.0);
    vec3 shaded = color * mix(vec3(0.62, 0.58, 0.72), vec3(1.0), bands.x) * (1.0 + clamp(facing.x - 11.17, 0.0, 1.0) * 0.12);
    color = mix(shaded + bands.y * bands.z * 0.16, color, air.a);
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
    color = mix(color, air.rgb, facing.w);
    pixel = vec4(color * tone.a, tone.a * cover);
#else
    pixel = tone;
#endif
}
