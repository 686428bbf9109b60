using Engine;

namespace Game;

/// <summary>Never strikes only one. His critical hits splash, and his ship takes the whole crew out of danger.</summary>
public sealed class Kunkka : HeroKit
{
    private const int Torrent = 8;

    /// <summary>Effects of strikes, by the number that clips pass; the ninth is the torrent.</summary>
    public SceneObject[] mCommonHitList = [];
    public SceneObject[] mSkillEffectList = [];
    public SceneObject mSkill10Self = null!;

    public Kunkka()
    {
        mActorHeight = 1.7f;
        Skills =
        [
            new(2, onTorrent) { Range = 10, Mark = AimMark.Line },
            new(3, onXMarksTheSpot) { Range = 5, Mark = AimMark.Half },
            new(10, onGhostShip) { Range = 6, Mark = AimMark.Circle },
        ];
    }

    /// <summary>Strikes three at most.</summary>
    public override void commonAttack()
    {
        var target = AttackTarget;
        Blow(0.6f, falls: false);
        var others = Enemies(Info.AttackRange + 1, 180, withInvisible: false).Where(enemy => enemy.Object != target);
        foreach (var enemy in others.Take(target is null ? 3 : 2))
            Blow(enemy.Object, 0.6f, falls: false);
    }

    public override void commonRangeAttack() => commonAttack();

    /// <summary>Each critical hit splashes on everyone in front.</summary>
    public override bool getCritical(ref float critical, SceneObject? target)
    {
        if (!base.getCritical(ref critical, target))
            return false;
        if (mSkillDict.ContainsKey(4))
            Splash(4, 5, 120);
        return true;
    }

    public void onTorrent()
    {
        Shake(0.2f, 0.3f, 2);
        Splash(2, mSkillDict[2].Range, 90);
    }

    public void onXMarksTheSpot()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(3, 120);
    }

    /// <summary>The ship runs ahead; later he may not miss for a while.</summary>
    public void onGhostShip()
    {
        Shake(0.2f, 0.3f, 2);
        Strike(10, 120);
        // The table keeps a time in the range.
        if (mSkillDict[10] is { Percent: > 0 } skill)
            this.GetOrAdd<mustHitState>().setState(skill.EffectRange);
    }

    // Clips call these.
    public void torrentAttack()
    {
        Shake(0.2f, 0.3f, 2);
        Splash(2, 3);
    }

    /// <summary>Neither skills nor states reach the crew.</summary>
    public void onSkill10TwoState()
    {
        Shake(0.2f, 0.3f, 2);
        var skill = mSkillDict[10];
        foreach (var friend in Friends(4))
        {
            friend.GetOrAdd<skiImmuneState>().setState(skill.EffectTime);
            friend.GetOrAdd<stateImmuneState>().setState(skill.EffectTime);
        }

        if (Get<BKBState>() is { } shown)
            shown.refreshTime();
        else
            this.GetOrAdd<BKBState>().SetState(this, skill.ID, skill.EffectTime, mBuffBKBEffect);
    }

    public void onSkill10ThreeState()
    {
        Shake(0.2f, 0.3f, 2);
        Splash(10, 4, share: (Info.CriticalMulti / 10000f) + 1);
    }

    public override void playCommonEffect(int nIdx) => Show(mCommonHitList[nIdx], 1);

    public void playSkillEffect(int nIdx) => Show(mSkillEffectList[nIdx], 3);

    public void playSkill2Effect() => Show(mCommonHitList[Torrent], 3);

    public void playSkill10SelfEffect() => Show(mSkill10Self, 4);

    /// <summary>Water hurts everyone whom it reaches, but no towers.</summary>
    private void Splash(int key, float radius, float angle = 360, float share = 1)
    {
        var skill = mSkillDict[key];
        foreach (var enemy in Enemies(radius, angle))
            Hurt(enemy, skill, (int)(share * DamageOf(skill, enemy)));
    }
}
