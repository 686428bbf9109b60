using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Calls operations by name: for clip events, clicks, tween ends and countdowns.</summary>
public static class Operations
{
    private static readonly ConcurrentDictionary<(Type Type, string Name), MethodInfo[]> known = new();

    /// <summary>True when the class has an operation of exactly this name with at most one parameter.</summary>
    public static bool Has(Type type, string name) => Of(type, name).Length > 0;

    /// <summary>
    /// Calls the overload that takes the argument, else the one without parameters.
    /// </summary>
    /// <returns>False when there is none.</returns>
    public static bool Call(object target, string name, object? argument = null)
    {
        var overloads = Of(target.GetType(), name);
        foreach (var method in overloads)
        {
            if (method.GetParameters() is [var parameter] && Fit(parameter.ParameterType, argument, out var fitting))
                return Invoke(method, target, [fitting]);
        }

        foreach (var method in overloads)
        {
            if (method.GetParameters().Length == 0)
                return Invoke(method, target, []);
        }

        return false;
    }

    internal static MethodInfo[] Of(Type type, string name) => known.GetOrAdd((type, name), static key =>
    {
        var methods = new List<MethodInfo>();
        for (var t = key.Type; t is not null && t != typeof(Component) && t != typeof(object); t = t.BaseType)
        {
            foreach (var method in t.GetMethods(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (method.Name == key.Name && method.GetParameters().Length <= 1 && !method.ContainsGenericParameters)
                    methods.Add(method);
            }
        }

        return [.. methods];
    });

    private static bool Fit(Type wanted, object? argument, out object? fitting)
    {
        fitting = argument;
        switch (argument)
        {
            case null:
                return false;
            case int number when wanted == typeof(float):
                fitting = (float)number;
                return true;
            case int number when wanted.IsEnum:
                fitting = Enum.ToObject(wanted, number);
                return true;
            default:
                return wanted.IsInstanceOfType(argument);
        }
    }

    private static bool Invoke(MethodInfo method, object target, object?[] arguments)
    {
        method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        return true;
    }
}
