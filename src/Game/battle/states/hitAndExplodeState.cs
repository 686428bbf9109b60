/*
 * Remembers the caster, the skill and whether a hit has come while a debuff runs for the skill's
 * EffectTime.
 */
using ClientCore;

namespace Game;

/// <summary>Explodes at the next hit.</summary>
public class hitAndExplodeState : StateBase
{
    private PlacedActor caster;

    public ActorBase? mCaster { get => caster.Actor; set => caster = new PlacedActor(value); }

    public Skill? mSkill { get; set; }

    public bool mIsHited { get; set; }

    public void setState(ActorBase caster, Skill skill)
    {
        // A refused start returns before the assignment, so the values of an earlier one stay.
        if (!Admits(StateKind.Debuff) || !Reaches())
            return;
        (mCaster, mSkill, mIsHited) = (caster, skill, false);
        Begin(StateKind.Debuff, skill.EffectTime);
    }
}
