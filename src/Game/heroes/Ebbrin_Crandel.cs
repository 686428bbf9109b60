using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Gives her friends shields that burst, and a light that heals from one to the next.</summary>
public sealed partial class Ebbrin_Crandel : HeroKit
{
    private const string ShieldPool = "HeroPassiveShield_Ebbrin_Crandel";

    public SceneObject mHitObject = null!;
    [Shown("playCommonEffect", 0.85f)]
    public SceneObject[] mCommonBlade = [];
    [Shown("playSkillOneEffect", 1)]
    public SceneObject mSkill2Effect = null!;
    [Shown("playSkillTwoOneEffect", 1)]
    public SceneObject mSkill31Effect = null!;
    [Shown("playSkillTwoTwoEffect", 1)]
    public SceneObject mSkill32Effect = null!;
    public SceneObject mSkill10Effect = null!;

    /// <summary>The light of the ultimate.</summary>
    public EbbrinCrandelHeal mSkill10Heal = null!;

    /// <summary>The looks of the shields that she gives.</summary>
    public SceneObject mPassiveShieldEffect = null!;

    public Ebbrin_Crandel()
    {
        HitPool = "Ebbrin_Crandel";
        Skills =
        [
            new(2, onCast2Skill) { Range = 5, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onCast3Skill) { Range = 6, Mark = AimMark.Half, Reads = "param percent" },
            new(10, onCast10Skill) { Range = 6, Mark = AimMark.Half, Reads = "effectNumber targets" },
            new(4) { Reads = "effectNumber effectDamage effectTime (percent effectRange param1 param2)" },
        ];
    }

    protected override SceneObject HitEffect => mHitObject;

    public override void commonAttack() => Blow(0.6f, falls: false, shakes: false);

    public override bool onHeroPassiveSkill()
    {
        if (Passive is not { } skill)
            return false;
        Pulse(() => Guard(skill), 8, Math.Max(1, skill.ColdDown));
        return true;
    }

    /// <summary>Slows the blows of the first whom she hits. Things that break stop her.</summary>
    public void onCast2Skill()
    {
        var skill = One;
        var enemies = Enemies(skill.Range, 120, withInvisible: false);
        foreach (var enemy in enemies)
        {
            ShowHit(enemy);
            Hit(enemy, skill);
            if (enemy.mType == ActorType.AT_Wreck)
                return;
            if (enemy != enemies[0] || !enemy.mIsAlive)
                continue;
            ChangeAttackSpeed(enemy, -skill.EffectNumber, skill.EffectTime, isAura: true, shown: skill);
        }
    }

    /// <summary>May wash all ills off her friends.</summary>
    public void onCast3Skill()
    {
        Strike(Two, 120, then: [ShowHit]);
        var skill = Two;
        if (!Rolls(skill))
            return;
        foreach (var friend in Friends(skill.Range))
            friend.removeAllDebuffState();
    }

    public void onCast10Skill()
    {
        var light = mSkill10Heal.Object;
        light.SetActive(true);
        light.SetParent(Battle.Root);
        light.Position = Object.Position + Vector3.UnitY * mActorHeight / 2;
        // Her fall has ended whatever skills she carried, the light's among them.
        (mSkill10Heal = light.GetOrAdd<EbbrinCrandelHeal>()).setSkill(this, Ultimate);
    }

    // Clips call these.
    public void playSkillThreeOneEffect(int nCount) => Leave(mSkill10Effect, 1);

    /// <summary>No skill and no ill reaches her friends for a while, and whoever breaks their shields regrets it.</summary>
    private void Guard(Skill skill)
    {
        foreach (var friend in Friends(skill.Range))
        {
            Protect(friend, skill);
            var stun = skill.Params[0] == 1 && Rolls(skill) ? skill.Params[1] : 0;
            friend.setDamageNegative(
                ShieldPool, GameManager.Instance.getActorEffect(ShieldPool, mPassiveShieldEffect, true), ShareOf(Info.MaxLife, skill),
                skill.EffectTime, eDamageNegativeType.EndTimeBreakUpExplode, skill.EffectRange, (int)skill.EffectDamage, skill.ID, stun);
        }
    }
}
