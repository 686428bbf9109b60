/*
 * A press opens the tips for the skill; the pointer leaving, a cancelled press or the object being
 * disabled closes them, while letting go does not.
 */
using Engine;

namespace Game;

/// <summary>Tells of a skill while it is held.</summary>
public sealed class ContinueSkillClick : Component, IPress, IHover
{
    /// <summary>None below 0.</summary>
    public int mSkillID = -1;

    public UGUI_SkillTipsGrid? mSkillTips;

    public void OnPointerDown(Pointer pointer)
    {
        // Id 0 counts as a skill; only negative ids open nothing.
        if (mSkillID >= 0)
            mSkillTips?.ShowAt(mSkillID, Object);
    }

    public void OnPointerExit(Pointer pointer) => Hide();

    public void OnPointerCancel(Pointer pointer) => Hide();

    public void OnPointerUp(Pointer pointer)
    {
    }

    public void OnPointerEnter(Pointer pointer)
    {
    }

    protected override void OnDisable() => Hide();

    private void Hide() => mSkillTips?.Object.SetActive(false);
}
