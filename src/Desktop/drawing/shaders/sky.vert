layout(location = 0) in vec3 position;

out vec2 view;

void main()
{
    view = position.xy;
    gl_Position = vec4(position.xy, 1.0, 1.0);
}
