/*
 * Shows the tasks of the day, the activity points and the boxes they open. Everything on display
 * comes from OnGetAchievements, so whatever may change a task (a claim, an opened box, a closed
 * question, new stamina or gold) just asks for the list again through AchievementTypeButtonClick.
 * Claims go through TaskClaims, while a box asks for its reward itself and is answered in
 * onGetAchiDailyReward.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.Achievement.MainType;

namespace Game;

/// <summary>The tasks of the day. Their activity points fill a bar with boxes.</summary>
public sealed partial class UGUI_DailyTaskUI : UGUI_UIBase
{
    /// <summary>Its rewards are claimed in a window of its own.</summary>
    private const string MonthlyCard = "Monthly Pack";

    /// <summary>
    /// The bar runs from x = -300 to x = 432, and the boxes are placed along it.
    /// </summary>
    private const float BarLength = 732;
    private const float BarStart = -300;
    private const float BarHeight = 256;

    private readonly TaskClaims claims = new("DailyAchieveUI");

    public RecycledList mScrollRect = null!;
    public Label mDailyRewardPoint = null!;
    public Image mDailyRewardProcessBar = null!;
    public UGUI_Achievement_BoxReward[] mBoxRewards = [];
    public UGUI_DungeonScene_GetRewardByStarDetailInfoPage mRewardInfoPage = null!;
    public Button mOneKeyReward = null!;

    private List<Achievement> mAchievements = [];

    public SceneObject? mUpPartResaurce { get; private set; }

    /// <summary>
    /// Worked out anew at each use, so it follows the latest mAchievements. The monthly pack is
    /// told by its name, which must match the constant exactly.
    /// </summary>
    private IEnumerable<Achievement> Claimable => mAchievements.Where(static task => task.Finished && task.Name != MonthlyCard);

    public override void OpenWindow()
    {
        base.OpenWindow();
        claims.Begin(WhileOpen);
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);
        foreach (var box in mBoxRewards)
            box.mInfoPage = mRewardInfoPage;
        // Empties the list and sets the points to 0 until the answer comes. The boxes stay as they
        // are, since there is no reward to pair them with.
        OnGetAchievements(MT_Daily, 0, [], []);
        AchievementTypeButtonClick();
    }

    /// <summary>Also after an answer to a question: what was bought may have finished a task.</summary>
    [Hears(nameof(Message.Instance.BoxClosed))]
    public void AchievementTypeButtonClick() => Client?.getAchievements((int)MT_Daily);

    public void OnOperationButtonClick(UGUI_Achievement_ItemTipsGrid row) => claims.Press(row.MyAchievement!);

    /// <summary>
    /// Claims once what is finished now; unlike the achievements, the lists that come afterwards
    /// start no further claims.
    /// </summary>
    public void getOneKeyReward() => claims.ClaimAll(Claimable);

    public void onClickExit() => LeadBack();

    [Hears]
    public void OnGetAchievements(Achievement.MainType mainType, int dailyPoint, List<Achievement.DailyActiveReward> dailyRewards, List<Achievement> achievements)
    {
        if (mainType != MT_Daily)
            return;
        // Set first, because Claimable and onItemScrollCallback both read it below.
        mAchievements = achievements;
        showDailyBoxReward(dailyPoint, dailyRewards);
        mOneKeyReward.IsInteractable = Claimable.Any();
        mScrollRect.Count = mAchievements.Count;
        mScrollRect.Fill = onItemScrollCallback;
        mScrollRect.Refill();
    }

    [Hears]
    public void OnGetAchievementReward(Achievement.MainType mainType, int achiID, Achievement.Result result, List<Reward> rewards)
    {
        if (mainType != MT_Daily)
        {
            GameUpdate.Instance.LeaveUntold(this);
            return;
        }

        claims.Tell(result, rewards);

        // Also after a refusal: a new day may have begun.
        AchievementTypeButtonClick();
    }

    [Hears]
    public void onGetAchiDailyReward(SysError result, List<Reward> rewards)
    {
        // A refusal shows no rewards, but the list is asked for either way, so the boxes get their
        // present state.
        if (result == SysError.E_Ok)
            Message.Instance.SendGetRewardPrompt(rewards);
        AchievementTypeButtonClick();
    }

    /// <summary>Buying stamina or gold is a task, too.</summary>
    [Hears]
    public void onNotifyModified(ModifiedAttributeType attrType, int value, int absValue)
    {
        if (attrType is ModifiedAttributeType.MAT_Vitality or ModifiedAttributeType.MAT_Gold)
            AchievementTypeButtonClick();
    }

    private void showDailyBoxReward(int points, List<Achievement.DailyActiveReward> boxes)
    {
        // The dearest box marks the end of the bar. With 65 points and boxes at 30, 60 and 100,
        // the bar fills to 0.65 and the boxes stand at x = -80.4, 139.2 and 432. The appended 1
        // lets Max work without boxes and keeps the divisor above zero.
        var most = boxes.Select(static box => box.Point).Append(1).Max();
        mDailyRewardPoint.Text = $"Activity Points: {points}";
        mDailyRewardProcessBar.FillAmount = (float)points / most;
        // Zip stops at the shorter side: cells without a reward stay unchanged, and rewards
        // without a cell aren't shown.
        foreach (var (cell, box) in mBoxRewards.Zip(boxes))
        {
            cell.Attach(box);
            cell.Get<Rect>()!.Position = new Vector2(BarStart + BarLength * box.Point / most, BarHeight);
        }
    }

    /// <summary>
    /// The index counts in mAchievements, so Count must be that list's length. A row can be used
    /// again for another task, hence name and content are both set here.
    /// </summary>
    private void onItemScrollCallback(SceneObject obj, int index)
    {
        var task = mAchievements[index];
        obj.Name = $"{task.ID}";
        obj.Get<UGUI_Achievement_ItemTipsGrid>()!.Attach(MT_Daily, task);
    }
}
