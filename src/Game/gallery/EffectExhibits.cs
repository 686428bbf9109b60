/*
 * Makes one exhibit of each node in the effect files. The files are read while the list is
 * enumerated, but a node becomes an effect only when its exhibit is shown.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>All effects, each playing again and again.</summary>
public sealed class EffectExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) => content.List("effects", "")
        .SelectMany(file => NodeReader.Read(content.Read($"effects/{file}.txt")!, $"effects/{file}.txt"))
        .Select(node => new Exhibit("effect", node.Name, () => Show(Effect.Read(node))));

    private static void Show(Effect effect)
    {
        Stage.Set(new Vector3(0, 0.9f, 0), 5);
        var player = new SceneObject(effect.Name).Add(new ParticleEffect { Effect = effect });
        // An endless effect needs no replay. For others the last particles are waited for:
        // duration 2 and lifetime 1 give 3.6.
        if (float.IsFinite(effect.Duration))
            player.Repeat(player.Play, 1.5, effect.Duration + effect.Lifetime + 0.6);
    }
}
