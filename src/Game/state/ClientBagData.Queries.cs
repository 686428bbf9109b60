/*
 * Answers questions about the bag from the lists that Add and Remove keep, without asking the
 * server. Most go by type and ID: First gives the first stack that fits, or null, and Sum adds up
 * the numbers of all that fit, or gives 0. A method that looks in the list of one kind finds
 * nothing for a type which that list does not hold.
 */
using ClientCore;
using static ClientCore.Item.Type;

namespace Game;

public sealed partial class ClientBagData
{
    public Item? GetItemInBag(Item.Type itemType, int itemID) => First(mItems, itemType, itemID);

    /// <summary>
    /// The index tells one stack from another, where type and ID may fit several; the server's
    /// notices name stacks by it.
    /// </summary>
    public Item? GetItemInBagByIndex(int itemIndex) => mItems.Find(i => i.Index == itemIndex);

    public bool IsEquipInBag(Item.Type itemType, int itemID) => GetEquipInBag(itemType, itemID) is not null;

    /// <summary>
    /// Searches artifacts too, since they stand in mEquipList beside weapons and armour.
    /// </summary>
    public Item? GetEquipInBag(Item.Type itemType, int itemID) => First(mEquipList, itemType, itemID);

    public List<Item> GetEquipListInBag(Item.Type itemType, int itemID) => mEquipList.FindAll(i => Is(i, itemType, itemID));

    public Item? GetEquipInBagByIndex(Item.Type itemType, int itemID, int itemIndex) =>
        mEquipList.Find(i => Is(i, itemType, itemID) && i.Index == itemIndex);

    /// <summary>How many there are on which nobody has worked.</summary>
    public int GetEquipNoTrain(Item.Type itemType, int itemID) =>
        Sum(mEquipList.Where(static i => i.IsUntouched), itemType, itemID);

    public int GetEquipNumInBag(Item.Type itemType, int itemID) => Sum(mEquipList, itemType, itemID);

    public int GetHeroFragNumInBag(Item.Type itemType, int itemID) => Sum(mFragmentList, itemType, itemID);

    public int GetExperienceNumInBag(Item.Type itemType, int itemID) => Sum(mExperiences, itemType, itemID);

    public Item? GetMaterialInBag(Item.Type itemType, int itemID) => First(mMaterials, itemType, itemID);

    public int GetMaterialNumInBag(Item.Type itemType, int itemID) => Sum(mMaterials, itemType, itemID);

    /// <summary>How many of any item the player has in all stacks.</summary>
    public int GetStuffNumInBag(Item.Type itemType, int itemID) => Sum(mItems, itemType, itemID);

    /// <summary>Whole artifacts, without what they are made of.</summary>
    public List<Item> GetFinalHalidoms() => mItems.FindAll(static i => i.ItemType == T_Halidom && IsWholeHalidom(i.ID));

    /// <summary>
    /// Makes a new list at each call, so the caller may change it without touching the bag.
    /// </summary>
    public List<Item> GetEquipFragment() => mItems.FindAll(static i => IsEquipFragment(i.ItemType, i.ID));

    /// <summary>
    /// The empty list means that no jewel is taken yet, so the first that fits is given.
    /// </summary>
    public Item? getJewelByQualityAndRefine(int nQuality, int nRefineLevel) => getJewelByQualityAndRefineWhitoutList(nQuality, nRefineLevel, []);

    /// <param name="itemList">Jewels that are taken already.</param>
    public Item? getJewelByQualityAndRefineWhitoutList(int nQuality, int nRefineLevel, List<Item> itemList) =>
        mJewels.Find(i => i.Quality == nQuality && i.RefiningLevel == nRefineLevel && !itemList.Contains(i));

    private static bool Is(Item item, Item.Type itemType, int itemID) => item.ItemType == itemType && item.ID == itemID;

    private static Item? First(List<Item> items, Item.Type itemType, int itemID) => items.Find(i => Is(i, itemType, itemID));

    /// <summary>
    /// Adds up what the stacks hold instead of counting them: stacks of 5 and 3 give 8, not 2.
    /// </summary>
    private static int Sum(IEnumerable<Item> items, Item.Type itemType, int itemID) => items.Where(i => Is(i, itemType, itemID)).Sum(static i => i.Num);
}
