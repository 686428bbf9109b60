using ClientCore;

namespace Game;

/// <summary>Where an item is to be had.</summary>
public sealed partial class UGUI_ItemMaterialUI : UGUI_UIBase
{
    private const int RefinePage = 1;
    private const int StarPage = 2;

    /// <summary>The windows that the player leaves behind with this one.</summary>
    private static readonly string[] left =
    [
        "EquipRecycleUI", "MasterUI", "FormationFightUI", "ItemBagUI", "ItemDetailUI", "AchievementUI", "CardDrawUI", "FormationMainUI",
        "HeroListingUI", "HeroEquipsUI", "HeroArtifactUI", "HeroHalidomUI", "FriendUI",
    ];

    public SourceList mSources = null!;

    private (Item.Type Type, int ID) asked;

    public override void OpenWindow()
    {
        base.OpenWindow();
        UGUI_HeroUIBase.heroUIName = Object.Name;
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

    /// <summary>Closes the window and leads back to where its opener wanted.</summary>
    public void clickExit()
    {
        var next = WayBack();
        if (next is not null)
        {
            foreach (var window in left)
                UIManager.Instance.CloseUI(window);
        }

        CloseSelf();
        if (next is not null)
            UIManager.Instance.OpenUIAsync(next);
        if (getCardRefineID != -1)
            GameUpdate.Instance.Client?.getCardRefiningInfo(getCardRefineID);
    }

    /// <summary>The window to open, or none where the one below is still there.</summary>
    private static string? WayBack()
    {
        if (!needOpenOther)
            return isBagToThis ? "BagUI" : isSpecialEquipToThis ? "SpecialBagUI" : null;
        if (HeroDetailIndex != -1)
        {
            UGUI_HeroDetailInfoUI.defaultIndexSubSelect = HeroDetailIndex;
            return "HeroDetailInfoUI";
        }

        if (UGUI_ItemDetailUI.mCurrentEquipInfo is null)
            return "FormationMainUI";
        if (needSetItemDetailIndextToUpstar || needSetItemDetailIndextToRefine)
            UGUI_ItemDetailUI.defaultSubIndex = needSetItemDetailIndextToUpstar ? StarPage : RefinePage;
        return "ItemDetailUI";
    }
}
