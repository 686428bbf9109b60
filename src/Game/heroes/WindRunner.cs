using ClientCore;
using Engine;

namespace Game;

/// <summary>Delivers. The more arrows arrive, the sooner the wind is behind them again.</summary>
public sealed partial class WindRunner : HeroKit
{
    /// <summary>The one of her skills' effects that shows the storm around her.</summary>
    private const int Storm = 4;

    /// <summary>How many more arrows the wind carries.</summary>
    private int nCommonIncreaseCount;

    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    [Shown("playCommonEffect", 1)]
    public SceneObject[] mCommonEffects = [];
    public SceneObject mBullet = null!;
    public SceneObject mHitEffect = null!;

    /// <summary>Where arrows leave from.</summary>
    public SceneObject mFirePos = null!;

    /// <summary>Shown where the arrow of her first skill bursts.</summary>
    public SceneObject mSkill2HitEffect = null!;

    public WindRunner()
    {
        mActorHeight = 1.7f;
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Line, Reads = "param effectTime" },
            new(3, onSkill3) { Range = 6, Reads = "effectNumber targets" },
            new(10, () => Run(onSkill10())) { Range = 6, Mark = AimMark.Circle, Reads = "param effectNumber effectTime" },
            new(4) { Reads = "effectNumber percent" },
        ];
    }

    protected override SceneObject HitEffect => mHitEffect;

    private Shot Arrow => new(mBullet, mFirePos, mHitEffect);

    public override void commonAttack() => oneAttack(Arrow with { HitBack = 0.6f, Shakes = false });

    public override void commonRangeAttack() => oneAttack(Arrow with { HitBack = 1, Falls = true });

    /// <summary>An arrow that bursts among the enemies ahead.</summary>
    public void onSkill2()
    {
        const float Speed = 13;
        var arrow = new Shot(mBullet, mFirePos, mSkill2HitEffect) { Speed = Speed, Pool = $"{Object.Name}_2" };
        if (TargetOf(One) is { } target)
            Shoot(arrow, target, One);
        else
            ShootAhead(arrow, Info.AttackRange, Speed);
    }

    /// <summary>The arrow of her first skill strikes and stuns whoever stands close. Everybody's ground shakes, whoever shot it.</summary>
    public override void bulletHitCallback(SceneObject? target, int nSkillID)
    {
        if (nSkillID == -1)
            return;
        ShakeGround();
        if (target.OrNone() is { } struck)
            Each(EnemiesAround(struck, 2), One, Hurt, Stun);
    }

    public void onSkill3() => Carry(Two.TargetNumber);

    // Clips call this.
    public void playSkill10Effect() => Leave(mSkillEffects[Storm], 2);

    private static void ShakeGround() => CameraManager.Instance.ShakeCamera(0.2f, 0.4f, 3, false);

    private void Carry(int arrows) => ShowCount(Two, nCommonIncreaseCount = arrows);

    private void oneAttack(Shot arrow)
    {
        if (AttackTarget is not { } target)
        {
            ShootAhead(arrow, Info.AttackRange);
            return;
        }

        var isCarried = nCommonIncreaseCount > 0;
        if (!Shoot(isCarried ? arrow with { Share = 1 + Two.EffectNumber / 10000 } : arrow, target))
            return;
        if (isCarried)
            Carry(nCommonIncreaseCount - 1);
        if (Passive is { } tailwind && mSkillDict.ContainsKey(KitSkill.Two) && Rolls(tailwind))
            ShortenRest(this, KitSkill.Two, tailwind.EffectNumber);
    }

    /// <summary>For two seconds the air around her strikes and slows everyone, towers too.</summary>
    private IEnumerator<Wait?> onSkill10()
    {
        for (var end = Now + 2; mIsAlive && Now < end;)
        {
            ShakeGround();
            Each(Enemies(Ultimate.Range, withTowers: true), Ultimate, Hurt, ShowHit, Hamper);
            yield return Wait.Seconds(0.5);
        }
    }
}
