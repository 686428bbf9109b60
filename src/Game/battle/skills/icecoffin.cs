using Engine;

namespace Game;

/// <summary>Holds a unit in ice. While it hangs on the unit, no blow pushes that away.</summary>
public class icecoffin : SkillBase
{
    private float mFrozenTime;
    private SceneObject? mTarget;

    /// <summary>Freezes a unit; the coffin goes when it thaws.</summary>
    public void setCoffin(SceneObject target, float frozenTime, int nSkillID)
    {
        (mTarget, mFrozenTime, mbStart) = (target, Now + frozenTime, true);
        if (target.Get<stunsState>() is { } running)
            running.resetState(nSkillID, frozenTime, true);
        else
            target.Add<stunsState>().setState(nSkillID, frozenTime, true);
    }

    protected override void OnStep()
    {
        if (mbStart && (!mTarget.Exists() || Now > mFrozenTime))
            Object.Destroy();
    }
}
