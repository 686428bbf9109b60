/*
 * Runs as a timed buff on its bearer, while ShowTime puts the icon on the caster. SetState stores
 * the caster, skill and length that the later changes of time draw on, so it has to come first.
 */
using Engine;

namespace Game;

/// <summary>Shows that a unit made others immune to skills.</summary>
public class BKBState : StateBase
{
    private PlacedActor mCaster;
    private int mSkillid;
    private float mTime;

    /// <param name="caster">Who shows the icon.</param>
    public void SetState(ActorBase caster, int skillid, float fTime, SceneObject? effect)
    {
        if (!Admits(StateKind.Buff))
            return;
        (mCaster, mSkillid, mTime) = (new PlacedActor(caster), skillid, fTime);
        Begin(StateKind.Buff, fTime);
        ShowTime(fTime);
        HideEffects();
        if (ShowEffect($"bkbEffect{effect?.Id}", effect, 1.5f) is { } shown)
            shown.LocalScale = System.Numerics.Vector3.One;
    }

    /// <summary>Lets it last once more as long as at first.</summary>
    public void refreshTime()
    {
        mStateTime = Now + mTime;
        ShowTime(mTime);
    }

    public void refreshTime(float fTime)
    {
        mStateTime += fTime;
        ShowTime(mTime);
    }

    public void SubTimeByNum(float ftime)
    {
        mStateTime -= ftime;
        // The icon gets what is left: 10 seconds, cut by 2 after 4 have passed, show as 4.
        ShowTime(mStateTime - Now);
    }

    public override void subBuffByPercent(float percent)
    {
        Shorten(percent);
        ShowTime(mTime);
    }

    /// <summary>
    /// Without a caster no icon is shown, but the state's own time has changed all the same.
    /// </summary>
    private void ShowTime(float seconds) => mCaster.Actor?.addBuffToList(mSkillid, seconds, false, true);
}
