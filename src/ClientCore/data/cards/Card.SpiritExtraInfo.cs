namespace ClientCore;

public partial class Card
{
    /// <summary>What a spirit level adds.</summary>
    public sealed class SpiritExtraInfo : LevelBonus;
}
