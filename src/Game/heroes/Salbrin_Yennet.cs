/*
 * Fights in circles around herself: skill 2 hurts, skill 3 also taunts and slows blows, and skill
 * 10 strikes first and then protects her side. The constructor ties these numbers to the onCast
 * methods, which read One, Two and Ultimate. Skill 4 has no such handler; onHeroPassiveSkill hands
 * Guard to Pulse, and Guard gives friends resistance for AuraTime.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Stands before her friends: she draws the enemies on herself and guards whoever is worst off.</summary>
public sealed partial class Salbrin_Yennet : HeroKit
{
    /// <summary>From this star on she guards everyone.</summary>
    private const int StarForAll = 5;

    public SceneObject mHitObject = null!;
    [Shown("playSkill2Effect", 3)]
    public SceneObject mSkill2Effect = null!;
    [Shown("playSkill3Effect", 2)]
    public SceneObject[] mSkill3Effects = [];
    [Shown("playSkill10Effect", 3)]
    public SceneObject[] mSkill10Effects = [];
    [Shown("playCommonEffect", 1)]
    public SceneObject[] mCommonEffects = [];

    public Salbrin_Yennet()
    {
        HitPool = "CentaurWarrunner";
        Skills =
        [
            new(2, onCast2Skill) { Range = 4, Mark = AimMark.Circle, Reads = "param effectNumber effectDamage" },
            new(3, onCast3Skill) { Range = 4, Mark = AimMark.Circle, IsCastInPlace = true, Reads = "param effectNumber effectTime" },
            new(10, onCast10Skill) { Range = 5, Mark = AimMark.Circle, Reads = "param effectNumber effectDamage effectTime" },
            new(4) { Range = 6, Reads = "effectNumber (damage)" },
        ];
    }

    protected override SceneObject HitEffect => mHitObject;

    public override void commonAttack() => Blow(0.6f, falls: false, shakes: false);

    public override void commonRangeAttack() => Swing();

    public override bool onHeroPassiveSkill()
    {
        if (Passive is not { } skill)
            return false;
        Pulse(() => Guard(skill));
        return true;
    }

    /// <summary>The weak are hit harder.</summary>
    public void onCast2Skill()
    {
        var skill = One;
        foreach (var enemy in Enemies(skill.Range))
        {
            var damage = DamageOf(skill, enemy);
            // With a share of 300, an enemy with 299 life left is hit harder and one with 300 is
            // not. The result replaces the damage, so it grows only if EffectDamage stands for
            // more than the whole.
            if (ShareOf(enemy.Info.MaxLife, skill) > enemy.Info.Life)
                damage = ShareOf(damage, skill.EffectDamage);
            enemy.onHit(this, skill.ID, true, damage, false, false, 1, true);
        }
    }

    public void onCast3Skill() => Strike(Two, 360, then: [Taunt, SlowBlows]);

    /// <summary>Friends bear less of what hits them, save for the one whom the player steers.</summary>
    public void onCast10Skill()
    {
        Strike(Ultimate, 360);
        var skill = Ultimate;
        foreach (var friend in Friends(skill.Range))
        {
            // GetOrAdd reuses a state that the friend already has, so another cast sets it anew
            // instead of adding a second.
            if (friend.mType != ActorType.AT_Self)
                friend.GetOrAdd<absorbDamageState>().setState(friend, skill.EffectTime, (int)skill.EffectDamage);
        }

        // Outside the loop, so she gains resistance even with no friend near.
        ChangeResistance(this, skill.EffectNumber, skill.EffectTime);
    }

    private void Guard(Skill skill)
    {
        var friends = Friends(skill.Range);
        // Damage holds the star here. Below 5 the lowest life in points decides, not the
        // proportion: 200 of 250 comes before 300 of 3000.
        foreach (var friend in skill.Damage >= StarForAll ? friends : friends.OrderBy(static f => f.Info.Life).Take(1))
        {
            ChangeResistance(friend, skill.EffectNumber, AuraTime);
            friend.addBuffToList(skill.ID, 5, false, false);
        }
    }
}
