using ClientCore;
using Engine;

namespace Game;

/// <summary>Carries the last lamp through the fog: he shields whoever needs it most, and nothing keeps him from his great spell.</summary>
public sealed partial class Abaddon : HeroKit, IStoringCaster
{
    /// <summary>Effects of common attacks, by the number that clips pass. His shield begins with the last one.</summary>
    [Shown("onCommonEffect", 1)]
    public SceneObject[] mCommonEffectList = [];
    [Shown("playSkill2SelfEffect", 0.5f)]
    public SceneObject mMistCoil = null!;
    public SceneObject mAphotic = null!;
    public SceneObject mAphoticHitEffect = null!;
    public SceneObject mBorrowTimeObject = null!;
    [Shown("playSkill10Effect", 2)]
    public SceneObject mBorrowTimeCircle = null!;
    public SceneObject mPassiveShieldEffect = null!;

    private Routine? ienumerSkill10;

    public Abaddon()
    {
        mActorHeight = 1.65f;
        Skills =
        [
            new(2, onMistCoil) { Range = 3, Mark = AimMark.Half, Reads = "param" },
            new(3, onAphotic) { Range = 6, Mark = AimMark.Circle, Begins = findSelfOrFriend, Reads = "param damage effectTime castTime (percent)" },
            new(10, onBorrowedTime) { Range = 2.5f, Mark = AimMark.Circle, IsUnstoppable = true, Reads = "param effectNumber" },
            new(4) { Reads = "effectNumber effectTime" },
        ];
    }

    /// <summary>Until when each thing counts that makes his shields burst harder.</summary>
    public List<float> mAddTimeList { get; private set; } = [];

    public override void commonAttack() => Blow(0.6f, falls: false);

    public override void commonRangeAttack() => Swing();

    /// <summary>Strikes, and takes for himself what the others lose.</summary>
    public void onMistCoil()
    {
        Shake(Light);
        Heal(this, Enemies(4, 120).Sum(enemy => (double)Hit(enemy, One)));
    }

    /// <summary>Turns to the friend with the least life, who may be himself.</summary>
    public void findSelfOrFriend()
    {
        SkillTarget = Friends(Two.Range).MinBy(static friend => friend.Info.Life)?.Object;
        if (SkillTarget is not { } friend)
            return;
        LookAtTarget(friend.Position);
        cast(3);
    }

    /// <summary>A shield that bursts at its end, and perhaps lets heals do more.</summary>
    public void onAphotic()
    {
        onCommonEffect(mCommonEffectList.Length - 1);
        if (SkillTarget is not { } friend)
        {
            onCastEnd();
            return;
        }

        var skill = Two;
        skill.EffectRange = 4;
        var path = $"{Object.Name}_2";
        if (GameManager.Instance.getActorEffect(path, mAphotic, true) is { } shield)
        {
            shield.HangBelow(friend);
            shield.GetOrAdd<aphoticShield>().setEffect(this, skill, mAphoticHitEffect, path, path + "b");
        }

        if (skill.IsUpgraded)
            friend.GetOrAdd<reduceHeal>().setState(-skill.Damage, skill.CastTime);
    }

    /// <summary>Frees and heals himself, shields the others, and heals everyone close for a while.</summary>
    public void onBorrowedTime()
    {
        const int Seconds = 5;
        var skill = Ultimate;
        ShieldFriends(mPassiveShieldEffect);
        Show(mBorrowTimeObject, Seconds + 2);
        removeAllDebuffState();
        addBuffToList(skill.ID, Seconds, true, true);
        Heal(this, skill);
        ienumerSkill10?.Stop();
        ienumerSkill10 = Run(processSkill10(skill, Now + Seconds));
    }

    protected override void OnStep()
    {
        mAddTimeList.RemoveAll(end => end < Now);
        base.OnStep();
    }

    private IEnumerator<Wait?> processSkill10(Skill skill, float end)
    {
        while (Now < end)
        {
            foreach (var friend in Friends(skill.Range))
                Heal(friend, HealOf(skill));
            yield return Wait.Seconds(1);
        }
    }
}
