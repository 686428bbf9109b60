/*
 * Plays the city against a running world, from entering to logging out. CityStage holds the game
 * and its main screen. Tell and Order send the world commands, Ask changes its data directly, and
 * the Until methods wait for what the client makes of the answers. Because answers come later, a
 * test waits for a visible sign before it presses or compares anything.
 */
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>The city as the world fills it.</summary>
public sealed class CityLifeTests : IDisposable
{
    private readonly CityStage city = new("BagUI", "SignUI", "SevenDaysGoalUI", "WorshipUI");

    private IReadOnlyList<string> Texts => city.Game.Texts;

    public void Dispose() => city.Dispose();

    [Fact]
    public void TheNextPlayerFindsNothingOfTheOneBefore()
    {
        city.Game.UntilText("Winter Nessaro");
        // Seen sorts by character code, so digits come before letters and "20,000" before "500".
        Assert.Equal(["20,000", "500", "Ann", "Lv 5", "V0"], Seen("Ann", "V0", "Lv 5", "20,000", "500"));
        city.Game.Until(() => city.Main.mMailNoticeIcon.Object.IsActive);

        city.Game.Tell("grant 0,500");
        city.Game.Tell("level 30");
        city.Game.UntilText("20,500");
        city.Game.UntilText("Lv 30");

        // These four hints are lit for Ann by force, so that there is something the logout has to
        // put out.
        Pretend("""S2C_GetActivityList {"Activities":[{"ID":5,"HasReward":true}]}""", () => city.Main.initialRechargeHint.IsActive);
        Pretend("""S2C_Chat {"Channel":3,"Message":"Psst"}""", () => city.Main.mChatHint.Object.IsActive);
        Pretend("""S2C_NotifyWhatCanDo {"WcdType":2097152}""", () => city.Main.mHallOfFameHint.Object.IsActive);
        Pretend("S2C_NotifyClaimDonationReward {}", () => city.Main.mOrganizationHint.Object.IsActive);

        GameUpdate.Instance.DealLogout();
        Assert.Null(UGUI_FormationMainUI.mInfos);
        city.Game.EnterCity("Bob");
        city.Game.UntilText("Winter Nessaro");
        // Asks for the texts of both players. Ann's name, her level 30 and her 20,500 must be
        // missing, which shows that Bob's screen starts from his own data.
        Assert.Equal(["20,000", "Bob", "Lv 5"], Seen("Ann", "Bob", "Lv 30", "Lv 5", "20,500", "20,000"));
        Assert.False(city.Main.initialRechargeHint.IsActive);
        Assert.All([city.Main.mChatHint, city.Main.mHallOfFameHint, city.Main.mOrganizationHint], static dot => Assert.False(dot.Object.IsActive));

        // The world soon tells what is true, perhaps before anybody looks.
        void Pretend(string notice, Func<bool> isSeen) => city.Game.Until(() =>
        {
            // Pushes again in each round, as a true message from the world may have put the hint
            // out in the meantime.
            if (!isSeen())
                city.Game.Tell($"push {notice}");
            return isSeen();
        });
    }

    [Fact]
    public void APressWhileAimsAreClaimedClaimsNothingTwice()
    {
        // Three stars in two dungeons complete two aims, so there are two rewards to claim.
        city.Game.Ask(static world => world.ResidentOf("Ann").State.Stars[1001001] = world.ResidentOf("Ann").State.Stars[1001002] = 3);
        var client = GameUpdate.Instance.Client!;
        List<Achievement.Result> results = [];
        client.OnGetAchievementReward += (_, _, result, _) =>
        {
            results.Add(result);
            // Presses again from within the answer, when the other claim may still be open. A
            // claim sent twice would add a third result to the list.
            city.Main.onClickGetAchieve();
        };
        client.getAchievements((int)Achievement.MainType.MT_Main);
        city.Game.Until(() => city.Main.mAchievementClaim.IsActive);
        city.Game.Click("aim");
        city.Game.UntilOpen("GetRewardPromptBoxUI");
        Assert.Equal([Achievement.Result.R_Ok, Achievement.Result.R_Ok], results);
    }

    [Fact]
    public void WhoeverHasGoneOnIsToldWhatHeHasClaimed()
    {
        const int purchase = 1015;
        city.Game.Ask(static world =>
        {
            var ann = world.ResidentOf("Ann");
            ann.State.Player.Level = 10;
            ann.Count(World.Deed.Purchases);
            return ann.State.Stars[1001001] = 3;
        });
        var client = GameUpdate.Instance.Client!;
        client.getAchievements((int)Achievement.MainType.MT_Main);
        city.Game.Until(() => city.Main.mAchievementClaim.IsActive);
        city.Main.onClickGetAchieve();
        // Closes the city right after the press, before the answer is awaited. The box with the
        // reward must open without it.
        UIManager.Instance.CloseUI("MainUI");
        city.Game.UntilOpen("GetRewardPromptBoxUI");
        city.Game.Click("OK-Button");

        // The city hears also of tasks, and leaves them to others.
        UIManager.Instance.OpenUIAsync("MainUI");
        city.Game.UntilOpen("MainUI");
        // Claimed through the client and not by a press in the city. The box must open all the
        // same and show the 3000.
        client.getAchievementReward(purchase);
        city.Game.UntilOpen("GetRewardPromptBoxUI");
        city.Game.UntilText("3000");
    }

    /// <summary>The world tells of it before the heroes are listed, and the one who has completed it isn't the last who comes.</summary>
    [Fact]
    public void AFateSaysWhatItBrings()
    {
        city.Game.Ask(static world =>
        {
            var ann = world.ResidentOf("Ann");
            ann.Grant(Reward.ParseList("9,100016;9,100042;9,100046;9,100084"));
            return true;
        });
        // The four heroes granted above complete this fate among them.
        city.Game.UntilText("Activate Fate Petals and Thorns: ");
    }

    [Fact]
    public void WhoComesBackFromTheMailIsNotCalledThereAgain()
    {
        city.Game.Until(() => city.Main.mMailNoticeIcon.Object.IsActive);
        UIManager.Instance.CloseUI("MainUI");
        var client = GameUpdate.Instance.Client!;
        // Takes the reward of every mail and asks for the list again, until no mail has Flag 1,
        // the one that lights the icon.
        ClientData.MailData.GetAllMails().ForEach(mail => client.getRewardByMail(mail.UUID));
        client.getMailList();
        city.Game.Until(static () => !ClientData.MailData.GetAllMails().Exists(static m => m.Flag == 1));

        // The world is slow to answer what the city asks.
        city.Game.Order("delay 60");
        city.Game.HasPromptAnswers = false;
        UIManager.Instance.OpenUIAsync("MainUI");
        city.Game.UntilOpen("MainUI");
        // No answer has come in yet, so the icon must be right from the mails the client already
        // knows.
        Assert.False(city.Main.mMailNoticeIcon.Object.IsActive);
    }

    [Fact]
    public void AChestForTheTimeSpentHereIsNoticedOnceItOpens()
    {
        city.Game.Until(() => city.Main.OnlineReward.IsActive);
        city.Game.Tell("later 700");
        Assert.False(city.Main.OnlineRewardHint.IsActive);
        // The chest opens at 600 seconds and 598 are spent. The hint must come 2 seconds later by
        // the client's own count, as no further message is pushed.
        city.Game.Tell("""push S2C_GetActivityInfo {"ActID":33,"JsonString":"{\"Online\":598,\"Rewards\":[{\"Time\":600,\"Status\":0}]}"}""");
        city.Game.Until(() => city.Main.OnlineRewardHint.IsActive);
    }

    [Fact]
    public void ANewLevelShowsWhatItOpens()
    {
        city.Game.Tell("level 16");
        city.Game.UntilText("Training Center");
        var news = UIManager.Instance.getUI("TeamUpgradeUI")!.Object.GetInChildren<UGUI_TeamUpgradeElement>();
        Assert.DoesNotContain(news, static n => n.Object.Find("icon")!.Get<Image>()!.OverridePicture is null);
        // Of the first two entries only the second is marked as new.
        Assert.Equal([false, true], news.Take(2).Select(static n => n.Object.GetInChildren<Label>().Any(static words => words.Text == "New")));

        // Any click leads on, also one into the list.
        city.Game.Runtime.Advance(0.6);
        city.Game.Click("news");
        Assert.Null(UIManager.Instance.getUI("TeamUpgradeUI"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatWasReadIsNoNewsAtTheNextLevel(bool isNextVisit)
    {
        const string fates = "Some heroes belong together: see Fates beside a hero.";
        city.Game.Tell("level 7");
        city.Game.UntilText(fates);
        city.Game.Runtime.Advance(0.6);
        city.Game.Click("news");
        // Logging out and in again must not bring the old news back, so what was read has to
        // outlive the visit.
        if (isNextVisit)
        {
            GameUpdate.Instance.DealLogout();
            city.Game.EnterCity();

            // The city has asked for the player first.
            city.Game.Until(() => city.Main.OnlineReward.IsActive);
        }

        city.Game.Tell("level 8");
        city.Game.UntilText("Test your team against others.");
        // Shows that the window for level 8 did open; otherwise the missing text below would prove
        // nothing.
        Assert.Contains("Stamina +20", Texts);
        Assert.DoesNotContain(fates, Texts);
    }

    [Fact]
    public void ANewLevelLightsTheWeekThatRewardsIt()
    {
        city.Game.Until(() => city.Main.OnlineReward.IsActive);
        Assert.False(city.Main.sevenDaysGoalHint.IsActive);
        city.Game.Tell("level 6");

        // Other news light it, too, but much later.
        var clock = city.Game.Runtime.Clock;
        // The wait ends after 100 seconds even without a hint, and the assertion decides. An open
        // wait would also pass on the later news.
        var soon = clock.Time + 100;
        city.Game.Until(() => city.Main.sevenDaysGoalHint.IsActive || clock.Time > soon);
        Assert.True(city.Main.sevenDaysGoalHint.IsActive);
    }

    [Fact]
    public void AFateThatIsCompleteTellsWhatItBrings()
    {
        city.Game.Tell("grant 9,100005;9,100035;9,100041");

        // On a busy machine the notice may not wait for the answer.
        city.Game.Until(static () => RelationActiveManager.Instance.GainOf("Winter Company") == ": MDEF +12%");
    }

    [Fact]
    public void ThePlusBesideGoldSellsSome()
    {
        city.Game.Click("goldAddBtn");
        city.Game.UntilText("Exchange Diamonds for Gold?");
        city.Game.Click("okBtn");
        // Ten of the 500 diamonds are gone, and then the gold must differ from 20,000.
        city.Game.UntilText("490");
        city.Game.Until(() => !Texts.Contains("20,000"));
    }

    [Fact]
    public void StatuesThatDontStandYetAreToldOf()
    {
        city.Game.Click("11_Worship_Btn");
        city.Game.UntilText("The Kethrane is under construction.");
        // Lets the first notice fade, so that the second press has to bring a new one.
        city.Game.Runtime.Advance(5);
        Assert.Empty(Seen("The Kethrane is under construction."));
        city.Game.Click("11_Worship_Btn");
        city.Game.UntilText("The Kethrane is under construction.");
        Assert.NotNull(city.Main);
    }

    [Fact]
    public void AWindowThatIsNotBuiltLeavesThePlayerInTheCity()
    {
        city.Game.Remove("WheelOfFortuneUI");
        // Makes the missing window count as the current one. Closing the bag below must still lead
        // to the city and not back to it.
        Global.mCurrentMainUI = "WheelOfFortuneUI";
        UIManager.Instance.OpenUIAsync("WheelOfFortuneUI");
        city.Game.UntilText("Not open yet.");
        city.Game.Click("04_Bag_Btn");
        city.Game.UntilOpen("BagUI");
        UIManager.Instance.ClickExcitOneUI("BagUI");
        city.Game.UntilOpen("MainUI");
    }

    /// <summary>
    /// Leaves out what isn't shown and drops duplicates, so expected lists must be in ordinal order
    /// and name a text once.
    /// </summary>
    private IEnumerable<string> Seen(params string[] texts) => Texts.Intersect(texts).Order(StringComparer.Ordinal);
}
