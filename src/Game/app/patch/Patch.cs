using System.Runtime.ExceptionServices;
using Engine;
using Lua;

namespace Game;

/// <summary>A function of the patch script that stands in for a method.</summary>
internal sealed class Patch(LuaEnv lua, ScriptMethod method, LuaValue function)
{
    private bool isBodyNext;
    private ExceptionDispatchInfo? failureOfBody;
    private string toldFailure = "";

    public ScriptMethod Method => method;

    /// <summary>Runs the function in place of the method.</summary>
    /// <returns>False when the method shall run its body: the function asked for that, or it failed.</returns>
    public bool Run(object?[] values)
    {
        if (isBodyNext)
            return isBodyNext = false;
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
            // What the method itself would have thrown goes where it would have gone.
            for (var cause = e; cause is not null; cause = cause.InnerException)
            {
                if (cause == failureOfBody?.SourceException)
                    failureOfBody.Throw();
            }

            Tell(e.Message);
            return false;
        }
    }

    /// <summary>Runs the method's own body, for the function that stands in for it.</summary>
    public LuaValue[] RunBody(object?[] values)
    {
        isBodyNext = true;
        try
        {
            return method.Run(values, isFixed: true);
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
    public void Tell(string failure)
    {
        if (failure == toldFailure)
            return;
        toldFailure = failure;
        Log.Error($"The patch of {method} failed, so the game does what it did before: {failure}");
    }
}
