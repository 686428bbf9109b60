/*
 * Fills the profile page with name, account, experience and VIP level. onGetPlayer draws what the
 * player object holds, while OnGetAllVipInfo adds the progress towards the next VIP level when the
 * list of levels arrives. Both draw the VIP digits through ShowVipLevel. The buttons for a new
 * name and for copying the ID are handled here too.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Who the player is.
public sealed partial class UGUI_SystemUI
{
    private const int HighestVipLevel = 15;

    private Label mPlayerName = null!;
    private Label mAccountID = null!;
    private Label mExpLevel = null!;
    private Label mExpNum = null!;
    private Image mExpBar = null!;
    private Rect mCopyBtnRect = null!;
    private Image mVipExpBar = null!;
    private Label mVipExpNum = null!;

    /// <summary>The digits from 0 to 9.</summary>
    private Picture[] mVipNumbers = [];

    /// <summary>The digits of the VIP level: tens, or the only one, and ones.</summary>
    private Image[] mBigVipImgs = [];
    private Image[] mSmallVipImgs = [];

    public void onGetPlayer(Player player)
    {
        // No further experience to reach means a full bar and "MAX"; this also keeps the division
        // below from a zero.
        var isGrown = player.MaxExperience < 1;
        mExpNum.Text = isGrown ? "MAX" : $"{player.Experience:N0}/{player.MaxExperience:N0}";
        mExpBar.FillAmount = isGrown ? 1 : (float)player.Experience / player.MaxExperience;
        mPlayerName.Text = player.Name;
        // The second part between underscores is shown: "a_123" gives 123. An account without an
        // underscore is shown whole.
        mAccountID.Text = $"UserID: {(Global.Account.Split('_') is [_, var id, ..] ? id : Global.Account)}";
        // The button follows the end of the text, but no further than the label reaches: a text
        // 300 wide in a label of 400 puts it at 120.
        mCopyBtnRect.Position = new Vector2(Math.Min(mAccountID.PreferredWidth, mAccountID.Rect.Width) - 200 + 20, 40);
        mExpLevel.Text = $"LV.{player.Level}";
        ShowVipLevel(player.VipLevel);
    }

    [Hears]
    public void OnGetAllVipInfo(int curExperience, List<VipInfo> infos)
    {
        if (Global.player is not { } player)
            return;
        ShowVipLevel(player.VipLevel);
        // The first level that costs more than was purchased is the next one, so the list has to
        // ascend. Past them all, the last level stays; an empty list changes nothing.
        if ((infos.Find(i => i.Experience > player.GemsPurchased) ?? infos.LastOrDefault()) is { } next)
            SetLevelDetail(player.GemsPurchased, next);
    }

    public void SetLevelDetail(int currentExperience, VipInfo vipInfo)
    {
        // The level after the last one travels as a byte.
        var isLast = vipInfo.NextVipLevel is > HighestVipLevel or -1 && currentExperience >= vipInfo.Experience;
        // The last level reads "Max" only once its own threshold is reached; until then 50 of 200
        // fills a quarter.
        mVipExpBar.FillAmount = isLast || vipInfo.Experience < 1 ? 1 : Math.Clamp((float)currentExperience / vipInfo.Experience, 0, 1);
        mVipExpNum.Text = isLast ? "Max" : $"{currentExperience:N0}/{vipInfo.Experience:N0}";
    }

    private void ShowVipLevel(int level)
    {
        // Level 7 gives one digit, level 12 gives 1 and 2. The fixed 1 holds for 10 to 19, which
        // covers HighestVipLevel.
        int[] digits = level < 10 ? [level] : [1, level % 10];
        foreach (var badge in (ReadOnlySpan<Image[]>)[mBigVipImgs, mSmallVipImgs])
        {
            for (var i = 0; i < badge.Length; i++)
            {
                badge[i].Object.SetActive(i < digits.Length);
                if (i >= digits.Length)
                    continue;
                badge[i].Picture = mVipNumbers[digits[i]];
                badge[i].SetNativeSize();
            }
        }
    }

    /// <summary>Whoever still bears the name of the account chooses one for nothing.</summary>
    private void onClickNewName()
    {
        if (Global.player?.Name == Global.Account || ClientData.BagData.GetStuffNumInBag(Item.Type.T_LotteryKey, UGUI_BagUI.NameCard) > 0)
            UIManager.Instance.OpenUIAsync("ChangeNameUI");
        else
            Message.Instance.sendNotice("Another name takes a Name Card. The VIP shop sells it.");
    }

    private void onClickCopyUserID()
    {
        // Relies on the colon that onGetPlayer writes into the label.
        Runtime.Single<Clipboard>().Text = mAccountID.Text.Split(':')[1];
        Message.Instance.sendNotice("Your user ID was copied.");
    }
}
