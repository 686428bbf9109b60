/*
 * Handles sweeps, singly or several at once, from the press to the window that shows their
 * results. SweepOnce and SweepSeveralTimes first pass CanSweep, then choose between tickets,
 * diamonds and a hint where tickets come from. Questions are answered later through callbacks, so
 * the number of runs waits in mCuReallySendRaids. All ways that lead to a sweep end in
 * reallyRaidsMoreTimes, which checks the payment once more.
 */
using ClientCore;

namespace Game;

// Stages won with all stars can be cleared again without a battle.
public partial class UGUI_DungeonInfoUI
{
    private const int AllStars = 3;

    private static readonly FeatureGate sweeping = new(SystemOnOffManager.ESystemOnOffType.SOFT_DungeonSweep, "Sweep function unlocks at Lv.{0}");
    private static readonly FeatureGate sweepingForGems = new(SystemOnOffManager.EVipPrivilege.VIP_MopupDungeonByGems);

    /// <summary>The runs that the open question is about.</summary>
    private int mCuReallySendRaids;

    public void reallyRaidsOnece() => reallyRaidsMoreTimes(1);

    public void reallyRaidsMoreTimes(int num)
    {
        if (!CanPay)
        {
            AskForVitality();
            return;
        }

        // Whoever has done it once needs no lesson about it.
        if (Lesson.Of(nameof(GuideSweep)) is { IsKnown: false } lesson)
            lesson.Remember();
        // The count handed over is one less than the runs: 5 runs give 4, a single run gives 0 and
        // sets isOnlyOneceRaids.
        UIManager.Instance.Open(new UGUI_DungeonRaidsResultUI.Arguments { mNeedSendCount = num - 1, isOnlyOneceRaids = num == 1, mDungeonID = mDungeonID });
    }

    private static void Tell(string text) => Message.Instance.SendMessageBoxNotice(text);

    private static void Ask(string question, MessageBoxCallBack answer) =>
        Message.Instance.sendMessageBox(new sMessageBoxInfo { szContent = question, callback = answer });

    /// <summary>Tells where tickets come from, and leads to the shop once the player may go there.</summary>
    /// <param name="otherWay">How to do without.</param>
    private static void TellOfTickets(string otherWay)
    {
        // While the shop is closed to the player, the text names the level that opens it and the
        // box offers no way there.
        var shop = FeatureGate.Shop;
        var text = $"You have no Sweep Tickets. Battles bring some, and the shop sells them{(shop.IsOpen ? "" : $" from Lv.{shop.Level} on")}.\n{otherWay}";
        if (!shop.IsOpen)
        {
            Tell(text);
            return;
        }

        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            szContent = text,
            szOkBtnText = "To the shop",
            szCancelBtnText = "Not now",
            callback = static (isOk, _) =>
            {
                if (isOk)
                    UIManager.Instance.OpenUIAsync("ShopUI");
            },
        });
    }

    /// <summary>
    /// Asks for the details again after a purchase, whatever its result, because the number of
    /// tickets shown comes from them.
    /// </summary>
    [Hears(nameof(Client.OnBuyCommodity))]
    private void CountTickets(SysError result)
    {
        GameUpdate.Instance.LeaveUntold(this);
        Client?.getDungeonInfo(mDungeonID);
    }

    private void SweepOnce()
    {
        if (!CanSweep(out var stage))
            return;
        // Tickets go first; diamonds are offered only without any, and where that privilege is
        // missing the player learns how to get tickets or the privilege.
        if (stage.RaidsItemNumOwned > 0)
            reallyRaidsOnece();
        else if (!sweepingForGems.IsOpen)
            TellOfTickets($"Reach VIP {sweepingForGems.Level} to unlock the Diamond Sweep function.");
        else
            Ask("Do you want to spend 1 Diamond to sweep?", mGemRaidsCallBack);
    }

    private void SweepSeveralTimes()
    {
        if (!CanSweep(out var stage))
            return;
        // Times is 0 when the stamina does not pay for one run. The comparison with the tickets
        // then holds, and the CanPay check in reallyRaidsMoreTimes comes before anything opens.
        var (times, tickets) = (GetCurrentChallengeNum(), stage.RaidsItemNumOwned);
        if (stage.ChallengeNum == 0)
        {
            ChallengeNumNotEnough();
        }
        else if (tickets >= times)
        {
            reallyRaidsMoreTimes(times);
        }
        else if (sweepingForGems.IsOpen)
        {
            // The callback learns only yes or no, so the number is kept here. With 5 runs and 2
            // tickets the question names 3 diamonds, yet all 5 runs are kept.
            mCuReallySendRaids = times;
            Ask($"The number of Sweep Tickets is less than <color=#af0c00>{times}</color>! "
                + $"Do you want to spend <color=#af0c00>{times - tickets}</color> {(times - tickets == 1 ? "Diamond" : "Diamonds")} to sweep? ",
                mRaisTenthCallback);
        }
        else if (tickets > 0)
        {
            // Without the privilege only the runs that tickets cover are offered: 2 tickets for 5
            // runs give 2.
            mCuReallySendRaids = tickets;
            Ask($"The number of Sweep Tickets is less than {times}. Do you want to sweep {Texts.Count(tickets, "time")}?", (isOk, _) =>
            {
                if (isOk)
                    reallyRaidsMoreTimes(mCuReallySendRaids);
            });
        }
        else
        {
            TellOfTickets($"Reach VIP {sweepingForGems.Level} to unlock the Diamond Sweep function.");
        }
    }

    /// <summary>Tells the player what is missing for a sweep.</summary>
    private bool CanSweep([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out Dungeon.Detail? stage)
    {
        // The details may still be those of a stage looked at before; until the right ones arrive,
        // a press does nothing and tells nothing.
        stage = mDungeonDetailInfo?.ID == mDungeonID ? mDungeonDetailInfo : null;
        if (stage is null)
            return false;
        // Only the first thing missing is told, in the order function, stars, attempts.
        if (!sweeping.IsOpen)
            Tell(sweeping.Reason);
        else if (stage.Star < AllStars)
            Tell("Obtain 3 Stars to sweep.");
        else if (!stage.CanChallenge)
            ChallengeNumNotEnough();
        else
            return true;
        return false;
    }

    /// <summary>
    /// Always one run; the question from SweepSeveralTimes instead uses the number it kept.
    /// </summary>
    private void mGemRaidsCallBack(bool isOk, bool isSelected) => SweepForGems(isOk, 1);

    private void mRaisTenthCallback(bool isOk, bool isSelected) => SweepForGems(isOk, mCuReallySendRaids);

    private void SweepForGems(bool isOk, int times)
    {
        if (!isOk)
            return;
        if (Global.player?.Gems == 0)
            BuyResourcesMessage.Instance.NoEnoughGems(null);
        else
            reallyRaidsMoreTimes(times);
    }
}
