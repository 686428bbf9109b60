using Engine;

namespace Game;

/// <summary>One hero, and all that lets them grow. Without the hero, it shows what the collection knows of them.</summary>
public sealed partial class UGUI_HeroDetailInfoUI : UGUI_HeroUIBase
{
    /// <summary>What belongs to the hero who is shown.</summary>
    private readonly Scope whileFilled = new();

    /// <summary>The hero whom the player wants to see; whatever arrives for another one is old.</summary>
    private int wantedIndex = -1;

    public override void InitUI()
    {
        mUseBottleLevelUpNotice.SetActive(false);
        mRiseStarEffect.SetActive(false);
        base.InitUI();
    }

    public override void OpenWindow()
    {
        UIManager.Instance.checkUIOpened(Object.Name);
        (subPanels, currentSelectSubIndex) = ([], NoPage);
        skillHint.SetActive(false);
        expBottlePanel.SetActive(false);
        setMToggleFadeState();
        heroModleInUI.RotateHeroInit();
        var waits = HasEntryWay;
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        if (!waits)
            InitAllData();
    }

    public override void CloseWindow()
    {
        whileFilled.Dispose();
        heroModleInUI.ClearModel();
        base.CloseWindow();
        preCardInfo = null;
    }

    public override void InitAllData()
    {
        whileFilled.Dispose();
        subPanels = [heroAttributes, heroMaterials, mIsHaveCard ? heroSkill : handBook, heroFragmentSource, heroFame, heroQualification, heroSpirit];
        mBattlePoint.SetActive(mIsHaveCard);
        mExpObj.SetActive(mIsHaveCard);
        ShowSourcePage(false);
        CloseResults();
        if (mIsHaveCard)
            InitNormal();
        else
            InitHandBook();

        // The way back may bring another hero than the one whose page was kept.
        if (!HasPage(defaultIndexSubSelect, currentCard?.Star ?? 0))
            defaultIndexSubSelect = Attributes;
        SetToggleOn(defaultIndexSubSelect);
        if (subPanels.ElementAtOrDefault(defaultIndexSubSelect) is { } page)
            OpenSubPanel(page, needAudio: false);
        if (defaultIndexSubSelect is Fame or Aptitude or Spirit && mIsHaveCard && currentCard is { } card)
            Prepare(defaultIndexSubSelect, card);
    }

    public override void ChangeCardPageDown() => Turn(isNext: false);

    public override void ChangeCardPageUp() => Turn(isNext: true);

    public void onClickCloseUI()
    {
        defaultIndexSubSelect = 0;

        // The team goes on with the hero whom the pages have turned to.
        if (Array.IndexOf(mFormationHerosIndex, currentCard?.Index ?? -1) is >= 0 and var slot)
            WayBack.Current.Change(new UGUI_FormationMainUI.Arguments { openPostion = slot });
        LeadBack();
        GuideStepBase.TryComplete("GuideStep7.TryCompleteStep11", "GuideStep12.TryCompleteStep7");
    }

    /// <summary>The same page, too.</summary>
    internal override WindowArguments? Remember()
    {
        KeepPage();
        return base.Remember();
    }

    private void InitNormal()
    {
        ListenWhileFilled();
        if (currentCard is not { } card)
            return;
        Want(card.Index);
        currentIndexInAllCards = allCardsIndex.IndexOf(card.Index);
        Draw();
        ClientData.CardsData.getCards(false);
    }

    /// <summary>Asks for what the hero's next steps need.</summary>
    private void Want(int index)
    {
        wantedIndex = index;
        // Nothing can be pressed by what the last hero needed.
        (UGUI_HeroMaterialUI.cardUpgradeInfo, evolved) = (null, null);
        heroMaterials.mButton.SetActive(false);
        Client?.getCardWakenInfo(index);
        Client?.getCardUpgradeInfo(index);
    }

    private void Turn(bool isNext)
    {
        if (!mIsHaveCard)
        {
            TurnCollection(isNext ? 1 : -1);
            return;
        }

        if (isNext)
            base.ChangeCardPageUp();
        else
            base.ChangeCardPageDown();
        if (currentIndexInAllCards != -1 && allCardsIndex[currentIndexInAllCards] is var index && index != wantedIndex)
            Want(index);
    }
}
