using Engine;
using static ClientCore.Dungeon;

namespace Game;

// What earns the stars of a stage: the panel beside the fight and the lines on the page of a victory.
public partial class UGUI_FightUI
{
    private const float needShowTime = 5;

    private static readonly System.Numerics.Vector2 campBelowPanel = new(80, -392);
    private static readonly System.Numerics.Vector2 campWithoutPanel = new(80, -182);

    private SceneObject mInfo = null!;
    private SceneObject mInfoBtn = null!;
    private Rect mCampImageRect = null!;
    private List<Label> mConditions = null!;
    private SceneObject[] mConditionsStars = null!;

    private float currentShowTime;
    private bool alreadyShowedInfo;

    /// <summary>The next press opens the panel.</summary>
    private bool mIsShowInfo => !mInfo.IsSwitchedOn;

    public void showInfoBtn()
    {
        mInfoBtn.SetActive(true);
        mAutoFightBtn.LocalPosition = autoFightBesideInfo;
        ShowPanel(true);
    }

    public void hideInfoBtn()
    {
        mInfoBtn.SetActive(false);
        mAutoFightBtn.LocalPosition = autoFightAlone;
        ShowPanel(false);
    }

    public void onClickInfoBtn()
    {
        alreadyShowedInfo = true;
        ShowPanel(mIsShowInfo);
    }

    /// <summary>The panel makes way for the fight once it was read, unless the player has pressed its button.</summary>
    public void CheckHideContidionInfo()
    {
        if (alreadyShowedInfo || !mInfo.IsActive)
            return;
        if (currentShowTime < needShowTime)
            currentShowTime += Clock.Delta;
        else
            onClickInfoBtn();
    }

    /// <summary>Writes a condition in the colour of its state.</summary>
    /// <returns>Whether it is met.</returns>
    public bool displayOneCondition(Label textLabel, StarCondition condition, bool isWin)
    {
        var isMet = DungeonManager.Instance.isConditionFinished(condition);
        var color = !isMet ? "FFA090" : isWin ? "37EA17" : "F6ECBF";
        textLabel.Text = $"<Color=#{color}>{Told(condition)}{(isWin ? "" : AutoWarning(condition))}</Color>";
        return isMet;
    }

    public void displayConditions()
    {
        var shown = Math.Min(IsTowerMap ? 1 : mConditions.Count, Global.conditions.Count);
        for (var i = 0; i < mConditions.Count; i++)
        {
            mConditions[i].Text = "";
            mConditionsStars[i].SetActive(i < shown);
            if (i >= shown)
                continue;
            mConditionsStars[i].Get<Image>()?.Look = displayOneCondition(mConditions[i], Global.conditions[i], false) ? null : Looks.Grey;
        }
    }

    /// <summary>A condition with what is used of it, or how much is missing.</summary>
    internal string Told(StarCondition condition)
    {
        var dungeon = DungeonManager.Instance;
        return (condition.Type, CurDungeon) switch
        {
            (StarConditionType.SCT_FinishDungeon, { } current) => condition.FinishDungeonCondition(current.DungeonGameType, current.DungeonIsBoss == 1 && Errand.EndsWithItsBoss),
            (StarConditionType.SCT_TimeLimitation, not null) => $"{condition} ({dungeon.mDungeonTimeLimitation - dungeon.mCurDungeonTime} used)",
            _ => $"{condition}{dungeon.Missing(condition)}",
        };
    }

    /// <summary>Heroes by themselves care for no star. Where that costs one, whoever lets them fight reads it while he can still steer.</summary>
    private static string AutoWarning(StarCondition condition) => (condition.Type, Global.isAutoFight, DungeonManager.Instance.isConditionFinished(condition)) switch
    {
        (StarConditionType.SCT_DestroyAllSceneObj, true, false) => ": Auto won't",
        (StarConditionType.SCT_DontDestroySceneObj, true, true) => ": Auto may",
        _ => "",
    };

    private void OpenConditions()
    {
        (currentShowTime, alreadyShowedInfo) = (0, false);
        if (Errand.HasConditions && !IsTowerMap)
            showInfoBtn();
        else
            hideInfoBtn();
    }

    private void ShowPanel(bool isOpen)
    {
        mInfo.SetActive(isOpen);
        mCampImageRect.Position = isOpen ? campBelowPanel : campWithoutPanel;
    }
}
