namespace Engine;

/// <summary>Puts one scene in the place of another.</summary>
public sealed class SceneLoader : IDisposable
{
    private readonly Runtime runtime = Runtime.Current;
    private readonly Queue<SceneLoad> waiting = [];

    // The packages are asked for first, so that they deliver earlier in the same frame.
    private readonly Packages packages = Runtime.Current.Single<Packages>();

    public SceneLoader() => runtime.FrameBegan += Replace;

    /// <summary>
    /// Loads a scene, which is a template, and removes everything that doesn't survive scenes. That happens at the
    /// beginning of a later frame, never within the call of a component.
    /// </summary>
    public SceneLoad Load(string package, string name)
    {
        var load = new SceneLoad(packages.Load<SceneObject>(package, name));
        waiting.Enqueue(load);
        return load;
    }

    public void Dispose() => runtime.FrameBegan -= Replace;

    private void Replace()
    {
        while (waiting.TryPeek(out var load) && (load.IsOver || load.Template.IsOver))
        {
            waiting.Dequeue();
            if (load.IsOver)
                continue;
            if (load.Template.Asset is not { } template)
            {
                load.Error = load.Template.Error ?? "The package has no such scene.";
                continue;
            }

            foreach (var root in runtime.Roots)
            {
                if (!root.SurvivesScenes)
                    root.DestroyNow();
            }

            var scene = template.Clone(rests: true);
            scene.Name = template.Name;
            scene.SetActive(true);
            load.Scene = scene;
        }
    }
}
