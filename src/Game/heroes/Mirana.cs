using System.Numerics;
using Engine;

namespace Game;

/// <summary>Her arrows hold whom they hit, her light guards and heals her friends.</summary>
public sealed partial class Mirana : HeroKit
{
    /// <summary>Whom the arrow on its way has struck.</summary>
    private HashSet<SceneObject> mSacredArrowList = [];

    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    public SceneObject[] mCommonBlade = [];
    public SceneObject mHitObject = null!;
    public SceneObject mSkillArrow = null!;

    /// <summary>Of skill 2: when she draws, and when the arrow leaves.</summary>
    [Left("playSkill1Effect", 1)]
    public SceneObject mskill1fEffect = null!;
    [Left("playSkill11Effect", 1)]
    public SceneObject mskill11fEffect = null!;

    /// <summary>Of skill 3.</summary>
    [Left("playSkill2Effect", 1)]
    public SceneObject mskill2fEffect = null!;

    /// <summary>Of her ultimate: the blow, and the light for her friends.</summary>
    public SceneObject mskill31fEffect = null!;
    public SceneObject mskill32fEffect = null!;
    public SceneObject mPassiveShieldEffect = null!;

    public Mirana()
    {
        mActorHeight = 2;
        HitPool = "Mirana";
        Skills =
        [
            new(2, onSacredArrow) { Range = 5, Mark = AimMark.Line, Reads = "param effectNumber effectTime targets" },
            new(3, onRangeShield) { Range = 4.5f, Mark = AimMark.Circle, Reads = "param effectNumber effectDamage effectTime (effectRange param1)" },
            new(10, onFastAttack) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber" },
            new(4) { Range = 30, Reads = "effectNumber" },
        ];
    }

    protected override SceneObject HitEffect => mHitObject;

    public override void commonAttack() => Blow(0.6f, falls: false, shakes: false);

    public override void commonRangeAttack() => Swing();

    /// <summary>An arrow flies straight ahead and through enemies.</summary>
    public void onSacredArrow()
    {
        mSacredArrowList.Clear();
        var path = $"{Object.Name}_2";
        if (GameManager.Instance.getActorEffect(path, mSkillArrow, true) is not { } arrow)
            return;
        var range = One.Range;
        var goal = Global.isPvPBattle && SkillTarget is { } target
            ? Object.Position + (target.Position - Object.Position).Unit() * range
            : getForwardPositionByRange(range);
        var height = Vector3.UnitY * (mActorHeight / 2);
        arrow.HangBelow(Object, height);
        arrow.SetParent(Battle.Root);
        var flight = arrow.GetOrAdd<sacredArrow>();
        flight.mScript = this;
        flight.setTarget(this, goal + height, 3, path);
    }

    /// <summary>The arrow stuns those near her, the nearest longest, and slows the others.</summary>
    public override void OnGameCollisionEnter(SceneObject obj)
    {
        if (!mSkillDict.TryGetValue(KitSkill.One, out var skill) || mSacredArrowList.Count >= skill.TargetNumber ||
            NewlyTouched(obj, mSacredArrowList) is not { } enemy)
            return;
        ShowHit(enemy);
        Shake(Light);
        var distance = Vector3.Distance(Object.Position, obj.Position);
        Hit(enemy, skill);
        var third = skill.Range / 3;
        if (distance < third)
            Stun(enemy, skill, 1.5f);
        else if (distance > third && distance < 2 * third)
            Stun(enemy, skill, 1);
        else
            Numb(enemy, skill);
    }

    /// <summary>Strikes all around and gives heroes shields, which burst when their time is up.</summary>
    public void onRangeShield()
    {
        var skill = Two;
        Strike(Two, 360);
        var friends = Friends(skill.Range);
        for (var i = 0; i < friends.Count; i++)
        {
            if (!friends[i].IsHero)
                continue;
            var path = $"HeroPassiveShield_Mirana_{i}";
            friends[i].setDamageNegative(
                path, GameManager.Instance.getActorEffect(path, mPassiveShieldEffect, true), ShareOf(Info.MaxLife, skill),
                skill.EffectTime, eDamageNegativeType.EndTimeExplode, skill.EffectRange, skill.EffectDamage, skill.ID, skill.Params[0]);
        }
    }

    /// <summary>Strikes in front, and when that hits anybody, it heals her friends.</summary>
    public void onFastAttack()
    {
        var skill = Ultimate;
        var enemies = Enemies(skill.Range, 120);
        Strike(skill, enemies, then: [ShowHit]);
        if (enemies.Count > 0)
            Each(Friends(skill.Range), skill, Heal);
    }

    public override void onCastEnd()
    {
        SkillTarget = null;
        base.onCastEnd();
    }

    public override bool onHeroPassiveSkill() =>
        Passive is { } skill && Pulse(() => LendLife(skill, skill.Range), firstDelay: 0);

    // Clips call these.
    public override void playCommonEffect(int nID) => Show(mCommonBlade[nID], CommonEffectTime);

    public void playSkill31Effect(int nCount) => Leave(mskill31fEffect, 1);

    public void playSkill32Effect(int nCount) => Leave(mskill32fEffect, 1);
}
