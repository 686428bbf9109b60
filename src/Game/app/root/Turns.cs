using Engine;

namespace Game;

/// <summary>Calls the parts of the game one after the other, in the order of <typeparamref name="T"/>, whenever they joined.</summary>
public sealed class Turns<T> where T : struct, Enum
{
    private readonly SortedList<T, Action> turns = [];
    private readonly bool failsFast = Runtime.Current.Options.FailFast;

    /// <summary>Takes a turn, which nobody else has.</summary>
    public void Add(T turn, Action action) => turns.Add(turn, action);

    /// <summary>Whatever fails ends only its own turn.</summary>
    internal void Run()
    {
        for (var i = 0; i < turns.Count; i++)
        {
            try
            {
                turns.GetValueAtIndex(i)();
            }
            catch (Exception e) when (!failsFast)
            {
                Log.Error($"{turns.GetKeyAtIndex(i)}: {e}");
            }
        }
    }
}
