using ClientCore;
using Engine;

namespace Game;

/// <summary>The main team: its six places and the hero of the chosen one.</summary>
public partial class UGUI_FormationMainUI : UGUI_UIBase
{
    public Button mOffTeamBtn = null!;

    /// <summary>False until the team is shown.</summary>
    private bool mCanClick;

    private static Client? Client => GameUpdate.Instance.Client;

    public override void OpenWindow()
    {
        skillSystemOpenLevel = SystemsOnOff.Instance.GetSystemOpenLevel(SystemOnOffManager.ESystemOnOffType.SOFT_Skill);
        mOffTeamBtn.SetActive(!Global.features.Contains(GameFeature.GF_OffTeam));
        UIManager.Instance.checkUIOpened(Object.Name);
        UGUI_HeroDetailInfoUI.isFromFormationUI = HeroDetailCloseType.HDCT_HeroListing;
        Global.mCurrentMainUI = Object.Name;
        mSelectBoard.SetActive(false);
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        mCanClick = areCardsNew = false;
        mDetailObj.SetActive(false);
        mPortrait.SetActive(false);
        if (Client is not { } client)
            return;
        WhileOpen.Add(() => client.OnSetMainTeam += onSetMainTeam, () => client.OnSetMainTeam -= onSetMainTeam);
        WhileOpen.Add(() => client.OnGetMainTeam += onGetMainTeam, () => client.OnGetMainTeam -= onGetMainTeam);
        WhileOpen.Add(() => client.OnGetCardRelation += onGetCardRelation, () => client.OnGetCardRelation -= onGetCardRelation);
        WhileOpen.Add(() => client.OnGetEquipRelations += onGetEquipRelations, () => client.OnGetEquipRelations -= onGetEquipRelations);
        client.getMainTeam();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        mCanClick = false;
    }

    public override void OnReconnected()
    {
        base.OnReconnected();
        Client?.getMainTeam();
    }

    public void onClickClose()
    {
        GuideStepBase.TryComplete(
            "GuideStep2.TryCompleteStep8", "GuideStep6.TryCompleteStep12", "GuideStep7.TryCompleteStep12", "GuideStep13.TryCompleteStep6");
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
            Message.Instance.sendNotice("You have not selected a hero.");
            return;
        }

        UGUI_HeroDetailInfoUI.useOldCardData = UGUI_HeroDetailInfoUI.mIsHaveCard = true;
        UGUI_HeroDetailInfoUI.isFromFormationUI = HeroDetailCloseType.HDCT_Formation;
        UGUI_HeroUIBase.currentCard = mCurSelCard;
        LeadTo("HeroDetailInfoUI");
    }

    public void clickOpenFormation()
    {
        UGUI_FormationFightUI.showFightBtn = false;
        Global.mCurrentMainUI = Object.Name;
        LeadTo("FormationFightUI");
    }

    private static Card? HeroAt(int slot) =>
        mInfos?.ElementAtOrDefault(slot) is { CardIndex: not -1 } info ? ClientData.CardsData.GetCardByIndex(info.CardIndex) : null;

    private void OpenPicker(int powerBefore)
    {
        UGUI_HeroSetFormationUI.preCardBattlePoint = powerBefore;
        UGUI_HeroSetFormationUI.openUIWhenClose = "FormationMainUI";
        LeadTo("HeroSetFormationUI");
    }

    private void LeadTo(string window) => UIManager.Instance.OpenUIAsync(window, (_, _) => UIManager.Instance.CloseUI(Object.Name));

    private void onClickOffTeamCallback(bool isOk, bool isSelect)
    {
        if (!isOk)
            return;
        Client?.setMainTeam(-1, mCurrentSelectSlotIndex);
        if (mCurSelCard is { } hero)
            Client?.getCard(hero.Index);
    }

    private void onSetMainTeam(SysError result)
    {
        if (result == SysError.E_Ok)
            Client?.getMainTeam();
    }
}
