using ClientCore;
using static ClientCore.BattleGame;

namespace World;

/// <summary>What a kind of game is about: who stands on the field, what counts, and when it is won.</summary>
internal abstract class GameRules(Match match)
{
    /// <summary>Seconds that the fight lasts at most.</summary>
    public virtual double Length => 180;

    /// <summary>Whether heroes come back after their death.</summary>
    public virtual bool HeroesReturn => true;

    /// <summary>The side that has won, −1 when nobody has; null while that is open.</summary>
    public abstract int? Winner { get; }

    /// <summary>What players have earned together.</summary>
    public virtual int Points => 0;

    protected Match Match { get; } = match;

    public static GameRules For(Match match, GameType type) => type switch
    {
        _ => new Skirmish(match)
    };

    /// <summary>Adds units of the game's own once the players are known, and kinds of units that come later.</summary>
    public virtual void Prepare()
    {
    }

    /// <summary>Adds how each side stands, for games whose clients show it.</summary>
    public virtual void AddStanding(List<CampInfo> standing)
    {
    }

    public virtual void Step()
    {
    }

    public virtual void Fell(Unit unit, Unit by)
    {
    }

    /// <summary>A player chooses one of his heroes by the place in his list.</summary>
    public virtual void Pick(Fighter fighter, int index)
    {
    }

    /// <summary>A player sends another of his heroes.</summary>
    public virtual void Switch(Fighter fighter, Unit unit)
    {
    }
}
