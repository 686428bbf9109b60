using ClientCore;

namespace Game;

/// <summary>
/// What the player owns, in the bag or on a hero. A thing is known by its index: whenever the server tells of it anew,
/// another record takes the place of the old one.
/// </summary>
public static class OwnedItems
{
    public static Item? Find(int index) =>
        ClientData.BagData.GetItemInBagByIndex(index) ?? WearerOf(index)?.Equipments.Values.First(e => e.item?.Index == index).item;

    /// <summary>The hero who wears a thing; none for what lies in the bag.</summary>
    public static Card? WearerOf(int index) => ClientData.CardsData.Cards.Find(c => c.Equipments.Values.Any(e => e.item?.Index == index));

    /// <summary>Things of a kind on which nobody has worked, without the one that they are wanted for.</summary>
    public static int SparesOf(ItemTemplate kind, int wantedFor) => ClientData.BagData.GetEquipListInBag(kind.ItemType, kind.ID)
        .Where(i => i.Index != wantedFor && i.IsUntouched).Sum(static i => i.Num);
}
