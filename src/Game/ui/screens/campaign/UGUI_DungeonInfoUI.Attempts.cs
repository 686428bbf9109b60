/*
 * Tells how many attempts of the day can still be bought and sells them.
 * OnGetDungeonRefreshInfo_Event stores price, purchases left and their maximum; OfferAttempts
 * turns these into a notice or a question, and a yes goes to the server through
 * OK_BuyChallengeNum. The answer in OnRefreshDungeon_Event requests details and prices again, so
 * the numbers shown always come from the server and are not counted here.
 */
using ClientCore;
using Engine;
using static ClientCore.Dungeon.RefreshResult;

namespace Game;

// The attempts of the day and their purchase.
public partial class UGUI_DungeonInfoUI
{
    private static readonly Refusals<Dungeon.RefreshResult> attemptRefusals = new()
    {
        InBox = true,
        [RR_Failed] = "Failed to purchase",
        [RR_NoEnoughNum] = "Challenge attempts have been used up!",
    };

    /// <summary>
    /// Below this level the notice advises an upgrade; from it on, the shorter text is used.
    /// </summary>
    private const int HighestVipLevel = 15;

    public SceneObject? mLastTimePanel;
    public Label mChallengeNum = null!;
    public SceneObject mBtnBuyChallengeNum = null!;
    public Label mBtnBuyTextNum = null!;

    private Label? mLastTimePanelLabel;
    private int mBuyChallengePrice;
    private int mBuyChallengeMaxNum;

    /// <summary>Whether the stage that was looked at last stays open after a victory, if only for diamonds.</summary>
    internal static bool IsOpenAfterVictory => mDungeonDetailInfo is not { ChallengeNum: 1 } || mBuyChallengeCurNum > 0;

    [Hears(nameof(Client.OnGetDungeonRefreshInfo))]
    public void OnGetDungeonRefreshInfo_Event(int dungeonID, int price, int num, int maxNum)
    {
        // An answer for a stage that is no longer shown would put its price on this one.
        if (dungeonID != mDungeonID)
            return;
        (mBuyChallengePrice, mBuyChallengeCurNum, mBuyChallengeMaxNum) = (price, num, maxNum);
        mBtnBuyTextNum.Text = "Buy";
    }

    /// <summary>
    /// Differs from ChallengeNumNotEnough in wording only; both questions must keep the places {0}
    /// for the price, {1} for purchases used and {2} for the maximum.
    /// </summary>
    public void onClickByChallengeTime() => OfferAttempts(
        "Today's challenge purchase attempts have been used up. Upgrade your VIP level to receive more purchase attempts. ",
        "Today's challenge purchase attempts have been used up. ",
        "Do you want to spend <color=#af0c00>{0}</color> Diamonds to reset challenge attempts? (Used <color=#af0c00>{1}/{2}</color>)");

    /// <summary>For a battle or a sweep without an attempt left.</summary>
    public void ChallengeNumNotEnough() => OfferAttempts(
        "Today's challenge attempts have been used up. Upgrade your VIP level to receive more purchase attempts. ",
        "Today's challenge attempts have been used up.",
        "Not enough Challenge Attempts! Do you want to spend <color=#af0c00>{0}</color> Diamonds to buy Challenge attempts? (Used <color=#af0c00>{1}/{2}</color>)");

    [Hears(nameof(Client.OnRefreshDungeon))]
    public void OnRefreshDungeon_Event(Dungeon.RefreshResult result)
    {
        if (attemptRefusals.Tell(result))
            return;
        // A purchase changes the attempts left as well as the purchases left, and these come in
        // two separate answers.
        Client?.getDungeonInfo(mDungeonID);
        Client?.getDungeonRefreshInfo(mDungeonID);
        ClientData.DungeonData.UpdateDungeonGroup(DungeonSet.Instance.getDungeon(mDungeonID).GroupID);
    }

    private void OfferAttempts(string usedUp, string usedUpForGood, string question)
    {
        if (mBuyChallengeCurNum <= 0)
        {
            // Without a player the comparison is false, which chooses the text without the advice.
            Message.Instance.SendMessageBoxNotice(Global.player?.VipLevel < HighestVipLevel ? usedUp : usedUpForGood);
            return;
        }

        // The purchases used are the maximum less those left: with 5 allowed and 3 left, the
        // question says 2/5.
        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            szContent = string.Format(question, mBuyChallengePrice, mBuyChallengeMaxNum - mBuyChallengeCurNum, mBuyChallengeMaxNum),
            callback = OK_BuyChallengeNum,
        });
    }

    private void OK_BuyChallengeNum(bool isOk, bool isSelected)
    {
        if (isOk)
            Client?.refreshDungeon(mDungeonID);
    }
}
