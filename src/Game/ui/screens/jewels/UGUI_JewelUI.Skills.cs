/*
 * Shows jewel skills on one page with two uses: offers that fill the chosen group of slots, or a
 * preview of all skills. OpenSkills takes a hero's skills from Global.mCardGemSkillDict or asks
 * for them, and both ways end in setCardSkill, which branches on bShowSkillBtn. Each offer is
 * matched with the jewels of the bag and the slots by JewelSkills. Equipping sends only the skill
 * and the slot type, and a success closes the page and asks for new jewels.
 */
using ClientCore;
using Engine;
using static ClientCore.JewelSystem;
using static ClientCore.SysError;

namespace Game;

// The skills that jewels make together.
public partial class UGUI_JewelUI
{
    private static readonly Refusals<SysError> filling = new("System error") { [E_NoEnoughMaterial] = "Not enough jewels.", [E_NoEnoughLevel] = "Level is too low, cannot equip." };

    /// <summary>Stages give jewels of every kind in this quality, or in the next.</summary>
    private const int CommonQuality = 2;

    public SceneObject mGemSkillPage = null!;
    public GridLayout mGemSkillGrid = null!;

    /// <summary>Copied for every skill.</summary>
    public SceneObject mGemSkillElement = null!;

    /// <summary>Whether the page is there to fill slots; otherwise it shows all that there is.</summary>
    private bool bShowSkillBtn = true;

    public void onClickOpenGemSkillPage() => OpenSkills(isToWear: true);

    public void onClickOpenGemSkillPreview() => OpenSkills(isToWear: false);

    public void onClickCloseGemSkillPage() => mGemSkillPage.SetActive(false);

    public void onClickEquipJewelSkill(UGUI_JewelSkillElement element) => Client?.equipJewelBySkill(curSelectCardID, element.slotType, element.mID);

    /// <summary>Tells where jewels of a kind are to be had.</summary>
    public void onClickSkillGem(UGUI_JewelGemElement cell)
    {
        // An empty cell has only its kind, read from the object's name that
        // UGUI_JewelSkillElement.Show gave it, so that name must stay a number. Qualities 2 to 6
        // are tried in turn, and the first row whose ID is not -1 is taken; First throws if there
        // is none.
        var kind = cell.Jewel?.Template ?? Enumerable.Range(CommonQuality, 5)
            .Select(quality => ItemTemplateSet.Instance.getJewelTemplateByQualityAndRefine(quality, int.Parse(cell.Object.Name))).First(static row => row.ID != -1);
        UIManager.Instance.Open(new UGUI_ItemMaterialUI.Arguments { mCurrentItem = kind });
    }

    private void OpenSkills(bool isToWear)
    {
        // Offers are measured against the slots, so nothing opens before those are told.
        if (mCurSlotGroups is null)
            return;
        bShowSkillBtn = isToWear;
        if (Global.mCardGemSkillDict.TryGetValue(curSelectCardID, out var known))
            setCardSkill(known);
        else
            Client?.getJewelSkills(curSelectCardID);
    }

    [Hears]
    private void onGetJewelSkills(int cardID, List<SkillGroup> groups)
    {
        Global.mCardGemSkillDict[cardID] = groups;
        // The answer is stored for whichever hero it concerns, but shown only if that hero is
        // still chosen and the slots are known.
        if (cardID == curSelectCardID && mCurSlotGroups is not null && UIManager.Instance.MayOpen(mGemSkillPage))
            setCardSkill(groups);
    }

    [Hears]
    private void onEquipJewelBySkill(SysError result, SlotType type, int cardID, int id)
    {
        if (filling.Tell(result))
            return;
        mGemSkillPage.SetActive(false);
        Message.Instance.sendHighNotice("Equipped.");
        ShowNewJewels(cardID);
    }

    private void setCardSkill(List<SkillGroup> groups)
    {
        // Filling slots closes the bag page, while a preview leaves it as it was.
        mGemBagPage.SetActive(mGemBagPage.IsSwitchedOn && !bShowSkillBtn);
        mGemSkillPage.SetActive(true);
        mGemSkillElement.SetActive(false);
        // AddSkill does not reuse elements, so those of the last opening have to go first.
        UIManager.Instance.ClearNoActiveChildElment(mGemSkillGrid);
        if (bShowSkillBtn)
        {
            foreach (var skill in groups.Where(g => g.slotType == mCurSelectType).SelectMany(static g => g.Skills.AsEnumerable().Reverse()))
                ShowOffer(AddSkill(skill), skill, Group!);
        }
        else
        {
            // Of skills whose last entry has the same name only the first in sorted order stays,
            // so the sort decides which one is seen.
            foreach (var skill in groups.SelectMany(static g => g.Skills).Order(Comparer<SkillInfo>.Create(SortJewelSkill))
                .DistinctBy(static s => SkillTemplateSet.Instance.getSkillTemplate(s.Skills.Values.Last()).Name))
                ShowSkill(AddSkill(skill), skill);
        }
    }

    private UGUI_JewelSkillElement AddSkill(SkillInfo skill)
    {
        var element = UIManager.Instance.AddChildElementByTemplete(mGemSkillElement, $"{skill.ID}").Get<UGUI_JewelSkillElement>()!;
        (element.mID, element.slotType) = (skill.ID, mCurSelectType);
        return element;
    }

    private static void ShowSkill(UGUI_JewelSkillElement element, SkillInfo skill)
    {
        // With an empty list of jewels, no index counts as missing, so the icons are not greyed.
        element.Show(skill.Skills.Values.Last(), skill.Jewels, []);
        element.mInlayObject.SetActive(false);
        element.mBtn.SetActive(false);
        element.mLimitText.Text = "";
    }

    private void ShowOffer(UGUI_JewelSkillElement element, SkillInfo skill, SlotGroup group)
    {
        var jewels = JewelSkills.BestFor(skill, group, ClientData.BagData.jewelsList);
        var isCarried = JewelSkills.Carries(group, skill);
        // True when the best set holds a jewel that is in none of the slots, so a skill already
        // carried can be offered again.
        var isBetter = jewels.Exists(j => !group.Jewels.Exists(slot => slot.item == j));
        // Find gives 0 when no limit exceeds the hero's level, so 0 means that all slots are open.
        // Limits of 10, 20 and 30 at level 15 give 20, and the button hides behind "unlock at
        // Lv.20".
        var missing = group.CardLevelLimitations.Find(level => level > curSelectCard?.Level);
        element.Show(JewelSkills.SkillFor(skill, jewels), skill.Jewels, jewels);
        element.mInlayObject.SetActive(isCarried);
        element.mBtn.SetActive(missing == 0 && (!isCarried || isBetter));
        // A null stands for a kind of which the player has no jewel, and the set must be whole.
        element.mBtn.IsInteractable = !jewels.Contains(null);
        element.mLimitText.Text = missing == 0 ? "" : $"unlock at Lv.{missing}";
    }
}
