using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.VesmarSearch.TaskType;

namespace Game;

/// <summary>An achievement or task: what is to be done, how far that is, and what it brings. Templates may leave out labels and the button.</summary>
public sealed class UGUI_Achievement_ItemTipsGrid : Component
{
    /// <summary>More than fit must be pushed along.</summary>
    private const int RewardsInSight = 3;

    private static readonly Vector2 besideProgress = new(388, 22);
    private static readonly Vector2 alone = new(388, 0);

    public Label? mItemNameLabel;
    public Label? mItemDescriptionLabel;

    /// <summary>How far the player has come, in words.</summary>
    public Label? mItemStateLabel;
    public SceneObject? mProcessObj;
    public Image? mProcess;
    public Button? mOperationButton;
    public Label? mOperationButtonLabel;
    public GridLayout mGrid = null!;
    public SceneObject mItemElement = null!;
    public ScrollView? mScrollRect;

    public Achievement? MyAchievement { get; private set; }

    public VesmarSearch.Task? MyTask { get; private set; }

    /// <param name="mainType">Without effect: all lists look alike.</param>
    public void Attach(Achievement.MainType mainType, Achievement theAchievement)
    {
        MyAchievement = theAchievement;
        var description = theAchievement.Description.Split('|');
        mItemNameLabel.Show(theAchievement.Name);
        mItemDescriptionLabel.Show(description[0]);
        if (theAchievement.Finished)
            ShowProgress(null);
        else if (description.Length > 1)
            ShowProgress(description[1]);
        mOperationButtonLabel.Show(theAchievement.Finished ? "Claim" : "Go");
        if (mOperationButton?.Get<Rect>() is { } place)
            place.Position = theAchievement.Finished ? alone : besideProgress;
        mOperationButton.SetActive(theAchievement.Finished || AchievmentGuide.Knows(theAchievement.AchiType));
        ShowRewards(theAchievement.Rewards);
    }

    public void Attach(VesmarSearch.Task task)
    {
        MyTask = task;
        mItemNameLabel.Show(task.Type switch
        {
            TT_PassDungeon or TT_PassSpecifyDungeon => "Clear the Search Dungeon",
            TT_PassSpecifyDungeonWith3Star => "3-Star Search Dungeon",
            TT_ObtainBaseRewards => "Claim Stronghold Reward",
            TT_UseCardTypeOnlyPassDungeon => "Use the Required Sprellin",
            TT_UseSpecialCardPassDungeon => "Use the Required Hero",
            TT_CardLevel => "Upgrade Hero",
            TT_CardStar => "Upgrade Hero's Stars",
            _ => "",
        });
        mItemDescriptionLabel.Show(task.Description);
        var progress = task.Type is TT_PassSpecifyDungeon or TT_PassSpecifyDungeonWith3Star ? "0/1" : $"{task.CurValue}/{task.Values[0]}";
        ShowProgress(task.CanFinish ? null : progress);
        mOperationButton.SetActive(task.CanFinish);
        ShowRewards(task.Rewards);
    }

    /// <summary>The whole row is pressed, or its button.</summary>
    protected override void OnCreate()
    {
        if (Get<Button>() is { } row && mOperationButton is { } button)
            button.Clicked += row.Press;
    }

    /// <param name="progress">What was done of what is needed, as "1200/5000", or other words; none when all is done.</param>
    private void ShowProgress(string? progress)
    {
        var (done, needed) = progress?.Split('/') is [var first, var last] && int.TryParse(first, out var count) && int.TryParse(last, out var all) ? (count, all) : (0, 0);
        mProcessObj?.SetActive(progress is not null);
        mItemStateLabel.Show(needed > 0 ? $"{done:N0}/{needed:N0}" : progress ?? "");
        mProcess?.FillAmount = needed > 0 ? (float)done / needed : 0;
    }

    private void ShowRewards(List<Reward> rewards)
    {
        UIManager.Instance.ShowRewards(mGrid, mItemElement, rewards);
        mScrollRect?.IsEnabled = rewards.Count > RewardsInSight;
    }
}
