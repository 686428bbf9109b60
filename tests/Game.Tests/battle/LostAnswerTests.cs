/*
 * Plays each battle mode from its start to its result text while the server is told to lose chosen
 * answers. The table of modes gives the names of the messages that start and finish a mode, the
 * text shown at the end and the action that begins it. The theory prepares the account, loses the
 * first answer, waits until the fight has started, loses the second and then kills enemies until
 * the text appears. A battle that did not recover from either loss would never get there.
 */
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>The connection is lost behind the question that begins a battle, and again behind the one that ends it.</summary>
public sealed class LostAnswerTests : WindowTests
{
    /// <summary>
    /// The message names come from nameof, so renaming a message can't leave a stale text behind in
    /// the lose commands.
    /// </summary>
    private static readonly Dictionary<string, Mode> modes = new()
    {
        ["stage"] = new(nameof(C2S_StartDungeon), nameof(C2S_FinishDungeon), "Victory!", static team => Begin(new StageErrand { Stage = 1001001 }, team)),
        ["boss"] = new(nameof(C2S_StartHolloksExpulsionBattle), nameof(C2S_FinishHolloksExpulsionBattle), "The dust settles", static team => Begin(new WorldBossErrand(), team)),
        ["search"] = new(nameof(C2S_StartVesmarSearchDungeon), nameof(C2S_FinishVesmarSearchDungeon), "Victory!", static team => Begin(new CitySearchErrand { Stage = 9001001 }, team)),
        ["crusade"] = new(nameof(C2S_StartOstrevandCrusadeBattle), nameof(C2S_FinishDungeon), "Victory!", static team => Begin(new CrusadeErrand(), team)),
        ["guild's boss"] = new(nameof(C2S_StartGuildDungeon), nameof(C2S_FinishGuildDungeon), "The boss has fallen!", static team => Begin(new GuildBossErrand { Stage = 8001001 }, team)),
        ["arena"] = new(nameof(C2S_ArenaAttack), nameof(C2S_ArenaFinishAttack), "Victory!", static team => ArenaManager.Instance.onArenaStart(0, team)),
        ["summit arena"] = new(nameof(C2S_SummitArenaAttack), nameof(C2S_SummitArenaFinishAttack), "Victory!", static _ =>
            Client.summitArenaAttack(0, [.. ClientData.CardsData.Cards.Take(9).Select(static hero => hero.ID).Chunk(3).Select(static team => team.ToList())])),
        ["mine"] = new(nameof(C2S_StartPillage), nameof(C2S_FinishPillage), "Victory!", static team => Client.startPillage(0, team)),
        ["endless tower"] = new(nameof(C2S_StartEndlessTowerDungeon), nameof(C2S_FinishEndlessTowerDungeon), "Stage won!", static team =>
        {
            EndlessTowerData.Instance.StartNetwork();
            // The team arrives as hero indexes, but this errand takes the cards themselves, so
            // they are looked up first.
            new EndlessTowerErrand(EndlessTowerData.Instance).Take(Client, [.. ClientData.CardsData.Cards.Where(hero => team.Contains(hero.Index))]);
        }),
    };

    /// <summary>
    /// Only the names are handed to xUnit: it can serialize strings, and so list each mode as a
    /// test of its own, which it can't do with the delegates in Mode.
    /// </summary>
    public static TheoryData<string> Modes => [.. modes.Keys];

    private static Client Client => GameUpdate.Instance.Client!;

    [Theory]
    [MemberData(nameof(Modes))]
    public void ThePlayerFightsAndSeesWhatItHasBrought(string name)
    {
        Tell("state full", "next-day");
        Ask(static me =>
        {
            // The search has days of its own.
            var search = me.World.Content.Get<SearchRules>("search");
            while (!search.IsOpenAt(me.World.Clock.Now.DateTime))
                me.World.Commands.Run("next-day");
            return true;
        });
        game.Change("Ann", static _ => { });
        // These requests are made for each mode alike, before it begins, as the test does not
        // branch on the name; a mode simply leaves unused what it has no need of.
        Client.getArenaInfo();
        Client.getSummitArenaInfo();
        Client.createGuild(100021, 100021, GuildSystem.GuildJoinType.GT_Apply, "Alone");
        Client.getPillageTargets(Item.Type.T_Halidom, 6001002, false);
        var mode = modes[name];
        // Has to be told before Begin, or the answer could arrive before the server knows to lose
        // it.
        Tell($"lose {mode.Start}");
        mode.Begin([.. ClientData.CardsData.Cards.Take(3).Select(static hero => hero.Index)]);
        // The state is kept in one of two places: in the stored team fight if the battle has one,
        // otherwise in the dungeon manager.
        game.Until(static () => DungeonState.DS_Start == ((Battle.Current?.TeamFight as StoredTeamFight)?.mArenaState ?? DungeonManager.Instance.dungeonState));

        // The tower asks for its news before it shows a victory.
        Tell($"lose {mode.Finish}", $"lose {nameof(C2S_GetEndlessTowerInfo)}");
        // The condition does the fighting too. It is evaluated again and again, so enemies that
        // appear later are killed on a later pass.
        game.Until(() =>
        {
            // Nobody outlives the boss of all; what was done to him counts.
            if (Battle.Current is { Errand: WorldBossErrand, Ending.IsWon: null } battle)
                battle.Errand.GiveUp();
            // Copied with ToArray, because a kill may change the dictionary while it is being
            // walked through.
            foreach (var enemy in (Battle.Current?.TeamFight?.mEnemyDict ?? DungeonManager.Instance.mMonstersDict).Values.ToArray())
                DungeonStage.Kill(enemy);
            return game.Texts.Contains(mode.Result);
        });
    }

    private static void Begin(Errand errand, List<int> team) => errand.Start(Client, team);

    private sealed record Mode(string Start, string Finish, string Result, Action<List<int>> Begin);
}
