using Engine;

namespace Game;

/// <summary>Marks a unit that an illusion cursed.</summary>
public class OnIllusoryCurseState : StateBase
{
    private int mSkillid;

    /// <summary>For whoever reads it.</summary>
    public float mUpDamagePer { get; private set; }

    public void setState(int skillid, float fTime, SceneObject? effectObj, float upPer)
    {
        if (!Admits(StateKind.Buff))
            return;
        (mSkillid, mUpDamagePer) = (skillid, upPer);
        Begin(StateKind.Debuff, fTime, skillid);
        SetEffect(fTime, effectObj);
    }

    /// <summary>Shows an effect in place of the one that is shown.</summary>
    /// <param name="fTime">Without effect: it lasts as long as the curse.</param>
    public void SetEffect(float fTime, SceneObject? effectObj)
    {
        if (!mbStart)
            return;
        HideEffects();
        ShowEffect("IllusoryCurse_skillEffect", effectObj, Actor!.ActorHeight / 2 + 0.3f);
    }

    public void refreshTime(float fTime)
    {
        mStateTime = Now + fTime;
        ShowIcon(StateKind.Debuff, fTime, mSkillid);
    }

    public override void subBuffByPercent(float percent)
    {
        Shorten(percent);
        ShowIcon(StateKind.Debuff, mStateTime - Now, mSkillid);
    }
}
