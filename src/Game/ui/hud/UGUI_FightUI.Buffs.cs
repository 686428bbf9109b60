namespace Game;

// What acts on the hero that is steered.
public partial class UGUI_FightUI
{
    private readonly ShownState[] states = new ShownState[8];

    private UGUI_FightUIBuffElement[] mFightSelfBuffs = null!;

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
