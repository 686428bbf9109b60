namespace Engine;

/// <summary>The effects of the game by name.</summary>
public sealed class EffectLibrary
{
    private readonly Dictionary<string, Node> known = [];
    private readonly Dictionary<string, Effect> effects = [];
    private readonly Dictionary<string, SceneObject> templates = [];

    /// <summary>Adds the effects of a file. Each is read when it is first looked for: a game plays few of them.</summary>
    public void Add(IEnumerable<Node> nodes)
    {
        foreach (var node in nodes)
        {
            if (node.Kind != "effect" || node.Name.Length == 0)
                throw node.Error("a file of effects has effects with names");
            if (!known.TryAdd(node.Name, node))
                throw node.Error($"there are two effects \"{node.Name}\"");
        }
    }

    /// <summary>None for an unknown name: a game goes on without an effect.</summary>
    /// <exception cref="ContentException">Its description holds a mistake.</exception>
    public Effect? Find(string name)
    {
        if (!effects.TryGetValue(name, out var effect) && known.TryGetValue(name, out var node))
            effects[name] = effect = Effect.Read(node);
        return effect;
    }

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
