/*
 * Handles fame and aptitude: the clicks ask the server, and the Hears methods draw its answers.
 * AskForPage, called at the end of Draw, asks for the data of the page that is open. When an
 * upgrade or a refining succeeds, the card is fetched anew through Refresh, and the Draw that
 * follows asks for the next step. mHallOfFameInfo keeps the last fame answer for the page of
 * skills, so that page can be opened without another question.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

// What the server says of fame and aptitude.
public partial class UGUI_HeroDetailInfoUI
{
    /// <summary>
    /// Tell words a refused result, with the text given here for an error that isn't listed, and
    /// returns true so that the caller stops.
    /// </summary>
    private static readonly Refusals<SysError> fameRefusals = new("System error.")
    {
        [E_NoEnoughMaterial] = "Not enough material.",
        [E_NoEnoughLevel] = "Not enough level.",
        [E_MaxLevel] = "Max level.",
    };

    private static readonly Refusals<SysError> refineRefusals = new("System error, please try again later.")
    {
        [E_NoEnoughMaterial] = "Not enough materials",
    };

    private const float FameEffectTime = 0.5f;
    private const string Inactive = "#777777";

    public SceneObject mFameClickEffect = null!;

    /// <summary>The skills that come with fame.</summary>
    public SceneObject mFameSkillPage = null!;
    public Label mFameSkillElement = null!;
    public GridLayout mFameSkillGrid = null!;

    private HallOfFame.CardLevelInfo? mHallOfFameInfo;

    public void onClickCardHallOfFameLevelUpgrade()
    {
        if (currentCard is { } card)
            Client?.cardHallOfFameLevelUpgrade(card.ID);
    }

    public void onClickCardHallOfFameSkillPage()
    {
        mFameSkillPage.SetActive(true);
        // The label is only the template that is copied below, so it stays hidden itself.
        mFameSkillElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mFameSkillGrid);
        // Before any fame answer has come the list is just empty, so inside the loop
        // mHallOfFameInfo isn't null.
        foreach (var entry in mHallOfFameInfo?.AllSkills ?? [])
        {
            var skill = SkillTemplateSet.Instance.getSkillTemplate(entry.mSkillID);
            var text = $"{skill.Name}: {skill.Description}";
            // Skills that the hero doesn't have yet are listed too, in grey.
            UIManager.Instance.AddChildElementByTemplete(mFameSkillElement.Object, $"{entry.mSkillID}").Get<Label>()!.Text =
                mHallOfFameInfo!.CurSkills.Contains(entry.mSkillID) ? text : $"<color={Inactive}>{text}</color>";
        }
    }

    public void onClickCloseCardHallOfFameSkillPage() => mFameSkillPage.SetActive(false);

    /// <summary>Asks for the next step: it may be another one now, or the store above the page has sold what it takes.</summary>
    private void AskForPage(Card card)
    {
        // One question at most, for the first of these pages that is shown.
        if (IsShown(heroFame))
            Client?.getCardHallOfFameLevelInfo(card.ID);
        else if (IsShown(heroQualification))
            Client?.getCardRefiningInfo(card.ID);
        else if (IsShown(heroFragmentSource))
            Client?.getCardWakenInfo(card.Index);
    }

    [Hears(While = nameof(whileFilled))]
    private void onGetCardHallOfFameLevelInfo(HallOfFame.CardLevelInfo info)
    {
        // An answer may come after the player has turned to another hero; it would fill the page
        // with the wrong steps.
        if (info.CardID != currentCard?.ID)
            return;
        mHallOfFameInfo = info;
        // -1 means that no further level follows.
        if (info.NextLevel == -1)
            heroFame.setMax(info);
        else
            heroFame.setPage(info);
    }

    [Hears(While = nameof(whileFilled))]
    private void onCardHallOfFameLevelUpgrade(int cardID, SysError result)
    {
        // The order matters: a refusal is told whichever hero is shown, and only after a success
        // may StillShowsID run, as it fetches the card anew when the hero is no longer the one on
        // display.
        if (fameRefusals.Tell(result) || !StillShowsID(cardID))
            return;

        mFameClickEffect.SetActive(true);
        GameManager.Instance.disableGameObject(mFameClickEffect, FameEffectTime, mFameClickEffect.Parent);
        Refresh();
    }

    [Hears(While = nameof(whileFilled))]
    private void onGetCardRefiningInfo(CardRefinery.Info info)
    {
        if (info.CardID == currentCard?.ID)
            heroQualification.setPage(info);
    }

    [Hears(While = nameof(whileFilled))]
    private void onCardRefining(SysError result, int cardID, float preQualifications, float curQualifications, Card.AttrChangeInfo? info)
    {
        if (refineRefusals.Tell(result) || info is null || !StillShowsID(cardID))
            return;

        // ShowGrowth closes the results that are open, so it has to run before the new one is
        // shown.
        ShowGrowth(mGrowEffect);
        // Refining can succeed without raising the aptitude; then there is only the effect and the
        // notice.
        if (preQualifications < curQualifications)
            heroAwaken.HeroQualification(info, preQualifications, curQualifications);
        Refresh();
        Client?.getCardUpgradeInfo(wantedIndex);
        Message.Instance.sendNotice("Refining success");
    }
}
