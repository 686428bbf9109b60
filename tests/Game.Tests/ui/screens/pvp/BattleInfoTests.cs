/*
 * Follows a battle between players through the windows that lie over it: the choice of heroes, the
 * rounds, the result, the statistics and the way back. A test makes an OnlineStage, which plays
 * the battle server, and hands it to Begin; after that Stand sends the state of both camps, Hear
 * sends an event and waits until it is taken in, and Finished builds the closing message. The
 * order matters, since an event is judged by the camp state sent before it. The stage is shared by
 * the helpers through one field.
 */
using ClientCore;
using static ClientCore.BattleClient;
using static ClientCore.BattleGame;
using static ClientCore.BattleGame.CampInfo_DeathMatch;
using static Game.UGUI_PvPSelectRoleFightUI.StateType;

namespace Game.Tests;

/// <summary>What lies over a battle between players, from the first look at the others to the way home.</summary>
public sealed class BattleInfoTests : IDisposable
{
    /// <summary>
    /// Stays null until Begin is called. The test of StateOf needs no stage, which is why Dispose
    /// asks for null.
    /// </summary>
    private OnlineStage stage = null!;

    /// <summary>
    /// Makes a new stage at each use, so it is to be read once per test and reached through the
    /// field afterwards. In Stand the player's heroes go by 0 and 1 and the others' by 2 and 3, in
    /// the order of these lists.
    /// </summary>
    private static OnlineStage DeathMatch => new(GameType.GT_DeathMatch, [DungeonStage.Hero, DungeonStage.ThirdHero], [DungeonStage.OtherHero, DungeonStage.Footman]);

    public void Dispose() => stage?.Dispose();

    /// <summary>
    /// Round 1 to 3 belongs to place 0 to 2. Places before it are OkType, places after it
    /// defaultType. The place of the round itself is chooseType while choosing; otherwise isFirst
    /// decides, so in round 3 the first side has OkType there and the second still defaultType.
    /// </summary>
    [Theory]
    [InlineData(1, true, true, "chooseType defaultType defaultType")]
    [InlineData(1, false, true, "OkType defaultType defaultType")]
    [InlineData(3, false, true, "OkType OkType OkType")]
    [InlineData(3, false, false, "OkType OkType defaultType")]
    [InlineData(3, true, false, "OkType OkType chooseType")]
    public void APlaceIsFilledInItsTurn(int round, bool isChoosing, bool isFirst, string states) =>
        Assert.Equal(states, string.Join(' ', Enumerable.Range(0, 3).Select(place => UGUI_PvPSelectRoleFightUI.StateOf(place, round, isChoosing, isFirst))));

    [Fact]
    public void HeroesOfADeathMatchAreChosenFightAndAreCountedInTheEnd()
    {
        Begin(DeathMatch);
        Stand(DeathMatchStatus.S_Choosing, [], [], isChoosing: true);
        Hear(new S2C_Event { Type = (int)EventType.ET_ChooseActor });
        stage.Game.UntilText("Choosing a hero");
        stage.Game.Click("1");
        stage.Game.Click("sure");
        Assert.Equal(1, stage.Until<C2S_ChangeActor>().Index);

        Stand(DeathMatchStatus.S_Choosing, [1], [], isChoosing: false);
        stage.Game.UntilText("Your opponent is choosing a hero");
        // Hero 1 is already in the own list, so clicking it again must bring the refusal instead
        // of another choice.
        Stand(DeathMatchStatus.S_Choosing, [1], [2, 3], isChoosing: true);
        Hear(new S2C_Event { Type = (int)EventType.ET_ChooseActor });
        stage.Game.UntilText("Choosing a hero");
        stage.Game.Click("1");
        stage.Game.UntilText("Already joined the team");

        Stand(DeathMatchStatus.S_WaitNextRound, [1, 0], [2, 3]);
        Hear(new S2C_Event { Type = (int)EventType.ET_ChooseEnd });
        stage.Game.UntilText("Anna Lv.0 Team Vemt: 0");
        UntilFight();

        // Hero 1 is now among the dead of the own camp. The round's result and the own heroes are
        // shown before the next fight begins.
        Stand(DeathMatchStatus.S_WaitNextRound, [1, 0], [2, 3], fallen: 1);
        Hear(new S2C_Event { Type = (int)EventType.ET_RoundEnd, EventInfo = new EventInfo_RoundEnd { WinActorIndex = 1, IsSelfDeadWhenRoundEnd = true } });
        stage.Game.UntilText("This round goes to");
        stage.Game.UntilText("Your heroes");
        UntilFight();

        stage.Game.Receive(Finished(isWon: true));
        stage.Game.UntilText("Victory!");
        stage.Game.Click("data");
        stage.Game.UntilText("Together");
        // The 7 kills that Finished records for "me-1".
        Assert.Contains("7", stage.Game.Texts);
        Assert.Contains("Rested", stage.Game.Texts);
        var data = UIManager.Instance.getUI<UGUI_PvPBattleInfoUI>("PvPBattleInfoUI")!.mUGUI_PvPBattleInfo_BattleDataPage;
        // These counts come out as 1 and 0 and are not the 7 and 2 kills of the players' records.
        Assert.Equal(("1", "0"), (data.mBlueGetKilledCountValueLabel.Text, data.mRedGetKilledCountValueLabel.Text));
        stage.Game.Click("close");
        stage.Game.Click("continue");
        stage.Game.UntilText("Win: Points 640 (+15)");
        Assert.Contains("To reach PLATINUM 260 battle points are needed", stage.Game.Texts);
        stage.Game.Click("continue");
        stage.Game.UntilOpen("PvPBattleUI");
    }

    /// <summary>Nobody rests where each side has its hero.</summary>
    [Fact]
    public void OtherBattlesDoNotCountWhoRested()
    {
        Begin(new OnlineStage(GameType.GT_Solo));
        stage.Game.Receive(Finished(isWon: true));
        stage.Game.UntilText("Victory!");
        stage.Game.Click("data");
        stage.Game.UntilText("Together");
        Assert.DoesNotContain("Rested", stage.Game.Texts);
    }

    [Fact]
    public void WhoeverIsNamedSecondSeesHisOwnColourThere()
    {
        Begin(DeathMatch);
        Stand(DeathMatchStatus.S_Choosing, [1], [2, 3], isChoosing: true);
        stage.Game.UntilText("Choosing a hero");
        // From here on the player is the second fighter. The names keep their places, Me in the
        // first label and Anna in the second, but the own colour #8fd0ff must now stand at Anna
        // and #ff9a80 at Me.
        Global.player!.UUID = stage.Info.FighterInfos[1].UUID;
        Stand(DeathMatchStatus.S_WaitNextRound, [1, 0], [2, 3]);
        Hear(new S2C_Event { Type = (int)EventType.ET_ChooseEnd });
        stage.Game.UntilText("Anna Lv.0 Team Vemt: 0");
        var page = UIManager.Instance.getUI<UGUI_PvPBattleInfoUI>("PvPBattleInfoUI")!.mBattleCountDownDeathMatchPage;
        Assert.StartsWith("<color=#ff9a80>Me", page.mBuleFighterNameLabel.Text);
        Assert.StartsWith("<color=#8fd0ff>Anna", page.mRedFighterNameLabel.Text);
    }

    [Fact]
    public void WhoComesBackInTheMiddleChoosesAtOnce()
    {
        Begin(DeathMatch, isNew: false);
        // No ET_ChooseActor follows, unlike in a battle seen from its beginning: the camp state
        // alone must open the choice, with the 7 seconds left on show.
        Stand(DeathMatchStatus.S_Choosing, [1], [2, 3], isChoosing: true, left: 7);
        stage.Game.UntilText("Choosing a hero");
        Assert.Contains("7", stage.Game.Texts);
        stage.Game.Click("0");
        stage.Game.Click("sure");
        Assert.Equal(0, stage.Until<C2S_ChangeActor>().Index);
    }

    /// <param name="isNew">False for somebody who has come into the running battle from the city.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoWasAwayWhenTheChoiceEndedSeesTheDuel(bool isNew)
    {
        Begin(DeathMatch, isNew);
        Stand(DeathMatchStatus.S_Choosing, [], [], isChoosing: true);
        stage.Game.UntilText("Choosing a hero");
        ComeBack();
        // The player never hears an ET_ChooseEnd here, so the status S_Playing by itself has to
        // close the choice and show the fight.
        Stand(DeathMatchStatus.S_Playing, [1, 0], [2, 3]);
        UntilFight();
    }

    [Fact]
    public void WhoHasLostIsLedToWhereHeroesGrow()
    {
        Begin(new OnlineStage(GameType.GT_Solo));
        stage.Game.UntilText("The first to defeat the other three times wins.");

        // Whoever leaves while the seconds are counted isn't told what the others do: nothing begins any more.
        var defeat = Finished(isWon: false);
        // Without records of the players the result must not offer the statistics.
        defeat.Result.PlayerRecords.Clear();
        stage.Game.Receive(defeat);
        stage.Game.UntilText("Defeat");
        Assert.DoesNotContain("Statistics", stage.Game.Texts);
        stage.Game.Runtime.Advance(6);
        stage.Game.Click("altar");
        stage.Game.UntilText("Failed: Points 640 (-12)");
        stage.Game.Click("continue");
        stage.Game.Until(static () => SceneManager.Instance.mMapType == MapType.MT_City);
        // The way chosen with "altar" has to outlast the window with the points and still be known
        // in the city.
        Assert.Equal("GotoHeroAtlar", SceneManager.Instance.ResultGotoCitySelectType);
    }

    [Fact]
    public void APointsBattleEndsWithItsPoints()
    {
        // The fighter's level is 42 and that of his unit in the battle 40; the result must show
        // the unit's, "Lv.40".
        OnlineStage siege = new(GameType.GT_Siege);
        (siege.Info.FighterInfos[0].CardID, siege.Info.FighterInfos[0].Level, siege.Units[0].Level) = (DungeonStage.Hero, 42, 40);
        Begin(siege);
        UntilFight();
        stage.Send(new S2C_NotifyCampInfo { GameType = GameType.GT_Siege, CampInfos = [new CampInfo_Siege { CurPoint = 345 }] });
        stage.Settle();
        var result = Finished(isWon: true);
        // Three rewards of the same kind are shown as one sum: 500 + 300 + 40 = 840.
        result.Result.Rewards = [.. Reward.ParseList("0,500;0,300;0,40")];
        stage.Game.Receive(result);
        stage.Game.UntilText("Obtain Points: 345");
        Assert.Contains("Lv.40", stage.Game.Texts);
        Assert.Contains("840", stage.Game.Texts);
        Assert.DoesNotContain("Statistics", stage.Game.Texts);
        stage.Game.Click("continue");
        stage.Game.UntilOpen("PvPBattleUI");
    }

    [Fact]
    public void AGroupFightIsCountedInAndTellsInTheEndWhoWasBest()
    {
        OnlineStage hunt = new(GameType.GT_Boss, others: [DungeonStage.Boss]);
        // The battle hasn't begun yet, so even somebody who isn't new to it must see the count
        // from 3.
        hunt.Info.GameStatus = enumGameStatus.S_Init;
        Begin(hunt, isNew: false);
        stage.Game.Until(() => stage.Game.Shown.Contains("showReadyCount(3)"));
        // Anna's share is 1,500,000 of 2,000,000, shown as 1.5M and 75.00%. The "<b>" in her name
        // must come out as written and not be taken for markup.
        CampInfo_Boss damage = new()
        {
            AllPlayerInfo = [new() { mName = "<b>Anna", mDamage = 1_500_000, mTotalDamage = 2_000_000 }, new() { mName = "Me", mDamage = 500_000, mTotalDamage = 2_000_000 }]
        };
        Hear(new S2C_NotifyCampInfo { GameType = GameType.GT_Boss, CampInfos = [damage] });
        var boss = stage.Unit(20);
        // An eighth is 12.5 percent, of which the result shows 12%.
        boss.Info.Life = boss.Info.MaxLife / 8;
        stage.Game.Receive(Finished(isWon: false));
        stage.Game.UntilText("Most damage: <b>Anna 1.5M(75.00%)");
        Assert.Contains($"Time ran out. Life left: {CardTemplateSet.Instance.getCardTemplate(DungeonStage.Boss).Name} 12%", stage.Game.Texts);
    }

    /// <summary>
    /// Stores the stage first, so that the helpers and Dispose reach it, and sets the battle up
    /// before the stage begins. One fighter a side holds for all the battles here.
    /// </summary>
    private void Begin(OnlineStage battle, bool isNew = true)
    {
        stage = battle;
        stage.Info.MaxFighterPerSide = 1;
        stage.Battle.bNewGame = isNew;
        stage.Begin();
    }

    /// <summary>Loses the connection, and is in the battle again.</summary>
    private void ComeBack()
    {
        // The waits keep both sides in step: the battle is set up again only once the client has
        // asked to log in, and started only once it reports the game as loaded. The heroes are
        // sent last.
        stage.Cut();
        stage.Until<C2S_Login>();
        stage.SetUp();
        stage.Until<C2S_GameLoaded>();
        stage.Send(new S2C_GameStart());
        stage.SendHeroes();
    }

    /// <summary>Says something, and waits until the game has heard it with all that was said before.</summary>
    private void Hear(BattleReply message)
    {
        stage.Send(message);
        stage.Settle();
    }

    /// <summary>
    /// Asks for both, since the information window lies over the fight: the fight window must be
    /// there and the other one gone.
    /// </summary>
    private void UntilFight() => stage.Game.Until(static () => UIManager.Instance.getUI("FightUI") is not null && UIManager.Instance.getUI("PvPBattleInfoUI") is null);

    /// <summary>
    /// Only sends; a Hear or a wait has to follow before the client is sure to have it. With
    /// isChoosing true the own camp chooses, with false the other, and with null neither. A fallen
    /// hero counts as dead only if he is in the own list, so the default of -1 marks nobody.
    /// </summary>
    private void Stand(DeathMatchStatus status, List<int> own, List<int> others, bool? isChoosing = null, int fallen = -1, int left = 0) => stage.Send(new S2C_NotifyCampInfo
    {
        GameTime = left,
        GameType = GameType.GT_DeathMatch,
        CampInfos =
        [
            new CampInfo_DeathMatch
            {
                Status = status,
                Players =
                [
                    new() { CampID = 0, Choosing = isChoosing == true, ActorInfoIndex = own, DeadActors = [.. own.Where(hero => hero == fallen)] },
                    new() { CampID = 1, Choosing = isChoosing == false, ActorInfoIndex = others },
                ],
            },
        ],
    });

    /// <summary>
    /// The numbers come back in the expected texts: 640 points with +15 or -12, and 260 to the next
    /// group. The record of "me-1" leaves its camp at the default 0, while Anna is in camp 1.
    /// </summary>
    private static S2C_FG_NotifyGameFinished Finished(bool isWon) => new()
    {
        Result = new FightGame.GameResult
        {
            Win = isWon, CurSeasonPoint = 640, CurSeasonPointChange = isWon ? 15 : -12, CurGroup = 3, PointToNextGroup = 260, Rewards = [.. Reward.ParseList("0,500")],
            PlayerRecords = [new() { UUID = "me-1", Kills = 7 }, new() { UUID = "anna", CampID = 1, Kills = 2 }],
        },
    };
}
