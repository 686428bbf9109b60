in vec2 view;

uniform vec4 horizon;
uniform vec4 zenith;
uniform vec4 slope;

out vec4 pixel;

void main()
{
    // slope.xy: the height that a ray gains at the middle of the view, and how it grows upwards.
    float up = clamp(slope.x + slope.y * view.y, 0.0, 1.0);
    pixel = vec4(mix(horizon.rgb, zenith.rgb, sqrt(up)), 1.0);
}
