using ClientCore;
using Engine;

namespace Game;

// The icons of what runs for some time only.
public partial class UGUI_MainUI
{
    private const int FirstTopUp = 5;
    private const int Fund = 6;
    private const int SignIn = 13;
    private const int OnlineTime = 33;
    private const int DoubleRewards = 46;
    private const int LevelOffer = 55;
    private const int TotalTopUp = 65;
    private const int FirstFestival = 101;
    private const int FestivalGoals = 106;
    private const int LastFestival = 109;
    private const int mMinLimitDrawID = 301;
    private const int mMaxLimitDrawID = 399;
    private const int TopUpLevel = 10;
    private const int CentreLevel = 8;
    private const int MonthCardLevel = 14;
    private const int VipShopLevel = 20;
    private const int FundLevel = 21;
    private const string TopUpMark = "initrecharge.txt";
    private const string NoData = "{}";

    private static readonly int[] activitiesAtOpening = [FirstTopUp, OnlineTime, LevelOffer, FestivalGoals];

    /// <summary>Hardly any level brings more than one new icon, so that beginners can look at each.</summary>
    private static readonly CityActivity[] activityIcons =
    [
        new(OnlineTime, null, static m => m.OnlineRewardHint),
        new(DoubleRewards, null),
        new(SignIn, static m => m.signActivity) { Level = 3 },
        new(22, static m => m.sevenDaysGoalActivity, static m => m.sevenDaysGoalHint) { Level = 3 },
        new(12, static m => m.sevenOpenPack, static m => m.sevenOpenPackHint) { Level = 5 },
        new(FirstTopUp, static m => m.initialRechargeActivity, static m => m.initialRechargeHint) { Level = TopUpLevel },
        new(FirstFestival, static m => m.Festival, static m => m.FestivalHint) { Level = 12, Last = LastFestival, Silent = 103 },
        new(56, null, static m => m.mMonthlyCardHint) { Level = MonthCardLevel },
        new(mMinLimitDrawID, static m => m.limitDraw, static m => m.limitDrawHint) { Level = 15, Last = mMaxLimitDrawID },
        new(27, static m => m.WheelOfFortune, static m => m.WheelOfFortuneHint) { Level = 16 },
        new(61, static m => m.slotMachineObject, static m => m.slotMachineHint) { Level = 17 },
        new(64, static m => m.mTreasureObject, static m => m.mTreasureHint) { Level = 19 },
        new(TotalTopUp, static m => m.mAccumulativeBtn, static m => m.mAccumulativeHint) { Level = 22 },
        new(41, static m => m.TimeLimitCommodity) { Level = 23 },
        new(35, null, static m => m.recommendcommodityObj) { Level = 24 },
        new(48, static m => m.FacebookActivity) { Level = 25 },
    ];

    /// <summary>Those of the activity centre that light its dot.</summary>
    private static readonly HashSet<int> commonRewards =
    [
        3, .. Enumerable.Range(6, 6), .. Enumerable.Range(14, 8), .. Enumerable.Range(23, 4), 28, 31, 32,
        .. Enumerable.Range(42, 4), .. Enumerable.Range(51, 4), 58, 201, 202, 203,
    ];

    public GridLayout mActivityGroup = null!;
    public SceneObject limitDraw = null!;
    public SceneObject limitDrawHint = null!;
    public SceneObject sevenDaysGoalActivity = null!;
    public SceneObject sevenDaysGoalHint = null!;
    public SceneObject initialRechargeActivity = null!;
    public SceneObject initialRechargeHint = null!;
    public SceneObject signActivity = null!;
    public Image signHint = null!;
    public SceneObject WheelOfFortune = null!;
    public SceneObject WheelOfFortuneHint = null!;
    public SceneObject Festival = null!;
    public SceneObject FestivalHint = null!;
    public SceneObject OnlineReward = null!;
    public SceneObject OnlineRewardHint = null!;
    public SceneObject TimeLimitCommodity = null!;
    public SceneObject FacebookActivity = null!;
    public SceneObject sevenOpenPack = null!;
    public SceneObject sevenOpenPackHint = null!;
    public SceneObject recommendcommodityObj = null!;
    public SceneObject mMonthlyCardHint = null!;
    public SceneObject slotMachineObject = null!;
    public SceneObject slotMachineHint = null!;
    public SceneObject mTreasureObject = null!;
    public SceneObject mTreasureHint = null!;
    public SceneObject mAccumulativeBtn = null!;
    public SceneObject mAccumulativeHint = null!;
    public Image mAccumulativeImage = null!;
    public SceneObject GrowthFund = null!;
    public SceneObject cdKey = null!;
    public Image commonActivitiesHint = null!;
    public Image mVipRewardNoticeHint = null!;

    private List<Activity> running = [];

    private Routine? chestWait;

    /// <summary>Events begin and end at midnight.</summary>
    public override void OnNewDay() => UpdateActivitiesList();

    /// <summary>Asks again for what a purchase or a new level may have changed.</summary>
    [Hears(nameof(BuyResourcesMessage.Instance.CallbackFunction))]
    [Hears(nameof(UGUI_VIPUI.RechargeGems))]
    public void UpdateActivitiesList()
    {
        if (GameUpdate.Instance.Client is not { } client)
            return;
        client.getActivityList();
        client.getActivityInfo(OnlineTime);
        client.getActivityInfo(LevelOffer);
        client.getActivityInfo(FestivalGoals);
    }

    [Hears]
    public void onGetActivityList(List<Activity> activities)
    {
        running = activities;
        ShowEvents();

        // Today's present waits from the first moment on, whether or not anybody has asked about it.
        if (activities.Exists(static a => a is { ID: SignIn, HasReward: true }))
            Global.isSignedToday = false;
        signHint.SetActive(!Global.isSignedToday);
        NoticeFestival(activities);

        if (activities.Exists(static a => a.ID == DoubleRewards))
            Global.doubleadrCache.GetDoubleadr();
        Global.doubleadrCache.CheckIsOver(activities);
        if (activities.Exists(static a => a.ID == TotalTopUp))
            GameUpdate.Instance.Client?.getActivityInfo(TotalTopUp);
        if (Global.player?.VipLevel < 1 || UGUI_VIPUI.isTheLatestVipRewardsData && UGUI_VIPUI.vipInfos is not null)
            SetVipRewardHint();
        else
            GameUpdate.Instance.Client?.getAllVipInfo();
    }

    [Hears]
    public void onGetActivityInfo(int actID, string jsonString)
    {
        var hasData = jsonString != NoData;
        var json = Json.Parse(jsonString);
        switch (actID)
        {
            case FirstTopUp when !hasData:
                running.RemoveAll(static a => a.ID == FirstTopUp);
                initialRechargeActivity.SetActive(false);
                break;
            case FirstTopUp:
                OfferFirstTopUp();
                break;
            case SignIn when hasData:
                signHint.SetActive(!Global.isSignedToday);
                break;
            case OnlineTime:
                OnlineReward.SetActive(hasData && !json["AllGot"].Bool);
                chestWait?.Stop();
                chestWait = Run(AwaitChest(json));
                break;
            case DoubleRewards:
                Global.doubleadrCache.OnGetActivityInfo(json["multiple"].Int);
                break;
            case LevelOffer:
                ShowLevelOffer(jsonString, json);
                break;
            case TotalTopUp when hasData:
                mAccumulativeImage.Show($"{Global.HeroIconResourceDirectoryPrefix}/{json["Icon"].Text}");
                break;
            case FestivalGoals:
                UGUI_FestivalUI.setFestivalTargetData(jsonString);
                break;
        }
    }

    [Hears]
    public void OnGetAllVipInfo(int curExperience, List<VipInfo> infos)
    {
        (UGUI_VIPUI.vipInfos, UGUI_VIPUI.isTheLatestVipRewardsData) = (infos, true);
        SetVipRewardHint();
    }

    /// <summary>Notices a gift of the player's VIP level that was not claimed yet.</summary>
    [Hears(nameof(UGUI_VIPUI.GotRewards))]
    public void SetVipRewardHint()
    {
        var level = Global.player?.VipLevel ?? 0;
        showVipRewardNotice = UGUI_VIPUI.vipInfos?.Exists(i => !i.Got && i.CurVipLevel > 0 && i.CurVipLevel <= level) == true;
        mVipRewardNoticeHint.SetActive(showVipRewardNotice);
    }

    private void ShowEvents()
    {
        foreach (var icon in activityIcons)
        {
            var events = IsReady(icon.Level) ? running.FindAll(a => icon.Holds(a.ID)) : [];
            icon.Icon?.Invoke(this).SetActive(events.Count > 0);
            icon.Dot?.Invoke(this).SetActive(events.Exists(a => a.HasReward && a.ID != icon.Silent));
        }

        var others = running.FindAll(static a => !Array.Exists(activityIcons, icon => icon.Holds(a.ID)));
        cdKey.SetActive(IsReady(CentreLevel) && (others.Count > 0 || Global.features.Contains(GameFeature.GF_ActiveKey)));
        commonActivitiesHint.SetActive(others.Exists(static a => a.HasReward && commonRewards.Contains(a.ID)));
        GrowthFund.SetActive(IsReady(FundLevel) && running.Exists(static a => a.ID == Fund));
    }

    private void NoticeFestival(List<Activity> activities)
    {
        if (Global.bFestivalState || !activities.Exists(static a => a.ID is >= FirstFestival and <= LastFestival))
            return;
        Global.bFestivalState = true;
        CheckshowFestivalNoticeUI();
    }

    /// <summary>Lights the dot once the next chest for the time spent here can be opened.</summary>
    private IEnumerator<Wait?> AwaitChest(Json times)
    {
        var waiting = times["Rewards"].Where(static chest => chest["Status"].Int == 0).Select(static chest => chest["Time"].Int).ToList();
        if (waiting.Count == 0)
            yield break;
        yield return Wait.Seconds(Math.Max(0, waiting.Min() - times["Online"].Int) + 1);
        UpdateActivitiesList();
    }

    /// <summary>Shows the offer by itself, once on this machine.</summary>
    private static void OfferFirstTopUp()
    {
        var mark = Utils.GetDocumentPath() + TopUpMark;
        if (Global.player?.Level != TopUpLevel || File.Exists(mark))
            return;
        UIManager.Instance.OpenUIAsync("InitialRechargeUI");
        Utils.WriteFile(mark, []);
    }
}
