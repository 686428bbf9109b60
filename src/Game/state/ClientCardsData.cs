using ClientCore;

namespace Game;

/// <summary>The player's heroes.</summary>
public sealed class ClientCardsData
{
    public List<Card> Cards { get; } = [];

    public Card? GetCardByIndex(int cardIndex) => Cards.Find(c => c.Index == cardIndex);

    /// <summary>What is kept may be old: the next one who asks gets it anew.</summary>
    public void CardsDataChange()
    {
    }

    public void getCards(bool fromServer)
    {
    }
}
