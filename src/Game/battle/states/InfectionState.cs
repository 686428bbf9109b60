using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Hurts once a second, the harder the higher its level, and shortens the unit's other states.</summary>
public class InfectionState : StateBase
{
    private PlacedActor mCaster;
    private Skill mSkill = new();
    private SceneObject? effectObj;
    private float mTime;
    private int mLevel = 1;
    private int mMaxLevel;
    private int mDamageValue;
    private int mSkillid;

    /// <param name="skillid">Its icon shows among the caster's.</param>
    /// <param name="skill">Its effect number is the part, per 10,000, that other states lose of their time.</param>
    /// <param name="effect">The level stands in the text of its first child.</param>
    public void SetState(ActorBase caster, int skillid, float fTime, int maxLevel, Skill skill, SceneObject? effect)
    {
        if (Actor is null || !IsDecidedHere())
            return;
        (mCaster, mSkillid, mTime, mMaxLevel, mSkill) = (new PlacedActor(caster), skillid, fTime, maxLevel, skill);
        mDamageValue = SkillManager.Instance.getSkillDamage(caster, skill, Actor.Info);
        effectObj = ShowEffectOnce("passiveEffect_ursa", effect, Actor.ActorHeight + 0.5f);
        SetLevelEffectText(1);
        Renew();
        Run(DoDamage());
    }

    public void refreshLevel()
    {
        if (mLevel >= mMaxLevel)
            return;
        SetLevelEffectText(++mLevel);
        Renew();
    }

    public void SetLevelEffectText(int level)
    {
        if (effectObj?.Children.FirstOrDefault()?.Get<Label>() is { } text)
            text.Text = level.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Takes that part, per 10,000, of the time that each state of the unit has left.</summary>
    public void SubBuffTime(float percent)
    {
        foreach (var state in Object.GetAll<StateBase>())
            state.subBuffByPercent(percent);
    }

    protected override void OnStateStep()
    {
        if (Now > mStateTime)
            Hurt();
        if (Now > mStateTime || !Actor!.mIsAlive)
            onStateEnd();
    }

    private void Renew()
    {
        Begin(StateKind.Debuff, mTime);
        mCaster.Actor?.addBuffToList(mSkillid, mTime, false, true);
        SubBuffTime(mSkill.EffectNumber);
    }

    /// <summary>The last wound comes with the end of the state.</summary>
    private IEnumerator<Wait?> DoDamage()
    {
        yield return Wait.Seconds(1);
        while (mStateTime - Now > Rounding)
        {
            Hurt();
            yield return Wait.Seconds(1);
        }
    }

    private void Hurt()
    {
        if (mDamageValue > 1)
            Actor!.onHit(mCaster.Actor, mSkill.ID, true, mLevel * mDamageValue, false, false, 1, true);
    }
}
