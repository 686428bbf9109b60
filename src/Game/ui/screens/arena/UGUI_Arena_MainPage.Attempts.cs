/*
 * Governs what the player may still spend in the arena: the points left, the wait after a defeat,
 * sweeps, and one button whose caption decides its action. Answers from the server reach the
 * [Hears] methods, which change mArenaInfo, pauseEnd or offer and then redraw through ShowPoints
 * or SetOperationInfo. The state on show follows from Points and Pause, and OnFrame notices when
 * the wait runs out. A purchase needs an offer first, which SetOperationInfo asks for once no
 * points are left.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

// Attempts, the pause after a defeat, and the button that sells, resets or asks for other rivals.
public partial class UGUI_Arena_MainPage
{
    /// <summary>
    /// The captions are also the button's state: SetOperationInfo writes one and the click handler
    /// switches on it, so a changed word must stay the same constant in both.
    /// </summary>
    private const string Buy = "Buy";
    private const string Reset = "Reset";
    private const string Others = "Match Refresh";

    private static readonly FeatureGate reset = new(SystemOnOffManager.EVipPrivilege.VIP_ResetArenaCD, "Reach VIP {0} to unlock Instant Reset.");

    private static readonly Refusals<SysError> purchaseRefusals = new()
    {
        [E_NoEnoughNum] = "Today's purchase attempts have been used up. Upgrade your VIP level to receive more purchase attempts. ",
        [E_Unknown] = "Failed to purchase!",
    };

    private readonly List<Reward> mRaidRewardList = [];

    private readonly SweepSeries sweeps = new();

    /// <summary>What attempts cost now; none before the server has told it.</summary>
    private ResShop.Info? offer;

    public void onOperationConsumeDismondButtonClick()
    {
        switch (mOperationInfoConsumeDismondButtonLabel.Text)
        {
            case Buy:
                OfferAttempts("Do you want to spend <color=#ffd65a>{0}</color> Diamonds to buy <color=#ffd65a>{1}</color> Challenge Points? (Used <color=#ffd65a>{2}/{3}</color>)");
                break;
            case Reset:
                if (reset.LetPass())
                    Client?.arenaClearColddown();
                break;
            // Takes Others, and whatever caption the label carries before SetOperationInfo has
            // first set it.
            default:
                Client?.arenaRefresh();
                break;
        }
    }

    public void BuyArenaPointCallback(bool isOk, bool isSelect)
    {
        if (isOk)
            Client?.buyRes((int)ResShop.Type.T_ArenaPoint, 1);
    }

    /// <summary>Spends attempts on victories that are certain.</summary>
    public void onClickRaids()
    {
        // The running series is tested first, because MayFight may open the purchase offer or send
        // a notice.
        if (sweeps.IsRunning || !MayFight())
            return;
        mRaidRewardList.Clear();
        // With 3 points the series is 3 long, with 8 it is 5.
        sweeps.Begin(Math.Min(MostSweeps, Points), static () => Client?.arenaRaids());
    }

    [Hears]
    public void onArenaRaids(SysError result, List<Reward> rewards)
    {
        sweeps.Receive();
        if (result == E_Ok)
            mRaidRewardList.AddRange(rewards);
        if (result == E_Ok && sweeps.GoOn())
            return;
        EndSweeps();
        if (result == E_NoEnoughVipLevel)
            Message.Instance.SendMessageBoxNotice("VIP Level is not high enough.");
        // The points spent are not subtracted here; the fresh info brings the new count and
        // redraws the page.
        Client?.getArenaInfo();
    }

    /// <summary>What was won before a refusal, or before the connection was lost, is the player's all the same.</summary>
    internal void EndSweeps()
    {
        sweeps.End();
        if (mRaidRewardList.Count > 0)
            Message.Instance.SendGetRewardPrompt(Reward.Sum(mRaidRewardList));
        // Emptied after the prompt, so that a second call has nothing to announce again.
        mRaidRewardList.Clear();
    }

    [Hears]
    public void onArenaRefresh(bool ok)
    {
        Message.Instance.sendNotice(ok ? "Changed!" : "Failed to change.");
        if (ok)
            Client?.getArenaInfo();
    }

    [Hears]
    public void onArenaClearColddown(Arena.ClearColddownResult result)
    {
        if (resetRefusals.Tell(result))
            return;
        // Comes before SetOperationInfo, which reads Pause to choose the caption and to take the
        // grey off the fight buttons.
        pauseEnd = 0;
        SetOperationInfo();
        Message.Instance.sendNotice("Reset successfully!");
    }

    [Hears(nameof(Client.OnGetResShopInfo))]
    public void onGetArenaPointInfo(ResShop.Info info)
    {
        if (info.Type != ResShop.Type.T_ArenaPoint || info.Price < 0)
            return;
        offer = info;
        // The same label carries the reset price during a wait, so the purchase price may be
        // written only when no points are left.
        if (Points < 1 && info.Num > 0)
            ShowPrice(info.Price);
    }

    [Hears(nameof(Client.OnBuyRes))]
    public void onBuyArenaPointResult(ResShop.Type type, SysError result, long totalValue, int buyCount, int criticalCount)
    {
        // The type is tested first, so that a refusal for other goods is not told here.
        if (type != ResShop.Type.T_ArenaPoint || purchaseRefusals.Tell(result))
            return;
        // The points are added here without asking for the info again; with no info loaded the
        // addition is skipped.
        mArenaInfo?.ArenaPoint += (int)totalValue;
        ShowPoints();
        Message.Instance.sendNotice("Purchased!");
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // SetOperationInfo switches this object on only during a wait, so it serves as the flag
        // for the countdown.
        if (!mAfterTheFailureTimeObj.IsSwitchedOn)
            return;
        // SetOperationInfo switches the object off at 0, which ends these updates until the next
        // wait.
        if (Pause == 0)
            SetOperationInfo();
        else
            mColddownLabel.Text = $"{UIManager.Instance.ShowTimeBySecond(Pause)} later";
    }

    private void ShowPoints()
    {
        mTimeCountLabel.Text = Points < 1 ? $"<color=#ff8070>{Points}</color>/{AttemptsOfADay}" : $"{Points}/{AttemptsOfADay}";
        mSweepLabel.Text = Points > 1 ? $"Sweep x{Math.Min(MostSweeps, Points)}" : "Sweep";
        SetOperationInfo();
    }

    /// <summary>Lets the button do what helps the player now.</summary>
    private void SetOperationInfo()
    {
        // A wait counts only while points are left; with none, buying comes first.
        var isResting = Points > 0 && Pause > 0;
        mAfterTheFailureTimeObj.SetActive(isResting);
        foreach (var cell in mChallangeInfoGroup.Object.GetInChildren<UGUI_ArenaElement>())
            cell.mFightButton?.Look = isResting ? Looks.Grey : null;
        mConsumeInfoObj.SetActive(false);
        // 0 points and 30 seconds give Buy, 3 points and 30 seconds give Reset, 3 points and no
        // wait give Others.
        mOperationInfoConsumeDismondButtonLabel.Text = Points < 1 ? Buy : isResting ? Reset : Others;
        mOperationButton.Look = isResting && !reset.IsOpen ? Looks.Grey : null;
        // Resting implies points and so a loaded mArenaInfo. The reset price is known at once,
        // while the purchase price appears when onGetArenaPointInfo hears it.
        if (isResting)
            ShowPrice(mArenaInfo!.ClearColddownPrice);
        else if (Points < 1 && mArenaInfo is not null)
            Client?.getResShopInfo((int)ResShop.Type.T_ArenaPoint);
    }

    private void ShowPrice(int price)
    {
        mConsumeInfoObj.SetActive(true);
        mOperationInfoConsumeDismondValueLabel.Text = $"{price:N0}";
    }

    /// <param name="question">Has room for the price, the attempts, the purchases made today and their limit.</param>
    private void OfferAttempts(string question)
    {
        // Until a price has been heard, nothing is asked.
        if (offer is not { } info)
            return;
        if (info.Num < 1)
        {
            purchaseRefusals.Tell(E_NoEnoughNum);
            return;
        }

        // With MaxNum 5 and Num 3 left, the question says 2/5 used.
        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            szContent = string.Format(question, info.Price, info.ResNum, info.MaxNum - info.Num, info.MaxNum), callback = BuyArenaPointCallback,
        });
    }
}
