using ClientCore;
using Engine;

namespace Game;

/// <summary>Draws his enemies in, takes from them what helps them, and does not let his friends die.</summary>
public sealed class StormSpirit : HeroKit
{
    /// <summary>The thunderstorm that his ultimate leaves behind.</summary>
    public SceneObject mSkill10Effect = null!;

    /// <summary>Whom the current cast has slowed.</summary>
    private HashSet<ActorBase> skill2AttackList = [];

    public StormSpirit()
    {
        CommonEffectTime = 0.5f;
        SkillEffectTime = 4;
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onSkill3) { Range = 6, Mark = AimMark.Half, Reads = "param effectNumber effectTime castTime (percent)" },
            new(10, onSkill10) { Range = 5, Mark = AimMark.Circle, Reads = "param damage effectNumber effectTime" },
            new(4) { Aura = LendThirst, Reads = "damage (effectNumber)" },
        ];
    }

    /// <summary>However often a cast strikes, it slows once.</summary>
    public void onSkill2() => Strike(One, 120, shake: Light, then: [Dispel, (enemy, skill) =>
    {
        if (skill2AttackList.Add(enemy))
            Slow(enemy, skill);
    }]);

    /// <summary>The more he draws in, the more hits of his friends are critical.</summary>
    public void onSkill3()
    {
        var skill = Two;
        var enemies = Enemies(skill.Range, 120);
        Each(enemies, skill, Dispel, Jolt, Stun);
        Haul(enemies, Object.Position, room: 1.4f, seconds: 0.2f);
        if (enemies.Count == 0 || !skill.IsUpgraded)
            return;
        foreach (var friend in Friends(30))
            ChangeCriticals(friend, skill, enemies.Count * (int)skill.EffectNumber, skill.CastTime);
    }

    /// <summary>Once, friends survive what should have ended them. Enemies are weak as long as they stay in the storm.</summary>
    public void onSkill10()
    {
        var skill = Ultimate;
        Shake(Brief);
        Each(Enemies(skill.Range), skill, Dispel, Jolt);
        foreach (var friend in Friends(10).Where(static friend => friend.Get<resistDeathState>() is not { mTriggered: true }))
            friend.GetOrAdd<resistDeathState>().setState((int)skill.Damage);
        Leave(mSkill10Effect, skill.EffectTime);
        Run(processSkill10(skill));
    }

    public override void onCastEnd()
    {
        skill2AttackList.Clear();
        base.onCastEnd();
    }

    private IEnumerator<Wait?> processSkill10(Skill skill)
    {
        for (var end = Now + skill.EffectTime; Now < end;)
        {
            foreach (var enemy in EnemiesAround(mSkill10Effect, skill.Range, withTowers: true))
                ChangeAttack(enemy, skill, -skill.EffectNumber, 1.1f);
            yield return Wait.Seconds(1);
        }
    }

    private void Jolt(ActorBase enemy, Skill skill) => Hit(enemy, skill);

    /// <summary>With his passive skill he takes away all that helps an enemy.</summary>
    private void Dispel(ActorBase enemy, Skill skill)
    {
        if (Passive is not null)
            enemy.removeAllBuffState();
    }
}
