/*
 * Casts of skills 2, 3 and 10 each run a handler that makes one Strike, while skill 4 has no
 * handler and sharpens his critical hits through heroPassiveSkill.
 */
using ClientCore;

namespace Game;

/// <summary>Dashes with a blade of ice, stuns and slows, and strikes harder than others when he strikes well.</summary>
public sealed class NessaroSollitChristmas : HeroKit
{
    /// <summary>
    /// One Rush serves every hero of this class, so nothing about a single dash may be kept in it.
    /// </summary>
    private static readonly Rush dash = new();

    public NessaroSollitChristmas()
    {
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3;
        EffectsOnUnit = [1, 2, 3];
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Half, Reads = "param" },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Half, Reads = "param effectTime (percent)" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Circle, Reads = "param effectNumber effectTime" },
            new(4) { Reads = "damage effectNumber (percent)" },
        ];
    }

    public void onSkill2() => Strike(One, 120, shake: Light);

    public void onSkill3() => Strike(Two, 120, shake: Light, then: [Upgraded(Stun)]);

    public void onSkill10() => Strike(Ultimate, 360, shake: Brief, then: [Slow]);

    /// <summary>
    /// This 6 is separate from the Range in the table; change both to keep them equal.
    /// </summary>
    public void startRush() => Begin(dash, ahead: 6);

    protected override void heroPassiveSkill(Skill skill) => SharpenCriticals(skill);
}
