/*
 * Opens and closes the main team's window and carries out its buttons. OpenWindow asks for the
 * team and bars clicks until the answer has been drawn, when mCanClick turns true. Changes go to
 * the server, and after an accepted one onSetMainTeam asks for the team again rather than altering
 * mInfos itself. Draw refreshes the state of the shown hero when the client's data changes, with
 * no new request for the team.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The main team: its six places and the hero of the chosen one.</summary>
public partial class UGUI_FormationMainUI : TeamWindow
{
    private static readonly Refusals<SysError> refusals = new() { [SysError.E_TeamEmpty] = "Somebody has to stay in your team." };

    public Button mOffTeamBtn = null!;
    public SceneObject mDetailsBtn = null!;

    /// <summary>Tells that the hero can grow.</summary>
    public Image mNoticeDot = null!;

    /// <summary>False until the team is shown.</summary>
    private bool mCanClick;

    public override bool TakesClicks => base.TakesClicks && mCanClick;

    public override void InitUI()
    {
        base.InitUI();
        mCombinationElement.SetActive(false);
    }

    public override void OpenWindow()
    {
        mNoticeDot.SetActive(false);
        base.OpenWindow();
        mCanClick = false;
        missing = MissingHeroes.AskForTeam();
        // Shown only once the team is drawn and, if a hero is chosen, some fates have come; with
        // no hero none are asked for, so waiting for them would keep the window hidden.
        UIManager.Instance.ShowWhen(this, () => mCanClick && (hasFates || mCurSelCard is null));
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        mCanClick = false;
    }

    public void onClickClose()
    {
        GuideStepBase.TryComplete(
            "GuideStep2.TryCompleteStep8", "GuideStep6.TryCompleteStep12", "GuideStep7.TryCompleteStep12", "GuideStep13.TryCompleteStep6");
        LeadBack();
    }

    public void onClickChange()
    {
        // The picker gets the power of the hero who is replaced, to tell the difference later; a
        // place without one gives 0.
        if (mCanClick)
            OpenPicker(HeroAt(mCurrentSelectSlotIndex)?.BattlePoint ?? 0);
    }

    public void onClickOffTeam()
    {
        // Nobody is asked about what can't be.
        if (mInfos?.Count(static slot => slot.CardIndex != -1) == 1)
        {
            // The last hero is refused here without asking the server, in the words used for its
            // own refusal.
            refusals.Tell(SysError.E_TeamEmpty);
            return;
        }

        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            szContent = "Removing a hero from the formation will unequip hero's items. Would you like to continue?",
            callback = onClickOffTeamCallback,
        });
    }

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

    public void clickOpenFormation() => LeadTo(new UGUI_FormationFightUI.Arguments());

    /// <summary>Shows a hero of the player, whom other windows will work on, or an empty panel.</summary>
    public void setHero(Card? card)
    {
        mCurrentCardIndex = card?.Index ?? -1;
        if (card is null)
        {
            UIManager.Instance.ClearNoActiveChildElment(mCombinationGrid);
        }
        else
        {
            Client?.getCardRelation(card.ID);
            Client?.getEquipRelations(card.ID);
        }

        ShowHero(card);
        mDetailsBtn.SetActive(card is not null);
        mOffTeamBtn.SetActive(card is not null && !Global.features.Contains(GameFeature.GF_OffTeam));
        mNoticeDot.SetActive(card is not null && CanGrow(card));
    }

    private static void TellNoHero() => Message.Instance.sendNotice("You have not selected a hero.");

    /// <summary>
    /// Null for a slot outside the list, a negative one included, and for an empty slot.
    /// </summary>
    protected override Card? HeroAt(int slot) =>
        mInfos?.ElementAtOrDefault(slot) is { CardIndex: not -1 } info ? ClientData.CardsData.GetCardByIndex(info.CardIndex) : null;

    private void OpenPicker(int powerBefore) => LeadTo(new UGUI_HeroSetFormationUI.Arguments { preCardBattlePoint = powerBefore });

    private void onClickOffTeamCallback(bool isOk, bool isSelect)
    {
        if (!isOk)
            return;
        // A card index of -1 empties the slot.
        Client?.setMainTeam(-1, mCurrentSelectSlotIndex);
        // Leaving the team takes his items off, so his card is asked for again.
        if (mCurSelCard is { } hero)
            Client?.getCard(hero.Index);
    }

    [Hears(nameof(ClientData.OnChanged))]
    private void Draw()
    {
        if (!mCanClick)
            return;
        ShowState(Owned.Now(mCurSelCard));
        GuideStepBase.TryComplete("GuideStep6.ShowWearer", "GuideStep7.ShowAble", "GuideStepSkill.ShowAble");
    }

    [Hears]
    private void onSetMainTeam(SysError result)
    {
        // A refusal that was told leaves the team as it is; otherwise the fresh team arrives
        // through onGetMainTeam and redraws the window.
        if (!refusals.Tell(result))
            Client?.getMainTeam();
    }
}
