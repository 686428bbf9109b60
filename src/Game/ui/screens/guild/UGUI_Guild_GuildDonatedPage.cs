using ClientCore;
using Engine;
using static ClientCore.GuildSystem;

namespace Game;

/// <summary>What members can give their guild once a day, and what all of them get when enough has come together.</summary>
public sealed partial class UGUI_Guild_GuildDonatedPage : FadingPage
{
    /// <summary>The box at the end of the bar.</summary>
    private const int LastBox = 2;

    public UGUI_DungeonScene_MainPageTreasureChestManager mMainPageTreasureChestManager = null!;
    public UGUI_Guild_GuildDonatedTypeTipsGrid[] mGuildDonatedTypeTipsGrids = [];
    public UGUI_DungeonScene_GetRewardByStarDetailInfoPage mGetRewardByStarDetailInfoPage = null!;

    /// <summary>What the player saw last, from where the bar grows; -1 for nothing yet.</summary>
    private int mLastTodayContribution = -1;

    /// <summary>The guild that it belongs to.</summary>
    private string? mCurrentGuildUUID;

    public void InitPage()
    {
        FadeIn();
        if (mCurrentGuildUUID != Global.player?.GuildUUID)
            mLastTodayContribution = -1;
        mCurrentGuildUUID = Global.player?.GuildUUID;
        Client?.getGuildDonationInfo();
    }

    /// <summary>Also comes by itself when another member has contributed.</summary>
    [Hears]
    public void OnGetGuildDonationInfo(Result result, GuildDonationInfo? theGuildDonationInfo)
    {
        if (UGUI_GuildUI.IsRefused(result) || theGuildDonationInfo is not { } info)
            return;
        Global.mIsCanClaimDonationReward = info.RewardStatus.Contains(GuildRewardStatus.GAS_CANCLAIM);
        if (!Object.IsActive)
            return;
        var boxes = info.DonationRewardDetail;
        var last = mLastTodayContribution < 0 ? info.TodayContribution : Math.Min(mLastTodayContribution, info.TodayContribution);
        mMainPageTreasureChestManager.AttachByDonated(
            last, info.TodayContribution, (boxes.ElementAtOrDefault(LastBox) ?? boxes.LastOrDefault())?.NeedContribution ?? 0, info.RewardStatus, boxes, Object,
            mGetRewardByStarDetailInfoPage);
        mLastTodayContribution = info.TodayContribution;
        UIManager.Instance.Fill(mGuildDonatedTypeTipsGrids, [.. info.DonatinDetail.Index()], (cell, way) =>
            cell.Attach(way.Item, info.UserDonationIndex == way.Index + 1, info.UserDonationIndex == 0));
    }

    [Hears]
    public void OnDonation(Result result)
    {
        if (UGUI_GuildUI.IsRefused(result))
            return;
        Message.Instance.sendNotice("Contributed successfully.");
        Client?.getGuildDonationInfo();
    }

    /// <summary>A box that is pressed calls this by its name.</summary>
    public void OnclaimGuildDonationRewardClick(int index) => Client?.claimGuildDonationReward(index);

    [Hears]
    public void OnClaimGuildDonationReward(Result result, List<Reward> rewards)
    {
        if (UGUI_GuildUI.IsRefused(result))
            return;
        Message.Instance.SendGetRewardPrompt(rewards);
        Client?.getGuildDonationInfo();
    }

    public void OnExitPageButtonClick()
    {
        Object.SetActive(false);
        Client?.getMyGuildInfo();
    }
}
