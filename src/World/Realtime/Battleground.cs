namespace World;

/// <summary>Where players fight each other at the same time.</summary>
public sealed class Battleground
{
    private readonly Dictionary<int, (BattleOrder Order, Action<BattleOutcome> Ended)> battles = [];
    private int last;

    /// <summary>Where clients find it.</summary>
    public string Host => "127.0.0.1";

    public int Port => 0;

    /// <summary>Begins a battle for players who are on their way.</summary>
    /// <param name="ended">Called once, however the battle ends.</param>
    /// <returns>The number under which players come in.</returns>
    public int Open(BattleOrder order, Action<BattleOutcome> ended)
    {
        battles.Add(++last, (order, ended));
        return last;
    }

    /// <summary>A player gives up and won't come back.</summary>
    public void Leave(int battle, string uuid)
    {
    }

    /// <summary>Ends a battle.</summary>
    internal void End(int battle, BattleOutcome outcome)
    {
        if (battles.Remove(battle, out var known))
            known.Ended(outcome);
    }
}
