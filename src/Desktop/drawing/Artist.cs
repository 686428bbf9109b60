namespace Desktop;

/// <summary>All that draws, made once a window.</summary>
internal sealed class Artist : IDisposable
{
    public SceneDrawer Scene { get; } = new();

    public void Dispose() => Scene.Dispose();
}
