using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Two who are hard to hit. The first dodges better and heals with every miss; the second takes heart from all enemies and
/// makes them pay for theirs.
/// </summary>
public abstract class ElusiveCoupleKit : CoupleKit
{
    private int nDodgeNumber;
    private Routine? iePassive;

    protected override float LeavingTime => 0.5f;

    public override void Init()
    {
        base.Init();
        nDodgeNumber = Info.DodgeRate;
        setPassiveSkill();
    }

    public void setPassiveSkill()
    {
        if (Passive is not { } skill)
            return;
        Info.DodgeRate = nDodgeNumber + (mIsHeroA ? skill.EffectDamage : 0);
        iePassive?.Stop();
        if (!mIsHeroA)
            iePassive = Run(passiveSkillEffect(skill));
    }

    public override void onDodgedHit(ActorBase caster)
    {
        base.onDodgedHit(caster);
        if (Passive is not { IsUpgraded: true } skill)
            return;
        // The table keeps the share of life in the effect time.
        if (mIsHeroA)
            Heal(this, ShareOf(Info.MaxLife, skill.EffectTime));
        else
            Hurt(caster, skill, ShareOf(Info.MaxLife, skill.Damage));
    }

    public override void onSkill2B() => Strike(One, 120, shake: Light);

    /// <summary>Pulls everyone close.</summary>
    public override void onSkill3A() =>
        Each(Enemies(Two.Range), Two, (enemy, skill) => Hit(enemy, skill, falls: false), PullCloser);

    public override void onSkill3B() => Strike(Two, Enemies(Two.EffectRange, 120), shake: Light);

    /// <summary>Stuns everyone around and may refuse as many ills afterwards.</summary>
    public override void onSkill10A()
    {
        var struck = Strike(Ultimate, 360, shake: Brief, then: [Stun]);
        if (Ultimate.IsUpgraded && struck.Count > 0)
            RefuseStates(struck.Count);
    }

    /// <summary>Lets whoever stands in front strike at nothing.</summary>
    public override void onSkill10B() => Strike(
        Ultimate, Enemies(Ultimate.EffectRange, 120), shake: Brief,
        then: [static (enemy, skill) => Blind(enemy, skill, skill.CastTime)]);

    protected override void RestoreSheet() => Info.DodgeRate = nDodgeNumber;

    protected override void OnJumpedIn() => setPassiveSkill();

    private IEnumerator<Wait?> passiveSkillEffect(Skill skill)
    {
        yield return Wait.Seconds(1);
        while (mIsAlive)
        {
            foreach (var enemy in Enemies(30))
            {
                ChangeAttack(enemy, null, -skill.EffectNumber, AuraTime);
                enemy.addDeBuffToList(skill.ID, 5, false, false);
            }

            yield return Wait.Seconds(5);
        }
    }
}
