using ClientCore;
using static ClientCore.BattleGame;

namespace World;

/// <summary>One player a side with all his heroes. Whoever falls stays down until all have fallen; then they come back together.</summary>
internal sealed class SingleLane(Match match) : Skirmish(match)
{
    private const int RestTime = 10;

    private readonly Dictionary<Fighter, double> returns = [];

    public override bool HeroesReturn => false;

    public override bool FallenAreAwaited => true;

    /// <summary>A base outlasts the first time that all who defend it have fallen.</summary>
    protected override int BaseLives => 3;

    public override void Greet(Fighter fighter)
    {
        base.Greet(fighter);
        if (returns.TryGetValue(fighter, out var time))
            TellRest(fighter, time);
    }

    public override void Step()
    {
        base.Step();
        foreach (var (fighter, time) in returns)
        {
            if (Match.Now < time)
                continue;
            returns.Remove(fighter);
            fighter.Steered = fighter.Units[0];
            fighter.Units.ForEach(Match.Bring);
        }
    }

    public override void Fell(Unit unit)
    {
        if (unit.Fighter is not { } fighter)
            return;
        if (fighter.Units.Find(static hero => hero.IsAlive) is { } next)
        {
            if (fighter.Steered == unit)
                Match.Steer(fighter, next);
            return;
        }
        TellRest(fighter, returns[fighter] = Match.Now + RestTime);
    }

    /// <summary>Tells a player when his heroes will be back.</summary>
    private void TellRest(Fighter fighter, double until) => Match.Tell(new BattleClient.S2C_Event
    {
        Type = (int)EventType.ET_ReviveTeamCD, EventInfo = new EeventInfo_ReviveTeamCD { CDTime = Match.SecondsOf(until - Match.Now) }
    }, fighter);
}
