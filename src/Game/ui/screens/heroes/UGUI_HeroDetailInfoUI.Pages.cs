/*
 * Switches the hero window between its pages. A tab click goes to Choose, which records the index,
 * marks the tab, has OpenSubPanel show the page and, for an owned hero, has Prepare ask the server
 * for its data. subPanels is empty from OpenWindow until InitAllData fills it; a choice made in
 * between waits in defaultIndexSubSelect, which InitAllData then opens. HasPage decides which
 * pages a hero has, and ShowPagesOf leaves a page that the given hero lacks.
 */
using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager;

namespace Game;

// The pages beside the hero, and the tabs that lead to them.
public partial class UGUI_HeroDetailInfoUI
{
    /// <summary>
    /// Equals no page, so the first click on a tab gets past the check in Choose; returnToMain sets
    /// it again for that reason.
    /// </summary>
    private const int NoPage = -1;
    /// <summary>
    /// These numbers are places in subPanels, toggleBtn and toggleSelectImg, so their order must
    /// match the array that InitAllData builds.
    /// </summary>
    private const int Attributes = 0;
    private const int Materials = 1;
    private const int Skills = 2;
    private const int Stars = 3;
    private const int Fame = 4;
    private const int Aptitude = 5;
    private const int Spirit = 6;
    private const int FamousStars = 5;

    private static readonly FeatureGate refining = new(ESystemOnOffType.SOFT_CardRefining, "Refining unlocks at Lv.{0}.");
    private static readonly Color closed = new(0.6f, 0.6f, 0.6f);

    public UGUI_HeroAttributes heroAttributes = null!;
    public UGUI_HeroMaterails heroMaterials = null!;
    public UGUI_HeroSkill heroSkill = null!;
    public UGUI_HeroFragmentSource heroFragmentSource = null!;
    public UGUI_HeroFame heroFame = null!;
    public UGUI_HeroQualification heroQualification = null!;

    /// <summary>One a page; each stands in a place of its own.</summary>
    public Button[] toggleBtn = null!;
    public Image[] toggleSelectImg = null!;

    /// <summary>The way to the aptitude, which is grey until refining opens.</summary>
    public Image imaEquipRefine = null!;
    public Label imaEquipRefineLabel = null!;

    /// <summary>By their tabs.</summary>
    private Component[] subPanels = [];
    /// <summary>
    /// Stays NoPage while the page that InitAllData opened by itself is up; only Choose puts a real
    /// index here.
    /// </summary>
    private int currentSelectSubIndex = NoPage;

    /// <summary>The player came to the skills by their tab.</summary>
    public bool bGuideSkill { get; set; }

    public void ClickAttributesInfo() => Choose(Attributes);

    public void ClickMaterials() => Choose(Materials);

    public void ClickSkillInfo() => Choose(Skills);

    public void ClickFragmentSource() => Choose(Stars);

    public void clickFame() => Choose(Fame);

    public void ClickQualifications()
    {
        if (refining.LetPass())
            Choose(Aptitude);
    }

    /// <summary>Tells more of a material.</summary>
    public void onClickItem(SceneObject obj)
    {
        if (obj.Get<UGUI_ClickItem>()?.mItem is { } item)
            UIManager.Instance.Open(new UGUI_ItemMaterialUI.Arguments { mCurrentItem = item });
    }

    /// <summary>Shows a page in place of the others.</summary>
    public void OpenSubPanel(Component page, bool needAudio)
    {
        if (needAudio)
            UIManager.Instance.PlayerAudioOnClickButton();
        // These guide steps are reported on every opening of a page, also when InitAllData opens
        // one without a click.
        if (FirstStep.IsDue("GuideStep7"))
            GuideStepBase.TryComplete("GuideStep7.TryCompleteStep8");
        if (FirstStep.IsDue("GuideStep12"))
            GuideStepBase.TryComplete("GuideStep12.TryCompleteStep3");
        GuideStepBase.TryComplete("GuideStepSkill.TryCompleteStep8");
        // clickToFind hides the pages behind the source page, so opening a page has to put that
        // one away first.
        ShowSourcePage(false);
        foreach (var other in subPanels)
            other.SetActive(other == page);
    }

    /// <summary>Lets the window open with the same page again.</summary>
    private void KeepPage()
    {
        // With no tab chosen, the default still names the page that was opened, and must not
        // become -1.
        if (currentSelectSubIndex != NoPage)
            defaultIndexSubSelect = currentSelectSubIndex;
    }

    /// <summary>
    /// Asks the page itself, because currentSelectSubIndex doesn't tell of a page that InitAllData
    /// opened.
    /// </summary>
    private static bool IsShown(Component page) => page.Object.IsActive;

    private void Choose(int index)
    {
        // A second click on the chosen tab makes no sound and sends no request.
        if (currentSelectSubIndex == index)
            return;
        if (subPanels.Length == 0)
        {
            // The hero is still coming in, and brings the page along.
            defaultIndexSubSelect = index;
            // The index stays NoPage here. A click on the skills leaves 2 as the default, and
            // InitAllData opens page 2 if HasPage allows it.
            return;
        }

        currentSelectSubIndex = index;
        SetToggleOn(index);
        // Prepare has no request for this page; it is filled from what is at hand before it is
        // shown.
        if (index == Attributes)
            ShowAttributes();
        OpenSubPanel(subPanels[index], needAudio: true);
        if (mIsHaveCard && currentCard is { } card)
            Prepare(index, card);
    }

    /// <summary>
    /// Materials, skills and stars are asked for by the card's Index, but fame, aptitude and spirit
    /// by its ID; the two must not be mixed up. Attributes fall through without a request.
    /// </summary>
    private void Prepare(int index, Card card)
    {
        switch (index)
        {
            case Materials:
                Client?.getCardUpgradeInfo(card.Index);
                GuideStepBase.TryComplete("GuideStep7.TryCompleteStep9");
                break;
            case Skills:
                Client?.getCardSkillUpgradeInfo(card.Index);
                bGuideSkill = true;
                break;
            case Stars:
                Client?.getCardWakenInfo(card.Index);
                heroFragmentSource.setPage();
                if (FirstStep.IsDue("GuideStep12"))
                    GuideStepBase.TryComplete("GuideStep12.TryCompleteStep4");
                break;
            case Fame:
                Client?.getCardHallOfFameLevelInfo(card.ID);
                break;
            case Aptitude:
                Client?.getCardRefiningInfo(card.ID);
                break;
            case Spirit:
                Client?.getCardSpiritInfo(card.ID);
                break;
        }
    }

    private void SetToggleOn(int index)
    {
        for (var i = 0; i < toggleSelectImg.Length; i++)
            toggleSelectImg[i].SetActive(i == index);
    }

    /// <summary>Shows whether heroes can be refined yet.</summary>
    private void setMToggleFadeState()
    {
        if (refining.IsOpen)
            UIManager.Instance.ReductionImageColor(imaEquipRefine);
        else
            UIManager.Instance.FadeImageColor(imaEquipRefine);
        imaEquipRefineLabel.Color = refining.IsOpen ? Color.White : closed;
    }

    /// <summary>Fame and spirits are for heroes of many stars, and only some can be refined.</summary>
    private static bool HasPage(int index, int stars) => index switch
    {
        Materials => mIsHaveCard,
        Fame => mIsHaveCard && stars >= FamousStars && FeatureGate.Fame.IsOpen,
        Aptitude => mIsHaveCard && currentCard is { } card && CardsRefineSet.Instance.CardsCanRefineList.Contains(card.ID),
        Spirit => mIsHaveCard && stars >= SpiritStars,
        _ => true,
    };

    /// <summary>
    /// Only these tabs depend on the hero. The spirit is reached by mSpiritWay, which ShowWays
    /// handles.
    /// </summary>
    private void ShowTabs(int stars)
    {
        ShowTab(Materials, HasPage(Materials, stars));
        ShowTab(Fame, HasPage(Fame, stars));
        ShowTab(Aptitude, HasPage(Aptitude, stars));
    }

    /// <summary>Leaves a page that the next hero doesn't have.</summary>
    private void ShowPagesOf(Card next)
    {
        // The star count comes from the next hero, but HasPage judges the aptitude by currentCard.
        ShowTabs(next.Star);
        CloseResults();
        // The aptitude page is left for every next hero, fame and spirit only below their stars:
        // from fame, a hero of 4 stars leads to the attributes, one of 5 stays. A spirit page that
        // stays needs the new hero's data.
        if (IsShown(heroQualification) || (IsShown(heroFame) && next.Star < FamousStars) || (IsShown(heroSpirit) && next.Star < SpiritStars))
            ClickAttributesInfo();
        else if (IsShown(heroSpirit))
            Client?.getCardSpiritInfo(next.ID);
        else if (IsShown(heroFragmentSource))
            heroFragmentSource.setPage();
    }

    /// <summary>
    /// Switches the button's parent, and so all that stands in that place with it. An index without
    /// a button does nothing.
    /// </summary>
    private void ShowTab(int index, bool on) => toggleBtn.ElementAtOrDefault(index)?.Object.Parent?.SetActive(on);

    private void ShowAttributes()
    {
        if (mHandBookInfo is { } hero && !mIsHaveCard)
            heroAttributes.SetCardAttributesHandBook(hero);
        else
            heroAttributes.SetCardAttributes(currentCard);
    }
}
