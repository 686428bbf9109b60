namespace ClientCore;

public static partial class EquipSystem
{
    /// <summary>What a refining level adds.</summary>
    public sealed class RefiningExtraInfo : LevelBonus;
}
