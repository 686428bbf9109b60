using Engine;

namespace Game;

/// <summary>Keeps damaging areas from hurting the unit too often.</summary>
public class preAttackState : StateBase
{
    /// <param name="fPosition">How high the effect hangs.</param>
    public void SetState(float fTime, float fPosition, SceneObject? effect, string szPath)
    {
        if (!IsDecidedHere())
            return;
        IsDebuffState = true;
        Begin(StateKind.Debuff, fTime);
        ShowEffect(szPath, effect, fPosition, fTime);
    }

    public void ResetTime(float extendTime) => mStateTime = Now + extendTime;
}
