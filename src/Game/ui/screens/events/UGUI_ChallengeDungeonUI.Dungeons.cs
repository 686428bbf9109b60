/*
 * Shows the dungeons of one group as rows, and opens smaller pages for pass rewards and for heroes
 * with a bonus. Control enters through showDungeons, either with the server's answer or from the
 * list of groups, and it stores the group in mCurGroup. Claiming a reward and listing the heroes
 * read that field, so showDungeons must have accepted a group before them. A successful claim asks
 * for the group again, and the answer redraws the rows.
 */
using ClientCore;
using Engine;

namespace Game;

// The dungeons of one group, their rewards, and who brings more there.
public partial class UGUI_ChallengeDungeonUI
{
    private static readonly Color locked = new(0.6f, 0.6f, 0.64f);

    public SceneObject mDungeonPage = null!;
    public GridLayout mDungeonGrid = null!;
    public SceneObject mDungeonElement = null!;
    public Label mGroupName = null!;
    public SceneObject mDungeonTimeTitle = null!;
    public Label mDungeonTimeText = null!;

    public SceneObject mPreviewPage = null!;
    public GridLayout mPreviewGrid = null!;
    public SceneObject mPreviewElement = null!;

    public SceneObject mRecommendedPage = null!;
    public GridLayout mRecommendedGrid = null!;
    public SceneObject mRecommendedElement = null!;

    /// <summary>
    /// Set only once showDungeons has found the group open, and not cleared on the way back to the
    /// list.
    /// </summary>
    private ChallengeDungeon.Group? mCurGroup;

    /// <summary>Without the group, or when it has closed meanwhile, all groups are shown again.</summary>
    [Hears(nameof(Client.OnGetChallengeDungeonGroup))]
    public void showDungeons(ChallengeDungeon.Group? group)
    {
        // With the page already up, an answer to a question about a group other than
        // gotoDungeonGroupID is dropped, so that it can't replace the one on view.
        var isOfAnother = mDungeonPage.IsSwitchedOn && Client?.Question is C2S_GetChallengeDungeonGroup asked && asked.GroupID != gotoDungeonGroupID;
        if (isOfAnother || !UIManager.Instance.MayOpen(mDungeonPage))
            return;
        // The pattern fails for null as well as for a closed group. OnClickBackToMain also sets
        // the ID to −1, so the request that it sends is for all groups.
        if (group is not { Opened: true })
        {
            OnClickBackToMain();
            return;
        }

        (mCurGroup, gotoDungeonGroupID) = (group, group.GroupID);
        ShowPicture(group);
        ShowPage(isGroup: true);
        mGroupName.Text = group.GroupName;
        mDungeonTimeTitle.SetActive(!group.AlwaysOpen);
        mDungeonTimeText.Text = group.AlwaysOpen ? "" : group.getFormatedTimeString(false);
        mDungeonElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mDungeonGrid);
        // A dungeon without an entry in PassRewards passes null on, and AddDungeon then hides its
        // reward box.
        foreach (var dungeon in group.Dungeons)
            AddDungeon(dungeon, group.PassRewards.GetValueOrDefault(dungeon.ID));
    }

    /// <summary>
    /// The row's name is the dungeon's ID, given by AddDungeon; int.Parse throws if a row is named
    /// in any other way.
    /// </summary>
    public void OnClickDungeon(SceneObject obj) =>
        LeadTo(new UGUI_DungeonInfoUI.Arguments { Errand = new ChallengeErrand { Stage = int.Parse(obj.Name) } });

    /// <summary>Claims what was earned, and shows what can be.</summary>
    public void onClickPreviewReward(UIElementScript cell)
    {
        if (cell is { canClaim: true, Claimed: false })
        {
            // The cell's mID is the dungeon's ID. The rows exist only after showDungeons has set
            // mCurGroup.
            Client?.claimChallengeDungeonPassReward(mCurGroup!.GroupID, cell.mID);
            return;
        }

        mPreviewPage.SetActive(true);
        UIManager.Instance.Fill(mPreviewGrid, mPreviewElement, "re", cell.mRewards, (UGUI_BaseRewardTipsGrid shown, Reward reward) =>
        {
            shown.Attach(reward);
            shown.mExtraObject?.SetActive(cell.Claimed);
        });
    }

    public void onClickClosePreview() => mPreviewPage.SetActive(false);

    [Hears]
    public void onClaimChallengeDungeonPassReward(SysError result, List<Reward> rewards)
    {
        if (result != SysError.E_Ok)
            return;
        Message.Instance.SendGetRewardPrompt(rewards);
        // The row's box changes only when this answer arrives, not here.
        Client?.getChallengeDungeonGroup(mCurGroup!.GroupID);
    }

    public void onClickRecommendedPage()
    {
        mRecommendedPage.SetActive(true);
        var heroes = mCurGroup!.BonusCards.OrderByDescending(static bonus => bonus.Percent);
        UIManager.Instance.Fill(mRecommendedGrid, mRecommendedElement, "hero", heroes, static (UGUI_BaseRewardTipsGrid cell, ChallengeDungeon.BonusCard bonus) =>
        {
            cell.AttachCard(CardTemplateSet.Instance.getCardTemplate(bonus.CardID));
            // Percent counts hundredths of what is shown: 1500 gives +15%.
            cell.mRecommondAddLabel.Show($"Rewards <color=#FFFFFF>+{bonus.Percent / 100}%</color>");
        });
    }

    public void onClickCloseRecommendedPage() => mRecommendedPage.SetActive(false);

    private void AddDungeon(Dungeon.MetaData dungeon, ChallengeDungeon.PassReward? pass)
    {
        var row = DungeonSet.Instance.getDungeon(dungeon.ID);
        var obj = UIManager.Instance.AddChildElementByTemplete(mDungeonElement, $"{dungeon.ID}");
        var cell = obj.Get<UIElementScript>()!;
        cell.mID = dungeon.ID;
        cell.mText.Show($"x{row.VitalityNeed}");
        cell.mName.Show(dungeon.CanChallenge ? row.Name : $"{row.Name} <color=#FF0000>(Locked)</color>");
        if (!dungeon.CanChallenge)
            cell.mName!.Color = locked;
        obj.Get<Button>()!.IsEnabled = dungeon.CanChallenge;
        cell.mIcon.Show($"HeadIcon/{row.DungeonIcon}");
        (cell.mRewards, cell.canClaim, cell.Claimed) = (pass?.Rewards ?? [], pass?.CanClaim == true, pass?.Claimed == true);
        cell.mBoxImage.SetActive(pass is not null);
        // Claimed is tested first, so a reward with both flags set takes sprite 2; one that can be
        // claimed takes 1, and otherwise 0. The index is read even when the box is hidden, so the
        // array must be filled.
        cell.mBoxImage!.Picture = cell.mBoxSprites[cell.Claimed ? 2 : cell.canClaim ? 1 : 0];
    }
}
