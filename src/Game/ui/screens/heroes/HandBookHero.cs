using ClientCore;

namespace Game;

/// <summary>A hero whom the player has not got yet, as the collection knows them.</summary>
public sealed class HandBookHero
{
    public CardTemplate? tmpTemplate;
    public Handbook.CardInfo? cardinfo;
}
