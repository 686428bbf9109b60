/*
 * Lists the heroes who can be refined and compares the chosen one as he is with what refining
 * makes of him. Opening the window fills the list through showPage, which chooses a hero as if he
 * had been clicked. A choice only stores curSelectCardID and asks for details;
 * onGetCardRefiningInfo paints them when the answer comes. A refining goes the same way:
 * onCardRefining celebrates a gain and then asks for the details anew, which repaints the page.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

/// <summary>All heroes whose aptitude can grow, and what that takes and brings.</summary>
public sealed partial class UGUI_AwakeningUI : UGUI_UIBase
{
    private const int None = -1;
    private const int HeroesInRow = 3;
    private const float ValueOfPercent = 100;

    private static readonly Refusals<SysError> refusals = new("System error, please try again later.") { [E_NoEnoughMaterial] = "Not enough materials" };

    public ScrollView mHeroScroll = null!;
    public GridLayout mHeroGrid = null!;

    /// <summary>Copied for every hero.</summary>
    public SceneObject mHeroElement = null!;

    /// <summary>Marks the chosen one.</summary>
    public SceneObject mSelectObject = null!;
    public UGUI_HeroCard mBeforeCard = null!;
    public UGUI_HeroCard mAfterCard = null!;

    /// <summary>How much faster attack, life and both defences grow, now and then.</summary>
    public Label[] mBefore = null!;
    public Label[] mAfter = null!;
    public SceneObject mAfterInfoObject = null!;
    public SceneObject mResObject = null!;
    public Label mGoldNumber = null!;
    public GridLayout mMaterialGrid = null!;

    /// <summary>Copied for every material.</summary>
    public SceneObject mMaterialElement = null!;
    public SceneObject mAwakeningBtn = null!;
    public Label mHeroState = null!;

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object)?.SiblingIndex = mPreviewPage.SiblingIndex;
        foreach (var page in new[] { mPreviewPage, heroAwaken.Object })
            page.SetActive(false);
        showPage();
    }

    public void OnClickHeroBtn(UGUI_BaseHeroTipsGrid cell)
    {
        // The choice is stored before the question is sent, because the answer is compared with
        // it.
        curSelectCardID = cell.CardID;
        mSelectObject.SetParent(cell.Object, keepWorldPose: false);
        mSelectObject.SetActive(true);
        Client?.getCardRefiningInfo(curSelectCardID);
    }

    public void onClickRefine() => Client?.cardRefining(curSelectCardID);

    public void onClickMaterial(UGUI_ClickItem cell)
    {
        if (cell.mItem is { } item)
            UIManager.Instance.Open(new UGUI_ItemMaterialUI.Arguments { mCurrentItem = item, getCardRefineID = curSelectCardID });
    }

    public void OnClickClose() => LeadBack();

    /// <summary>The player's own heroes come first.</summary>
    private void showPage()
    {
        mHeroElement.SetActive(false);
        // The mark may still hang below a cell of the last filling, so it moves to the window
        // before the grid is cleared and isn't lost with that cell.
        mSelectObject.SetParent(Object, keepWorldPose: false);
        mSelectObject.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mHeroGrid);
        List<UGUI_BaseHeroTipsGrid> cells = [];
        // False sorts before true, so heroes who are found among the player's cards lead. The sort
        // is stable: within both groups the order of the list stays.
        foreach (var id in CardsRefineSet.Instance.CardsCanRefineList.OrderBy(static id => ClientData.CardsData.GetCardByID(id) is null))
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(mHeroElement, $"{id}").Get<UGUI_BaseHeroTipsGrid>()!;
            cell.Attach(id);
            cell.CardID = id;
            cell.mIconImage!.Look = ClientData.CardsData.GetCardByID(id) is null ? Looks.Grey : null;
            cells.Add(cell);
        }

        if (cells.Count == 0)
            return;
        // FindIndex gives -1 when the stored id isn't in the list, as with None; Max turns that
        // into the first cell.
        var chosen = Math.Max(0, cells.FindIndex(static cell => cell.CardID == curSelectCardID));
        OnClickHeroBtn(cells[chosen]);
        var (row, lastRow) = (chosen / HeroesInRow, (cells.Count - 1) / HeroesInRow);
        // The first row gives 1 and the last gives 0. With 10 heroes and the one at index 7
        // chosen, row is 2 and lastRow 3, which gives about 0.33. For a single row, Max keeps the
        // divisor from being zero, and the result is 1.
        mHeroScroll.NormalizedPosition = new(0, 1 - (float)row / Math.Max(1, lastRow));
    }

    [Hears]
    public void onGetCardRefiningInfo(CardRefinery.Info info)
    {
        // An answer about a hero who is no longer chosen is dropped; otherwise it would paint over
        // the present choice.
        if (info.CardID != curSelectCardID)
            return;
        var owned = ClientData.CardsData.GetCardByID(info.CardID);
        var look = owned is null ? HeroLook.Of(info.CardID) : HeroLook.Of(owned);
        Show(mBeforeCard, look);
        // The highest aptitude in the preview is shown. The present one is appended so that Max
        // has a value even without preview entries, and the result never falls below it: 11 with
        // keys 12 and 13 gives 13, with none 11.
        Show(mAfterCard, look with { Aptitude = info.RefiningPreviewInfo.Keys.Append(look.Aptitude).Max() });
        mAfterInfoObject.SetActive(!info.IsMax);
        mAfterCard.SetActive(!info.IsMax);
        mResObject.SetActive(!info.IsMax);
        // Refining is offered only for a hero whom the player has and who can still grow. The text
        // below gives the reason otherwise, with the highest level told before a missing hero.
        mAwakeningBtn.SetActive(!info.IsMax && owned is not null);
        mHeroState.Text = info.IsMax ? "Already the highest level" : owned is null ? "Not yet obtained" : "";
        mGoldNumber.Text = $"{info.Gold:N0}";
        var change = info.ChangeInfo;
        ShowRates(mBefore, change.SrcAttack, change.SrcLife, change.SrcPhysicsDefense, change.SrcMagicDefense);
        ShowRates(mAfter, change.DstAttack, change.DstLife, change.DstPhysicsDefense, change.DstMagicDefense);
        foreach (var line in mAfter)
            line.SetActive(!info.IsMax);
        UIManager.Instance.ShowMaterials(mMaterialGrid, mMaterialElement, info.Materials);
    }

    [Hears]
    private void onCardRefining(SysError result, int cardID, float preQualifications, float curQualifications, Card.AttrChangeInfo? info)
    {
        if (refusals.Tell(result))
            return;
        if (ClientData.CardsData.GetCardByID(cardID) is { } hero)
        {
            // Only a real rise is celebrated; equal values or missing gains skip the page, but the
            // details are still asked for below.
            if (info is not null && preQualifications < curQualifications)
                HeroQualification(hero, info, preQualifications, curQualifications);
            ClientData.CardsData.getCard(hero.Index, true);
        }

        Client?.getCardRefiningInfo(cardID);
    }

    /// <summary>Aptitude and materials are others now.</summary>
    [Hears(nameof(ClientData.OnChanged))]
    private void AskForHero() => Client?.getCardRefiningInfo(curSelectCardID);

    private static void Show(UGUI_HeroCard cell, HeroLook look)
    {
        cell.SetIcon(look.Row.HeadUrl, look.Aptitude);
        cell.SetQuality(look.Quality);
        cell.SetStar(look.Star);
        cell.SetHeroTypeImage((int)look.Role);
        cell.setCamp((int)look.Camp);
        cell.setQualification(look.Aptitude);
        cell.mName.Show(look.ColouredName);
    }

    /// <summary>
    /// Rates come in hundredths of a percent: 1250 becomes "+12.5%" and 1200 "+12%", with a point
    /// in every culture. They are matched to the labels by place, so there must be at least as many
    /// rates as lines.
    /// </summary>
    private static void ShowRates(Label[] lines, params ReadOnlySpan<int> rates)
    {
        for (var i = 0; i < lines.Length; i++)
            lines[i].Text = FormattableString.Invariant($"+{rates[i] / ValueOfPercent:0.##}%");
    }

    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The id of the hero who is shown; −1 for the first of the list.</summary>
        public int curSelectCardID = None;
    }
}
