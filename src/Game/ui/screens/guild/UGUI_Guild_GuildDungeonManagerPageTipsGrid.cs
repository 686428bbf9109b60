/*
 * Shows one dungeon group and the buttons that fit its state: locked, fought now, or chosen as
 * next. Attach works the state out from the ids that the page hands over. Choosing a group only
 * sends the request; the marks move when the page redraws its rows after the reply.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A group of dungeons, and whether it is fought now or next.</summary>
public sealed class UGUI_Guild_GuildDungeonManagerPageTipsGrid : Component
{
    public Image mDungeonGroupIconImage = null!;
    public Label mDungeonGroupNameLabel = null!;
    public SceneObject mmDungeonLimitGuildLevelObj = null!;
    public Label mDungeonLimitGuildLevelLabel = null!;
    public SceneObject mGotoDungeonGroupButtonObj = null!;

    /// <summary>The group comes next.</summary>
    public SceneObject mShowPresettingObj = null!;
    public SceneObject mPresettingButtonObj = null!;

    private GuildDungeon.GuildDungeonGroup? mGuildDungeonGroup;

    /// <param name="forwardName">The group that must be cleared before this one.</param>
    public void Attach(GuildDungeon.GuildDungeonGroup theGuildDungeonGroup, int curGroupID, int curChoseGroupID, int highestGroupID, string forwardName)
    {
        mGuildDungeonGroup = theGuildDungeonGroup;
        mDungeonGroupIconImage.ShowPicture(UIManager.Instance.GetDungeonGroupIconSprite(theGuildDungeonGroup.Icon));
        mDungeonGroupNameLabel.Text = theGuildDungeonGroup.GroupName;
        var group = theGuildDungeonGroup.GroupID;
        // Ids are compared by size: with a highest id of 3, groups 1 to 3 are open and group 4 is
        // locked.
        var isOpen = highestGroupID >= group;
        mmDungeonLimitGuildLevelObj.SetActive(!isOpen);
        mDungeonLimitGuildLevelLabel.Text = $"Pass {forwardName} to unlock.";
        // The states can overlap. With highest 3, current 2 and chosen 3, group 1 offers only the
        // choice, group 2 the way in and the choice, group 3 only the mark, and group 4 none of
        // them.
        mGotoDungeonGroupButtonObj.SetActive(isOpen && group == curGroupID);
        mShowPresettingObj.SetActive(isOpen && group == curChoseGroupID);
        mPresettingButtonObj.SetActive(isOpen && group != curChoseGroupID);
    }

    public void OnPresettingButtonClick()
    {
        if (mGuildDungeonGroup is { } group)
            GameUpdate.Instance.Client?.chooseGuildGroup(group.GroupID);
    }
}
