/*
 * Reads the kind of page from the current errand, and for a CavernsErrand also its event and
 * whether it runs against time; other errands give null and false.
 */
using ClientCore;

namespace Game;

// What scripts know of the errand.
public partial class UGUI_DungeonInfoUI
{
    public static DungeonInfoType mDgnInfoType => Errand.PageKind;

    public static ActivityDungeon.Info? mAtyDetailInfo => (Errand as CavernsErrand)?.Event;

    public static bool mIsShowBoosChallenging => Errand is CavernsErrand { IsAgainstTime: true };
}
