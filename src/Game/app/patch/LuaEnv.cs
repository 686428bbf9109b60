using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;
using Lua;
using Lua.Standard;

namespace Game;

/// <summary>
/// Runs the patch script. The script has what Lua itself offers except ways to files and the system, the classes of
/// the game by their names, and <c>Patch</c>, by which its functions stand in for methods.
/// </summary>
public sealed class LuaEnv : IDisposable
{
    private const int InstructionsAnAlarm = 1_000_000;
    private const int AlarmsAFrame = 50;

    private readonly LuaState state = LuaState.Create();
    private readonly Dictionary<MethodBase, Patch> patches = [];
    private readonly ScriptMembers members;
    private int alarms;

    public LuaEnv()
    {
        Values = new ScriptValues(this);
        members = new ScriptMembers(Values);
        Values.Metatable = members.Metatable;
        state.OpenBasicLibrary();
        state.OpenStringLibrary();
        state.OpenTableLibrary();
        state.OpenMathLibrary();
        state.OpenCoroutineLibrary();
        var globals = state.Environment;
        foreach (var name in (ReadOnlySpan<string>)["dofile", "loadfile", "load", "collectgarbage"])
            globals[name] = LuaValue.Nil;
        globals["print"] = Function("print", static words =>
        {
            Log.Info(string.Join('\t', words));
            return [];
        });
        globals["each"] = Function("each", a => [Each(Values.Read<IEnumerable>(a[0])!)]);
        globals["Patch"] = new LuaTable
        {
            ["replace"] = Function("replace", a => [Replace(a[0], a[1].Read<string>(), a[2])]),
            ["restore"] = Function("restore", a => Restore(a[0], a[1].Read<string>())),
        };
        globals.Metatable = new LuaTable { ["__index"] = Function("class", a => [Values.Write(ScriptReach.Class(a[1].ToString()))]) };
        state.SetHook(Function("watch", _ => Watch()), "", InstructionsAnAlarm);
    }

    internal ScriptValues Values { get; }

    /// <summary>Runs a piece of Lua.</summary>
    /// <param name="name">What error messages call it.</param>
    public void Run(string script, string name) => Finish(state.DoStringAsync(script, name));

    /// <summary>The function at a path of names such as "Patch.install".</summary>
    /// <exception cref="MissingMethodException">The script has none there.</exception>
    public Action Find(string path)
    {
        LuaValue found = state.Environment;
        foreach (var name in path.Split('.'))
            found = found.TryRead<LuaTable>(out var table) ? table[name] : LuaValue.Nil;
        return found.Type == LuaValueType.Function
            ? () => Call(found)
            : throw new MissingMethodException($"The patch script has no function {path}.");
    }

    /// <summary>Once a frame; what runs on and on within one frame is broken off.</summary>
    public void Tick() => alarms = 0;

    /// <summary>Ends the script, and with it all that stands in for methods.</summary>
    public void Dispose()
    {
        foreach (var method in patches.Keys)
            PatchSlot.Fill(method, null);
        patches.Clear();
        state.Dispose();
    }

    /// <summary>Makes a function for scripts. It gets all arguments, and its results are the script's.</summary>
    internal static LuaFunction Function(string name, Func<LuaValue[], LuaValue[]> function) =>
        new(name, (context, _) => new(context.Return(function(context.Arguments.ToArray()))));

    internal LuaValue[] Call(LuaValue function, params ReadOnlySpan<LuaValue> arguments)
    {
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var height = state.Stack.Count;
        try
        {
            return Finish(state.CallAsync(function, arguments));
        }
        catch
        {
            state.Stack.PopUntil(height);
            throw;
        }
    }

    internal LuaState StartCoroutine(LuaValue function) => state.CreateCoroutine(function.Read<LuaFunction>(), true);

    /// <summary>Nothing that scripts can call takes longer than the call.</summary>
    internal static T Finish<T>(ValueTask<T> call) =>
        call.IsCompleted ? call.GetAwaiter().GetResult() : throw new InvalidOperationException("A script cannot wait here.");

    /// <returns>What runs the methods' own bodies, for the function that stands in for them.</returns>
    private LuaValue Replace(LuaValue owner, string name, LuaValue function)
    {
        if (function.Type != LuaValueType.Function)
            throw new ArgumentException($"{name} can only be replaced by a function.");
        var methods = PatchableMethods(owner, name);
        foreach (var method in methods)
        {
            var patch = patches[method] = new Patch(this, new ScriptMethod(method, Values), function);
            PatchSlot.Fill(method, patch.Run);
        }

        if (methods[0] is ConstructorInfo)
            return LuaValue.Nil;
        var overloads = new ScriptOverloads(methods, Values);
        return Function(name, arguments =>
        {
            var (method, values) = overloads.Choose(arguments);
            return patches.TryGetValue(method.Method, out var patch) ? patch.RunBody(values) : method.Run(values, isFixed: true);
        });
    }

    private LuaValue[] Restore(LuaValue owner, string name)
    {
        foreach (var method in PatchableMethods(owner, name))
        {
            patches.Remove(method);
            PatchSlot.Fill(method, null);
        }

        return [];
    }

    /// <summary>All methods of that name that the class itself declares; "new" means its constructors.</summary>
    private MethodBase[] PatchableMethods(LuaValue owner, string name)
    {
        const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var type = Values.Read<Type>(owner) ?? throw new ArgumentException($"{owner} is no class.");
        MethodBase[] named = name == "new"
            ? type.GetConstructors(Own)
            : [.. type.GetMethods(Own | BindingFlags.Static).Where(m => m.Name == name)];
        return Array.FindAll(named, PatchSlot.Has) is { Length: > 0 } patchable
            ? patchable
            : throw new ArgumentException($"{type.Name}.{name} cannot be patched.");
    }

    /// <summary>Gives one thing of a collection after another, for Lua's "for … in".</summary>
    private LuaFunction Each(IEnumerable things)
    {
        var left = things.GetEnumerator();
        return Function("next", _ => [left.MoveNext() ? Values.Write(left.Current) : LuaValue.Nil]);
    }

    private LuaValue[] Watch() => ++alarms > AlarmsAFrame ? throw new OperationCanceledException("It ran too long.") : [];
}
