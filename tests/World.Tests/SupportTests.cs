/*
 * Begins the same battle first with three heroes alone and then with two more behind them, and
 * compares the fighters' values. A table names each way of beginning a battle, with the lives its
 * fighters have there, or 0 where supporters count for nothing. The theory gets the names from
 * that table and looks the entry up again. The entries send real client requests through the
 * inherited client and hand back the cards of the battle's reply.
 */
using ClientCore;

namespace World.Tests;

/// <summary>Where three of the main team fight, those who stand behind them add what the page before the battle says. Where it says nothing, they add nothing.</summary>
public sealed class SupportTests : PlayerTests
{
    private const int Fighters = 3;

    /// <summary>In a mine, everybody lives three times as long.</summary>
    private const int MineLives = 3;

    /// <summary>
    /// The functions take the test object as "me" because a static table has no instance. Lives
    /// multiplies the expected life, and 0 stands for a mode that adds nothing. That holds for the
    /// endless tower too, although it is sent three fighters like the modes that do add.
    /// </summary>
    private static readonly Dictionary<string, (int Lives, Func<SupportTests, List<Card>> Begin)> modes = new()
    {
        ["stage"] = (1, static me => me.Start(1001001, Fighters)),
        ["event of the day"] = (1, static me => me.Start(5001001, Fighters)),
        ["challenge"] = (1, static me => me.Start(6001001, Fighters)),
        ["tower's path"] = (1, static me => me.Start(4001001, Fighters)),
        ["search"] = (1, Search),
        ["guild's boss"] = (1, FaceTheGuildsBoss),
        ["mine"] = (MineLives, RobMine),
        ["around the boss"] = (0, static me => me.Start(7001001, PlayerState.TeamSize)),
        ["boss"] = (0, static me => me.Ask<S2C_StartHolloksExpulsionBattle>(() => me.client.startHolloksExpulsionBattle(me.Team(PlayerState.TeamSize))).BattleData!.Team),
        ["crusade"] = (0, static me => me.Ask<S2C_StartOstrevandCrusadeBattle>(() => me.client.startOstrevandCrusadeBattle(me.Team(PlayerState.TeamSize), "")).BattleData!.Team),
        ["endless tower"] = (0, static me => me.Ask<S2C_StartEndlessTowerDungeon>(() =>
            me.client.startEndlessTowerDungeon([.. me.State.HeroesAt(me.Team(Fighters)).Select(static hero => hero.ID)])).BattleData!.Team),
        ["arena"] = (0, Duel),
    };

    public static TheoryData<string> Modes => [.. modes.Keys];

    private PlayerState State => me.State;

    [Theory]
    [MemberData(nameof(Modes))]
    public void SupportersAddATenthWhereverTheyStayAtHome(string mode)
    {
        var (lives, begin) = modes[mode];
        run.World.Commands.Run("state full");
        run.World.Commands.Run("next-day");

        // None of them is a favourite of the guild's boss.
        State.Formations[State.CurrentFormation] = [6, 7, 8, -1, -1, -1];
        var alone = begin(this).ConvertAll(Values);
        State.Formations[State.CurrentFormation] = [6, 7, 8, 9, -1, 10];
        var supporters = State.HeroesAt([9, 10]);
        // The sum is divided, not each hero, and the division drops the remainder before lives
        // multiply: a common life of 2345 gives 234, and in a mine 702 rather than 703.
        int[] added = lives == 0 ? [0, 0, 0, 0, 0] :
        [
            supporters.Sum(static hero => hero.Attack) / 10, supporters.Sum(static hero => hero.PhysicsDefense) / 10, supporters.Sum(static hero => hero.MagicDefense) / 10,
            supporters.Sum(static hero => hero.Life) / 10 * lives, supporters.Sum(static hero => hero.Life) / 10 * lives,
        ];

        // Whoever begins the same battle again is as strong as the first time.
        for (var time = 0; time < 2; time++)
            Assert.All(begin(this).Take(Fighters).Zip(alone), pair => Assert.Equal(added, Values(pair.First).Zip(pair.Second, static (now, before) => now - before)));
    }

    private static int[] Values(Card hero) => [hero.Attack, hero.PhysicsDefense, hero.MagicDefense, hero.Life, hero.CurLife];

    /// <summary>
    /// Places are cut off before the empty ones are dropped. With 6, 7, 8, 9, -1, 10, three places
    /// give 6, 7, 8, and all six give 6, 7, 8, 9, 10.
    /// </summary>
    private List<int> Team(int places) => [.. State.Formations[State.CurrentFormation].Take(places).Where(static index => index != -1)];

    private List<Card> Start(int dungeon, int places) => Ask<S2C_StartDungeon>(() => client.startDungeon(dungeon, Team(places), "")).BattleData!.Team;

    private static List<Card> Search(SupportTests me)
    {
        // Days pass until the search is open with at least 60 left. The theory begins each battle
        // three times, so this check runs anew each time.
        while (me.Ask<S2C_GetVesmarSearchInfo>(me.client.getVesmarSearchInfo).Info is { Opened: false } or { LeftTime: < 60 })
            me.run.World.Commands.Run("next-day");
        var stage = me.Ask<S2C_GetVesmarSearchInfo>(me.client.getVesmarSearchInfo).Info.Dungeons[0].ID;
        return me.Ask<S2C_StartVesmarSearchDungeon>(() => me.client.startVesmarSearchDungeon(stage, me.Team(Fighters))).BattleData!.Team;
    }

    private static List<Card> FaceTheGuildsBoss(SupportTests me)
    {
        me.Ask<S2C_CreateGuild>(() => me.client.createGuild(100021, 100021, GuildSystem.GuildJoinType.GT_Apply, "Alone"));
        return me.Ask<S2C_StartGuildDungeon>(() => me.client.startGuildDungeon(8001001, me.Team(Fighters))).BattleData!.Team;
    }

    private static List<Card> RobMine(SupportTests me)
    {
        // Each raid starts without any item of this type, and asks for targets before it picks
        // number 0.
        me.State.Items.RemoveAll(static item => item.ItemType == Item.Type.T_Halidom);
        me.Ask<S2C_GetPillageTargets>(() => me.client.getPillageTargets(Item.Type.T_Halidom, 6001002, false));
        return me.Ask<S2C_StartPillage>(() => me.client.startPillage(0, me.Team(Fighters))).BattleData!.Attackers;
    }

    private static List<Card> Duel(SupportTests me)
    {
        me.Ask<S2C_GetArenaInfo>(me.client.getArenaInfo);
        return me.Ask<S2C_ArenaAttack>(() => me.client.arenaAttack(0, me.Team(PlayerState.TeamSize))).BattleData!.Attackers;
    }
}
