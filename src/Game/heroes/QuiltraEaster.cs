using ClientCore;

namespace Game;

/// <summary>Hops on the same enemies again and again, and each time it is worse. Her critical blows stun.</summary>
public sealed class QuiltraEaster : HeroKit
{
    /// <summary>On whom the ultimate that goes on has landed.</summary>
    private HashSet<ActorBase> skill10TargetList = [];

    public QuiltraEaster()
    {
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(10, onSkill10) { Range = 8, Mark = AimMark.Circle, Reads = "param (percent)" },
            new(4) { Reads = "effectNumber effectTime (percent)" },
        ];
    }

    public override void commonRangeAttack() => commonAttack();

    public override void cast(int nSkillID)
    {
        skill10TargetList.Clear();
        base.cast(nSkillID);
    }

    public void onSkill2() => Strike(One, 120, shake: Light, then: [Slow]);

    /// <summary>Afterwards more of her hits are critical, whether or not it struck anybody.</summary>
    public void onSkill3()
    {
        Strike(Two, 120, shake: Light);
        ChangeCriticals(this, Two, Two.EffectNumber, Two.EffectTime);
    }

    /// <summary>Her clip lands several times. Later those whom she has struck already suffer twice as much.</summary>
    public void onSkill10()
    {
        var skill = Ultimate;
        foreach (var enemy in Enemies(skill.Range))
        {
            var isNew = skill10TargetList.Add(enemy);
            Hurt(enemy, skill, DamageOf(skill, enemy) * (isNew || !skill.IsUpgraded ? 1 : 2));
        }
    }

    protected override void heroPassiveSkill(Skill skill) => AddCriticals(skill.EffectNumber);

    protected override void OnBlow(ActorBase target, ref HitInfo blow) => StunByPassive(target, blow);
}
