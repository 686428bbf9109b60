/*
 * Checks that news arriving during a fight is held back until the player is in the city again, and
 * that rewards are shown there. Messages are raised directly on a signed-in client, and the map
 * type of SceneManager decides whether the player counts as fighting. IsCovered tells whether a
 * window lies over the game, while UntilText waits for the news itself. A kick is the exception
 * and must be readable during the fight.
 */
using ClientCore;
using static ClientCore.SysError;

namespace Game.Tests;

/// <summary>What comes to somebody who hasn't waited for it covers no fight.</summary>
public sealed class UntoldTests : IDisposable
{
    /// <summary>
    /// Must stay above the news, whose initializer uses it. The amount is unusual enough to be
    /// recognised among the texts on screen.
    /// </summary>
    private static readonly List<Reward> gold = [new NReward(AttributeType.AT_Gold, 1234)];

    private static readonly Dictionary<string, (Reply Message, string Text)> news = new()
    {
        ["accepted"] = (new S2C_NotifyUserHaveGuild { GuildName = "Dawn", GuildUUID = "guild-1" }, "You have been approved to join the organization Dawn!"),
        ["removed"] = (new S2C_NotifyUserKicked(), "You have been removed from the organization Dusk."),
        ["message"] = (new S2C_Chat { Type = (int)ChatTypes.WorldType.WT_MessageBox, Message = "Maintenance at noon" }, "Maintenance at noon"),
        ["notice"] = (new S2C_Chat { Type = (int)ChatTypes.WorldType.WT_Center, Message = "Whoever fights at noon wins twice as much." }, "Whoever fights at noon"),
        ["gift"] = (new S2C_NotifyGotRewards { Rewards = gold }, "1234"),
        ["purchase"] = (new S2C_IAPPayForProduct { PayResult = PayResult.PT_Ok, Gems = 1234 }, "1234"),
        ["month card"] = (new S2C_IAPPayForProduct { PayResult = PayResult.PT_Ok }, "Success!"),
        ["goods"] = (new S2C_BuyCommodity { Result = E_Ok }, "Purchased!"),
        ["answer"] = (new S2C_ItemExchange { Result = E_Ok, Rewards = gold }, "1234"),
    };

    private readonly SessionStage game = new();

    public UntoldTests()
    {
        game.SignIn();
        // The window for running notices has to stand before the news comes.
        UIManager.Instance.mHorseUI = UIManager.Instance.MakeStanding<HorseUI>("HorseUI");
        UIManager.Instance.mHorseUI?._OpenWindow();
        game.Receive(new S2C_GetPlayer { Player = new Player { Index = 42, Name = "Me", UUID = "me-1", Level = 9, GuildName = "Dusk", Gems = 1000 } });
    }

    /// <summary>
    /// A row carries only the name, and the test looks up the message and its text by it. A new
    /// entry in the dictionary is thus tested without further changes.
    /// </summary>
    public static TheoryData<string> News => [.. news.Keys];

    /// <summary>
    /// NoticeUI counts only while its "notice" object is active, since the window can be loaded
    /// without showing one.
    /// </summary>
    private static bool IsCovered => UIManager.Instance.getUI("MessageBoxUI") is not null || UIManager.Instance.getUI("GetRewardPromptBoxUI") is not null
        || UIManager.Instance.getUI("NoticeUI")?.Object.Find("notice")?.IsActive == true;

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(News))]
    public void NewsWaitForWhoeverFights(string what)
    {
        // The map type is set before the message arrives and changed only after a second has
        // passed with nothing covered. The text must then appear without the message being sent
        // again.
        SceneManager.Instance.mMapType = MapType.MT_PVP;
        game.Receive(news[what].Message);
        game.Runtime.Advance(1);
        Assert.False(IsCovered);
        SceneManager.Instance.mMapType = MapType.MT_City;
        game.UntilText(news[what].Text);
    }

    /// <summary>Battles tell by themselves what they have brought, and four gifts are in no window.</summary>
    [Fact]
    public void WhateverGivesSomethingIsToldWithoutItsWindow()
    {
        SceneManager.Instance.mMapType = MapType.MT_City;
        List<string> silent = [];
        // Goes through the reply types by reflection, so a new one with a reward is tested as soon
        // as it exists.
        foreach (var kind in typeof(Reply).Assembly.GetTypes().Where(static kind => kind is { IsAbstract: false } && kind.IsSubclassOf(typeof(Reply)) && IsAnswerToDeed(kind)))
        {
            var answer = (Reply)Activator.CreateInstance(kind)!;
            // The type of the field is compared as well as its name. Replies with neither a
            // fitting list nor a fitting single reward are skipped.
            if (kind.GetField("Rewards") is { } list && list.FieldType == gold.GetType())
                list.SetValue(answer, gold);
            else if (kind.GetField("Reward") is { } single && single.FieldType == typeof(Reward))
                single.SetValue(answer, gold[0]);
            else
                continue;
            game.Receive(answer);
            game.Runtime.Advance(0.5);
            if (!IsCovered)
                silent.Add(kind.Name);
            // Closed after each reply, or the window of one would count as the answer to the next.
            UIManager.Instance.CloseUI("GetRewardPromptBoxUI");
        }

        // Replies that open no window must be exactly these, so one more or one fewer fails. They
        // are sorted because reflection promises no order.
        Assert.Equal(
            [
                "S2C_ArenaFinishAttack", "S2C_BattleLotterySelect", "S2C_FinishEndlessTowerDungeon", "S2C_FinishPillage",
                "S2C_GetWorldBossHurtRankingReward", "S2C_GetWorldBossIntegralReward", "S2C_GuildAssistance",
            ],
            silent.Order(StringComparer.Ordinal));

        static bool IsAnswerToDeed(Type answer) =>
            answer.Assembly.GetType($"{answer.Namespace}.{answer.Name.Replace("S2C_", "C2S_")}")?.IsSubclassOf(typeof(Inquiry)) == false;
    }

    [Fact]
    public void WhoeverIsSignedOutReadsItInTheFight()
    {
        SceneManager.Instance.mMapType = MapType.MT_PVP;
        game.Receive(new S2C_Kick { Reason = KickReason.KR_KickByOtherUser });
        // The map type is still that of a fight here, so the text can't have waited for the city.
        game.UntilText("Your account is logged in on another device.");
    }
}
