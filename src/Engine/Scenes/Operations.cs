using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Calls operations by name: for clip events, clicks, tween ends and countdowns.</summary>
public static class Operations
{
    private static readonly ConcurrentDictionary<(Type Type, string Name), Operation[]> known = new();

    /// <summary>True when the class has an operation of exactly this name with at most one parameter.</summary>
    public static bool Has(Type type, string name) => Of(type, name).Length > 0;

    /// <summary>
    /// Calls the overload that takes the argument, else the one without parameters.
    /// </summary>
    /// <returns>False when there is none.</returns>
    public static bool Call(object target, string name, object? argument = null)
    {
        var overloads = Of(target.GetType(), name);
        if (argument is not null)
        {
            foreach (var overload in overloads)
            {
                if (overload.Parameter?.IsInstanceOfType(argument) == true)
                    return Invoke(overload, target, argument);
            }

            foreach (var overload in overloads)
            {
                if (argument is int number && Widen(overload.Parameter, number) is { } wide)
                    return Invoke(overload, target, wide);
            }
        }

        foreach (var overload in overloads)
        {
            if (overload.Parameter is null)
            {
                Begin(overload.Invoker.Invoke(target), target);
                return true;
            }
        }

        return false;
    }

    /// <summary>The overloads of a name, those of derived classes first.</summary>
    internal static Operation[] Of(Type type, string name) => known.GetOrAdd((type, name), static key =>
    {
        var overloads = new List<Operation>();
        for (var t = key.Type; t is not null && t != typeof(Component) && t != typeof(object); t = t.BaseType)
        {
            foreach (var method in t.GetMethods(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (method.Name == key.Name && !method.ContainsGenericParameters && method.GetParameters() is { Length: <= 1 } parameters)
                    overloads.Add(new Operation(method, MethodInvoker.Create(method), parameters.FirstOrDefault()?.ParameterType));
            }
        }

        return [.. overloads];
    });

    private static object? Widen(Type? wanted, int number) =>
        wanted == typeof(float) ? (float)number
        : wanted is { IsEnum: true } ? Enum.ToObject(wanted, number)
        : null;

    private static bool Invoke(Operation overload, object target, object argument)
    {
        Begin(overload.Invoker.Invoke(target, argument), target);
        return true;
    }

    /// <summary>An operation written as a routine would otherwise never run.</summary>
    private static void Begin(object? result, object target)
    {
        if (result is IEnumerator<Wait?> body && target is Component owner)
            owner.Run(body);
    }

    /// <param name="Parameter">The type of its only parameter; none when it has no parameter.</param>
    internal sealed record Operation(MethodInfo Method, MethodInvoker Invoker, Type? Parameter);
}
