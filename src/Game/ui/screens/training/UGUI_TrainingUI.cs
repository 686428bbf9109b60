/*
 * Lists the training groups and shows the chosen one, either with its conditions or with its
 * values and their caps. OpenWindow resets the choice and asks the server; onGetTrainingInfo
 * rebuilds the list, finds the choice again and passes it to selectTrainGroup, which for an open
 * group ends in onClickMode to show the price. A click on a group and the outcomes of a training
 * lead to selectTrainGroup as well. Until a first group has arrived mCurGroup is null, and
 * choosing an option, training and saving do nothing.
 */
using System.Globalization;
using ClientCore;
using Engine;
using static ClientCore.TrainingSystem;

namespace Game;

/// <summary>Where all heroes train together, one group of values after the other.</summary>
public sealed partial class UGUI_TrainingUI : UGUI_UIBase
{
    private const int RuleID = 39;
    private const int PointRuleID = 38;

    private static readonly Refusals<SysError> activating = new("Complete all missions to unlock this training.");

    public SceneObject mMainPage = null!;
    public Layout mMainPageGrid = null!;
    public SceneObject mMainPageElement = null!;
    public Image mMainPageImage = null!;
    public Label mMainPageResText = null!;
    public SceneObject mRightAttriPage = null!;
    public Layout mRightAttriGrid = null!;
    public SceneObject mRightAttriElement = null!;
    public SceneObject mLockPage = null!;
    public Layout mLockGrid = null!;
    public SceneObject mLockElement = null!;
    public SceneObject mTipPage = null!;
    public Label mTipName = null!;
    public Label mTipNum = null!;
    public Label mTipDesc = null!;
    public SceneObject mRulePage = null!;
    public Label mRuleText = null!;

    /// <summary>The values as they were seen last, to let those shine that have risen.</summary>
    private readonly Dictionary<MagicAttribute, int> lastAttriDict = [];
    private List<TrainingGroup> mGroups = [];
    private TrainingGroup? mCurGroup;
    /// <summary>
    /// Lets the choice be found again in a new list, whose groups replace the old ones. It is -1
    /// while nothing is chosen.
    /// </summary>
    private int curSelectID = -1;
    private bool needPlayEffect;

    private static int Points => Global.player?.TrainingPoint ?? 0;

    public override void OpenWindow()
    {
        base.OpenWindow();
        mRuleText.Text = SystemExplainSet.Instance.getSystemExplain(RuleID).RuleContent;

        // Below the pages, which need its room.
        UIManager.Instance.GetUpPartResaurcePanel(Object)?.SiblingIndex = mTipPage.SiblingIndex;
        foreach (var page in (ReadOnlySpan<SceneObject>)[mRightAttriPage, mLockPage, mTipPage, mRulePage])
            page.SetActive(false);
        // Needed before the groups arrive: onClickMode shows no price while the page of outcomes
        // is on.
        ShowOutcomes(false);
        (curSelectID, mCurGroup, nCurSelectModeIdx, bRecommend, needPlayEffect) = (-1, null, 0, true, false);
        Client?.getTrainingInfo();
    }

    /// <summary>
    /// Leaves at once unless outcomes are on show that were paid for with diamonds or are chosen to
    /// be kept.
    /// </summary>
    public void onClickExit() => GiveUpOutcomes(LeadBack);

    public void onClickGroup(UGUI_JewelGemElement cell)
    {
        // The cell bears its group's ID as its name, given in onGetTrainingInfo. A group that is
        // no longer in the list is passed over.
        if (mGroups.Find(group => group.ID == int.Parse(cell.Object.Name, CultureInfo.InvariantCulture)) is not { } chosen)
            return;
        selectTrainGroup(chosen);
        foreach (var other in mMainPageGrid.Object.GetInChildren<UGUI_JewelGemElement>())
            other.mAdd?.SetActive(other == cell);
    }

    public void onClickActiveTrain() => Client?.activeTraining(curSelectID);

    public void onClickRule() => mRulePage.SetActive(true);

    public void onClickCloseRule() => mRulePage.SetActive(false);

    public void onClickOpenTip()
    {
        mTipPage.SetActive(true);
        mTipName.Text = "Training Point";
        mTipNum.Text = $"Owned: {Points:N0}";
        mTipDesc.Text = SystemExplainSet.Instance.getSystemExplain(PointRuleID).RuleContent;
    }

    public void onClickCloseTip() => mTipPage.SetActive(false);

    [Hears]
    public void onGetTrainingInfo(List<TrainingGroup> groups)
    {
        // Ordering by ID keeps the cells in place from one answer to the next and makes the lowest
        // ID the default choice.
        mGroups = [.. groups.OrderBy(static group => group.ID)];
        // With group 3 chosen, 3 stays chosen while the list has it; after an opening, or when it
        // is gone, the first group follows. An empty list gives null, and the right side is left
        // as it is.
        var chosen = mGroups.Find(group => group.ID == curSelectID) ?? mGroups.FirstOrDefault();
        mMainPageElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mMainPageGrid);
        foreach (var group in mGroups)
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(mMainPageElement, $"{group.ID}").Get<UGUI_JewelGemElement>()!;
            cell.mBoard.Show($"Icon/train_{group.ID}");
            cell.mLock?.SetActive(IsClosed(group));
            cell.mAdd?.SetActive(group == chosen);
        }

        mMainPageResText.Text = $"{Points:N0}";
        if (chosen is not null)
            selectTrainGroup(chosen);
    }

    [Hears]
    public void onActiveTraining(SysError result)
    {
        if (!activating.Tell(result))
            Client?.getTrainingInfo();
    }

    /// <summary>
    /// Both conditions count: a group that is no longer Locked but not yet Actived still shows the
    /// lock page.
    /// </summary>
    private static bool IsClosed(TrainingGroup group) => group.Locked || !group.Actived;

    private void selectTrainGroup(TrainingGroup group)
    {
        // The values are keyed by attribute alone, so attack 24 in one group and 30 in the next
        // would otherwise pass for a rise.
        if (group.ID != curSelectID)
            lastAttriDict.Clear();
        (curSelectID, mCurGroup) = (group.ID, group);
        mMainPageImage.Show($"trainImg/{group.ID}");
        mLockPage.SetActive(IsClosed(group));
        mRightAttriPage.SetActive(!IsClosed(group));
        if (IsClosed(group))
        {
            UIManager.Instance.Fill(mLockGrid, mLockElement, "lock", group.Locks, (UGUI_JewelGemElement cell, KeyValuePair<LockType, int> condition) =>
            {
                // LocksLocked needs an entry for every key in Locks, as the indexer throws on a
                // missing one. True means the condition is not met yet.
                var isMissing = group.LocksLocked[condition.Key];
                cell.mAttriText.Show($"<color={(isMissing ? "#708F9E" : "#23FF51")}>{getLockTypeString(condition.Key, condition.Value)}</color>");
                cell.mLock?.SetActive(isMissing);
                cell.mIcon.SetActive(!isMissing);
                cell.mAdd?.SetActive(!isMissing);
            });
            return;
        }

        UIManager.Instance.Fill(mRightAttriGrid, mRightAttriElement, "attri", group.CurrentAttributes, (UGUI_JewelGemElement cell, KeyValuePair<MagicAttribute, int> value) =>
        {
            var (kind, now) = value;
            // MaxAttributes must hold every attribute found in CurrentAttributes, or this throws.
            var cap = group.MaxAttributes[kind];
            cell.mAttriText.Show(MagicAttributeConverter.convertString(kind));
            cell.mLevel.Show($"{UGUI_HeroEquipUI.GetEquipValueByAttr(kind, now).TrimEnd()}/{UGUI_HeroEquipUI.GetEquipValueByAttr(kind, cap)}");
            // The cast keeps the fraction: 24 of 60 fills 0.4, where whole numbers would give 0. A
            // cap of 0 shows a full bar instead of dividing by it.
            cell.mBoard?.FillAmount = cap > 0 ? (float)now / cap : 1;
            // Shines after a saved training if the value was seen before and has grown, as from 24
            // to 26. A first sight has nothing to compare with. The new value is stored only after
            // this test.
            cell.mEffect?.SetActive(needPlayEffect && lastAttriDict.TryGetValue(kind, out var before) && now > before);
            lastAttriDict[kind] = now;
        });
        // One drawing uses the effect up, so choosing the group again does not repeat it.
        needPlayEffect = false;
        // Comes last, because the price and the button for ten trainings are taken from the
        // mCurGroup set above.
        onClickMode(nCurSelectModeIdx);
    }
}
