namespace ClientCore;

/// <summary>A bonus that grows with the heroes of a group that the player has.</summary>
public sealed class CardRelation : IRecord
{
    public int Quality;
    public MagicAttribute AttrType;
    public int AttrValue;

    /// <summary>The bonus once every hero is there.</summary>
    public int AttrMaxValue;
    public string Name = "";

    /// <summary>The heroes by id, and whether each is there.</summary>
    public OrderedDictionary<int, bool> Cards = [];

    public void Sync(Wire w)
    {
        w.Int32(ref Quality);
        w.Enum32(ref AttrType);
        w.Int32(ref AttrValue);
        w.Int32(ref AttrMaxValue);
        var cards = w.Count8(Cards);
        w.Text32(ref Name);
        w.Pairs(Cards, cards, static (w, ref id) => w.Int32(ref id), static (w, ref active) => w.Bool(ref active));
    }
}
