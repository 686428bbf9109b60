/*
 * Lists the groups of challenge dungeons and switches between that list and the page of one group.
 * The field gotoDungeonGroupID steers what Ask requests: −1 stands for all groups, another value
 * for that group alone. Opening the window and going back both show the list, close the smaller
 * pages and then ask. The answers draw the list or, through showDungeons, the chosen group.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The groups of challenge dungeons, and the dungeons of one of them.</summary>
public sealed partial class UGUI_ChallengeDungeonUI : UGUI_UIBase
{
    public Image mImage = null!;
    public SceneObject mGroupPage = null!;
    public GridLayout mGroupGrid = null!;
    public SceneObject mGroupElement = null!;

    /// <summary>The groups' small pictures, by the number that the server gives.</summary>
    public Picture[] mGroupTextures = [];

    private List<ChallengeDungeon.Group> mCurGroups = [];

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        ShowPage(isGroup: false);
        onClickClosePreview();
        onClickCloseRecommendedPage();
        // Until the answer comes the list's page is on view, even if gotoDungeonGroupID names a
        // group; showDungeons then changes the page.
        Ask();
    }

    [Hears]
    public void onGetChallengeDungeons(string backgroundImageUrl, List<ChallengeDungeon.Group> groups)
    {
        mCurGroups = groups;
        // While a group's page is up, the new list only serves to redraw that group. Find gives
        // null if the group is gone, and showDungeons then leads back to the list.
        if (mDungeonPage.IsActive)
        {
            showDungeons(groups.Find(static group => group.GroupID == gotoDungeonGroupID));
            return;
        }

        mGroupElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mGroupGrid);
        foreach (var group in groups)
            AddGroup(group);
        // The first new group gives the picture, or else the last one that is always open. With
        // neither, the picture stays as it is.
        ShowPicture(groups.Find(IsNew) ?? groups.FindLast(static group => group.AlwaysOpen));
    }

    public void OnSelectGroup(SceneObject obj)
    {
        if (mCurGroups.Find(group => $"{group.GroupID}" == obj.Name) is { } chosen)
            showDungeons(chosen);
    }

    public void OnClickBackToMain()
    {
        gotoDungeonGroupID = -1;
        ShowPage(isGroup: false);
        onClickClosePreview();
        onClickCloseRecommendedPage();
        Ask();
    }

    public void onClickExit()
    {
        gotoDungeonGroupID = -1;
        LeadBack();
    }

    private static bool IsNew(ChallengeDungeon.Group group) => group is { AlwaysOpen: false, Opened: true, Flag: not 0 };

    private static void Ask()
    {
        if (gotoDungeonGroupID == -1)
            Client?.getChallengeDungeons();
        else
            Client?.getChallengeDungeonGroup(gotoDungeonGroupID);
    }

    private void AddGroup(ChallengeDungeon.Group group)
    {
        var obj = UIManager.Instance.AddChildElementByTemplete(mGroupElement, $"{group.GroupID}");
        var cell = obj.Get<UIElementScript>()!;
        var isOpen = group.AlwaysOpen || group.Opened;
        cell.mName.Show(group.GroupName);
        cell.mTimeText.Show(group.AlwaysOpen ? "" : group.getFormatedTimeString(false));
        cell.mLock?.SetActive(!isOpen);
        cell.mNew?.SetActive(IsNew(group));
        obj.Get<Button>()!.IsEnabled = isOpen;
        // The text is used as an index: "2" takes mGroupTextures[2]. Text that is no number, or a
        // number out of range, leaves the copy's own picture.
        if (int.TryParse(group.GroupImageUrl, out var picture) && picture >= 0 && picture < mGroupTextures.Length)
            cell.mRawImage!.Picture = mGroupTextures[picture];
        cell.mRawImage!.Look = isOpen ? null : Looks.Grey;
        // Each new group goes to the very front, so if A and then B are new, B ends up before A.
        if (IsNew(group))
            obj.SiblingIndex = 0;
    }

    private void ShowPicture(ChallengeDungeon.Group? group)
    {
        if (group is { GroupBackgroundImageUrl: { Length: > 0 } name })
            Run(Global.ShowGroupIn(mImage, name));
    }

    private void ShowPage(bool isGroup)
    {
        mDungeonPage.SetActive(isGroup);
        mGroupPage.SetActive(!isGroup);
    }
}
