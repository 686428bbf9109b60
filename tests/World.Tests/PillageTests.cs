/*
 * Plays the hunt for one piece from the search for targets to the loot, the losses of others and
 * the guard against them. A fight takes three steps: Search stores the targets, Start names one by
 * its index and opens a battle, and Finish reports the outcome by the battle's UUID. Tests swap
 * the world's random source for a fixed one where loot has to be certain, and move the clock to
 * win back attempts or let guards leave.
 */
using ClientCore;
using static ClientCore.Item.Type;
using static ClientCore.SysError;

namespace World.Tests;

/// <summary>The hunt for pieces of artifacts as clients meet it.</summary>
public sealed class PillageTests : PlayerTests
{
    private const int Piece = 6001002;

    /// <summary>
    /// Artifacts the player begins with are removed, so that Pieces starts at zero and counts only
    /// what a test brings in.
    /// </summary>
    public PillageTests()
    {
        run.World.Commands.Run("next-day");
        run.World.Commands.Run("level 24");
        me.State.Items.RemoveAll(static item => item.ItemType == T_Halidom);
    }

    /// <summary>
    /// Counted anew at each reading; the 1 only completes the reward that names the piece.
    /// </summary>
    private int Pieces => me.Has(new IReward(AttributeType.AT_Item, T_Halidom, Piece, 1));

    [Fact]
    public void AFightTakesAnAttemptAndItsLootIsGivenOnce()
    {
        var hunt = Search();
        // With all ten attempts there, no time runs towards the next one.
        Assert.Equal((10, 10, 0, 5), (hunt.CurPillagePoint, hunt.MaxPillagePoint, hunt.PillagePointTime, hunt.Targets.Count));
        Assert.Equal(3, hunt.Targets.Count(static target => !target.IsRobot));
        Assert.All(hunt.Targets, static target => Assert.True(target is { Cards.Count: > 0, Name: not "", Percent: > 0 }));
        // A plain second search repeats the stored targets, so indexes from the first stay good.
        Assert.Equal(hunt.Targets.Select(static target => target.Name), Search().Targets.Select(static target => target.Name));

        // With 0 the piece is sure to be among the loot. The next test uses 99, with which none is
        // found.
        run.World.Random = new Always(0);
        var target = hunt.Targets.First(static target => !target.IsRobot);
        var battle = Start(target.Index).BattleData!;
        Assert.Equal((3, target.Cards.Count), (battle.Attackers.Count, battle.Defenders.Count));
        var gold = me.State.Player.Gold;
        var result = Finish(battle.UUID, isWon: true);
        Assert.Equal((true, 1, 1), (result.Win, result.Rewards.OfType<IReward>().Count(static reward => reward.ItemID == Piece), Pieces));
        Assert.True(me.State.Player.Gold > gold);
        gold = me.State.Player.Gold;
        // The battle is already settled, so the report of a defeat is ignored and the first
        // outcome comes back without new loot.
        Assert.True(Finish(battle.UUID, isWon: false).Win);
        Assert.False(Finish("nobody's", isWon: true).Win);
        Assert.Equal((1, gold), (Pieces, me.State.Player.Gold));

        var after = Search();
        Assert.Equal(9, after.CurPillagePoint);
        // An attempt takes 2700 seconds to return, and hardly any have passed since the fight.
        Assert.InRange(after.PillagePointTime, 2600, 2700);
        Assert.Empty(Finish(Start(0).BattleData!.UUID, isWon: false).Rewards);
    }

    [Fact]
    public void AttemptsComeBackOneByOneOrForDiamonds()
    {
        var robot = Search().Targets.First(static target => target.IsRobot).Index;
        run.World.Random = new Always(99);
        Assert.Equal(E_Unknown, Sweep(robot));
        // Sweeping is refused until the player has a star here.
        me.State.Stars[1002001] = 1;
        Assert.Equal(E_NotRobot, Sweep(Search().Targets.First(static target => !target.IsRobot).Index));
        // All ten succeed, which shows that the two refusals above took no attempt.
        for (var i = 0; i < 10; i++)
            Assert.Equal(E_Ok, Sweep(robot));
        Assert.Equal((E_NoEnoughPillagePoint, E_NoEnoughPillagePoint, 0), (Sweep(robot), Start(0).Result, Pieces));

        // Two attempts take 5400 seconds, so 5500 bring back two and not three.
        run.World.Commands.Run("later 5500");
        Assert.Equal(2, Search().CurPillagePoint);
        me.State.Player.Gems = 100;
        Assert.Equal(E_NoEnoughVipLevel, Buy());
        me.State.Player.VipLevel = 3;
        // One attempt costs 20 diamonds and is added to the two that had returned.
        Assert.Equal((E_Ok, 3, 80), (Buy(), Search().CurPillagePoint, me.State.Player.Gems));
        run.World.Commands.Run("later 86400");
        // A day would be enough for 32 attempts, but they stop at ten and the timer rests at 0.
        Assert.Equal((10, 0), (Search().CurPillagePoint, Search().PillagePointTime));

        SysError Buy() => Ask<S2C_BuyRes>(() => client.buyRes((int)ResShop.Type.T_PillagePoint, 1)).Result;
    }

    [Fact]
    public void PlayersTakeFromEachOtherWhatCanBeSpared()
    {
        var other = run.SignIn("anna");
        var anna = run.World.ResidentOf("anna");
        (anna.State.Player.Level, anna.State.Player.Gems) = (24, 100);
        // She owns two pieces. Once one is taken she is no longer among the targets.
        anna.Grant(new IReward(AttributeType.AT_Item, T_Halidom, Piece, 2));
        Assert.Equal(E_InvalidCard, run.Ask<S2C_SetPillageDefenseCards>(other, () => other.setPillageDefenseCards([999])).Result);
        // Her last hero alone is set to defend, so the battle below shows whether the choice was
        // kept.
        Assert.Equal(E_Ok, run.Ask<S2C_SetPillageDefenseCards>(other, () => other.setPillageDefenseCards([anna.State.Cards[^1].Index])).Result);

        run.World.Random = new Always(0);
        var target = Search().Targets.Single(static target => target.Name == "anna");
        var attack = Start(target.Index);
        Assert.Equal(anna.State.Cards[^1].ID, Assert.Single(attack.BattleData!.Defenders).ID);
        Finish(attack.BattleData.UUID, isWon: true);
        Assert.Equal(1, Pieces);
        var loss = Assert.Single(run.Ask<S2C_GetPillageRecords>(other, other.getPillageRecords).Records);
        // The record is hers, but Name and Win speak of the attacker.
        Assert.Equal(("me", Piece, true), (loss.Name, loss.ItemID, loss.Win));
        Assert.DoesNotContain(Search().Targets, static target => target.Name == "anna");

        // A guard also keeps those away who have found the mine before.
        anna.Grant(new IReward(AttributeType.AT_Item, T_Halidom, Piece, 5));
        // The index is taken before the guard comes, so that Start has to check the target again.
        var found = Search(isNew: true).Targets.Single(static target => target.Name == "anna").Index;
        Assert.Equal(E_Ok, run.Ask<S2C_PillageProtect>(other, other.pillageProtect).Result);
        Assert.Equal(E_InvalidTarget, Start(found).Result);
        Assert.DoesNotContain(Search().Targets, static target => target.Name == "anna");
        var guard = run.Ask<S2C_GetPillageProtectInfo>(other, other.getPillageProtectInfo).Info;
        // The guard costs 40 of the 100 diamonds and stays for eight hours.
        Assert.Equal((60, 28800, 28800), (anna.State.Player.Gems, guard.Time, guard.CurTime));
        Assert.DoesNotContain(Search(isNew: true).Targets, static target => target.Name == "anna");
        // One second more than the guard's time.
        run.World.Commands.Run("later 28801");
        Assert.Contains(Search(isNew: true).Targets, static target => target.Name == "anna");
    }

    [Fact]
    public void ASecondGuardStaysAfterTheFirstAndWhoeverHasOnePaysNothing()
    {
        var guard = Look();
        // Brings the stock of guards to exactly one: with 3 owned, this grants -2.
        me.Grant(new IReward(AttributeType.AT_Item, guard.ItemType, guard.ItemID, 1 - guard.ItemNumOwned));
        me.State.Player.Gems = 100;
        // The first round uses up the guard in the bag and leaves the 100 diamonds; the second has
        // none left and pays 40.
        foreach (var gems in new[] { 100, 60 })
        {
            Assert.Equal(E_Ok, Ask<S2C_PillageProtect>(client.pillageProtect).Result);
            Assert.Equal((gems, 0), (me.State.Player.Gems, Look().ItemNumOwned));
        }

        Assert.Equal(2 * guard.Time, Look().CurTime);

        // One who is hired after they have left begins now.
        run.World.Commands.Run($"later {4 * guard.Time}");
        // Four times the guard's time is well past the end of both, and none of that gap is taken
        // off the new one.
        Ask<S2C_PillageProtect>(client.pillageProtect);
        Assert.Equal(guard.Time, Look().CurTime);

        PillageSystem.ProtectInfo Look() => Ask<S2C_GetPillageProtectInfo>(client.getPillageProtectInfo).Info;
    }

    [Fact]
    public void NeighboursHuntInUnguardedMinesToo()
    {
        me.Grant(new IReward(AttributeType.AT_Item, T_Halidom, Piece, 30));
        // Leaves a single hero to defend the mine.
        me.State.Cards.RemoveRange(1, me.State.Cards.Count - 1);
        for (var i = 0; i < 10; i++)
        {
            run.World.Commands.Run("later 36000");
            Search();
        }

        var losses = Ask<S2C_GetPillageRecords>(client.getPillageRecords).Records;
        // Chance decides how many raids succeed, so only the bounds are fixed. Each record must
        // stand for exactly one piece: 4 losses leave 26.
        Assert.InRange(losses.Count, 1, 10);
        Assert.Equal(30 - losses.Count, Pieces);
    }

    [Fact]
    public void WrongRequestsAreRefused()
    {
        // Nothing has been searched yet, so even index 0 names nobody.
        Assert.Equal(E_InvalidTarget, Start(0).Result);
        Assert.Empty(Search(6001000).Targets);
        Search();
        // The search above makes index 0 valid, so the last two are refused for their teams: one
        // is empty, the other names a hero the player does not have.
        Assert.Equal((E_InvalidTarget, E_InvalidCard, E_InvalidCard), (Start(9).Result, Start(0, []).Result, Start(0, [1, 999]).Result));
        run.World.Commands.Run("level 15");
        Assert.Equal((0, E_NoEnoughLevel), (Search().Targets.Count, Start(0).Result));
    }

    private PillageSystem.PillageInfo Search(int id = Piece, bool isNew = false) => Ask<S2C_GetPillageTargets>(() => client.getPillageTargets(T_Halidom, id, isNew)).Info;

    /// <summary>
    /// Without a team, the heroes with the indexes 1 to 3 attack.
    /// </summary>
    private S2C_StartPillage Start(int target, List<int>? team = null) => Ask<S2C_StartPillage>(() => client.startPillage(target, team ?? [1, 2, 3]));

    /// <summary>
    /// The client itself reports whether it won; the battle's UUID ties the report to its Start.
    /// </summary>
    private S2C_FinishPillage Finish(string battle, bool isWon) => Ask<S2C_FinishPillage>(() => client.finishPillage(isWon, 0, battle));

    private SysError Sweep(int target) => Ask<S2C_QuickPillageRobot>(() => client.quickPillageRobot(target)).Result;
}
