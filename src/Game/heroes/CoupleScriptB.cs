/*
 * Passes calls from model B's clips on to the couple in their B form, except onOtherJumpIn, which
 * brings in A.
 */
namespace Game;

/// <inheritdoc/>
public sealed class CoupleScriptB : CoupleScript
{
    public void playCommonEffect(int nID) => mActorBase.playCommonEffectB(nID);

    public void playSkillEffects(int nID) => mActorBase.playSkillEffectsB(nID);

    public void onCastSkill() => mActorBase.onCastSkill(false);

    public void onOtherJumpIn() => mActorBase.onJumpInA();

    public void onCast10End() => mActorBase.onCast10EndB();
}
