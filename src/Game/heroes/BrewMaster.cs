using Engine;

namespace Game;

/// <summary>Throws back and stuns with the weight of three barrels, and keeps his friends safe.</summary>
public sealed partial class BrewMaster : HeroKit
{
    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    [Shown("playCommonEffects", 1)]
    public SceneObject[] mCommonEffects = [];

    /// <summary>Shown on everyone whom he hits.</summary>
    public SceneObject mHitEffect = null!;

    /// <summary>Where his barrel hits the ground.</summary>
    public SceneObject mThunderClapPos = null!;
    public SceneObject mThunderClap = null!;
    [Shown("playThunderClapSelf", 2)]
    public SceneObject[] mThunderClapSelfs = [];
    [Shown("playSkill2SelfEffect", 1)]
    public SceneObject mSkill2SelfEffect = null!;
    public SceneObject mSkill2Effect = null!;
    [Left("playSkill3Effects", 2)]
    public SceneObject[] mSkill3Effects = [];

    public BrewMaster()
    {
        mActorHeight = 1.7f;
        HitPool = "BrewMaster";
        Skills =
        [
            new(2, onThunderClap) { Range = 2, Mark = AimMark.Line, IsCastInPlace = true, Reads = "param" },
            new(3, onSkill2) { Range = 8, Mark = AimMark.Line, Reads = "param effectTime" },
            new(10, onSkill10) { Range = 4, Mark = AimMark.Circle, Reads = "param effectTime" },
            new(4) { Range = 30, Aura = LendArmour, Reads = "effectNumber" },
        ];
    }

    protected override SceneObject HitEffect => mHitEffect;

    /// <summary>In a replayed battle the server strikes his common blows.</summary>
    public override void onCastSkill()
    {
        if (mCurSkillID != 1)
        {
            base.onCastSkill();
        }
        else if (!Global.isPvPBattle)
        {
            base.onCastSkill();
            mIsCriticalState = false;
        }
    }

    public override void commonAttack() => Blow(0.6f, falls: false, shakes: false);

    public void onThunderClap()
    {
        Leave(mThunderClap, 1.5f);
        Shake(Heavy);
        var skill = One;
        Strike(skill, EnemiesAround(mThunderClapPos, skill.Range), push: 1, then: [ShowHit]);
    }

    public void onSkill2()
    {
        Shake(Heavy);
        Show(mSkill2Effect, 1);
        Strike(Two, 90, then: [ShowHit, Stun]);
    }

    public void onSkill10() => Strike(Ultimate, 360, push: 1, shake: Heavy, then: [ShowHit, Stun]);

    public override void onPvPHitEffect(ActorBase targetScript, int skillID)
    {
        if (skillID is 1 or 10)
            ShowHit(targetScript);
    }
}
