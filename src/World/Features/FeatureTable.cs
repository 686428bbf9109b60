/*
 * Finds by reflection which method of which feature takes which request, once, when the class is
 * first used. The tables hold only types and invokers; the feature itself is fetched from the
 * player at each call, so one table serves all players. Answer looks up the request's type,
 * invokes the method and brings its result into one form.
 */
using System.Collections.Frozen;
using System.Reflection;
using ClientCore;

namespace World;

/// <summary>Which feature answers which request.</summary>
internal static class FeatureTable
{
    /// <summary>
    /// The request type is the key, so no two feature methods may take the same one.
    /// </summary>
    private static readonly FrozenDictionary<Type, (Type Feature, MethodInvoker Method)> Methods =
        typeof(Feature).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Feature))).SelectMany(MethodsOf)
            .ToFrozenDictionary(entry => entry.Request, entry => (entry.Feature, entry.Method));

    private static readonly Type[] Modes = [.. typeof(Feature).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(DungeonMode)))];

    /// <summary>All features that make heroes stronger.</summary>
    public static IReadOnlyList<Type> Strengthening { get; } = Those(typeof(IStrengthens));

    /// <summary>All features that players spend something on for single heroes.</summary>
    public static IReadOnlyList<Type> GivingBack { get; } = Those(typeof(IGivesBack));

    /// <summary>All features that run events.</summary>
    public static IReadOnlyList<Type> RunningEvents { get; } = Those(typeof(IRunsEvents));

    /// <summary>
    /// Asks the player's modes in turn and returns the first that lists the kind, or null.
    /// </summary>
    public static DungeonMode? ModeOf(Resident player, Dungeon.Type kind) =>
        Modes.Select(mode => (DungeonMode)player.Feature(mode)).FirstOrDefault(mode => mode.Types.Contains(kind));

    /// <summary>The replies to a request; false when no feature knows it.</summary>
    public static bool Answer(Resident player, Request request, out IEnumerable<Reply> replies)
    {
        replies = [];
        // The lookup goes by the exact runtime type; a class derived from a listed request isn't
        // found.
        if (!Methods.TryGetValue(request.GetType(), out var found))
            return false;
        var result = found.Method.Invoke(player.Feature(found.Feature), request);
        // A null result gives no replies but still counts as answered. A method written as an
        // iterator runs only when the caller goes through the replies.
        replies = result switch
        {
            Reply reply => [reply],
            IEnumerable<Reply> several => several,
            _ => []
        };
        return true;
    }

    private static Type[] Those(Type kind) =>
        [.. typeof(Feature).Assembly.GetTypes().Where(type => type is { IsAbstract: false } && type.IsSubclassOf(typeof(Feature)) && type.IsAssignableTo(kind))];

    /// <summary>
    /// DeclaredOnly keeps inherited methods out, which would otherwise appear again under each
    /// derived feature with the same request type.
    /// </summary>
    private static IEnumerable<(Type Request, Type Feature, MethodInvoker Method)> MethodsOf(Type feature) => feature
        .GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        .Where(method => method.GetParameters() is [{ ParameterType: var type }] && type.IsSubclassOf(typeof(Request)))
        .Select(method => (method.GetParameters()[0].ParameterType, feature, MethodInvoker.Create(method)));
}
