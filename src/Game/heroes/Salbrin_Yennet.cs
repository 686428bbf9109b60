using ClientCore;
using Engine;

namespace Game;

/// <summary>Stands before her friends: she draws the enemies on herself and guards whoever is worst off.</summary>
public sealed class Salbrin_Yennet : HeroKit
{
    /// <summary>From this star on she guards everyone.</summary>
    private const int StarForAll = 5;

    public SceneObject mHitObject = null!;
    public SceneObject mSkill2Effect = null!;
    public SceneObject[] mSkill3Effects = [];
    public SceneObject[] mSkill10Effects = [];
    public SceneObject[] mCommonEffects = [];

    public Salbrin_Yennet()
    {
        mActorHeight = 1.75f;
        HitPool = "CentaurWarrunner";
        Skills =
        [
            new(2, onCast2Skill) { Range = 4, Mark = AimMark.Circle },
            new(3, onCast3Skill) { Range = 4, Mark = AimMark.Circle, IsCastInPlace = true },
            new(10, onCast10Skill) { Range = 5, Mark = AimMark.Circle },
            new(4) { Range = 6 },
        ];
    }

    protected override SceneObject HitEffect => mHitObject;

    public override void commonAttack() => Blow(0.6f, falls: false, shakes: false);

    public override void commonRangeAttack()
    {
        Shake(0.2f, 0.3f, 2);
        Blow(1, falls: true, shakes: false);
    }

    public override bool onHeroPassiveSkill()
    {
        if (!base.onHeroPassiveSkill())
            return false;
        Pulse(doPassive);
        return true;
    }

    /// <summary>The weak are hit harder.</summary>
    public void onCast2Skill()
    {
        var skill = mSkillDict[2];
        foreach (var enemy in Enemies(skill.Range))
        {
            var damage = DamageOf(skill, enemy);
            if (ShareOf(enemy.Info.MaxLife, skill) > enemy.Info.Life)
                damage = (int)(skill.EffectDamage / 10000d * damage);
            enemy.onHit(this, skill.ID, true, damage, false, false, 1, true);
        }
    }

    public void onCast3Skill() => Strike(3, 360, Taunt, static (enemy, skill) => enemy.GetOrAdd<OffsetAttackSpeedPerState>()
        .setState(skill.EffectNumber, skill.EffectTime, false, true, null, 0, ""));

    /// <summary>Friends bear less of what hits them, save for the one whom the player steers.</summary>
    public void onCast10Skill()
    {
        Strike(10, 360);
        var skill = mSkillDict[10];
        foreach (var friend in Friends(skill.Range))
        {
            if (friend.mType != ActorType.AT_Self)
                friend.GetOrAdd<absorbDamageState>().setState(friend, skill.EffectTime, (int)skill.EffectDamage);
        }

        this.GetOrAdd<offSetDamageResistState>().setState(skill.EffectNumber, skill.EffectTime, null, 0, "");
    }

    // Clips call these.
    public override void playCommonEffect(int nIdx) => Show(mCommonEffects[nIdx], 1);

    public void playSkill2Effect() => Show(mSkill2Effect, 3);

    public void playSkill3Effect(int nID) => Show(mSkill3Effects[nID], 2);

    public void playSkill10Effect(int nID) => Show(mSkill10Effects[nID], 3);

    private void doPassive()
    {
        var skill = mSkillDict[4];
        var friends = Friends(skill.Range);
        foreach (var friend in skill.Damage >= StarForAll ? friends : friends.OrderBy(static f => f.Info.Life).Take(1))
        {
            friend.GetOrAdd<offSetDamageResistState>().setState(skill.EffectNumber, 6, null, 0, "");
            friend.addBuffToList(skill.ID, 5, false, false);
        }
    }
}
