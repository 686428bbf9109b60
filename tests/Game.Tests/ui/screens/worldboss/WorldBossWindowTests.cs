/*
 * Plays the game server for the world boss window and checks what the window shows and asks for.
 * The constructor signs in, sets the player and opens the window, and Tell then delivers the info
 * that most tests begin with. From there a test clicks objects by name, answers the requests that
 * follow, and reads the texts on the stage or the fields of the window. The player, the window
 * manager and OpenBossPage are static, so they are shared beyond a single stage.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.HolloksExpulsion;

namespace Game.Tests;

/// <summary>The map of the world boss, where the test is the game server.</summary>
public sealed class WorldBossWindowTests : IDisposable
{
    /// <summary>
    /// This is the ID of the card, sent as BossCardID and CardID. The boss itself goes by 7001000
    /// in BossInfo.
    /// </summary>
    private const int Boss = 200033;
    private const int First = 7001001;
    private const int Second = 7001002;

    private readonly SessionStage game = new();

    /// <summary>
    /// The window opens last, when the session and the player are there. The name Anna comes back
    /// in the player's own row of the ranking.
    /// </summary>
    public WorldBossWindowTests()
    {
        game.SignIn();
        Global.player = new Player { Name = "Anna", BattlePoint = 700, VipLevel = 9 };
        game.Open<UGUI_HolloksExpulsionUI>("HolloksExpulsionUI");
    }

    public void Dispose() => game.Dispose();

    private static UGUI_HolloksExpulsionUI Window => UIManager.Instance.getUI<UGUI_HolloksExpulsionUI>("HolloksExpulsionUI")!;

    /// <summary>
    /// Both limits still belong to the smaller unit: 10,000 is written out and 10,001 becomes 10K,
    /// 10,000,000 is 10000K and one more is 10M. A negative number stays as it is.
    /// </summary>
    [Theory]
    [InlineData(-5, "-5")]
    [InlineData(10_000, "10000")]
    [InlineData(10_001, "10K")]
    [InlineData(10_000_000, "10000K")]
    [InlineData(10_000_001, "10M")]
    public void DamageIsToldInFewDigits(long damage, string text) => Assert.Equal(text, UGUI_HolloksExpulsionUI.setDamageString(damage));

    [Fact]
    public void TheMapShowsWhatIsOpenAndTurnsToTheLastOfIt()
    {
        // Two infos in a row draw the map twice. The list of markers below must still have two
        // entries, so the second drawing may not leave another pair behind.
        Tell(new Info { CurChallengeNum = 2, BossCardID = Boss, BossEndTime = 1410, Dungeons = new() { [First] = true, [Second] = false, [4] = true }, FinishedDungeons = [First] });
        var info = Tell(new Info { CurChallengeNum = 2, BossCardID = Boss, BossEndTime = 1410, Dungeons = new() { [First] = true, [Second] = false }, FinishedDungeons = [First] });
        var markers = Window.mMapRect.Object.GetInChildren<UGUI_HXDungeonElement>().Where(static m => m.Object.Name.StartsWith('7')).ToList();
        // The open dungeon has an icon without a look and an active tip; the closed one has a look
        // on its icon and no tip.
        Assert.Equal([(true, true), (false, false)], markers.Select(static m => (m.mIcon.Look is null, m.mTip!.Object.IsActive)));
        var row = DungeonSet.Instance.getDungeon(First);
        // The map moves against the place of the dungeon: one at (x, y) comes to the middle when
        // the map stands at (-x, -y). First is the last open one, as Second is still false.
        Assert.Equal(new Vector2(-row.PosX, -row.PosY), Window.mMapRect.Position);
        // Two attempts leave the first two of five marks plain and turn the other three grey.
        Assert.Equal([null, null, Looks.Grey, Looks.Grey, Looks.Grey], Window.mRemainTimeImages.Select(static mark => mark.Look));
        // BossEndTime counts minutes of the day: 1410 = 23 * 60 + 30, hence 23:30.
        Assert.Contains("Open: 00:00~23:30", game.Texts);
        game.Click($"{Second}");
        Assert.Contains("Win the dungeon before it first.", game.Texts);

        // OpenBossPage is a wish that the next info uses up: the map goes back to zero, the flag
        // falls to false, and the window asks for the boss.
        info.BossOpened = UGUI_HolloksExpulsionUI.OpenBossPage = true;
        Tell(info);
        Assert.Equal((Vector2.Zero, false), (Window.mMapRect.Position, UGUI_HolloksExpulsionUI.OpenBossPage));
        game.UntilAsked<C2S_GetHolloksExpulsionBossInfo>();
    }

    [Fact]
    public void WithoutAttemptsEveryWayInOffersOne()
    {
        // CurChallengeNum is left unset, so there is no attempt to enter the dungeon with, and the
        // click leads to the price instead.
        Tell(new Info { BossCardID = Boss, BossOpened = true, Dungeons = new() { [First] = true } });
        game.Click($"{First}");
        game.Until(() => game.Requests.OfType<C2S_GetHolloksExpulsionChallengePrice>().Count() == 1);
        game.Send(new S2C_GetHolloksExpulsionChallengePrice { Price = 50 });
        game.Until(() => game.Texts.Any(static t => t.StartsWith("Not enough challenge attempts", StringComparison.Ordinal)));
        game.Click("okBtn");
        game.Until(() => game.Requests.OfType<C2S_BuyHolloksExpulsionChallengeNum>().Count() == 1);
        // The window may have asked for its info before, so the count is taken before the answer.
        // Only a request that follows the purchase can then end the wait.
        var asked = game.Requests.OfType<C2S_GetHolloksExpulsionInfo>().Count();
        game.Send(new S2C_BuyHolloksExpulsionChallengeNum { Result = SysError.E_Ok });
        game.Until(() => game.Requests.OfType<C2S_GetHolloksExpulsionInfo>().Count() > asked);
    }

    [Fact]
    public void ASecretDungeonIsAnnouncedAndGoesByItself()
    {
        Tell(new Info { CurChallengeNum = 1, AwardDungeonID = 7001005, AwardDungeonLeftTime = 2 });
        Assert.Contains("Secret Boss Coming!", game.Texts);
        Assert.Contains("00:00:02", game.Texts);
        // The secret dungeon has two seconds left, so 2.5 seconds pass its end without any new
        // info from the server.
        game.Runtime.Advance(2.5);
        Assert.False(Window.mSecretDungeonElement.Object.IsActive);
    }

    [Fact]
    public void TheBossIsMetWithTheTeamOfSixAndSweptOnceForEachAnswer()
    {
        Tell(new Info { CurChallengeNum = 1, BossCardID = Boss, BossOpened = true, LastBossDamage = 12_000, LastBossScore = 90 });

        // The city asks for itself.
        game.Receive(new S2C_GetHolloksExpulsionBossInfo { BossInfo = BossAt(0) });
        // An answer that the window did not ask for must not open the page. The same answer fills
        // it once the boss has been clicked.
        Assert.False(Window.mBossPage.IsActive);
        game.Click("boss");
        game.Receive(new S2C_GetHolloksExpulsionBossInfo { BossInfo = BossAt(0) });
        // MaxLife is 0 here while CurLife is 5, so the share of life must be told as 0.00% without
        // dividing by zero.
        Assert.Equal(("0.00%", "Lv.3"), (Window.mBossLifeText.Text, Window.mBossLevel.Text));

        game.Click("sweep");
        Assert.Contains(game.Texts, static t => t.Contains("12K"));
        game.Click("okBtn");
        game.Until(() => game.Requests.OfType<C2S_HolloksExpulsionRaidsBoss>().Count() == 1);
        // A refusal means that the last damage no longer counts for this boss, so the player is
        // told of the new level and the button for sweeping goes away.
        game.Send(new S2C_HolloksExpulsionRaidsBoss { Result = SysError.E_Cannot });
        game.Until(() => game.Texts.Any(static t => t.StartsWith("The boss has leveled up", StringComparison.Ordinal)));
        Assert.False(Window.mRaidBtn.IsActive);

        game.Click("fight");
        Assert.Equal("FormationFightUI", game.OpenWindow);
        // The formation window learns through static fields what it is opened for, and the dungeon
        // it gets is the BossID, not the card.
        Assert.Equal((DungeonArrayType.DAT_HolloksExpulsion, 7001000, true), (UGUI_DungeonArrayUI.dungeonArrayType, UGUI_DungeonArrayUI.mDungeonID, Global.isHolloksExpulsionDungeon));

        static BossInfo BossAt(int most) => new() { Opened = true, BossID = 7001000, CardID = Boss, Level = 3, CurLife = 5, MaxLife = most };
    }

    [Fact]
    public void WhatCanBeClaimedComesFirstAndShowsADot()
    {
        Tell(new Info { CurChallengeNum = 1 });
        game.Click("rewards");
        game.Receive(new S2C_GetHolloksExpulsionScoreRewardsInfo
        {
            SelfScore = 250, RewardsGot = new() { [100] = true, [200] = false, [300] = false }, Rewards = new() { [100] = [], [200] = [], [300] = [] },
        });
        // What can be claimed comes first, then what is not reached, then what has been claimed.
        // With 250 points, 200 is open to claim, 300 is too high and 100 is done.
        Assert.Equal([("200", true, false), ("300", false, false), ("100", false, true)], Rows(Window.mRewardScrollRect));
        Assert.True(Window.mRewardHint.Object.IsActive);

        game.Click("kills");
        game.Receive(new S2C_GetHolloksExpulsionBossKilledRewardsInfo
        {
            RewardsGot = new() { [5] = 0, [10] = 2, [15] = 1 }, Rewards = new() { [5] = [], [10] = [], [15] = [], [20] = [] },
        });
        // Here 2 means ready to claim and 0 claimed, while 1 shows neither button nor mark and
        // comes last. Level 20 is missing from RewardsGot and counts as not reached.
        Assert.Equal([("10", true, false), ("20", false, false), ("5", false, true), ("15", false, false)], Rows(Window.mSlayRewardScrollRect));
        // An empty answer about the score puts out its own dot only. The common dot stays lit as
        // long as the kills still have something to claim.
        game.Receive(new S2C_GetHolloksExpulsionScoreRewardsInfo());
        Assert.Equal((true, false, true), (Window.mRewardHint.Object.IsActive, Window.mCreditRewardHint.Object.IsActive, Window.mSlayRewardHint.Object.IsActive));

        game.Click("claim");
        game.UntilAsked<C2S_ObtainHolloksExpulsionBossKilledRewards>(static r => r.Level == 10);

        // The cells of a recycled list need not lie in the order of their rows, so they are sorted
        // by index first.
        static IEnumerable<(string, bool, bool)> Rows(RecycledList list) => list.Cells.OrderBy(static c => c.Index)
            .Select(static c => (c.Object.Name, c.Object.Get<cardDrawLimitRankElement>()!.mBtn!.IsActive, c.Object.Get<cardDrawLimitRankElement>()!.mCliamedOjbect!.IsActive));
    }

    [Fact]
    public void TheFirstThreeHaveMedalsAndOthersNumbers()
    {
        Tell(new Info { CurChallengeNum = 1 });
        game.Click("hurt");
        game.Receive(new S2C_GetHolloksExpulsionRankingInfo
        {
            RankType = RankType.RT_BossDamage, SelfRank = -1, Ranks = [new() { Name = "A", Value = 12_345 }, new() { Rank = 3, Name = "<b>D" }],
        });
        // Ranks count from zero: rank 0 has a medal and no number, and rank 3 is written as 4.
        Assert.Equal(["", "4"], Window.mDamageRankScrollRect.Cells.OrderBy(static c => c.Index).Select(static c => c.Object.Get<cardDrawLimitRankElement>()!.mRankLabel!.Text));
        // A SelfRank of -1 gives no number either, and the name comes from Global.player, as the
        // answer holds none for the player.
        Assert.Equal(("", "Anna"), (Window.mDamageRankSelfElement.mRankLabel!.Text, Window.mDamageRankSelfElement.mName!.Text));
        Assert.Contains("<b>D", game.Texts);
    }

    [Fact]
    public void PrizesStandUnderTheirOwnRanking()
    {
        Tell(new Info { CurChallengeNum = 1 });
        game.Click("contribution");
        Window.onClickRankRewardTip();
        // The contribution page waits for RT_Score, so prizes of the damage ranking that arrive
        // meanwhile must leave its list empty.
        game.Receive(new S2C_GetHolloksExpulsionRankingRewardsInfo { RankType = RankType.RT_BossDamage, Rewards = [[], []] });
        Assert.Equal(0, Window.mChileRankRewardScrollRect.Count);
        game.Receive(new S2C_GetHolloksExpulsionRankingRewardsInfo { RankType = RankType.RT_Score, Rewards = [[], [], []] });
        Assert.Equal(3, Window.mChileRankRewardScrollRect.Count);
    }

    /// <summary>
    /// Marks the info as valid, delivers it and lets the runtime advance, so that the window has
    /// drawn it on return. It gives back the same object, which a test can change and send again.
    /// </summary>
    private Info Tell(Info info)
    {
        info.Valid = true;
        game.Receive(new S2C_GetHolloksExpulsionInfo { Info = info });
        game.Runtime.Advance();
        return info;
    }
}
