using ClientCore;
using Engine;

namespace Game;

// Selling: some of the chosen item, or at once all that is good for nothing else.
public partial class UGUI_BagUI
{
    public initEnsureSellPage mEnSureSellPage = null!;
    public autoSellPage mAutoSell = null!;
    public AudioSource mSellAudio = null!;

    /// <summary>What is being sold and isn't paid yet.</summary>
    private readonly HashSet<Request> sales = [];

    /// <summary>What has been paid for the rest.</summary>
    private int proceeds;

    private int mEnsureSellNum = 1;

    /// <summary>The offer to sell comes once an opening.</summary>
    private bool hasShowAutoSell;

    public void setEnsureSellPage()
    {
        if (mCurSelItem is not { } item || !CanBeSold(item))
            return;
        mEnsureSellNum = 1;
        ShowIcon(mEnSureSellPage.mSellPageGrid, item.Template);
        mEnSureSellPage.Show(item);
    }

    /// <summary>One less.</summary>
    public void onClickPlusSellNum() => SetSellNum(mEnsureSellNum - 1);

    public void onClickAddSellNum() => SetSellNum(mEnsureSellNum + 1);

    public void onClickMaxSellNum() => SetSellNum(int.MaxValue);

    public void onClickEnsureSell()
    {
        if (mCurSelItem is not { } item || mEnsureSellNum == 0)
            return;
        Client?.sellItem(item.Index, mEnsureSellNum);
        mEnSureSellPage.onClickCloseEnsurePage();
    }

    [Hears(nameof(Client.OnAsked))]
    private void NoteSale(Request question)
    {
        if (question is C2S_SellItem)
            sales.Add(question);
    }

    /// <summary>What was sold together is paid with one sum.</summary>
    [Hears]
    public void onSellItem(bool ok, int gold)
    {
        if (Client?.Question is { } sale)
            sales.Remove(sale);
        proceeds += ok ? gold : 0;
        if (sales.Count > 0 || proceeds == 0)
            return;
        mSellAudio.PlaySound();
        TellRewards([new NReward(AttributeType.AT_Gold, proceeds)], UGUI_GetRewardPromptBoxUI.mBoxType.GT_Ahieve);
        proceeds = 0;
    }

    private static void TellRewards(List<Reward> rewards, UGUI_GetRewardPromptBoxUI.mBoxType type) =>
        Message.Instance.SendGetRewardPrompt(rewards, type: type);

    private void showNoticeAutoSell()
    {
        if (mLotteryPage.IsSwitchedOn)
            return;
        hasShowAutoSell = true;
        mAutoSell.Show();
    }

    private void SetSellNum(int count)
    {
        if (mCurSelItem is not { } item)
            return;
        mEnsureSellNum = Math.Clamp(count, 0, item.Num);
        mEnSureSellPage.SetCount(item, mEnsureSellNum);
    }
}
