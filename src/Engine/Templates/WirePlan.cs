/*
 * Ties an event of one component to an operation of another by reflection. Find picks the overload
 * and records what it will be given, or returns null when nothing fits. Attach then adds a handler
 * for one pair of components; it can run for many pairs, because the plan keeps neither source nor
 * target. The event has to be an Action or an Action<T>, which CanAnswer tells beforehand.
 */
using System.Reflection;

namespace Engine;

/// <summary>Which operation answers an event, and what it is given. Shared by all copies of a template.</summary>
internal sealed class WirePlan
{
    private static readonly MethodInfo makeWithValue =
        typeof(WirePlan).GetMethod(nameof(HandlerWithValue), BindingFlags.Static | BindingFlags.NonPublic)!;

    private readonly MethodInvoker add;
    private readonly Operations.Operation operation;
    private readonly Type handlerType;
    private readonly Given given;
    private readonly object? constant;
    /// <summary>
    /// Null when the event is a plain Action; otherwise it turns a handler that takes an object
    /// into the exact Action&lt;T&gt; that the event demands.
    /// </summary>
    private readonly Func<Action<object?>, Delegate>? wrap;

    private WirePlan(EventInfo source, Operations.Operation operation, Given given, object? constant)
    {
        this.operation = operation;
        this.given = given;
        this.constant = constant;
        handlerType = source.EventHandlerType!;
        add = MethodInvoker.Create(source.GetAddMethod(true)!);
        if (ValueOf(source) is { } value)
            wrap = makeWithValue.MakeGenericMethod(value).CreateDelegate<Func<Action<object?>, Delegate>>();
    }

    private enum Given
    {
        Nothing,
        Constant,
        Value,
        Node,
        Cell,
    }

    public static bool CanAnswer(EventInfo source) =>
        source.EventHandlerType == typeof(Action) || ValueOf(source) is not null;

    /// <summary>Chooses the overload that fits what there is to give: a constant, the event's value, the node or its cell.</summary>
    /// <param name="constant">The text between the parentheses, or none.</param>
    public static WirePlan? Find(Kinds kinds, Component source, EventInfo raised, Type target, string name, string? constant)
    {
        var overloads = Operations.Of(target, name);
        // The first overload that fits wins, so the order from Operations.Of decides. Those
        // without a parameter are passed over here and serve only when no other fits.
        foreach (var operation in overloads)
        {
            if (operation.Parameter is not { } wanted)
                continue;
            if (constant is not null)
            {
                // The text is parsed once, here, so every pair attached through this plan is given
                // the same object. A failed parse only moves on to the next overload.
                if (TryParse(kinds, source.Runtime, wanted, constant) is { } value)
                    return new WirePlan(raised, operation, Given.Constant, value);
            }
            else if (ValueOf(raised) is { } value && value.IsAssignableTo(wanted))
            {
                return new WirePlan(raised, operation, Given.Value, null);
            }
            else if (wanted == typeof(SceneObject))
            {
                return new WirePlan(raised, operation, Given.Node, null);
            }
            else if (wanted.IsSubclassOf(typeof(Component)))
            {
                return new WirePlan(raised, operation, Given.Cell, null);
            }
        }

        // A constant that no overload could read gives null, even if an operation without a
        // parameter exists, so the text is not dropped silently.
        return constant is null && Array.Find(overloads, static o => o.Parameter is null) is { } plain
            ? new WirePlan(raised, plain, Given.Nothing, null)
            : null;
    }

    public void Attach(Component source, Component target)
    {
        // Neither side carries a value, so the operation itself can be the handler, with no
        // invoker between.
        if (given == Given.Nothing && wrap is null)
        {
            add.Invoke(source, operation.Method.CreateDelegate(handlerType, target));
            return;
        }

        // The node and the cell are looked up at each raise, not now: a source that was moved
        // below another parent finds its new cell.
        Action<object?> call = given switch
        {
            Given.Nothing => _ => operation.Invoker.Invoke(target),
            Given.Constant => _ => operation.Invoker.Invoke(target, constant),
            Given.Value => value => operation.Invoker.Invoke(target, value),
            Given.Node => _ => operation.Invoker.Invoke(target, source.Object),
            _ => _ => operation.Invoker.Invoke(target, CellOf(source)),
        };
        add.Invoke(source, wrap is null ? () => call(null) : wrap(call));
    }

    private static Type? ValueOf(EventInfo source) =>
        source.EventHandlerType is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(Action<>)
            ? type.GetGenericArguments()[0]
            : null;

    /// <summary>
    /// Boxes the value on its way: an Action&lt;int&gt; raised with 5 hands call the object 5.
    /// </summary>
    private static Delegate HandlerWithValue<T>(Action<object?> call) => (Action<T>)(value => call(value));

    private static object? TryParse(Kinds kinds, Runtime runtime, Type type, string text)
    {
        try
        {
            return FieldText.Parse(kinds, runtime, type, text);
        }
        catch (FormatException)
        {
            return null;
        }
    }

    private Component? CellOf(Component source)
    {
        // The nearest match wins, beginning with the source's own object and then going up its
        // parents; without one the operation is given null.
        for (var obj = source.Object; obj is not null; obj = obj.Parent)
        {
            foreach (var component in obj.GetAll<Component>())
            {
                if (operation.Parameter!.IsInstanceOfType(component))
                    return component;
            }
        }

        return null;
    }
}
