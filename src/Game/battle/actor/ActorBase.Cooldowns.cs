using ClientCore;
using Engine;

namespace Game;

// When skills are ready again, and passive skills that attacks and casts set off.
public partial class ActorBase
{
    /// <summary>True while the skill is not ready, and for one that the unit hasn't got.</summary>
    public virtual bool isColddown(int nSkillID)
    {
        if (!mSkillDict.TryGetValue(nSkillID, out var skill))
            return true;
        if (!mSkillIsTouchOff || nSkillID != mNoCDSkillID)
            return skill.CurColdDown > Now;
        // After a short block the skill is free once, whether it was ready or not.
        mSkillIsTouchOff = mSetSkillNotOpenCD > Now;
        return mSkillIsTouchOff;
    }

    public void setColddownTime(int nSkillID)
    {
        if (Battle.IsDecidedHere && mSkillDict.TryGetValue(nSkillID, out var skill))
            skill.CurColdDown = Now + skill.ColdDown * (Get<ArcaneAura>()?.mPercent ?? 1);
    }

    /// <summary>Makes all skills of the player's hero ready.</summary>
    public void clearAllSkillCD()
    {
        if (mType != ActorType.AT_Self || GameManager.Instance.mFightUI is null)
            return;
        foreach (var (key, skill) in mSkillDict)
        {
            if (skill.CurColdDown <= Now)
                continue;
            skill.CurColdDown = Now;
            onSkillCDReduce(key);
        }
    }

    /// <summary>Tells the screen that a wait became shorter.</summary>
    public void onSkillCDReduce(int nSkillID)
    {
        if (mType == ActorType.AT_Self)
            GameManager.Instance.mFightUI?.onSkillCDReduce(nSkillID);
    }

    /// <summary>Blocks one skill for a short while, whatever its cooldown, or lifts the block.</summary>
    public void SetSkillIsTouchOff(bool value, int SkillID)
    {
        if (value)
            mSetSkillNotOpenCD = Now + 5;
        mNoCDSkillID = SkillID;
        mSkillIsTouchOff = value;
    }

    /// <summary>Sets how long the block lasts.</summary>
    public void SetSkillNotOpenCDToAI(float fTime) => mSetSkillNotOpenCD = Now + fTime;

    /// <summary>Heals the unit for a while; the screen's heal button calls it.</summary>
    public void relifeSkill()
    {
        if (!mIsAlive || !mCanAttach)
            return;
        Rest(mRelifeSkill);
        this.GetOrAdd<relifeSkillState>().setState(5, Info.MaxLife / 10);
    }

    public void relifeRune()
    {
        if (mIsAlive && mCanAttach)
            this.GetOrAdd<relifeSkillState>().setState(1, Info.MaxLife / 2);
    }

    /// <summary>Lets the passive skills act that a common attack sets off, the last one first.</summary>
    protected void checkAttackState(ref int nDamage, SceneObject target)
    {
        if (Global.isPvPBattle || mCurSkillID != 1 || target.Get<ActorBase>() is not { } struck)
            return;
        for (var i = mExtraSkills.Count - 1; i >= 0; i--)
            AttackTrigger.Pull(this, mExtraSkills[i], struck, ref nDamage);
    }

    /// <summary>The skill's effect number taken as a share, per 10,000.</summary>
    internal static int ShareOf(int whole, Skill skill) => (int)((double)skill.EffectNumber * whole / 10000);

    private bool IsRested(Skill skill) => skill.CurColdDown < Now;

    private void Rest(Skill skill) => skill.CurColdDown = Now + skill.ColdDown;

    private void HealFriendsOnCast()
    {
        foreach (var skill in mExtraSkills)
        {
            if (skill.SkillType != Skill.Type.T_PassiveTriggerHeal || !IsRested(skill))
                continue;
            Rest(skill);
            foreach (var friend in onSelectFriend(Object, skill.Range, -1, true, 360, true, false))
            {
                var unit = friend.Get<ActorBase>()!;
                unit.onHeal(this, ShareOf(unit.Info.RealMaxLife, skill), false, false, true);
            }
        }
    }
}
