/*
 * Finds by reflection the operations that start states, so that tests can run them without naming
 * each. All pairs every matching method of every concrete StateBase with a helpful and a harmful
 * variant, grouped by state type. On then puts the state on a unit and calls the method with
 * arguments that Argument picks by type and name.
 */
using System.Numerics;
using System.Reflection;
using System.Text.RegularExpressions;
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>
/// One way to put a state on a unit, found by its name and filled in by the names of its parameters: times are short,
/// amounts are shares or numbers that help or harm.
/// </summary>
public sealed partial record StateStart(Type State, MethodInfo Operation, bool IsNegative)
{
    public const float Seconds = 0.4f;

    /// <summary>All states of the game, those without an operation that starts them left out.</summary>
    public static ILookup<Type, StateStart> All { get; } = (
        from type in typeof(StateBase).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(StateBase)) && !type.IsAbstract
        from operation in type.GetMethods()
        where Names().IsMatch(operation.Name) && operation.GetParameters().Length > 0
        from isNegative in new[] { false, true }
        select new StateStart(type, operation, isNegative)).ToLookup(static s => s.State);

    public StateBase On(ActorBase unit, ActorBase caster)
    {
        // Compares the exact type, since a state derived from this one must not be taken for it. A
        // state already there is used again, so a second call renews it.
        var state = unit.Object.GetAll<StateBase>().FirstOrDefault(s => s.GetType() == State) ??
            unit.Object.Add((StateBase)Activator.CreateInstance(State)!);
        Operation.Invoke(state, [.. Operation.GetParameters().Select(p => Argument(p, unit, caster))]);
        return state;
    }

    public override string ToString() => $"{State.Name}.{Operation.Name}{(IsNegative ? " to harm" : "")}";

    /// <summary>
    /// The $ belongs to Effect alone: setEffect matches and setEffectRange doesn't, while setState
    /// may have any ending.
    /// </summary>
    [GeneratedRegex("^((re)?set(State|Effect$|HungerEffect|ByCommon)|setState|addState|SetRefresh)", RegexOptions.IgnoreCase)]
    private static partial Regex Names();

    private object? Argument(ParameterInfo parameter, ActorBase unit, ActorBase caster)
    {
        var name = parameter.Name!.ToLowerInvariant();
        var type = parameter.ParameterType;
        var amount = IsNegative ? -3000 : 3000;
        // The first match wins, so a float with both "time" and "position" in its name is a time.
        // An ActorBase called target is the bearer, but a SceneObject called target is the
        // caster's. An unknown type throws, which makes a new kind of parameter show up at once.
        return type == typeof(float) ? name.Contains("time") ? Seconds : name.Contains("position") ? 1f : (float)amount
            : type == typeof(int) ? name.Contains("skillid") ? 1 : amount
            : type == typeof(bool) ? name != "needdestroy"
            : type == typeof(string) ? "effects of states"
            : type == typeof(ActorBase) ? name is "actor" or "target" or "targetactor" ? unit : caster
            : type == typeof(ActorType) ? unit.mType
            : type == typeof(SceneObject) ? name.Contains("target") ? caster.Object : GameManager.Instance.getEffect("hit")
            : type == typeof(List<SceneObject>) ? new List<SceneObject> { unit.Object, caster.Object }
            : type == typeof(Vector3) ? new Vector3(20, 0, 0)
            : type == typeof(Color) ? new Color(0, 1, 0)
            : type == typeof(Skill) ? new Skill(1, 1, 8, 3)
            {
                EffectTime = Seconds, EffectNumber = amount, EffectRange = 4, Param = 1, Percent = 3000,
            }
            : throw new NotSupportedException($"{this} takes a {type.Name} called {parameter.Name}.");
    }
}
