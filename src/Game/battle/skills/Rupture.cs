using ClientCore;
using Engine;

namespace Game;

/// <summary>Lets its bearer bleed. When the bearer dies of it or of anything else, it leaps to the nearest enemy.</summary>
public class Rupture : SkillBase
{
    private PlacedActor mCaster;
    private ActorType mType;
    private Skill mSkill = new();
    private int mSkillCount;
    private float mSkillTime;
    private SceneObject? mEffect;
    private string mSzPath = "";

    /// <param name="effect">Shown on the bearer.</param>
    /// <param name="szPath">The pool that the effect goes back to.</param>
    /// <param name="nSkillCount">The casts that the caster had made.</param>
    public void setSkill(ActorBase caster, ActorType actorType, Skill skill, SceneObject? effect, string szPath, int nSkillCount)
    {
        if (mEffect != effect)
            GameManager.Instance.recycleActorEffect(mSzPath, mEffect);
        (mEffect, mSzPath) = (effect, szPath);
        effect.OrNone()?.HangBelow(Object);
        resetSkill(caster, actorType, skill, nSkillCount);
    }

    /// <summary>Lets it last anew.</summary>
    public void resetSkill(ActorBase caster, ActorType actorType, Skill skill, int nSkillCount)
    {
        (mCaster, mType, mSkill, mSkillCount) = (new PlacedActor(caster), actorType, skill, nSkillCount);
        mSkillTime = Now + skill.EffectTime;
        mbStart = true;
        this.GetOrAdd<dotState>().setEffect(caster, skill, false);
    }

    public void onActorDeath()
    {
        if (Global.isPvPBattle || !mbStart || Battle.Root is not { } root)
            return;
        mbStart = false;
        if (mCaster.Actor is { } caster)
        {
            new SceneObject("RuptureSetNextObj", root) { Position = Object.Position }
                .Add<RuptureSetNext>().SetNext(caster, mSkill, mSkillCount, 0.6f, mType, mEffect);
        }

        // The leap copies it, so it must outlast the wait.
        mEffect.OrNone()?.SetParent(root);
        GameManager.Instance.recycleActorEffectDelay(mSzPath, mEffect, 1.6f);
        mEffect = null;
        Destroy();
    }

    protected override void OnStep()
    {
        if (mbStart && Now > mSkillTime)
            Destroy();
    }

    protected override void OnDestroy()
    {
        mbStart = false;
        GameManager.Instance.recycleActorEffect(mSzPath, mEffect);
    }
}
