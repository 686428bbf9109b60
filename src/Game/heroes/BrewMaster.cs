using Engine;

namespace Game;

/// <summary>Throws back and stuns with the weight of three barrels, and keeps his friends safe.</summary>
public sealed class BrewMaster : HeroKit
{
    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    public SceneObject[] mCommonEffects = [];

    /// <summary>Shown on everyone whom he hits.</summary>
    public SceneObject mHitEffect = null!;

    /// <summary>Where his barrel hits the ground.</summary>
    public SceneObject mThunderClapPos = null!;
    public SceneObject mThunderClap = null!;
    public SceneObject[] mThunderClapSelfs = [];
    public SceneObject mSkill2SelfEffect = null!;
    public SceneObject mSkill2Effect = null!;
    public SceneObject[] mSkill3Effects = [];

    public BrewMaster()
    {
        mActorHeight = 1.7f;
        HitPool = "BrewMaster";
        Skills =
        [
            new(2, onThunderClap) { Range = 2, Mark = AimMark.Line, IsCastInPlace = true },
            new(3, onSkill2) { Range = 8, Mark = AimMark.Line },
            new(10, onSkill10) { Range = 4, Mark = AimMark.Circle },
            new(4) { Range = 30 },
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
        Shake(0.2f, 0.4f, 3);
        if (Global.isPvPBattle)
            return;
        var skill = mSkillDict[2];
        foreach (var enemy in EnemiesAround(mThunderClapPos, skill.Range))
        {
            Hit(enemy, skill, push: 1);
            ShowHit(enemy);
        }
    }

    public void onSkill2()
    {
        Shake(0.2f, 0.4f, 3);
        Show(mSkill2Effect, 1);
        Strike(3, 90, ShowHit, Stun);
    }

    public void onSkill10()
    {
        Shake(0.2f, 0.4f, 3);
        var skill = mSkillDict[10];
        foreach (var enemy in Enemies(skill.Range))
        {
            Hit(enemy, skill, push: 1);
            ShowHit(enemy);
            Stun(enemy, skill);
        }
    }

    public override bool onHeroPassiveSkill() => base.onHeroPassiveSkill() && Pulse(passiveSkillEffect);

    public override void onPvPHitEffect(ActorBase targetScript, int skillID)
    {
        if (skillID is 1 or 10)
            ShowHit(targetScript);
    }

    // Clips call these.
    public void playCommonEffects(int nID) => Show(mCommonEffects[nID], 1);

    public void playThunderClapSelf(int nID) => Show(mThunderClapSelfs[nID], 2);

    public void playSkill2SelfEffect() => Show(mSkill2SelfEffect, 1);

    public void playSkill3Effects(int nID) => Leave(mSkill3Effects[nID], 2);

    private void passiveSkillEffect()
    {
        var skill = mSkillDict[4];
        foreach (var friend in Friends(skill.Range))
        {
            friend.GetOrAdd<defenseState>().setState(this, -1, skill.EffectNumber, 6, true, true, refreshTime: true);
            friend.addBuffToList(skill.ID, 5, false, false);
        }
    }
}
