/*
 * Runs the climb kept in State.Tower, where Floor is the floor last begun, Passed the last one won
 * and Battle the fight that awaits its result. Start opens a battle; Finish has it settled through
 * Battles, which calls Book to note wounds, move Passed and pay. Change swaps the heroes of the
 * open battle, and Leave ends the run. Attempts are counted per day and used up by beginning a
 * climb, not by floors.
 */
using ClientCore;
using static ClientCore.SysError;

namespace World;

/// <summary>The endless tower: three heroes climb floor after floor, and nobody rests until the climb is over.</summary>
public sealed class Tower(Resident player) : Feature(player)
{
    private const int TeamSize = 3;
    private const string Begun = "tower climbs";
    private const string Bought = "tower attempts";
    /// <summary>
    /// Book writes this record and the one for the ladder together with the same value; here only
    /// this one is read.
    /// </summary>
    private const string Highest = "points T_EndlessTower";
    private const string Rank = "ladder RT_EndlessTower";

    private TowerRules Rules => World.Content.Get<TowerRules>("tower");

    /// <summary>
    /// With 1 attempt a day, 1 bought and 1 climb begun, 1 + 1 - 1 = 1 is left.
    /// </summary>
    private int AttemptsLeft => Rules.Attempts + Player.Today(Bought) - Player.Today(Begun);

    /// <summary>
    /// One a day, two from VIP level 4 and three from level 9.
    /// </summary>
    private int MostToBuy => 1 + (State.Player.VipLevel >= 4 ? 1 : 0) + (State.Player.VipLevel >= 9 ? 1 : 0);

    /// <summary>
    /// Each purchase of the day makes the next dearer: at a base price of 50 they cost 50, 100 and
    /// 150.
    /// </summary>
    private int AttemptPrice => Rules.AttemptPrice * (Player.Today(Bought) + 1);

    private int HighestFloor => State.Counts.GetValueOrDefault(Highest);

    /// <summary>What another attempt would cost is told unasked.</summary>
    private IEnumerable<Reply> GetInfo(C2S_GetEndlessTowerInfo request)
    {
        // Lets Wounds answer the next request for heroes with their lives in the tower.
        Player.Feature<Wounds>().Show(isTower: true);
        var run = State.Tower;
        return
        [
            new S2C_GetEndlessTowerInfo
            {
                // A run without a floor has Floor 0 and Passed 0, which would look like a
                // completed stage without the test for Floor > 0.
                Info = new EndlessTower.Info
                {
                    IsStart = run.IsOn,
                    CurrentStage = run.Floor,
                    IsCompleteCurStage = run.Floor > 0 && run.Passed >= run.Floor,
                    HighestStage = HighestFloor,
                    MaxStage = Rules.Floors,
                    AllCleard = run.Passed >= Rules.Floors,
                    DayGetGold = Player.Today(Earned(AttributeType.AT_Gold)),
                    MaxDayGetGold = Rules.GoldADay,
                    DayGetCoin = Player.Today(Earned(AttributeType.AT_ChallengeCoin)),
                    MaxDayGetCoin = Rules.CoinsADay,
                    ChangeMemberCostGold = Rules.ChangeGold,
                    DayLastChallengeNum = AttemptsLeft,
                    FriendsFloor = [.. Player.Feature<Friendships>().Friends.Select(friend =>
                        new EndlessTower.FriendFloorInfo { Name = friend.Name, HeadIcon = friend.HeadIcon, Floor = Ladder.ValueOf(World, friend, RankSystem.RankType.RT_EndlessTower) })]
                }
            },
            TellAttempts(E_EndlessTowerMsg)
        ];
    }

    private S2C_StartEndlessTowerDungeon Start(C2S_StartEndlessTowerDungeon request)
    {
        var run = State.Tower;
        // A lost floor is repeated, since only victories raise Passed: after winning floor 7,
        // floor 8 is offered until it is won.
        var floor = run.IsOn ? run.Passed + 1 : 1;
        // Without a run State.Tower is a climb that is over, so its wounds are left aside.
        List<Card> team = [.. Chosen(request.CardsID).Select(hero => run.IsOn ? run.Hurt(hero) : hero)];
        // Attempts matter only when a climb begins; a run that is on goes on even with none left.
        var result = !Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_EndlessTower) ? E_NotOpen
            : !run.IsOn && AttemptsLeft < 1 ? E_MaxNum
            : floor > Rules.Floors ? E_AllCleared
            : CheckTeam(request.CardsID, team);
        if (result != E_Ok)
            return new S2C_StartEndlessTowerDungeon { Result = result };

        if (!run.IsOn)
        {
            // Reached only after all checks, so a refused start costs no attempt and keeps the old
            // run. The local is replaced too, because floor and battle are written to it below.
            State.Tower = run = new TowerRun { IsOn = true };
            Player.CountToday(Begun);
        }
        var dungeon = DungeonSet.Instance.getDungeon(Rules.DungeonOf(floor));
        var battle = Player.Feature<Battles>().Begin("floor", dungeon, team, Rules.LevelOf(floor));
        (run.Floor, run.Battle) = (floor, battle.UUID);
        return new S2C_StartEndlessTowerDungeon
        {
            Result = E_Ok,
            DungeonID = dungeon.ID,
            TimeLimitation = dungeon.TimeLimitation,
            CanJumpFloor = HighestFloor,
            JumpCostGem = SkipPrice(floor),
            BattleData = battle
        };
    }

    private S2C_FinishEndlessTowerDungeon Finish(C2S_FinishEndlessTowerDungeon request)
    {
        var run = State.Tower;
        // The UUID is compared before paying, so that a request about another battle costs no
        // gems.
        if (request.IsJump && request.UUID == run.Battle && !PayForSkipping(run.Floor))
        {
            // The floor begins anew.
            run.Battle = "";
            return new S2C_FinishEndlessTowerDungeon { Result = E_NoEnoughGems };
        }
        // Book runs only if Settle accepts the battle; a null answer becomes the error.
        return (S2C_FinishEndlessTowerDungeon?)Player.Feature<Battles>().Settle("floor", request.UUID, battle => Book(run, battle, request))
            ?? new S2C_FinishEndlessTowerDungeon { Result = E_BattleUUIDError };
    }

    private S2C_LeaveEndlessTower Leave(C2S_LeaveEndlessTower request)
    {
        var run = State.Tower;
        // Has to come before run.Battle is cleared, as the battle is found by it. Once removed, it
        // can no longer be settled.
        State.Battles.RemoveAll(battle => battle.UUID == run.Battle);
        run.IsOn = false;
        run.Battle = "";
        run.Lives.Clear();
        // Only the sums of the run: Book has already paid each amount, so nothing is granted here.
        return new S2C_LeaveEndlessTower { Result = E_Ok, Gold = run.Gold, Coin = run.Coins, RewardList = run.Found };
    }

    private S2C_EndlessTowerReconnect FindOut(C2S_EndlessTowerReconnect request)
    {
        // Floor runs ahead of Passed while a floor isn't won. With no battle pending, Floor 8 and
        // Passed 8 mean next, Floor 8 and Passed 7 mean again.
        const int noRun = -1, pending = 0, next = 1, again = 2;
        var run = State.Tower;
        return new S2C_EndlessTowerReconnect { Flag = !run.IsOn ? noRun : run.Battle != "" ? pending : run.Passed >= run.Floor ? next : again };
    }

    /// <summary>Lets others go on for those who have fallen. While somebody stands, it was asked and paid before.</summary>
    private S2C_EndlessTowerChangeMember Change(C2S_EndlessTowerChangeMember request)
    {
        var run = State.Tower;
        List<Card> team = [.. Chosen(request.CardsID).Select(run.Hurt)];
        var battle = State.Battles.Find(known => known.UUID == request.UUID);
        // Paying is the last case, so that gold is taken only when the battle and the new team are
        // accepted and the old team has fallen.
        var result = request.UUID != run.Battle || battle is null ? E_BattleUUIDError
            : CheckTeam(request.CardsID, team) is var refused and not E_Ok ? refused
            : State.HeroesAt(battle.Team).Exists(hero => run.Hurt(hero).CurLife > 0) ? E_Ok
            : Player.Pay(AttributeType.AT_Gold, Rules.ChangeGold);
        S2C_EndlessTowerChangeMember reply = new() { Result = result };
        if (result != E_Ok)
            return reply;
        // Wounds.Note ignores heroes who aren't in the battle's team, so without this the wounds
        // of the new ones would be lost.
        battle!.Team = [.. team.Select(static hero => hero.Index)];
        reply.Cards = team;
        BattleSetup.AddSkills(reply.Skills, team);
        return reply;
    }

    private S2C_BuyEndlessTowerChallengeNum Buy(C2S_BuyEndlessTowerChallengeNum request)
    {
        // The limit is checked before paying, and the price is read before the purchase is
        // counted.
        var result = Player.Today(Bought) >= MostToBuy ? E_MaxNum : Player.Pay(AttributeType.AT_Gems, AttemptPrice);
        if (result == E_Ok)
            Player.CountToday(Bought);
        // Told after counting, so the answer already names the price of the next attempt.
        return TellAttempts(result);
    }

    private S2C_BuyEndlessTowerChallengeNum TellAttempts(SysError result) =>
        new() { Result = result, Price = AttemptPrice, Num = MostToBuy - Player.Today(Bought), MaxNum = MostToBuy };

    /// <summary>
    /// Drops repeated and unknown heroes. CheckTeam notices by the smaller count: 3, 3, 5 leaves
    /// two heroes for three wanted and gives E_InvalidCard.
    /// </summary>
    private IEnumerable<Card> Chosen(IEnumerable<int> heroes) => heroes.Distinct().Select(State.FindHero).OfType<Card>();

    /// <summary>One who can stand is enough.</summary>
    private static SysError CheckTeam(List<int> wanted, List<Card> team) =>
        wanted.Count == 0 ? E_TeamEmpty
        : team.Count < wanted.Count || team.Count > TeamSize ? E_InvalidCard
        : team.TrueForAll(static hero => hero.CurLife < 1) ? E_MemberAllDead
        : E_Ok;

    private S2C_FinishEndlessTowerDungeon Book(TowerRun run, OpenBattle battle, C2S_FinishEndlessTowerDungeon result)
    {
        // Battles knows several floors' fights by the same kind, but only the one that the run
        // names may move it.
        if (battle.UUID != run.Battle)
            return new S2C_FinishEndlessTowerDungeon { Result = E_BattleUUIDError };
        run.Battle = "";
        // Comes before the look at the result, because wounds from a lost battle stay as well.
        Player.Feature<Wounds>().Note(run, battle, result.Teams);
        if (!result.Win)
            return new S2C_FinishEndlessTowerDungeon { Result = E_Ok };

        // Kept for the gold, as a jump moves Floor. From floor 5 with a record of 12, floors 5 to
        // 12 are paid, 12 - 5 + 1 = 8 of them, and the next start is at 13.
        var first = run.Floor;
        if (result.IsJump)
            run.Floor = HighestFloor;
        run.Passed = run.Floor;
        // A later, lower climb must not shrink the record, hence the maximum.
        State.Counts[Highest] = State.Counts[Rank] = Math.Max(HighestFloor, run.Passed);
        S2C_FinishEndlessTowerDungeon reply = new()
        {
            Result = E_Ok,
            Win = true,
            AwardGold = Earn(AttributeType.AT_Gold, Enumerable.Range(first, run.Passed - first + 1).Sum(Rules.GoldOf), Rules.GoldADay)
        };
        // Looked up for the floor reached alone; floors that were jumped over add gold but no
        // chest.
        if (Rules.ChestOf(run.Floor) is { } chest)
        {
            reply.CanAwardBox = true;
            reply.BoxGold = Earn(AttributeType.AT_Gold, chest.Gold, Rules.GoldADay);
            reply.BoxCoin = Earn(AttributeType.AT_ChallengeCoin, chest.Coins, Rules.CoinsADay);
            reply.Rewards = Player.Grant(chest.Rewards);
            run.Found.AddRange(reply.Rewards);
        }
        // Leave reports these sums. They take what Earn returned, not the amounts in the rules,
        // which the daily limit may cut.
        run.Gold += reply.AwardGold + reply.BoxGold;
        run.Coins += reply.BoxCoin;
        return reply;
    }

    /// <summary>
    /// At 10 gems a floor, going from 5 to a record of 12 costs 70; at or above the record it is 0.
    /// </summary>
    private int SkipPrice(int floor) => Rules.SkipPrice * Math.Max(0, HighestFloor - floor);

    /// <summary>
    /// Spending stands last, so gems go only if the privilege is there and the jump leads upwards.
    /// </summary>
    private bool PayForSkipping(int floor) =>
        Player.HasPrivilege(SystemOnOffManager.EVipPrivilege.VIP_EndlesstowerJump)
        && HighestFloor > floor && Player.Spend(AttributeType.AT_Gems, SkipPrice(floor));

    /// <summary>
    /// Floors and chests share one daily limit for each kind.
    /// </summary>
    private int Earn(AttributeType kind, int amount, int mostADay) => Player.Earn(kind, amount, Earned(kind), mostADay);

    private static string Earned(AttributeType kind) => $"tower {kind}";
}
