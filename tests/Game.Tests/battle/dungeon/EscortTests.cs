/*
 * Checks battles in which heroes guard carts on a road, on the maps of the game. The scripted
 * tests call Begin with a script made by Send, Arm and Ambush, then read the carts from
 * DungeonGuardType and move or strike units by hand. The others play whole stages through IsWon,
 * several times with different luck, and count the victories. Both ways load the battle into state
 * that the client shares, so each stage or fight is disposed before the next one starts.
 */
using System.Numerics;
using ClientCore;
using World;
using Xunit.Abstractions;
using static ClientCore.Dungeon;
using static Game.Tests.DungeonStage;

namespace Game.Tests;

/// <summary>Carts on a road where others wait for them, on the map of the game.</summary>
public sealed class EscortTests(ITestOutputHelper output)
{
    private const int Gorge = 4001001;
    private const int Cart = 200121;
    /// <summary>
    /// Fights for each way of playing. Their numbers, 0 to 2, serve as luck, so all ways meet the
    /// same luck.
    /// </summary>
    private const int Fights = 3;

    private static DungeonGuardType Rules => DungeonGuardType.Instance!;

    /// <summary>The same heroes against the same enemies: by themselves they guard the cart, and whoever runs after each enemy loses it.</summary>
    /// <param name="level">That of the heroes.</param>
    [Theory]
    [InlineData(Gorge, 15)]
    [InlineData(4001002, 20)]
    public void WhereTheHeroesStandCountsMoreThanTheirStrength(int stage, int level)
    {
        // Of three fights, chasing enemies may win one at most, heroes left alone must win two or
        // more, and those who stay with the cart win all three. Stage, level and luck are the
        // same, so only the orders make the difference.
        Assert.InRange(Enumerable.Range(0, Fights).Count(luck => IsWon(stage, level, luck, RunAfterTheNext)), 0, 1);
        Assert.InRange(Enumerable.Range(0, Fights).Count(luck => IsWon(stage, level, luck)), 2, Fights);
        Assert.Equal(Fights, Enumerable.Range(0, Fights).Count(luck => IsWon(stage, level, luck, EscortingHand.Act)));
    }

    [Fact]
    public void EnemiesComeWhereACartPassesAndGoForItUntilTheyAreStruck()
    {
        // Ambush names the trigger that Arm has armed; both use 1.
        using var stage = Begin(Send(2), Send(3), Arm(1), Ambush(1, 1, Footman, Footman));
        stage.Until(static () => Rules.mGuards.Count == 2);
        // A hero is put down elsewhere and a second passes, yet nobody comes. The enemies appear
        // only when the cart itself has come to X -26 to -22.
        stage.Heroes[0].Object.Position = new(0, 0, 0);
        stage.Runtime.Advance(1);
        Assert.Empty(stage.Monsters);
        stage.Until(() => stage.Monsters.Count == 2);
        var cart = Rules.Charge!;
        Assert.InRange(cart.Position.X, -26, -22);
        Assert.All(stage.Monsters, raider => Assert.Same(cart, raider.mForceAttackGuard));
        // One point of damage from a hero is enough to turn this raider away from the cart.
        stage.Monsters[0].onHit(stage.Heroes[0], -1, false, 1, false, false, 0, false);
        Assert.Null(stage.Monsters[0].mForceAttackGuard);
        stage.KillAll(stage.Heroes[0]);
        Assert.True(stage.UntilResult().Win);
    }

    /// <summary>Only wolves did; all others kept away from it, as archers do from heroes.</summary>
    [Fact]
    public void WhoeverComesForACartStrikesIt()
    {
        // There is nothing to assert afterwards: if the footman never struck the cart, the wait
        // itself would fail.
        using var stage = Begin(Send(2), Arm(1), Ambush(1, 1, Footman));
        stage.Until(static () => Rules.Charge?.Get<ActorBase>() is { } cart && cart.Info.Life < cart.Info.MaxLife);
    }

    [Fact]
    public void TheRoadIsGoneToItsEndWhenSomethingWaitsThere()
    {
        // The cart starts at place 7 and has only points 18 and 19 before it. The battle must not
        // be over before it stands at the end, X 31 to 35.
        using var stage = Begin(Send(7, 18, 19), Arm(4));
        stage.Until(static () => Global.isDungeonOver);
        Assert.InRange(Rules.Charge!.Position.X, 31, 35);
        Assert.True(stage.UntilResult().Win);
    }

    /// <summary>They stood by the first cart while the second was broken.</summary>
    /// <param name="attacked">The carts that somebody strikes.</param>
    [Theory]
    [InlineData(new[] { 1 }, new[] { 1, 1 })]
    [InlineData(new[] { 0, 1 }, new[] { 0, 1 })]
    public void HeroesGoToTheCartsThatAreAttacked(int[] attacked, int[] expected)
    {
        // With { 1 } there is one raider, at the second cart, and both heroes must end up there.
        // With { 0, 1 } each cart has a raider, and the heroes must share the work, one to each.
        using var stage = Begin(Send(2), Send(3), Group(1, [.. attacked.Select(static _ => Footman)]));
        stage.Until(() => stage.Monsters.Count == attacked.Length);
        // The test gives no orders, so the first hero needs this script to walk by himself.
        AIFactory.Instance.AddAIScript(stage.Heroes[0].Object, "AIHeroDungeon");
        var carts = Rules.mGuards.Select(static guard => guard.Actor!).ToList();
        // The carts stand 18 apart, so that it is plain which one a hero is nearest to.
        carts[1].Object.Position = carts[0].Object.Position + new Vector3(18, 0, 0);
        foreach (var (raider, cart) in stage.Monsters.Zip(attacked))
        {
            (raider.Object.Position, raider.mForceAttackGuard) = (carts[cart].Object.Position + new Vector3(0, 0, 2), carts[cart].Object);
            // The raiders must outlast the six seconds; a dead one would no longer draw anybody to
            // his cart.
            raider.Info.MaxLife = raider.Info.Life = 100_000;
        }

        stage.Runtime.Advance(6);
        // Turns each hero into the index of his nearest cart, in the order of the team.
        Assert.Equal(expected, stage.Heroes.Select(hero => carts.IndexOf(carts.MinBy(cart => Vector3.Distance(cart.Object.Position, hero.Object.Position))!)));
    }

    /// <summary>An archer who had hit the cart held it up from farther away, and the heroes stood there and were shot.</summary>
    [Fact]
    public void WhoeverHoldsACartUpIsFoughtWhereverHeStands()
    {
        using var stage = Begin(Send(2), Group(1, Footman));
        stage.Until(() => stage.Monsters.Count == 1);
        AIFactory.Instance.AddAIScript(stage.Heroes[0].Object, "AIHeroDungeon");
        var (cart, raider) = (Rules.mGuards[0].Actor!, stage.Monsters[0]);
        // Without his AI the raider stays where he is put and strikes no more.
        raider.Get<AIOnCharacter>()!.Destroy();
        // This blow is all that links him to the cart: next he is moved 12 away and his tie to it
        // is cut. If the heroes still wound him, they went by the blow.
        cart.onHit(raider, -1, false, 1, false, false, 0, false);
        (raider.Object.Position, raider.mForceAttackGuard) = (cart.Object.Position + new Vector3(12, 0, 0), null);
        stage.Runtime.Advance(6);
        Assert.True(raider.Info.Life < raider.Info.MaxLife);
    }

    [Fact]
    public void TheBattleIsLostWithTheLastCart()
    {
        using var stage = Begin(Send(2), Send(3), Arm(4));
        stage.Until(static () => Rules.mGuards.Count == 2);
        // Made by hand, because the conditions that the stage sends do not include this one.
        var noneLost = new StarCondition { Type = StarConditionType.SCT_NoFriendDead };
        Assert.True(stage.Run.isConditionFinished(noneLost));
        Kill(Rules.mGuards[0].Actor!);
        // Gives the battle a moment to notice the death. One lost cart breaks the condition but
        // does not end the battle.
        stage.Runtime.Advance(0.1);
        Assert.Equal((false, false), (stage.Run.isConditionFinished(noneLost), Global.isDungeonOver));
        Kill(Rules.mGuards[1].Actor!);
        Assert.False(stage.UntilResult().Win);
        Assert.NotNull(stage.Run.Defeat);
    }

    [Fact]
    public void WhoeverHoldsOutHasWon()
    {
        using var stage = Begin(Send(2), Arm(1), Ambush(1, 1, Footman));
        stage.Until(static () => Rules.mGuards.Count == 1);
        // The clock counts down, so a second later time is up while the cart lives, and that is a
        // victory.
        stage.Run.mCurDungeonTime = 1;
        Assert.True(stage.UntilResult().Win);
    }

    /// <summary>Nobody is there to protect, but the heroes are not held up for ever.</summary>
    [Fact]
    public void ACartWithoutAPlaceIsLeftOut()
    {
        // The map has no place 77, so no cart comes. The battle is then decided by the enemies
        // alone.
        using var stage = Begin(Send(77), Group(1, Footman));
        stage.Until(() => stage.Monsters.Count == 1);
        stage.KillAll();
        Assert.True(stage.UntilResult().Win);
    }

    /// <summary>What the ways of the tower ask for can be done by whoever has just come so far.</summary>
    [Theory]
    [InlineData(4002001, 15)]
    [InlineData(4002002, 20)]
    public void TheGatesCanBeHeld(int stage, int level) => Assert.InRange(Enumerable.Range(0, Fights).Count(luck => IsWon(stage, level, luck)), 1, Fights);

    /// <summary>
    /// GroupID carries the place where the cart starts. Send(7, 18, 19) starts at 7 and goes by 18
    /// and 19; without a road the long default is used.
    /// </summary>
    private static DAFriendMonster Send(int place, params int[] road) =>
        new() { GroupID = place, RoadPoints = road.Length > 0 ? [.. road] : [11, 12, 13, 14, 15, 16, 17, 18, 19, 99], Monsters = Units(Cart) };

    private static DATrigger Arm(int trigger) => new() { TriggerID = trigger, ActiveByTriggerID = -1 };

    private static DAMonsterByTrigger Ambush(int trigger, int group, params int[] cards) => new() { TriggerID = trigger, GroupID = group, Monsters = Units(cards) };

    /// <summary>
    /// The rules are loaded before the battle starts, since units know no road without them. Gorge
    /// only names the stage: map, team and script come from here. The caller disposes the stage.
    /// </summary>
    private static DungeonStage Begin(params ClientCore.Dungeon.Action[] script)
    {
        var stage = new DungeonStage(isOnGameMaps: true);
        stage.LoadRules();
        stage.Start(new BattleData
        {
            UUID = "escort", MapID = 24, Team = [HeroBook.Make(Hero, 1), HeroBook.Make(OtherHero, 1)], Actions = [.. script],
            Monsters = new() { [Footman] = HeroBook.Make(Footman, 1), [Cart] = HeroBook.Make(Cart, 1) },
        }, Gorge);
        stage.UntilFight();
        return stage;
    }

    private static void RunAfterTheNext()
    {
        // A hero keeps the target he has, and gets a new one within 200 only when he has none.
        // Carts are on the player's side too and are left out by mIsGuardNpc.
        foreach (var hero in LiveUnits.Current.Where(static unit => unit is { IsPlayerSide: true, mIsGuardNpc: false, mIsAlive: true }))
            hero.Get<AIOnCharacter>()?.LockedAttackTarget ??= ActorBase.onFindTarget(hero.Object, 200, -1, false, false)?.Get<ActorBase>();
    }

    /// <summary>
    /// Plays one stage to its end and tells whether it was won. Without a hand the heroes act by
    /// themselves.
    /// </summary>
    private bool IsWon(int stage, int level, int luck, System.Action? hand = null)
    {
        using var fight = new StageFight(stage, StageTeam.Supported(Team(level), level), luck);
        fight.ToItsEnd(hand);
        // Only for the log: 300 of 400 life gives 75, and a missing cart counts as 0.
        var life = DungeonGuardType.Instance?.Charge?.Get<ActorBase>()!.Info is { } cart ? cart.Life * 100 / cart.MaxLife : 0;
        output.WriteLine($"{stage} {hand?.Method.Name ?? "alone"}: {fight.Seconds} s, {life}% of the cart is left");
        return fight.Run.mCurDungeonResult;
    }

    /// <summary>Those whom everybody has when the Way of the Tower opens.</summary>
    private static List<Card> Team(int level)
    {
        using var tables = TestTables.All.Lend();
        // The list is filled before the lent tables are given back; a lazy query would make the
        // heroes too late.
        return [.. new[] { 100021, 100061, 100024 }.Select(id =>
        {
            var hero = HeroBook.Make(id, level);
            hero.Quality += 3;
            // Has to follow the change of quality, so that the hero's figures are worked out from
            // the new one.
            HeroBook.Refresh(hero, new Strength());
            return hero;
        })];
    }
}
