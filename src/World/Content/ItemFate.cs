using ClientCore;

namespace World;

/// <summary>A bonus for all heroes of a role who wear this piece or a better one of its kind.</summary>
public sealed class ItemFate
{
    public string Name = "";
    public Card.SubType For;
    public List<Reward> Piece = [];

    /// <summary>In ten thousandths.</summary>
    public OrderedDictionary<MagicAttribute, int> Attributes = [];

    public ItemTemplate Item => Piece[0] is IReward piece
        ? ItemTemplateSet.Instance.getItemTemplate(piece.ItemType, piece.ItemID)
        : throw new WorldException($"The fate {Name} names no item.");

    public bool IsWornBy(Card hero) =>
        hero.Equipments.Values.Any(slot => slot.item is { } worn && worn.ItemType == Item.ItemType && worn.Quality >= Item.Quality);
}
