/*
 * Carries a training from the chosen price to the outcomes that are kept. onClickMode picks an
 * option and shows its price, onClickTrain sends the request, at once or after a question about
 * diamonds, and onTrain lays out what comes back. Toggling cells edits selectIndex; saving or
 * cancelling then closes the outcomes and asks for the groups again. The switched-on state of
 * mAttriMainPage tells the other methods that outcomes are waiting, while gemsSpent and
 * selectIndex decide what GiveUpOutcomes asks before they are dropped.
 */
using System.Globalization;
using ClientCore;
using Engine;
using static ClientCore.SysError;
using static ClientCore.TrainingSystem;

namespace Game;

// A training, what it costs, and which of its outcomes are kept.
public partial class UGUI_TrainingUI
{
    private const int Many = 10;

    private static readonly Refusals<SysError> training = new("System error.")
    {
        [E_NoEnoughMaterial] = "Not enough resources, cannot train.",
        [E_MaxLevel] = "Everything here is trained to the full.",
    };

    private static readonly Refusals<SysError> saving = new("System error.");

    public SceneObject[] mRightAttriBtnSelects = null!;
    public Layout mRightResGrid = null!;
    public SceneObject mRightResElement = null!;
    public SceneObject mOnceBtn = null!;
    public Button mTenBtn = null!;
    public SceneObject mSaveBtn = null!;
    public SceneObject mCancelBtn = null!;
    public SceneObject mAttriMainPage = null!;
    public GridLayout mAttriMainGrid = null!;
    public SceneObject mAttriMainElement = null!;
    public Label mAttriMainResText = null!;
    public SceneObject mAttriMainAutoSelect = null!;
    public Picture mGreenArrow = null!;
    public Picture mRedArrow = null!;

    /// <summary>The numbers of the outcomes to keep.</summary>
    private readonly List<int> selectIndex = [];
    /// <summary>
    /// Serves both as the position in mRightAttriBtnSelects and, cast, as the Option sent to the
    /// server, so the buttons must stand in the order of that enum.
    /// </summary>
    private int nCurSelectModeIdx;

    /// <summary>What the outcomes on show have cost.</summary>
    private int gemsSpent;

    /// <summary>Outcomes that are recommended are chosen from the start.</summary>
    private bool bRecommend = true;

    public void onClickMode(int nID)
    {
        // The option stays fixed while outcomes wait for a decision, and there is no price to show
        // before a group is chosen.
        if (mAttriMainPage.IsSwitchedOn || mCurGroup is not { } group)
            return;
        nCurSelectModeIdx = nID;
        foreach (var (i, mark) in mRightAttriBtnSelects.Index())
            mark.SetActive(i == nID);
        mTenBtn.IsInteractable = !group.Free;
        var price = group.CostForOne.GetValueOrDefault((Option)nID, []);
        // A free training shows just the first part of its price, and that cell's count is then
        // replaced: 10 points and 10 diamonds become a single cell for points reading "Free".
        UIManager.Instance.ShowRewards(mRightResGrid, mRightResElement, group.Free ? price.Take(1) : price);
        if (group.Free)
            mRightResGrid.Object.GetInChildren<UGUI_BaseRewardTipsGrid>().FirstOrDefault()?.mRewardInfoCountValueLabel.Show("Free");
    }

    public void onClickTrain(int nTimes)
    {
        if (mCurGroup is not { } group)
            return;
        var option = (Option)nCurSelectModeIdx;
        var gems = GemsFor(group, nTimes, option);
        // Without diamonds in the price the request goes out unasked; if points are missing, the
        // server's refusal is told by onTrain.
        if (gems < 1)
        {
            Client?.train(group.ID, nTimes, option);
            return;
        }

        // Nobody is asked for diamonds where the points are missing.
        if (Points < Reward.AmountOf(AttributeType.AT_TrainingPoint, CostOf(group, nTimes, option)))
        {
            training.Tell(E_NoEnoughMaterial);
            return;
        }

        Message.Instance.Ask($"Do you want to spend {gems:N0} Diamonds to train?", () =>
        {
            // The balance is read when the player agrees, since it may have changed while the
            // question stood. Without a player the comparison is false and the request is sent.
            if (Global.player?.Gems < gems)
                BuyResourcesMessage.Instance.NoEnoughGems(null);
            else
                Client?.train(group.ID, nTimes, option);
        });
    }

    public void onClickSelectTrain(UGUI_TrainingAttriElement cell)
    {
        var index = int.Parse(cell.Object.Name, CultureInfo.InvariantCulture);
        // Remove tells whether the outcome was chosen: if it was, it is now out; if not, it is
        // added below. The cell's name is the outcome's Index, given to it in onTrain.
        var isKept = !selectIndex.Remove(index);
        if (isKept)
            selectIndex.Add(index);
        cell.Choose(isKept);
    }

    /// <summary>
    /// Takes effect with the next onTrain; cells already on show keep their marks.
    /// </summary>
    public void onClickAutoRecommend()
    {
        bRecommend = !bRecommend;
        mAttriMainAutoSelect.SetActive(bRecommend);
    }

    public void onClickSaveResult()
    {
        if (mCurGroup is not { } group)
            return;
        // Saving nothing gives all outcomes up, so it needs the player's consent. Once he agrees,
        // the empty list is still sent.
        if (selectIndex.Count == 0)
            GiveUpOutcomes(Save, "You have chosen nothing. Leave without keeping any of it?");
        else
            Save();

        // The request gets a copy, so clearing selectIndex later cannot change it.
        void Save() => Client?.saveTrainingResult(group.ID, [.. selectIndex]);
    }

    public void onClickCancelResult() => GiveUpOutcomes(() =>
    {
        Client?.getTrainingInfo();
        ShowOutcomes(false);
    });

    [Hears]
    public void onTrain(SysError result, List<TrainingResult> trainingResult)
    {
        if (training.Tell(result))
            return;
        // Zero first, so outcomes whose request or group cannot be found count as not paid for.
        gemsSpent = 0;
        if (Client?.Question is C2S_Train asked && mGroups.Find(group => group.ID == asked.GroupID) is { } trained)
        {
            // The player may look at another one by now.
            selectTrainGroup(trained);
            gemsSpent = GemsFor(trained, asked.Count, asked.Option);
        }

        // Comes after selectTrainGroup, which ends in onClickMode; with the page already on, that
        // would return without updating the price.
        ShowOutcomes(true);
        selectIndex.Clear();
        mAttriMainResText.Text = $"{Points:N0}";
        mAttriMainAutoSelect.SetActive(bRecommend);
        mAttriMainElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mAttriMainGrid);
        foreach (var outcome in trainingResult)
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(mAttriMainElement, $"{outcome.Index}").Get<UGUI_TrainingAttriElement>()!;
            cell.Show(outcome, mGreenArrow, mRedArrow);
            var isKept = bRecommend && outcome.Recommend;
            if (isKept)
                selectIndex.Add(outcome.Index);
            cell.Choose(isKept);
        }
    }

    [Hears]
    public void onSaveTrainingResult(SysError result)
    {
        if (saving.Tell(result))
            return;
        // Set before the groups are asked for, because selectTrainGroup reads it when they arrive.
        needPlayEffect = true;
        ShowOutcomes(false);
        Client?.getTrainingInfo();
    }

    /// <summary>
    /// A count of exactly 10 takes CostForTen; any other takes CostForOne as it is, not multiplied.
    /// An option without a price gives an empty list, which counts as costing nothing.
    /// </summary>
    private static List<Reward> CostOf(TrainingGroup group, int times, Option option) =>
        group.Free ? [] : (times == Many ? group.CostForTen : group.CostForOne).GetValueOrDefault(option, []);

    private static int GemsFor(TrainingGroup group, int times, Option option) => Reward.AmountOf(AttributeType.AT_Gems, CostOf(group, times, option));

    /// <summary>Neither good outcomes nor what was paid for with diamonds are dropped by a wrong press, or by one too many on the button that trained.</summary>
    /// <param name="doubt">What else the player is asked first.</param>
    private void GiveUpOutcomes(Action then, string? doubt = null)
    {
        // Diamonds weigh most: 20 spent gives the first question even with nothing chosen. With
        // none spent, chosen outcomes give the second. Otherwise the caller's doubt stands, and if
        // that is null, the step is taken at once.
        if (gemsSpent > 0)
            doubt = $"You paid {gemsSpent:N0} Diamonds for this training. Leave without keeping any of it?";
        else if (selectIndex.Count > 0)
            doubt = "Leave without keeping what this training has brought?";
        // The page must be on as well, since gemsSpent and selectIndex keep their values after a
        // training has been saved or cancelled.
        if (mAttriMainPage.IsSwitchedOn && doubt is not null)
            Message.Instance.Ask(doubt, then, "Leave");
        else
            then();
    }

    /// <summary>Only what the player does with them ends it: what he paid for stays, whatever the world tells meanwhile.</summary>
    private void ShowOutcomes(bool areThere)
    {
        foreach (var part in (ReadOnlySpan<SceneObject>)[mAttriMainPage, mSaveBtn, mCancelBtn])
            part.SetActive(areThere);
        foreach (var part in (ReadOnlySpan<SceneObject>)[mMainPage, mOnceBtn, mTenBtn.Object])
            part.SetActive(!areThere);
    }
}
