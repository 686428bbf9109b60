using System.Runtime.ExceptionServices;
using Engine;
using Lua;

namespace Game;

/// <summary>A function of the patch script that stands in for a method.</summary>
internal sealed class Patch(LuaEnv lua, ScriptMethod method, LuaValue function)
{
    private bool isBodyNext;
    private object?[]? valuesOfBody;
    private ExceptionDispatchInfo? failureOfBody;
    private string toldFailure = "";

    public ScriptMethod Method => method;

    /// <summary>
    /// Runs the function in place of the method. When it fails, the method runs its own body, unless the function had
    /// it do that already.
    /// </summary>
    /// <returns>False when the method shall run its body.</returns>
    public bool Run(object?[] values)
    {
        if (isBodyNext)
            return isBodyNext = false;
        var valuesOfCaller = valuesOfBody;
        valuesOfBody = null;
        try
        {
            if (method.IsRoutine)
                values[^1] = new PatchedRoutine(lua, this, function, values);
            else
                method.TakeResults(lua.Call(function, method.Arguments(values)), values);
            return true;
        }
        catch (Exception e)
        {
            // What the method itself throws reaches its caller as ever.
            for (var cause = e; cause is not null; cause = cause.InnerException)
            {
                if (cause == failureOfBody?.SourceException)
                    failureOfBody.Throw();
            }

            Tell(e);
            if (e is OperationCanceledException)
                lua.Patches.Remove(method.Method);
            valuesOfBody?.CopyTo(values, 0);
            return valuesOfBody is not null;
        }
        finally
        {
            valuesOfBody = valuesOfCaller;
        }
    }

    /// <summary>Runs the method's own body, for the function that stands in for it.</summary>
    public LuaValue[] RunBody(object?[] values)
    {
        isBodyNext = true;
        try
        {
            var results = method.Run(values, isFixed: true);
            valuesOfBody = values;
            return results;
        }
        catch (Exception e)
        {
            failureOfBody = ExceptionDispatchInfo.Capture(e);
            throw;
        }
        finally
        {
            isBodyNext = false;
        }
    }

    /// <summary>Logs why the patch failed, once while the reason stays the same.</summary>
    public void Tell(Exception failure)
    {
        var reason = LuaEnv.Describe(failure);
        if (reason == toldFailure)
            return;
        toldFailure = reason;
        Log.Error($"The patch of {method} failed, and the game does what it did before: {reason}");
    }
}
