/*
 * Asks where an item can be had and shows the places in mSources. showSource remembers the item
 * and sends the request; onAtlasLoot shows the answer if it still fits, with a notice picked by
 * NoticeFor.
 */
using ClientCore;
using Engine;
using static Game.UGUI_HeroFragmentSourceGridInfo;

namespace Game;

/// <summary>The page that tells where something for the shown hero is to be had.</summary>
public sealed partial class UGUI_HeroSource : Component
{
    public SourceList mSources = null!;

    private readonly Scope whileShown = new();
    private (Item.Type Type, int ID) asked;

    public void showSource(Item.Type itemType, int itemID)
    {
        asked = (itemType, itemID);
        GameUpdate.Instance.Client?.atlasLoot(itemType, itemID);
    }

    [Hears]
    public void onAtlasLoot(Item.AtlasLoot loot)
    {
        // After two quick requests the answer to the first one no longer matches and is dropped.
        if (asked != (loot.ItemType, loot.ItemID))
            return;
        mSources.SetActive(true);
        mSources.Show(loot, NoticeFor(loot));
    }

    protected override void OnEnable()
    {
        mSources.SetActive(false);
        Listen(whileShown);
    }

    protected override void OnDisable() => whileShown.Dispose();

    /// <summary>
    /// Only fragments get a notice. An owned hero at the maximum comes before the question whether
    /// any place exists, so Max wins over Card.
    /// </summary>
    private static SpecialType NoticeFor(Item.AtlasLoot loot)
    {
        if (loot.ItemType != Item.Type.T_Fragment)
            return SpecialType.None;
        if (UGUI_HeroDetailInfoUI.mIsHaveCard && UGUI_HeroFragmentSource.mInfo is { IsMax: true })
            return SpecialType.Max;
        return loot.LootDungeons.Count > 0 || SourceList.PlacesOf(loot).Any() ? SpecialType.None : SpecialType.Card;
    }
}
