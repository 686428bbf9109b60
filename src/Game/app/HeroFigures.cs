using Engine;

namespace Game;

/// <summary>Heroes as windows and the city show them: their model and its movements, nothing that fights.</summary>
internal static class HeroFigures
{
    private const string Folder = "heroesinui/";

    /// <summary>The template at a path such as "heroesInUI/Axe"; none where no hero has that name.</summary>
    public static SceneObject? Find(string path)
    {
        if (!path.StartsWith(Folder, StringComparison.OrdinalIgnoreCase))
            return null;
        var hero = "heroes/" + path[Folder.Length..];
        var models = Runtime.Current.Single<ModelLibrary>();
        if (models.Find(hero) is null)
            return null;
        var figure = new TemplateReader(Runtime.Current, Lines).Read(path)!;
        figure.Get<HeroAnimations>()!.mVoice = figure.Add(new AudioSource { Sound = VoiceOf(hero) });
        return figure;

        // Of a couple, the second one has a model of its own.
        IReadOnlyList<Node> Lines(string file) => NodeReader.Read(models.Find(hero + "B") is null
            ? $"""
                node figure
                  HeroAnimations
                  DynamicShadow
                  model {hero}
                  animator graph=figure
                """
            : $"""
                node figure
                  HeroAnimations isCoupleHero=yes
                  DynamicShadow
                  node first at=-0.5,0,0
                    model {hero}
                    animator graph=figure
                  node second at=0.5,0,0
                    model {hero}B
                    animator graph=figure
                """, file);
    }

    /// <summary>The sound with which the hero greets, as on coming into a battle.</summary>
    private static string VoiceOf(string hero)
    {
        var packages = Runtime.Current.Single<Packages>();
        return packages.ReadNodes(hero) is [{ Kind: "use" } unit, ..] && packages.ReadNodes(unit.Name) is [var kind, ..]
            ? kind.Children.Find(static line => line is { Kind: "sound", Name: "greeting" })?["plays"] ?? ""
            : "";
    }
}
