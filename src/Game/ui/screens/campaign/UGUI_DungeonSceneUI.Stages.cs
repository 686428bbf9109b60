/*
 * Draws the stages of a chapter on the page of the current mode and answers presses on them.
 * setDungeons shows that page, hands the stages to its nodes through ShowStage and hides the nodes
 * left over. On the way ShowStage notes the newest open stage in mNewDungeonID, which the
 * tutorials compare, and moves the single marker there if that stage is still to be won. A press
 * opens the stage's window or tells why it is locked.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.Dungeon.Type;

namespace Game;

// The stages of the chosen chapter, each mode with a page of its own.
public partial class UGUI_DungeonSceneUI
{
    private const int FirstStage = 1001001;

    /// <summary>So much further than other medals reach those of bosses.</summary>
    private const float CrownWidth = 26;

    public SceneObject mNormalDungeonPage = null!;
    public SceneObject mHeroDungeonPage = null!;
    public SceneObject mPurgatoryDungeonPage = null!;
    public UGUI_DungeonSceneElement[] mSceneElements = null!;
    public UGUI_DungeonSceneElement[] mHeroSceneElements = null!;
    public UGUI_DungeonSceneElement[] mPurgatorySceneElements = null!;

    /// <summary>Marks the stage that is the next to be won.</summary>
    public SceneObject mEffect = null!;

    /// <summary>What shines of it.</summary>
    public SceneObject mShine = null!;

    /// <summary>Where its arrow stands: beside the stage, as the name of another one may be above it.</summary>
    public SceneObject mArrow = null!;

    /// <summary>
    /// Holds the last challengeable stage that ShowStage came across, whether won or not.
    /// </summary>
    private int mNewDungeonID;

    public void setDungeons(int nIndex, List<Dungeon.MetaData> list)
    {
        // Hidden first, because ShowStage only turns it on: in a chapter that is wholly won it
        // stays off.
        mEffect.SetActive(false);
        mNormalDungeonPage.SetActive(dungeonType == T_Normal);
        mHeroDungeonPage.SetActive(dungeonType == T_Hero);
        mPurgatoryDungeonPage.SetActive(dungeonType == T_Purgatory);
        var nodes = dungeonType switch
        {
            T_Hero => mHeroSceneElements,
            T_Purgatory => mPurgatorySceneElements,
            _ => mSceneElements,
        };
        for (var i = 0; i < nodes.Length; i++)
        {
            if (i < list.Count)
                ShowStage(nodes[i], list[i], isLast: i == list.Count - 1);
            else
                nodes[i].SetActive(false);
        }

        // Has to follow the loop, as the lessons depend on the mNewDungeonID found there.
        if (dungeonType == T_Normal)
            TeachOnMap();
        Global.DungeonScenceUIneedResetPage = false;
    }

    /// <summary>Only one thing at a time says that it comes next.</summary>
    protected override void OnFrame() => mShine.SetActive(GuideUI.Instance?.Wanted?.Window != Object.Name);

    public void onClickOpenDungeonInfo(UGUI_DungeonSceneElement node)
    {
        // The stage's ID is read from the object's name, which must be a plain number or int.Parse
        // throws.
        var id = int.Parse(node.Object.Name);
        if (node.mCanChallenge)
        {
            TeachStage(id);
            // The marker keeps its old parent while hidden, so being active is checked as well.
            if (mEffect.IsActive && mEffect.Parent == node.Object)
                Global.DungeonScenceUIneedResetPage = true;
            GotoDungeonByDungeonMetaID(id);
            return;
        }

        if (GuideUI.Instance is { } guide)
        {
            guide.ClearAll();
            guide.ClearCallback();
        }

        var level = DungeonSet.Instance.getDungeon(id).LevelLimitation;
        // With a limit of 25, level 24 gets the first text and level 25 the second. Without a
        // player the comparison is false, which also gives the second.
        Message.Instance.sendNotice(Global.player?.Level < level
            ? $"This stage is locked. Reach Lv.{level} to unlock."
            : "This stage is locked. Please clear the previous stage first.");
    }

    public void GotoDungeonByDungeonMetaID(int ID)
    {
        if (ID == -1)
            return;
        LeadTo(new UGUI_DungeonInfoUI.Arguments { Errand = new StageErrand { Stage = ID } });
    }

    private void ShowStage(UGUI_DungeonSceneElement node, Dungeon.MetaData stage, bool isLast)
    {
        var row = DungeonSet.Instance.getDungeon(stage.ID);
        node.Show(stage, row, stage.ID == FirstStage);
        node.mDungeonLine.SetActive(!isLast);
        ShowBox(node.mLevelBox, stage, row.GroupID);
        if (!stage.CanChallenge)
            return;
        // Later stages overwrite earlier ones: with stages 1 and 2 won, 3 open and 4 locked, this
        // ends at 3, and so does the marker.
        mNewDungeonID = row.ID;
        if (stage.IsPassed)
            return;
        mEffect.SetParent(node.Object, keepWorldPose: false);
        mEffect.LocalPosition = Vector3.Zero;
        mEffect.SiblingIndex = 0;
        mArrow.LocalPosition = new Vector3(row.DungeonIsBoss == 1 ? -CrownWidth : 0, 0, 0);
        mEffect.SetActive(true);
    }

    private void ShowBox(UGUI_DungeonLevelBox? box, Dungeon.MetaData stage, int group)
    {
        if (box is null)
            return;
        (box.dungeonType, box.groupID, box.mDungeonSceneUI, box.rewardPage) = (stage.Type, group, this, GetRewardByStarDetailInfoPage);
        // Passes null when there is no box data for the chapter or the stage.
        box.Show(Data.GetBoxRewards(stage.Type, group)?.GetValueOrDefault(stage.ID), stage.IsPassed);
    }
}
