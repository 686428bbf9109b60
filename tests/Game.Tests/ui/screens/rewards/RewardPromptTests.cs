using ClientCore;
using static Game.UGUI_GetRewardPromptBoxUI.mBoxType;

namespace Game.Tests;

public sealed class RewardPromptTests : IDisposable
{
    private readonly GameStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void WhatComesMeanwhileIsShownNext()
    {
        Give(100, GT_Ahieve);
        Give(200, GT_BuyGem);
        Assert.Contains("Claimed", stage.Texts);
        Assert.Contains("100", stage.Texts);

        stage.Click("OK-Button");
        Assert.Contains("Topped up diamonds", stage.Texts);
        Assert.Contains("200", stage.Texts);

        stage.Click("OK-Button");
        Assert.Empty(stage.Texts);
    }

    [Fact]
    public void WhoAskedHearsOfTheRewardsThatWereSeen()
    {
        var seen = new List<int>();
        Give(300, GT_Combie, rewards => seen.Add(rewards.Count));
        stage.Click("OK-Button");
        Assert.Equal([1], seen);
    }

    private static void Give(int gold, UGUI_GetRewardPromptBoxUI.mBoxType type, GetRewardPromptBoxOKButtonClickCallback? callback = null) =>
        Message.Instance.SendGetRewardPrompt([new NReward { Type = AttributeType.AT_Gold, Value = gold }], callback, 24, type);
}
