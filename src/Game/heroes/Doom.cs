using ClientCore;
using Engine;

namespace Game;

/// <summary>Burns whoever stands before him, and lets his friends live on what they strike.</summary>
public sealed class Doom : HeroKit
{
    public SceneObject[] mCommonEffects = [];
    public SceneObject mScorchedEarth = null!;
    public SceneObject[] mSkill3Effects = [];

    /// <summary>His first ultimate is a lesson of the first battle.</summary>
    private bool guideFirstDoom = true;

    public Doom()
    {
        mActorHeight = 1.65f;
        HitPool = "Doom";
        Skills =
        [
            new(2, scorchedEarth) { Range = 6, Mark = AimMark.Half },
            new(3, lvlDeath) { Range = 4, Mark = AimMark.Circle },
            new(10, doom) { Range = 6, Mark = AimMark.Half },
            new(4) { Range = 30 },
        ];
    }

    public override void commonAttack() => Blow(0.6f, falls: false);

    public void scorchedEarth()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(2, 120, ShowHit);
    }

    public void lvlDeath()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(3, 360, ShowHit);
    }

    public void doom()
    {
        Shake(0.2f, 0.4f, 3);
        Strike(10, 120, Stun, Burn);
        if (!Global.isInGuideDungeon || !guideFirstDoom)
            return;
        guideFirstDoom = false;
        Battle.Current?.GuideFight?.TryCompleteStep();
    }

    public override bool onHeroPassiveSkill() => base.onHeroPassiveSkill() && Pulse(passiveSkillEffect);

    /// <summary>Lets all friends gain life from their hits until the next time.</summary>
    private void passiveSkillEffect()
    {
        var skill = mSkillDict[4];
        var share = (int)(skill.EffectNumber * Info.StealLife / 10000) + skill.Damage;
        foreach (var friend in Friends(skill.Range))
        {
            friend.GetOrAdd<stealLife>().setState(skill.ID, share, 6, true, false);
            friend.addBuffToList(skill.ID, 5, false, false);
        }
    }

    // Clips call these.
    public override void playCommonEffect(int nIdx) => Show(mCommonEffects[nIdx], 1);

    public void playSkill2Effect() => Show(mScorchedEarth, 2);

    public void playSkill3Effects(int nID) => Show(mSkill3Effects[nID], 2);
}
