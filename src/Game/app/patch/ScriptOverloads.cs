/*
 * Picks the overload that fits a row of Lua arguments and runs it. Choose asks each ScriptMethod
 * to turn the arguments into a row of values, and the first that can is taken; generic methods
 * have their turn only when no plain one fits. Call runs the choice as a normal call, while
 * Patches takes the result of Choose to run a method's own body.
 */
using System.Reflection;
using Lua;

namespace Game;

/// <summary>All methods of one name. A call means the one that takes its arguments.</summary>
internal sealed class ScriptOverloads
{
    private readonly ScriptValues script;
    private readonly ScriptMethod[] methods;
    private readonly MethodInfo[] generic;

    public ScriptOverloads(IReadOnlyCollection<MethodBase> all, ScriptValues script)
    {
        this.script = script;
        generic = [.. all.OfType<MethodInfo>().Where(static m => m.IsGenericMethodDefinition)];
        methods = [.. all.Except(generic).Select(m => new ScriptMethod(m, script))];
        // The name comes from the first method, so the collection must not be empty.
        Function = LuaEnv.Function(all.First().Name, Call);
    }

    public LuaFunction Function { get; }

    public LuaValue[] Call(LuaValue[] arguments)
    {
        var (method, values) = Choose(arguments);
        return method.Run(values);
    }

    /// <summary>Finds the overload; if need be numbers are cut to whole ones.</summary>
    public (ScriptMethod Method, object?[] Values) Choose(LuaValue[] arguments)
    {
        // All overloads get an exact try before any gets a loose one; otherwise an earlier f(int)
        // could take 2.5 cut to a whole number although a later f(double) fits it.
        foreach (var isExact in (ReadOnlySpan<bool>)[true, false])
        {
            foreach (var method in methods)
            {
                if (method.Read(arguments, isExact) is { } values)
                    return (method, values);
            }
        }

        foreach (var method in generic)
        {
            if (ChooseGeneric(method, arguments) is { } choice)
                return choice;
        }

        throw new ArgumentException($"{Function.Name} does not take ({string.Join(", ", arguments.Select(ScriptObject.Describe))}).");
    }

    /// <summary>The classes that a generic method is for stand before its arguments.</summary>
    private (ScriptMethod Method, object?[] Values)? ChooseGeneric(MethodInfo method, LuaValue[] arguments)
    {
        var first = method.IsStatic ? 0 : 1;
        // For an instance method with one type parameter, the arguments (obj, Class, 5) give first
        // = 1 and last = 2: Class closes the method, and Read gets (obj, 5).
        var last = first + method.GetGenericArguments().Length;
        if (arguments.Length < last || Array.ConvertAll(arguments[first..last], script.Read<Type>) is not { } classes || classes.Contains(null))
            return null;
        var made = new ScriptMethod(method.MakeGenericMethod(classes!), script);
        return made.Read([.. arguments[..first], .. arguments[last..]], false) is { } values ? (made, values) : null;
    }
}
