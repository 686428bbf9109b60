namespace Game;

/// <summary>One running state behind an icon of the battle screen.</summary>
/// <param name="mBuffEndTime">In game time.</param>
/// <param name="mLevel">0 for a state without levels.</param>
/// <param name="showCD">The icon shows the time that is left.</param>
public readonly record struct BuffInUIStruct(float mBuffTime, float mBuffEndTime, float mLevel, bool showCD, int mSkillID);
