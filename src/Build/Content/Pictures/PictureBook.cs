/*
 * Loads the drawing rules and answers questions about them. The constructor reads colours, shapes,
 * sets and recipes first, then builds the picture rules, puts pictures drawn by hand in front, and
 * has LayerCheck look through the layers. Afterwards FindPicture notes which paths other content
 * wants, and PictureStep draws them: Layers expands a rule for one path, and Describe turns the
 * result into text for a digest. All requests must have come before PictureStep reads Asked.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Engine;
using SkiaSharp;

namespace Content;

/// <summary>Everything that the drawing rules say: colours, silhouettes, sets, recipes and the rules themselves.</summary>
public sealed partial class PictureBook : IPictureSource
{
    private readonly Dictionary<string, Node> recipes = [];
    private readonly Dictionary<string, IReadOnlyList<Node>> sets = [];
    private readonly Dictionary<string, Node> silhouettes = [];
    /// <summary>
    /// Order counts, because Find takes the first rule that covers a path.
    /// </summary>
    private readonly List<PictureRule> rules = [];
    /// <summary>
    /// Ignores case, so two spellings of a path ask for one picture, and takes additions from
    /// several threads.
    /// </summary>
    private readonly ConcurrentDictionary<string, PictureRule> asked = new(StringComparer.OrdinalIgnoreCase);

    public PictureBook(ContentSource source, Mistakes mistakes)
    {
        Figures = new Figures(source.Folder);
        // Pictures and families wait here until all nodes are read, since they look up their sets
        // when built and a set may stand further down.
        var later = new List<Node>();
        foreach (var node in source.Below("pictures"))
        {
            mistakes.Try(() =>
            {
                switch (node.Kind)
                {
                    case "color":
                        Palette.Add(node);
                        break;
                    case "shape":
                        AddOnce(silhouettes, node, node);
                        break;
                    case "set":
                        AddOnce(sets, node, node.Children);
                        break;
                    case "recipe":
                        AddOnce(recipes, node, node);
                        break;
                    case "picture" or "family":
                        later.Add(node);
                        break;
                    default:
                        throw node.Error($"\"{node.Kind}\" is no part of the drawing rules");
                }
            });
        }

        foreach (var node in later)
            mistakes.Try(() => rules.Add(new PictureRule(node, sets)));
        // Inserted at the front, so that a picture drawn by hand wins over a pattern that covers
        // the same path. "pictures/icons/a.png" serves the path "icons/a".
        foreach (var file in source.Files.Where(static f => f.StartsWith("pictures/", StringComparison.Ordinal) && f.EndsWith(".png", StringComparison.Ordinal)))
            mistakes.Try(() => rules.Insert(0, DrawnByHand(source.FullPath(file), file["pictures/".Length..^".png".Length])));
        // Runs last, because it looks up recipes and shapes that may be defined anywhere. Rules
        // drawn by hand are not in "later": their "file" layer is a kind that LayerCheck does not
        // know.
        var check = new LayerCheck(this, mistakes);
        foreach (var node in later.Concat(recipes.Values))
            check.Run(node);
    }

    public Palette Palette { get; } = new();

    public Figures Figures { get; }

    public IReadOnlyList<PictureRule> Rules => rules;

    /// <summary>What other content has asked for by path, and how it is drawn.</summary>
    public IReadOnlyDictionary<string, PictureRule> Asked => asked;

    /// <summary>The picture that will be at a path, which the build then draws.</summary>
    public Picture? FindPicture(string path)
    {
        if (Find(path) is not { } rule)
            return null;
        // Only paths with a rule are noted; for others the caller gets null and nothing is drawn.
        asked[path] = rule;
        return new Picture(path, (int)rule.Size.Width, (int)rule.Size.Height, rule.Border);
    }

    /// <summary>Finds the rule for a path; the first one that covers it counts.</summary>
    public PictureRule? Find(string path) => rules.Find(r => r.Match(path) is not null);

    public Node Silhouette(string name, Node at) =>
        silhouettes.TryGetValue(name, out var shape) ? shape : throw at.Error($"there is no shape \"{name}\"");

    public Node Recipe(string name, Node at) =>
        recipes.TryGetValue(name, out var recipe) ? recipe : throw at.Error($"there is no recipe \"{name}\"");

    /// <summary>Puts values and recipes in their places, so that the layers can be drawn as they stand.</summary>
    public List<Node> Layers(PictureRule rule, string path) => Expand(rule.Node.Children, rule.Match(path)!, 0);

    /// <summary>Puts values in the places of their names.</summary>
    public static string Fill(string text, Dictionary<string, string> values, Node at) =>
        !text.Contains('$') ? text : Variable().Replace(text, match =>
            values.TryGetValue(match.Groups[1].Value, out var value) ? value : throw at.Error($"${match.Groups[1].Value} is not known here"));

    /// <summary>Everything that the look of the layers depends on.</summary>
    public string Describe(IEnumerable<Node> layers)
    {
        var text = new StringBuilder(Palette.Digest);
        foreach (var layer in layers)
            Describe(layer, text);
        return text.ToString();
    }

    private void Describe(Node layer, StringBuilder text)
    {
        // The brackets keep nesting apart in the text. Shapes, figures and files have their
        // contents added, because a layer only names them and the text would otherwise stay the
        // same when the contents change.
        text.Append('(').Append(layer.Kind).AppendJoin(' ', layer.Values).AppendJoin(' ', layer.Attributes);
        if (layer.Kind == "shape")
            text.Append(Silhouette(layer.Name, layer).Values[1]);
        else if (layer.Kind == "figure")
            text.Append(Figures.Digest(layer.Name));
        else if (layer.Kind == "file")
            text.Append(MadeFiles.Digest(File.ReadAllBytes(layer.Name)));
        foreach (var child in layer.Children)
            Describe(child, text);
        text.Append(')');
    }

    /// <summary>A picture that lies among the rules as a file, in the pixels of its own.</summary>
    private PictureRule DrawnByHand(string file, string path)
    {
        using var picture = SKBitmap.Decode(file) ?? throw new ContentException("this is no picture", file, 1);
        // A canvas unit is two pixels by default, so a file of 128 by 64 pixels gets the size
        // 64,32, and 65 pixels give 32.5.
        var (width, height) = (picture.Width / 2f, picture.Height / 2f);
        // The rule is written as text and read like any other. The invariant culture matters here,
        // since a decimal comma would look like one more number.
        var line = string.Create(CultureInfo.InvariantCulture, $"picture \"{path}\" size={width},{height}\n  file \"{file.Replace('\\', '/')}\"");
        return new PictureRule(NodeReader.Read(line, file)[0], sets);
    }

    private static void AddOnce<T>(Dictionary<string, T> names, Node node, T value)
    {
        if (!names.TryAdd(node.Name, value))
            throw node.Error($"there is another {node.Kind} \"{node.Name}\"");
    }

    private List<Node> Expand(List<Node> layers, Dictionary<string, string> values, int depth)
    {
        var result = new List<Node>();
        foreach (var layer in layers)
        {
            var filled = layer.Copy(text => Fill(text, values, layer));
            // Tested after filling, so a value can switch a layer off. Its children go with it,
            // and a recipe is not even looked up.
            if (filled["if"] is "" or "no")
                continue;
            if (layer.Kind != "use")
            {
                filled.Children.AddRange(Expand(layer.Children, values, depth));
                result.Add(filled);
                continue;
            }

            var recipe = Recipe(filled.Name, layer);
            // Depth counts recipes within recipes, not groups. A "use" at depth 7 still expands;
            // one found at depth 8 is taken for a circle, which would otherwise never end.
            if (depth == 8)
                throw layer.Error($"the recipe \"{filled.Name}\" uses itself");
            // A copy, so that values set for this recipe don't reach the layers beside it.
            var inner = new Dictionary<string, string>(values);
            // The recipe's attributes are defaults and come first, then those of the "use" replace
            // them. Each is filled from what is known so far: with defaults a=1 and b=$a, a use
            // with a=2 leaves b at 1.
            foreach (var (key, value) in recipe.Attributes.Concat(filled.Attributes))
                inner[key] = Fill(value, inner, layer);
            filled.Children.AddRange(Expand(recipe.Children, inner, depth + 1));
            result.Add(filled);
        }

        return result;
    }

    [GeneratedRegex(@"\$([a-zA-Z]\w*)")]
    private static partial Regex Variable();
}
