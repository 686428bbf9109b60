namespace ClientCore;

public static partial class HalidomSystem
{
    /// <summary>What a refining level adds.</summary>
    public sealed class RefiningExtraInfo : LevelBonus;
}
