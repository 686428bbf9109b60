/*
 * Fills the row of states for the steered hero and explains the skill behind a state that is
 * clicked.
 */
using Engine;

namespace Game;

// What acts on heroes.
public partial class UGUI_FightUI
{
    /// <summary>
    /// One buffer serves every refresh; entries from the returned count on may be left over from an
    /// earlier one and must not be shown.
    /// </summary>
    private readonly ShownState[] states = new ShownState[8];

    private UGUI_FightUIBuffElement[] mFightSelfBuffs = null!;

    /// <param name="icon">Named as its picture.</param>
    public void onClickState(SceneObject icon)
    {
        var head = icon.GetInParents<UGUI_FightUIHeadElement>();
        // An icon on a head belongs to that head's hero, any other icon to the steered one.
        var hero = head is null ? Hero : mDict.Values.FirstOrDefault(known => known.element == head)?.actor;
        if (hero?.SkillBehind(icon.Name) is { } skill)
            mSkillDescObj.Explain(skill);
    }

    private void updateSelfBuff()
    {
        var count = Hero is { } hero ? ShownState.Read(hero, Clock.Time, states) : 0;
        for (var i = 0; i < mFightSelfBuffs.Length; i++)
        {
            var cell = mFightSelfBuffs[i];
            cell.SetActive(i < count);
            if (i < count)
                states[i].Show(cell.mBuffImage, cell.mBuffBgImage, cell.mColddownImage, cell.mCDLabel);
        }
    }
}
