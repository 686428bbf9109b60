using Engine;

namespace Game;

/// <summary>Marks on the ground, each made when first shown and used for the whole battle.</summary>
public sealed class SkillMarks
{
    public SceneObject? mDirectionEffect { get; set; }

    public SceneObject? mHalfRangeEffect { get; set; }

    public SceneObject? mRangeEffect { get; set; }

    public SceneObject? mRangeBossEffect { get; set; }
}
