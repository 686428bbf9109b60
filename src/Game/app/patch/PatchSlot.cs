using System.Reflection;
using Engine;

namespace Game;

/// <summary>
/// What a method of a patchable class looks at before it runs its body. The build adds that look to each of them,
/// with a slot that is none until something stands in for the method.
/// </summary>
/// <remarks>Several games can run side by side, so a slot knows whose stand-in is whose.</remarks>
public sealed class PatchSlot
{
    private const byte ReadStaticField = 0x7E;

    private static readonly Lock changes = new();

    private (Runtime Game, Func<object?[], bool> StandIn)[] entries = [];

    /// <summary>Called by a method whose slot is filled.</summary>
    /// <param name="values">
    /// The object and the arguments; the stand-in changes those that are handed over by reference, and puts the
    /// result behind them.
    /// </param>
    /// <returns>False when the method shall run its body.</returns>
    public static bool Call(PatchSlot? slot, object?[] values)
    {
        foreach (var (game, standIn) in slot?.entries ?? [])
        {
            if (game.IsCurrent)
                return standIn(values);
        }

        return false;
    }

    /// <summary>True when the method can be patched.</summary>
    public static bool Has(MethodBase method) => FieldOf(method) is not null;

    /// <summary>Lets something stand in for a method in one game, or nothing any more.</summary>
    public static void Fill(MethodBase method, Runtime game, Func<object?[], bool>? standIn)
    {
        var field = FieldOf(method) ?? throw new ArgumentException($"{method.DeclaringType?.Name}.{method.Name} cannot be patched.");
        lock (changes)
        {
            var entries = (field.GetValue(null) as PatchSlot)?.entries.Where(e => e.Game != game) ?? [];
            if (standIn is not null)
                entries = entries.Append((game, standIn));
            var slot = new PatchSlot { entries = [.. entries] };
            field.SetValue(null, slot.entries.Length > 0 ? slot : null);
        }
    }

    /// <summary>The first thing that a woven method does is to read its slot.</summary>
    private static FieldInfo? FieldOf(MethodBase method) =>
        !method.ContainsGenericParameters && method.GetMethodBody()?.GetILAsByteArray() is [ReadStaticField, .. var rest] &&
        method.Module.ResolveField(BitConverter.ToInt32(rest)) is { } field && field.FieldType == typeof(PatchSlot)
            ? field
            : null;
}
