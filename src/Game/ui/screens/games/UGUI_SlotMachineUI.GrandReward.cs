/*
 * Lets the player mark an offer, confirm it or pay for other offers, and shows the chosen one
 * beside the machine. Marking changes only curSelIndex; confirming sends it, and the choice counts
 * once the server's state comes back with it in CurSelected. Fill then calls ShowGrandReward,
 * which closes the selection page.
 */
using Engine;

namespace Game;

// What six gem essences win: the player chooses it before the machine is rocked.
public partial class UGUI_SlotMachineUI
{
    public UGUI_BaseRewardTipsGrid mBigReward = null!;
    public SceneObject mBigRewardEffect = null!;

    /// <summary>Leads to the offers, as long as nothing waits to be claimed.</summary>
    public SceneObject mChooseBtn = null!;
    public SceneObject mSelectPage = null!;
    public GridLayout mSelectGrid = null!;
    public SceneObject mSelectElement = null!;
    public Label mRefreshPriceLabel = null!;

    public SceneObject mPreviewPage = null!;
    public GridLayout mPreviewGrid = null!;
    public SceneObject mPreviewElement = null!;

    /// <summary>The offer that is marked.</summary>
    private int curSelIndex;

    /// <summary>
    /// Opens the page only while no result is waiting in CurImages and the window isn't busy.
    /// </summary>
    public void onClickReSelect()
    {
        if (mJson.Exists && mJson["CurImages"].Count == 0 && !IsBusy)
            showSelectPage();
    }

    public void onSelectReward(SlotOffer cell)
    {
        curSelIndex = cell.Place;
        foreach (var offer in mSelectGrid.Object.GetInChildren<SlotOffer>())
            offer.mSelectObject.SetActive(offer.Place == curSelIndex);
    }

    public void onClickConfirmSelect() => Do("select", curSelIndex);

    /// <summary>
    /// Spend checks the purse and asks first if the price isn't 0 and showRefreshNotice is still
    /// set.
    /// </summary>
    public void onClickRefreshSelect() =>
        Spend(mJson["RefreshPrice"].Int, "refresh", showRefreshNotice, static isAsking => showRefreshNotice = isAsking, () => Do("refresh"));

    public void onCloseSelectPage() => mSelectPage.SetActive(false);

    public void onClickPreviewReward()
    {
        if (!mJson.Exists)
            return;
        mPreviewPage.SetActive(true);
        UIManager.Instance.ShowRewards(mPreviewGrid, mPreviewElement, UIManager.Instance.ParseRewards(mJson["AllBigRewards"]));
    }

    public void onClosePreviewReward() => mPreviewPage.SetActive(false);

    private void showSelectPage()
    {
        mSelectPage.SetActive(true);
        // CurSelected is -1 when nothing is chosen; the first offer is marked then, so confirming
        // sends 0.
        curSelIndex = Math.Max(0, mJson["CurSelected"].Int);
        FillOffers();
    }

    /// <summary>
    /// Also runs from Fill while the page is open, so refreshed offers replace the old ones with
    /// the mark at curSelIndex.
    /// </summary>
    private void FillOffers()
    {
        mRefreshPriceLabel.Text = mJson["RefreshPrice"].Text;
        UIManager.Instance.Fill(mSelectGrid, mSelectElement, "offer", mJson["BigRewards"].Index(), (SlotOffer cell, (int Place, Json Offer) entry) =>
            cell.Attach(entry.Place, UIManager.Instance.ParseRewards(entry.Offer[1]), entry.Place == curSelIndex));
    }

    private void ShowGrandReward()
    {
        var chosen = mJson["CurSelected"].Int;
        mChooseBtn.SetActive(mJson["CurImages"].Count == 0);
        mBigReward.SetActive(chosen != None);
        mBigRewardEffect.SetActive(chosen != None);
        // Without a choice the page stays as it is, and -1 must not be used as an index below.
        if (chosen == None)
            return;
        mSelectPage.SetActive(false);
        if (UIManager.Instance.ParseRewards(mJson["BigRewards"][chosen][1]) is [var reward, ..])
            mBigReward.Attach(reward);
    }
}
