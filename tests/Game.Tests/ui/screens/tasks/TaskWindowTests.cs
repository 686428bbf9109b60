/*
 * Runs the achievement window and the tasks of the day against the world, from progress through
 * claiming to the reward box. Do changes the resident directly, for instance by counting deeds or
 * setting a level, and the windows are opened afterwards so that they load the changed state.
 * Waiting on texts and on the reward box takes the place of fixed pauses. Daily and Renew serve
 * the test of the activity boxes, where the window has to ask again to see points granted behind
 * its back.
 */
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>Achievements and the tasks of the day, against the world.</summary>
public sealed class TaskWindowTests : WindowTests
{
    /// <summary>
    /// These are the names under which the rows are clicked; FirstLevels also serves to find the
    /// row among the children of the list.
    /// </summary>
    private const string Stages = "1011";
    private const string Purchase = "1015";
    private const string FirstLevels = "1";

    public TaskWindowTests()
        : base("DungeonSceneUI") => Do(static me => me.State.Player.Level = 10);

    [Fact]
    public void TasksAreClaimedAndTheirPointsOpenABox()
    {
        // One purchase finishes the task, so its button claims instead of leading to the shop.
        Do(static me => me.Count(World.Deed.Purchases));
        UIManager.Instance.OpenUIAsync("DailyAchieveUI");
        game.UntilText("Activity Points: 0");
        // Pressed twice on purpose: the points below must be 10, not 20.
        game.DoubleClick(Purchase);
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Click("OK-Button");
        game.UntilText("Activity Points: 10");

        Do(static me => me.Grant(new NReward(AttributeType.AT_AchiDailyPoint, 20)));
        // Renew returns false, so as long as the box is not at Status 1 each check requests the
        // tasks again and goes on waiting. The click then has to move it from 1 to 2.
        game.Until(() => Daily.mBoxRewards[0].mReward is { Status: 1 } || Renew());
        game.Click("box1");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Until(() => Daily.mBoxRewards[0].mReward is { Status: 2 });
    }

    [Fact]
    public void WhatIsNotDoneLeadsToItsPlace()
    {
        UIManager.Instance.OpenUIAsync("DailyAchieveUI");
        game.UntilText("Win 5 stages");
        game.Click(Stages);
        game.UntilOpen("DungeonSceneUI");
        Assert.Null(UIManager.Instance.getUI("DailyAchieveUI"));
    }

    [Fact]
    public void AtMidnightTheTasksBeginAnew()
    {
        Do(static me => me.Count(World.Deed.Stages, 3));
        UIManager.Instance.OpenUIAsync("DailyAchieveUI");
        game.UntilText("3/5");
        // The world and the client each have to be told of the new day: the command resets the
        // counts, and OnNewDay makes the open window fetch them.
        Do(static me => me.World.Commands.Run("next-day"));
        UIManager.Instance.OnNewDay();
        game.Until(() => !game.Texts.Contains("3/5"));
    }

    /// <summary>What the player is asked to do each day has a place, and its window.</summary>
    [Fact]
    public void EveryTaskOfTheDayLeadsSomewhere()
    {
        // Goals with an Until other than 0 are left out. The goal's name is the message, so a
        // failure says which task has no destination.
        foreach (var goal in TestWorld.Content.Get<TaskRules>("tasks").Daily.Where(static goal => goal.Until == 0))
            Assert.True(AchievmentGuide.Knows(goal.Type), goal.Name);
    }

    [Fact]
    public void AchievementsMakeRoomForTheNext()
    {
        // At level 16 the steps for 10 and 15 are both reached; claiming the first makes the
        // second take its row.
        Do(static me => me.State.Player.Level = 16);
        UIManager.Instance.OpenUIAsync("AchievementUI");
        game.UntilText("Reach level 10");
        game.Click(FirstLevels);
        game.UntilOpen("GetRewardPromptBoxUI");
        game.UntilText("Reach level 15");
    }

    [Fact]
    public void AllStepsAreClaimedAtOnce()
    {
        Do(static me => me.State.Player.Level = 16);
        UIManager.Instance.OpenUIAsync("AchievementUI");
        game.UntilText("Reach level 10");
        game.Click("claimAll");
        game.UntilOpen("GetRewardPromptBoxUI");
        // Steps 10 and 15 are claimed in one go, and 20 is what remains, as the player is at level
        // 16.
        game.UntilText("Reach level 20");
    }

    [Theory]
    [InlineData("claimAll")]
    [InlineData(FirstLevels)]
    public void APressBetweenTwoStepsTakesNothingFromWhatIsTold(string button)
    {
        Do(static me => me.State.Player.Level = 16);
        UIManager.Instance.OpenUIAsync("AchievementUI");
        game.UntilText("Reach level 10");
        var page = UIManager.Instance.getUI<UGUI_AchievementUI>("AchievementUI")!.mUGUI_Achievement_MainPage;
        List<Achievement.Result> results = [];
        // Presses a second time from within the first answer, while the next step is still to be
        // claimed. Later answers are only recorded; otherwise each would cause another press.
        GameUpdate.Instance.Client!.OnGetAchievementReward += (_, _, result, _) =>
        {
            results.Add(result);
            if (results.Count > 1)
                return;
            if (button == FirstLevels)
                page.OnOperationButtonClick(page.mContentManagerGroup.Object.Child(FirstLevels)!.Get<UGUI_Achievement_ItemTipsGrid>()!);
            else
                page.getOneKeyReward();
        };
        var before = Ask(static me => me.State.Player.Gems);
        game.Click("claimAll");
        // Also stops at R_AlreadyGet, so that a double claim fails at the next line instead of in
        // a long wait.
        game.Until(() => !page.mClaimAll.IsInteractable || results.Contains(Achievement.Result.R_AlreadyGet));
        Assert.DoesNotContain(Achievement.Result.R_AlreadyGet, results);
        game.UntilOpen("GetRewardPromptBoxUI");
        // The box has to show the gems of the whole run, measured as the difference in the world.
        game.UntilText($"{Ask(static me => me.State.Player.Gems) - before}");
    }

    /// <summary>The world tells it in plain digits, and other words where nothing is counted.</summary>
    [Theory]
    [InlineData("1200/5000", "1,200/5,000", 0.24f)]
    [InlineData("12:00 - 14:00", "12:00 - 14:00", 0)]
    public void HowFarOneIsHasSeparatorsAndAShare(string told, string shown, float share)
    {
        UIManager.Instance.OpenUIAsync("AchievementUI");
        game.UntilText("Reach level 10");
        var page = UIManager.Instance.getUI<UGUI_AchievementUI>("AchievementUI")!.mUGUI_Achievement_MainPage;
        var row = page.mContentManagerGroup.Object.Child(FirstLevels)!.Get<UGUI_Achievement_ItemTipsGrid>()!;
        // The part after the bar is the progress. 1200/5000 gets separators and fills 0.24 of the
        // bar; a time span is shown as it is and fills nothing.
        row.Attach(Achievement.MainType.MT_Main, new Achievement { Description = $"Gather a team|{told}" });
        Assert.Equal((shown, share), (row.mItemStateLabel!.Text, row.mProcess!.FillAmount));
    }

    private static UGUI_DailyTaskUI Daily => UIManager.Instance.getUI<UGUI_DailyTaskUI>("DailyAchieveUI")!;

    private static bool Renew()
    {
        Daily.AchievementTypeButtonClick();
        return false;
    }

    /// <summary>
    /// Ask wants a function with a result, so the deed is wrapped and the true is thrown away.
    /// </summary>
    private void Do(Action<Resident> deed) => Ask(me =>
    {
        deed(me);
        return true;
    });
}
