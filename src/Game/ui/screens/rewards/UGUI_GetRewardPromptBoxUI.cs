/*
 * Shows a set of rewards in a box and keeps further sets in a queue until the player confirms the
 * one on display. ShowGetRewardPromptBox decides by mRewards: while that list holds anything, a
 * new set goes into mInfos, otherwise ShowDialog lays it out at once. onClickOkButton first calls
 * back whoever waited, then either shows the next set from the queue or empties mRewards and
 * closes. Emptying mRewards therefore matters as much as closing, since a list left full would
 * send each later set into the queue.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Shows the player what they were given; what comes meanwhile waits until OK.</summary>
public sealed partial class UGUI_GetRewardPromptBoxUI : UGUI_UIBase
{
    public Rect? mContentWindowRectTransform;
    public Rect? mBackgroundRect;
    public Rect? mScrollRect;
    public Rect? mBtnRect;

    /// <summary>What is seen where something rare was given.</summary>
    public SceneObject[] mRare = null!;

    private const int RareQuality = 4;
    private const int Few = 4;
    private const float PopTime = 0.18f;
    private const float BetweenPops = 0.1f;

    private static readonly Vector2 largeCell = new(124);
    private static readonly Vector2 cell = new(96);

    private readonly Queue<GetRewardInfo> mInfos = [];

    private GridLayout mContentManagerGroup = null!;
    private SceneObject mContentItemObj = null!;
    private Label mRobSucUseLabel = null!;

    /// <summary>What the player had hoped for besides.</summary>
    private Label mMissed = null!;
    private GetRewardPromptBoxOKButtonClickCallback? mGetRewardPromptBoxOKButtonClickCallback;
    private List<Reward>? mRewards;

    public override void OpenWindow()
    {
        base.OpenWindow();
        AudioManager.Instance?.playRewardAudio();
    }

    public override void CloseWindow()
    {
        if (bForceClose)
        {
            // An empty list means that nothing is on display, so the next set is shown at once.
            mRewards?.Clear();
            mInfos.TryDequeue(out _);
        }

        // The flag holds for one closing only; the next normal one must leave the rewards alone.
        bForceClose = false;
        base.CloseWindow();
    }

    /// <summary>Shows what was given, or keeps it for after the set that is on display.</summary>
    public void ShowGetRewardPromptBox(List<Reward> rewards, GetRewardPromptBoxOKButtonClickCallback? theOKButtonClickCallBack, mBoxType type)
    {
        // A set without rewards doesn't count as being on display, so whatever comes after it
        // takes its place without waiting.
        if (mRewards is { Count: > 0 })
            mInfos.Enqueue(new GetRewardInfo(rewards, theOKButtonClickCallBack, type));
        else
            ShowDialog(rewards, theOKButtonClickCallBack, type);
    }

    public void ShowDialog(List<Reward> rewards, GetRewardPromptBoxOKButtonClickCallback? theOKButtonClickCallBack, mBoxType theType)
    {
        mRobSucUseLabel.Text = HeadlineOf(theType);
        mMissed.Text = theType == mBoxType.GT_RobSuccess ? RobManager.Instance.MissOf(rewards) : "";
        Object.SetActive(true);
        // A copy, because mRewards is cleared later and the caller's own list must stay as it is.
        // The callback is handed this copy, so one that wants to keep the rewards has to copy them
        // in turn.
        mRewards = [.. rewards];
        // Added rather than assigned: if a set is replaced before OK, its callback still runs,
        // together with the new one.
        mGetRewardPromptBoxOKButtonClickCallback += theOKButtonClickCallBack;
        MakeRoom(rewards.Count);
        UIManager.Instance.ShowRewards(mContentManagerGroup, mContentItemObj, rewards);
        var isRare = rewards.Exists(IsRare);
        foreach (var part in mRare)
            part.SetActive(isRare);

        // One after the other, so that much takes longer than little.
        foreach (var (i, gift) in mContentManagerGroup.Object.Children.Where(static gift => gift.IsSwitchedOn).Index())
        {
            // Each gift starts invisible and grows after its delay. The third one (i = 2) waits
            // 0.18 + 0.1 * 2 = 0.38 and is full-sized at 0.56. Index comes after Where, so hidden
            // children leave no gaps in the row.
            gift.LocalScale = Vector3.Zero;
            TweenScale.Begin(gift, PopTime, Vector3.One).Delay = PopTime + BetweenPops * i;
        }
    }

    /// <summary>Whoever waited for this hears it; then comes what was given meanwhile.</summary>
    public void onClickOkButton()
    {
        var callback = mGetRewardPromptBoxOKButtonClickCallback;
        // Forgotten before the call, so that a callback which shows new rewards can register its
        // own without having it wiped here or being called twice itself.
        mGetRewardPromptBoxOKButtonClickCallback = null;
        callback?.Invoke(mRewards ?? []);

        // The callback may have closed all windows.
        if (Object.IsActive && mInfos.TryDequeue(out var next))
        {
            // Opened again although it is still open, so that the reward sound plays for this set
            // too.
            OpenWindow();
            ShowDialog(next.rewards, next.callback, next.boxType);
            return;
        }

        mRewards?.Clear();
        CloseSelf();
        GuideStepBase.TryComplete("GuideStep9.TryCompleteStep5");
    }

    /// <summary>
    /// GT_Exchange has no line of its own and gets the last headline, as does any value not listed.
    /// </summary>
    private static string HeadlineOf(mBoxType type) => type switch
    {
        mBoxType.GT_Ahieve => "Claimed",
        mBoxType.GT_Combie => "Combined",
        mBoxType.GT_RobSuccess => "Victory!",
        mBoxType.GT_Resolve => "Split",
        mBoxType.GT_Reset => "Reset successfully!",
        mBoxType.GT_Donation => "Donated",
        mBoxType.GT_Worship => "Worshiped",
        mBoxType.GT_BuyGem => "Topped up diamonds",
        mBoxType.GT_GiveAwayGem => "Give-away diamonds",
        _ => "Redeemed!",
    };

    /// <summary>
    /// Cards and special equipment are rare whatever their quality; everything else needs a quality
    /// of 4 or more.
    /// </summary>
    private static bool IsRare(Reward reward) =>
        reward.Type is AttributeType.AT_Card or AttributeType.AT_SpecialEquipment || RewardLook.Of(reward).Quality >= RareQuality;

    /// <summary>
    /// The steps don't all fall at the same count. Up to 3 rewards the offset is (100, 100), with 4
    /// it is (180, 100) and still large cells, with 5 it is (180, 280) with small cells in the low
    /// box, and from 6 on the box is tall and the button moves down.
    /// </summary>
    private void MakeRoom(int rewardCount)
    {
        var isTall = rewardCount > 5;
        mContentManagerGroup.CellSize = rewardCount <= Few ? largeCell : cell;
        mContentWindowRectTransform?.SizeOffset = new Vector2(rewardCount < 4 ? 100 : 180, rewardCount < 5 ? 100 : 280);
        mBackgroundRect?.Size = mBackgroundRect.Size with { Y = isTall ? 470 : 398 };
        mScrollRect?.Size = mScrollRect.Size with { Y = isTall ? 290 : 196 };
        mBtnRect?.Position = new Vector2(0, isTall ? -196 : -140);
    }

    private sealed record GetRewardInfo(List<Reward> rewards, GetRewardPromptBoxOKButtonClickCallback? callback, mBoxType boxType);

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>Set when all windows close at once: what is shown then counts as seen.</summary>
        public bool bForceClose;
    }
}
