/*
 * Builds the metatable by which Lua reads, writes, calls and prints game objects and classes
 * through reflection. Each metamethod unwraps the ScriptObject; reads and writes then look the
 * name up with Find, which searches the class and its bases as far as ScriptReach opens them and
 * remembers the answer in known. Fields and properties are used directly, methods go through
 * ScriptOverloads, and a key that names no member goes to the indexer.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Lua;

namespace Game;

/// <summary>
/// What scripts can do with objects and classes: read and write fields and properties, take things out of lists and
/// maps, call methods, and call a class to make an object of it.
/// </summary>
internal sealed class ScriptMembers
{
    private static readonly MethodInfo assign = typeof(ScriptMembers).GetMethod(nameof(Assign), BindingFlags.Static | BindingFlags.NonPublic)!;

    private readonly ScriptValues script;
    /// <summary>
    /// The flag keeps a class apart from its instances, as one name can be static for the first and
    /// an instance member for the others. Names that were not found are kept too, as null.
    /// </summary>
    private readonly Dictionary<(Type Type, string Name, bool IsOfClass), object?> known = [];

    public ScriptMembers(ScriptValues script)
    {
        this.script = script;
        Metatable = new LuaTable
        {
            ["__index"] = LuaEnv.Function("get", a => Get(TargetOf(a[0]), a[1])),
            ["__newindex"] = LuaEnv.Function("set", a => Set(TargetOf(a[0]), a[1], a[2])),
            ["__call"] = LuaEnv.Function("call", a => Call(TargetOf(a[0]), a[1..])),
            ["__tostring"] = LuaEnv.Function("tostring", a => [TargetOf(a[0]).ToString()!]),
        };
    }

    private delegate ref T Place<T>();

    public LuaTable Metatable { get; }

    private static object TargetOf(LuaValue value) => value.Read<ScriptObject>().Target;

    private LuaValue[] Get(object target, LuaValue key)
    {
        switch (Find(target, key))
        {
            case FieldInfo field:
                return [script.Write(field.GetValue(target))];
            case PropertyInfo property:
                return [script.Write(property.GetValue(target))];
            // The function is not bound to the object; Lua's obj:name(...) hands that over as the
            // first argument, where ScriptMethod expects it.
            case ScriptOverloads methods:
                return [methods.Function];
            case Type nested:
                return [script.Write(nested)];
        }

        try
        {
            return CallItem(target, target is Array ? "Get" : "get_Item", key);
        }
        catch (KeyNotFoundException)
        {
            // A map without the key gives nil, as a Lua table does. ScriptMethod.Run lets
            // exceptions through unwrapped, so the map's own exception type arrives here.
            return [LuaValue.Nil];
        }
    }

    private LuaValue[] Set(object target, LuaValue key, LuaValue value)
    {
        switch (Find(target, key))
        {
            case FieldInfo field:
                field.SetValue(target, Read(field.FieldType));
                return [];
            // A property that returns a reference has no setter, so the value is written through
            // the reference. This case has to stand before the plain one, which would match too.
            case PropertyInfo { PropertyType: { IsByRef: true } reference } property:
                var type = reference.GetElementType()!;
                assign.MakeGenericMethod(type).Invoke(null, [target, property.GetMethod, Read(type)]);
                return [];
            case PropertyInfo property:
                property.SetValue(target, Read(property.PropertyType));
                return [];
            default:
                return CallItem(target, target is Array ? "Set" : "set_Item", key, value);
        }

        object? Read(Type type) => script.TryRead(value, type, false, out var read)
            ? read
            : throw new InvalidCastException($"{key} of {target} cannot be {ScriptObject.Describe(value)}.");
    }

    private static void Assign<T>(object target, MethodInfo place, T value) => place.CreateDelegate<Place<T>>(target)() = value;

    private LuaValue[] CallItem(object target, string accessor, params ReadOnlySpan<LuaValue> arguments) =>
        Find(target, accessor) is ScriptOverloads methods
            ? methods.Call([script.Write(target), .. arguments])
            : throw new MissingMemberException($"{target} has no {arguments[0]} for scripts.");

    private LuaValue[] Call(object target, LuaValue[] arguments)
    {
        if (target is not Type type)
            return ((ScriptOverloads)Find(target, "Invoke")!).Call([script.Write(target), .. arguments]);
        // The object exists before its constructor runs, so that the constructor can be chosen and
        // run like a method that takes the object first. For Class(1, 2) the arguments are made, 1
        // and 2.
        var made = script.Write(RuntimeHelpers.GetUninitializedObject(type));
        new ScriptOverloads(type.GetConstructors(BindingFlags.Instance | ScriptReach.Members(type)), script).Call([made, .. arguments]);
        return [made];
    }

    private object? Find(object target, LuaValue key)
    {
        // Other keys, such as the number in list[0], name no member and go on to the indexer. A
        // string tries the members first, so an entry of a map is hidden by an open member of the
        // same name.
        if (!key.TryRead<string>(out var name))
            return null;
        var type = target as Type ?? target.GetType();
        var place = (type, name, target is Type);
        if (!known.TryGetValue(place, out var found))
            known[place] = found = Find(type, name, target is Type);
        return found;
    }

    private object? Find(Type type, string name, bool isOfClass)
    {
        var methods = new List<MethodBase>();
        for (var t = type; t is not null; t = t.BaseType)
        {
            if (!ScriptReach.IsOpen(t))
                continue;
            foreach (var member in t.GetMember(name, (isOfClass ? BindingFlags.Static : BindingFlags.Instance) | ScriptReach.Members(t)))
            {
                if (member is EventInfo || !ScriptReach.IsOpen(member))
                    continue;
                // A field, property or nested type ends the search at once, while methods gather
                // from the class up through its bases, so that those of the derived class are
                // tried first.
                if (member is not MethodBase method)
                    return member;
                methods.Add(method);
            }
        }

        return methods.Count > 0 ? new ScriptOverloads(methods, script) : null;
    }
}
