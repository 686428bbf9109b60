using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Marks on the ground, sounds, and drops that fly to the unit.
public partial class ActorBase
{
    public ref SceneObject? enemyDirectionEffect => ref Marks.ThreatArrow;

    public ref SceneObject? enemyHalfRangeEffect => ref Marks.ThreatHalf;

    public ref SceneObject? enemyRangeEffect => ref Marks.ThreatCircle;

    private GroundMarks Marks => now.Marks ??= new GroundMarks(this);

    public void ShowDirectionEffect() => Marks.ShowArrow();

    public void ShowHalfRangeEffect(float fRange) => Marks.ShowHalf(fRange);

    public void ShowRangeEffect(float fRange) => Marks.ShowCircle(fRange);

    /// <summary>Turns the marks that show where the player aims.</summary>
    public void setSkillEffectDirection(Quaternion quater) => GroundMarks.TurnAim(quater);

    /// <summary>Takes away the marks of an enemy's skill.</summary>
    public void hideSkillEffect() => now.Marks?.HideThreats();

    public void ShowBossRangeEffect(float fRange) => Marks.ShowBossRing(fRange);

    public void HideBossRangeEffect() => now.Marks?.HideBossRing();

    public void setEffectRange(EffectRangeType eType, Vector3 vScale, float fScaleTime, float fDestroyTime) =>
        setEffectRange(eType, true, Vector3.Zero, vScale, fScaleTime, fDestroyTime);

    /// <summary>Shows a mark that grows.</summary>
    /// <param name="vPos">Where it stays when it does not follow the unit.</param>
    public void setEffectRange(
        EffectRangeType eType, bool bFollowSelf, Vector3 vPos, Vector3 vScale, float fScaleTime, float fDestroyTime) =>
        Marks.ShowGrowing(eType == EffectRangeType.ERT_Circle, bFollowSelf ? null : vPos, vScale, fScaleTime, fDestroyTime);

    /// <summary>Shows the ring under the hero that the player steers, and the pointer over it.</summary>
    public void setSelfCircle()
    {
        if (!mEffectRangeObject.Exists())
        {
            mEffectRangeObject = NewEffect("NotifyPanel");
            mEffectRangeObject?.HangBelow(Object, Vector3.UnitY * 0.05f);
        }

        mEffectRangeObject?.SetActive(true);
        mArrow?.SetActive(true);
    }

    public void clearSelfCircle()
    {
        mEffectRangeObject.OrNone()?.SetActive(false);
        mArrow?.SetActive(false);
    }

    public void disableRangeObject() => clearSelfCircle();

    /// <summary>The player has taken the unit, or left it: the ring and the colours over it tell which one it is.</summary>
    internal void ShowWhoSteers()
    {
        if (mType == ActorType.AT_Self)
            setSelfCircle();
        else
            clearSelfCircle();
        if (!mIsAlive)
            return;
        mLifeBar?.Object.Destroy();
        ShowLifeBar();
    }

    public virtual void playSound(int nIndex)
    {
        if (nIndex < 0 || nIndex >= mSoundList.Count)
            Log.Warning($"Unknown audio source {nIndex} for {Object.Name}");
        else
            mSoundList[nIndex].PlaySound();
    }

    public void stopSound(int nIndex) => mSoundList.ElementAtOrDefault(nIndex)?.Stop();

    /// <summary>Shakes the view when this is the player's hero.</summary>
    public void ShakeCamera(float magnitude, float time, int shakeCnt, bool useChildCamera)
    {
        if (mType == ActorType.AT_Self)
            CameraManager.Instance.ShakeCamera(magnitude, time, shakeCnt, useChildCamera);
    }

    /// <summary>Lets something appear that the unit gets.</summary>
    internal void TakeDrop(EffectName name, Vector3 from, SceneObjReward? reward)
    {
        var effect = GameManager.Instance.getActorEffect(name.Text, GameManager.Instance.getEffect(name.Text), true);
        effect?.Position = from;
        onDropEffect(effect, name.Text, reward);
    }

    /// <summary>Lets a drop fly to the unit and gives the player's side what it holds.</summary>
    /// <param name="szPath">The pool that the effect goes back to.</param>
    public void onDropEffect(SceneObject? effect, string szPath, SceneObjReward? reward)
    {
        if (Battle.Current is not { } battle)
            return;
        effect.OrNone()?.SetParent(battle.Object);
        // Not on the unit: what a drop holds must not be lost with whoever collects it.
        battle.Run(playDropEffect(new PlacedActor(this), effect, szPath, reward));
    }

    /// <summary>A new copy of the effect of that name, below the battle's object.</summary>
    internal SceneObject? NewEffect(EffectName name) =>
        GameManager.Instance.getEffect(name.Text) is { } template ? createEffects(template) : null;

    private static IEnumerator<Wait?> playDropEffect(
        PlacedActor collector, SceneObject? effect, string szPath, SceneObjReward? reward) =>
        new FlyingDrop(effect, szPath, reward).FlyTo(collector);
}
