/*
 * Plays fights against one boss on his own stage and checks the damage done to him, who moves
 * where, what hits him, and what is reported at the end. Most tests build a StageFight with a team
 * and a WorldBossErrand, call Boss to give the only monster so much life that he outlasts the
 * fight, and then let the time run. Damage and battle data come from statics such as
 * GameManager.Instance and Battle.Current, so they are read before the fight is disposed. The last
 * test talks to a DungeonStage in server messages instead.
 */
using System.Numerics;
using ClientCore;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>The fight with the boss of all players, on his own map.</summary>
public sealed class WorldBossFightTests(ITestOutputHelper output)
{
    private const int Stage = 7001000;
    private const int BossCard = 200033;
    private const int Level = 30;

    /// <summary>
    /// Card ids, not cards: Team and StageTeam.Grown make the cards anew for each fight, so that no
    /// fight starts with what another has left of them.
    /// </summary>
    private static readonly int[] heroes = [100021, 100061, 100024, 100001, 100011, 100002];

    /// <summary>Whoever leaves the marked ground gets five blows for one.</summary>
    [Fact]
    public void TheAnsweringHandHurtsHimFarMore()
    {
        // Both sums go over luck 0, 1 and 2, so that the two sides differ only in the hand that
        // acts, and one odd fight weighs less.
        var byThemselves = Enumerable.Range(0, 3).Sum(luck => Fight(luck));
        var answered = Enumerable.Range(0, 3).Sum(luck => Fight(luck, AnsweringHand.Act));
        // Without the cast, dividing two longs would drop the fraction: 1.7 would become 1 and
        // miss the range.
        Assert.InRange((double)answered / byThemselves, 1.6, 4);
    }

    /// <summary>His neighbours do to him what the rules say, so that every team finds its equals beside it on the list.</summary>
    [Theory]
    [InlineData(28)]
    [InlineData(45)]
    [InlineData(60)]
    public void HeroesByThemselvesHurtHimAsTheRulesSay(int level)
    {
        using StageFight fight = new(Stage, StageTeam.Grown(level, heroes), errand: new WorldBossErrand(), level: level);
        // Called for what it does to him, as the result is dropped: he has to outlive the fight.
        Boss(fight);
        fight.ToItsEnd();
        // The expectation is worked out from the very team that fought, so it follows the level of
        // each case.
        var plain = WorldContent.FromFolder(ContentFiles.Folder).Get<BossRules>("world-boss").DamageOf(Global.battleData!.Team);
        Assert.InRange(GameManager.Instance.DungeonFight.TotalDamage / plain, 0.75, 1.35);
    }

    /// <summary>Those who strike him stand at the edge of his body, far from its middle.</summary>
    [Fact]
    public void NobodyIsSentOnWhileFriendsFightHim()
    {
        using StageFight fight = new(Stage, StageTeam.Grown(Level, heroes), errand: new WorldBossErrand(), level: Level);
        // Begins with isSteered, which the constructor call doesn't pass. Boss has to come
        // afterwards, so that the long life goes to the monster of this run.
        fight.Begin(Stage, StageTeam.Grown(Level, heroes), new WorldBossErrand(), Level, isSteered: true);
        Boss(fight);
        fight.Runtime.Advance(8);
        for (var seconds = 0; seconds < 12; seconds++)
        {
            // Looked at twelve times, from second 8 to second 19, as a way shown only for a moment
            // would be wrong too.
            Assert.Null(fight.Run.Way);
            fight.Runtime.Advance(1);
        }

        // Whoever leaves the marked ground with all of them still sees him.
        foreach (var one in fight.Team)
            one.Object.Position = one.Object.Position with { Z = -5 };
        fight.Runtime.Advance(0.2);
        Assert.Equal((false, null), (CameraManager.ShowsFight, fight.Run.Way));
    }

    /// <summary>
    /// The heroes leave the place he aims at before his blow lands. He is then open and stunned
    /// where he stood, and a hit costs him five times its damage without pushing him away.
    /// </summary>
    [Fact]
    public void HisFistSticksWhenItMeetsNobody()
    {
        using var fight = Begin(0);
        var boss = Boss(fight);
        // Place and aim are kept before he strikes, as both are compared later, when the heroes
        // stand elsewhere.
        var place = boss.Object.Position;
        var aim = fight.Team[0].Object.Position;
        boss.onSkillAttack(2, null);
        fight.Runtime.Advance(0.3);
        Assert.Equal(aim with { Y = 0 }, boss.mGoal.Position with { Y = 0 }, Near);
        // Each goes to the side he is already on. Whoever stands at exactly 0 goes to the left.
        foreach (var one in fight.Team)
            one.Object.Position = new Vector3(one.Object.Position.X > 0 ? 12 : -12, 0, -6);
        fight.Runtime.Advance(3.2);
        Assert.Equal((true, true, place), (boss.IsOpen, boss.IsStunsState, boss.Object.Position));

        var life = boss.Info.Life;
        boss.onHitIgnoreImmune(null, -1, false, 100, false, true, 5, true);
        // 100 damage takes 500 life while he is open.
        Assert.Equal(life - 500, boss.Info.Life);
        Assert.Equal(place, boss.Object.Position);
    }

    /// <summary>His body hangs below him, and what flies touches only that.</summary>
    [Theory]
    [InlineData(100058, 10)]
    [InlineData(100070, 2)]
    [InlineData(100072, 2)]
    public void WhatHitsByTouchHitsHim(int hero, int key)
    {
        using StageFight fight = new(Stage, StageTeam.Grown(Level, hero), errand: new WorldBossErrand(), level: Level);
        fight.Begin(Stage, StageTeam.Grown(Level, hero), new WorldBossErrand(), Level, isSteered: true);
        var (boss, unit) = (Boss(fight), fight.Team[0]);
        // The place comes first, as the direction in which he then looks depends on it.
        unit.Object.Position = new Vector3(0, 0, 6.5f);
        unit.LookAtTarget(boss.Object.Position);
        var hits = 0;
        // Adds up only hits of this hero on this boss. The sum must be 1, so a shot that touches
        // him twice fails like one that misses.
        Battle.Current!.Told += deed => hits += deed.Kind == DeedKind.Hits && deed.Actor == unit && deed.Target == boss ? 1 : 0;
        unit.cast(key);
        fight.Runtime.Advance(2);
        Assert.Equal(1, hits);
    }

    /// <summary>He never comes nearer, and their arrows reach farther than their skills.</summary>
    [Theory]
    [InlineData(100072)]
    [InlineData(100093)]
    public void ArchersStepUpToCastAtHim(int hero)
    {
        using StageFight fight = new(Stage, StageTeam.Grown(Level, hero), errand: new WorldBossErrand(), level: Level);
        Boss(fight);
        var unit = fight.Team[0];
        // The hero must live through all 40 seconds, or he may fall before he has cast everything.
        unit.Info.Life = unit.Info.MaxLife = 100_000_000;
        HashSet<string?> casts = [];
        // Every other deed adds null to the set. That does no harm, since the check asks only that
        // the three skills are among the casts.
        Battle.Current!.Told += deed => casts.Add(deed.Kind == DeedKind.Casts && deed.Actor == unit ? deed.Detail : null);
        fight.Runtime.Advance(40);
        Assert.Superset(new HashSet<string?> { "skill2", "skill3", "skill10" }, casts);
    }

    /// <summary>What he has lost stays lost, however the fight ends, and is told once it is answered no more.</summary>
    [Theory]
    [InlineData("falls", true)]
    [InlineData("left", false)]
    [InlineData("late", false)]
    public void EveryEndingCountsWhatWasDone(string end, bool isWon)
    {
        using var stage = new DungeonStage(isOnGameMaps: true);
        new WorldBossErrand().Start(stage.Client, []);
        stage.Send(new S2C_StartHolloksExpulsionBattle
        {
            Result = Dungeon.StartResult.SR_Ok, DungeonID = Stage, TimeLimitation = 5, BattleData = new BattleData
            {
                UUID = "boss", Actions = [DungeonStage.Group(1, BossCard)], Team = [HeroBook.Make(DungeonStage.Hero, 1)], Monsters = new() { [BossCard] = HeroBook.Make(BossCard, 1) },
            },
        });
        stage.UntilFight();
        stage.Until(() => stage.Monsters.Count == 1);
        stage.Monsters[0].onHitIgnoreImmune(stage.Heroes[0], -1, false, 500, false, false, 0, false);
        // Nothing is done for "late": the wait below lasts until the TimeLimitation of 5 has run
        // out.
        if (end == "falls")
            DungeonStage.Kill(stage.Monsters[0], stage.Heroes[0]);
        else if (end == "left")
            stage.Run.Errand.GiveUp();
        // Results is evaluated anew on each call, so the wait sees requests that are sent
        // meanwhile.
        stage.Until(() => Results().Any());
        var result = Results().First();
        Assert.Equal(("boss", isWon, true), (result.BattleUUID, result.Win, result.TotalDamage >= 500));

        // The same answer comes twice, and the end may still be shown only once.
        stage.Receive(new S2C_FinishHolloksExpulsionBattle { Ok = true, Win = isWon, BattleUUID = "boss", ChangedScore = 30, CurScore = 90 });
        stage.Receive(new S2C_FinishHolloksExpulsionBattle { Ok = true, Win = isWon, BattleUUID = "boss", ChangedScore = 30, CurScore = 90 });
        Assert.Single(stage.Shown, static line => line.StartsWith("HolloksExpulsionFightEnd", StringComparison.Ordinal));

        IEnumerable<C2S_FinishHolloksExpulsionBattle> Results() => stage.Requests.OfType<C2S_FinishHolloksExpulsionBattle>();
    }

    private static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.5f;

    /// <summary>
    /// Needs a fight that has begun with exactly one monster, a Hollok: Single or the cast throws
    /// otherwise. Life and MaxLife are raised together, so that he still counts as unhurt.
    /// </summary>
    private static Hollok Boss(StageFight fight)
    {
        var boss = (Hollok)fight.Run.mMonstersDict.Values.Single();
        boss.Info.Life = boss.Info.MaxLife = 100_000_000;
        return boss;
    }

    private static StageFight Begin(int luck) => new(Stage, Team(), luck, new WorldBossErrand(), Level);

    /// <summary>
    /// The spread builds every card before the method returns, while the tables are still lent. A
    /// lazy sequence would read them too late.
    /// </summary>
    private static Card[] Team()
    {
        using var tables = TestTables.All.Lend();
        return [.. heroes.Select(static id => HeroBook.Make(id, Level))];
    }

    /// <summary>
    /// Plays one fight to its end and returns the damage done. Without a hand, the heroes fight by
    /// themselves. The total is read before the fight is disposed on the way out.
    /// </summary>
    private long Fight(int luck, Action? hand = null)
    {
        using var fight = Begin(luck);
        Boss(fight);
        fight.ToItsEnd(hand);
        var damage = GameManager.Instance.DungeonFight.TotalDamage;
        output.WriteLine($"{(hand is null ? "auto" : "hand")} {luck}: {damage} in {fight.Seconds} s, {fight.Run.mTeamRoles.Count} heroes left, strength {Global.battleData!.Team.Sum(static hero => hero.BattlePoint)}");
        return damage;
    }
}
