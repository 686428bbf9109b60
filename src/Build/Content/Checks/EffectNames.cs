/*
 * Compares the effect names written in the game's compiled code with those that the content
 * offers. InCode scans the IL for texts handed straight to one of the takers, and Check tells each
 * that is neither a node under effects/ nor a file under effect/, whatever its case. A name put
 * together at run time isn't seen.
 */
using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Emit;
using Engine;
using Game;

namespace Content;

/// <summary>Every effect that the game's code names is there.</summary>
public sealed class EffectNames : IContentRule
{
    private const string Common = "effects/common.txt";
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// C# compiles an implicit conversion to a call of op_Implicit, so a literal used as an
    /// EffectName is found like one given to getEffect.
    /// </summary>
    private static readonly MethodBase[] takers =
    [
        typeof(GameManager).GetMethod(nameof(GameManager.getEffect))!,
        typeof(EffectName).GetMethod("op_Implicit", [typeof(string)])!,
    ];

    public void Check(ContentSource source, Mistakes mistakes)
    {
        if (!source.Files.Contains(Common))
            return;
        var known = source.Below("effects").Select(static effect => effect.Name)
            .Concat(source.Files.Where(static f => f.StartsWith("effect/", StringComparison.Ordinal)).Select(Path.GetFileNameWithoutExtension)!)
            .ToHashSet(StringComparer.OrdinalIgnoreCase);
        foreach (var name in InCode().Where(name => !known.Contains(name)))
            mistakes.Add(new ContentException($"the game shows an effect \"{name}\", which is nowhere", source.FullPath(Common), 1));
    }

    /// <summary>All texts that a method of the game hands directly to one of the takers.</summary>
    private static HashSet<string> InCode()
    {
        var module = typeof(GameManager).Module;
        // Tokens have a meaning only within their module, so the takers must be defined in the one
        // scanned.
        var tokens = takers.Select(static m => m.MetadataToken).ToHashSet();
        var names = new HashSet<string>();
        foreach (var method in module.GetTypes().SelectMany(static t => t.GetMethods(Own).Concat<MethodBase>(t.GetConstructors(Own))))
        {
            ReadOnlySpan<byte> code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
            // The pattern takes ten bytes: ldstr and its token (1 + 4), then the call and its
            // token (1 + 4). Instructions aren't decoded; each offset is tried.
            for (var i = 0; i + 10 <= code.Length; i++)
            {
                if (code[i] == OpCodes.Ldstr.Value && (code[i + 5] == OpCodes.Call.Value || code[i + 5] == OpCodes.Callvirt.Value) &&
                    tokens.Contains(BinaryPrimitives.ReadInt32LittleEndian(code[(i + 6)..])))
                    names.Add(module.ResolveString(BinaryPrimitives.ReadInt32LittleEndian(code[(i + 1)..])));
            }
        }

        return names;
    }
}
