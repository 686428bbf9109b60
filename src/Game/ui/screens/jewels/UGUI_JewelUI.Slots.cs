/*
 * Draws the chosen group of slots, its attributes and its skill, and reacts when the server tells
 * new slots or the bag changes. mCurSlotGroups holds the last answer, and Group picks the shown
 * one by mCurSelectType, so it is null until the answer comes. onGetCardJewelSlotInfo replaces the
 * groups, redraws through ShowJewels and then compares old with new to celebrate. Rows are drawn
 * by ShowSlots, for the main page and the bag page alike.
 */
using ClientCore;
using Engine;
using static ClientCore.JewelSystem;

namespace Game;

// The slots of the chosen hero, in three groups, and what the jewels in them give.
public partial class UGUI_JewelUI
{
    /// <summary>The tabs of the groups.</summary>
    public Toggle[] mTopBtnImgs = null!;

    /// <summary>Tell that a group has room for a jewel.</summary>
    public SceneObject[] mTopHint = null!;

    /// <summary>Copied for every slot.</summary>
    public SceneObject mMainGemElement = null!;
    public GridLayout mGemStatsGrid = null!;

    /// <summary>Copied for every attribute.</summary>
    public SceneObject mGemStatsElement = null!;

    /// <summary>Seen while the group has no jewels.</summary>
    public SceneObject mNoStats = null!;
    public Label mGemSkillStateText = null!;

    /// <summary>The skill, on the page of the bag.</summary>
    public Label mCurGemSkill = null!;

    private SlotType mCurSelectType;

    /// <summary>None until the server has told those of the hero.</summary>
    private List<SlotGroup>? mCurSlotGroups;

    private SlotGroup? Group => mCurSlotGroups?.Find(g => g.Type == mCurSelectType);

    public void onClickTab(Toggle tab)
    {
        // Ignores the change of a tab that goes off, so only the newly chosen one selects a group.
        if (tab.IsOn)
            onSelectSlotType(Array.IndexOf(mTopBtnImgs, tab));
    }

    public void onSelectSlotType(int nID)
    {
        mCurSelectType = (SlotType)nID;
        // The number of the slot type is the index into the tabs and the hints, so both arrays
        // must follow the order of SlotType.
        mTopBtnImgs[nID].SetSilently(true);
        ShowSlots(mMainGemElement);
        foreach (var group in mCurSlotGroups ?? [])
            mTopHint[(int)group.Type].SetActive(group.Type != mCurSelectType && HasRoom(group));
        updateGemAttri();
    }

    public void onClickMainGem(UGUI_JewelGemElement cell)
    {
        if (curSelectCard is not { } hero)
            return;
        // A filled slot opens growth, whatever its limit. An empty one with limit 20 only gives a
        // notice at level 19, and opens the bag at level 20.
        if (cell.Jewel is { } jewel)
            OpenGrowth(jewel);
        else if (hero.Level < cell.mLevelLimitation)
            Message.Instance.sendNotice($"Unlock at Lv.{cell.mLevelLimitation}");
        else
            openGemBagPage();
    }

    [Hears]
    public void onGetCardJewelSlotInfo(int cardID, List<SlotGroup> slotGroups)
    {
        if (cardID != curSelectCardID)
            return;
        // Group is looked up anew at each use, so the old one must be taken before the list is
        // replaced.
        var before = Group;
        mCurSlotGroups = slotGroups;
        ShowJewels();
        // On the first answer for a hero there is no old group; comparing the new one with itself
        // makes no slot shine.
        if (Group is { } group)
            Celebrate(before ?? group, group);
    }

    /// <summary>Lets shine what has come into the slots, and tells what it gives.</summary>
    private void Celebrate(SlotGroup before, SlotGroup now)
    {
        IEnumerable<string> power = powerChange == 0 ? [] : [powerChange > 0 ? $"Vemt: +{powerChange:N0}" : $"<color=#FF9A80>Vemt: {powerChange:N0}</color>"];
        // Set back once it is read, so the next refresh does not tell the same change again.
        powerChange = 0;
        Gains.Tell([.. Gains.Of(before.Attributes, now.Attributes), .. power]);
        // Jewels are matched by Index over the whole group, so one that only moved to another slot
        // does not count as new.
        var filled = now.Jewels.Where(slot => slot.item is { } jewel && !before.Jewels.Exists(old => old.item?.Index == jewel.Index)).ToList();
        if (filled.Count == 0)
            return;
        AudioManager.Instance.playEquipAudio();
        foreach (var row in (ReadOnlySpan<SceneObject>)[mMainGemElement.Parent!, mCurGemElement.Parent!])
        {
            // A row may lack the cell, as the bag's row is filled only when that page is opened or
            // refreshed; it is then skipped.
            foreach (var slot in filled)
                row.Child($"{slot.SlotIndex}")?.Get<JewelCell>()?.Shine();
        }
    }

    [Hears(nameof(ClientData.BagData.OnBagDataChanged))]
    private void ShowJewels()
    {
        onSelectSlotType((int)mCurSelectType);
        if (!mGemBagPage.IsSwitchedOn)
            return;
        updateCurDragSlot();
        // Keeps the current page, which updateGemBag lowers if the bag now has fewer.
        updateGemBag(curBagPage);
    }

    private IEnumerable<Card.EquipInfo> FreeSlots => Group is { } group ? FreeSlotsOf(group) : [];

    private bool HasRoom(SlotGroup group) => ClientData.BagData.jewelsList.Count > 0 && FreeSlotsOf(group).Any();

    /// <summary>
    /// Zip pairs each slot with the level at the same place, so both lists must share one order.
    /// Without a hero the comparison is false and no slot is free.
    /// </summary>
    private IEnumerable<Card.EquipInfo> FreeSlotsOf(SlotGroup group) =>
        group.Jewels.Zip(group.CardLevelLimitations).Where(slot => slot.First.item is null && curSelectCard?.Level >= slot.Second).Select(static slot => slot.First);

    /// <summary>Fills the row of slots with those of the shown group.</summary>
    private void ShowSlots(SceneObject template)
    {
        UIManager.Instance.DisableAllChildElement(template.Parent!);
        // Each cell is named after its SlotIndex, and Celebrate finds it again by that name.
        foreach (var (slot, level) in (Group?.Jewels ?? []).Zip(Group?.CardLevelLimitations ?? []))
            UIManager.Instance.AddChildElementByTemplete(template, $"{slot.SlotIndex}", reuse: true).Get<JewelCell>()!.ShowSlot(slot, level, curSelectCard?.Level ?? 0);
    }

    private void updateGemAttri()
    {
        UIManager.Instance.DisableAllChildElement(mGemStatsElement.Parent!);
        foreach (var (i, line) in LinesOf(Group?.Attributes ?? []).Index())
            UIManager.Instance.AddChildElementByTemplete(mGemStatsElement, $"{i}", reuse: true).Get<Label>()!.Text = line;
        // Before the slots are told the count is null, not 0, so the note stays hidden.
        mNoStats.SetActive(Group?.Attributes.Count == 0);
        (mGemSkillStateText.Text, mCurGemSkill.Text) = ("Gem Skill: Inactive Gem Skill", "Inactive Gem Skill");
        // An ID of -1 means no skill, and the inactive texts set above then stay.
        if (Group is not { SkillID: not -1 } group)
            return;
        var skill = SkillTemplateSet.Instance.getSkillTemplate(group.SkillID);
        mCurGemSkill.Text = $"Current Gem Skill: {skill.Name}";
        // A skill that does not act is greyed here, though the bag page still names it as current.
        mGemSkillStateText.Text = JewelSkills.Acts(group, mCurSlotGroups!)
            ? $"Gem Skill: {skill.Name}\n{skill.Description}"
            : $"Gem Skill <color=#787878>{skill.Name} (Repetition)\n{skill.Description}</color>";
    }
}
