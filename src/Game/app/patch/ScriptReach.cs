using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// What scripts can reach: all of the game, and what the rooms below it offer to it, but nothing that leads to files,
/// to other programs or around these limits.
/// </summary>
internal static class ScriptReach
{
    private static readonly Assembly game = typeof(ScriptReach).Assembly;

    private static readonly HashSet<Type> closed =
    [
        typeof(DataFolder), typeof(Credentials), typeof(Web), typeof(Packages), typeof(Typeface), typeof(Kinds), typeof(Operations),
        typeof(Launch), typeof(LaunchSettings), typeof(GalleryContent), typeof(LuaEnv), typeof(PatchSlot),
    ];

    private static readonly HashSet<string> closedMembers =
        [nameof(Utils.ReadFile), nameof(Utils.WriteFile), nameof(Utils.CopyFile), nameof(Utils.MoveFile)];

    private static readonly Type[] others =
        [typeof(Vector2), typeof(Vector3), typeof(Quaternion), typeof(DateTime), typeof(TimeSpan), typeof(Math), typeof(object)];

    private static readonly Lazy<Dictionary<string, Type>> classes = new(static () =>
    {
        var found = new Dictionary<string, Type>();
        foreach (var type in game.GetTypes().Concat(typeof(Client).Assembly.GetExportedTypes()).Concat(typeof(Component).Assembly.GetExportedTypes()).Concat(others))
        {
            if (!type.IsNested && IsOpen(type))
                found.TryAdd(type.Name, type);
        }

        return found;
    });

    /// <summary>The class of that name; the game's own come first.</summary>
    public static Type? Class(string name) => classes.Value.GetValueOrDefault(name);

    public static bool IsOpen(Type type) =>
        type.Assembly == game || type.Assembly == typeof(Client).Assembly || type.Assembly == typeof(Component).Assembly
            ? !closed.Contains(type)
            : others.Contains(type) || type.Namespace is "System.Collections.Generic" || type.IsArray ||
                type.IsAssignableTo(typeof(ITuple)) || type.BaseType == typeof(MulticastDelegate);

    /// <summary>Which members of an open class there are for scripts.</summary>
    public static BindingFlags Members(Type type) =>
        BindingFlags.DeclaredOnly | BindingFlags.Public | (type.Assembly == game ? BindingFlags.NonPublic : 0);

    public static bool IsOpen(MemberInfo member) => member.DeclaringType != typeof(Utils) || !closedMembers.Contains(member.Name);
}
