flat in vec3 low;
flat in vec3 high;
in float rise;

out vec4 pixel;

void main()
{
    pixel = vec4(mix(low, high, smoothstep(-0.12, 0.55, rise)), 1.0);
}
