/*
 * Shows what the current hero needs for the next quality and lets the player pick a material or
 * open the evolution tips. InitAllData and Turn ask the server for the upgrade information;
 * onGetCardUpgradeInfo stores the answer in cardUpgradeInfo, which other pages can read, and
 * refills the cells. Draw follows changes of the client's data, but renews just the hero and the
 * level text.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>All that the shown hero needs for the next quality.</summary>
public sealed partial class UGUI_HeroMaterialUI : UGUI_HeroUIBase
{
    public UGUI_BaseHeroTipsGrid? heroInfo;

    /// <summary>There are never more materials than these are cells.</summary>
    public UGUI_HeroMaterialGridInfo[] evolutionMaterials = [];

    /// <summary>The frame around the chosen material.</summary>
    public SceneObject? materialSelect;
    public Label? materialName;
    public Label? levelLimit;

    /// <summary>There while the hero can evolve.</summary>
    public Button? evolve;
    public UGUI_HeroEvolutionTipsPanel? mEvolutionTips;

    /// <summary>A material was chosen since the cells were filled.</summary>
    private bool isButtonClick = true;
    private int currentSelectMaterialID = -1;

    public override void OpenWindow()
    {
        // Read before the base opens the window, so that the choice below rests on the state at
        // entry. With an entry way pending, InitData is left out.
        var waits = HasEntryWay;
        base.OpenWindow();
        mEvolutionTips.SetActive(false);
        if (!waits)
            InitData();
    }

    /// <summary>
    /// Shows what is known at once and asks for the rest; the cells are filled when the answer
    /// reaches onGetCardUpgradeInfo.
    /// </summary>
    public override void InitAllData()
    {
        SetHeroInfo();
        if (currentCard is { } card)
            Client?.getCardUpgradeInfo(card.Index);
    }

    public void InitData()
    {
        SetEvolutionMaterials();
    }

    public void SetHeroInfo()
    {
        if (currentCard is not { } card)
            return;
        heroInfo?.Attach(card);
        levelLimit.Show(cardUpgradeInfo?.LevelLimitation is { } level && card.Level < level ? $"Required Level: {level}" : "");
    }

    public void SetEvolutionMaterials()
    {
        SetHeroInfo();
        if (cardUpgradeInfo is not { } next)
            return;
        // Lets the first cell be selected again after a refill. If item 501 was chosen and is
        // first again, SelectMaterial would otherwise stop at the equal ID and leave the frame and
        // name unrenewed.
        isButtonClick = false;
        evolve.SetActive(next.CanUpgrade);
        // Sorts the list inside the stored information itself, so the evolution tips get the
        // materials in this order too.
        next.Materials.Sort(static (a, b) => a.ItemID.CompareTo(b.ItemID));
        UIManager.Instance.Fill(evolutionMaterials, next.Materials, static (cell, material) => cell.Attach(material));
        var hasMaterials = next.Materials.Count > 0;
        materialSelect?.SetActive(hasMaterials);
        if (hasMaterials && evolutionMaterials is [var first, ..])
            SelectMaterial(first);
        else
            materialName.Show("Already the highest quality");
    }

    public void SelectMaterial(UGUI_HeroMaterialGridInfo cell)
    {
        if (cell.materialInfo is not { } material)
            return;
        if (isButtonClick && material.ItemID == currentSelectMaterialID)
            return;
        isButtonClick = true;
        if (materialSelect is not null && cell.mIcon is { } icon)
        {
            // The frame moves into the chosen cell first, because the local position copied from
            // the icon has a meaning only below the same parent.
            materialSelect.SetParent(cell.Object, keepWorldPose: false);
            materialSelect.LocalPosition = icon.Object.LocalPosition;
            if (cell.number is { } number)
                materialSelect.SiblingIndex = number.Object.SiblingIndex;
        }

        materialName.Show(cell.materialName);
        currentSelectMaterialID = material.ItemID;
    }

    public override void ChangeCardPageDown() => Turn(isNext: false);

    public override void ChangeCardPageUp() => Turn(isNext: true);

    /// <summary>
    /// Only hands the materials and the gold to the tips panel; no request to evolve is sent from
    /// here.
    /// </summary>
    public void onClickEvolve()
    {
        if (cardUpgradeInfo is not { } next)
            return;
        mEvolutionTips?.SetHeroEvolutionMaterials(next.Materials);
        mEvolutionTips?.SetHeroEvolutionGold(next.Gold);
    }

    public void ReturnToHeroDetailInfoUI() => LeadTo("HeroDetailInfoUI");

    private void Turn(bool isNext)
    {
        if (isNext)
            base.ChangeCardPageUp();
        else
            base.ChangeCardPageDown();
        // The base has moved WantedIndex by now, while currentCard is still compared as the card
        // shown. Nothing is asked when the index is -1 or the page stayed on the same hero.
        if (currentIndexInAllCards != -1 && WantedIndex != currentCard?.Index)
            Client?.getCardUpgradeInfo(WantedIndex);
    }

    [Hears(nameof(ClientData.OnChanged))]
    private void Draw()
    {
        // Keeps the card shown before when the wanted index finds none.
        currentCard = ClientData.CardsData.GetCardByIndex(WantedIndex) ?? currentCard;
        SetHeroInfo();
    }

    [Hears]
    private void onGetCardUpgradeInfo(CardUpgrade.Info info)
    {
        // Drops a late answer after quick page turns: if hero 7 was asked about and hero 8 is
        // wanted now, the costs of 7 must not appear under 8. An answer that can't be matched to
        // such a question is accepted.
        if (Client?.Question is C2S_GetCardUpgradeInfo { CardIndex: var asked } && asked != WantedIndex)
            return;
        cardUpgradeInfo = info;
        SetEvolutionMaterials();
    }
}
