/*
 * Works out by reflection which of five callbacks a component class overrides and keeps the answer
 * per type; Component.Attach asks for it and counts a class without Start as started at once.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The callbacks that a component class overrides; only those are ever called.</summary>
[Flags]
internal enum Hook
{
    None = 0,
    Start = 1,
    Step = 2,
    Frame = 4,
    Animate = 8,
    LateFrame = 16,
}

internal static class Hooks
{
    private static readonly ConcurrentDictionary<Type, Hook> known = new();

    private static readonly (string Name, Hook Hook)[] names =
    [
        (nameof(Component.OnStart), Hook.Start),
        (nameof(Component.OnStep), Hook.Step),
        (nameof(Component.OnFrame), Hook.Frame),
        (nameof(Component.OnAnimate), Hook.Animate),
        (nameof(Component.OnLateFrame), Hook.LateFrame),
    ];

    public static Hook Of(Type type) => known.GetOrAdd(type, static t =>
    {
        var hooks = Hook.None;
        foreach (var (name, hook) in names)
        {
            var method = t.GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []);
            // The lookup finds the most derived version, so a declaring type other than Component
            // means an override below it: a class with OnStart and OnFrame gets 1 | 4 = 5.
            if (method!.DeclaringType != typeof(Component))
                hooks |= hook;
        }

        return hooks;
    });
}
