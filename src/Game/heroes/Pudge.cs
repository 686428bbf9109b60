using ClientCore;
using Engine;

namespace Game;

/// <summary>Hauls in whoever is near, cuts them up, and lives on what he deals.</summary>
public sealed partial class Pudge : HeroKit
{
    private bool isFury;
    private IDisposable? shelter;

    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    public List<SceneObject> mCommomHitList = [];

    /// <summary>Effects of his second skill; the one in the middle lasts as long as he whirls.</summary>
    public SceneObject[] mSkill3SelfEffects = [];
    [Shown("playSkill10Effect", 3)]
    public SceneObject[] mSkill10Effects = [];

    public Pudge()
    {
        mActorHeight = 1.7f;
        Skills =
        [
            new(2, checkHookHit) { Range = 4, Mark = AimMark.Half, Reads = "param (effectNumber)" },
            new(3, startBladeFury) { Range = 3.5f, Mark = AimMark.Circle, IsCastInPlace = true, Reads = "param" },
            new(10, onDismember) { Range = 5, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(4) { Reads = "damage effectNumber (effectTime effectRange)" },
        ];
    }

    /// <summary>His first skill says whether anything stops his second one.</summary>
    private bool IsUnstoppable => mSkillDict.TryGetValue(KitSkill.One, out var hook) && hook.EffectNumber > 0;

    public override void commonAttack() => Blow(0.6f, falls: false);

    // Clips call these.
    public override void playCommonEffect(int nID) => Show(mCommomHitList[nID], CommonEffectTime);

    public void playSkill3SelfEffect(int nID) => Show(mSkill3SelfEffects[nID], nID == 1 ? 4 : 2);

    /// <summary>Strikes ahead and hauls them in until the skill is over.</summary>
    public void checkHookHit()
    {
        Shake(Light);
        var enemies = Enemies(One.Range, 90);
        Feast(One, enemies);
        Haul(enemies, getForwardPositionByRange(1), room: 2, speed: 25, way: -Object.Forward);
    }

    public void startBladeFury()
    {
        playSkill3SelfEffect(1);
        isSkillStateCanMove = isFury = true;
        if (IsUnstoppable && Battle.IsDecidedHere)
            shelter = Hold(Held.SkillImmune | Held.StateImmune);
        Run(onBladeFuryDamage());
    }

    /// <summary>Called by the clip of his second skill: the last cut, which feeds him no more.</summary>
    public void stopBladeFury()
    {
        EndFury();
        Strike(Two, 360, withTowers: true, push: 0.4f, shake: Light, then: [ShowHit]);
    }

    public void onDismember()
    {
        var skill = Ultimate;
        Shake(Light);
        Feast(skill, Enemies(skill.Range, 120));
        if (skill.EffectTime > 0)
            Strengthen(this, skill);
    }

    public override void onCastEnd()
    {
        EndFury();
        base.onCastEnd();
    }

    public override void disableEffect()
    {
        mSkill3SelfEffects[1].SetActive(false);
        base.disableEffect();
    }

    public override bool onHeroPassiveSkill() => base.onHeroPassiveSkill() && SpoilHeals();

    /// <summary>Spoils the heals of one target, as his passive skill does around him.</summary>
    public void onHeroPassiveSkillTwo(SceneObject target)
    {
        if (Passive is { } skill && target.Get<ActorBase>() is { } enemy)
            ChangeHeals(enemy, -skill.EffectNumber, skill.EffectTime);
    }

    public override void onPvPApplySkillEffect(int skillID, float duration, SceneObject? target)
    {
        if (skillID == KitSkill.Passive && Passive is { } skill)
            ChangeAttack(this, skill, skill.EffectNumber, skill.EffectTime, isAura: true);
    }

    protected override void OnBlow(ActorBase target, ref HitInfo blow) => Eat(blow.Damage);

    private IEnumerator<Wait?> onBladeFuryDamage()
    {
        while (mIsAlive && isFury)
        {
            Feast(Two, Enemies(Two.Range, withTowers: true), push: 0.4f);
            yield return Wait.Seconds(0.5);
        }
    }

    private void EndFury()
    {
        shelter?.Dispose();
        isSkillStateCanMove = isFury = false;
    }

    private void Feast(Skill skill, List<ActorBase> enemies, float? push = null)
    {
        var dealt = 0;
        foreach (var enemy in enemies)
        {
            dealt += Hit(enemy, skill, push);
            ShowHit(enemy);
        }

        Eat(dealt);
    }

    /// <summary>A share of what he deals heals him.</summary>
    private void Eat(int damage)
    {
        if (Passive is { } skill && ShareOf(damage, skill.Damage) is > 0 and var life)
            Heal(this, life);
    }
}
