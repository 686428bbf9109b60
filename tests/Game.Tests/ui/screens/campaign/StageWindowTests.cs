/*
 * Opens the window of one stage, answers its requests by hand and checks what it shows and asks
 * for. The constructor signs in, then sets the player and the levels at which functions unlock; a
 * test may change the player before it calls Open. Open shows the window first and delivers the
 * details afterwards, and SendHeroes adds six cards and a team. What the window wants is then read
 * from game.Requests or, through Question, from the message box.
 */
using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager;

namespace Game.Tests;

/// <summary>The window of one stage, where the test is the game server.</summary>
public sealed class StageWindowTests : IDisposable
{
    private const int Stage = 1001005;
    private const int SweepLevel = 16;
    private const int ShopLevel = 17;
    private const int VipForGems = 4;

    private readonly SessionStage game = new();

    public StageWindowTests()
    {
        game.AddTestWindows("FormationFightUI", "DungeonArrayUI", "DungeonSceneUI");
        game.SignIn();
        // Level 20 is above SweepLevel and ShopLevel, and no VIP level is given, so tests that
        // need a locked function lower the level and those that sweep for Diamonds raise the VIP
        // level.
        Global.player = new Player { Level = 20, Vitality = 100, MaxVitality = 100, Gems = 10 };
        // The first list goes by the player's level, the second by the VIP level. Both use the
        // same class of entry, hence the cast of the privilege.
        SystemsOnOff.Instance.OnGetInfos(
            [
                new SOnOffInfo { TypeID = ESystemOnOffType.SOFT_DungeonSweep, OpenLevel = SweepLevel },
                new SOnOffInfo { TypeID = ESystemOnOffType.SOFT_Shop, OpenLevel = ShopLevel },
            ],
            [new SOnOffInfo { TypeID = (ESystemOnOffType)EVipPrivilege.VIP_MopupDungeonByGems, OpenLevel = VipForGems }], []);
    }

    private static string? Question => Message.Instance.Shown?.Box.szContent;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The smallest limit wins, and 5 is the most at once. Stamina of 23 at 6 each pays for 3, and
    /// 5 for none. Two attempts left cut the 16 that 100 would pay for down to 2. Attempts of -1
    /// set no limit, and neither does a cost of 0, so 9 attempts still give 5.
    /// </summary>
    [Theory]
    [InlineData(23, 6, -1, 0, 3)]
    [InlineData(5, 6, -1, 0, 0)]
    [InlineData(100, 6, 2, 3, 2)]
    [InlineData(100, 6, -1, 0, 5)]
    [InlineData(3, 0, 9, 9, 5)]
    public void AttemptsAndStaminaLimitSweeps(int stamina, int cost, int attempts, int attemptsADay, int sweeps)
    {
        Global.player!.Vitality = stamina;
        var window = Open(new Dungeon.Detail { Vitality = cost, ChallengeNum = attempts, MaxChallengeNum = attemptsADay });
        Assert.Equal(sweeps, window.GetCurrentChallengeNum());
    }

    /// <summary>The place of the stage before would be another one.</summary>
    [Fact]
    public void ThePlaceOfTheBattleIsSeenUnderItsSkyBeforeTheAnswer()
    {
        // Another stage is opened and closed first, so that its place could linger. The second
        // window gets no answer at all and must already show its own picture and sky.
        UIManager.Instance.CloseUI(Open(new Dungeon.Detail()).Object.Name);
        var window = game.Open<UGUI_DungeonInfoUI>("DungeonInfoUI", new UGUI_DungeonInfoUI.Arguments { Errand = new StageErrand { Stage = 1001003 } });
        Assert.Equal(("place/map011", new Color(0x14 / 255f, 0x3a / 255f, 0x4e / 255f)), (window.mLand.OverridePicture?.Path, window.mSky.Color));
    }

    [Fact]
    public void SweepsCostMoreOnceThereIsStaminaForMore()
    {
        // Stamina of 13 pays for two sweeps at 6. The 5 that arrive make 18, enough for three, and
        // the button must follow without new details of the stage.
        Global.player!.Vitality = 13;
        var window = Open(new Dungeon.Detail { Star = 3, Vitality = 6, ChallengeNum = -1 });
        Assert.Equal(("Sweep x2", "12"), (window.mTenChallengeLabel.Text, window.mCostTenVitalityBtnText.Text));
        game.Receive(new S2C_NotifyModified { AttrType = ModifiedAttributeType.MAT_Vitality, Value = 5, AbsValue = 18 });
        Assert.Equal(("Sweep x3", "18"), (window.mTenChallengeLabel.Text, window.mCostTenVitalityBtnText.Text));
    }

    /// <summary>
    /// The expected text is what the message box says or, if the sweep began at once, the number of
    /// sweeps. The button for several asks for up to 5: with 2 tickets it offers 2 sweeps, but from
    /// VIP 4 on all 5, with 3 Diamonds for the missing tickets. Three attempts left lower it to 3,
    /// which 10 tickets cover without a question.
    /// </summary>
    [Theory]
    [InlineData("raidBtn", 15, 3, 0, 9, -1, "Sweep function unlocks at Lv.16")]
    [InlineData("raidBtn", 20, 2, 0, 9, -1, "Obtain 3 Stars to sweep.")]
    [InlineData("raidBtn", 20, 3, 0, 0, -1, "You have no Sweep Tickets. Battles bring some, and the shop sells them.\nReach VIP 4 to unlock the Diamond Sweep function.")]
    [InlineData("raidBtn", 16, 3, 0, 0, -1, "You have no Sweep Tickets. Battles bring some, and the shop sells them from Lv.17 on.\nReach VIP 4 to unlock the Diamond Sweep function.")]
    [InlineData("raidBtn", 20, 3, 4, 0, -1, "Do you want to spend 1 Diamond to sweep?")]
    [InlineData("raidBtn", 20, 3, 0, 1, -1, "1")]
    [InlineData("raidBtn10", 20, 3, 0, 10, 3, "3")]
    [InlineData("raidBtn10", 20, 3, 0, 0, -1, "You have no Sweep Tickets. Battles bring some, and the shop sells them.\nReach VIP 4 to unlock the Diamond Sweep function.")]
    [InlineData("raidBtn10", 20, 3, 0, 2, -1, "The number of Sweep Tickets is less than 5. Do you want to sweep 2 times?")]
    [InlineData("raidBtn10", 20, 3, 4, 2, -1, "The number of Sweep Tickets is less than <color=#af0c00>5</color>! Do you want to spend <color=#af0c00>3</color> Diamonds to sweep? ")]
    public void ASweepBeginsOrTellsWhatIsMissing(string button, int level, int stars, int vip, int tickets, int attempts, string expected)
    {
        (Global.player!.Level, Global.player.VipLevel) = (level, vip);
        var window = Open(new Dungeon.Detail
        {
            Star = stars, Vitality = 6, CanChallenge = true, ChallengeNum = attempts, MaxChallengeNum = attempts, RaidsItemNumOwned = tickets,
        });
        // The handler goes by the name of the object, so a bare one with the button's name stands
        // for the click.
        window.OnGetClickBtnMsg(new SceneObject(button));
        // An open result window means that the sweep began. The count there leaves out the first
        // sweep, hence the + 1.
        var runs = UIManager.Instance.getUI("DungeonRaidsResultUI") is null ? null : $"{UGUI_DungeonRaidsResultUI.mNeedSendCount + 1}";
        Assert.Equal(expected, runs ?? Question);
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(VipForGems, 5)]
    public void WhoAgreesGetsTheSweepsThatWereOffered(int vip, int sweeps)
    {
        Global.player!.VipLevel = vip;
        var window = Open(new Dungeon.Detail { Star = 3, Vitality = 6, CanChallenge = true, ChallengeNum = -1, MaxChallengeNum = -1, RaidsItemNumOwned = 2 });
        window.OnGetClickBtnMsg(new SceneObject("raidBtn10"));
        // Agrees as the player would. Without the privilege the 2 tickets are used up; with it
        // Diamonds pay for 3 more, which makes 5.
        Message.Instance.Shown!.Box.callback!(true, false);
        Assert.Equal(sweeps, UGUI_DungeonRaidsResultUI.mNeedSendCount + 1);
    }

    /// <summary>
    /// A single ticket or the VIP level is enough to light both buttons; they are grey when both
    /// are missing.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(1, 0, false)]
    [InlineData(0, VipForGems, false)]
    public void SweepsThatNothingPaysForAreGrey(int tickets, int vip, bool isGrey)
    {
        Global.player!.VipLevel = vip;
        var window = Open(new Dungeon.Detail { Star = 3, CanChallenge = true, RaidsItemNumOwned = tickets });
        Assert.Equal([isGrey, isGrey], window.mSweepButtons.Select(static button => button.Look == Looks.Grey));
    }

    [Fact]
    public void TheFirstThreeOfTheTeamGoOnce()
    {
        var window = Open(new Dungeon.Detail { Vitality = 6, CanChallenge = true });
        // The first three slots hold 11, nothing and 13. The -1 of the empty slot must not be
        // sent, and 15 is left out because it stands in the fifth slot.
        game.Receive(new S2C_GetMainTeam { Infos = [.. new[] { 11, -1, 13, -1, 15, -1 }.Select(static (card, i) => new Player.MainTeamSlotInfo { SlotIndex = i, CardIndex = card })] });
        game.DoubleClick("challengeBtn");
        game.UntilAsked<C2S_StartDungeon>();
        // The double click counts as one request while its answer is awaited. This refusal ends
        // the wait, so the next click may send the second.
        game.Receive(new S2C_StartDungeon { Result = Dungeon.StartResult.SR_NotOpen });
        window.OnGetClickBtnMsg(new SceneObject("challengeBtn"));
        game.Until(() => game.Requests.OfType<C2S_StartDungeon>().Count() == 2);
        Assert.All(game.Requests.OfType<C2S_StartDungeon>(), static r => Assert.Equal([11, 13], r.CardIndex));
    }

    /// <summary>Whoever supports the fighters isn't counted: the page of the team doesn't, either.</summary>
    [Fact]
    public void TheirStrengthIsThatOfThoseWhoGo()
    {
        Open(new Dungeon.Detail());
        SendHeroes();
        // The first three slots have 1, 10 and 100 points; the supporters behind them would add
        // 111,000.
        game.UntilText("Vemt of the fighters: 111");
    }

    /// <summary>An event for some heroes only has a team of its own: at first the strongest of them, then whom the player chose last.</summary>
    [Fact]
    public void TheMainTeamStaysAtHomeWhereOnlySomeAreAdmitted()
    {
        Global.GuideKey = "me_Dawn&7_vo2";
        // This event admits the attackers 12, 14 and 15 with 10, 1000 and 10,000 points. That
        // gives the 11,010 below, and they are sent with the strongest first.
        CavernsErrand errand = new() { Stage = Stage, Event = { Type = ActivityDungeon.Type.T_IntellectOnly } };
        Open(new Dungeon.Detail { CanChallenge = true }, errand);
        SendHeroes();
        game.UntilText("Vemt of the fighters: 11,010");
        game.Click("challengeBtn");
        game.UntilAsked<C2S_StartDungeon>(static request => request.CardIndex.SequenceEqual([15, 14, 12]));
        game.Receive(new S2C_StartDungeon { Result = Dungeon.StartResult.SR_NotOpen });

        game.Click("formationBtn");
        game.UntilOpen("DungeonArrayUI");
        Assert.Equal(errand, UGUI_DungeonArrayUI.Errand);
        // The file names cards by their ID, not by their index: 100014 and 100012 have 1000 and 10
        // points, so the choice of two replaces the strongest three.
        PlayerFile.Write("_LocalTeam_T_IntellectOnly.txt", "|100014|100012");
        Open(new Dungeon.Detail { CanChallenge = true }, errand);
        SendHeroes();
        game.UntilText("Vemt of the fighters: 1,010");
        // Choosing for the event must not touch the main team, so no request that would change it
        // may have gone out.
        Assert.DoesNotContain(game.Requests, static request => request is C2S_SetMainTeam or C2S_SwitchFormation);
    }

    /// <summary>Around the boss all six take part. An event of the day would refuse them.</summary>
    [Fact]
    public void WhoeverWasNearTheBossSendsThreeToAnEvent()
    {
        // The order matters: the boss with its six comes first, so that anything left over from it
        // would show in the event that follows.
        foreach (var (errand, count) in new (StageErrand, int)[] { (new BossStageErrand { Stage = Stage }, 6), (new CavernsErrand { Stage = Stage }, 3) })
        {
            var window = Open(new Dungeon.Detail { CanChallenge = true }, errand);
            game.Receive(new S2C_GetMainTeam { Infos = [.. Enumerable.Range(0, 6).Select(static i => new Player.MainTeamSlotInfo { SlotIndex = i, CardIndex = 11 + i })] });
            // Drops the requests of the round before, since Single below must find just one start.
            game.Requests.Clear();
            game.Click("challengeBtn");
            game.UntilAsked<C2S_StartDungeon>();
            Assert.Equal(count, game.Requests.OfType<C2S_StartDungeon>().Single().CardIndex.Count);
            game.Receive(new S2C_StartDungeon { Result = Dungeon.StartResult.SR_NotOpen });
            UIManager.Instance.CloseUI(window.Object.Name);
        }
    }

    [Fact]
    public void OnlyWhatBelongsToTheStageIsShown()
    {
        Open(new Dungeon.Detail { Name = "Mine", Vitality = 6, StarConditions = [new() { Type = Dungeon.StarConditionType.SCT_NoDeath }] });
        // An answer about the neighbouring stage, such as may come late after a change of stage,
        // must replace neither the texts nor the stored details.
        game.Receive(new S2C_GetDungeonInfo { Detail = new Dungeon.Detail { ID = Stage + 1, Name = "Another" } });
        Assert.Contains("Mine", game.Texts);
        Assert.Contains("No Death", game.Texts);
        Assert.Equal(Stage, UGUI_DungeonInfoUI.mDungeonDetailInfo!.ID);
    }

    [Fact]
    public void UsedUpAttemptsCanBeBought()
    {
        Open(new Dungeon.Detail { ChallengeNum = 0, MaxChallengeNum = 3 });
        // Price and resets come in an answer of their own, apart from the details; the question
        // takes its 50 and 1/2 from here.
        game.Receive(new S2C_GetDungeonRefreshInfo { DungeonID = Stage, Price = 50, Num = 1, MaxNum = 2 });
        game.Click("buy");
        Assert.Equal("Do you want to spend <color=#af0c00>50</color> Diamonds to reset challenge attempts? (Used <color=#af0c00>1/2</color>)", Question);
        Message.Instance.Shown!.Box.callback!(true, false);
        game.UntilAsked<C2S_RefreshDungeon>();
        // The new details bring the three attempts back, and with attempts left the offer to buy
        // must vanish.
        game.Receive(new S2C_GetDungeonInfo { Detail = new Dungeon.Detail { ID = Stage, ChallengeNum = 3, MaxChallengeNum = 3, CanChallenge = true } });
        Assert.DoesNotContain("Buy", game.Texts);
    }

    [Fact]
    public void TheTicketTellsWhatItIsWhileItIsHeld()
    {
        var window = Open(new Dungeon.Detail { Star = 3, StarFlags = 7, CanChallenge = true });
        game.Look();
        var ticket = window.Object.GetInChildren<UGUI_dungeonTips>().Single().Get<Rect>()!;
        var place = ticket.PointToCanvas(ticket.Area.Center);
        game.Press(place.X, place.Y);
        Assert.Contains("Sweep Ticket", game.Texts);
        // Moving off the ticket must take the explanation away, even though the press was never
        // released.
        game.Move(0, 0);
        Assert.DoesNotContain("Sweep Ticket", game.Texts);
    }

    /// <summary>Six, each ten times as strong as the one before.</summary>
    private void SendHeroes()
    {
        // Cards 11 to 16 get 1, 10, 100 and so on up to 100,000 points. As each digit of a sum
        // stands for one card, the total shows who was counted. Cards 12, 14 and 15 are attackers,
        // the others defenders.
        game.Receive(new S2C_GetCards
        {
            Cards =
            [
                .. Enumerable.Range(0, 6).Select(static i => new Card
                    { Index = 11 + i, ID = 100011 + i, BattlePoint = (int)Math.Pow(10, i), CardSubType = i is 1 or 3 or 4 ? Card.SubType.ST_Attack : Card.SubType.ST_Defense }),
            ],
        });
        game.Receive(new S2C_GetCards { Cards = null });
        // The slots name the cards by index, so the cards are sent before the team.
        game.Receive(new S2C_GetMainTeam { Infos = [.. Enumerable.Range(0, 6).Select(static i => new Player.MainTeamSlotInfo { SlotIndex = i, CardIndex = 11 + i })] });
    }

    private UGUI_DungeonInfoUI Open(Dungeon.Detail details, StageErrand? errand = null)
    {
        var window = game.Open<UGUI_DungeonInfoUI>("DungeonInfoUI", new UGUI_DungeonInfoUI.Arguments { Errand = errand ?? new StageErrand { Stage = Stage } });
        // The window drops details of other stages, so the ID is set here for every caller. An
        // errand for another stage would therefore not get its details through this method.
        details.ID = Stage;
        game.Receive(new S2C_GetDungeonInfo { Detail = details });
        return window;
    }
}
