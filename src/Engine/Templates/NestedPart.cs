using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// The plain classes that templates fill as a part of a component, such as the picture and the two texts of one slot.
/// Each copy of the component gets its own.
/// </summary>
internal static class NestedPart
{
    private static readonly ConcurrentDictionary<Type, bool> types = new();

    public static bool Is(Type type) => types.ContainsKey(type);

    /// <summary>Makes a part of a class that can be one.</summary>
    public static object? Make(Type type)
    {
        if (!type.IsClass || type.IsAbstract || type == typeof(string) || type.IsArray || type.GetConstructor([]) is null)
            return null;
        types.TryAdd(type, true);
        return Activator.CreateInstance(type);
    }
}
