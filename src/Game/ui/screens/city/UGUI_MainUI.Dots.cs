/*
 * Lights the notice dots on the city's buttons. onNotifyWhatCanDo works out a whole group of them
 * from the flags kept in Global, so displayUI and OnNewDay can repeat that pass without the
 * server. Bag, mail, friends, chat and handbook react to messages of their own. Dots set through
 * ShowDot stay off while their button is locked, so the locks have to be up to date first.
 */
using ClientCore;
using Engine;
using static ClientCore.WhatCanDoType;

namespace Game;

// The dots on the buttons behind which something waits.
public partial class UGUI_MainUI
{
    private const int ToBeClaimed = 1;

    /// <summary>
    /// One set bit of a row is enough: WCDT_EquipDrawGold alone lights mEquipDrawHint, with or
    /// without WCDT_EquipDrawGems.
    /// </summary>
    private static readonly (WhatCanDoType Bits, Func<UGUI_MainUI, Image> Dot)[] dots =
    [
        (WCDT_CardUpgrade | WCDT_CardWaken | WCDT_CardUpgradeSkill, static m => m.mFormationNoticeIcon),
        (WCDT_VesmarSearch, static m => m.mVesmarSearchHint),
        (WCDT_HallOfFameHandbook | WCDT_HallOfFameAchievement, static m => m.mHallOfFameHint),
        (WCDT_CardEquipJewel, static m => m.mJewelHint),
        (WCDT_EquipDrawGold | WCDT_EquipDrawGems, static m => m.mEquipDrawHint),
    ];

    /// <summary>Buttons that lead to several modes call for each of them.</summary>
    private static readonly (string Window, Func<UGUI_MainUI, Image> Dot)[] hubs =
    [
        ("ActionSelectUI", static m => m.mEventsHint),
        ("ArenaSelectUI", static m => m.mArenaHint),
        ("BattleSelectUI", static m => m.mDuelsHint),
    ];

    public Image mEventsHint = null!;
    public Image mArenaHint = null!;
    public Image mDuelsHint = null!;
    public Image mOrganizationHint = null!;
    public Image mFormationNoticeIcon = null!;
    public Image mHeroNoticeIcon = null!;
    public Image mAchievementCompletedIcon = null!;
    public Image mDailyAchieveCompletedIcon = null!;
    public Image mHallOfFameHint = null!;
    public Image mJewelHint = null!;
    public Image mEquipDrawHint = null!;
    public Image mCardNoticeIcon = null!;
    public Image mMailNoticeIcon = null!;
    public Image mBagHint = null!;
    public Image mChatHint = null!;
    public Image mVesmarSearchHint = null!;
    public SceneObject mFriendNoticeEffect = null!;

    /// <summary>Shows what the server said last of what the player can do.</summary>
    /// <param name="nWCDType">Without effect: the root has kept it.</param>
    [Hears]
    public void onNotifyWhatCanDo(int nWCDType)
    {
        foreach (var (bits, dot) in dots)
            ShowDot(dot(this), CanDo(bits));
        // These dots do not depend on the flags: one waiting way that starts from the named window
        // lights the dot of the button.
        foreach (var (window, dot) in hubs)
            ShowDot(dot(this), HubWays.All.Values.Any(way => way.From == window && way.IsWaiting));
        ShowDot(mOrganizationHint, Global.mIsCanClaimDonationReward);
        // With another load type the card dot is left as it was, not switched off.
        if (Global.MainUILoadUIType == LoadUIType.LT_3D)
            ShowDot(mCardNoticeIcon, CanDo(WCDT_CardDrawGold | WCDT_CardDrawGems));
        SetDailyAchieveCompleted(CanDo(WCDT_AchiDailyReward));
        SetAchievementCompleted(CanDo(WCDT_AchiNormalReward));
    }

    /// <summary>
    /// Asks the server for nothing; the kept flags are only judged again.
    /// </summary>
    public override void OnNewDay() => onNotifyWhatCanDo(Global.mWCDType);

    /// <summary>
    /// Depends on the quests being open instead of on a lock over the button, so it does not go
    /// through ShowDot.
    /// </summary>
    public void SetDailyAchieveCompleted(bool completed) => mDailyAchieveCompletedIcon.SetActive(completed && FeatureGate.Quests.IsOpen);

    public void SetAchievementCompleted(bool completed) => mAchievementCompletedIcon.SetActive(completed && FeatureGate.Quests.IsOpen);

    /// <summary>Notices a hero whose shards are all there.</summary>
    public void RefreshHandBookIcon()
    {
        // Without a handbook the icon and Global.activeHero stay as they are; OnHandbook calls
        // again when one arrives.
        if (ClientData.handbookData.GetHandbook() is not { } handbook)
            return;
        UGUI_HandBook.m_HandbookInfo = handbook;
        // With ItemNum 30, a hero not yet owned is noticed from 30 shards on, not at 29. Owned
        // heroes never count, however many shards there are.
        mHeroNoticeIcon.SetActive(handbook.Cards.Exists(static c => !c.Owned && c.ItemNumOwned >= c.ItemNum));
        Global.activeHero = false;
    }

    /// <summary>Notices chests and gifts that can be opened.</summary>
    [Hears(nameof(ClientData.BagData.OnBagDataChanged))]
    public void RefreshBagIcon() => mBagHint.SetActive(ClientData.BagData.GetAllItems().Exists(UGUI_BagUI.CanOpen));

    /// <summary>
    /// Looks only at the flags of the mails and ignores unreadNum, which is why OpenWindow can pass
    /// 0 with the mails it already has. An empty list switches the icon off.
    /// </summary>
    [Hears(nameof(Client.OnGetMailList))]
    public void OnGetMails(int unreadNum, List<Mail> mails) => mMailNoticeIcon.SetActive(mails.Exists(static m => m.Flag == ToBeClaimed));

    /// <summary>What the members have given has opened a chest.</summary>
    [Hears(nameof(Client.OnNotifyClaimDonationReward))]
    public void OnDonationChest() => ShowDot(mOrganizationHint, true);

    /// <summary>
    /// The number of applicants decides, not the page of applications that came along.
    /// </summary>
    [Hears]
    public void onGetApplyFriends(int mApplicants, int maxApplyNum, int pageIndex, List<Friend.FriendApply> friendsApply) =>
        mFriendNoticeEffect.SetActive(mApplicants > 0 && !IsLocked(mFriendNoticeEffect.Parent!));

    [Hears]
    public void onChat(
        int playerIndex, int level, int vipLevel, int headIconID, int battlePoint, int type, int channel, string uuid, string name,
        string guildName, string message)
    {
        // Messages of other channels leave the hint as it is, on or off.
        if ((ChatTypes.Channel)channel != ChatTypes.Channel.C_Private)
            return;
        // Remembered beyond the closing of the screen, so that OpenWindow can show the hint again.
        isChatHintEnable = true;
        mChatHint.SetActive(true);
    }

    /// <summary>What can't be reached yet calls nobody.</summary>
    private void ShowDot(Image dot, bool on) => dot.SetActive(on && !IsLocked(dot.Object.Parent!));

    /// <summary>
    /// True as soon as one of the given bits is set, not only when all are.
    /// </summary>
    private static bool CanDo(WhatCanDoType bits) => ((WhatCanDoType)Global.mWCDType & bits) != 0;

    [Hears(nameof(ClientData.handbookData.OnGetHandbook))]
    private void OnHandbook(Handbook handbook) => RefreshHandBookIcon();
}
