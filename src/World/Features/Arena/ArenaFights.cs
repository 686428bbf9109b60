/*
 * Answers a player's requests about the arena, from the window with rivals and log to the fights.
 * A fight takes two requests: Attack checks all conditions, marks the rival as attacked in the
 * standing and opens a battle; Finish takes that mark away, spends the attempt, moves the places
 * and pays. GiveUp leads an abandoned battle through Finish as well, and Sweep pays a victory
 * without any battle. Places come from the standing of ArenaDays, while rivals, team, best place
 * and log lie in the player's State.Arena.
 */
using ClientCore;
using static ClientCore.Arena;

namespace World;

/// <summary>The arena: rivals of the player's strength, fights for their places, and a defence against theirs.</summary>
public sealed class ArenaFights(Resident player)
    : PlaceFights(player, "arena", SystemOnOffManager.ESystemOnOffType.SOFT_Arena, AttributeType.AT_ArenaPoint, offered: 5)
{
    private const int TopPage = 10;
    /// <summary>
    /// The key in State.Counts. Only a victory in Finish writes it here, so its mere presence tells
    /// that the player has won before: until then, Attack softens neighbours and Finish sets no
    /// pause.
    /// </summary>
    private const string Victories = "arena victories";

    /// <summary>
    /// Having no attempts left doesn't rule it out while AreAttemptsNew is false, because they are
    /// renewed by the requests and not here.
    /// </summary>
    public WhatCanDoType CanDo => IsOpen && Pause == 0 && (Player.Has(Attempt) > 0 || !AreAttemptsNew) ? WhatCanDoType.WCDT_Arena : 0;

    protected override ArenaRules? Rules => ArenaDays.RulesOf(World);

    protected override ArenaLife Life => State.Arena;

    /// <summary>
    /// Builds a new object at each access, so methods that need it more than once keep it in a
    /// local.
    /// </summary>
    private ArenaDays Days => new(World);

    private S2C_GetArenaInfo Get(C2S_GetArenaInfo request)
    {
        if (!IsOpen)
            return new S2C_GetArenaInfo();
        var days = Days;
        // Overdue days and attempts are settled before anything is read, or the reply would show
        // old places and too few attempts.
        days.CatchUp();
        RenewAttempts();
        var standing = days.Standing;
        var place = Enter(standing);
        Info info = new()
        {
            Opened = true,
            ArenaPoint = Player.Has(Attempt),
            Rank = place,
            MaxRank = State.Arena.Best,
            Colddown = Pause,
            ClearColddownPrice = Rules!.PausePrice,
            WinCount = State.Counts.GetValueOrDefault(Victories),
            Teams = [.. State.Arena.Rivals.Select(standing.PlaceOf).Select(rival => Describe(standing, rival))],
            Records = [.. State.Arena.Fights.Select(Tell)]
        };
        // Holds one entry only, under the player's own place.
        info.Rewards[place] = ArenaDays.RewardsOf(place);
        info.BigRewards[place] = [];
        return new S2C_GetArenaInfo { Info = info };
    }

    private S2C_ArenaRefresh Refresh(C2S_ArenaRefresh request)
    {
        if (!IsOpen)
            return new S2C_ArenaRefresh();
        // The old rivals must go before Enter is called, as in Finish after a victory.
        State.Arena.Rivals.Clear();
        Enter(Days.Standing);
        return new S2C_ArenaRefresh { Ok = true };
    }

    private S2C_GetArenaTeam GetTeam(C2S_GetArenaTeam request)
    {
        var team = State.DefenceOf(State.Arena.Team, MostHeroes);
        return new S2C_GetArenaTeam
        {
            Team = { BattlePoint = team.Sum(static card => card.BattlePoint), Level = State.Player.Level, Name = State.Player.Name, Cards = team }
        };
    }

    private S2C_SetArenaTeam SetTeam(C2S_SetArenaTeam request)
    {
        // An empty result means that the list makes no valid team; then the old one stays. What is
        // stored is the list of indices, from which GetTeam works out the cards each time.
        if (Player.FindTeam(request.CardIndexList, MostHeroes).Count == 0)
            return new S2C_SetArenaTeam();
        State.Arena.Team = request.CardIndexList;
        return new S2C_SetArenaTeam { Ok = true };
    }

    private S2C_GetArenaTopTeams GetTop(C2S_GetArenaTopTeams request)
    {
        var standing = Days.Standing;
        // Keeps the range valid for any request: of 23 places, a start at 20 gives the last 3, and
        // a start at 50 becomes 23 and gives none.
        var first = Math.Clamp(request.StartIndex, 0, standing.Count);
        return new S2C_GetArenaTopTeams
        {
            StartIndex = first,
            MaxNum = standing.Count,
            Teams = [.. Enumerable.Range(first, Math.Min(TopPage, standing.Count - first)).Select(place => Describe(standing, place))]
        };
    }

    private S2C_ArenaClearColddown ClearPause(C2S_ArenaClearColddown request)
    {
        // The order matters: Spend comes last, so diamonds are taken only when there is a pause
        // and the player has the privilege to end it.
        var result = Pause == 0 ? ClearColddownResult.CCR_NotColddown
            : !Player.HasPrivilege(SystemOnOffManager.EVipPrivilege.VIP_ResetArenaCD) ? ClearColddownResult.CCR_Failed
            : !Player.Spend(AttributeType.AT_Gems, Rules!.PausePrice) ? ClearColddownResult.CCR_NoEnoughGems
            : ClearColddownResult.CCR_Ok;
        if (result == ClearColddownResult.CCR_Ok)
            EndRest();
        return new S2C_ArenaClearColddown { Result = result };
    }

    private S2C_ArenaAttack Attack(C2S_ArenaAttack request)
    {
        RenewAttempts();
        var standing = Days.Standing;
        var team = Player.FindTeam(request.CardIndexList, MostHeroes);
        var rival = IsOpen ? State.Arena.Rivals.ElementAtOrDefault(request.Index) : null;
        // The first case that applies wins. Attack on the standing has to stay last because it
        // marks the rival, and a request refused for another reason must not leave that mark. An
        // index outside the list gives no rival and so AR_NotChallenger. The attempt is only
        // checked here; Finish spends it.
        S2C_ArenaAttack reply = new()
        {
            Index = request.Index,
            Result = !IsOpen ? AttackResult.AR_Failed
                : rival is null || standing.PlaceOf(rival) < 0 ? AttackResult.AR_NotChallenger
                : Pause > 0 ? AttackResult.AR_AttackColddown
                : team.Count == 0 ? AttackResult.AAR_MemberError
                : Player.Has(Attempt) == 0 ? AttackResult.AR_NoPoint
                : !standing.Attack(UUID, rival) ? AttackResult.AR_DefenseColddown
                : AttackResult.AR_Ok
        };
        if (reply.Result != AttackResult.AR_Ok)
            return reply;

        var battle = Player.Feature<Battles>().Open("arena", rival: rival!);
        battle.Team = request.CardIndexList;
        reply.ChallengerUUID = rival!;
        reply.BattleData = BattleSetup.MakeDuel(battle.UUID, team, standing.At(standing.PlaceOf(rival!)).Defence);

        // Neighbours go easy on beginners. Another player would lose his place by it.
        if (!State.Counts.ContainsKey(Victories) && World.FindPlayer(rival!) is null)
            reply.BattleData = BattleSetup.Spare(reply.BattleData, Rules!.ForBeginners);
        return reply;
    }

    private Reply Finish(C2S_ArenaFinishAttack request) => Player.Feature<Battles>().Settle("arena", request.UUID, battle =>
    {
        var days = Days;
        var standing = days.Standing;
        // Comes before the attempt is spent, so that the rival is free again even when the
        // spending fails and the method returns early.
        standing.EndAttack(UUID, battle.Rival);
        if (!Player.Spend(Attempt))
            return new S2C_ArenaFinishAttack { UUID = request.UUID };
        Player.Count(Deed.ArenaFights);
        // Place, best place, rival and both descriptions are taken before Lift changes the
        // standing. The log and the reply need them as they were. A rival who has left the
        // standing is logged as an empty neighbour.
        var before = Enter(standing);
        var best = State.Arena.Best;
        var rival = standing.PlaceOf(battle.Rival);
        var foe = rival < 0 ? new Neighbour() : standing.At(rival);
        var me = Ladder.Describe(Player);
        if (request.Win)
        {
            Player.Count(Deed.ArenaVictories);
            standing.Lift(UUID, battle.Rival);
            State.Counts[Victories] = State.Counts.GetValueOrDefault(Victories) + 1;
            State.Arena.Rivals.Clear();
        }
        else if (State.Counts.ContainsKey(Victories))
        {
            // Beginners try without a pause until they have won once.
            Rest();
        }

        // Asked again after Lift, for the new place; after a victory this also follows the
        // clearing of the rivals.
        var now = Enter(standing);
        days.Note(State, foe, request.Win, isAttacker: true, now, before);
        if (World.FindPlayer(battle.Rival) is { } defender)
        {
            // The same fight from the other side: the result is turned round, and the places are
            // the defender's own.
            days.Note(defender.State, me, !request.Win, isAttacker: false, standing.PlaceOf(battle.Rival), rival);

            // Whoever looks at the arena sees it at once.
            if (defender.IsPresent)
                defender.Push(defender.Feature<ArenaFights>().Get(new C2S_GetArenaInfo()));
        }

        S2C_ArenaFinishAttack reply = new()
        {
            Ok = true,
            UUID = request.UUID,
            Rewards = Player.Grant(request.Win ? Rules!.Victory : Rules!.Defeat),
            PointChanged = -1,
            NewRank = now,
            OldRank = before,
            NewMaxRank = State.Arena.Best,
            OldMaxRank = best
        };
        // Compares the best place now with the one kept from before the fight, and pays only if
        // that is worth any diamonds.
        if (Rules!.WorthOf(State.Arena.Best, best) is > 0 and var gems)
            reply.MaxRankRewards = Player.Grant(new NReward(AttributeType.AT_Gems, gems));
        return reply;
    }) ?? new S2C_ArenaFinishAttack { UUID = request.UUID };

    /// <summary>Spends an attempt on a victory that is certain, and so lifts nobody.</summary>
    private S2C_ArenaRaids Sweep(C2S_ArenaRaids request)
    {
        // Only the attempt, the deeds and the reward change here. Standing, log, rivals and the
        // count of victories stay, so a sweep doesn't end a beginner's ease.
        RenewAttempts();
        if (!IsOpen || Pause > 0)
            return new S2C_ArenaRaids();
        if (!Player.Spend(Attempt))
            return new S2C_ArenaRaids { Result = SysError.E_NoEnoughArenaPoint };
        Player.Count(Deed.ArenaFights);
        Player.Count(Deed.ArenaVictories);
        return new S2C_ArenaRaids { Result = SysError.E_Ok, Rewards = Player.Grant(Rules!.Victory) };
    }

    /// <summary>
    /// Win is left unset, so giving up counts as a defeat: it costs the attempt, enters the log and
    /// pays what a defeat pays.
    /// </summary>
    protected override void GiveUp(string battle) => Finish(new C2S_ArenaFinishAttack { UUID = battle });

    private static Arena.Team Describe(Standing standing, int place)
    {
        var who = standing.At(place);
        return new Arena.Team
        {
            Rank = place,
            CanChallenge = true,
            WinCount = who.Victories,
            HeadIconID = who.HeadIcon,
            BattlePoint = who.Defence.Sum(static card => card.BattlePoint),
            Level = who.Level,
            Name = who.Name,
            Cards = who.Defence
        };
    }

    private RecordInfo Tell(ArenaLife.Fight fight)
    {
        // The record carries an age in seconds, not a time, so it is worked out anew for each
        // reply: 90 for a fight one and a half minutes ago.
        fight.Record.BattleTime = (int)(World.Clock.Now - fight.Time).TotalSeconds;
        return fight.Record;
    }
}
