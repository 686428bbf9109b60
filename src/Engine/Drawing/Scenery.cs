namespace Engine;

/// <summary>All that can be seen in one runtime and all that looks at it, in the order in which it came to life.</summary>
public sealed class Scenery
{
    private readonly List<Renderer> renderers = [];
    private readonly List<Camera> cameras = [];

    public IReadOnlyList<Renderer> Renderers => renderers;

    public IReadOnlyList<Camera> Cameras => cameras;

    internal void Add(Renderer renderer) => renderers.Add(renderer);

    internal void Remove(Renderer renderer) => renderers.Remove(renderer);

    internal void Add(Camera camera) => cameras.Add(camera);

    internal void Remove(Camera camera) => cameras.Remove(camera);
}
