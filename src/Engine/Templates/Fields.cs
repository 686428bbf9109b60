using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Finds the fields of classes that templates fill, private and inherited ones included.</summary>
internal static class Fields
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, FieldInfo[]> required = new();

    /// <summary>The field of that name, or the one behind an automatic property of that name.</summary>
    public static FieldInfo? Find(Type type, string name)
    {
        for (var t = type; t is not null && t != typeof(Component); t = t.BaseType)
        {
            if ((t.GetField(name, Own) ?? t.GetField($"<{name}>k__BackingField", Own)) is { } field)
                return field;
        }

        return null;
    }

    public static IEnumerable<FieldInfo> All(Type type)
    {
        for (var t = type; t is not null && t != typeof(Component) && t != typeof(object); t = t.BaseType)
        {
            foreach (var field in t.GetFields(Own))
                yield return field;
        }
    }

    /// <summary>The name that people use: that of the property for the field behind an automatic one.</summary>
    public static string NameOf(FieldInfo field) =>
        field.Name.StartsWith('<') ? field.Name[1..field.Name.IndexOf('>')] : field.Name;

    /// <summary>What only a template can fill and may not be none: nodes, components, and arrays of them.</summary>
    public static FieldInfo[] RequiredOf(Type type) => required.GetOrAdd(type, static t =>
    {
        var nullability = new NullabilityInfoContext();
        return [.. All(t).Where(f => IsSceneReference(f.FieldType) && nullability.Create(f).ReadState == NullabilityState.NotNull)];
    });

    public static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    private static bool IsSceneReference(Type type) =>
        type == typeof(SceneObject) || type.IsSubclassOf(typeof(Component)) ||
        ElementOf(type) is { } element && IsSceneReference(element);
}
