in vec2 view;

uniform vec4 horizon;
uniform vec4 zenith;
uniform vec4 slope;

out vec4 pixel;

void main()
{
    // slope.xy: the height that a ray gains at the middle of the view, and how it grows upwards.
    float up = smoothstep(-0.12, 0.55, slope.x + slope.y * view.y);
    pixel = vec4(mix(horizon.rgb, zenith.rgb, up), 1.0);
}
