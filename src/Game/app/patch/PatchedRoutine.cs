using System.Collections;
using Engine;
using Lua;
using Lua.Runtime;

namespace Game;

/// <summary>
/// Runs a function of the patch script as a routine. It yields nothing to wait for the next frame, a number to wait
/// for seconds, a <see cref="Wait"/>, or another routine to go through to its end.
/// </summary>
internal sealed class PatchedRoutine(LuaEnv lua, Patch patch, LuaValue function, object?[] values) : INamedRoutine
{
    private readonly LuaState coroutine = lua.StartCoroutine(function);
    private readonly LuaStack stack = new();
    private IEnumerator<Wait?>? inner;
    private bool isBegun;
    private bool isOver;

    public string MethodName => patch.Method.Method.Name;

    public Wait? Current { get; private set; }

    object? IEnumerator.Current => Current;

    public bool MoveNext()
    {
        while (true)
        {
            if (inner?.MoveNext() == true)
            {
                Current = inner.Current;
                return true;
            }

            inner = null;
            if (isOver)
                return false;
            var yielded = Resume();
            inner = lua.Values.Read<IEnumerator<Wait?>>(yielded);
            if (inner is not null)
                continue;
            Current = yielded.TryRead<double>(out var seconds) ? Wait.Seconds(seconds) : lua.Values.Read<Wait>(yielded);
            return !isOver;
        }
    }

    public void Reset() => throw new NotSupportedException();

    public void Dispose() => inner?.Dispose();

    /// <summary>Runs the function up to its next wait.</summary>
    private LuaValue Resume()
    {
        stack.Clear();
        var isFirst = !isBegun;
        isBegun = true;
        if (isFirst)
            stack.PushRange(patch.Method.Arguments(values));
        try
        {
            // What it yielded or returned follows a "true".
            var count = LuaEnv.Finish(coroutine.ResumeAsync(stack));
            isOver = !coroutine.CanResume;
            return count > 1 ? stack[1] : LuaValue.Nil;
        }
        catch (Exception e)
        {
            isOver = true;
            patch.Tell(e);
            return isFirst ? patch.RunBody(values)[0] : LuaValue.Nil;
        }
    }
}
