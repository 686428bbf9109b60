using ClientCore;

namespace Game;

/// <summary>A hero whom the player has not got yet, as the collection knows them.</summary>
public sealed class HandBookHero
{
    public required CardTemplate tmpTemplate;
    public required Handbook.CardInfo cardinfo;

    public static HandBookHero Of(Handbook.CardInfo entry) =>
        new() { tmpTemplate = CardTemplateSet.Instance.getCardTemplate(entry.CardID), cardinfo = entry };

    /// <summary>All shards are there: the hero can be called.</summary>
    public bool IsReady => cardinfo.ItemNumOwned >= cardinfo.ItemNum;
}
