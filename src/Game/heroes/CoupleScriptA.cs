/*
 * Passes calls from model A's clips on to the couple in their A form, except onOtherJumpIn, which
 * brings in B.
 */
namespace Game;

/// <inheritdoc/>
public sealed class CoupleScriptA : CoupleScript
{
    public void playCommonEffect(int nID) => mActorBase.playCommonEffectA(nID);

    public void playSkillEffects(int nID) => mActorBase.playSkillEffectsA(nID);

    public void onCastSkill() => mActorBase.onCastSkill(true);

    public void onOtherJumpIn() => mActorBase.onJumpInB();

    public void onCast10End() => mActorBase.onCast10EndA();
}
