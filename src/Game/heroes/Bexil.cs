using ClientCore;
using Engine;

namespace Game;

/// <summary>Pays for his skills with his own blood and wins it back with interest, while his friends strike faster and faster.</summary>
public sealed class Bexil : HeroKit
{
    /// <summary>The cast that begins has not cost him anything yet.</summary>
    private bool bSkill2First = true;

    public Bexil()
    {
        mActorHeight = 1.8f;
        HitPool = "Bexil";
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber" },
            new(3, () => Run(onSkill3Heal())) { Range = 4, IsCastInPlace = true, Reads = "param effectNumber effectTime" },
            new(10, onSkill10) { Range = 3, Mark = AimMark.Circle, Reads = "param damage effectNumber effectTime" },
            new(4) { Range = 30, Aura = Drum, Reads = "damage effectNumber (percent)" },
        ];
    }

    public override void Init()
    {
        base.Init();
        Info.Damage = Info.RealDamage;
    }

    public override void cast(int nSkillID)
    {
        base.cast(nSkillID);
        bSkill2First |= nSkillID == KitSkill.One;
    }

    /// <summary>However often a cast strikes, he pays once.</summary>
    public void onSkill2()
    {
        Strike(One, 120, shake: Light, then: [ShowHit]);
        if (bSkill2First)
            Pay(One);
        bSkill2First = false;
    }

    /// <summary>Strikes harder for a while, at a price.</summary>
    public void onSkill10()
    {
        Shake(Brief);
        Pay(Ultimate);
        Strike(Ultimate, 360);
        ChangeAttack(this, Ultimate, Ultimate.Damage, Ultimate.EffectTime);
    }

    /// <summary>Strikes all around, and heals him once a second.</summary>
    private IEnumerator<Wait?> onSkill3Heal()
    {
        var skill = Two;
        Strike(skill, 360, withTowers: true, then: [ShowHit]);
        for (var end = Now + skill.EffectTime; Now <= end;)
        {
            Heal(this, skill);
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>A share of what life he has, so it never kills him.</summary>
    private void Pay(Skill skill)
    {
        if (ShareOf(Info.Life, skill) is > 0 and var price)
            Hurt(this, skill, price);
    }

    private void Drum(ActorBase friend, Skill skill)
    {
        ChangeAttackSpeed(friend, skill.EffectNumber, AuraTime, isAura: true);
        if (skill.IsUpgraded)
            ChangeRests(friend, skill, skill.Damage, AuraTime);
    }
}
