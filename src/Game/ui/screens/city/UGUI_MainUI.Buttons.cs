/*
 * Decides which buttons of the city the player sees. ShowButtons goes through them by level,
 * feature and tutorial step, then has the events and locks redrawn and fits the strip at the
 * bottom to what is left. The rules hold back buttons only while IsTaught is true; for others, the
 * IsReady checks and the level checks in Show pass at once. Server features can still keep a
 * button away from everybody.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// The buttons that appear as the player gets on.
public partial class UGUI_MainUI
{
    internal const int AchievementsLevel = 17;

    /// <summary>
    /// Level 60 is still taught, 61 no longer.
    /// </summary>
    private const int LastLevelWithTutorials = 60;
    private const int StripWidth = 1140;
    private const int StripHeight = 307;
    private const int ButtonWidth = 92;

    public SceneObject mChallengeDungeonBtn = null!;
    public SceneObject vipShop = null!;
    public SceneObject monthCard = null!;
    public SceneObject mAwakeningBtn = null!;
    public SceneObject mEquipDrawBtn = null!;
    public SceneObject mShopBtn = null!;
    public SceneObject mDuelsBtn = null!;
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

    /// <summary>The ground of the buttons at the bottom, as long as they need.</summary>
    public Rect mRightBottomImageRect = null!;
    public SceneObject[] rightBottomHideBtnList = null!;

    /// <summary>
    /// In the order of MainUIIconHideType, so a value of that enum is the index of its button here.
    /// A new button needs the same place in both.
    /// </summary>
    private UGUI_MainUIIconHide[] Holders =>
    [
        mCardDrawBtnHide, mHeroFormationBtnHide, mHalidonBtnHide, mRecycleBtnHide, mDailyQuestBtnHide, mArenaBtnHide, mEventBtnHide, mRankBtnHide,
        mOrganizationBtnHide, mFeatBtnHide, mFriendBtnHide, mFameBtnHide, mGemBtnHide, mTrainBtnHide, mSpecialEquipBtnHide,
    ];

    /// <summary>Whoever isn't taught any more, or doesn't want to be, finds all buttons at once.</summary>
    private static bool IsTaught => Global.player is { Level: <= LastLevelWithTutorials } && Global.OpenGuide;

    /// <summary>
    /// Each button of the list that is switched off takes 92 from the width: with three off, 1140
    /// becomes 864. The height stays. It counts the state at the time of the call, so buttons must
    /// be switched first.
    /// </summary>
    public void setRightBottomHideBtnLineWidth(bool needAnim)
    {
        var size = new Vector2(StripWidth - ButtonWidth * rightBottomHideBtnList.Count(static b => !b.IsSwitchedOn), StripHeight);
        if (needAnim)
            TweenRectSize.Begin(mRightBottomImageRect.Object, 0.5f, size);
        else
            mRightBottomImageRect.Size = size;
    }

    /// <summary>Beginners aren't shown everything at once.</summary>
    private static bool IsReady(int level) => !IsTaught || Global.player?.Level >= level;

    /// <summary>
    /// True as well when there is no player, because IsTaught is then false.
    /// </summary>
    private static bool IsReady(FeatureGate feature) => !IsTaught || feature.IsOpen;

    /// <summary>Nothing else decides which buttons are there, but for those of what runs for some time only.</summary>
    private void ShowButtons()
    {
        var level = Global.player?.Level ?? 0;
        // Asks the gate itself and not IsReady, so this button waits for its feature even when the
        // player isn't taught.
        mChallengeDungeonBtn.SetActive(FeatureGate.Challenges.IsOpen);
        vipShop.SetActive(Global.features.Contains(GameFeature.GF_VipUI) && IsReady(VipShopLevel));
        monthCard.SetActive(IsReady(MonthCardLevel));
        mAwakeningBtn.SetActive(IsReady(FeatureGate.Awakening));
        mEquipDrawBtn.SetActive(IsReady(FeatureGate.EquipmentDraw));
        mShopBtn.SetActive(IsReady(FeatureGate.Shop));

        // Until then, it leads to nothing but the arena, which has a button of its own.
        mDuelsBtn.SetActive(IsReady(FeatureGate.Tower));

        // Whoever left the first level without the tutorial finds their own way to these.
        Show(mCardDrawBtnHide, Global.GuideStep > FirstStep.PlaceOf("GuideStep1") || level > 1);
        // Beginners at level 1 get it by passing the tutorial step; from level 2 on, the step no
        // longer matters.
        Show(mHeroFormationBtnHide, Global.GuideStep > FirstStep.PlaceOf("GuideStep2") || level > 1);
        Show(mFameBtnHide, FeatureGate.Fame.IsOpen);
        Show(mGemBtnHide, FeatureGate.Jewels.IsOpen);
        Show(mTrainBtnHide, FeatureGate.Training.IsOpen);
        Show(mSpecialEquipBtnHide, FeatureGate.SpecialEquipment.IsOpen);
        // For the taught, these levels are the first at which the button shows: at 24 the ranking
        // is still hidden, at 25 it appears if the server offers it.
        Show(mHalidonBtnHide, level >= 32);
        Show(mRankBtnHide, level >= 25, GameFeature.GF_Ranking);
        Show(mOrganizationBtnHide, level >= 23);
        Show(mRecycleBtnHide, level >= 19);
        Show(mEventBtnHide, level >= CityWays.EventsLevel);
        Show(mFeatBtnHide, level >= AchievementsLevel);
        Show(mFriendBtnHide, level >= 12);
        Show(mArenaBtnHide, level >= 9);
        Show(mDailyQuestBtnHide, level >= 8);
        // The icons of events depend on the level too, so they are drawn again here from the list
        // already received.
        ShowEvents();
        ShowLocks();
        // Comes last, because it counts the buttons that the calls above have left switched off.
        setRightBottomHideBtnLineWidth(false);
    }

    /// <summary>
    /// A button in unlocked stays visible even if its level isn't reached. The feature is a second
    /// condition that nothing overrides: without GF_Ranking, the ranking stays hidden at level 70
    /// too.
    /// </summary>
    private void Show(UGUI_MainUIIconHide button, bool isReached, GameFeature? feature = null)
    {
        if ((isReached || !IsTaught || unlocked.Contains(button)) && (feature is null || Global.features.Contains(feature.Value)))
            button.setShow();
        else
            button.setHide(true);
    }
}
