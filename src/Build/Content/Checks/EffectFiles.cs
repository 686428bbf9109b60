using Engine;

namespace Content;

/// <summary>Every effect reads and has a name of its own.</summary>
public sealed class EffectFiles : IContentRule
{
    public void Check(ContentSource source, Mistakes mistakes)
    {
        var library = new EffectLibrary();
        foreach (var effect in source.Below("effects"))
        {
            mistakes.Try(() =>
            {
                library.Add([effect]);
                Effect.Read(effect);
            });
        }
    }
}
