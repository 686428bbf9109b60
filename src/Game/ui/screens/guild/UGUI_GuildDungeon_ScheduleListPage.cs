/*
 * Shows how far guilds have come in their dungeons. Opening the page empties the list and asks the
 * server; the answer fills it with one row for each entry.
 */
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
        // Emptied first, so that rows from an earlier opening don't stand there until the answer
        // comes.
        OnGetGroupPassRanking([]);
        Client?.getGroupPassRanking();
    }

    public void OnClosePageButtonClick() => Object.SetActive(false);

    [Hears]
    public void OnGetGroupPassRanking(List<GuildDungeon.GroupPassInfo> groupPass)
    {
        UIManager.Instance.Fill(mScheduleListGroup, groupPass, static (UGUI_GuildDungeon_SchedulePageTipsGrid row, GuildDungeon.GroupPassInfo entry) => row.Attach(entry));
    }
}
