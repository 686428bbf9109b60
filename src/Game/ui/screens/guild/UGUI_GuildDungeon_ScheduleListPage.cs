using ClientCore;
using Engine;

namespace Game;

/// <summary>How far all guilds have come in their dungeons.</summary>
public sealed partial class UGUI_GuildDungeon_ScheduleListPage : FadingPage
{
    public RecycledList mScheduleListGroup = null!;

    public void InitPage()
    {
        FadeIn();
        OnGetGroupPassRanking([]);
        Client?.getGroupPassRanking();
    }

    public void OnClosePageButtonClick() => Object.SetActive(false);

    [Hears]
    public void OnGetGroupPassRanking(List<GuildDungeon.GroupPassInfo> groupPass)
    {
        mScheduleListGroup.Count = groupPass.Count;
        mScheduleListGroup.Fill = (row, index) => row.Get<UGUI_GuildDungeon_SchedulePageTipsGrid>()!.Attach(groupPass[index]);
        mScheduleListGroup.Refill();
    }
}
