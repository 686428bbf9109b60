/*
 * Runs a hero with three cast skills and a passive one. The constructor ties skill numbers to
 * handlers, and a slow left by onSkill2 can become a stun in onSkill3. The passive adds life
 * through heroPassiveSkill and works again in each OnStep through LiveOnCompany.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Stops the slow, shields the great, and heals beside Ebbrin.</summary>
public sealed class TollumeYukata : HeroKit
{
    private float healTime;

    /// <summary>The looks of the shields that he gives.</summary>
    public SceneObject mShield = null!;

    public TollumeYukata()
    {
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3;
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime castTime (percent)" },
            new(10, onSkill10) { Range = 6, Mark = AimMark.Circle, Reads = "damage effectNumber effectTime (percent)" },
            new(4) { Reads = "effectNumber effectDamage (percent)" },
        ];
    }

    public void onSkill2() => Strike(One, 120, then: [Slow]);

    /// <summary>Slows, and stuns those who are slow already.</summary>
    public void onSkill3()
    {
        Strike(Two, 120, shake: Light, then: [(enemy, skill) =>
        {
            // An enemy without a pace state is slowed. With one at 0.7 he is stunned if the skill
            // is upgraded, and his slow ends first; at 1.2 he is hastened, so he only takes the
            // hit.
            if (enemy.Get<OffsetMoveSpeedPerState>() is not { } pace)
            {
                Slow(enemy, skill);
            }
            else if (pace.offsetPercent < 1 && skill.IsUpgraded && Battle.IsDecidedHere)
            {
                pace.onStateEnd();
                Stun(enemy, skill, skill.CastTime);
            }
        }]);
    }

    /// <summary>Shields heroes and bosses on his side.</summary>
    public void onSkill10()
    {
        var skill = Ultimate;
        // Measured once by his own maximum life, so each friend gets the same shield, however
        // frail.
        var points = ShareOf(Info.MaxLife, skill);
        foreach (var friend in Friends(8))
        {
            if (!friend.IsHero && !friend.mIsBoss)
                continue;
            Shield(friend, "TollumeYukataShield", mShield, points, skill.EffectTime);
            if (skill.IsUpgraded)
                ChangeDefence(friend, skill, skill.Damage, skill.EffectTime);
        }
    }

    protected override void heroPassiveSkill(Skill skill) => AddLife(skill.EffectNumber);

    protected override void OnStep()
    {
        if (Passive is { } skill)
            LiveOnCompany(skill);
        base.OnStep();
    }

    private void LiveOnCompany(Skill skill)
    {
        // Healing at 10 sets healTime to 11, so the next heal comes on the first step after 11.
        // Without Ebbrin near, the time stays put and his return heals at once.
        if (Now > healTime && HasNear<EbbrinYukata>(30))
        {
            healTime = Now + 1;
            Heal(this, skill);
        }

        // Outside the timer: needs no Ebbrin and is renewed at every step.
        if (skill.IsUpgraded)
            ChangeRests(this, skill, skill.EffectDamage, 6);
    }
}
