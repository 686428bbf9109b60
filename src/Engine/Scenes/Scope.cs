namespace Engine;

/// <summary>
/// What ends together: subscriptions, holds and routines of a window, a battle or a sign-in.
/// Disposing it undoes all of them, newest first; it can then be filled again.
/// </summary>
public sealed class Scope : IDisposable
{
    private const int FewRoutines = 16;

    private readonly List<Action> undos = [];
    private readonly List<Routine> routines = [];
    private int roomForRoutines = FewRoutines;

    /// <summary>Remembers how to undo something that was just done.</summary>
    public void Add(Action undo) => undos.Add(undo);

    public void Add(IDisposable hold) => undos.Add(hold.Dispose);

    /// <summary>Does one thing now and the other when the scope ends, such as adding and removing a handler.</summary>
    public void Add(Action perform, Action undo)
    {
        perform();
        undos.Add(undo);
    }

    /// <summary>Starts a routine of a component that lives longer than this scope, and ends it with the scope.</summary>
    /// <inheritdoc cref="Component.Run"/>
    public Routine? Run(Component owner, IEnumerator<Wait?> body)
    {
        var routine = owner.Run(body);
        if (routine is null or { IsEnded: true })
            return routine;
        if (routines.Count >= roomForRoutines)
        {
            routines.RemoveAll(static r => r.IsEnded);
            roomForRoutines = Math.Max(FewRoutines, routines.Count * 2);
        }

        routines.Add(routine);
        return routine;
    }

    /// <summary>Undoes everything, also when one part of it fails.</summary>
    public void Dispose()
    {
        foreach (var routine in routines.ToArray())
            routine.Stop();
        routines.Clear();
        while (undos.Count > 0)
        {
            var undo = undos[^1];
            undos.RemoveAt(undos.Count - 1);
            try
            {
                undo();
            }
            catch (Exception e)
            {
                Log.Error($"The end of a scope: {e}");
            }
        }
    }
}
