using ClientCore;
using Engine;

namespace Game;

// Selling: some of the chosen item, or at once all that is good for nothing else.
public partial class UGUI_BagUI
{
    public initEnsureSellPage mEnSureSellPage = null!;
    public autoSellPage mAutoSell = null!;
    public AudioSource mSellAudio = null!;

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

    [Hears]
    public void onSellItem(bool ok, int gold)
    {
        if (!ok)
            return;
        mSellAudio.PlaySound();
        TellRewards([new NReward(AttributeType.AT_Gold, gold)], UGUI_GetRewardPromptBoxUI.mBoxType.GT_Ahieve);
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
