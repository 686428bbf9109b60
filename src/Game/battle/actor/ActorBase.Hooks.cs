using System.Numerics;
using Engine;

namespace Game;

// Moments at which a kit may step in. Nothing happens here.
public partial class ActorBase
{
    /// <summary>Shows where a skill will land.</summary>
    public virtual void ShowSkillEffect(int nSkillID)
    {
    }

    /// <summary>The name of the picture on a skill's button.</summary>
    public virtual string PictureOf(int nSkillID) =>
        ClientCore.SkillTemplateSet.Instance.getSkillTemplate(mSkillDict[nSkillID].ID).IconUrl;

    public virtual void uKillMe(ActorBase deadman)
    {
    }

    // Clips call these.
    public virtual void playCommonEffectA(int nID)
    {
    }

    public virtual void playCommonEffectB(int nID)
    {
    }

    public virtual void playSkillEffectsA(int nID)
    {
    }

    public virtual void playSkillEffectsB(int nID)
    {
    }

    public virtual void onCast10EndA()
    {
    }

    public virtual void onCast10EndB()
    {
    }

    public virtual void onJumpInA()
    {
    }

    public virtual void onJumpInB()
    {
    }

    /// <summary>The moment at which an attack or skill takes effect.</summary>
    public virtual void onCastSkill()
    {
    }

    /// <summary>The same moment of one of the two models of a couple.</summary>
    public virtual void onCastSkill(bool isHeroA)
    {
    }

    /// <summary>A hit of the unit is about to be critical.</summary>
    protected virtual void OnCritical(SceneObject? target)
    {
    }

    public virtual void onReceiveHeal(int nHeal)
    {
    }

    public virtual void onHealCallBack(int nHeal)
    {
    }

    public virtual void onDodgedHit(ActorBase caster)
    {
    }

    /// <summary>Lets a kit's own shield lower the damage.</summary>
    public virtual void checkSpecialHeroShield(ref int nDamage)
    {
    }

    /// <summary>Asked when a hit would kill; true leaves the unit one life.</summary>
    public virtual bool checkDeathDamageState() => false;

    public virtual void mHideTowerMiniMapIcon()
    {
    }

    public virtual void onTowerDestroy()
    {
    }

    public virtual void playSkillVoice(int nSkillID)
    {
    }

    /// <summary>Takes the kit's effects away when a cast ends or the unit idles. It may be called at any time.</summary>
    public virtual void disableEffect()
    {
    }

    public virtual void SetVisionHitFontOnChangeHero(bool value)
    {
    }

    public virtual void SetEffectOnChangeHero()
    {
    }

    public virtual void OnGameCollisionEnter(SceneObject obj)
    {
    }

    public virtual void OnGameCollisionExit(SceneObject obj)
    {
    }

    /// <summary>A shot or an area of the kit has hit, or landed without a target.</summary>
    public virtual void bulletHitCallback(SceneObject? target, int nSkillID)
    {
    }

    public virtual void bulletMoveForwardCallback(Vector3 endPos)
    {
    }

    public virtual void rangSlowdownCallBack(SceneObject obj)
    {
    }

    public virtual void ExtaSkillDamageTimeCallBack(SceneObject target)
    {
    }

    public virtual void OnDialogOverSetBtnEffect()
    {
    }

    public virtual void OnBombBeHit(ActorBase actor)
    {
    }

    public virtual void BombDestory()
    {
    }

    public virtual void onSuckingDebuff()
    {
    }

    public virtual void RangeDamageCallBack(int damage, bool stateEnd)
    {
    }

    public virtual void onSkillShootBullet(
        ActorBase? target, Vector3 startPosition, Vector3 targetPosition, int skillID, float speed)
    {
    }

    public virtual ActorBase? onClone(int curLife, Vector3 pos, int indexActor, ActorBase srcActor) => null;

    public virtual ActorBase? onMetamorphosis() => null;

    public virtual ActorBase? onMetamorphosisOver() => null;

    // A replayed battle calls these.
    public virtual void onPvPApplySkillEffect(int skillID, float duration, SceneObject? target)
    {
    }

    public virtual void onPvPHitEffect(ActorBase targetScript, int skillID)
    {
    }

    /// <returns>True when the kit played the cast in its own way.</returns>
    public virtual bool processPvPSkills(int nSkillID, SceneObject? target) => false;

    public virtual void onPvPProcessBeforeDestroy()
    {
    }

    public virtual ActorBase? onPvPCreateSpecialActor(ActorType actorType, Vector3 position, int para) => null;
}
