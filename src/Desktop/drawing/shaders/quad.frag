in vec2 at;
in vec4 tint;
flat in float pale;

uniform sampler2D picture;

out vec4 pixel;

void main()
{
    pixel = texture(picture, at);
    if (pale < 0.0)
    {
        pixel = pixel.r * tint;
        return;
    }
    pixel *= tint;
    pixel.rgb = mix(pixel.rgb, vec3(dot(pixel.rgb, vec3(0.3, 0.59, 0.11))), pale);
}
