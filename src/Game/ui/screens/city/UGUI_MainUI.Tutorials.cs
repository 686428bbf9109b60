using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game;

// The buttons that appear as the player gets on, and the tutorials that begin here.
public partial class UGUI_MainUI
{
    private const int LastLevelWithTutorials = 60;
    private const int StripWidth = 1140;
    private const int StripHeight = 307;
    private const int ButtonWidth = 92;

    public UGUI_MainUIIconHide mCardDrawBtnHide = null!;
    public UGUI_MainUIIconHide mHeroFormationBtnHide = null!;
    public UGUI_MainUIIconHide mHalidonBtnHide = null!;
    public UGUI_MainUIIconHide mRecycleBtnHide = null!;
    public UGUI_MainUIIconHide mDailyQuestBtnHide = null!;
    public UGUI_MainUIIconHide mArenaBtnHide = null!;
    public UGUI_MainUIIconHide mEventBtnHide = null!;
    public UGUI_MainUIIconHide mRankBtnHide = null!;
    public UGUI_MainUIIconHide mOrganizationBtnHide = null!;
    public UGUI_MainUIIconHide mFeatBtnHide = null!;
    public UGUI_MainUIIconHide mFriendBtnHide = null!;
    public UGUI_MainUIIconHide mFameBtnHide = null!;
    public UGUI_MainUIIconHide mGemBtnHide = null!;
    public UGUI_MainUIIconHide mTrainBtnHide = null!;
    public UGUI_MainUIIconHide mSpecialEquipBtnHide = null!;

    /// <summary>Flies to a button that was unlocked.</summary>
    public SceneObject mUnlockEffect = null!;

    /// <summary>The ground of the buttons at the bottom, as long as they need.</summary>
    public Rect mRightBottomImageRect = null!;
    public SceneObject[] rightBottomHideBtnList = null!;

    private UGUI_MainUIIconHide[] Holders =>
    [
        mCardDrawBtnHide, mHeroFormationBtnHide, mHalidonBtnHide, mRecycleBtnHide, mDailyQuestBtnHide, mArenaBtnHide, mEventBtnHide, mRankBtnHide,
        mOrganizationBtnHide, mFeatBtnHide, mFriendBtnHide, mFameBtnHide, mGemBtnHide, mTrainBtnHide, mSpecialEquipBtnHide,
    ];

    /// <summary>Shows the buttons that the player has come to, and begins the tutorial that is due.</summary>
    public void setGuideData()
    {
        if (Global.player is { Level: <= LastLevelWithTutorials and var level } && Global.OpenGuide)
        {
            ShowReached(level);
            CityTutorial.All.FirstOrDefault(tutorial => tutorial.IsDue(level))?.Begin();
        }
        else
        {
            foreach (var holder in Holders)
                holder.setShow();
        }

        if (!Global.features.Contains(GameFeature.GF_Ranking))
            mRankBtnHide.setHide(true);
        ShowLocks();
        setRightBottomHideBtnLineWidth(false);
        GuideData.Instance.SaveSystemOpenData();
    }

    /// <summary>Lets a button come into its colours.</summary>
    public IEnumerator<Wait?> showUnlockEffect(MainUIIconHideType eType)
    {
        if (Holders.ElementAtOrDefault((int)eType) is not { } holder)
            yield break;
        holder.setHide(false);
        yield return null;
        var effect = mUnlockEffect.Clone(Object.Parent);
        effect.LocalPosition = Vector3.Zero;
        effect.SetActive(true);
        effect.SetParent(holder.Object.Parent);
        TweenPosition.Begin(effect, 0.3f, holder.Object.LocalPosition);
        yield return Wait.Seconds(2);
        setRightBottomHideBtnLineWidth(true);
        holder.setShow();
        effect.Destroy();
    }

    public void setRightBottomHideBtnLineWidth(bool needAnim)
    {
        var size = new Vector2(StripWidth - ButtonWidth * rightBottomHideBtnList.Count(static b => !b.IsSwitchedOn), StripHeight);
        if (needAnim)
            TweenRectSize.Begin(mRightBottomImageRect.Object, 0.5f, size);
        else
            mRightBottomImageRect.Size = size;
    }

    private void ShowReached(int level)
    {
        (UGUI_MainUIIconHide Holder, bool IsReached)[] states =
        [
            // Whoever left the first level without the tutorial finds their own way to these.
            (mCardDrawBtnHide, Global.GuideStep >= 1 || level > 1),
            (mHeroFormationBtnHide, Global.GuideStep >= 2 || level > 1),
            (mFameBtnHide, IsOpen(SOFT_Fame)),
            (mGemBtnHide, IsOpen(SOFT_Jewel)),
            (mTrainBtnHide, IsOpen(SOFT_Training)),
            (mSpecialEquipBtnHide, IsOpen(SOFT_SpecialEquipment)),
            (mHalidonBtnHide, level >= 32),
            (mRankBtnHide, level >= 25),
            (mOrganizationBtnHide, level >= 23),
            (mRecycleBtnHide, level >= 19),
            (mEventBtnHide, level >= 18),
            (mFeatBtnHide, level >= 17),
            (mFriendBtnHide, level >= 12),
            (mArenaBtnHide, level >= 9),
            (mDailyQuestBtnHide, level >= 8),
        ];
        foreach (var (holder, isReached) in states)
        {
            if (isReached)
                holder.setShow();
            else
                holder.setHide(true);
        }

        bool IsOpen(SystemOnOffManager.ESystemOnOffType feature) => level >= SystemsOnOff.Instance.GetSystemOpenLevel(feature);
    }
}
