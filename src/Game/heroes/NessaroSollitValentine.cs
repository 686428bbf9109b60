using ClientCore;

namespace Game;

/// <summary>Strikes well and better for it, and ends what others have begun.</summary>
public sealed class NessaroSollitValentine : HeroKit
{
    /// <summary>One of the hits of this cast was critical.</summary>
    private bool hasStruckWell;

    public NessaroSollitValentine()
    {
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 5, Mark = AimMark.Half, Reads = "param" },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Half, Reads = "param damage effectNumber effectTime castTime (percent)" },
            new(10, onSkill10) { Range = 8, Mark = AimMark.Circle, Reads = "param damage effectNumber (percent)" },
            new(4) { Reads = "damage effectNumber effectDamage effectTime (percent)" },
        ];
    }

    public void onSkill2()
    {
        Shake(Light);
        DealAll(One);
    }

    /// <summary>Whoever is hit sharpens his eye, and perhaps his blade.</summary>
    public void onSkill3()
    {
        Shake(Light);
        var skill = Two;
        if (DealAll(skill) == 0)
            return;
        SharpenEye(this, skill);
        if (skill.IsUpgraded)
            ChangeAttack(this, skill, skill.Damage, skill.CastTime);
    }

    /// <summary>A sure critical hit for the wounded, and a splash for those beside each one who falls.</summary>
    public void onSkill10()
    {
        Shake(Brief);
        var skill = Ultimate;
        foreach (var enemy in Enemies(skill.Range, 120))
        {
            if (!enemy.mIsAlive)
                continue;
            var damage = DamageOf(skill, enemy);
            if (IsBelow(enemy, skill.EffectNumber))
            {
                hasStruckWell = true;
                Hurt(enemy, skill, (int)(CriticalFactor * damage), isCritical: true);
            }
            else
            {
                Deal(enemy, skill);
            }

            if (!enemy.mIsAlive && skill.IsUpgraded)
                Splash(enemy, skill, (int)(skill.Damage / 10000f * damage));
        }

        Reward();
    }

    protected override void heroPassiveSkill(Skill skill)
    {
        AddCriticals(skill.Damage);
        if (skill.IsUpgraded)
            Info.CriticalMulti = Info.RealCriticalMulti + (int)skill.EffectDamage;
    }

    private void Splash(ActorBase fallen, Skill skill, int damage)
    {
        foreach (var enemy in EnemiesAround(fallen.Object, 3, withCenter: false))
            Hurt(enemy, skill, damage);
    }

    private int DealAll(Skill skill)
    {
        var enemies = Enemies(skill.Range, 120);
        foreach (var enemy in enemies)
            Deal(enemy, skill);
        Reward();
        return enemies.Count;
    }

    /// <summary>Only his passive skill lets the hits of others be critical.</summary>
    private void Deal(ActorBase enemy, Skill skill)
    {
        if (Passive is not null)
            hasStruckWell |= TryCritical(enemy, skill);
        else
            Hurt(enemy, skill);
    }

    private void Reward()
    {
        if (hasStruckWell && Passive is { IsUpgraded: true } passive)
            Strengthen(this, passive);
        hasStruckWell = false;
    }
}
