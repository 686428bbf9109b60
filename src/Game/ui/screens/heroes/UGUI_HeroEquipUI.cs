using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

/// <summary>The gear of a hero: one press fills an empty place from the bag, and whatever is worn is worked on beside it.</summary>
public sealed partial class UGUI_HeroEquipUI : UGUI_HeroUIBase
{
    /// <summary>What a piece brings passes in this time, where notices stand too.</summary>
    private const double GainsTime = 2;

    private static readonly Refusals<SysError> refusals = new("Unknown error")
    {
        [E_InvalidItem] = "Equipment requirement error",
        [E_NoEnoughLevel] = "Hero level is too low to equip it.",
    };

    /// <summary>One a place.</summary>
    public UGUI_EquipTipsGrid[] cardEquips = null!;
    public UGUI_BaseHeroTipsGrid cardHead = null!;

    /// <summary>The frame around the chosen place.</summary>
    public SceneObject equipSelect = null!;

    /// <summary>There while the chosen place brings a skill, which is told of while it is held.</summary>
    public SceneObject skillPanel = null!;
    public UGUI_SkillTipsGrid canActivateSkill = null!;

    /// <summary>The pages to work on what is worn in the chosen place.</summary>
    public SceneObject equipDetailPanel = null!;

    /// <summary>There while the bag holds something better.</summary>
    public SceneObject mBetterWay = null!;

    /// <summary>In place of the pages while nothing is worn there.</summary>
    public SceneObject inexistentEquipPanel = null!;

    /// <summary>The best that the hero could wear there.</summary>
    public UGUI_EquipTipsGrid inexistentEquip = null!;

    /// <summary>There while the bag holds something for an empty place.</summary>
    public SceneObject mWearWay = null!;

    /// <summary>There while somebody outside the team wears something for an empty place.</summary>
    public SceneObject mHandoverWay = null!;

    /// <summary>Where something for an empty place is to be had.</summary>
    public Label mAdvice = null!;

    /// <summary>What can be made for the chosen place.</summary>
    public UGUI_HeroMaterialGridInfo[] mMakeable = null!;
    public AudioSource mEquipAudio = null!;
    public Image mArtifactsWay = null!;
    public Image mJewelsWay = null!;

    /// <summary>The hero as he was, and where he puts something on, until he comes with it.</summary>
    private (Card Hero, int Slot)? dressed;

    private GrowthPages Pages => Get<GrowthPages>()!;

    private static Item? Worn => currentCard?.Equipments.GetValueOrDefault(currentSelectEquipSlotIndex)?.item;

    /// <summary>Nothing is worn in the chosen place, but the bag holds something for it.</summary>
    private static bool CanFill => UGUI_CheckCardRedPoint.CanFill(currentCard, currentSelectEquipSlotIndex);

    private static MaterialInfo Best => UGUI_HeroEquipMaterialsUI.PiecesFor(currentSelectEquipSlotIndex)
        .Last(static p => ItemTemplateSet.Instance.getItemTemplate(p.ItemType, p.ItemID).LevelLimitation <= (currentCard?.Level ?? 1));

    public override void OpenWindow()
    {
        UIManager.Instance.checkUIOpened(Object.Name);
        openingWindow = true;
        var waits = HasEntryWay;
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        mArtifactsWay.Look = FeatureGate.Artifacts.IsOpen ? null : Looks.Grey;
        mJewelsWay.Look = FeatureGate.Jewels.IsOpen ? null : Looks.Grey;
        Pages.Begin(WhileOpen, static () => { });
        if (!waits)
            InitAllData();
    }

    public override void InitAllData()
    {
        ShowHero();
        Choose(Math.Max(currentSelectEquipSlotIndex, 0));
        openingWindow = false;
    }

    /// <summary>Chooses a place. An empty one takes the best that the bag holds for it.</summary>
    public void ClickEquip(UGUI_EquipTipsGrid equipInfo)
    {
        var slot = Array.IndexOf(cardEquips, equipInfo);
        var isOther = slot != currentSelectEquipSlotIndex;
        currentSelectEquipSlotIndex = slot;
        if (CanFill)
            ClickBetter();
        if (isOther)
            Choose(slot);
    }

    /// <summary>Puts on the best that the bag holds for the chosen place.</summary>
    public void ClickBetter()
    {
        if (currentCard is not { } card)
            return;
        dressed = (card, currentSelectEquipSlotIndex);
        Client?.equipItem(-1, card.Index, currentSelectEquipSlotIndex);
    }

    /// <summary>Lets somebody outside the team hand over what he wears.</summary>
    public void ClickHandover()
    {
        if (currentCard is { } card)
            Handover.For(card, currentSelectEquipSlotIndex)?.Ask(this);
    }

    /// <summary>Shows the first skill that a place brings.</summary>
    public void SetEquipSkillInfo(Card.EquipInfo equipInfo)
    {
        skillPanel.SetActive(equipInfo.Skills.Count > 0);
        if (equipInfo.Skills is not [var skill, ..])
            return;
        canActivateSkill.Attach(skill);
        canActivateSkill.Get<ContinueSkillClick>()!.mSkillID = skill;
    }

    /// <summary>Shows the pages to work on what is worn, in place of what there is for an empty place.</summary>
    public void SetEquipDetailPanelActive()
    {
        inexistentEquipPanel.SetActive(false);
        equipDetailPanel.SetActive(true);
    }

    /// <summary>Lets the buttons rest with which gear is worked on.</summary>
    public void DisableButtons() => SetButtons(areThere: false);

    public void RecoverButtonsState() => SetButtons(areThere: true);

    public void ClickStrength(bool isOn) => Pages.Turn(isOn, 0);

    public void ClickRefine(bool isOn) => Pages.Turn(isOn, 1);

    public void ClickStarUp(bool isOn) => Pages.Turn(isOn, 2);

    public void OpenHeroArtifactUI()
    {
        if (FeatureGate.Artifacts.LetPass())
            LeadTo("HeroArtifactUI");
    }

    /// <summary>Leads to the hero's jewels and back.</summary>
    public void OpenJewels()
    {
        if (currentCard is { } card && FeatureGate.Jewels.LetPass())
            LeadTo(new UGUI_JewelUI.Arguments { curSelectCardID = card.ID });
    }

    /// <summary>Tells what something for the chosen place is made of.</summary>
    public void OpenHeroEquipMaterialsUI(UGUI_HeroMaterialGridInfo material)
    {
        if (material.materialInfo is { } wanted)
            LeadToMaking(wanted.ItemID);
    }

    /// <summary>Tells what the best takes that the hero could wear in the empty place.</summary>
    public void OpenBest() => LeadToMaking(Best.ItemID);

    public void BackToHeroDetailInfoUI() => LeadTo("HeroDetailInfoUI");

    private void SetButtons(bool areThere)
    {
        foreach (var button in equipDetailPanel.GetInChildren<Button>())
            button.IsInteractable = areThere;
    }

    private void LeadToMaking(int piece) =>
        LeadTo(new UGUI_HeroEquipMaterialsUI.Arguments { mSlot = currentSelectEquipSlotIndex, currentSelectMaterialID = piece });

    private void ShowHero()
    {
        if (currentCard is not { } card)
            return;
        cardHead.Attach(card);
        for (var slot = 0; slot < cardEquips.Length; slot++)
            TeamWindow.ShowSlot(cardEquips[slot], card, slot);
    }

    private void Choose(int slot)
    {
        currentSelectEquipSlotIndex = slot;
        equipSelect.Position = cardEquips[slot].Object.Position;
        UIManager.Instance.Fill(mMakeable, UGUI_HeroEquipMaterialsUI.PiecesFor(slot), static (cell, piece) => cell.Attach(piece));
        ShowWorn();
    }

    private void ShowWorn()
    {
        // Nobody is told that a place is empty for the moment in which it is filled.
        if (Worn is null && dressed is var (hero, slot) && (hero.Index, slot) == (currentCard?.Index, currentSelectEquipSlotIndex))
            return;
        SetEquipSkillInfo(currentCard?.Equipments.GetValueOrDefault(currentSelectEquipSlotIndex) ?? new());
        equipDetailPanel.SetActive(Worn is not null);
        inexistentEquipPanel.SetActive(Worn is null);
        inexistentEquip.Attach(new Handbook.ItemInfo { ItemType = Best.ItemType, ItemID = Best.ItemID });
        mWearWay.SetActive(CanFill);
        var isWornElsewhere = !CanFill && currentCard is { } card && Handover.For(card, currentSelectEquipSlotIndex) is not null;
        mHandoverWay.SetActive(isWornElsewhere);
        mAdvice.Text = isWornElsewhere
            ? "Your bag holds nothing that fits. Somebody who isn't in your team wears something that does."
            : "The best that this hero could wear is made of shards.";
        mBetterWay.SetActive(UGUI_CheckCardRedPoint.CheckOneEquipCanChangeBetter(Worn));
        Pages.Work(Worn, Pages.Chosen);
    }

    [Hears(nameof(ClientData.OnChanged))]
    private void Draw()
    {
        var shown = currentCard?.ID;
        currentCard = ClientData.CardsData.GetCardByIndex(WantedIndex) ?? currentCard;
        ShowHero();
        if (currentCard?.ID != shown || Worn?.Index != Pages.Piece?.Index)
            ShowWorn();
    }

    [Hears]
    private void onEquipItem(SysError result)
    {
        // What is handed over has a piece of its own.
        if (Client?.Question is not C2S_EquipItem { ItemIndex: -1, CardIndex: var hero })
            return;
        if (refusals.Tell(result))
        {
            dressed = null;
            ShowWorn();
            return;
        }

        mEquipAudio.PlaySound();
        ClientData.CardsData.getCard(hero, true);
    }

    /// <summary>The server has chosen the piece, so it comes with the hero.</summary>
    [Hears(nameof(ClientData.CardsData.OnGetCard))]
    private void TellWorn(Card hero)
    {
        if (dressed is not var (before, slot) || hero.Index != before.Index)
            return;
        var (old, worn) = (TeamWindow.WornBy(before, slot), TeamWindow.WornBy(hero, slot));
        if (worn?.Index == old?.Index)
            return;
        dressed = null;
        Gains.TellWorn([old], [worn]);

        // What is better may be weaker at first, until it gets what went into the old piece.
        if (old is { EnchantLevel: > 1 })
            After(GainsTime, static () => Message.Instance.sendNotice("Reset the old piece under Recycle to get back what it took."));
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The chosen place; -1 until there was one.</summary>
        public int currentSelectEquipSlotIndex = -1;
    }
}
