/*
 * Builds exhibits of the bag window with different amounts of items, some with one item chosen and
 * a page opened on it. Both forms of Bag end in Open, which sets the player, fills the bag from
 * the tables and opens the window. When the window is loaded, the callback chooses the item and
 * plays the clicks or answers of the exhibit.
 */
using ClientCore;
using Engine;
using static ClientCore.Item.Type;

namespace Game;

/// <summary>The bag with more and with less in it.</summary>
public sealed class ItemExhibits : IExhibits
{
    /// <summary>
    /// The order matters, since Open takes rows from the front: a small bag holds only the first of
    /// these types.
    /// </summary>
    private static readonly Item.Type[] listed = [T_Experience, T_Lottery, T_LotteryKey, T_Gift, T_SelectionGift, T_MonthCard, T_Material, T_Halidom];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Bag("", 60),
        Bag(" small", 4),
        Bag(" empty", 0),
        Bag(" sell", static bag => bag.setEnsureSellPage(), T_Material, 30001),
        Bag(" treasures", static bag => bag.mAutoSell.Show(), T_Material, 600101),
        Bag(" choice", static bag => bag.onGetSelectionGiftInfo(1, Rewards("8,0,1001003,1;8,1,2001003,1;8,2,3001003,1;8,3,4001003,1;1,300;8,12,2,3")), T_SelectionGift, 1),
        Bag(" recipe", static bag => bag.OnGetItemCombineInfo(Recipe()), T_Material, 10010050),
        Bag(" chest", static bag => bag.onClickUseItem(1), T_Lottery, 2001004),
        Bag(" prize", static bag =>
        {
            // The same step as in the chest exhibit; the rewards are handed over only after it.
            bag.onClickUseItem(1);
            bag.onNotifyLotteryRewards(Rewards("1,60"), Rewards("0,12000;8,6,1001003,4;8,5,30004,3;8,5,10010030,5;8,5,20010030,5;0,12000"));
        }, T_Lottery, 2001004),
    ];

    private static Exhibit Bag(string name, int most) => LiveWindow.Exhibit($"BagUI{name}", () => LiveWindow.WithTables(() => Open(most, static _ => { })));

    /// <summary>A full bag with one item chosen.</summary>
    private static Exhibit Bag(string name, Action<UGUI_BagUI> then, Item.Type type, int id) => LiveWindow.Exhibit($"BagUI{name}", () => LiveWindow.WithTables(() => Open(60, bag =>
    {
        // The item has to be among the first 60 rows that Open puts into the bag, or there is
        // nothing to choose.
        bag.displayItemInfo(ClientData.BagData.GetItemInBag(type, id)!);
        then(bag);
    })));

    private static void Open(int most, Action<UGUI_BagUI> then)
    {
        Global.player = new Player { Level = 30, Gold = 123456, Gems = 2345 };
        var bag = ClientData.BagData.GetAllItems();
        // The amounts vary from 3 to 99 without chance: item 0 gets 3, and item 10 gets 3 + 100 %
        // 97 = 6.
        bag.AddRange(listed.SelectMany(static t => ItemTemplateSet.Instance.Items[t].Values).Take(most)
            .Select(static (row, i) => new Item(row.ItemType, row.ID, 3 + i * i % 97, i, 0, 0, 0, 0, row is { ItemType: T_Material, ID: > 10000000 } ? 10 : -1, true)));
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync("BagUI", (_, window) =>
        {
            var shown = (UGUI_BagUI)window;
            // Closed before the callback runs, because the treasures exhibit shows this very page
            // again.
            shown.mAutoSell.clickClosePage();
            then(shown);
        });
    }

    private static List<Reward> Rewards(string text) => [.. Reward.ParseList(text)];

    /// <summary>
    /// Needs 10 of the chosen material and has 4, while the weapon it also needs is there.
    /// </summary>
    private static ItemCombine.Info Recipe() => new()
    {
        DstItemType = T_MainWeapon,
        DstItemID = 1001005,
        Materials = [new() { ItemType = T_Material, ItemID = 10010050, ItemNum = 10, ItemNumOwned = 4 }, new() { ItemType = T_MainWeapon, ItemID = 1001004, ItemNum = 1, ItemNumOwned = 1 }],
    };
}
