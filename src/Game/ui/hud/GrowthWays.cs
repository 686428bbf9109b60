using Engine;

namespace Game;

/// <summary>Where heroes grow, for those who have lost: the ways that are open to them.</summary>
public sealed class GrowthWays : Component
{
    public SceneObject mSkills = null!;

    protected override void OnEnable() => mSkills.SetActive(FeatureGate.Skills.IsOpen);
}
