/*
 * Plays each kind of action twice in separate worlds, once undisturbed and once with the
 * connection lost behind its questions, and compares what the world then says of the player. The
 * modes table holds the actions under their names; the theory passes a name to Play, which builds
 * a Fighter and runs the action on it. Fighter.Ask is where the two runs part: it asks plainly or
 * loses the answer, reconnects and waits for the repeated question. Look never loses an answer and
 * serves for preparation and for reading.
 */
using ClientCore;
using static ClientCore.Item.Type;

namespace World.Tests;

/// <summary>The connection is lost behind each question that begins, pays or ends a battle, or buys something, and makes no difference.</summary>
public sealed class LostAnswerTests
{
    /// <summary>
    /// An action goes through Ask for what is under test and through Look for what only leads
    /// there. Its own asserts hold in both runs, so they also catch a step that fails the same way
    /// twice, which the comparison would miss.
    /// </summary>
    private static readonly Dictionary<string, Action<Fighter>> modes = new()
    {
        ["new name"] = static me =>
        {
            me.Tell("grant 8,9,99001001,2");
            me.State.Player.Name = "Before";
            Assert.Equal(SysError.E_Ok, me.Ask<S2C_Rename>(client => client.rename("After")).Result);
        },
        ["new guild"] = static me => Assert.Equal("Alone", me.Ask<S2C_CreateGuild>(static client => client.createGuild(100021, 100021, GuildSystem.GuildJoinType.GT_Apply, "Alone")).Guild!.GuildName),
        ["draws"] = static me =>
        {
            // Three equal questions follow each other, and in the cut run each loses its answer. A
            // repeat must bring the draw it belongs to, while the next question must bring a new
            // one.
            for (var i = 0; i < 3; i++)
                Assert.NotEmpty(me.Ask<S2C_CardDraw>(static client => client.cardDraw(CardDraw.Option.O_Gems)).Rewards);
        },
        ["training"] = static me =>
        {
            // The points are set by hand so that they last for ten trainings, and the answer must
            // list all ten results.
            me.State.Player.TrainingPoint = 100;
            me.Ask<S2C_ActiveTraining>(static client => client.activeTraining(1));
            Assert.Equal(10, me.Ask<S2C_Train>(static client => client.train(1, 10, default)).TrainingResult.Count);
        },
        ["stage"] = static me => me.WinDungeon(1001001, Deed.Stages),
        ["hard stage"] = static me => me.WinDungeon(2001001, Deed.HardStages),
        ["event of the day"] = static me => me.WinDungeon(5001001, Deed.Trials),
        ["lost event of the day"] = static me => me.FightDungeon(5001001, isWon: false),
        ["challenge"] = static me => me.WinDungeon(6001001),
        ["tower's path"] = static me => me.WinDungeon(4001001, Deed.TowerStages),
        ["around the boss"] = static me => me.WinDungeon(7001001),
        ["boss"] = static me =>
        {
            var battle = me.Ask<S2C_StartHolloksExpulsionBattle>(client => client.startHolloksExpulsionBattle(me.Team)).BattleData!;
            Assert.True(me.Ask<S2C_FinishHolloksExpulsionBattle>(client => client.finishHolloksExpulsionBattle(false, 5000, battle.UUID, null)).Ok);
        },
        ["search"] = static me =>
        {
            // Days go by until the search is open and has at least 60 of its time left. Both
            // conditions are needed, or the search could close before the battle is finished.
            while (me.Look<S2C_GetVesmarSearchInfo>(static client => client.getVesmarSearchInfo()).Info is { Opened: false } or { LeftTime: < 60 })
                me.Tell("next-day");
            var stage = me.Look<S2C_GetVesmarSearchInfo>(static client => client.getVesmarSearchInfo()).Info.Dungeons[0].ID;
            var battle = me.Ask<S2C_StartVesmarSearchDungeon>(client => client.startVesmarSearchDungeon(stage, me.Team)).BattleData!;
            Assert.True(me.Ask<S2C_FinishVesmarSearchDungeon>(client => client.finishVesmarSearchDungeon(true, 7, [], battle.UUID, null)).Ok);
        },
        ["crusade"] = static me =>
        {
            var battle = me.Ask<S2C_StartOstrevandCrusadeBattle>(client => client.startOstrevandCrusadeBattle(me.Team, "")).BattleData!;
            // The first hero's life is halved and reported before the end, so that a change made
            // in the middle of the battle is part of the comparison too.
            battle.Team[0].CurLife /= 2;
            me.Ask<S2C_SendEndlessTowerHeroLife>(client => client.sendEndlessTowerHeroLife(battle.UUID, battle.Team));
            Assert.True(me.Ask<S2C_FinishDungeon>(client => client.finishDungeon(true, 7, [], battle.UUID, null)).Ok);
            Assert.Equal(1, me.Player.Done(Deed.CrusadeLevels));
        },
        ["endless tower"] = static me =>
        {
            me.State.Counts["points T_EndlessTower"] = 9;
            // Six heroes make two teams of three. The first team falls on the first floor, the
            // second replaces it there and fights the next floor.
            List<int> heroes = [.. me.State.Cards.Take(6).Select(static hero => hero.ID)];
            var floor = me.Ask<S2C_StartEndlessTowerDungeon>(client => client.startEndlessTowerDungeon(heroes[..3])).BattleData!;
            floor.Team.ForEach(static hero => hero.CurLife = 0);
            me.Ask<S2C_SendEndlessTowerHeroLife>(client => client.sendEndlessTowerHeroLife(floor.UUID, floor.Team));
            var others = me.Ask<S2C_EndlessTowerChangeMember>(client => client.endlessTowerChangeMember(floor.UUID, heroes[3..])).Cards;
            Assert.True(me.Ask<S2C_FinishEndlessTowerDungeon>(client => client.finishEndlessTowerDungeon(true, false, floor.UUID, 9, others)).Win);
            // One floor is counted although its finish was sent twice in the cut run; a floor
            // counted again would give 2.
            Assert.Equal(1, me.Ask<S2C_GetEndlessTowerInfo>(static client => client.getEndlessTowerInfo()).Info.CurrentStage);
            floor = me.Ask<S2C_StartEndlessTowerDungeon>(client => client.startEndlessTowerDungeon(heroes[3..])).BattleData!;
            Assert.True(me.Ask<S2C_FinishEndlessTowerDungeon>(client => client.finishEndlessTowerDungeon(true, true, floor.UUID, 9, others)).Win);
            Assert.True(me.Ask<S2C_LeaveEndlessTower>(static client => client.leaveEndlessTower()).Gold > 0);
        },
        ["guild's boss"] = static me =>
        {
            // The guild is only a precondition here, since losing the answer to its founding has a
            // mode of its own.
            me.Look<S2C_CreateGuild>(static client => client.createGuild(100021, 100021, GuildSystem.GuildJoinType.GT_Apply, "Alone"));
            var battle = me.Ask<S2C_StartGuildDungeon>(client => client.startGuildDungeon(8001001, me.Team)).BattleData!;
            me.Look<S2C_SyncBossLife>(static client => client.syncBossLife(8001001, 5000));
            Assert.NotNull(me.Ask<S2C_FinishGuildDungeon>(client => client.finishGuildDungeon(8001001, battle.UUID, null)).Settlement);
            // A second battle is begun only to be left, so that both ways out of a guild dungeon
            // are covered.
            battle = me.Ask<S2C_StartGuildDungeon>(client => client.startGuildDungeon(8001001, me.Team)).BattleData!;
            me.Ask<S2C_LeaveGuildDungeon>(client => client.leaveGuildDungeon(8001001, battle.UUID));
        },
        ["arena"] = static me => me.FightInArena(isWon: true),
        ["lost in the arena"] = static me => me.FightInArena(isWon: false),
        ["summit arena"] = static me =>
        {
            me.Look<S2C_GetSummitArenaInfo>(static client => client.getSummitArenaInfo());
            // Nine heroes are cut into three teams of three, one for each round. The finish
            // reports the first two rounds as won and the third as lost.
            List<List<int>> teams = [.. me.State.Cards.Take(9).Select(static hero => hero.ID).Chunk(3).Select(static team => team.ToList())];
            var match = me.Ask<S2C_SummitArenaAttack>(client => client.summitArenaAttack(0, teams));
            me.Ask<S2C_SummitArenaFinishAttack>(client =>
                client.summitArenaFinishAttack(true, [true, true, false], 0, match.BattleData!.UUID, match.ChallengerUUID, []));
        },
        ["mine"] = static me =>
        {
            // Items of this type are removed first, so the ones at the end come from the plunder.
            // The targets must be fetched before the start, which picks the first of them by its
            // position, 0.
            me.State.Items.RemoveAll(static item => item.ItemType == T_Halidom);
            me.Look<S2C_GetPillageTargets>(static client => client.getPillageTargets(T_Halidom, 6001002, false));
            var battle = me.Ask<S2C_StartPillage>(client => client.startPillage(0, me.Team[..3])).BattleData!;
            Assert.NotEmpty(me.Ask<S2C_FinishPillage>(client => client.finishPillage(true, 0, battle.UUID)).Rewards);
            Assert.Equal(1, me.Player.Done(Deed.Plunders));
        },
    };

    public static TheoryData<string> Modes => [.. modes.Keys];

    /// <summary>
    /// The name selects the same action for both runs. If a repeated question paid, rewarded or
    /// counted twice, or not at all, the two texts would differ.
    /// </summary>
    [Theory]
    [MemberData(nameof(Modes))]
    public void ABattleCostsAndBringsTheSame(string mode) => Assert.Equal(Play(mode, isCut: false), Play(mode, isCut: true));

    /// <returns>All that the world knows of the player in the end.</returns>
    private static string Play(string mode, bool isCut)
    {
        using WorldRun run = new();
        Fighter me = new(run, isCut);
        modes[mode](me);

        // The next game would find a battle that was left.
        me.Player.Feature<Arrival>().Greet();
        return run.World.Commands.Run("show");
    }

    private sealed class Fighter
    {
        private readonly WorldRun run;
        private readonly Client client;
        private readonly bool isCut;
        /// <summary>
        /// Set by the login notice. Ask needs it to log in again after the cut.
        /// </summary>
        private string session = "";

        public Fighter(WorldRun run, bool isCut)
        {
            (this.run, this.isCut) = (run, isCut);
            // The listener is handed over with the sign-in, because the session's ID arrives
            // during the login.
            client = run.SignIn("me", told => told.OnLoginToConnector += (_, _, id) => session = id);
            Tell("state full");
            Tell("next-day");
        }

        public Resident Player => run.World.ResidentOf("me");

        public PlayerState State => Player.State;

        /// <summary>
        /// The indexes are read from the state at each call. Other actions take the heroes' IDs
        /// instead, which is a different number.
        /// </summary>
        public List<int> Team => [.. State.Team.Select(static hero => hero.Index)];

        /// <summary>
        /// Insists on "ok", so a command that isn't understood fails here and not as a puzzling
        /// difference later.
        /// </summary>
        public void Tell(string command)
        {
            Assert.Equal("ok", run.World.Commands.Run(command));

            // What is due by now happens before the next question, however fast that is.
            run.Once();
        }

        public T Look<T>(Func<Client, bool> question) where T : Reply => run.Ask<T>(client, () => question(client));

        /// <summary>Asks, and may lose the answer. The client asks again by itself once it is back.</summary>
        public T Ask<T>(Func<Client, bool> question) where T : Reply
        {
            if (!isCut)
                return Look<T>(question);
            // The command wants the name of the question, which is derived from that of the
            // answer: S2C_CardDraw becomes C2S_CardDraw. It has to be given before the question is
            // sent.
            Tell($"lose {typeof(T).Name.Replace("S2C", "C2S")}");
            question(client);
            // The client must have noticed the loss before it reconnects, and the connection must
            // stand before the login is sent.
            run.Until(client.isOffline);
            client.reconnect();
            run.Until(client.isOk);
            // The login is sent, but the answer awaited is still T. It can only come from the
            // question that the client repeats, so this returns what the caller first asked for.
            return run.Ask<T>(client, () => client.relogin(session, 1, ""));
        }

        /// <param name="dungeon">The stage.</param>
        /// <param name="deed">What tasks count it as.</param>
        public void WinDungeon(int dungeon, Deed? deed = null)
        {
            Assert.True(FightDungeon(dungeon, isWon: true)!.Gold > 0);
            // Without a deed nothing is counted and the check passes. With one, the count must be
            // exactly 1, so a finish that was booked again on the repeat would give 2 and fail.
            Assert.True(deed is not { } counted || Player.Done(counted) == 1);
        }

        /// <summary>
        /// Start and finish both go through Ask, so in the cut run the connection is lost twice.
        /// The UUID from the start's answer ties the finish to the battle; a repeated start must
        /// therefore lead to a battle that can be finished.
        /// </summary>
        public Dungeon.Settlement? FightDungeon(int dungeon, bool isWon)
        {
            var battle = Ask<S2C_StartDungeon>(me => me.startDungeon(dungeon, Team, "")).BattleData!;
            return Ask<S2C_FinishDungeon>(me => me.finishDungeon(isWon, 7, [], battle.UUID, null)).Settlement;
        }

        public void FightInArena(bool isWon)
        {
            State.Counts["arena victories"] = 1;
            // The opponents are fetched first, since the attack names one only by its position in
            // that list.
            Look<S2C_GetArenaInfo>(static me => me.getArenaInfo());
            var fight = Ask<S2C_ArenaAttack>(me => me.arenaAttack(0, Team));
            Assert.True(Ask<S2C_ArenaFinishAttack>(me => me.arenaFinishAttack(isWon, 0, fight.BattleData!.UUID, fight.ChallengerUUID, [])).Ok);
        }
    }
}
