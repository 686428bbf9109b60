layout(location = 0) in vec3 position;

uniform vec4 horizon;
uniform vec4 zenith;
uniform vec4 slope;

// Not as uniforms: a software renderer looks those up anew for every pixel.
flat out vec3 low;
flat out vec3 high;
out float rise;

void main()
{
    // slope.xy: the height that a ray gains at the middle of the view, and how it grows upwards. slope.z: where the sky begins.
    float height = max(position.y, slope.z);
    rise = slope.x + slope.y * height;
    low = horizon.rgb;
    high = zenith.rgb;
    gl_Position = vec4(position.x, height, 1.0, 1.0);
}
