namespace Engine;

/// <summary>The effects of the game by name.</summary>
public sealed class EffectLibrary
{
    private readonly Dictionary<string, Effect> effects = [];
    private readonly Dictionary<string, SceneObject> templates = [];

    /// <summary>Adds the effects of a file.</summary>
    public void Add(IEnumerable<Node> nodes)
    {
        foreach (var node in nodes)
        {
            if (node.Kind != "effect" || node.Name.Length == 0)
                throw node.Error("a file of effects has effects with names");
            if (!effects.TryAdd(node.Name, Effect.Read(node)))
                throw node.Error($"there are two effects \"{node.Name}\"");
        }
    }

    /// <summary>None for an unknown name: a game goes on without an effect.</summary>
    public Effect? Find(string name) => effects.GetValueOrDefault(name);

    /// <summary>An object that plays the effect whenever it is switched on, to be cloned.</summary>
    public SceneObject? FindTemplate(string name)
    {
        if (templates.TryGetValue(name, out var template) || Find(name) is not { } effect)
            return template;
        template = new SceneObject(Runtime.Current, name, null, isTemplate: true);
        template.Add(new ParticleEffect { Effect = effect });
        return templates[name] = template;
    }
}
