namespace Game;

public partial class ActorBase
{
    /// <summary>How the reach of a skill is shown.</summary>
    public enum ShowSkillEffectType
    {
        SSET_Direction = 0,
        SSET_SelfHalfRange = 1,
        SSET_SelfRange = 2,
        SSET_OtherRange = 3,
    }
}
