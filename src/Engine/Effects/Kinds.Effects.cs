/*
 * Registers the "effect" part, which fails on an unknown effect name, and a lookup by name that
 * passes on whatever Find gives, even null.
 */
namespace Engine;

public sealed partial class Kinds
{
    partial void AddEffects()
    {
        AddPart("effect", static (obj, line) => obj.Add(new ParticleEffect
        {
            Effect = obj.Runtime.Single<EffectLibrary>().Find(line.Name) ?? throw line.Error($"there is no effect \"{line.Name}\""),
            PlaysAtOnce = line.Bool("plays", true),
            SortingOrder = line.Int("order"),
        }));
        AddValue(static (name, runtime) => runtime.Single<EffectLibrary>().Find(name));
    }
}
