using ClientCore;
using Engine;

namespace Game;

/// <summary>Rides his staff through everyone and beats until he has had enough. His friends wait less for their skills.</summary>
public sealed partial class Monkey : HeroKit
{
    /// <summary>The number under which the battle server reports how far his ultimate has come, and when it is full.</summary>
    private const int Counter = 101, Full = 100;

    private Routine? storm;

    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    [Shown("playCommonEffect", 0.4f)]
    public SceneObject[] mCommonEffects = [];
    [Shown("playSkill2Effect", 2)]
    public SceneObject mDingHaiShenZhenSelf = null!;

    /// <summary>Shown on him while he rides.</summary>
    public SceneObject mDanShanGanYueSelf = null!;

    /// <summary>Of his ultimate: when he begins, and while he beats.</summary>
    [Shown("playSkill10SelfEffect", 2)]
    public SceneObject mZhanShenZhiNu1 = null!;
    public SceneObject mZhanShenZhiNu2 = null!;

    public Monkey()
    {
        mActorHeight = 1.7f;
        Skills =
        [
            new(2, onSkillStateOne2) { Range = 6, Mark = AimMark.Half, Reads = "param" },
            new(3, onSkillStateTwo1) { Range = 6, Mark = AimMark.Line, IsCastInPlace = true, Reads = "param" },
            new(10, onSkillStateThree2Ex) { Range = 7, Mark = AimMark.Half, IsCastInPlace = true, Reads = "param" },
            new(4) { Range = 30, Aura = Tease, Reads = "effectNumber" },
        ];
    }

    public override void commonRangeAttack()
    {
        playCommonEffect(2);
        Swing();
    }

    public void onSkillStateOne2() => Strike(One, 120, shake: Light);

    /// <summary>Throws back everyone on his way.</summary>
    public void onSkillStateTwo1()
    {
        mDanShanGanYueSelf.SetActive(true);
        Begin(
            new Rush
            {
                Arrival = 2, IsLevel = true, HeedsBarriers = true, EndsWithCast = true, LastAngle = 180,
                Meets = enemy => Hit(enemy, Two, push: 3),
            },
            ahead: Two.Range);
    }

    /// <summary>Blow after blow until the movement ends.</summary>
    public void onSkillStateThree2Ex()
    {
        Show(mZhanShenZhiNu2, 2);
        storm?.Stop();
        storm = Run(onRealSkillStateThree2Ex());
    }

    /// <summary>He gets off at once, and may strike again.</summary>
    public override void onRushEnd()
    {
        if (!IsRushing)
            return;
        base.onRushEnd();
        onCastEnd();
    }

    public override void onCastEnd()
    {
        storm?.Stop();
        foreach (var effect in (SceneObject[])[mDanShanGanYueSelf, mZhanShenZhiNu1, mZhanShenZhiNu2])
            effect.SetActive(false);
        base.onCastEnd();
    }

    /// <summary>The battle server counts for his ultimate; full, it lights its button.</summary>
    public override void onPvPApplySkillEffect(int skillID, float duration, SceneObject? target)
    {
        if (skillID == Counter)
            ShowCount((int)duration);
        base.onPvPApplySkillEffect(skillID, duration, target);
    }

    // Clips call this.
    public void onShakeCamera() => Shake(new(0.3f, 0.4f, 3));

    protected override void OnBlowLanded(ActorBase target, in HitInfo blow)
    {
        if (blow.HitsBack)
            Shake(new(0.075f, 0.1f, 1));
    }

    private void ShowCount(int count)
    {
        ShowCount(Ultimate, count);
        if (count == Full && mType == ActorType.AT_Self)
            GameManager.Instance.mFightUI?.SetSkillBtn10QTEEffect(true);
    }

    private IEnumerator<Wait?> onRealSkillStateThree2Ex()
    {
        while (true)
        {
            Strike(Ultimate, 120);
            yield return Wait.Seconds(0.25);
        }
    }

    private void Tease(ActorBase friend, Skill skill) => ChangeRests(friend, skill, skill.EffectNumber, AuraTime);
}
