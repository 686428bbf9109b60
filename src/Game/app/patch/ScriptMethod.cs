using System.Linq.Expressions;
using System.Reflection;
using Engine;
using Lua;

namespace Game;

/// <summary>
/// A method as scripts see it: the object comes first, arguments that the method only fills are left out, and what it
/// hands back by reference follows its result.
/// </summary>
/// <remarks>Its values stand in one row: the object unless it is static, the arguments, the result if there is one.</remarks>
internal sealed class ScriptMethod
{
    private readonly ScriptValues script;
    private readonly ParameterInfo[] parameters;
    private readonly int first;
    private readonly int length;

    /// <summary>The places and types of what comes back, in the order in which scripts give and get it.</summary>
    private readonly (int Place, Type Type)[] results;

    /// <summary>A delegate is bound to one method, whatever the class of the object overrides.</summary>
    private Type? fixedForm;

    public ScriptMethod(MethodBase method, ScriptValues script)
    {
        Method = method;
        this.script = script;
        parameters = method.GetParameters();
        first = method.IsStatic ? 0 : 1;
        length = first + parameters.Length;
        var given = parameters.Where(static p => p.ParameterType.IsByRef && !p.IsIn).Select(p => (first + p.Position, TypeOf(p)));
        if (method is MethodInfo { ReturnType: var type } && type != typeof(void))
            given = given.Prepend((length++, type));
        results = [.. given];
    }

    public MethodBase Method { get; }

    public bool IsRoutine => Method is MethodInfo method && method.ReturnType == typeof(IEnumerator<Wait>);

    /// <summary>The row of values for a call, or none when the arguments don't fit.</summary>
    public object?[]? Read(LuaValue[] arguments, bool isExact)
    {
        var values = new object?[length];
        var next = 0;
        if (first > 0 && !script.TryRead(Next(), Method.DeclaringType!, isExact, out values[0]))
            return null;
        foreach (var parameter in parameters)
        {
            if (parameter.IsOut)
                continue;
            var argument = Next();
            ref var value = ref values[first + parameter.Position];
            if (argument.Type == LuaValueType.Nil && parameter.HasDefaultValue)
                value = parameter.DefaultValue;
            else if (!script.TryRead(argument, TypeOf(parameter), isExact, out value))
                return null;
        }

        return next >= arguments.Length ? values : null;

        LuaValue Next() => next++ < arguments.Length ? arguments[next - 1] : LuaValue.Nil;
    }

    /// <summary>What a script gets when it stands in for the method.</summary>
    public LuaValue[] Arguments(object?[] values)
    {
        var arguments = new List<LuaValue>(length);
        if (first > 0)
            arguments.Add(script.Write(values[0]));
        foreach (var parameter in parameters)
        {
            if (!parameter.IsOut)
                arguments.Add(script.Write(values[first + parameter.Position]));
        }

        return [.. arguments];
    }

    /// <summary>Takes what a script gave that stood in for the method.</summary>
    public void TakeResults(LuaValue[] given, object?[] values)
    {
        for (var i = 0; i < results.Length; i++)
        {
            var (place, type) = results[i];
            var result = i < given.Length ? given[i] : LuaValue.Nil;
            if (i >= given.Length && values[place] is not null)
                continue;
            if (!script.TryRead(result, type, false, out values[place]))
                throw new InvalidCastException($"{ScriptObject.Describe(result)} is no {type.Name}.");
        }
    }

    /// <param name="isFixed">Runs this very method even where the object's class overrides it.</param>
    public LuaValue[] Run(object?[] values, bool isFixed = false)
    {
        var method = Method;
        var target = first > 0 ? values[0] : null;
        if (isFixed && method is MethodInfo { IsVirtual: true } overridable)
        {
            fixedForm ??= Expression.GetDelegateType([.. parameters.Select(static p => p.ParameterType), overridable.ReturnType]);
            target = Activator.CreateInstance(fixedForm, target, method.MethodHandle.GetFunctionPointer());
            method = fixedForm.GetMethod("Invoke")!;
        }

        var arguments = values[first..(first + parameters.Length)];
        var result = method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        arguments.CopyTo(values, first);
        if (length > first + parameters.Length)
            values[^1] = result;
        return Array.ConvertAll(results, r => script.Write(values[r.Place]));
    }

    public override string ToString() => $"{Method.DeclaringType?.Name}.{Method.Name}";

    private static Type TypeOf(ParameterInfo parameter) =>
        parameter.ParameterType.IsByRef ? parameter.ParameterType.GetElementType()! : parameter.ParameterType;
}
