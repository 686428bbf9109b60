/*
 * Plays the city's search through client requests, with run commands to grant things and move
 * time, and checks replies, state and mail. The constructor leaves the player at level 30 with the
 * event open. A battle is a Start whose reply is handed to Finish; Play joins the two, and Win
 * repeats Play up to a given stage. Event, Level, Tasks and Technologies ask anew at each read, so
 * locals hold the state from before a step.
 */
using ClientCore;
using static ClientCore.AttributeType;
using static ClientCore.Dungeon.StartResult;
using static ClientCore.SysError;

namespace World.Tests;

/// <summary>A round of the city's search, from its first stage until it ends.</summary>
public sealed class CitySearchTests : PlayerTests
{
    public CitySearchTests()
    {
        run.World.Commands.Run("level 30");
        // All bases bring twice the points then.
        GoTo("Open Doors");
        // LeftTime is in seconds. More than a day must remain, so that tests which move time by
        // hours stay inside the round.
        Assert.True(Event.Opened && Event.LeftTime > 24 * 60 * 60);
    }

    private VesmarSearch.Info Event => Ask<S2C_GetVesmarSearchInfo>(client.getVesmarSearchInfo).Info;

    private S2C_GetVesmarSearchLevelInfo Level => Ask<S2C_GetVesmarSearchLevelInfo>(client.getVesmarSearchLevelInfo);

    private List<VesmarSearch.Task> Tasks => Ask<S2C_GetVesmarSearchTaskInfo>(client.getVesmarSearchTaskInfo).Tasks;

    private List<VesmarSearch.PlayerTechnologyInfo> Technologies =>
        Ask<S2C_GetPlayerVesmarSearchTechnologies>(client.getPlayerVesmarSearchTechnologies).Technologies;

    [Fact]
    public void EachVictoryTakesATicketBringsPointsAndOpensTheNextStageOnce()
    {
        var (first, second) = (Event.Dungeons[0], Event.Dungeons[1]);
        Assert.Equal((true, false, SR_NotOpen), (first.CanChallenge, second.CanChallenge, Start(second.ID).Result));
        // A lost battle costs nothing: all 10 tickets are still there and no points came in.
        Play(first.ID, isWon: false);
        Assert.Equal((10, 0), (Event.SearchTicket, Event.SearchPoint));

        var start = Start(first.ID);
        // Both reports carry the same battle UUID. The second is answered with Ok too, but the
        // points below must equal a single payment.
        var (won, again) = (Finish(start), Finish(start));
        var points = won.Settlement!.Rewards.OfType<NReward>().First(static reward => reward.Type == AT_VesmarSearchPoint).Value;
        Assert.Equal((true, true, points), (won.Ok, again.Ok, Event.SearchPoint));
        var now = Event;
        Assert.Equal((9, true, 3, true), (now.SearchTicket, now.Dungeons[0].IsPassed, now.Dungeons[0].Star, now.Dungeons[1].CanChallenge));
        Assert.False(Ask<S2C_FinishVesmarSearchDungeon>(() => client.finishVesmarSearchDungeon(true, 7, [], "nobody's", null)).Ok);

        // One ticket went on the victory above, so nine more victories use up the rest. A passed
        // stage can be played again.
        for (var left = 9; left > 0; left--)
            Play(first.ID);
        Assert.Equal(SR_NoEnoughChallgenNum, Start(first.ID).Result);
    }

    [Fact]
    public void TheHeroWhoKnowsTheCityFindsMorePoints()
    {
        var (guide, rate) = (Level.MvpCardIDs[0], Level.MvpRate);
        // The guide must be owned before the lookup by ID below can find it.
        run.World.Commands.Run($"grant 9,{guide}");
        var others = PointsOf(me.State.Cards.First(hero => hero.ID != guide));
        // The cast drops the fraction: 15 points at a rate of 1.5 make 22.5, so 22 are expected.
        Assert.Equal((true, (int)(others * rate)), (rate > 1, PointsOf(me.State.Cards.First(hero => hero.ID == guide))));

        // Sends the hero alone, so that nobody else in the party affects the points. Each call
        // takes a ticket.
        int PointsOf(Card hero) =>
            Finish(Ask<S2C_StartVesmarSearchDungeon>(() => client.startVesmarSearchDungeon(Event.Dungeons[0].ID, [hero.Index])))
                .Settlement!.Rewards.OfType<NReward>().First(static reward => reward.Type == AT_VesmarSearchPoint).Value;
    }

    [Fact]
    public void TicketsComeBackInTimeAndAreSoldAFewTimesADay()
    {
        Play(Event.Dungeons[0].ID);
        var wait = Event.SearchTicketRecoverTimeLeft;
        Assert.InRange(wait, 1, 90 * 60);
        // Stops one second short: with a wait of 5400 this moves 5399 seconds and the ticket must
        // still be missing. The single second after it brings the tenth.
        run.World.Commands.Run($"later {wait - 1}");
        Assert.Equal(9, Event.SearchTicket);
        run.World.Commands.Run("later 1");
        run.Until(() => me.State.Player.VesmarSearchTicket == 10);
        Assert.Equal((10, 0), (Event.SearchTicket, Event.SearchTicketRecoverTimeLeft));

        me.State.Player.Gems = 0;
        Assert.Equal(E_NoEnoughGems, Buy().Result);
        me.State.Player.Gems = 10_000;
        var offer = Ask<S2C_GetVesmarSearchTicketPrice>(client.getVesmarSearchTicketPrice);
        // Tuple parts are evaluated from left to right, so the purchase is made before the gems
        // are read.
        Assert.Equal((E_Ok, 10_000 - offer.Price), (Buy().Result, me.State.Player.Gems));
        // One ticket is already bought, and the attempt without gems didn't count, so MaxBuyNum -
        // 1 remain.
        for (var left = offer.MaxBuyNum - 1; left > 0; left--)
            Assert.Equal(E_Ok, Buy().Result);
        // Bought tickets go on top of the 10 at which recovery stops.
        Assert.Equal((E_NoEnoughNum, 10 + offer.MaxBuyNum), (Buy().Result, Event.SearchTicket));

        S2C_BuyVesmarSearchTicket Buy() => Ask<S2C_BuyVesmarSearchTicket>(client.buyVesmarSearchTicket);
    }

    [Fact]
    public void ThreeHeroesOfTheRightCampSearchABaseAndBringMoreWithTheirStars()
    {
        var place = Event.Bases[0];
        // The base can't be used until its stage is won, which the next line does.
        Assert.False(Info().Valid);
        Win(place.DungeonID);
        GiveHeroesOf(place.LimitCardCampTypes[0]);
        var known = Info();
        var party = known.ValidCardIDs.Take(3).ToList();
        Assert.All(party, id => Assert.Equal(place.LimitCardCampTypes[0], CardTemplateSet.Instance.getCardTemplate(id).CampType));
        // Set straight in the state, so that the addition for five stars applies to the claim
        // below.
        me.State.Cards.Find(hero => hero.ID == party[0])!.Star = 5;

        // Order matters here: two heroes and a party with a hero twice are refused while the base
        // is still free, then the right party goes, and only then is it taken.
        Assert.Equal((E_Cannot, E_Cannot, E_Ok, E_Already), (Send([party[0], party[1]]), Send([party[0], party[0], party[1]]), Send(party), Send(party)));
        // EndTime counts what is left, not a moment on the clock: right after sending it equals
        // NeedTime.
        Assert.Equal((VesmarSearch.SearchBaseStatus.SBS_Searching, place.NeedTime), (Info().SearchBase!.Status, Info().SearchBase!.EndTime));
        Assert.Equal(party, Info().SearchBase!.Cards.Select(static hero => hero.ID));
        Assert.Equal(E_Cannot, Claim().Result);
        run.World.Commands.Run($"later {place.NeedTime}");

        var points = Event.SearchPoint;
        var found = Claim();
        Assert.Equal(E_Ok, found.Result);
        // Twice the points because of the day chosen in the constructor. With 100 points and an
        // addition of 1000 this asks for at least 2 * 100 * 11000 / 10000 = 220. It is a lower
        // bound, as it counts only the five-star hero's addition.
        Assert.True(Event.SearchPoint - points >= 2 * place.SearchPoint * (10_000 + known.CardStartAdditions[5]) / 10_000);
        Assert.Equal((E_Cannot, VesmarSearch.SearchBaseStatus.SBS_Idel), (Claim().Result, Info().SearchBase!.Status));

        S2C_GetVesmarSearchBaseInfo Info() => Ask<S2C_GetVesmarSearchBaseInfo>(() => client.getVesmarSearchBaseInfo(place.BaseID));
        SysError Send(List<int> heroes) => Ask<S2C_PutCardInVesmarSearchBase>(() => client.putCardInVesmarSearchBase(place.BaseID, heroes)).Result;
        S2C_ObtainVesmarSearchBaseRewards Claim() =>
            Ask<S2C_ObtainVesmarSearchBaseRewards>(() => client.obtainVesmarSearchBaseRewards(place.BaseID));
    }

    [Fact]
    public void TasksAndLevelsPayOnceAndTheirDotsGoOut()
    {
        // Clears tasks that are already finished, so that the dot seen after the battles can only
        // come from them.
        foreach (var task in Tasks.Where(static task => task.CanFinish))
            ClaimTask(task.ID);
        Assert.False(Event.HasTaskFinished);
        for (var battles = 3; battles > 0; battles--)
            Play(Event.Dungeons[0].ID);
        var done = Tasks.First(static task => task.CanFinish);
        Assert.True(Event.HasTaskFinished);
        Assert.Equal((E_Ok, E_Already), (ClaimTask(done.ID), ClaimTask(done.ID)));
        Assert.DoesNotContain(Tasks, task => task.ID == done.ID);
        Assert.Equal(E_Cannot, ClaimTask(Tasks.First(static task => !task.CanFinish).ID));

        run.World.Commands.Run("grant 28,100");
        var level = Level;
        Assert.True(level.Level > 1 && level.Experience < level.MaxExperience);
        Assert.True(Event.HasLevelRewards);
        // Goes through the levels as fetched before any claim: those marked obtainable pay, the
        // others are refused.
        foreach (var reward in level.LevelRewards)
            Assert.Equal(reward.CanObtain ? E_Ok : E_Cannot, ClaimLevel(reward.Level));
        Assert.Equal((false, E_Already), (Event.HasLevelRewards, ClaimLevel(2)));

        // Far more than is needed, to reach the top: level 10, where MaxExperience is 0.
        run.World.Commands.Run("grant 28,100000");
        Assert.Equal((10, 0), (Level.Level, Level.MaxExperience));

        SysError ClaimTask(int id) => Ask<S2C_FinishVesmarSearchTask>(() => client.finishVesmarSearchTask(id)).Result;
        SysError ClaimLevel(int at) => Ask<S2C_ObtainVesmarSearchLevelRewards>(() => client.obtainVesmarSearchLevelRewards(at)).Result;
    }

    [Fact]
    public void TechnologiesAreLearnedStepByStepAndGoAlongIntoBattle()
    {
        // Each row is one level of a technology with its own ID, cost and value.
        var all = Ask<S2C_GetVesmarSearchTechnologies>(client.getVesmarSearchTechnologies).Technologies.ToDictionary(static row => row.ID);
        var first = Technologies[0];
        Assert.Equal((false, false, true), (first.Learned, first.Locked, Technologies[1].Locked));
        Assert.Equal(E_NoEnoughVesmarSearchTechnologyPoint, Learn(first.ID).Result);
        run.World.Commands.Run("grant 30,100");
        // Points alone don't help: the second technology stays locked until the first is at its
        // highest level.
        Assert.Equal(E_Cannot, Learn(Technologies[1].ID).Result);

        var learned = Learn(first.ID);
        var held = learned.TechID;
        Assert.Equal(E_Ok, learned.Result);
        // Learning returns the ID to learn from next. With a MaxLevel of 3 the loop checks levels
        // 1 and 2 and leaves held at the row of level 3.
        for (var level = 2; level <= first.MaxLevel; level++)
        {
            Assert.Equal((level - 1, true), (all[held].Level, Technologies[0].Learned));
            held = Learn(held).TechID;
        }
        Assert.Equal((E_MaxLevel, E_InvalidTechnology), (Learn(held).Result, Learn(first.ID).Result));
        Assert.Equal((true, false), (Technologies[0].IsMaxLevel, Technologies[1].Locked));
        // Counts on the reply listing the first technology's rows before all others, as their
        // costs are summed by position.
        Assert.Equal(100 - all.Values.Take(first.MaxLevel).Sum(static row => row.TechnologyPoint), me.State.Player.VesmarSearchTechnologyPoint);
        Assert.Equal(all[held].Value, Start(Event.Dungeons[0].ID).Technologies[all[held].Type]);

        S2C_UpgradeVesmarSearchTechnology Learn(int id) => Ask<S2C_UpgradeVesmarSearchTechnology>(() => client.upgradeVesmarSearchTechnology(id));
    }

    [Fact]
    public void WhenItEndsOnlyTechnologiesStayAndWhatWasNotClaimedComesByMail()
    {
        run.World.Commands.Run("grant 30,1");
        var learned = Technologies[0].ID;
        Ask<S2C_UpgradeVesmarSearchTechnology>(() => client.upgradeVesmarSearchTechnology(learned));
        for (var battles = 3; battles > 0; battles--)
            Play(Event.Dungeons[0].ID);
        var searched = Event.Bases[0];
        var found = searched.Rewards.OfType<IReward>().First().ItemID;
        // An empty party put straight into the state stands in for winning the stage and sending
        // heroes; the base's reward must then turn up in the letter.
        me.State.Search.Parties[searched.BaseID] = new SearchLife.Party();

        // The only level so far that gives diamonds is claimed, and doesn't come again.
        run.World.Commands.Run("grant 28,500");
        var claimed = Ask<S2C_ObtainVesmarSearchLevelRewards>(() => client.obtainVesmarSearchLevelRewards(4));
        // Makes sure that gems were paid here, or finding none in the letter later would prove
        // nothing.
        Assert.NotEqual(0, Reward.AmountOf(AT_Gems, claimed.Rewards));
        var letters = me.State.Mails.Count;
        while (Event.Opened)
            run.World.Commands.Run("next-day");

        // New mail stands at the front of the list, so the difference in count picks what came
        // since. Exactly one of these letters may match.
        var left = Assert.Single(me.State.Mails.Take(me.State.Mails.Count - letters), letter =>
            letter.Head == "The search is over" && letter.Rewards.OfType<IReward>().Any(reward => reward.ItemID == found));
        Assert.Equal(0, Reward.AmountOf(AT_Gems, left.Rewards));
        Assert.Equal(SR_NotOpen, Start(Event.Dungeons[0].ID).Result);
        while (!Event.Opened)
            run.World.Commands.Run("next-day");
        var now = Event;
        // The new round starts afresh, though the last one left points, used tickets and a passed
        // stage.
        Assert.Equal((0, 10, false, false), (now.SearchPoint, now.SearchTicket, now.Dungeons[0].IsPassed, now.Dungeons[1].CanChallenge));
        Assert.Equal((1, true), (Level.Level, Technologies[0].Learned));
    }

    private S2C_StartVesmarSearchDungeon Start(int id) =>
        Ask<S2C_StartVesmarSearchDungeon>(() => client.startVesmarSearchDungeon(id, [.. me.State.Team.Select(static hero => hero.Index)]));

    /// <summary>
    /// Needs a start that was accepted, as the UUID comes from its BattleData. The same start may
    /// be passed twice to repeat a report.
    /// </summary>
    private S2C_FinishVesmarSearchDungeon Finish(S2C_StartVesmarSearchDungeon start, bool isWon = true) =>
        Ask<S2C_FinishVesmarSearchDungeon>(() => client.finishVesmarSearchDungeon(isWon, isWon ? 7u : 0, [], start.BattleData!.UUID, null));

    private void Play(int id, bool isWon = true) => Finish(Start(id), isWon);

    /// <summary>Wins all stages up to this one.</summary>
    private void Win(int last)
    {
        // Relies on the stages being listed by rising ID, and plays them in that order because
        // each victory opens the next. Each costs a ticket.
        foreach (var stage in Event.Dungeons.TakeWhile(stage => stage.ID <= last))
            Play(stage.ID);
    }

    private void GiveHeroesOf(Card.CampType camp)
    {
        // Four at most, which is enough for a party of three.
        foreach (var hero in run.World.Content.Fighters.Where(hero => hero.CampType == camp).Take(4))
            run.World.Commands.Run($"grant 9,{hero.ID}");
    }
}
