/*
 * Runs the page on which chests are opened with keys. `DrawLottery` checks chests and keys and
 * sends the request; the rewards come back through `onNotifyLotteryRewards`, which picks a slot
 * for the prize and starts `RunLottery`, the moving light and the turning of the covers. The
 * outcome is settled before the light starts, so the run is only for show. `isPrizeDrawn` is set
 * throughout the run and blocks closing the page, drawing again and buying.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.Item.Type;

namespace Game;

// Chests that open with a key: a light runs over six covers and stops at the prize.
public partial class UGUI_BagUI
{
    private const int MostAtOnce = 10;
    /// <summary>
    /// Slots 0 and 1 never hold the prize.
    /// </summary>
    private const int FirstSlotOfPrizes = 2;
    private const float TurnTime = 0.5f;
    private const double FastTime = 0.5;
    private const double LeastTime = 1;
    private const double FastStep = 4 / 30d;
    private const double SlowStep = 7 / 30d;

    /// <summary>
    /// A width of zero: the picture is seen edge-on, so it can be swapped unnoticed.
    /// </summary>
    private static readonly Vector3 turned = new(0, 1, 1);

    public SceneObject mLotteryPage = null!;
    public UGUI_BaseRewardTipsGrid mBoxTip = null!;
    public UGUI_BaseRewardTipsGrid mKeyTip = null!;
    /// <summary>
    /// This array and the two below belong together by slot index and must be equally long. With
    /// fewer select images the light might never reach the slot of the prize, and its loop wouldn't
    /// end.
    /// </summary>
    public UGUI_BaseRewardTipsGrid[] mLotteryElements = null!;
    public Image[] mLotteryUnknownImgs = null!;
    public Image[] mLotterySelectImages = null!;

    /// <summary>
    /// Stays set after the page is closed; null only until a chest is first shown.
    /// </summary>
    private ItemTemplate? mCurLotteryItemTemplate;

    /// <summary>The light runs, and stops at a prize.</summary>
    private bool isPrizeDrawn;

    /// <summary>The slot where the light stands.</summary>
    private int mCurIndex;

    public void showLotteryPage(ItemTemplate chest)
    {
        mLotteryPage.SetActive(true);
        mCurLotteryItemTemplate = chest;
        initLotteryPage();
    }

    public void closeLotteryPage()
    {
        if (!isPrizeDrawn)
            mLotteryPage.SetActive(false);
    }

    public void lotteryOneBtn() => DrawLottery(1);

    public void lotteryTenBtn() => DrawLottery(MostAtOnce);

    [Hears]
    public void onNotifyLotteryRewards(List<Reward> realRewards, List<Reward> fakeRewards)
    {
        updateLotteryBoxAndKeyNumber();
        isPrizeDrawn = true;
        // The upper bound is exclusive: with six slots this gives 2 to 5.
        var prize = Runtime.Random.Next(FirstSlotOfPrizes, mLotteryElements.Length);
        After(Run(RunLottery(realRewards, fakeRewards, prize)), () =>
        {
            // Released before the rewards are told, so the page can be closed or used again from
            // then on. The slots get their own tips back now that their contents are known.
            isPrizeDrawn = false;
            foreach (var slot in mLotteryElements)
                slot.setUseOwnTipsBox(true);
            TellRewards(realRewards, UGUI_GetRewardPromptBoxUI.mBoxType.GT_Ahieve);
        });
    }

    [Hears]
    public void onNotifyGotRewards(List<Reward> rewards) => updateLotteryBoxAndKeyNumber();

    private static int Owned(Item.Type type, int id) => ClientData.BagData.GetStuffNumInBag(type, id);

    private void initLotteryPage()
    {
        // Callers make sure that a chest is set: `showLotteryPage` assigns it and `DrawLottery`
        // checks it.
        var chest = mCurLotteryItemTemplate!;
        mBoxTip.Attach(T_Lottery, chest.ID);
        mKeyTip.Attach(T_LotteryKey, chest.ID);
        updateLotteryBoxAndKeyNumber();
        for (var i = 0; i < mLotteryElements.Length; i++)
        {
            mLotterySelectImages[i].SetActive(false);
            mLotteryUnknownImgs[i].Object.LocalScale = Vector3.One;
            mLotteryElements[i].Object.LocalScale = turned;
            mLotteryElements[i].setUseOwnTipsBox(false);
        }
    }

    private void updateLotteryBoxAndKeyNumber()
    {
        // Notices of rewards can come before any chest page was shown; there is nothing to update
        // then.
        if (mCurLotteryItemTemplate is not { } chest)
            return;
        mBoxTip.mRewardInfoCountValueLabel.Show($"{Owned(T_Lottery, chest.ID)}/1");
        mKeyTip.mRewardInfoCountValueLabel.Show($"{Owned(T_LotteryKey, chest.ID)}/1");
    }

    private void DrawLottery(int most)
    {
        if (isPrizeDrawn || mCurLotteryItemTemplate is not { } chest)
            return;
        var (chests, keys) = (Owned(T_Lottery, chest.ID), Owned(T_LotteryKey, chest.ID));
        // Chests are checked before keys, so a player who lacks both is offered chests first.
        if (ClientData.BagData.GetItemInBag(T_Lottery, chest.ID) is not { } item)
        {
            Message.Instance.Ask("You do not have enough chests. Do you want to buy more?", () => openBuyBoxAndKeyPage(isBox: true));
        }
        else if (keys == 0)
        {
            OfferKeys("You do not have enough keys to open the chests. Do you want to buy more?");
        }
        else
        {
            // Closes the covers again, which a former draw left open.
            initLotteryPage();
            // The scarcest of the three decides: with 7 chests and 4 keys, the button for ten
            // opens 4.
            Client?.useItem(item.Index, Math.Min(most, Math.Min(chests, keys)));
        }
    }

    private void OfferKeys(string text) => Message.Instance.Ask(text, () => openBuyBoxAndKeyPage(isBox: false));

    private IEnumerator<Wait?> RunLottery(List<Reward> prizes, List<Reward> others, int prize)
    {
        var start = Clock.RealTime;
        // Goes on from where the light last stood. It stops only when at least a second has passed
        // and the light is on the prize; four quick steps take about 0.53 s, after which the slow
        // ones follow.
        do
        {
            mLotterySelectImages[mCurIndex].SetActive(false);
            mCurIndex = (mCurIndex + 1) % mLotterySelectImages.Length;
            mLotterySelectImages[mCurIndex].SetActive(true);
            yield return Wait.RealSeconds(Clock.RealTime - start < FastTime ? FastStep : SlowStep);
        }
        while (mCurIndex != prize || Clock.RealTime - start < LeastTime);

        // The prize is uncovered first and the other slots together after it.
        var hidden = Enumerable.Range(0, mLotteryElements.Length).Where(i => i != prize).ToArray();
        foreach (var slots in (int[][])[[prize], hidden])
        {
            // First the cover narrows to nothing, then the reward is attached while it can't be
            // seen, then it widens in the cover's place.
            foreach (var i in slots)
                TweenScale.Begin(mLotteryUnknownImgs[i].Object, TurnTime, turned);
            yield return Wait.RealSeconds(TurnTime);
            foreach (var i in slots)
            {
                // `prizes` must hold at least one reward. The others are taken by slot number, so
                // the one at the prize's number is passed over, and a slot beyond the end of the
                // list gets null.
                mLotteryElements[i].Attach(i == prize ? prizes[0] : others.ElementAtOrDefault(i));
                TweenScale.Begin(mLotteryElements[i].Object, TurnTime, Vector3.One);
            }

            yield return Wait.RealSeconds(2 * TurnTime);
        }
    }
}
