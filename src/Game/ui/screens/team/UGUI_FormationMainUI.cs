using ClientCore;
using Engine;

namespace Game;

/// <summary>The main team: its six places and the hero of the chosen one.</summary>
public partial class UGUI_FormationMainUI : UGUI_UIBase
{
    private static readonly Refusals<SysError> refusals = new() { [SysError.E_TeamEmpty] = "Somebody has to stay in your team." };

    public Button mOffTeamBtn = null!;

    /// <summary>The team is only looked at: nobody can be put into an empty place.</summary>
    public bool cantClick;

    /// <summary>Leaves out all that tells the player what to do.</summary>
    public bool isHidRedPoint;

    /// <summary>False until the team is shown.</summary>
    protected bool mCanClick;

    public override bool TakesClicks => base.TakesClicks && mCanClick;

    public override void InitUI()
    {
        base.InitUI();
        mCombinationElement.SetActive(false);
    }

    public override void OpenWindow()
    {
        mOffTeamBtn.SetActive(!Global.features.Contains(GameFeature.GF_OffTeam));
        UIManager.Instance.checkUIOpened(Object.Name);
        Global.mCurrentMainUI = Object.Name;
        mNoticeDot.SetActive(false);
        mSelectBoard.SetActive(false);
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        heroModleInUI.RotateHeroInit();
        mEquipObj.SetActive(true);
        mDetailObj.SetActive(true);
        mCanClick = areCardsNew = areCardsAsked = false;
        addPGetMainTeamAddListing();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        mEquipObj.SetActive(false);
        mDetailObj.SetActive(false);
        heroModleInUI.ClearModel();
        mCanClick = false;
    }

    public override void OnReconnected()
    {
        base.OnReconnected();
        addPGetMainTeamAddListing();
    }

    public virtual void onClickClose()
    {
        GuideStepBase.TryComplete(
            "GuideStep2.TryCompleteStep8", "GuideStep6.TryCompleteStep12", "GuideStep7.TryCompleteStep12", "GuideStep13.TryCompleteStep6");
        if (wayBack.Length > 0)
            Global.mCurrentMainUI = wayBack;
        wayBack = "";
        UIManager.Instance.ClickExcitOneUI(Object.Name);
    }

    public void onClickChange()
    {
        if (mCanClick)
            OpenPicker(HeroAt(mCurrentSelectSlotIndex)?.BattlePoint ?? 0);
    }

    public void onClickOffTeam() => Message.Instance.sendMessageBox(new sMessageBoxInfo
    {
        szContent = "Removing a hero from the formation will unequip hero's items. Would you like to continue?",
        callback = onClickOffTeamCallback,
    });

    public void onClickHeroDetailInfo()
    {
        if (!mCanClick)
            return;
        if (mCurSelCard is null)
        {
            TellNoHero();
            return;
        }

        LeadTo(new ShownHero(mCurSelCard) { isFromFormationUI = HeroDetailCloseType.HDCT_Formation });
    }

    public void clickOpenFormation()
    {
        Global.mCurrentMainUI = Object.Name;
        LeadTo(new UGUI_FormationFightUI.Arguments { showFightBtn = false });
    }

    /// <summary>Asks for the team.</summary>
    protected virtual void addPGetMainTeamAddListing() => Client?.getMainTeam();

    private static void TellNoHero() => Message.Instance.sendNotice("You have not selected a hero.");

    private static Card? HeroAt(int slot) =>
        mInfos?.ElementAtOrDefault(slot) is { CardIndex: not -1 } info ? ClientData.CardsData.GetCardByIndex(info.CardIndex) : null;

    private void OpenPicker(int powerBefore) => LeadTo(new UGUI_HeroSetFormationUI.Arguments { preCardBattlePoint = powerBefore });

    private void onClickOffTeamCallback(bool isOk, bool isSelect)
    {
        if (!isOk)
            return;
        Client?.setMainTeam(-1, mCurrentSelectSlotIndex);
        if (mCurSelCard is { } hero)
            Client?.getCard(hero.Index);
    }

    [Hears]
    private void onSetMainTeam(SysError result)
    {
        if (!refusals.Tell(result))
            Client?.getMainTeam();
    }
}
