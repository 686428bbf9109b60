/*
 * Writes the battle's texts and counters and decides which of their plates are visible. RestLabels
 * puts them into their starting state, and ShowFloor then adapts them to the endless tower. The
 * setters only write what they are given, while checkGatherInfo works out its counts from the
 * dungeon and has to be called again when they change.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// The time, the name of the stage, and the numbers of battles that have their own.
public partial class UGUI_FightUI
{
    /// <summary>
    /// In seconds.
    /// </summary>
    private const double LevelGuideTime = 3;

    private SceneObject mTimePlate = null!;
    private Label mTimeLabel = null!;
    private SceneObject mStage = null!;
    private Label mStageName = null!;
    private Label mSelfAttackBuffLevel = null!;
    private Label mSelfAttackNumLabel = null!;
    private Label mSelfKillLabel = null!;
    private Label mEnemyKillLabel = null!;
    private SceneObject mTowersObject = null!;
    private Label mSelfTowersLabel = null!;
    private Label mEnemyTowersLabel = null!;

    /// <summary>Explains the levels of a tower map, for a moment.</summary>
    private SceneObject mLevelGuide = null!;
    private SceneObject?[] mEndlessInfos = null!;
    private Label mEndlessInfoLabel = null!;
    private SceneObject mGatherInfoObject = null!;
    private Label mGatherInfoNum = null!;
    private SceneObject mItemInfoObject = null!;
    private Label mGatherItemNum = null!;

    /// <summary>
    /// Read from the plates themselves, so it is only as fresh as the last checkGatherInfo.
    /// </summary>
    internal bool CountsFinds => mGatherInfoObject.IsActive || mItemInfoObject.IsActive;

    /// <summary>
    /// Shares its label with setMobaTime; the later call wins.
    /// </summary>
    public void setTopRightLabel(string szText) => mTimeLabel.Text = szText;

    /// <param name="nTime">In seconds.</param>
    public void setMobaTime(int nTime) => mTimeLabel.Text = $"{nTime / 60:00}:{nTime % 60:00}";

    public void setLevelLabel(int nLevel) => mSelfAttackBuffLevel.Text = $"{nLevel}";

    public void setAttackNum(int nNum) => mSelfAttackNumLabel.Text = $"Attack +{nNum}%";

    public void setKillNum(bool isSelf, int killNum) => (isSelf ? mSelfKillLabel : mEnemyKillLabel).Text = $"{killNum}";

    public void ShowTowers(int own, int others)
    {
        mTowersObject.SetActive(true);
        (mSelfTowersLabel.Text, mEnemyTowersLabel.Text) = ($"{own}", $"{others}");
    }

    /// <summary>
    /// Any value but an empty one or "1" also makes the joystick refuse touches and keys.
    /// </summary>
    public void setFightGuideStr(string str) => FightUIGuideStr = str;

    public void MobaLevelShowGuide()
    {
        mLevelGuide.SetActive(true);
        // Without this, a second call two seconds after the first would have its guide hidden
        // after one second by the older timer.
        StopRoutine(nameof(MobaShowLevelTimer));
        Run(MobaShowLevelTimer());
    }

    public IEnumerator<Wait?> MobaShowLevelTimer()
    {
        yield return Wait.Seconds(LevelGuideTime);
        mLevelGuide.SetActive(false);
    }

    public void checkGatherInfo()
    {
        var dungeon = DungeonManager.Instance;
        // Needs both a current dungeon and something to gather; the count reads as found/total.
        mGatherInfoObject.SetActive(CurDungeon is not null && dungeon.mGatherInfoCount > 0);
        mGatherInfoNum.Text = $"{dungeon.mCurGetGatherInfo}/{dungeon.mGatherInfoCount}";

        // Where nothing is hidden and no star asks for it, nobody breaks things.
        var things = dungeon.mDungeonSceneObject?.Points;
        var isWanted = Global.conditions.Exists(static star => star.Type == Dungeon.StarConditionType.SCT_DestroyAllSceneObj);
        // With the star, any one object is enough to show the plate; without it, at least one must
        // hold something other than a buff. No dungeon or no list of objects hides it.
        mItemInfoObject.SetActive(CurDungeon is not null && things?.Values.Any(find => isWanted || find is { RewardType: not SceneObjReward.Type.SORT_Buff }) == true);
        mGatherItemNum.Text = $"{dungeon.mDestroyWreckObjectCount} of {things?.Count}";
    }

    private void RestLabels()
    {
        mTowersObject.SetActive(false);
        mTimePlate.LocalPosition = Vector3.Zero;
        mTimeLabel.Text = "";
        mLevelGuide.SetActive(false);
        // Outside a dungeon the name is empty, which hides the plate in the next step.
        mStageName.Text = CurDungeon?.Name ?? "";
        mStage.SetActive(mStageName.Text.Length > 0);
        checkGatherInfo();
    }

    /// <summary>
    /// Has to run after RestLabels, which would show the stage's plate again if the dungeon has a
    /// name.
    /// </summary>
    private void ShowFloor()
    {
        // Places in the array may be empty and are passed over.
        foreach (var info in mEndlessInfos)
            info?.SetActive(IsEndlessTower);
        if (IsEndlessTower)
            mStage.SetActive(false);
        // Without a tower the number is left as it was; its plates are hidden then.
        if (Fight?.EndlessTower?.CurrentStage is { } floor)
            mEndlessInfoLabel.Text = $"{floor}";
    }
}
