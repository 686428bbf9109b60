using ClientCore;
using Engine;

namespace Game;

/// <summary>Stuns those around her, makes them slow to answer, and breaks the armour of whom she strikes after her ultimate.</summary>
public sealed class LirreNostrelValentine : HeroKit
{
    private const float AuraRange = 10;
    private const float AuraTime = 6;

    private bool reduceDefenseState;

    public LirreNostrelValentine()
    {
        mActorHeight = 1.75f;
        Skills =
        [
            new(2, onSkill2) { Range = 5, Mark = AimMark.Half },
            new(3, onSkill3) { Range = 5, Mark = AimMark.Half },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Circle },
        ];
    }

    public override void commonRangeAttack() => commonAttack();

    public override bool onHeroPassiveSkill() => base.onHeroPassiveSkill() && Pulse(passiveSkillEffect);

    public void onSkill2()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(2, 120);
    }

    public void onSkill3()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(3, 360, Stun, Upgraded(static (enemy, skill) => ChangeAttack(enemy, skill, -skill.EffectNumber, skill.CastTime)));
    }

    public void onSkill10()
    {
        Strike(10, 360);
        Strengthen(this, mSkillDict[10]);
        reduceDefenseState |= mSkillDict[10].Percent > 0;
    }

    /// <summary>The first blow after an ultimate breaks the armour.</summary>
    protected override void OnBlowLanded(ActorBase target, in HitInfo blow)
    {
        if (!reduceDefenseState || !mSkillDict.TryGetValue(10, out var skill))
            return;
        reduceDefenseState = false;
        ChangeDefence(target, skill, -skill.EffectDamage, skill.CastTime);
    }

    /// <summary>Lets the skills of enemies rest longer, and may weaken their blows.</summary>
    private void passiveSkillEffect()
    {
        var skill = mSkillDict[4];
        foreach (var enemy in Enemies(AuraRange))
        {
            enemy.GetOrAdd<ArcaneAura>().setState(this, skill.ID, AuraTime, -skill.EffectNumber, true);
            if (skill.Percent > 0)
                ChangeAttack(enemy, skill, -skill.Damage, AuraTime, isAura: true);
        }
    }
}
