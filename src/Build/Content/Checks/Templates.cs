using System.Text.RegularExpressions;
using Engine;

namespace Content;

/// <summary>
/// Reads every template as the game does: kinds, fields, operations, styles, included trees and pictures are all there.
/// What others include is read as a part of them, since it may count on their classes.
/// </summary>
public sealed partial class Templates : IContentRule
{
    private static readonly string[] Folders = ["ui/", "effect/", "map/", "scenes/", "heroes/", "heroesinui/", "films/"];

    public void Check(ContentSource source, Mistakes mistakes)
    {
        using var runtime = new Runtime(new RuntimeOptions { FailFast = true });
        Game.GameContent.Open(source.Folder);
        try
        {
            Game.GameContent.ReadLibraries();
        }
        catch (ContentException)
        {
            // The rules for those files tell it; what can be read is added below.
        }

        runtime.Single<Pictures>().Source = source.Pictures;
        var packages = runtime.Single<Packages>();
        runtime.Provide(new ModelLibrary(path => packages.ReadText(path) is not { } text ? null
            : source.Read(path) is [{ Kind: "model" }] ? WithoutShapes(text) : text));
        AddEffects(source, runtime.Single<EffectLibrary>());
        var known = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        var reader = new TemplateReader(runtime, path =>
        {
            known.Add(path + ".txt");
            return source.Read(path + ".txt");
        });
        string[] templates = [.. source.Files.Where(IsTemplate)];
        var parts = templates.SelectMany(f => source.Read(f) ?? []).SelectMany(Included).ToHashSet(StringComparer.OrdinalIgnoreCase);

        // What is a part of nothing but itself comes last.
        foreach (var file in templates.OrderBy(parts.Contains))
        {
            if (known.Contains(file))
                continue;
            var found = new List<ContentException>();
            mistakes.Try(() => reader.Read(file[..^".txt".Length], found));

            // The game reads models by itself, and doesn't know where the content lies.
            foreach (var mistake in found)
                mistakes.Add(new ContentException(mistake.Reason, source.FullPath(mistake.File), mistake.Line));
        }
    }

    private static IEnumerable<string> Included(Node line) =>
        line.Children.SelectMany(Included).Concat(line.Kind == "use" ? [line.Name + ".txt"] : []);

    /// <summary>Leaves out the wrong ones: another rule tells of them.</summary>
    private static void AddEffects(ContentSource source, EffectLibrary library)
    {
        var mistakes = new Mistakes();
        foreach (var effect in source.Below("effects"))
        {
            mistakes.Try(() =>
            {
                Effect.Read(effect);
                library.Add([effect]);
            });
        }
    }

    /// <summary>Templates only need models to be there, with their clips; the shapes take long, and <see cref="FigureStep"/> looks at them.</summary>
    private static string WithoutShapes(string model) => Shapes().Replace(model, "") + "\n  box root size=1,1,1 color=ffffff";

    private static bool IsTemplate(string file) =>
        file.EndsWith(".txt", StringComparison.Ordinal) && Path.GetFileName(file) != "styles.txt"
        && Array.Exists(Folders, f => file.StartsWith(f, StringComparison.OrdinalIgnoreCase));

    [GeneratedRegex("^(?> +)(?!clips ).*", RegexOptions.Multiline)]
    private static partial Regex Shapes();
}
