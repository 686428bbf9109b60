namespace Game;

/// <summary>A wall with a moustache: whoever misses him makes all his friends stronger.</summary>
public sealed class StennickBrothersElder : StalwartKit
{
    public StennickBrothersElder()
    {
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3;
    }
}
