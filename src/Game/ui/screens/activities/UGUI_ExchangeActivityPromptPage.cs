/*
 * Lets the player type how many times to make one exchange and sends that number to the server.
 * ShowPage has to come first: it keeps the event's number, the row's JSON and the limit, which
 * onOKButtonClick then reads. A number that is refused leaves the window open with a notice.
 */
using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Asks how many times to exchange something, and exchanges it.</summary>
public sealed class UGUI_ExchangeActivityPromptPage : UGUI_OpenAndCloseAnimationWindow
{
    public Image mBorderTextureImage = null!;
    public Image mArticleIconImage = null!;

    /// <summary>The mark of what is collected to make a whole.</summary>
    public Image mFrag = null!;
    public Label mArticleNameLabel = null!;
    public Label mOwnAmountLabel = null!;
    public Label? mArticleInfoLabel;
    public InputField mExchangeNumInput = null!;
    public Label mExchangeMaxNumLabel = null!;

    private int mActualSelectActivityID;
    private string mDoActivityActionJsonString = "{}";
    private int mMaxExchangeNum;

    public void ShowPage(int actualSelectActivityID, UGUI_GiftItemElement theGiftItemElement)
    {
        // A row without a reward fails this test too, and then the window isn't opened.
        if (theGiftItemElement.mExchangeReward is not IReward reward)
        {
            Message.Instance.sendNotice("System error.");
            return;
        }

        (mActualSelectActivityID, mDoActivityActionJsonString) = (actualSelectActivityID, theGiftItemElement.JsonString);
        // A negative rest becomes 0, and with 0 no number passes both checks in onOKButtonClick.
        mMaxExchangeNum = Math.Max(0, theGiftItemElement.mMaxExchangeNum);
        var look = RewardLook.Of(reward);
        look.Show(mArticleIconImage, mBorderTextureImage, mFrag, null);
        mArticleNameLabel.Text = look.Name;
        mOwnAmountLabel.Text = $"Owned <color=#02c530ff>{Purse.CountOf(reward):N0}</color>";
        mArticleInfoLabel.Show(look.Description);
        mExchangeNumInput.Text = "1";
        // With a limit of 3, a reward of 5 pieces reads "Redeem 5 x3", and a single piece reads
        // "Max exchange count: 3".
        mExchangeMaxNumLabel.Text = reward.ItemNum > 1 ? $"(Redeem {reward.ItemNum} x{mMaxExchangeNum} at most this time.)" : $"(Max exchange count: {mMaxExchangeNum})";

        // Over the resource bar, which came last so far.
        Object.SetActive(true);
        Object.SiblingIndex = int.MaxValue;
        Appear();
    }

    public void onOKButtonClick()
    {
        // Empty text, letters and numbers too large for an int fail to parse and get the same
        // notice as 0 or less.
        if (!int.TryParse(mExchangeNumInput.Text, CultureInfo.InvariantCulture, out var number) || number <= 0)
        {
            Message.Instance.sendNotice("Please enter the correct amount.");
            return;
        }

        if (number > mMaxExchangeNum)
        {
            Message.Instance.sendNotice("You have exceeded the limit. Please enter again.");
            return;
        }

        // The row's own keys stay as they were, and only "Num" is set beside them.
        var action = Json.Parse(mDoActivityActionJsonString);
        action["Num"] = number;
        Client?.doActivityAction(mActualSelectActivityID, action.ToString());
        onClickExit();
    }

    public void onClickExit() => Object.SetActive(false);
}
