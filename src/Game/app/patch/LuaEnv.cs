using System.Collections;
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
    private const int AlarmsAFrame = 20;

    private readonly LuaState state = LuaState.Create();
    private int alarms;

    public LuaEnv()
    {
        Values = new ScriptValues(this);
        Patches = new Patches(this);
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
            Log.Info(string.Join('\t', words.Select(ScriptObject.Describe)));
            return [];
        });
        globals["each"] = Function("each", a => [Each(Values.Read<IEnumerable>(a[0]) ?? Array.Empty<object>())]);
        globals["Patch"] = Patches.Table;
        globals.Metatable = new LuaTable { ["__index"] = Function("class", a => [Values.Write(ScriptReach.Class(a[1].ToString()))]) };
        state.SetHook(Function("watch", _ => Watch()), "", InstructionsAnAlarm);
    }

    internal ScriptValues Values { get; }

    internal Patches Patches { get; }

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
        Patches.RemoveAll();
        state.Dispose();
    }

    /// <summary>What went wrong in a script, and in which of its lines.</summary>
    internal static string Describe(Exception failure) => failure switch
    {
        LuaRuntimeException e => $"line {e.LuaTraceback?.LastLine}: {e.InnerException?.Message ?? e.ErrorObject.ToString()}",
        LuaCanceledException e => $"line {e.LuaTraceback?.LastLine}: {e.InnerException?.Message}",
        _ => failure.Message,
    };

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

    internal LuaState StartCoroutine(LuaValue function) => state.CreateCoroutine(function.Read<LuaFunction>(), false);

    /// <summary>Nothing that scripts can call takes longer than the call.</summary>
    internal static T Finish<T>(ValueTask<T> call) =>
        call.IsCompleted ? call.GetAwaiter().GetResult() : throw new InvalidOperationException("A script cannot wait here.");

    /// <summary>Gives one thing of a collection after another, for Lua's "for … in".</summary>
    private LuaFunction Each(IEnumerable things)
    {
        var left = things.GetEnumerator();
        return Function("next", _ => [left.MoveNext() ? Values.Write(left.Current) : LuaValue.Nil]);
    }

    private LuaValue[] Watch()
    {
        if (++alarms < AlarmsAFrame)
            return [];
        alarms = 0;
        throw new OperationCanceledException("It ran too long.");
    }
}
