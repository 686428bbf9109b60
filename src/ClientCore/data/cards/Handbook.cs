namespace ClientCore;

/// <summary>The heroes and items that can be collected.</summary>
public sealed partial class Handbook : IRecord
{
    public List<CardInfo> Cards = [];
    public List<ItemInfo> Items = [];

    public void Sync(Wire w)
    {
        var cards = w.Count32(Cards);
        var items = w.Count32(Items);
        w.List(Cards, cards);
        w.List(Items, items);
    }
}
