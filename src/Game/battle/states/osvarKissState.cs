using ClientCore;
using Engine;

namespace Game;

/// <summary>Kisses, the third of which bursts.</summary>
public class osvarKissState : StateBase
{
    private const int Enough = 3;

    /// <summary>When each kiss ends, the oldest first.</summary>
    public List<float> mIncreaseDict { get; } = [];

    /// <param name="actor">The bearer.</param>
    /// <param name="skill">Its effect number is a fraction of the bearer's whole life; its effect damage counts the blows that a boss takes instead.</param>
    public void setState(ActorBase caster, ActorBase actor, Skill skill, SceneObject? hitEffect)
    {
        if (!Admits(StateKind.Debuff))
            return;
        mIncreaseDict.Add(Now + skill.EffectTime);
        Begin(StateKind.Debuff, skill.EffectTime, skill.ID, true);
        var bursts = mIncreaseDict.Count >= Enough;
        if (bursts)
            mIncreaseDict.RemoveRange(0, 2);
        ShowKisses();
        if (!bursts)
            return;
        var icon = SkillTemplateSet.Instance.getSkillTemplate(skill.ID).IconUrl;
        Actor!.removeDebuffByKey(icon, 0);
        Actor.removeDebuffByKey(icon, 0);
        Actor.playOtherHitEffect("osvarKissHit", hitEffect);
        var damage = Actor.mIsBoss
            ? skill.EffectDamage * SkillManager.Instance.getDamage(caster, Actor.Info)
            : skill.EffectNumber * Actor.Info.MaxLife;
        Actor.onHit(caster, skill.ID, true, (int)damage, false, false, 1, true);
    }

    protected override void OnStateStep()
    {
        var before = mIncreaseDict.Count;
        for (var i = before - 1; i >= 0; i--)
        {
            if (mIncreaseDict[i] < Now)
                mIncreaseDict.RemoveAt(i);
        }

        if (mIncreaseDict.Count == 0)
            onStateEnd();
        else if (mIncreaseDict.Count < before)
            ShowKisses();
    }

    /// <summary>One heart for each.</summary>
    private void ShowKisses()
    {
        HideEffects();
        for (var i = 0; i < mIncreaseDict.Count; i++)
            ShowEffect("osvarKissMark", GameManager.Instance.getEffect("kiss_mark"), (0.6f * Actor!.ActorHeight) + (0.4f * i));
    }
}
