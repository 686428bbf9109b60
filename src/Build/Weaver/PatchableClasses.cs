/*
 * Holds the rules of a text file in their order and answers for each class whether it gets slots.
 * Read fills the list, and Include searches it from the end, by class name or source folder.
 */
using Mono.Cecil;

namespace Weaver;

/// <summary>Tells which classes have patch slots. The last rule that fits a class decides.</summary>
public sealed class PatchableClasses
{
    private readonly List<(bool IsPatchable, string Place)> rules = [];

    /// <summary>Reads lines of "+" or "-" and then class names or folders, which end with a slash; "/" is everything.</summary>
    public static PatchableClasses Read(string file)
    {
        var classes = new PatchableClasses();
        var lines = File.ReadAllLines(file);
        for (var i = 0; i < lines.Length; i++)
        {
            var words = lines[i].Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0)
                continue;
            if (words[0] is not ("+" or "-"))
                throw new WeaverException($"{file}({i + 1}): error: A line begins with + or -, not with \"{words[0]}\".");
            classes.rules.AddRange(words.Skip(1).Select(place => (words[0] == "+", place)));
        }

        return classes;
    }

    public bool Include(TypeDefinition type)
    {
        // Nested classes follow the rules of their outermost class.
        while (type.DeclaringType is { } outer)
            type = outer;
        var folder = FolderOf(type);
        // If no rule fits, FindLast returns the default tuple, whose IsPatchable is false.
        return rules.FindLast(r => r.Place == type.Name || r.Place[^1] == '/' && IsBelow(folder, r.Place)).IsPatchable;
    }

    /// <summary>
    /// The slash in front makes whole folder names match: "Game/" fits "/src/Game/Units/" but not
    /// "/src/MyGame/".
    /// </summary>
    private static bool IsBelow(string folder, string place) =>
        place == "/" || folder.Contains("/" + place, StringComparison.Ordinal);

    /// <summary>
    /// Generated files are passed over, as they may lie elsewhere. Without debug points the folder
    /// is empty, and only "/" or the name can fit.
    /// </summary>
    private static string FolderOf(TypeDefinition type)
    {
        var sources = type.Methods.SelectMany(static m => m.DebugInformation.SequencePoints).Select(static p => p.Document.Url.Replace('\\', '/'));
        var source = sources.FirstOrDefault(static s => !s.EndsWith(".g.cs", StringComparison.Ordinal)) ?? "";
        return source[..(source.LastIndexOf('/') + 1)];
    }
}
