using ClientCore;
using Engine;

namespace Game;

/// <summary>Rides her broom through everybody, forbids heals, and shares her life with her friends.</summary>
public sealed class ElsobeMarrowinHolloween : HeroKit
{
    public ElsobeMarrowinHolloween()
    {
        mActorHeight = 1.75f;
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3;
        Skills =
        [
            new(2, onSkill2) { Range = 5, Mark = AimMark.Half },
            new(3, onSkill3) { Range = 5, Mark = AimMark.Half },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Line },
        ];
    }

    public void onSkill2()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(2, 120, Slow);
    }

    public void onSkill3()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(3, 360, static (enemy, skill) => enemy.GetOrAdd<forbiddenHealState>().setState(skill.EffectTime));
    }

    public void onSkill10()
    {
        Shake(0.2f, 0.1f, 2);
        Strike(10, 360);
    }

    public void startRush() => Begin(new Rush { Meets = Ram }, getForwardPositionByRange(6));

    public override bool onHeroPassiveSkill() =>
        base.onHeroPassiveSkill() && mSkillDict[4].Percent > 0 && Pulse(() => LendLife(30), firstDelay: 0);

    protected override void heroPassiveSkill(Skill skill) =>
        Info.Life = Info.MaxLife += (int)(skill.Damage / 10000d * Info.MaxLife);

    private void Ram(ActorBase enemy)
    {
        var skill = mSkillDict[10];
        Hit(enemy, skill, push: 4);
        if (skill.EffectTime > 0)
            Stun(enemy, skill);
    }
}
