namespace World;

/// <summary>What a player has done in the present rounds of the fair's games.</summary>
public sealed class FairLife
{
    public FairRound Wheel = new();
    public SlotRound Slots = new();
    public FairRound Hunt = new();
    public CardRound Cards = new();
}
