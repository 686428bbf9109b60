/*
 * Sends reward prompts to a bare stage without a world and reads the texts on it. A prompt that
 * comes while another is open has to wait, and closing the first tells whoever asked for it before
 * the next is shown. The tests also cover the rays for rare rewards, the empty gift box and the
 * panel that lists rewards inside another window.
 */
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
        // Both prompts have been sent, but the second must wait for the button. The different
        // amounts and headings tell which one is on screen.
        Assert.Contains("Claimed", stage.Texts);
        Assert.Contains("100", stage.Texts);

        stage.Click("OK-Button");
        Assert.Contains("Topped up diamonds", stage.Texts);
        Assert.Contains("200", stage.Texts);

        stage.Click("OK-Button");
        Assert.Empty(stage.Texts);
    }

    [Fact]
    public void OnlyWhatIsRareHasRays()
    {
        Message.Instance.SendGetRewardPrompt([new NReward(AttributeType.AT_Gold, 100), new NReward(AttributeType.AT_Card, TestTables.Hero)]);
        // Gold alone has no rays, whereas the prompt before it also contains a card. As this one
        // follows right after it, the rays have to be switched off again.
        Give(200, GT_Ahieve);
        var rays = UIManager.Instance.getUI<UGUI_GetRewardPromptBoxUI>("GetRewardPromptBoxUI")!.mRare;
        Assert.All(rays, static part => Assert.True(part.IsActive));
        stage.Click("OK-Button");
        Assert.All(rays, static part => Assert.False(part.IsActive));
    }

    [Fact]
    public void WhoAskedHearsOfTheRewardsThatWereSeen()
    {
        var seen = new List<int>();
        Give(300, GT_Combie, rewards => seen.Add(rewards.Count));
        stage.Click("OK-Button");
        // The callback runs on the click, once, and receives the list with the one reward that was
        // shown.
        Assert.Equal([1], seen);
    }

    [Fact]
    public void WhatComesMeanwhileIsShownAfterWhoeverWaitedHasHeard()
    {
        var heard = 0;
        Give(100, GT_Combie, _ => heard++);
        Give(200, GT_BuyGem);
        stage.Click("OK-Button");
        Assert.Equal(1, heard);
        Assert.Contains("200", stage.Texts);

        stage.Click("OK-Button");
        // The second prompt was sent without a callback. The count must stay at 1, which shows
        // that the first prompt's callback was not kept for it.
        Assert.Equal(1, heard);
        Assert.Empty(stage.Texts);
    }

    [Fact]
    public void AnEmptyGiftIsToldAndLeavesNothingOpen()
    {
        UIManager.Instance.OpenUIAsync("selectBoxPeiviewUI");
        // Comparing the whole list of texts shows that the notice is the only thing on screen and
        // that no window has stayed behind it.
        Assert.Equal(["Empty box"], stage.Texts);
    }

    [Fact]
    public void APanelListsRewardsUntilItIsClosed()
    {
        // A small window written for this test: it gives the component a description, a grid and
        // an inactive cell to serve as the pattern for its rows. The bind names must match the
        // component's fields.
        stage.Add("GuildUI", """
            window GuildUI
              TestWindow
              box panel size=400,300 active=no
                UGUI_GetRewardPanel_Component
                text words top=0 size=300,40 bind=mDesc
                grid list size=400,160 columns=3 cell=110,146 bind=mGrid
                  use ui/cells/item cell active=no bind=mItemTemplete
            """);
        var panel = stage.Open<TestWindow>("GuildUI").Object.Child("panel")!.Get<UGUI_GetRewardPanel_Component>()!;
        panel.Attach("For today", [new NReward(AttributeType.AT_Gold, 5), new NReward(AttributeType.AT_Gems, 6)]);
        panel.Attach("For you", [new NReward(AttributeType.AT_Gold, 7)]);
        // The second Attach replaces the first. The 5 and 6 of the earlier list must be gone,
        // along with its heading.
        Assert.Equal(["For you", "7", "Gold"], stage.Texts);
        panel.OnClickClose();
        Assert.Empty(stage.Texts);
    }

    /// <summary>
    /// Sends one reward of gold, so the amount alone is enough to recognise the prompt among the
    /// texts.
    /// </summary>
    private static void Give(int gold, UGUI_GetRewardPromptBoxUI.mBoxType type, GetRewardPromptBoxOKButtonClickCallback? callback = null) =>
        Message.Instance.SendGetRewardPrompt([new NReward { Type = AttributeType.AT_Gold, Value = gold }], callback, 24, type);
}
