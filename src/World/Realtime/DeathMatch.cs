using ClientCore;
using static ClientCore.BattleGame;
using static ClientCore.BattleGame.CampInfo_DeathMatch;

namespace World;

/// <summary>
/// Two players choose the order of their heroes in turns. Then they send one after the other into duels, until one of them
/// has nobody left. Whoever wins several in a row has done his part.
/// </summary>
internal sealed class DeathMatch(Match match) : GameRules(match)
{
    private const double PickTime = 10;

    /// <summary>Clients count down before the first duel; before the others, they show the winner first.</summary>
    private const double CountDown = 5;
    private const double Pause = 7.2;
    private const int StreakToLeave = 3;

    /// <summary>The winner catches his breath: that much of what he has lost comes back.</summary>
    private const float Breath = 0.3f;

    private readonly List<Corner> corners = [];
    private DeathMatchStatus status = DeathMatchStatus.S_Choosing;
    private int round = 1;
    private double until;

    /// <summary>How long a duel lasts at most.</summary>
    public override double Length => 60;

    public override bool HeroesReturn => false;

    public override bool HeroesComeAtOnce => false;

    public override bool IsOn => status == DeathMatchStatus.S_Playing;

    public override double TimeLeft => Math.Max(0, until - Match.Now);

    public override int? Winner => status == DeathMatchStatus.S_Finished ? corners.FindIndex(static corner => corner.HasAnybody) : null;

    /// <summary>Who chooses now. The two take turns in beginning: one, two, two, one, one, two.</summary>
    private Corner Chooser
    {
        get
        {
            var picks = corners.Sum(static corner => corner.Chosen.Count);
            var isSecond = (picks + 1) / 2 % 2 == 1;
            var chooser = corners[isSecond ? 1 : 0];
            return chooser.HasChosenAll ? corners[isSecond ? 0 : 1] : chooser;
        }
    }

    public override void Prepare() => corners.AddRange(Match.Fighters.Select(static fighter => new Corner(fighter)));

    public override void Begin() => AskForHero();

    public override void Greet(Fighter fighter)
    {
        if (status == DeathMatchStatus.S_Choosing && Chooser.Fighter == fighter && until > 0)
            Tell(EventType.ET_ChooseActor, fighter);
    }

    public override void AddStanding(List<CampInfo> standing) => standing.Add(new CampInfo_DeathMatch
    {
        Round = round,
        Status = status,
        Players =
        [
            .. corners.Select(corner => new PlayerInfo
            {
                CampID = corner.Fighter.Side,
                Choosing = status == DeathMatchStatus.S_Choosing && corner == Chooser,
                CurIndex = corner.Current,
                ActorInfoIndex = [.. corner.Chosen.Select(static unit => unit.Kind)],
                DeadActors = [.. corner.Dead.Select(static unit => unit.Kind)],
                WinningStreakOutActors = [.. corner.Resting.Select(static unit => unit.Kind)]
            })
        ]
    });

    public override void Pick(Fighter fighter, int index)
    {
        if (status != DeathMatchStatus.S_Choosing || Chooser.Fighter != fighter || fighter.Units.ElementAtOrDefault(index) is not { } unit || Chooser.Chosen.Contains(unit))
            return;
        Chooser.Chosen.Add(unit);
        if (!corners.TrueForAll(static corner => corner.HasChosenAll))
        {
            AskForHero();
            return;
        }
        Wait(CountDown);
        Match.Fighters.ForEach(player => Tell(EventType.ET_ChooseEnd, player));
        corners.ForEach(corner => Enter(corner));
    }

    public override void Step()
    {
        switch (status)
        {
            case DeathMatchStatus.S_Choosing:
                var chooser = Chooser.Fighter;
                // Residents think it over, too.
                if (Match.Now >= until || chooser.IsLed && Match.Random.Next(25) == 0 && Match.Now > until - PickTime + 1)
                    Pick(chooser, chooser.Units.IndexOf(Match.Random.GetItems([.. chooser.Units.Except(Chooser.Chosen)], 1)[0]));
                break;
            case DeathMatchStatus.S_WaitNextRound when Match.Now >= until:
                status = DeathMatchStatus.S_Playing;
                until = Match.Now + Length;
                Match.TellStanding();
                break;
            case DeathMatchStatus.S_Playing when Match.Now >= until:
                // With the clock at 0, players are told why one of them falls.
                Match.TellStanding();
                var fighting = corners.OrderBy(static corner => (float)corner.Hero.Life / corner.Hero.MaxLife).ThenBy(_ => Match.Random.Next()).ToList();
                fighting[0].Hero.Life = 0;
                Match.Fall(fighting[0].Hero, fighting[1].Hero);
                break;
        }
    }

    public override void Fell(Unit unit)
    {
        // Whoever has won may still fall to a poison in the same step.
        if (status == DeathMatchStatus.S_Finished)
            return;
        var loser = corners.Find(corner => corner.Fighter == unit.Fighter)!;
        var winner = corners.Find(corner => corner != loser)!;
        (var lost, var won) = (loser.Current, winner.Current);
        loser.Dead.Add(unit);
        loser.Streak = 0;
        if (!loser.HasAnybody)
        {
            status = DeathMatchStatus.S_Finished;
            Match.TellStanding();
            return;
        }

        var leaves = ++winner.Streak >= StreakToLeave && winner.Waiting > 0;
        if (leaves)
        {
            winner.Resting.Add(winner.Hero);
            winner.Streak = 0;
            Match.Withdraw(winner.Hero);
        }
        round++;
        Wait(Pause);
        foreach (var corner in corners)
        {
            var isWinner = corner == winner;
            Match.Tell(new BattleClient.S2C_Event
            {
                Type = (int)EventType.ET_RoundEnd,
                EventInfo = new EventInfo_RoundEnd
                {
                    LoseActorIndex = lost, WinActorIndex = won, IsSelfWin = isWinner, IsSelfDeadWhenRoundEnd = !isWinner || leaves, SelfDeadReason = isWinner && leaves ? 1 : 0
                }
            }, corner.Fighter);
        }
        Enter(loser);
        if (leaves)
            Enter(winner);
        else
            Match.Refresh(winner.Hero, Breath);
    }

    private void AskForHero()
    {
        until = Match.Now + PickTime;
        // Clients take from the standing who has chosen whom.
        Match.TellStanding();
        Tell(EventType.ET_ChooseActor, Chooser.Fighter);
    }

    private void Wait(double seconds)
    {
        status = DeathMatchStatus.S_WaitNextRound;
        until = Match.Now + seconds;
        Match.Calm();
        Match.TellStanding();
    }

    private void Enter(Corner corner)
    {
        corner.Current = corner.Chosen.FindIndex(unit => !corner.IsDone(unit));
        corner.Fighter.Steered = corner.Hero;
        Match.Bring(corner.Hero);
    }

    private void Tell(EventType type, Fighter fighter) => Match.Tell(new BattleClient.S2C_Event { Type = (int)type }, fighter);

    /// <summary>A player with the heroes in the order that he has chosen.</summary>
    private sealed class Corner(Fighter fighter)
    {
        public Fighter Fighter { get; } = fighter;

        public List<Unit> Chosen { get; } = [];

        public List<Unit> Dead { get; } = [];

        /// <summary>Those who have left after a row of victories.</summary>
        public List<Unit> Resting { get; } = [];

        public int Current { get; set; }

        public int Streak { get; set; }

        public Unit Hero => Chosen[Current];

        public bool HasChosenAll => Chosen.Count == Fighter.Units.Count;

        public int Waiting => Chosen.Count(unit => !IsDone(unit) && unit != Hero);

        public bool HasAnybody => Chosen.Exists(unit => !IsDone(unit));

        public bool IsDone(Unit unit) => Dead.Contains(unit) || Resting.Contains(unit);
    }
}
