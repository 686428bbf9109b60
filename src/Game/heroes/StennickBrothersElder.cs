namespace Game;

/// <summary>A wall with a moustache: whoever misses him makes all his friends stronger.</summary>
public sealed class StennickBrothersElder : HeroKit
{
    public StennickBrothersElder()
    {
        mActorHeight = 1.75f;
        CommonEffectTime = 1.5f;
        SkillEffectTime = 3;
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Half },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Half },
            new(10, onSkill10) { Range = 3, Mark = AimMark.Circle },
        ];
    }

    public void onSkill2()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(2, 120);
        Harden(this, mSkillDict[2]);
    }

    public void onSkill3()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(3, 120, Stun);
    }

    public void onSkill10()
    {
        Shake(0.2f, 0.1f, 2);
        Strike(10, 360);
    }

    public override void onDodgedHit(ActorBase caster)
    {
        base.onDodgedHit(caster);
        if (!onHeroPassiveSkill())
            return;
        foreach (var friend in Friends(30))
            Strengthen(friend, mSkillDict[4]);
    }
}
