namespace Game;

public static partial class Global
{
    /// <summary>A rune and what it does.</summary>
    public record struct DungeonRuneData(RuneType runeType, float effectNumber, float effectTime);
}
