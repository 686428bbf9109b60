using ClientCore;
using Engine;

namespace Game;

/// <summary>Frost keeps ills away from him, fire turns wounds into life, and every few hits on the same enemy heal him.</summary>
public sealed class Jakiro : HeroKit
{
    /// <summary>Where fire and frost break out in his ultimate.</summary>
    public SceneObject[] mSkill10Objects = [];

    /// <summary>Shown while he can still refuse a state.</summary>
    public SceneObject mImmShield = null!;

    /// <summary>Until when hits heal him.</summary>
    private float mSkill3Time;

    /// <summary>Who was counted in the current cast.</summary>
    private HashSet<ActorBase> passiveTargetList = [];

    public Jakiro()
    {
        CommonEffectTime = 0.5f;
        SkillEffectTime = 3;
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Half, Reads = "param targets" },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Half, Reads = "param damage effectNumber effectTime (percent)" },
            new(10) { Range = 3, Mark = AimMark.Circle, Reads = "param effectTime" },
            new(4) { Reads = "effectNumber targets" },
        ];
    }

    public override void commonAttack() => BlowAndCount(0.6f);

    public override void commonRangeAttack() => BlowAndCount(1);

    /// <summary>Frost in front; then he refuses the next states.</summary>
    public void onSkill2()
    {
        Strike(One, 120, shake: Light, then: [Count]);
        RefuseStates(One.TargetNumber);
        ShowImmunity();
    }

    /// <summary>Fire in front draws enemies and makes them weak.</summary>
    public void onSkill3()
    {
        Strike(
            Two, 120, shake: Light,
            then: [Count, Taunt, Enfeeble]);
        mSkill3Time = Now + Two.EffectTime;
    }

    /// <summary>Clips call this for every place where the ultimate breaks out.</summary>
    public void onSkill10(int nIdx) =>
        Strike(Ultimate, EnemiesAround(mSkill10Objects[nIdx], Ultimate.Range), shake: Brief, then: [Count, Stun]);

    public override void onCastEnd()
    {
        passiveTargetList.Clear();
        base.onCastEnd();
    }

    protected override void OnStruck(in HitInfo hit)
    {
        base.OnStruck(hit);
        if (mIsAlive && Now < mSkill3Time && Two is { IsUpgraded: true } skill)
            onHeal(this, (int)((double)hit.Damage * skill.Damage / 10000), false, true, true);
    }

    protected override void OnStep()
    {
        if (mIsAlive && mSkillDict.ContainsKey(KitSkill.One))
            ShowImmunity();
        base.OnStep();
    }

    private void ShowImmunity()
    {
        mImmShield.SetActive(mStateImmuneCount > 0);
        ShowCount(One, mStateImmuneCount);
    }

    /// <summary>A blow that makes the count full leaves the healing to the next hit.</summary>
    private void BlowAndCount(float hitBack)
    {
        if (!Blow(hitBack, falls: true) || Passive is not { } passive ||
            AttackTarget?.Get<ActorBase>() is not { } target)
            return;
        var counter = target.GetOrAdd<JakiroState>();
        if (!HealsBy(counter, passive))
            counter.addState(passive.ID, 1);
    }

    /// <summary>Each cast counts once for an enemy.</summary>
    private void Count(ActorBase enemy, Skill skill)
    {
        if (Passive is not { } passive)
            return;
        var counter = enemy.GetOrAdd<JakiroState>();
        if (passiveTargetList.Add(enemy) && counter.mCount < passive.TargetNumber)
            counter.addState(passive.ID, 1);
        HealsBy(counter, passive);
    }

    /// <summary>Uses up a full count.</summary>
    private bool HealsBy(JakiroState counter, Skill passive)
    {
        if (counter.mCount < passive.TargetNumber)
            return false;
        counter.clearState();
        Heal(this, passive);
        return true;
    }
}
