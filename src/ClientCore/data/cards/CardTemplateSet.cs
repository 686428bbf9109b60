namespace ClientCore;

/// <summary>The hero table.</summary>
public sealed class CardTemplateSet() : TableMap<CardTemplateSet, int, CardTemplate>(
    (table, row) => new CardTemplate(table, row), card => card.ID, streaming: true)
{
    private static readonly CardTemplate mNull = new();

    public IReadOnlyDictionary<int, CardTemplate> Cards => Map;

    /// <summary>The hero's row, or an empty one with the id -1.</summary>
    public CardTemplate getCardTemplate(int cardID) => Find(cardID) ?? mNull;
}
