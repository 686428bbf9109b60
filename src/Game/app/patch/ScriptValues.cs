/*
 * Converts values between C# and Lua in both directions, steered on the way back by the C# type
 * that is wanted. Write turns simple values into Lua's own and wraps the rest in a ScriptObject
 * with the one shared metatable. TryRead does the reverse; it calls itself through ReadTable for
 * each item of a list, and through the delegates that ReadFunction compiles, which write their
 * arguments, call Lua and read the result. Two weak tables keep wrappers and delegates the same
 * for as long as their keys live.
 */
using System.Collections;
using System.Linq.Expressions;
using System.Runtime.CompilerServices;
using Engine;
using Lua;

namespace Game;

/// <summary>
/// Carries values between the game and its scripts. Numbers, texts and truths become Lua's own; all else stays what it
/// is, and a script reaches into it.
/// </summary>
internal sealed class ScriptValues
{
    /// <summary>
    /// This is 9007199254740992, up to which a double holds each whole number exactly. Write
    /// compares after converting to double, so a long of 9007199254740994 goes to the script as a
    /// held object.
    /// </summary>
    private const double LargestExact = 1L << 53;

    private readonly LuaEnv lua;
    private readonly LuaTable metatable;
    /// <summary>
    /// Keys are compared by reference and held weakly, so an entry goes with its game object
    /// although the wrapper refers back to it.
    /// </summary>
    private readonly ConditionalWeakTable<object, ScriptObject> objects = [];
    /// <summary>
    /// One Lua function can serve several delegate types, hence a dictionary for each function.
    /// </summary>
    private readonly ConditionalWeakTable<LuaFunction, Dictionary<Type, Delegate>> delegates = [];

    public ScriptValues(LuaEnv lua)
    {
        this.lua = lua;
        metatable = new ScriptMembers(this).Metatable;
    }

    /// <summary>
    /// The order of the cases matters: large longs must be caught before the general number case
    /// would round them. An enum goes out as its number, while char, decimal and DateTime lie
    /// outside the range of type codes and are held.
    /// </summary>
    public LuaValue Write(object? value) => value switch
    {
        null => LuaValue.Nil,
        bool truth => truth,
        string text => text,
        long or ulong when Math.Abs(Convert.ToDouble(value)) > LargestExact => Hold(value),
        IConvertible number when number.GetTypeCode() is >= TypeCode.SByte and <= TypeCode.Double => number.ToDouble(null),
        ValueType => Hold(value),

        // The same one for the same object, so that scripts can compare it and use it as a key.
        _ => new(objects.GetValue(value, o => new ScriptObject(o, metatable))),
    };

    /// <summary>What the value holds, or none when that is nothing of this type.</summary>
    public T? Read<T>(LuaValue value) where T : class => TryRead(value, typeof(T), true, out var read) ? read as T : null;

    /// <param name="isExact">Refuses what loses something, such as 2.5 as a whole number.</param>
    public bool TryRead(LuaValue value, Type type, bool isExact, out object? read)
    {
        // Go by the returned truth alone: on a mismatch, such as a Lua boolean for a string, read
        // may still hold the unfitting value. Nil fits reference types and nullable ones, with
        // read as null.
        read = null;
        var plain = Nullable.GetUnderlyingType(type);
        if (value.Type == LuaValueType.Nil)
            return plain is not null || !type.IsValueType;
        plain ??= type;
        read = value.Type switch
        {
            LuaValueType.Boolean => value.Read<bool>(),
            LuaValueType.String => value.Read<string>(),
            LuaValueType.Number => ReadNumber(value.Read<double>(), plain, isExact),
            LuaValueType.Function => ReadFunction(value.Read<LuaFunction>(), plain),
            LuaValueType.Table => ReadTable(value.Read<LuaTable>(), plain, isExact),
            _ => value.TryRead<ScriptObject>(out var held) ? held.Target : null,
        };
        return plain.IsInstanceOfType(read);
    }

    /// <summary>
    /// Each call makes a new wrapper, because a boxed value has no lasting identity to look it up
    /// by.
    /// </summary>
    private LuaValue Hold(object value) => new(new ScriptObject(value, metatable));

    private static object? ReadNumber(double number, Type type, bool isExact)
    {
        if (type == typeof(string))
            return isExact ? null : new LuaValue(number).ToString();
        // For a plain object the number picks its own type: 3 becomes an int, while 2.5 and
        // 3000000000 stay doubles because they don't survive the cast to int.
        if (type == typeof(object))
            type = number == (int)number ? typeof(int) : typeof(double);
        var kind = Type.GetTypeCode(type);
        // An enum has the type code of its underlying number, so it passes here. Truncating comes
        // before the conversion, which would round: 3.5 becomes 3 and not 4, or nothing at all
        // when isExact is set.
        if (kind is < TypeCode.SByte or > TypeCode.Double || isExact && kind < TypeCode.Single && number != Math.Truncate(number))
            return null;
        try
        {
            var read = Convert.ChangeType(kind < TypeCode.Single ? Math.Truncate(number) : number, kind);
            return type.IsEnum ? Enum.ToObject(type, read) : read;
        }
        catch (OverflowException)
        {
            return null;
        }
    }

    private IList? ReadTable(LuaTable table, Type type, bool isExact)
    {
        // Only arrays and types with a single generic argument can take a table. A HashSet gets
        // this far too, but TryRead then turns the List down as no instance of it.
        var item = type.IsArray ? type.GetElementType() : type.GetGenericArguments() is [var only] ? only : null;
        if (item is null)
            return null;
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(item))!;
        // Only the array part of the table counts; named keys are ignored. One item that can't be
        // read fails the whole table.
        foreach (var value in table.GetArraySpan()[..table.ArrayLength])
        {
            if (!TryRead(value, item, isExact, out var read))
                return null;
            list.Add(read);
        }

        if (!type.IsArray)
            return list;
        var array = Array.CreateInstance(item, list.Count);
        list.CopyTo(array, 0);
        return array;
    }

    /// <summary>The same delegate for the same function, so that a handler can be removed again.</summary>
    private Delegate? ReadFunction(LuaFunction function, Type type)
    {
        if (type.GetMethod("Invoke") is not { } invoke || !type.IsAssignableTo(typeof(Delegate)))
            return null;
        var made = delegates.GetOrCreateValue(function);
        if (made.TryGetValue(type, out var found))
            return found;
        // Builds a lambda with the exact signature of the delegate, which packs its arguments into
        // an array for Run. An Action<int, string> becomes (a, b) => Run(new object[] { a, b }).
        var parameters = Array.ConvertAll(invoke.GetParameters(), static p => Expression.Parameter(p.ParameterType));
        var arguments = Expression.NewArrayInit(typeof(object), parameters.Select(static p => Expression.Convert(p, typeof(object))));
        var call = Expression.Invoke(Expression.Constant((Func<object?[], object?>)Run), arguments);
        var result = invoke.ReturnType == typeof(void) ? (Expression)call : Expression.Convert(call, invoke.ReturnType);
        return made[type] = Expression.Lambda(type, result, parameters).Compile();

        object? Run(object?[] values)
        {
            // Errors of the script are logged here and don't reach the game code that calls the
            // delegate. A function that returns nothing counts as returning nil, which is fine for
            // a reference type but an error for a bool.
            var expected = invoke.ReturnType;
            try
            {
                var results = lua.Call(function, Array.ConvertAll(values, Write));
                if (expected == typeof(void))
                    return null;
                if (TryRead(results.FirstOrDefault(), expected, false, out var result))
                    return result;
                Log.Error($"A function of the patch script gave no {expected.Name}.");
            }
            catch (Exception e)
            {
                Log.Error($"A function of the patch script failed: {LuaEnv.Describe(e)}");
            }

            // The compiled lambda unboxes this result, which would throw on null for a value type,
            // so an int gets 0 and a bool false.
            return expected.IsValueType && expected != typeof(void) ? RuntimeHelpers.GetUninitializedObject(expected) : null;
        }
    }
}
