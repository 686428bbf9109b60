namespace Engine;

/// <summary>Objects that play an effect whenever they are switched on, to be cloned.</summary>
public sealed class EffectTemplates
{
    private readonly Dictionary<string, SceneObject> made = [];

    /// <summary>None where there is no such effect.</summary>
    public SceneObject? Find(string name)
    {
        var runtime = Runtime.Current;
        if (made.TryGetValue(name, out var template) || runtime.Single<EffectLibrary>().Find(name) is not { } effect)
            return template;
        template = new SceneObject(runtime, name, null, isTemplate: true);
        template.Add(new ParticleEffect { Effect = effect });
        return made[name] = template;
    }
}
