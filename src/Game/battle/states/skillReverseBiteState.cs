/*
 * Holds the caster, skill number, damage and stun time of a pending counterblow for as long as its
 * debuff lasts.
 */
namespace Game;

/// <summary>Turns the next skill against its caster.</summary>
public class skillReverseBiteState : StateBase
{
    private PlacedActor caster;

    public ActorBase? mCaster { get => caster.Actor; set => caster = new PlacedActor(value); }

    public int mSkillID { get; set; }

    public int mDamage { get; set; }

    public float mStunTime { get; set; }

    public void setState(ActorBase caster, int nSkillID, float fStateTime, int nDamage, float nStunTime)
    {
        // Checked before anything is stored, so a refused start leaves the values of an earlier
        // one untouched.
        if (!Admits(StateKind.Debuff) || !Reaches())
            return;
        (mCaster, mSkillID, mDamage, mStunTime) = (caster, nSkillID, nDamage, nStunTime);
        Begin(StateKind.Debuff, fStateTime, nSkillID);
    }
}
