using ClientCore;
using Engine;
using static ClientCore.Dungeon.GameType;

namespace Game;

/// <summary>One way of the tower with the stage that comes next there.</summary>
public sealed class UGUI_WayOfTowerItem : Component
{
    public Image mPicture = null!;
    public Label mName = null!;
    public Label mTask = null!;
    public Label mChallengeNum = null!;

    /// <summary>-1 while the way has none.</summary>
    public int mDungeonID { get; private set; } = -1;

    public WayOfTowerType mWayType { get; private set; }

    /// <summary>What has to be done, which differs from stage to stage.</summary>
    public static string TaskOf(Dungeon dungeon) => dungeon.DungeonGameType switch
    {
        GT_Guard => "Escort: bring the cart to the gate.",
        GT_Defense => "Defence: hold your base until the last wave has fallen.",
        GT_TwoTowers => "Two lanes: destroy the enemy base. Either lane leads there.",
        _ => "One lane: destroy the enemy base at its end.",
    };

    public void Show(int dungeonID, WayOfTowerType way)
    {
        (mDungeonID, mWayType) = (dungeonID, way);
        Object.SetActive(dungeonID != -1);
        var dungeon = DungeonSet.Instance.getDungeon(dungeonID);
        mName.Text = dungeon.Name;
        mTask.Text = TaskOf(dungeon);
        mPicture.Show($"tower/{(dungeon.DungeonGameType is GT_Guard or GT_Defense or GT_TwoTowers ? dungeon.DungeonGameType : GT_Tower)}");
    }

    /// <summary>Stages without a limit have none left and none a day.</summary>
    public void Show(Dungeon.Detail detail) =>
        mChallengeNum.Text = $"Remaining Reward Chances: {Math.Max(0, detail.ChallengeNum)}/{Math.Max(0, detail.MaxChallengeNum)}";

    public void OnClickItem()
    {
        GuideStepBase.TryComplete("GuideMoba.TryCompleteStep6");
        if (mDungeonID == -1)
            return;
        Global.curDungeonGroupID = mDungeonID;
        Object.GetInParents<UIBase>()?.LeadTo(new UGUI_DungeonInfoUI.Arguments { Errand = new WayOfTowerErrand { Stage = mDungeonID }, mWayType = mWayType });
    }
}
