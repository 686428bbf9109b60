/*
 * Lets the player choose jewels from a paged list and smelt them in two steps. onClickSmelt only
 * asks what the chosen jewels would give, and the answer opens the info page; onClickConfirmSmelt
 * then sends the actual request, and onJewelDeconstruct hears the result. mSelectSmeltList holds
 * the choice as item indices, so it survives paging and redrawing. Quick selection collects
 * qualities separately and turns them into that choice only when confirmed.
 */
using ClientCore;
using Engine;

namespace Game;

// Jewels that nobody needs become essence.
public partial class UGUI_JewelUI
{
    private const int SmeltAPage = 6;

    private static readonly Refusals<SysError> smelting = new("System error");

    public SceneObject mGemSmeltPage = null!;

    /// <summary>Copied for every jewel.</summary>
    public SceneObject mGemSmeltElement = null!;
    public SceneObject mNothingToSmelt = null!;
    public Label mSmeltPageText = null!;
    public Label mSmeltCount = null!;
    public Button mSmeltBtn = null!;
    public SceneObject mQuickSelectionPage = null!;

    /// <summary>The marks of the chosen qualities, from 1 on.</summary>
    public SceneObject[] mQuickSelectionImgs = null!;
    public SceneObject mSmeltInfoPage = null!;
    public GridLayout mSmeltInfoGrid = null!;

    /// <summary>Copied for everything that smelting gives.</summary>
    public SceneObject mSmeltInfoElement = null!;

    private readonly List<int> mSelectSmeltList = [];
    private readonly List<int> mQuickSelectQuality = [];
    private int curSmeltBagPage;

    public void onClickOpenSmeltPage()
    {
        mGemSmeltPage.SetActive(true);
        mQuickSelectionPage.SetActive(false);
        mSmeltInfoPage.SetActive(false);
        // Each opening starts with nothing chosen, and this must come before updateSmeltBag, which
        // draws the marks and the count from the list.
        mSelectSmeltList.Clear();
        updateSmeltBag(0);
    }

    public void onClickCloseSmeltPage() => mGemSmeltPage.SetActive(false);

    public void onClickSmeltPrePage() => updateSmeltBag(curSmeltBagPage - 1);

    public void onClickSmeltNextPage() => updateSmeltBag(curSmeltBagPage + 1);

    public void onClickSelectSmeltGem(UGUI_JewelSmeltElement cell)
    {
        if (cell.Jewel is not { } jewel)
            return;
        // Remove returns false if the jewel was not chosen, and only then is it added, so a second
        // click takes the choice back.
        if (!mSelectSmeltList.Remove(jewel.Index))
            mSelectSmeltList.Add(jewel.Index);
        updateSmeltBag(curSmeltBagPage);
    }

    public void onOpenSmeltQuickSelection()
    {
        mQuickSelectionPage.SetActive(true);
        // Qualities of an earlier quick selection are forgotten, while the chosen jewels stay
        // until the new one is confirmed.
        mQuickSelectQuality.Clear();
        ShowQualities();
    }

    public void onClickCloseSmeltQuickSelection() => mQuickSelectionPage.SetActive(false);

    public void onClickSmeltSelectionQuality(int nQuality)
    {
        if (!mQuickSelectQuality.Remove(nQuality))
            mQuickSelectQuality.Add(nQuality);
        ShowQualities();
    }

    public void onClickConfirmQuickSelection()
    {
        // Replaces jewels picked by hand instead of adding to them; confirming without a quality
        // leaves nothing chosen.
        mSelectSmeltList.Clear();
        mSelectSmeltList.AddRange(ClientData.BagData.jewelsList.Where(j => mQuickSelectQuality.Contains(j.Quality)).Select(static j => j.Index));
        mQuickSelectionPage.SetActive(false);
        updateSmeltBag(curSmeltBagPage);
    }

    public void onClickSmelt()
    {
        // Sends a copy of the list, so that later clicks or the clearing after an answer do not
        // alter the request.
        if (mSelectSmeltList.Count > 0)
            Client?.getJewelDeconstructInfo([.. mSelectSmeltList]);
    }

    public void onClickCancelSmelt() => mSmeltInfoPage.SetActive(false);

    public void onClickConfirmSmelt()
    {
        if (mSelectSmeltList.Count > 0)
            Client?.jewelDeconstruct([.. mSelectSmeltList]);
    }

    [Hears]
    private void onGetJewelDeconstructInfo(List<Reward> rewards)
    {
        UIManager.Instance.TellOnce();
        mSmeltInfoPage.SetActive(true);
        UIManager.Instance.ShowRewards(mSmeltInfoGrid, mSmeltInfoElement, rewards);
    }

    [Hears]
    private void onJewelDeconstruct(SysError result, List<Reward> rewards)
    {
        // The choice is dropped and the info page closed even when the request was refused, so the
        // player has to choose again. Clearing comes first, because updateSmeltBag sets the count
        // and the button by this list.
        mSelectSmeltList.Clear();
        mSmeltInfoPage.SetActive(false);
        updateSmeltBag(0);
        if (smelting.Tell(result))
            return;

        // Without a jewel, no hero can wear one.
        ClientData.CardsData.getCards(true);
        Message.Instance.SendGetRewardPrompt(rewards);
    }

    private void ShowQualities()
    {
        // The mark at index 0 belongs to quality 1, and the one at index 4 to quality 5.
        foreach (var (i, mark) in mQuickSelectionImgs.Index())
            mark.SetActive(mQuickSelectQuality.Contains(i + 1));
    }

    private void updateSmeltBag(int nPage)
    {
        var jewels = ClientData.BagData.jewelsList.Order(Comparer<Item>.Create(Item.SortJewelByQualityReverse)).ToList();
        var pages = PagesOf(jewels.Count, SmeltAPage);
        // With 13 jewels there are (13 + 5) / 6 = 3 pages, and the last, page 2, shows one jewel.
        // If smelting leaves fewer pages, the number falls back to the last one there is, or to 0
        // for an empty bag.
        curSmeltBagPage = Math.Clamp(nPage, 0, Math.Max(0, pages - 1));
        mSmeltPageText.Text = PageText(curSmeltBagPage, pages);
        // Counts the choice on all pages, not just the jewels in view.
        mSmeltCount.Text = $"{mSelectSmeltList.Count} chosen";
        mSmeltBtn.IsInteractable = mSelectSmeltList.Count > 0;
        mNothingToSmelt.SetActive(jewels.Count == 0);
        UIManager.Instance.DisableAllChildElement(mGemSmeltElement.Parent!);
        foreach (var (i, jewel) in jewels.Skip(curSmeltBagPage * SmeltAPage).Take(SmeltAPage).Index())
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(mGemSmeltElement, $"{i}", reuse: true).Get<UGUI_JewelSmeltElement>()!;
            cell.ShowJewel(jewel);
            cell.mName.Text = NameOf(jewel, jewel.Star);
            // Cells are reused for other jewels, so the mark is set both ways each time.
            cell.mSelect.SetActive(mSelectSmeltList.Contains(jewel.Index));
            cell.mAttris.ShowLines(LinesOf(jewel.Attributes));
        }
    }
}
