using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// A tower or base that a map brings along. Its mode gives it a side and a sheet; from then on it shoots at who comes near, unless a
/// battle server decides.
/// </summary>
public class DungeonTower : ActorBase
{
    private const float Pace = 0.8f;

    /// <summary>How much further than it shoots the tower warns the player's hero.</summary>
    private const float WarningRange = 2;
    private const float BoltTime = 0.2f;
    private const float FlashTime = 0.5f;

    /// <summary>The tower that the battle is about.</summary>
    public bool mIsBase;

    /// <summary>The number within its side; 0 is the base.</summary>
    public int mID;

    /// <summary>How near an attacker must come, in place of the width of a body.</summary>
    public float mBuildHalfWidth;
    public float mBuildHeight = 2;

    /// <summary>The blow lands with a movement, not at once with a bolt.</summary>
    public bool useAnimator;
    public bool needLookAtTarget;

    /// <summary>One unit long; it is stretched from the tower to whom it hits.</summary>
    public SceneObject? mArcLightning;
    public SceneObject? mAttackSelfEffect;
    public SceneObject? mHitEffect;
    public SceneObject? mAttackPos;
    public AudioSource? mShotSound;

    /// <summary>What shows when the tower falls, and what is left of it.</summary>
    public SceneObject? mDestroyEffect;
    public SceneObject? mRuins;

    /// <summary>What stands there until then.</summary>
    public SceneObject? mTower;
    public float mTowerDestroyTime = 0.2f;
    public SceneObject? mRangeEffectParent;

    private readonly List<SceneObject> marks = [];
    private SceneObject? mTowerRangeEffect;
    private SceneObject? mTowerAttackEffect;
    private SceneObject? mAttackLine;
    private PlacedActor mCurrentAttackTarget;
    private PlacedActor mAttackOurHeroActor;

    public override float BodyRadius => mBuildHalfWidth;

    private SceneObject Muzzle => mAttackPos ?? Object;

    /// <summary>Begins to fight, with the side and the sheet that the tower has by now.</summary>
    public void startAttack()
    {
        SetBuildHeight();
        if (WasPlaced)
            Init();
        else
            base.OnStart();
        if (!Global.isPvPBattle)
            Run(onAttack());
    }

    public void SetBuildHeight() => mActorHeight = mBuildHeight;

    /// <summary>Shoots once, at whomever the tower or the battle server has chosen.</summary>
    public void playAttack(SceneObject target)
    {
        mShotSound.PlaySound();
        if (useAnimator)
        {
            mAnimator?.Play("attack1");
            return;
        }

        if (target.Get<ActorBase>() is not { } unit)
            return;
        if (mArcLightning is { } bolt)
        {
            Stretch(bolt, HitPointOf(unit));
            GameManager.Instance.disableGameObject(bolt, BoltTime, Object);
        }

        Strike(unit, "tower_-1b");
        unit.SetAttackedByTowerState();
    }

    /// <summary>Remembers the first hero who attacks close by, for as long as it lives and stays.</summary>
    public void onOurHeroBeAttack(ActorBase attacker)
    {
        if (mIsAlive && isEnemy(attacker.mType, mType) && mAttackOurHeroActor.Actor is not { mIsAlive: true } && IsInRange(attacker))
            mAttackOurHeroActor = new PlacedActor(attacker);
    }

    public override void onCastSkill()
    {
        if (mAttackSelfEffect is { } flash)
        {
            flash.SetActive(true);
            GameManager.Instance.disableGameObject(flash, FlashTime, Object);
        }

        if (mCurrentAttackTarget.Actor is { mIsAlive: true } target)
            Strike(target, "tower_-1");
    }

    public override void onCastEnd()
    {
        if (mIsAlive)
            mAnimator?.Play("stand");
    }

    /// <summary>Buildings are never pushed.</summary>
    public override void hitBack(ActorBase? actor, float fDistance, bool bFall)
    {
    }

    public override void onTowerDestroy()
    {
        mDestroyEffect?.SetActive(true);
        mRuins?.SetActive(true);
        if (mTower is { } building)
            GameManager.Instance.disableGameObject(building, mTowerDestroyTime, Object.Parent);
        foreach (var wall in Object.GetInChildren<Collider>().ToArray())
            wall.Destroy();
        foreach (var obstacle in Object.GetInChildren<PathObstacle>().ToArray())
            obstacle.Destroy();
        marks.ForEach(static mark => mark.Destroy());
        marks.Clear();
    }

    public override void mHideTowerMiniMapIcon()
    {
        if (GameManager.Instance.mFightUI is not { } screen)
            return;
        if (Battle.Current?.Dungeon?.Rules?.Lanes == 1)
            screen.HideTowerOneWay(mID, mType == ActorType.AT_SelfTower);
        else if (Battle.Current?.Dungeon?.Rules?.Lanes == 2)
            screen.HideTowerTwoWay(mID, mType == ActorType.AT_SelfTower);
    }

    /// <summary>A tower of a map begins with <see cref="startAttack"/>, since nobody knows its side before.</summary>
    protected override void OnStart()
    {
        if (mActorInfo is not null && !WasPlaced)
            base.OnStart();
    }

    protected override void OnFrame()
    {
        if (!mIsAlive)
            return;
        var target = mCurrentAttackTarget.Actor;
        var isSeen = target is { mType: ActorType.AT_Self } && IsInRange(target);
        Show(ref mAttackLine, "TowerLine", isSeen, Muzzle);
        if (isSeen && mAttackLine is { } line)
            Stretch(line, HitPointOf(target!));
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // One that still stands goes with its map, which is no defeat.
        if (!mIsAlive && Battle.Current?.Dungeon is { CurDungeon: not null, Rules: { } rules } && mActorInfo is not null)
            rules.onTowerDestoried(mID, mType == ActorType.AT_SelfTower);
    }

    private IEnumerator<Wait?> onAttack()
    {
        if (Info.Damage < 1)
            yield break;
        while (mIsAlive)
        {
            yield return Wait.Seconds(Pace);
            if (mIsAlive && Battle.Current?.Dungeon?.mDungeonPause != true && Global.OpenAI)
                Attack();
        }
    }

    private void Attack()
    {
        var near = onSelectTarget(Object, Info.AttackRange + WarningRange, -1, true, 360, true, true);
        var isWarned = near.Exists(static unit => unit.Get<ActorBase>() is { mType: ActorType.AT_Self });
        var target = Choose();
        var isAimedAt = target is { mType: ActorType.AT_Self };
        Show(ref mTowerRangeEffect, "TA_1", isWarned && !isAimedAt, mRangeEffectParent ?? Object);
        Show(ref mTowerAttackEffect, "TA_2", isAimedAt, mRangeEffectParent ?? Object);
        mCurrentAttackTarget = target is null ? default : new PlacedActor(target);
        if (target is null)
            return;
        if (needLookAtTarget)
            LookAtTarget(target.Object.Position);
        playAttack(target.Object);
    }

    /// <summary>Whom it shoots at already; else who attacks a hero here, then the nearest who is no hero, then the nearest.</summary>
    private ActorBase? Choose()
    {
        // Who went away is forgotten, whomever it shoots at meanwhile.
        if (mAttackOurHeroActor.Actor is not { mIsAlive: true } known || !IsInRange(known))
            mAttackOurHeroActor = default;
        if (mCurrentAttackTarget.Actor is { mIsAlive: true, mCanAttach: true } kept && IsInRange(kept))
            return kept;
        if (mAttackOurHeroActor.Actor is { mCanAttach: true } attacker)
            return attacker;
        return onSelectTarget(Object, Info.AttackRange, -1, true, 360, true, true).Select(static unit => unit.Get<ActorBase>()!)
            .OrderBy(static unit => unit.IsHero).ThenBy(unit => Vector3.Distance(unit.Object.Position, Object.Position)).FirstOrDefault();
    }

    private bool IsInRange(ActorBase unit) => Vector3.Distance(unit.Object.Position, Object.Position) <= Info.AttackRange;

    private void Strike(ActorBase target, string path)
    {
        target.onHit(this, -1, false, SkillManager.Instance.getDamage(this, target.Info), false, false, 1, true);
        target.playOtherHitEffect(path, mHitEffect);
    }

    private static Vector3 HitPointOf(ActorBase unit) => (unit.mHitPos.OrNone() ?? unit.Object).Position;

    private void Stretch(SceneObject line, Vector3 to)
    {
        line.SetActive(true);
        line.Position = Muzzle.Position;
        line.LookAt(to);
        line.LocalScale = new Vector3(1, 1, Vector3.Distance(line.Position, to) / Object.WorldPose.Scale.Z);
        line.Snap();
    }

    /// <summary>Makes a mark when it is first needed.</summary>
    private void Show(ref SceneObject? mark, EffectName name, bool isSeen, SceneObject parent)
    {
        if (isSeen && !mark.Exists() && GameManager.Instance.getEffect(name.Text)?.Clone(parent) is { } made)
            marks.Add(mark = made);
        mark.OrNone()?.SetActive(isSeen);
    }
}
