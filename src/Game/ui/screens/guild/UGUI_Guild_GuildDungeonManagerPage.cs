/*
 * Lists the guild's dungeon groups and keeps track of which one is chosen to come next. InitPage
 * clears the list and asks the server; the answer stores the groups and sets how rows are filled.
 * A row sends a new choice itself, and the reply to it arrives here and redraws the rows.
 */
using ClientCore;
using Engine;
using static ClientCore.GuildDungeon;

namespace Game;

/// <summary>The groups of dungeons of the guild, where those who lead it choose the next one.</summary>
public sealed partial class UGUI_Guild_GuildDungeonManagerPage : FadingPage
{
    public RecycledList mDungeonGroupListGroup = null!;

    private List<GuildDungeonGroup> groups = [];
    /// <summary>
    /// The chosen group by its GroupID, not its index; -1 until the server has told it.
    /// </summary>
    private int mCurrentChoseGroupID = -1;

    private static UGUI_GuildUI? Window => UIManager.Instance.getUI<UGUI_GuildUI>("GuildUI");

    public void InitPage()
    {
        FadeIn();
        mDungeonGroupListGroup.Clear();
        Client?.getGuildDungeonGroups();
    }

    [Hears]
    public void OnGetGuildDungeonGroups(
        GuildSystem.Result result, int curGroupID, int curChoseGroupID, int highestChoseGroupID, List<GuildDungeonGroup> theGroups)
    {
        if (UGUI_GuildUI.IsRefused(result))
            return;

        (groups, mCurrentChoseGroupID) = (theGroups, curChoseGroupID);
        mDungeonGroupListGroup.Count = groups.Count;
        // The groups and the choice are read from the fields whenever a row is filled, so a later
        // choice needs only a Refill. The first row has no forerunner and gets an empty name; the
        // row at index 2 gets the name of the group at index 1.
        mDungeonGroupListGroup.Fill = (row, index) => row.Get<UGUI_Guild_GuildDungeonManagerPageTipsGrid>()!.Attach(
            groups[index], curGroupID, mCurrentChoseGroupID, highestChoseGroupID, index > 0 ? groups[index - 1].GroupName : "");
        mDungeonGroupListGroup.Refill();
    }

    [Hears]
    public void OnChooseGuildGroup(GuildSystem.Result result, int newChoseGroupID)
    {
        if (UGUI_GuildUI.IsRefused(result))
            return;

        Message.Instance.sendNotice("Success!");
        mCurrentChoseGroupID = newChoseGroupID;
        // A known group needs only a redraw. One that isn't in the list means the list is out of
        // date, so it is fetched whole.
        if (groups.Exists(group => group.GroupID == newChoseGroupID))
            mDungeonGroupListGroup.Refill();
        else
            Client?.getGuildDungeonGroups();
    }

    public void OnGotoDungeonGroupButtonClick()
    {
        Window?.ClosePage();
        UIManager.Instance.OpenUIAsync("GuildDungeonSceneUI");
    }

    public void OnRuleButtonClick() => Window?.mGuildDungeonRulePage.InitPage();

    public void OnClosePageButtonClick() => Object.SetActive(false);
}
