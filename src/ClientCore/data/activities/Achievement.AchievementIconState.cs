namespace ClientCore;

public partial class Achievement
{
    /// <summary>What an icon says about the achievements behind it.</summary>
    public readonly record struct AchievementIconState(bool none, bool beingCompleted, bool beingUncompleted);
}
