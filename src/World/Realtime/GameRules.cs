using ClientCore;
using static ClientCore.BattleGame;

namespace World;

/// <summary>What a kind of game is about: who stands on the field, what counts, and when it is won.</summary>
internal abstract class GameRules(Match match)
{
    /// <summary>Seconds that the fight lasts at most.</summary>
    public virtual double Length => 180;

    /// <summary>Clients count down so many seconds before anybody can act.</summary>
    public virtual double ReadyTime => 5;

    /// <summary>Whether heroes come back after their death.</summary>
    public virtual bool HeroesReturn => true;

    /// <summary>Seconds in which nothing hurts a hero who has just come back.</summary>
    public virtual double ShelterTime => 0;

    /// <summary>Whether those who have fallen will be back in any way, and keep their places among the others until then.</summary>
    public virtual bool FallenAreAwaited => HeroesReturn;

    /// <summary>Whether all heroes stand on the field from the beginning.</summary>
    public virtual bool HeroesComeAtOnce => true;

    /// <summary>Whether anybody can act now. Clients count down first.</summary>
    public virtual bool IsOn => Match.Fought >= 0;

    /// <summary>Seconds that the clock shows.</summary>
    public virtual double TimeLeft => Length - Math.Max(0, Match.Fought);

    /// <summary>The side that has won, −1 when nobody has; null while that is open.</summary>
    public abstract int? Winner { get; }

    /// <summary>What players have earned together.</summary>
    public virtual int Points => 0;

    protected Match Match { get; } = match;

    public static GameRules For(Match match, BattleOrder order) => order.Game.GameType switch
    {
        GameType.GT_DeathMatch => new DeathMatch(match),
        GameType.GT_Siege => new PointsBattle(match),
        GameType.GT_Boss when order.Quarry is { } quarry => new BossHunt(match, quarry, order.Game.LevelLimitation),
        GameType.GT_SingleTower => new SingleLane(match),
        GameType.GT_Solo or GameType.GT_Tower or GameType.GT_Normal => new Skirmish(match),
        var type => throw new WorldException($"Nobody plays {type} here.")
    };

    /// <summary>Adds units of the game's own once the players are known, and kinds of units that come later.</summary>
    public virtual void Prepare()
    {
    }

    /// <summary>
    /// Somebody whom the players fight together. He grows with what they have made of their heroes, only more slowly, so that
    /// it is worth it.
    /// </summary>
    /// <param name="share">What his level is of theirs.</param>
    protected Card MakeFoe(int unit, double share = 1)
    {
        const double pace = 0.9;
        var players = Match.Fighters.ConvertAll(static fighter => fighter.Player);
        var growth = players.SelectMany(static player => player.Team).Average(static hero => Prowess.Of(hero) - Prowess.Of(HeroBook.Make(hero.ID, hero.Level)));
        return Prowess.Grow(HeroBook.Make(unit, Math.Max(1, (int)(players.Average(static player => player.Level) * share))), growth * pace);
    }

    /// <summary>Adds how each side stands, for games whose clients show it.</summary>
    public virtual void AddStanding(List<CampInfo> standing)
    {
    }

    /// <summary>Everybody is there, and sees the field.</summary>
    public virtual void Begin()
    {
    }

    /// <summary>Somebody sees the field now: tells what he must know besides.</summary>
    public virtual void Greet(Fighter fighter)
    {
    }

    public virtual void Step()
    {
    }

    public virtual void Fell(Unit unit)
    {
    }

    /// <summary>A player chooses one of his heroes by the place in his list.</summary>
    public virtual void Pick(Fighter fighter, int index)
    {
    }
}
