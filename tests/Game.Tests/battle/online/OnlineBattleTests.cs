/*
 * Leads a player into battles on a scripted battle server, cuts him off, and brings him out again.
 * OnlineStage plays the server: Begin goes all the way into the battle, while Arrive, SetUp and
 * SendHeroes take single steps of it. Send speaks for the battle server and Game.Receive for the
 * game server, and Settle lets the client work through what was sent before anything is checked.
 * Tests that need another kind of battle, map or enemy make a second stage of their own beside the
 * shared one.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.BattleClient;

namespace Game.Tests;

/// <summary>The way into a battle on the battle server, its connection, and the way out.</summary>
public sealed class OnlineBattleTests : IDisposable
{
    /// <summary>
    /// In the battle, the two heroes have the indexes 10 and 11, and the enemy has 20.
    /// </summary>
    private readonly OnlineStage stage = new(team: [DungeonStage.Hero, DungeonStage.ThirdHero]);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheFirstOwnHeroIsSteered()
    {
        // Switched on first, to show that the battle switches it off and that its end brings the
        // player's choice back.
        Global.isAutoFight = true;
        stage.Begin();
        Assert.Equal([ActorType.AT_Self, ActorType.AT_Friend, ActorType.AT_Enemy], new[] { 10, 11, 20 }.Select(index => stage.Unit(index).mType));
        Assert.Equal((10, stage.Unit(10), "Anna", false), (stage.Battle.CurActorIndex, stage.Battle.PvPMainActor, stage.Unit(20).mPlayerName, Global.isAutoFight));
        Assert.Equal(stage.Unit(10).Object, Game.Battle.Current!.mainCharacter);

        stage.Battle.onBattleEnd();
        stage.Game.Until(static () => SceneManager.Instance.mMapType == MapType.MT_City);
        Assert.Equal((true, false, true, null), (Global.isAutoFight, Global.isPvPBattle, WayBack.Current.Errand is OnlineErrand, stage.Battle.battleGameInfo));
    }

    /// <summary>
    /// The words come only after a while: not after one second, but after three. They come back
    /// after a lost connection, and go for good once the battle starts.
    /// </summary>
    [Fact]
    public void WhoeverIsThereLongBeforeTheOthersReadsWhatHeWaitsFor()
    {
        const string words = "Waiting for Anna…";
        // Has to exist before the player arrives, as the words are shown in it.
        UIManager.Instance.mWaitingUI = UIManager.Instance.MakeStanding<UGUI_WaitingUI>("WaitingUI");
        stage.Arrive();
        stage.Game.Runtime.Advance(1);
        Assert.DoesNotContain(words, stage.Game.Texts);
        stage.Game.Runtime.Advance(2);
        Assert.Contains(words, stage.Game.Texts);

        // Cut off meanwhile, he waits on.
        stage.Cut();
        // Each wait is for a message of the client, which proves that he has come as far as the
        // next answer of the server needs.
        stage.Until<C2S_Login>();
        stage.SetUp();
        stage.Until<C2S_GameLoaded>();
        stage.Game.UntilText(words);

        stage.Send(new S2C_GameStart());
        stage.SendHeroes();
        stage.Settle();
        Assert.DoesNotContain(words, stage.Game.Texts);
        // As long as the words took to appear at first, so that a timer left running would be
        // caught.
        stage.Game.Runtime.Advance(3);
        Assert.DoesNotContain(words, stage.Game.Texts);
    }

    /// <summary>The other one left while the map was loading, and nobody could press "Continue" below that word or another page.</summary>
    [Theory]
    [InlineData(BattleGame.GameType.GT_Solo)]
    [InlineData(BattleGame.GameType.GT_DeathMatch)]
    [InlineData(BattleGame.GameType.GT_Siege)]
    public void NobodyWaitsForOthersInABattleThatIsOver(BattleGame.GameType kind)
    {
        using OnlineStage match = new(kind);
        UIManager.Instance.mWaitingUI = UIManager.Instance.MakeStanding<UGUI_WaitingUI>("WaitingUI");
        match.Battle.bNewGame = true;
        // Only sets out, without starting the battle, so that the result arrives while the player
        // would still wait for others.
        match.SetOut();
        match.Game.Receive(new S2C_FG_NotifyGameFinished { Result = new() { Win = true } });
        // Longer than the three seconds after which the waiting words would appear.
        match.Game.Runtime.Advance(4);
        Assert.Contains("Continue", match.Game.Texts);
        Assert.DoesNotContain(match.Game.Texts, static text => text.StartsWith("Waiting for"));
    }

    /// <summary>
    /// That somebody has left doesn't tell whether the battle goes on. News of the camps afterwards
    /// means that it does, and AI takes over. Without such news, the shorter sentence is read once
    /// the result is there.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverStaysReadsWhatBecomesOfTheBattle(bool goesOn)
    {
        using OnlineStage match = new(BattleGame.GameType.GT_Tower);
        match.Begin();
        match.Send(new S2C_LeaveGame { PlayerUUID = "anna" });
        if (goesOn)
            match.Send(new S2C_NotifyCampInfo { GameTime = 100 });
        match.Settle();
        Assert.Equal(goesOn, match.Game.Texts.Contains("Player Anna has left the match, and will be replaced by AI."));
        match.Game.Receive(new S2C_FG_NotifyGameFinished { Result = new() { Win = true } });
        match.Game.Runtime.Advance(5);
        // Contains compares whole texts, so the longer sentence about AI doesn't count as this
        // one.
        Assert.Equal(!goesOn, match.Game.Texts.Contains("Player Anna has left the match."));
    }

    /// <summary>
    /// The looks are listed by camp, not by side. With side 1, camp 0 is the enemy's, so the
    /// enemy's base comes first.
    /// </summary>
    [Theory]
    [InlineData(0, "Base_self 200111 True", "Base_enemy 200113 False")]
    [InlineData(1, "Base_enemy 200113 False", "Base_self 200111 True")]
    public void OnesOwnSideIsBlueWhereverOneBegins(int side, params string[] looks)
    {
        using OnlineStage lane = new(BattleGame.GameType.GT_SingleTower, map: 8) { Side = side };
        lane.Units.AddRange(((int[])[200111, 200113]).Select(static id => new BattleGame.ActorInfo { ID = id, Life = 5, MoveSpeed = 3 }));
        lane.Begin();
        for (var camp = 0; camp < 2; camp++)
        {
            // Camp 0 gets InfoIndex 2 whichever side the player has, yet its expected id changes
            // from 200111 to 200113 with side 1: looks depend on who is one's own, not on the
            // camp.
            lane.Send(
                new S2C_CreateTower { ActorIndex = 30 + camp, CampID = camp, CurLife = 40 },
                new S2C_CreateActor { ActorIndex = 40 + camp, InfoIndex = 2 + camp, PlayerIndex = -1, CampID = camp, CurLife = 5 });
        }

        lane.Settle();
        var camps = Engine.Runtime.Current.Roots.Find("Camps")!.Children.ToArray();
        // Builds one line for each camp in the form of the test data: the model's name without its
        // first seven characters, the unit's id, and whether the camp's object is switched on.
        Assert.Equal(looks, looks.Select((_, camp) =>
            $"{lane.Unit(30 + camp).Object.Get<Engine.ModelRenderer>()!.Model!.Name[7..]} {lane.Unit(40 + camp).Info.ID} {camps[camp].IsSwitchedOn}"));
    }

    [Fact]
    public void AnArrowLeadsToTheFightWhereverPlayersFight()
    {
        using OnlineStage towers = new(BattleGame.GameType.GT_Tower);
        towers.Begin();
        Assert.Null(towers.Battle.Way);

        towers.Unit(10).Object.Position = new Vector3(20, 0, 6);
        // The way is worked out in Update, so it has to run after the hero has been moved.
        towers.Battle.Update();
        Assert.Equal(-1, towers.Battle.Way!.Value.X, 0.001f);
    }

    /// <summary>The hero stands in the middle of the picture, the enemy ahead of him or behind the eye.</summary>
    [Theory]
    [InlineData(12, false)]
    [InlineData(-12, true)]
    [InlineData(30, true)]
    public void NobodyIsLedToAnEnemyWhomHeSees(int ahead, bool isLed)
    {
        stage.Begin();
        var hero = stage.Unit(10).Object.Position;
        // Takes the camera that is there, or makes one with the tag by which Camera.Main finds it.
        var eye = Camera.Main?.Object ?? new SceneObject("eye") { Tag = Camera.MainTag };
        eye.GetOrAdd<Camera>();
        (eye.Position, eye.Rotation) = (hero - 10 * Vector3.UnitZ, Quaternion.Identity);
        // The eye is 10 behind the hero and looks along Z. An enemy 12 ahead is 22 from the eye
        // and seen, one at -12 is 2 behind it, and one 30 ahead is 40 away, too far to do without
        // an arrow.
        stage.Unit(20).Object.Position = hero + ahead * Vector3.UnitZ;
        stage.Battle.Update();
        Assert.Equal(isLed, stage.Battle.Way is not null);
    }

    [Fact]
    public void ABossWhoNeverWalksIsSeen()
    {
        const int hollok = 200033;
        using OnlineStage hunt = new(BattleGame.GameType.GT_Boss, others: [hollok]);
        (hunt.Units[^1].MoveSpeed, hunt.Units[^1].Skills) = (0, [new Skill(20330201, 1, 8, 3), new Skill(), new Skill(20331001, 1, 8, 3)]);
        hunt.Begin();
        // The empty skill in the middle gets no key. The keys aren't places in the list either,
        // which would be 0 and 2.
        Assert.Equal([2, 10], hunt.Unit(20).SkillDict.Keys);
    }

    [Fact]
    public void WhoeverComesBackSeesWhatIsLeftOfABossWhomNobodyStrikes()
    {
        using OnlineStage hunt = new(BattleGame.GameType.GT_Boss, others: [DungeonStage.Boss]);
        // Set before the battle begins, so that the bar has to appear from the first news of him,
        // without a blow.
        hunt.Units[^1].Life = 4000;
        hunt.Begin();
        Assert.Contains(hunt.Game.Shown, static line => line.StartsWith("updateBossLifeBar(", StringComparison.Ordinal));
    }

    /// <summary>
    /// A boss has one mark at a time: a second message replaces the first mark, and one without a
    /// radius takes it away.
    /// </summary>
    [Fact]
    public void AHeavyBlowIsMarkedUntilItHasLanded()
    {
        stage.Begin();
        Hear(new S2C_LookEffectPath { ActorIndex = 20, X = 1, Z = 2, Radius = 3 });
        // The mark is as wide as the blow's diameter, so radius 3 gives 6.
        Assert.Equal([(new Vector2(1, 2), 6)], Marks());
        Hear(new S2C_LookEffectPath { ActorIndex = 20, X = 4, Z = 2, Radius = 1 });
        Assert.Equal([(new Vector2(4, 2), 2)], Marks());
        Hear(new S2C_LookEffectPath { ActorIndex = 20 });
        Assert.Empty(Marks());

        void Hear(BattleReply message)
        {
            stage.Send(message);
            stage.Settle();
        }

        static (Vector2 Place, float Width)[] Marks() =>
        [
            .. Game.Battle.Root!.Children.Where(static child => child.Name.StartsWith("heavy_blow", StringComparison.Ordinal))
                .Select(static mark => (new Vector2(mark.Position.X, mark.Position.Z), mark.LocalScale.X)),
        ];
    }

    [Fact]
    public void TheCallToStunStaysUntilNoBossStrikesAnyMore()
    {
        using OnlineStage hunt = new(BattleGame.GameType.GT_Boss, others: [DungeonStage.Boss, DungeonStage.Boss]);
        hunt.Begin();
        // Both bosses begin, then one after the other ends. When the first ends, the second still
        // strikes, so the call must not go yet.
        foreach (var (boss, radius) in (ReadOnlySpan<(int, float)>)[(20, 3), (21, 3), (20, 0), (21, 0)])
        {
            hunt.Send(new S2C_LookEffectPath { ActorIndex = boss, Radius = radius });
            hunt.Settle();
        }

        // Four messages bring three calls, and only the last says False. Splitting at the bracket
        // and the comma leaves the first argument at index 1.
        Assert.Equal(["True", "True", "False"], hunt.Game.Shown.Where(static line => line.StartsWith("SetCharge", StringComparison.Ordinal)).Select(static line => line.Split('(', ',')[1]));
    }

    [Fact]
    public void WhoIsCutOffComesBackUntilTheBattleIsOver()
    {
        stage.Begin();
        // Kept before the cut, to tell afterwards what was reused and what was made anew: the map
        // stays, the hero's sheet doesn't.
        var (map, sheet) = (Engine.Runtime.Current.Roots.Find("map002"), stage.Unit(10).Info);
        stage.Cut();
        stage.Until<C2S_Login>();
        stage.SetUp();
        stage.Until<C2S_GameLoaded>();
        stage.SendHeroes();
        stage.Settle();
        Assert.Equal((map, 3, 10), (Engine.Runtime.Current.Roots.Find("map002"), stage.Battle.AllActors.Count, stage.Battle.CurActorIndex));

        // Nobody lies dead beside himself.
        Assert.Equal(3, ActorManager.Instance.GetAllActors().Count);

        // The new hero may have the old one's body.
        Assert.NotSame(sheet, stage.Unit(10).Info);

        stage.Send(new S2C_GameOver());
        // The client has to hear that the battle is over before the line is cut, or he would
        // rightly come back.
        stage.Settle();
        stage.Cut();
        // Gives him plenty of steps in which he could connect again.
        for (var i = 0; i < 300; i++)
            stage.Advance();
        // The first connection and the one return, but none after the end.
        Assert.Equal(2, stage.Connections);
    }

    [Fact]
    public void OneBattleFollowsAnother()
    {
        stage.Begin();
        var first = Engine.Runtime.Current.Roots.Find("map002");
        stage.Cut();
        // Begins again without onBattleEnd, so the second battle itself has to clear away the
        // first: a new map, and three actors instead of six.
        stage.Begin();
        Assert.NotEqual(first, Engine.Runtime.Current.Roots.Find("map002"));
        Assert.Equal((stage.Battle, 3), (Game.Battle.Current!.Online, stage.Battle.AllActors.Count));
    }

    [Fact]
    public void ABattleThatIsOverLeadsBackToTheCity()
    {
        stage.Begin();
        stage.Send(new BattleClient.S2C_Login { Ok = false });
        stage.Game.UntilText("Battle has ended. Press Accept to quit.");
        stage.Game.Click("okBtn");
        // Leaving has two halves, the city on the player's side and the request to leave the team,
        // and both must happen.
        stage.Game.Until(() => SceneManager.Instance.mMapType == MapType.MT_City && stage.Game.Requests.OfType<C2S_FG_LeaveTeam>().Any());
        Assert.Null(Game.Battle.Current);
    }

    /// <summary>Whoever closes his laptop in a battle hears both at once when he is back.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NothingCoversTheResultOfABattleThatEndedWithoutThePlayer(bool isResultFirst)
    {
        const string refusal = "Battle has ended. Press Accept to quit.";
        stage.Begin();
        if (isResultFirst)
            TellResult();
        stage.Send(new BattleClient.S2C_Login { Ok = false });
        stage.Settle();
        stage.Advance();
        // A refusal that comes after the result is never shown. One that came before it is shown
        // until the result takes its place.
        Assert.NotEqual(isResultFirst, stage.Game.Texts.Contains(refusal));
        if (!isResultFirst)
            TellResult();
        Assert.Contains("Continue", stage.Game.Texts);
        Assert.DoesNotContain(refusal, stage.Game.Texts);

        void TellResult()
        {
            stage.Game.Receive(new S2C_FG_NotifyGameFinished { Result = new() { Win = true } });
            stage.Game.Runtime.Advance(4);
        }
    }

    [Fact]
    public void WhoCannotComeBackMayLeave()
    {
        stage.Begin();
        // Unlike after Cut, no new connection succeeds here, so the player is asked what to do.
        stage.Close();
        stage.Game.UntilText("The battle can't be reached.");
        stage.Game.Click("okBtn");
        // Time for the new attempt to fail, after which the question must come again rather than
        // leave him stuck.
        stage.Game.Runtime.Advance(25);
        stage.Game.UntilText("The battle can't be reached.");
        stage.Game.Click("cancelBtn");
        stage.Game.Until(static () => SceneManager.Instance.mMapType == MapType.MT_City && Game.Battle.Current is null);
    }

    /// <summary>
    /// Raises nearly every kind of server message with random numbers, and the battle must still be
    /// there afterwards. Login, GameInit and GameOver are left out, as they may rightly end or
    /// restart it.
    /// </summary>
    [Fact]
    public void NothingThatAServerSaysEndsTheBattle()
    {
        stage.Begin();
        // A fixed seed, so that a failure comes again in the next run.
        var dice = new Random(4);
        var kinds = Enum.GetValues<BS2CProtocol>().Where(static id => id is not (BS2CProtocol.S2C_Count or BS2CProtocol.S2C_Login or BS2CProtocol.S2C_GameInit or BS2CProtocol.S2C_GameOver));
        foreach (var message in kinds.Select(BattleMessages.Replies.Create).OfType<BattleReply>())
        {
            foreach (var field in message.GetType().GetFields().Where(static f => f.FieldType == typeof(int)))
                field.SetValue(message, dice.Next(-3, 24));
            stage.Battle.battleClient!.Raise(message);
        }

        stage.Settle();
        Assert.Equal(stage.Battle, Game.Battle.Current!.Online);
    }
}
