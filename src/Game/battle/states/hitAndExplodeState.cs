using ClientCore;

namespace Game;

/// <summary>Explodes at the next hit.</summary>
public class hitAndExplodeState : StateBase
{
    public ActorBase? mCaster;
    public Skill? mSkill;
    public bool mIsHited;
}
