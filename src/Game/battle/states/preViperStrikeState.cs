/*
 * Runs a timed debuff with an effect and keeps its caster, whom Undo calls back with the bearer's
 * object, if that caster can still be found.
 */
using Engine;

namespace Game;

/// <summary>Tells its caster when it ends.</summary>
public class preViperStrikeState : StateBase
{
    private PlacedActor mCaster;

    /// <param name="fPosition">How high the effect hangs.</param>
    public void SetState(ActorBase caster, float fTime, float fPosition, SceneObject? effect, string szPath)
    {
        if (!IsDecidedHere())
            return;
        mCaster = new PlacedActor(caster);
        IsDebuffState = true;
        Begin(StateKind.Debuff, fTime);
        ShowEffect(szPath, effect, fPosition, fTime);
    }

    /// <summary>
    /// Counts from now and replaces what was left: with 5 seconds to go, ResetTime(2) leaves 2.
    /// </summary>
    public void ResetTime(float extendTime) => mStateTime = Now + extendTime;

    protected override void Undo() => mCaster.Actor?.ExtaSkillDamageTimeCallBack(Object);
}
