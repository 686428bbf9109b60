/*
 * Builds the gallery entries for the recycle window, one for each page or state worth seeing. List
 * names them, and Page does the work: it fills the bag with shards, opens the window on a page
 * index and hands the opened window to a callback that brings it into the wanted state.
 */
using ClientCore;

namespace Game;

/// <summary>The window in which things are taken apart or begin anew.</summary>
public sealed class RecycleExhibits : IExhibits
{
    /// <summary>
    /// Fixed rewards for the preview entry, which therefore needs no answer from a request; its
    /// confirm callback does nothing.
    /// </summary>
    private static readonly List<Reward> back =
    [
        new NReward(AttributeType.AT_Gold, 84000), new IReward(AttributeType.AT_Item, Item.Type.T_Material, 30014, 12),
        new IReward(AttributeType.AT_Item, Item.Type.T_Material, 30015, 26), new IReward(AttributeType.AT_Item, Item.Type.T_MainWeapon, 1001003, 2),
    ];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Page("", 0, static window =>
        {
            // The cast requires the first entry of typePanels to be the page that splits
            // equipment.
            window.mFragRecyclePreviewPage.SetActive(false);
            ((UGUI_EquipResolve)window.typePanels[0]).ClickResolveAutoAddition();
        }),
        Page(" choice", 0, static window => window.equipSelectPanel.Show("Equipment Selection", ClientData.BagData.equipList, [], static _ => { })),
        Page(" preview", 0, static window => window.mFragRecyclePreviewPage.Show("Equipment Reset", "Reset the equipment to obtain the following items.", back, static () => { })),
        Page(" gear", 1, static _ => { }),
        Page(" shards", 3, static _ => { }),
        Page(" hero", 4, static window => window.SetHero(ClientData.CardsData.Cards[0].ID)),
    ];

    private static Exhibit Page(string name, int page, Action<UGUI_EquipRecycleUI> show) => LiveWindow.Exhibit($"EquipRecycleUI{name}", () => EquipmentExhibits.Begin(60, () =>
    {
        // The shards go into the bag before the window opens, because the shard page reads the bag
        // when it is shown.
        foreach (var shard in ItemTemplateSet.Instance.Items[Item.Type.T_Fragment].Values.Take(14))
            ClientData.BagData.fragmentList.Add(new Item(shard.ItemType, shard.ID, 35, -shard.ID, 0, 0, 0, 0, -1, false) { NumOwned = 35 });
        UIManager.Instance.Open(new UGUI_EquipRecycleUI.Arguments { currentOperationIndex = page }, (_, window) => show((UGUI_EquipRecycleUI)window));
    }));
}
