using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Sends his bats ahead, follows them with one leap, and lives on what he bites.</summary>
public sealed class BrevaltRaskeltHolloween : HeroKit
{
    private const int Thrown = 0;

    /// <summary>Carries the effect that he throws.</summary>
    public CharacterController mSkill1Controller = null!;

    /// <summary>Where the thrown effect came to rest.</summary>
    private Vector3 mSkill1EffectPos;

    public BrevaltRaskeltHolloween()
    {
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3;
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Circle, Reads = "param effectTime" },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber" },
            new(10, onSkill10) { Range = 3, Mark = AimMark.Half, Reads = "param effectTime (percent)" },
            new(4) { Reads = "damage effectNumber (percent)" },
        ];
    }

    public void startRush() => Leap(mSkill1EffectPos);

    public void onSkill2() => Strike(One, 360, shake: Light, then: [Stun]);

    /// <summary>Gives back a share of the life that he has lost, if there is anyone to bite.</summary>
    public void onSkill3()
    {
        Shake(Light);
        var skill = Two;
        var enemies = Enemies(skill.Range, 120);
        Strike(skill, enemies);
        if (enemies.Count > 0)
            Heal(this, ShareOf(Info.MaxLife - Info.Life, skill));
    }

    public void onSkill10() => Strike(Ultimate, 120, shake: Brief, then: [Upgraded(Burn)]);

    /// <summary>The first effect flies ahead until something stops it, the fourth goes with him.</summary>
    public override void playSkillEffects(int nID)
    {
        switch (nID)
        {
            case Thrown:
                Leave(mSkillEffects[nID], 1);
                mSkill1Controller.MoveBy(Object.Forward * 5);
                mSkill1EffectPos = mSkill1Controller.Object.Position;
                break;
            case 3:
                Show(mSkillEffects[nID], SkillEffectTime);
                break;
            default:
                base.playSkillEffects(nID);
                break;
        }
    }

    protected override void heroPassiveSkill(Skill skill) => SharpenCriticals(skill);
}
