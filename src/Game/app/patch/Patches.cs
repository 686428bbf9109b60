/*
 * Puts Lua functions in place of game methods and takes them away again. A script names a class
 * and a method; Find turns that into methods that have a slot, and Replace makes a Patch for each,
 * keeps it in installed and hooks it into the method's PatchSlot for this game. Remove undoes
 * both, so the two have to change together.
 */
using System.Reflection;
using Engine;
using Lua;

namespace Game;

/// <summary>All that the patch script has put in place of methods. Scripts know it as <c>Patch</c>.</summary>
internal sealed class Patches
{
    private readonly Runtime game = Runtime.Current;
    private readonly LuaEnv lua;
    private readonly Dictionary<MethodBase, Patch> installed = [];

    public Patches(LuaEnv lua)
    {
        this.lua = lua;
        Table = new LuaTable
        {
            ["replace"] = LuaEnv.Function("replace", a => [Replace(Find(a[0], a[1].Read<string>()), a[2])]),
            ["restore"] = LuaEnv.Function("restore", a =>
            {
                Remove(Find(a[0], a[1].Read<string>()));
                return [];
            }),
        };
    }

    public LuaTable Table { get; }

    public void Remove(params ReadOnlySpan<MethodBase> methods)
    {
        foreach (var method in methods)
        {
            installed.Remove(method);
            PatchSlot.Fill(method, game, null);
        }
    }

    /// <summary>
    /// The keys are copied first, since Remove takes entries out of the dictionary while it loops.
    /// </summary>
    public void RemoveAll() => Remove([.. installed.Keys]);

    /// <summary>
    /// By-reference marks are dropped and no spaces put in, so Hit(int, ref float) becomes
    /// "Hit(Int32,Single)".
    /// </summary>
    private static string Signature(MethodInfo method) =>
        $"{method.Name}({string.Join(',', method.GetParameters().Select(static p => p.ParameterType.Name.TrimEnd('&')))})";

    /// <returns>What runs the methods' own bodies, for the function that stands in for them.</returns>
    private LuaValue Replace(MethodBase[] methods, LuaValue function)
    {
        if (function.Type != LuaValueType.Function)
            throw new ArgumentException("Only a function can stand in for a method.");
        foreach (var method in methods)
        {
            var patch = installed[method] = new Patch(lua, new ScriptMethod(method, lua.Values), function);
            PatchSlot.Fill(method, game, patch.Run);
        }

        if (methods[0] is ConstructorInfo)
            return LuaValue.Nil;
        var overloads = new ScriptOverloads(methods, lua.Values);
        return LuaEnv.Function(methods[0].Name, arguments =>
        {
            var (method, values) = overloads.Choose(arguments);
            return installed.TryGetValue(method.Method, out var patch) ? patch.RunBody(values) : method.Run(values, isFixed: true);
        });
    }

    /// <summary>
    /// The methods that the class itself declares under a name; "name(Int32,ActorBase)" means one of them alone, and
    /// "new" the constructors.
    /// </summary>
    private MethodBase[] Find(LuaValue owner, string name)
    {
        const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var type = lua.Values.Read<Type>(owner) ?? throw new ArgumentException($"There is no class to find {name} in.");
        MethodBase[] named = name == "new"
            ? type.GetConstructors(Own)
            : [.. type.GetMethods(Own | BindingFlags.Static).Where(m => name == m.Name || name == Signature(m))];
        // Methods without a slot are left out. At least one remains, which Replace relies on when
        // it reads methods[0].
        return Array.FindAll(named, PatchSlot.Has) is { Length: > 0 } patchable
            ? patchable
            : throw new ArgumentException($"{type.Name}.{name} cannot be patched.");
    }
}
