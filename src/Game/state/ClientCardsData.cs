namespace Game;

/// <summary>The player's heroes.</summary>
public sealed class ClientCardsData
{
    /// <summary>What is kept may be old: the next one who asks gets it anew.</summary>
    public void CardsDataChange()
    {
    }

    public void getCards(bool fromServer)
    {
    }
}
