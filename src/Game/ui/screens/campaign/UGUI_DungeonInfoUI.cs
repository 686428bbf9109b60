/*
 * Opens, fills and clears the page of a stage and sends its clicks on. OpenWindow hides what
 * depends on the kind of stage, lets ShowKind switch on the fitting part, and then either shows
 * details it already holds or asks for them behind a waiting message. CloseWindow takes that
 * message away and empties the page through ClearAllInfo, which InitUI also uses. Clicks reach
 * OnGetClickBtnMsg, which tells buttons apart by object name.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>One stage before its battle: who waits there, what it gives, what it costs, and the ways into it.</summary>
public sealed partial class UGUI_DungeonInfoUI : UGUI_UIBase
{

    /// <summary>
    /// SetGameObjectState puts the description here, and setHolloksExpulsion lifts it by 258, from
    /// y -70 to 188.
    /// </summary>
    private static readonly Vector3 placeOfDescription = new(-466, -70, 0);
    private static readonly Vector3 highPlaceOfDescription = new(-466, 188, 0);

    public SceneObject mTowerConditons = null!;
    public Label mCavernsWinRule = null!;
    public Label mDoubleFlag = null!;
    public SceneObject mHolloksExpulsionRemainObject = null!;
    public Image[] mHolloksExpulsionRemainImgs = null!;
    public UGUI_LevelRewardElement mRewardElement = null!;
    public SceneObject? mRewardElementEffect;
    public Label? goldValue;
    public Label? gemValue;
    public Label? vitalityValue;

    public override void InitUI()
    {
        base.InitUI();
        mItemTemplate.SetActive(false);
        mLastTimePanelLabel = mLastTimePanel?.Get<Label>();
        ClearAllInfo();
    }

    public override void OpenWindow()
    {
        base.OpenWindow();
        mLastTimePanelLabel.Show(Errand.AttemptsCaption);
        // Comes before ShowKind, which switches on again just what the kind of stage needs.
        SetGameObjectState(false);
        mDoubleFlag.SetActive(false);
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        // The answer arrives in OnHeroes, so the team is drawn again when the heroes are there.
        ClientData.CardsData.getCards(false);
        Client?.getMainTeam();
        ShowKind();
        ShowPlace();
        Client?.getDungeonRefreshInfo(mDungeonID);
        modifyInfo();
        // Details are reused only for the same stage; another ID leads to a new request.
        if (UseOldData && mDungeonDetailInfo is { } known && known.ID == mDungeonID)
        {
            onGetDungeonInfo(known);
            return;
        }

        UIManager.Instance.showWaitingUI("Loading...", 0, this);
        Client?.getDungeonInfo(mDungeonID);
    }

    public override void CloseWindow()
    {
        // The details may not have come yet, and the waiting message would otherwise outlive the
        // page.
        UIManager.Instance.closeWaitingUI(this);
        base.CloseWindow();
        ClearAllInfo();
    }

    public override void OnGetClickBtnMsg(SceneObject obj)
    {
        // Tried on each click, whichever button it was.
        GuideStepBase.TryComplete("GuideSweep.TryCompleteStep7");
        switch (obj.Name)
        {
            case "closeBtn":
                GoBack();
                break;
            case "formationBtn":
                ChooseTeam();
                break;
            case "challengeBtn":
                Challenge();
                break;
            case "raidBtn":
                SweepOnce();
                break;
            case "raidBtn10":
                SweepSeveralTimes();
                break;
            case "gold":
                BuyResourcesMessage.Instance.BuyResRequest(ResShop.Type.T_Gold, true, null);
                break;
            case "gem":
                UIManager.Instance.OpenUIAsync("VIPUI");
                break;
            case "vitality":
                BuyResourcesMessage.Instance.BuyResRequest(ResShop.Type.T_Vitality, true, null);
                break;
        }
    }

    /// <summary>
    /// The list handed over is not used: ShowTeam reads the heroes from ClientData.
    /// </summary>
    [Hears(nameof(ClientData.CardsData.OnGetCards))]
    private void OnHeroes(List<Card> cards) => ShowTeam();

    private void ShowKind()
    {
        if (mReward is not null)
            ShowFirstReward(mReward);
        // A task wins over conditions: a stage with both shows the task alone.
        if (Errand.Task is { } task)
        {
            ShowTowerInfo(true);
            mCavernsWinRule.Text = task;
        }
        else if (Errand.HasConditions)
        {
            mNormalConditionPanel.SetActive(true);
            GreyStars();
        }
        else
        {
            setHolloksExpulsion();
        }
    }

    private void ShowFirstReward(Reward reward)
    {
        var times = Global.doubleadrCache.GetDoubleadr();
        // With a factor of 2 the label reads (2x for today); a factor of 1 hides it.
        mDoubleFlag.SetActive(times > 1);
        mDoubleFlag.Text = $"({times}x for today)";
        // ClearAllInfo hid the parent, so it must be switched on here.
        mRewardElement.Object.Parent?.SetActive(true);
        mRewardElementEffect?.SetActive(mActivityRewardType == ActivityDungeonExtraRewards.ActivityDungeonFristRewardStatus.ADFRS_CanGet);
        mRewardElement.HideContent();
        mRewardElement.SetReward(reward);
        mRewardElement.ShowAlreadyGetIcon(mActivityRewardType == ActivityDungeonExtraRewards.ActivityDungeonFristRewardStatus.ADFRS_Got);
    }

    private void ShowTowerInfo(bool isShown) => mTowerConditons.SetActive(isShown);

    /// <summary>
    /// The sweep hint and the remaining-times marks are hidden even when isShown is true; whoever
    /// needs them must show them afterwards.
    /// </summary>
    private void SetGameObjectState(bool isShown)
    {
        raids?.SetActive(isShown);
        mSweepHint.SetActive(false);
        mNormalConditionPanel.SetActive(isShown);
        mItemrGrid.SetActive(isShown);
        mLastTimePanel?.SetActive(isShown);
        mHolloksExpulsionRemainObject.SetActive(false);
        mDungeonDescription.Object.LocalPosition = placeOfDescription;
    }

    private void setHolloksExpulsion()
    {
        mDungeonDescription.Object.LocalPosition = highPlaceOfDescription;
        raids?.SetActive(false);
        mNormalConditionPanel.SetActive(false);
        mHolloksExpulsionRemainObject.SetActive(true);
        // With 2 times left and 3 images, images 0 and 1 keep their look and image 2 turns grey.
        for (var i = 0; i < mHolloksExpulsionRemainImgs.Length; i++)
            mHolloksExpulsionRemainImgs[i].Look = i < UGUI_HolloksExpulsionUI.remainTimes ? null : Looks.Grey;
    }

    /// <summary>
    /// Runs at the start and after each closing, so that a page opened again does not show the
    /// former stage while its details load.
    /// </summary>
    private void ClearAllInfo()
    {
        foreach (var text in (ReadOnlySpan<Label>)[mDungeonName, mDungeonDescription, mCostVitality, .. mConditionLabels, mChallengeNum, mTenChallengeLabel, mItemNumber])
            text.Text = "";
        ShowCost(0);
        SetGameObjectState(false);
        ShowTowerInfo(false);
        mBtnBuyChallengeNum.SetActive(false);
        mRewardElement.Object.Parent?.SetActive(false);
        mEnemy.SetActive(false);
        mItemrGrid?.Object.LocalPosition = Vector3.Zero;
        UIManager.Instance.ClearNoActiveChildElment(mItemrGrid);
        UIManager.Instance.ClearNoActiveChildElment(mMonsterGrid);
    }
}
