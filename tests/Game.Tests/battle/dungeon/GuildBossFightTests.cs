/*
 * Checks the fight with a guild's boss, whose life is kept by the server. The client reports its
 * blows in C2S_SyncBossLife, and the tests answer with the life that is left. Begin brings a stage
 * to the point where the first report is out, Told lists the reports so far, and Answer replies to
 * those still open, which the field answered counts. One theory stands apart: it plays whole
 * fights without this exchange and works out how long a guild needs for a group of bosses.
 */
using ClientCore;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>The fight with a boss whose life the whole guild shares, where the test is the server that keeps it.</summary>
public sealed class GuildBossFightTests(ITestOutputHelper output)
{
    private const int Landlady = 8001002;

    /// <summary>
    /// How many reports, from the first on, have had their reply. xUnit makes a new instance for
    /// each case, so it starts at 0 with each new stage.
    /// </summary>
    private int answered;

    [Fact]
    public void BlowsAreToldAndThoseOfOthersAreSeen()
    {
        using var stage = Begin();
        var boss = stage.Monsters[0];
        var life = boss.Info.Life;
        // Settles the reports that are open already, so that the next one to be answered comes
        // after the blow.
        Answer(stage, life);
        boss.onHitIgnoreImmune(stage.Heroes[0], -1, false, 100, false, false, 0, false);
        stage.Until(() => Told(stage).Any(static blow => blow.KillHP > 0));
        // Reports may carry no damage, and a blow may be spread over several, so all are added up.
        var told = Told(stage).Sum(static blow => blow.KillHP);
        // The boss loses life here at once, before the server has confirmed it.
        Assert.Equal(life - told, boss.Info.Life);

        // The server's number also holds what others have done, and it replaces the one reckoned
        // here.
        Answer(stage, life - 200);
        Assert.Equal(life - 200, boss.Info.Life);
    }

    [Fact]
    public void ABlowWhoseAnswerIsLostIsNotCountedTwice()
    {
        using var stage = Begin();
        var boss = stage.Monsters[0];
        var life = boss.Info.Life;
        boss.onHitIgnoreImmune(stage.Heroes[0], -1, false, 100, false, false, 0, false);
        stage.Until(() => Told(stage).Any(static blow => blow.KillHP > 0));
        // The report of the blow has gone out but gets no reply before the new sign-in.
        stage.SignInAnew();

        // Marks all reports so far as answered without sending anything: these are the lost
        // replies. Only the report that comes after them is answered below.
        answered = Told(stage).Count();
        stage.Until(() => Told(stage).Count() > answered);
        Answer(stage, life - 200);
        // If the lost blow were still taken off on top of the server's number, the life would be
        // lower than this.
        Assert.Equal(life - 200, boss.Info.Life);
    }

    [Fact]
    public void TheBossFallsForEverybodyAtOnce()
    {
        using var stage = Begin();
        // News of another dungeon's boss must not end this fight.
        stage.Receive(new S2C_NotifyBossDied { DungeonID = Landlady + 1 });
        Assert.False(Global.isDungeonOver);
        stage.Receive(new S2C_NotifyBossDied { DungeonID = Landlady });
        // The victory has to be claimed from the server; the closing screen is shown after its
        // reply.
        stage.UntilAsked<C2S_FinishGuildDungeon>();
        Assert.True(stage.Run.mCurDungeonResult);
        stage.Receive(new S2C_FinishGuildDungeon { Result = GuildSystem.Result.R_Ok, Settlement = new() });
        stage.Until(() => stage.Shown.Exists(static line => line.StartsWith("GuildDungeonFinish", StringComparison.Ordinal)));
    }

    [Fact]
    public void NobodyHealsTheBoss()
    {
        using var stage = Begin();
        var boss = stage.Monsters[0];
        // Halves the life and remembers the half. At full life a heal would change nothing, and
        // the test would prove nothing.
        var life = boss.Info.Life /= 2;
        boss.onHeal(boss, 100, false, false, true);
        Assert.Equal(life, boss.Info.Life);
    }

    [Fact]
    public void AFightWhoseDungeonHasBegunAnewIsNeitherWonNorLost()
    {
        using var stage = Begin();
        stage.Receive(new S2C_NotifyDungeonReset());
        // An empty report about the boss follows the reset. It must not be taken for his death.
        stage.Receive(new S2C_SyncBossLife());
        stage.UntilText("The dungeon of your organization has begun anew.");
        var told = Told(stage).Count();
        // Time would run out within the five seconds, but a fight that has been called off must
        // not be lost by it.
        stage.Run.mCurDungeonTime = 1;
        stage.Runtime.Advance(5);
        Assert.False(Global.isDungeonOver);
        stage.Click("okBtn");
        // The number of reports is unchanged, so nothing more was told after the message.
        Assert.Equal((null, told), (stage.Run.CurDungeon, Told(stage).Count()));
    }

    [Fact]
    public void WhoeverLeavesTellsItFirst()
    {
        using var stage = Begin();
        stage.Run.Errand.GiveUp();
        stage.UntilAsked<C2S_LeaveGuildDungeon>();
        // The request alone does not end the fight; the player stays until the server agrees.
        Assert.NotNull(stage.Run.CurDungeon);
        stage.Receive(new S2C_LeaveGuildDungeon { Result = GuildSystem.Result.R_Ok });
        // The way back leads to the guild's boss, not just to the city.
        Assert.Equal((null, true), (stage.Run.CurDungeon, WayBack.Current.Errand is GuildBossErrand));
    }

    [Fact]
    public void WhoeverHasWoundedTheBossIsAskedBeforeHeLeaves()
    {
        using var stage = Begin();
        // The wound is what brings up the question; in the test above, an unharmed boss let the
        // player go without one.
        stage.Monsters[0].onHitIgnoreImmune(stage.Heroes[0], -1, false, 100, false, false, 0, false);
        stage.Until(() => Told(stage).Any(static blow => blow.KillHP > 0));
        stage.Run.Errand.GiveUp();
        stage.UntilText("You will lose this attempt");
        // Nothing may be sent before the player has confirmed.
        Assert.Empty(stage.Requests.OfType<C2S_LeaveGuildDungeon>());
        stage.Click("okBtn");
        stage.UntilAsked<C2S_LeaveGuildDungeon>();
    }

    [Fact]
    public void WhoeverIsThrownOutOfTheGuildLeavesItsBossAlone()
    {
        using var stage = Begin();
        (Global.player ??= new Player()).GuildName = "Dawn";
        stage.Receive(new S2C_NotifyUserKicked());
        stage.UntilText("You have been removed from the organization Dawn.");

        // He was about to strike.
        stage.Click(560, -280);
        // The click at the place of the skill must not get past the message; the dungeon is left
        // only by its button.
        Assert.NotNull(stage.Run.CurDungeon);
        stage.Click("okBtn");
        // No errand is left to go back to, since the player has no guild any more.
        Assert.Equal((null, false, MapType.MT_City), (stage.Run.CurDungeon, WayBack.Current.Errand is not null, SceneManager.Instance.mMapType));
    }

    /// <summary>Three players of the strength that is usual at a group's level.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void ThreePlayersClearAGroupInFourDays(int group)
    {
        var content = TestWorld.Content;
        var rules = content.Get<LairRules>("guild-dungeon");
        // Fights needed for all bosses of the group together.
        var fights = 0.0;
        foreach (var dungeon in rules.Groups[group - 1].Stages)
        {
            var level = content.Get<DungeonScript>($"dungeons/{dungeon.ID}").Level;
            List<Card> team;
            using (TestTables.All.Lend())
            {
                // Takes the neighbour whose level is closest to the dungeon's. The first of his
                // heroes fight, the rest support them.
                var all = new Neighbours(content, 0).All.MinBy(neighbour => Math.Abs(neighbour.Level - level))!.Team;
                team = BattleSetup.Support(all[..PlayerState.Fighters], all[PlayerState.Fighters..]);
            }

            var damage = Fight(dungeon.ID, team, rules.Resistance);
            output.WriteLine($"{dungeon.ID}: {damage} by {team.Sum(static hero => hero.BattlePoint)} of level {team[0].Level}, {dungeon.Life}");
            // A fight that is only partly needed still counts: 1,000,000 life at 300,000 a fight
            // makes 4. No damage at all gives infinity, which fails the range below.
            fights += Math.Ceiling((double)dungeon.Life / damage);
        }

        // Three players share the attempts of a day. With 2 attempts each, 18 fights would take 3
        // days.
        Assert.InRange(fights / (3 * rules.Attempts), 2, 4);
    }

    /// <summary>
    /// Measures the damage that a team does in one fight.
    /// </summary>
    private static int Fight(int dungeon, List<Card> team, int resistance)
    {
        using var fight = new StageFight(dungeon, team, errand: new GuildBossErrand(Witness.Of<IGuildDungeon>([])));
        ActorBase? boss;
        // The boss is not there from the start, so time moves in small steps until he is.
        while ((boss = fight.Run.mMonstersDict.Values.FirstOrDefault(static monster => monster.mIsBoss)) is null)
            fight.Runtime.Advance(0.1);
        // More life than a team can take, so the fight is not cut short and the loss is the full
        // damage.
        boss.Info.Life = boss.Info.MaxLife = 100_000_000;
        // The rules give resistance in ten-thousandths: 2500 becomes 0.25.
        boss.Info.DamageResist = boss.Info.RealDamageResist = resistance / 10_000f;
        fight.ToItsEnd();
        return 100_000_000 - boss.Info.Life;
    }

    private static DungeonStage Begin()
    {
        var stage = new DungeonStage();
        // The errand has to ask first, so that the reply below finds somebody waiting.
        new GuildBossErrand { Stage = Landlady }.Start(stage.Client, []);
        stage.Send(new S2C_StartGuildDungeon
        {
            Result = GuildSystem.Result.R_Ok, DungeonID = Landlady, TimeLimitation = 3600,
            BattleData = stage.Make([DungeonStage.Hero], DungeonStage.Group(1, DungeonStage.Boss)),
        });
        stage.UntilFight();
        // Three things must hold before a test may strike: the boss is on the field, the opening
        // pause is over, and a first report is out.
        stage.Until(() => stage.Monsters.Count == 1 && !stage.Run.mDungeonPause && Told(stage).Any());
        return stage;
    }

    /// <summary>
    /// Read from the requests anew at each use, so counting it again also finds later reports.
    /// </summary>
    private static IEnumerable<C2S_SyncBossLife> Told(DungeonStage stage) => stage.Requests.OfType<C2S_SyncBossLife>();

    /// <summary>
    /// Sends one reply for each open report, all with the same life. With none open, it sends
    /// nothing.
    /// </summary>
    private void Answer(DungeonStage stage, int life)
    {
        for (; answered < Told(stage).Count(); answered++)
            stage.Receive(new S2C_SyncBossLife { Stat = GuildDungeon.BossStatus.BS_Live, BossHP = life });
    }
}
