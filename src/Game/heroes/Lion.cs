using ClientCore;

namespace Game;

/// <summary>Takes the blows that are meant for his friends, and gives them all back.</summary>
public sealed class Lion : HeroKit
{
    /// <summary>What has struck him since he began to guard his friends.</summary>
    private int mTotalReceiveHit;

    public Lion()
    {
        Skills =
        [
            new(2, onSkill2) { Range = 4, Mark = AimMark.Half, Reads = "param effectTime" },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber effectTime castTime" },
            new(10, onSkill10) { Range = 3, Mark = AimMark.Circle, Reads = "param effectNumber (percent effectRange)" },
            new(4) { Reads = "damage effectNumber" },
        ];
    }

    public override void Init()
    {
        base.Init();
        if (mIsBoss)
            Ultimate.Range = Ultimate.EffectRange;
    }

    public void onSkill2() => Strike(One, 120, shake: Light, then: [Stun]);

    /// <summary>The next skill of everyone in front turns against its caster, who is stunned for the skill's cast time.</summary>
    public void onSkill3()
    {
        Strike(Two, 120, shake: Light, then: [(enemy, skill) => enemy.GetOrAdd<skillReverseBiteState>()
            .setState(this, skill.ID, skill.EffectTime, ShareOf(Info.MaxLife, skill), skill.CastTime)]);
    }

    /// <summary>Called by the clip of his ultimate: until he strikes, hits on his friends reach him instead.</summary>
    public void startReceiveHit()
    {
        const float Longest = 2.5f;
        if (!Ultimate.IsUpgraded || !Battle.IsDecidedHere || mOnHitChangeTime > Now)
            return;
        var end = Now + Ultimate.ChargeTime + Longest;
        foreach (var friend in Friends(30, withSelf: false))
            (friend.mOnHitChangeTime, friend.mOnHitChangeActor) = (end, this);
        mTotalReceiveHit = 0;
        mOnHitChangeTime = end;
    }

    /// <summary>As a boss he guards his friends from the moment on in which he raises his hand, and shows whom he will pay.</summary>
    public override void ShowSkillEffect(int nSkillID)
    {
        base.ShowSkillEffect(nSkillID);
        if (!mIsBoss || nSkillID != KitSkill.Ultimate)
            return;
        startReceiveHit();
        playSkillEffects(2);
    }

    public void onSkill10()
    {
        mOnHitChangeTime = 0;
        Strike(Ultimate, 360, shake: Brief, then: [(enemy, skill) =>
        {
            if (ShareOf(mTotalReceiveHit, skill) is >= 1 and var revenge)
                Hurt(enemy, skill, revenge);
        }]);
    }

    public override void onDodgedHit(ActorBase caster)
    {
        base.onDodgedHit(caster);
        checkPassiveSkill();
    }

    // Clips call this.
    public override void playSkillEffects(int nID) => Leave(mSkillEffects[nID], nID == 2 ? 3.5f : SkillEffectTime);

    protected override void OnStruck(in HitInfo hit)
    {
        if (mOnHitChangeTime > Now)
            mTotalReceiveHit += hit.Damage;
        base.OnStruck(hit);
    }

    protected override void heroPassiveSkill(Skill skill) => AddDefence(skill.Damage);

    /// <summary>Every miss heals him.</summary>
    private void checkPassiveSkill()
    {
        if (Passive is { } skill)
            Heal(this, skill);
    }
}
