/*
 * Asks where an item or a special piece of equipment can be had and shows the answer if its type
 * and ID match the question. On closing it can ask for a hero's refining info again.
 */
using ClientCore;

namespace Game;

/// <summary>Where an item is to be had.</summary>
public sealed partial class UGUI_ItemMaterialUI : UGUI_UIBase
{
    public SourceList mSources = null!;

    private (Item.Type Type, int ID) asked;

    public override void OpenWindow()
    {
        base.OpenWindow();
        // Hidden until the answer comes, so that sources of an earlier item aren't seen.
        mSources.SetActive(false);
        if (GameUpdate.Instance.Client is not { } client)
            return;
        asked = mCurrentItem is { } item ? SourceList.Wanted(item) : (C2S_AtlasLoot.SpecialEquipment, mCurrentSpecialEquipID);
        client.atlasLoot(asked.Type, asked.ID);
    }

    [Hears]
    public void onAtlasLoot(Item.AtlasLoot loot)
    {
        if (asked != (loot.ItemType, loot.ItemID))
            return;
        mSources.SetActive(true);
        mSources.Show(loot);
    }

    public void clickExit()
    {
        CloseSelf();
        if (getCardRefineID != -1)
            GameUpdate.Instance.Client?.getCardRefiningInfo(getCardRefineID);
    }
}
