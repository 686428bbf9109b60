using ClientCore;
using Engine;

namespace Game;

/// <summary>Digs through his enemies, hides in a shell that feeds on their blows, and lets the ground quake.</summary>
public sealed partial class SandKing : HeroKit
{
    private float mOrgMoveSpeed;

    /// <summary>His figure, weapon and all: out of sight while the shell is up.</summary>
    public SceneObject mWeapon = null!;

    /// <summary>All of them show while he digs.</summary>
    public SceneObject[] mBurrowStrike = [];
    public SceneObject mShield = null!;
    public Shield mShieldScript = null!;
    [Shown("playSkill10SelfEffect", 1)]
    public SceneObject mEpicenterSelf = null!;
    public SceneObject mEpicenter = null!;
    public SceneObject? mPassiveShieldEffect;

    public SandKing()
    {
        mActorHeight = 1.7f;
        Skills =
        [
            new(2, burrowStrike) { Range = 6, Mark = AimMark.Line, IsCastInPlace = true, Reads = "param effectTime (effectRange)" },
            new(3, onSandStorm) { Range = 6, IsCastInPlace = true, Reads = "effectNumber" },
            new(10, onEpicenter) { Range = 5, Mark = AimMark.Line, IsCastInPlace = true, Reads = "param effectNumber" },
            new(4) { Reads = "effectNumber effectTime (percent)" },
        ];
    }

    public override void Init()
    {
        mWeapon.SetActive(true);
        base.Init();
    }

    /// <summary>As a boss he shows how far his shell will call.</summary>
    public override void ShowSkillEffect(int nSkillID)
    {
        if (nSkillID == KitSkill.Two && mIsBoss)
            ShowRangeEffect(Two.Range);
        else
            base.ShowSkillEffect(nSkillID);
    }

    public override void commonAttack() => Sweep(0.6f, falls: false);

    public override void commonRangeAttack() => Sweep(1, falls: true);

    /// <summary>Digs ahead, and throws up whoever stands above.</summary>
    public void burrowStrike()
    {
        foreach (var effect in mBurrowStrike)
            Show(effect, 2);
        Begin(
            new Rush { Seconds = 1, Reach = One.EffectRange, Angle = 180, IsElusive = true, EndsWithCast = true, Meets = ThrowUp },
            ahead: One.Range);
        checkPassiveSkill(KitSkill.One);
    }

    /// <summary>Raises the shell, which everyone near must strike. The skill lasts until the shell bursts.</summary>
    public void onSandStorm()
    {
        const float TauntTime = 3, Longest = 10;
        if (mShield.IsActive)
        {
            onCastEnd();
            return;
        }

        checkPassiveSkill(KitSkill.Two);
        mOrgMoveSpeed = Info.MoveSpeed;
        if (Battle.IsDecidedHere)
            Info.MoveSpeed = 0.5f;
        isSkillStateCanMove = true;
        mWeapon.SetActive(false);
        Show(mShield, Longest);
        mShieldScript.mType = IsPlayerSide ? ActorType.AT_Friend : ActorType.AT_Enemy;
        mShieldScript.mParent = this;
        mShieldScript.setActorInfo(Info);
        foreach (var enemy in Enemies(Two.Range, withTowers: true))
            enemy.GetOrAdd<forceAttackState>().setState(enemy, TauntTime, mShield);
    }

    /// <summary>The shell has burst.</summary>
    public void shieldExplode() => onCastEnd();

    public void onEpicenter()
    {
        checkPassiveSkill(KitSkill.Ultimate);
        Leave(mEpicenter, 2);
        Strike(Ultimate, 90, push: 1, shake: Heavy, then: [ShowHit, Jolt]);
    }

    /// <summary>His ultimate shields his friends; with the upgraded passive skill, the other two do as well.</summary>
    public void checkPassiveSkill(int nSkillID)
    {
        if (nSkillID == KitSkill.Ultimate || Passive is { IsUpgraded: true })
            ShieldFriends(mPassiveShieldEffect);
    }

    public override void onCastEnd()
    {
        LeaveShell();
        base.onCastEnd();
    }

    /// <summary>Called by the clip of his ultimate.</summary>
    public void onPvPShowCastProcess()
    {
        if (Global.isPvPBattle)
            showCastProcess(Ultimate.ID, 2);
    }

    /// <summary>As long as the shell can be seen, it takes the hits.</summary>
    protected override void OnStruck(in HitInfo hit)
    {
        if (mShield.IsActive)
            mShieldScript.Feed(hit);
        else
            base.OnStruck(hit);
    }

    protected override void RestoreSheet() => LeaveShell();

    private void ThrowUp(ActorBase enemy)
    {
        Stun(enemy, One);
        Hit(enemy, One, push: 0.6f);
    }

    private static void Jolt(ActorBase enemy, Skill skill) => ChangePace(enemy, -skill.EffectNumber, 0.5f, skill);

    private void LeaveShell()
    {
        if (mWeapon.IsSwitchedOn)
            return;
        mWeapon.SetActive(true);
        mShieldScript.mIsAlive = false;
        Info.MoveSpeed = mOrgMoveSpeed;
        isSkillStateCanMove = false;
        // Its last pieces still stop blows.
        GameManager.Instance.disableGameObject(mShield, 0.2f, Object);
    }
}
