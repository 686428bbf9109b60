using System.Collections.Concurrent;

namespace Engine;

/// <summary>The effects of the game by name. Any thread may ask, so that games side by side can share a library.</summary>
public sealed class EffectLibrary
{
    private readonly ConcurrentDictionary<string, Lazy<Effect>> effects = [];

    public bool IsEmpty => effects.IsEmpty;

    /// <summary>Adds the effects of a file. Each is read when it is first looked for: a game plays few of them.</summary>
    public void Add(IEnumerable<Node> nodes)
    {
        foreach (var node in nodes)
        {
            if (node.Kind != "effect" || node.Name.Length == 0)
                throw node.Error("a file of effects has effects with names");
            if (!effects.TryAdd(node.Name, new Lazy<Effect>(() => Effect.Read(node))))
                throw node.Error($"there are two effects \"{node.Name}\"");
        }
    }

    /// <summary>None for an unknown name: a game goes on without an effect.</summary>
    /// <exception cref="ContentException">Its description holds a mistake.</exception>
    public Effect? Find(string name) => effects.GetValueOrDefault(name)?.Value;
}
