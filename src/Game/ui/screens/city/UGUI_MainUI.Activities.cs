/*
 * Keeps the icons and dots of timed events in step with the server. onGetActivityList stores the
 * list in running, and ShowEvents turns it into icons by the table activityIcons; what no icon
 * there holds goes to the common centre. Details of single events arrive in onGetActivityInfo. The
 * reply about the time spent online starts a wait that ends by asking for everything again, which
 * keeps that dot current without any press.
 */
using ClientCore;
using Engine;

namespace Game;

// The icons of what runs for some time only.
public partial class UGUI_MainUI
{
    private const int TopUpLevel = 10;
    private const int CentreLevel = 8;
    private const int MonthCardLevel = 14;
    private const int VipShopLevel = 20;
    private const int FundLevel = 21;
    private const string TopUpMark = "initrecharge.txt";
    /// <summary>
    /// Compared as exact text, so only this very string counts as an answer without data.
    /// </summary>
    private const string NoData = "{}";

    private static readonly int[] activitiesAtOpening = [EventID.FirstTopUp, EventID.OnlineTime, EventID.LevelOffer, EventID.FestivalGoals];

    /// <summary>Hardly any level brings more than one new icon, so that beginners can look at each.</summary>
    private static readonly CityActivity[] activityIcons =
    [
        new(EventID.OnlineTime, null, static m => m.OnlineRewardHint),
        new(EventID.DoubleRewards, null),
        new(EventID.SignIn, static m => m.signActivity) { Level = 3 },
        new(EventID.SevenDays, static m => m.sevenDaysGoalActivity, static m => m.sevenDaysGoalHint) { Level = 3 },
        new(EventID.FirstDays, static m => m.sevenOpenPack, static m => m.sevenOpenPackHint) { Level = 5 },
        new(EventID.FirstTopUp, static m => m.initialRechargeActivity, static m => m.initialRechargeHint) { Level = TopUpLevel },
        new(EventID.FestivalStalls, static m => m.Festival, static m => m.FestivalHint) { Level = 12, Last = EventID.FestivalCrown, Silent = EventID.FestivalBargains },
        new(EventID.MonthCards, null, static m => m.mMonthlyCardHint) { Level = MonthCardLevel },
        new(EventID.FirstStarDraw, static m => m.limitDraw, static m => m.limitDrawHint) { Level = 15, Last = EventID.LastStarDraw },
        new(EventID.Wheel, static m => m.WheelOfFortune, static m => m.WheelOfFortuneHint) { Level = 16 },
        new(EventID.Slots, static m => m.slotMachineObject, static m => m.slotMachineHint) { Level = 17 },
        new(EventID.TreasureHunt, static m => m.mTreasureObject, static m => m.mTreasureHint) { Level = 19 },
        new(EventID.TopUpDays, static m => m.mAccumulativeBtn, static m => m.mAccumulativeHint) { Level = 22 },
        new(EventID.PackForADay, static m => m.TimeLimitCommodity) { Level = 23 },
        new(EventID.PackOfTheDay, null, static m => m.recommendcommodityObj) { Level = 24 },
        new(EventID.Inviting, static m => m.FacebookActivity) { Level = 25 },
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

    /// <summary>
    /// The list last received. ShowEvents reads it again when buttons are redrawn, so an event that
    /// has ended must be removed here and not only hidden.
    /// </summary>
    private List<Activity> running = [];

    /// <summary>
    /// The one wait for the next chest; a newer answer replaces it.
    /// </summary>
    private Routine? chestWait;

    /// <summary>Asks again for what a purchase or a new level may have changed.</summary>
    [Hears(nameof(BuyResourcesMessage.Instance.CallbackFunction))]
    [Hears(nameof(UGUI_VIPUI.RechargeGems))]
    public void UpdateActivitiesList()
    {
        if (GameUpdate.Instance.Client is not { } client)
            return;
        // Nothing is shown here: the answers come back to onGetActivityList and onGetActivityInfo.
        client.getActivityList();
        client.getActivityInfo(EventID.OnlineTime);
        client.getActivityInfo(EventID.LevelOffer);
        client.getActivityInfo(EventID.FestivalGoals);
    }

    [Hears]
    public void onGetActivityList(List<Activity> activities)
    {
        // Has to be stored before ShowEvents, which takes no argument and reads the field.
        running = activities;
        ShowEvents();

        // Today's present waits from the first moment on, whether or not anybody has asked about it.
        if (activities.Exists(static a => a is { ID: EventID.SignIn, HasReward: true }))
            Global.isSignedToday = false;
        // Follows the check above, which may have just cleared the flag.
        signHint.SetActive(!Global.isSignedToday);
        NoticeFestival(activities);

        // The double rewards and the top-up days need details that the list lacks, so they are
        // asked for only while those events run.
        if (activities.Exists(static a => a.ID == EventID.DoubleRewards))
            Global.doubleadrCache.GetDoubleadr();
        Global.doubleadrCache.CheckIsOver(activities);
        if (activities.Exists(static a => a.ID == EventID.TopUpDays))
            GameUpdate.Instance.Client?.getActivityInfo(EventID.TopUpDays);
        // Below VIP level 1 no gift can be due, so the server isn't asked. Otherwise the stored
        // gifts serve as long as they are marked as the latest; if not, OnGetAllVipInfo sets the
        // dot when they arrive.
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
            // No data means the offer is over. The event leaves the list too, or the next
            // ShowEvents would bring its icon back. This case must stand before the plain one,
            // which would otherwise take both.
            case EventID.FirstTopUp when !hasData:
                running.RemoveAll(static a => a.ID == EventID.FirstTopUp);
                initialRechargeActivity.SetActive(false);
                break;
            case EventID.FirstTopUp:
                OfferFirstTopUp();
                break;
            case EventID.SignIn when hasData:
                signHint.SetActive(!Global.isSignedToday);
                break;
            case EventID.OnlineTime:
                OnlineReward.SetActive(hasData && !json["AllGot"].Bool);
                // Without the stop, each answer would add another wait, and each of those would
                // ask the server again.
                chestWait?.Stop();
                chestWait = Run(AwaitChest(json));
                break;
            case EventID.DoubleRewards:
                Global.doubleadrCache.OnGetActivityInfo(json["multiple"].Int);
                break;
            case EventID.LevelOffer:
                ShowLevelOffer(jsonString, json);
                break;
            case EventID.TopUpDays when hasData:
                mAccumulativeImage.Show($"{Global.HeroIconResourceDirectoryPrefix}/{json["Icon"].Text}");
                break;
            case EventID.FestivalGoals:
                UGUI_FestivalUI.setFestivalTargetData(jsonString);
                break;
        }
    }

    [Hears]
    public void OnGetAllVipInfo(int curExperience, List<VipInfo> infos)
    {
        (UGUI_VIPUI.vipInfos, UGUI_VIPUI.isTheLatestVipRewardsData) = (infos, true);
        // The gifts must be stored first, since the hint is worked out from them.
        SetVipRewardHint();
    }

    /// <summary>Notices a gift of the player's VIP level that was not claimed yet.</summary>
    [Hears(nameof(UGUI_VIPUI.GotRewards))]
    public void SetVipRewardHint()
    {
        var level = Global.player?.VipLevel ?? 0;
        // At VIP level 3, an unclaimed gift of level 1, 2 or 3 counts, but not one of level 0 or
        // 4. While no gifts are known, the result is false.
        showVipRewardNotice = UGUI_VIPUI.vipInfos?.Exists(i => !i.Got && i.CurVipLevel > 0 && i.CurVipLevel <= level) == true;
        mVipRewardNoticeHint.SetActive(showVipRewardNotice);
    }

    private void ShowEvents()
    {
        // An icon whose level isn't reached gets an empty list, which switches off both it and its
        // dot. The event with the icon's Silent ID keeps the icon there but never lights the dot
        // by its reward.
        foreach (var icon in activityIcons)
        {
            var events = IsReady(icon.Level) ? running.FindAll(a => icon.Holds(a.ID)) : [];
            icon.Icon?.Invoke(this).SetActive(events.Count > 0);
            icon.Dot?.Invoke(this).SetActive(events.Exists(a => a.HasReward && a.ID != icon.Silent));
        }

        // Goes by the table alone and not by level, so an event whose own icon is still held back
        // doesn't turn up in the centre instead.
        var others = running.FindAll(static a => !Array.Exists(activityIcons, icon => icon.Holds(a.ID)));
        // The centre also stays for the entry of keys, even when no other event runs.
        cdKey.SetActive(IsReady(CentreLevel) && (others.Count > 0 || Global.features.Contains(GameFeature.GF_ActiveKey)));
        // A reward lights the dot only if CentreEvent knows the event and it isn't quiet; an
        // unknown one gives null, which fails the pattern.
        commonActivitiesHint.SetActive(others.Exists(static a => a.HasReward && CentreEvent.Of(a.ID) is { IsQuiet: false }));
        GrowthFund.SetActive(IsReady(FundLevel) && running.Exists(static a => a.ID == EventID.GrowthFunds));
    }

    /// <summary>
    /// The flag lets the notice appear once, however often the list arrives, until something resets
    /// it.
    /// </summary>
    private void NoticeFestival(List<Activity> activities)
    {
        if (Global.bFestivalState || !activities.Exists(static a => a.ID is >= EventID.FestivalStalls and <= EventID.FestivalCrown))
            return;
        Global.bFestivalState = true;
        CheckshowFestivalNoticeUI();
    }

    /// <summary>Lights the dot once the next chest for the time spent here can be opened.</summary>
    private IEnumerator<Wait?> AwaitChest(Json times)
    {
        // Only chests with status 0 are waited for; if there are none, the routine ends and asks
        // nothing more.
        var waiting = times["Rewards"].Where(static chest => chest["Status"].Int == 0).Select(static chest => chest["Time"].Int).ToList();
        if (waiting.Count == 0)
            yield break;
        // With chests due at 300 and 600 and 250 seconds spent, it waits 51 seconds. If the time
        // has already passed, Max keeps the wait at 1 second.
        yield return Wait.Seconds(Math.Max(0, waiting.Min() - times["Online"].Int) + 1);
        // Asks for the online time as well, and that answer starts this wait anew for the chest
        // after.
        UpdateActivitiesList();
    }

    /// <summary>Shows the offer by itself, once on this machine.</summary>
    private static void OfferFirstTopUp()
    {
        // The empty file is the mark: its presence alone stops the offer. The level must be
        // exactly 10, so whoever is past it no longer gets the window by itself.
        var mark = Utils.GetDocumentPath() + TopUpMark;
        if (Global.player?.Level != TopUpLevel || File.Exists(mark))
            return;
        UIManager.Instance.OpenUIAsync("InitialRechargeUI");
        PlayerFile.WriteAt(mark, "");
    }
}
