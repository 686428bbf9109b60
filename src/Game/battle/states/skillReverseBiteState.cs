namespace Game;

/// <summary>Turns the next skill against its caster.</summary>
public class skillReverseBiteState : StateBase
{
    public ActorBase? mCaster;
    public int mSkillID;
    public int mDamage;
    public float mStunTime;
}
