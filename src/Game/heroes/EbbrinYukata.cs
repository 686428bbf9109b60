/*
 * Resolves three cast skills and keeps a damage bonus that lasts while a TollumeYukata is near.
 * The second skill, once upgraded, slows whom it hits, and the ultimate doubles its damage against
 * slowed enemies. Every step checks who is near, but SetPartner touches the sheet only when the
 * answer differs from bPartner, so the bonus cannot pile up.
 */
using ClientCore;

namespace Game;

/// <summary>Draws her enemies near and strikes the slow twice as hard. Beside Tollume she is stronger.</summary>
public sealed class EbbrinYukata : HeroKit
{
    private bool bPartner;
    /// <summary>
    /// The exact amount added, kept so that parting takes off the same number: 500 raised by 50
    /// gives 550, and a share taken anew from 550 would be larger.
    /// </summary>
    private int mAddNumber;

    public EbbrinYukata()
    {
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3;
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime (percent)" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Circle, Reads = "param (percent)" },
            new(4) { Reads = "damage effectNumber effectDamage (percent)" },
        ];
    }

    public void onSkill2()
    {
        Strike(One, 120, shake: Light);
        Harden(this, One);
    }

    public void onSkill3() =>
        Strike(
            Two, 120, shake: Light,
            then: [PullCloser, Upgraded(Slow), Upgraded(ForbidHeals)]);

    public void onSkill10()
    {
        Shake(Brief);
        var skill = Ultimate;
        foreach (var enemy in Enemies(skill.Range))
        {
            // Read before the first blow, so both blows of an upgraded skill agree: 100 becomes
            // 200, dealt twice.
            var isSlow = IsSlowed(enemy);
            var damage = DamageOf(skill, enemy) * (isSlow ? 2 : 1);
            Hurt(enemy, skill, damage, isSlow);
            if (skill.IsUpgraded)
                Hurt(enemy, skill, damage, isSlow);
        }
    }

    protected override void RestoreSheet() => SetPartner(false);

    protected override void heroPassiveSkill(Skill skill)
    {
        Info.StealLife += (int)skill.EffectDamage;
        if (skill.IsUpgraded)
            AddLife(skill.EffectNumber);
    }

    protected override void OnStep()
    {
        if (Passive is not null)
            SetPartner(HasNear<TollumeYukata>(30));
        base.OnStep();
    }

    private void SetPartner(bool isNear)
    {
        if (isNear == bPartner)
            return;
        bPartner = isNear;
        // Passive exists here, since only OnStep can pass true, after its own check.
        if (isNear)
            mAddNumber = ShareOf(Info.RealDamage, Passive!.Damage);
        Info.RealDamage += isNear ? mAddNumber : -mAddNumber;
        Info.Damage = Info.RealDamage;
    }
}
