using ClientCore;
using static ClientCore.SysError;

namespace Game.Tests;

/// <summary>What comes to somebody who doesn't wait for it any more, or never has: it covers no fight, and is told once.</summary>
public sealed class UntoldTests : IDisposable
{
    private const int Chunli = 100065;

    private static readonly List<Reward> gold = [new NReward(AttributeType.AT_Gold, 1234)];

    private static readonly Dictionary<string, (Reply Message, string Text)> news = new()
    {
        ["accepted"] = (new S2C_NotifyUserHaveGuild { GuildName = "Dawn", GuildUUID = "guild-1" }, "You have been approved to join the organization Dawn!"),
        ["removed"] = (new S2C_NotifyUserKicked(), "You have been removed from the organization Dusk."),
        ["message"] = (new S2C_Chat { Type = (int)ChatTypes.WorldType.WT_MessageBox, Message = "Maintenance at noon" }, "Maintenance at noon"),
        ["gift"] = (new S2C_NotifyGotRewards { Rewards = gold }, "1234"),
        ["purchase"] = (new S2C_IAPPayForProduct { PayResult = PayResult.PT_Ok, Gems = 1234 }, "1234"),
        ["answer"] = (new S2C_ItemExchange { Result = E_Ok, Rewards = gold }, "1234"),
    };

    private static readonly Dictionary<string, Reply> answers = new()
    {
        ["a draw"] = new S2C_CardDraw { Result = E_Ok, ExtraRewards = gold },
        ["a chest"] = new S2C_NotifyLotteryRewards { RealRewards = gold },
        ["an event"] = new S2C_DoActivityAction { ActID = 7, JsonString = """{"Error":0,"Rewards":[[0,1234]]}""" },
        ["a pack"] = new S2C_GetVipReward { Rewards = gold },
        ["goods"] = new S2C_BuyVipCommodity { Result = E_Ok, Reward = gold[0] },
        ["shards"] = new S2C_ItemExchange { Result = E_Ok, Rewards = gold },
        ["an old piece"] = new S2C_EquipReset { Result = E_Ok, Rewards = gold },
    };

    private readonly SessionStage game = new();

    public UntoldTests()
    {
        game.SignIn();
        game.Receive(new S2C_GetPlayer { Player = new Player { Index = 42, Name = "Me", UUID = "me-1", Level = 9, GuildName = "Dusk", Gems = 1000 } });
    }

    public static TheoryData<string> News => [.. news.Keys];

    public static TheoryData<string> Answers => [.. answers.Keys];

    private static bool IsCovered => UIManager.Instance.getUI("MessageBoxUI") is not null || UIManager.Instance.getUI("GetRewardPromptBoxUI") is not null;

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(News))]
    public void NewsWaitForWhoeverFights(string what)
    {
        SceneManager.Instance.mMapType = MapType.MT_PVP;
        game.Receive(news[what].Message);
        game.Runtime.Advance(1);
        Assert.False(IsCovered);
        SceneManager.Instance.mMapType = MapType.MT_City;
        game.UntilText(news[what].Text);
    }

    [Fact]
    public void WhoeverIsSignedOutReadsItInTheFight()
    {
        SceneManager.Instance.mMapType = MapType.MT_PVP;
        game.Receive(new S2C_Kick { Reason = KickReason.KR_KickByOtherUser });
        game.UntilText("Your account is logged in on another device.");
    }

    [Theory]
    [MemberData(nameof(Answers))]
    public void WhatWasPaidForIsToldWithoutItsWindow(string what)
    {
        // These hear of it as well, but show something else.
        game.Open<UGUI_WheelOfFortuneUI>("WheelOfFortuneUI");
        game.Open<UGUI_ActivityUI>("ActivityUI");
        game.Receive(answers[what]);
        game.UntilText("1234");
        game.Click("OK-Button");
        game.Runtime.Advance(1);
        Assert.False(IsCovered);
    }

    /// <param name="comesBack">The draws are open again when the answer comes.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverLeavesADrawSeesWhoCame(bool comesBack)
    {
        var window = game.Open<UGUI_CardDrawUI>("CardDrawUI");
        game.Receive(new S2C_GetCardDrawInfo { Infos = [new CardDraw.Info { Option = CardDraw.Option.O_Gems, FreeNum = 1, Price = 150 }] });
        game.Click("OnceSeniorButton");
        game.UntilAsked<C2S_CardDraw>();
        window.CloseSelf();
        if (comesBack)
            game.Open<UGUI_CardDrawUI>("CardDrawUI");
        game.Receive(new S2C_CardDraw { Result = E_Ok, Rewards = [new NReward(AttributeType.AT_Card, Chunli)] });
        game.Runtime.Advance(1);
        Assert.Equal((!comesBack, comesBack), (IsCovered, UIManager.Instance.getUI("CardDrawResultUI") is not null));
    }
}
