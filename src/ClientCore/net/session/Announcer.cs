using System.Diagnostics;

namespace ClientCore;

/// <summary>Raises events so that a subscriber which fails is heard of and leaves the others their news.</summary>
public abstract class Announcer
{
    /// <summary>A message could not be read, or a subscriber failed. Without a listener it is written to <see cref="Trace"/>.</summary>
    public event Action<Exception>? Failed;

    /// <summary>Calls each subscriber by itself.</summary>
    protected void Tell<T>(T? subscribers, Action<T> call) where T : Delegate
    {
        foreach (var subscriber in Delegate.EnumerateInvocationList(subscribers))
        {
            Reaches(subscriber);
            try
            {
                call(subscriber);
            }
            catch (Exception e)
            {
                Fail(e);
            }
        }
    }

    /// <summary>Somebody is about to hear something.</summary>
    protected virtual void Reaches(Delegate subscriber)
    {
    }

    protected void Fail(Exception e)
    {
        if (Failed is null)
            Trace.TraceError($"{GetType().Name}: {e}");
        else
            Failed(e);
    }
}
