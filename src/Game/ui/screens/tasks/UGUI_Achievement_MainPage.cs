/*
 * Shows the achievements and claims their rewards in a loop with the server. InitMainPage asks for
 * the list, OnGetAchievements keeps and shows it, and each answer to a claim is told to TaskClaims
 * before the list is asked for again. While everything is being claimed, each new list also goes
 * to TaskClaims.GoOn, which claims what has become finished meanwhile and stops when nothing has.
 */
using ClientCore;
using Engine;
using static ClientCore.Achievement.MainType;

namespace Game;

/// <summary>The list of achievements.</summary>
public sealed partial class UGUI_Achievement_MainPage : Component
{
    private readonly TaskClaims claims = new("AchievementUI");

    public GridLayout mContentManagerGroup = null!;
    public SceneObject mContentItemObj = null!;

    /// <summary>Says that there is nothing left to achieve.</summary>
    public SceneObject mNothing = null!;
    public Button mClaimAll = null!;

    /// <summary>None before the server has answered.</summary>
    private List<Achievement>? mAchievements;

    /// <summary>The list that is shown.</summary>
    public Achievement.MainType CurAchiveType { get; private set; } = MT_Normal;

    public void InitMainPage(Scope whileOpen)
    {
        claims.Begin(whileOpen);
        UIManager.Instance.ClearNoActiveChildElment(mContentManagerGroup);
        mNothing.SetActive(false);
        // Stays off until Show finds something finished in a list that has come.
        mClaimAll.IsInteractable = false;
        AchievementTypeButtonClick();
    }

    /// <summary>
    /// Without a list, the next opening asks the server instead of showing what was known before.
    /// </summary>
    public void CloseMainPage() => mAchievements = null;

    /// <summary>Shows the list, and asks for one that isn't known yet.</summary>
    public void AchievementTypeButtonClick()
    {
        CurAchiveType = MT_Normal;
        if (mAchievements is null)
            Ask();
        else
            Show(mAchievements);
    }

    public void OnOperationButtonClick(UGUI_Achievement_ItemTipsGrid row) => claims.Press(row.MyAchievement!);

    /// <summary>
    /// Starts the claim in steps; OnGetAchievements carries it on, since a claimed achievement can
    /// make room for another that is finished already.
    /// </summary>
    public void getOneKeyReward() => claims.ClaimSteps(mAchievements ?? []);

    [Hears]
    public void OnGetAchievements(Achievement.MainType mainType, int dailyPoint, List<Achievement.DailyActiveReward> dailyRewards, List<Achievement> achievements)
    {
        if (mainType != CurAchiveType)
            return;
        Show(mAchievements = achievements);
        // Does nothing unless a claim in steps is running and its answers are in. Several claims
        // bring several new lists, and those that come too early are only shown.
        claims.GoOn(achievements);
    }

    [Hears]
    public void OnGetAchievementReward(Achievement.MainType mainType, int achiID, Achievement.Result result, List<Reward> rewards)
    {
        if (mainType != CurAchiveType)
        {
            GameUpdate.Instance.LeaveUntold(this);
            return;
        }

        // Told before the new list is asked for, so that GoOn already knows of this answer when
        // that list comes. A refusal asks for the list as well.
        claims.Tell(result, rewards);
        Ask();
    }

    /// <summary>Also after an answer to a question: what was bought may have finished something.</summary>
    [Hears(nameof(Message.Instance.BoxClosed))]
    internal void Ask() => GameUpdate.Instance.Client?.getAchievements((int)CurAchiveType);

    private void Show(List<Achievement> achievements)
    {
        UIManager.Instance.Fill(mContentManagerGroup, mContentItemObj, "", achievements, static (UGUI_Achievement_ItemTipsGrid row, Achievement achievement) =>
        {
            row.Object.Name = $"{achievement.ID}";
            row.Attach(MT_Normal, achievement);
            // Must come after Attach, which also turns the button on for unfinished achievements
            // that the guide knows. Here only finished ones keep it.
            row.mOperationButton.SetActive(achievement.Finished);
        });
        mNothing.SetActive(achievements.Count == 0);
        mClaimAll.IsInteractable = achievements.Exists(static achievement => achievement.Finished);
    }
}
