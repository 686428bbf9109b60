using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Marks on the ground, sounds, and drops that fly to the unit.
public partial class ActorBase
{
    public void ShowDirectionEffect()
    {
    }

    public void ShowHalfRangeEffect(float fRange)
    {
    }

    public void ShowRangeEffect(float fRange)
    {
    }

    public void setSkillEffectDirection(Quaternion quater)
    {
    }

    public void hideSkillEffect()
    {
    }

    public void ShowBossRangeEffect(float fRange)
    {
    }

    public void HideBossRangeEffect()
    {
    }

    public void setEffectRange(EffectRangeType eType, Vector3 vScale, float fScaleTime, float fDestroyTime) =>
        setEffectRange(eType, true, Vector3.Zero, vScale, fScaleTime, fDestroyTime);

    public void setEffectRange(
        EffectRangeType eType, bool bFollowSelf, Vector3 vPos, Vector3 vScale, float fScaleTime, float fDestroyTime)
    {
    }

    public void setSelfCircle()
    {
    }

    public void clearSelfCircle()
    {
    }

    public void disableRangeObject()
    {
    }

    public virtual void playSound(int nIndex)
    {
    }

    public void stopSound(int nIndex)
    {
    }

    /// <summary>Shakes the view when this is the player's hero.</summary>
    public void ShakeCamera(float magnitude, float time, int shakeCnt, bool useChildCamera)
    {
    }

    public void onDropEffect(SceneObject? effect, string szPath, SceneObjReward? reward)
    {
    }
}
