using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// How a unit comes to life, is placed, and runs.
public partial class ActorBase
{
    private const int EnemyLayer = 8;
    private const int PlayerLayer = 16;

    private bool hasStarted;
    private bool blocksAttacksByNature;
    private bool sucksByNature;
    private SceneObject? hitPosByNature;

    /// <summary>True once the unit has run: a pool then gives back one that was placed before.</summary>
    internal bool WasPlaced => hasStarted;

    /// <summary>Sets the unit up for a fight, once in every placement. Kits set what is theirs after the base.</summary>
    public virtual void Init()
    {
        Object.Layer = EnemyLayer;
        mSkillCount = 0;
        bFirstAttackOrHit = true;
        mAttackTarget = null;
        mSkillTarget = null;
        bCheckPositionY = true;
        isSkillStateCannotMove = false;
        mIsCharge = false;
        checkHeroEffect();
        Visibility.ShowWhenHidden();
        if (!mAnimator.Exists())
            return;

        mAnimator.SetInt(_paramHashLife, Info.Life);
        if (!mIsHero && mType == ActorType.AT_Enemy && Battle.Current?.Dungeon is { CurDungeon: not null, Rules: not { Lanes: > 0 } })
            mAnimator.Play(mIsPlayStartAnim ? "Start" : "stand");
        mAnimator.SetBool(_paramisFall, false);
        if (mType == ActorType.AT_Self)
            mIdleVoice.PlaySound();
        removeAllDebuffState();
        mCanAttack = mCanMove = true;
        // The figures of stories take no side, and nobody may choose them.
        mCanAttach = mType != ActorType.AT_Unknown;
        isFirstJoinFight = true;
        mIsAlive = true;
        mFallDown = false;
        mIsAllStateImmune = false;
        if (!mIsSpirite)
            TakeHeroRow();
        if (mType == ActorType.AT_Self)
            setSelfCircle();
        mArrow = Object.Child("arrow");
        mArrow?.SetActive(mType == ActorType.AT_Self);
        ironDefenseState = false;
        foreach (var skill in mSkillDict.Values.ToArray())
            StartPassive(skill);
    }

    public void InitAIController()
    {
        if (!mController.Exists())
            return;
        mActorRadiusWidth = 2 * mController.Radius;
        mController.SlopeLimit = 65;
        mController.StepOffset = 0.01f;
    }

    /// <summary>
    /// Gives the unit a new state of its own, as if it had just been made. The registry does so before it hands out a
    /// unit that a pool gave back.
    /// </summary>
    internal void BeginPlacement()
    {
        EndPlacement();
        RenewPlacement();
    }

    /// <summary>Ends everything that the unit still carries: states, skills, shields, its AI and its own routines.</summary>
    internal void EndPlacement()
    {
        removeAllState();
        foreach (var passing in Object.GetInChildren<IPassing>(withInactive: true))
            ((Component)passing).DestroyNow();
        hideSkillEffect();
        HideBossRangeEffect();
        mLifeBar?.Object.Destroy();
        mHalidomEffect?.Destroy();
        mEffectRangeObject?.Destroy();
        now.Scope.Dispose();
        StopRoutines();
    }

    protected override void OnCreate()
    {
        // Nobody may take the unit for ground, not even while its place is looked up.
        Object.Layer = EnemyLayer;
        mAnimator = Object.GetInChildren<Animator>().FirstOrDefault();
        mController = Object.GetInChildren<CharacterController>().FirstOrDefault();
        mController?.Radius = 0.3f;
        (blocksAttacksByNature, sucksByNature, hitPosByNature) = (mIsBlockAttackState, mIsSuckingState, mHitPos);
        RenewPlacement();
        // The ground is looked for on the layer that new objects are on, and a unit must not stand on itself.
        Object.Layer = EnemyLayer;
        if (Object.Find("shade") is { } shade)
            shade.LocalPosition = new Vector3(0, 0.03f, 0);
        InitAIController();
    }

    protected override void OnEnable() => LiveUnits.Current.Add(this);

    protected override void OnDisable()
    {
        LiveUnits.Current.Remove(this);
        Visibility.End();
    }

    protected override void OnStart()
    {
        hasStarted = true;
        // Whoever fell before this first frame stays dead.
        if (mIsAlive)
            Init();
        Repeat(() =>
        {
            if (!Global.isPvPBattle && Object.IsActive)
                onProcessSecond();
        }, 1, 1);
        if (Battle.Current is { } battle)
            battle.mCallBackToHero = OnDialogOverSetBtnEffect;
    }

    protected override void OnStep()
    {
        if (mIsAlive && !notUpdateLayer)
            Object.Layer = IsPlayerSide ? PlayerLayer : EnemyLayer;
        if (isPuppetTarget)
            return;
        if (mFallDown && Now > mfDeathTime)
            Sink();
        if (mIsVision && Now > mVisionLifeTime + 1)
            EndVision();
        if (mIsMoving)
            MoveToPoint();
        if (mType == ActorType.AT_Self)
            Marks.CarryAim();
    }

    protected override void OnLateFrame()
    {
        if (isPuppetTarget)
            return;
        if (mbHitBackState)
            hitBackUpdate();
        else
            skillUpdate();
    }

    protected override void OnDestroy()
    {
        if (Object.Parent is { Name: "AITempParent" } parent)
            parent.Destroy();
    }

    private void RenewPlacement()
    {
        now = new Placement(now.Number + 1);
        mRelifeSkill.CurColdDown = Now;
        mIsBlockAttackState = blocksAttacksByNature;
        mIsSuckingState = sucksByNature;
        mHitPos = hitPosByNature;
    }

    private void TakeHeroRow()
    {
        var row = CardTemplateSet.Instance.getCardTemplate(mCardID);
        mCardSubType = row.SubType;
        mCardCampType = row.CampType;
        ShowLifeBar();
    }

    /// <summary>Hangs a life bar over the unit, in the colours of its side.</summary>
    private void ShowLifeBar() => GameManager.Instance.mFightFontUI?.setLifeBar(
        Object, mIsHero || IsBuilding, mType is ActorType.AT_Enemy or ActorType.AT_EnemyTower, mIsBoss,
        IsBuilding ? ClientCore.Card.CampType.CT_Unknown : mCardCampType);

    private void StartPassive(Skill skill)
    {
        var low = Vector3.UnitY * 0.03f;
        switch (skill.SkillType)
        {
            case Skill.Type.T_PassivePhyImm:
                this.GetOrAdd<phyImmuneState>().setState(skill.EffectTime);
                break;
            case Skill.Type.T_PassiveSkiImm:
                this.GetOrAdd<skiImmuneState>().setState(skill.EffectTime, null);
                break;
            case Skill.Type.T_PassiveStateImm:
                this.GetOrAdd<stateImmuneState>().setState(skill.EffectTime);
                break;
            case Skill.Type.T_PoisonHalo:
                (skill.EffectRange, skill.EffectTime) = (3.5f, 10000);
                this.GetOrAdd<rangeDamage>().setState(this, skill, 2, mType, null, "", false);
                ShowAura("Moba_duwu", low);
                break;
            case Skill.Type.T_IronDefenseHalo:
                ironDefenseState = true;
                ShowAura("Moba_tiebi", low);
                break;
            case Skill.Type.T_ReduceDamageHalo:
                ShowAura("Moba_quntijianshangSelf");
                break;
            case Skill.Type.T_SelfExplode:
                ShowAura("Moba_zhadanSelf");
                break;
            case Skill.Type.T_ReboundDamageHalo:
                ShowAura("Moba_fanshangSelf");
                break;
            case Skill.Type.T_PassiveHealHalo:
                ShowAura("Buff_Zaishengguanghuan01", Vector3.UnitY * mActorHeight);
                break;
            case Skill.Type.T_PassiveIncreaseDamageHalo:
                ShowAura("Buff_GuWuguanghuan", low);
                break;
            case Skill.Type.T_PassiveForbiddenHealHalo:
                ShowAura("Buff_JinLiao", low);
                break;
            case Skill.Type.T_PassiveClearBuffHalo:
                ShowAura("Buff_JingHua01", low);
                break;
        }
    }

    /// <summary>Hangs an effect on the unit that goes when the unit dies.</summary>
    private void ShowAura(EffectName name, Vector3 at = default)
    {
        if (NewEffect(name) is not { } effect)
            return;
        effect.HangBelow(Object, at);
        effect.GetOrAdd<deathDestroy>();
    }

    private void Sink()
    {
        var way = mDeathPos - Object.Position;
        if (way.Length() > 0.1f)
            Object.Position += way.Unit() * MathF.Min(0.05f, way.Length());
    }

    private void MoveToPoint()
    {
        var way = (mTargetPos - Object.Position) with { Y = 0 };
        var isThere = way.Length() <= Clock.Delta * Info.MoveSpeed;
        if (!isThere && !IsHeldUp(way.Length()))
        {
            mController?.MoveAt(way.Unit() * Info.MoveSpeed);
            return;
        }

        if (isThere)
            Object.Position = mTargetPos;
        mIsMoving = false;
        mAnimator?.SetBool(_paramisRun, false);
        var dungeonWaits = mIsStoryAnimMovingState && !mIsStoryMovingState;
        mIsStoryMovingState = false;
        if (!dungeonWaits)
            return;
        mIsStoryAnimMovingState = false;
        Battle.Current?.Dungeon?.onStoryMoveEnd();
    }
}
