using ClientCore;
using Engine;

namespace Game;

/// <summary>Dashes with a blade of ice, stuns and slows, and strikes harder than others when he strikes well.</summary>
public sealed class NessaroSollitChristmas : HeroKit
{
    private static readonly Rush dash = new();

    public NessaroSollitChristmas()
    {
        mActorHeight = 1.75f;
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3;
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Half },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Half },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Circle },
        ];
    }

    public override void Init()
    {
        base.Init();
        heroPassiveSkill();
    }

    /// <summary>Raises the chance of critical hits, and perhaps their damage.</summary>
    public void heroPassiveSkill()
    {
        if (!onHeroPassiveSkill())
            return;
        var skill = mSkillDict[4];
        Info.CriticalRate = (int)((1 + skill.EffectNumber / 10000) * Info.CriticalRate);
        if (skill.Percent > 0)
            Info.CriticalMulti = Info.RealCriticalMulti + skill.Damage;
    }

    public void onSkill2()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(2, 120);
    }

    public void onSkill3()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(3, 120, (enemy, skill) =>
        {
            if (skill.Percent > 0)
                Stun(enemy, skill);
        });
    }

    public void onSkill10()
    {
        Shake(0.2f, 0.1f, 2);
        Strike(10, 360, Slow);
    }

    public void startRush() => Begin(dash, getForwardPositionByRange(6));

    /// <summary>Only the first effect stays where it began.</summary>
    public override void playSkillEffects(int nID)
    {
        if (nID == 0)
            Leave(mSkillEffects[nID], SkillEffectTime);
        else
            Show(mSkillEffects[nID], SkillEffectTime);
    }
}
