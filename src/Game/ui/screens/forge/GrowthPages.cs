using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// The pages on which a thing grows, their tabs, and the thing above them. The window says what is worked on with
/// <see cref="Work"/>, and with <see cref="Begin"/> what follows whenever the thing has changed.
/// </summary>
public sealed partial class GrowthPages : Component
{
    /// <summary>One a page.</summary>
    public Toggle[] mTabs = null!;
    public GrowthPage[] mPages = null!;

    /// <summary>The dots on the tabs.</summary>
    public Image[] mHints = null!;
    public PieceHead mHead = null!;

    /// <summary>What the levels of refining bring for good.</summary>
    public BonusList mPreviewPage = null!;

    private static readonly Refusals<SysError> refusals = new("System error");

    private Action changed = static () => { };

    /// <summary>What was last known of the thing.</summary>
    private Item? known;

    /// <summary>The thing that is worked on, as it is now; none for an empty window.</summary>
    public Item? Piece => known is null ? null : known = OwnedItems.Find(known.Index) ?? known;

    /// <summary>The page that is shown, or will be with the server's answer, counted among those for such things.</summary>
    public int Chosen { get; private set; }

    private IEnumerable<GrowthPage> Suiting => mPages.Where(p => Piece is { } piece ? p.Suits(piece) : p.IsForBeginners);

    private GrowthPage? Current => Suiting.ElementAtOrDefault(Chosen);

    /// <summary>For windows that open: lets the pages hear the server until the scope ends.</summary>
    /// <param name="scope">The opening of the window.</param>
    /// <param name="then">What follows when the thing has changed: it grew, or its hero came anew from the server.</param>
    public void Begin(Scope scope, Action then)
    {
        changed = then;
        Listen(scope);
        mPreviewPage.SetActive(false);
        foreach (var page in mPages)
        {
            page.SetActive(false);
            page.Listen(scope);
        }
    }

    /// <summary>Turns to a thing, or to none, and to a page of it.</summary>
    public void Work(Item? piece, int page)
    {
        known = piece;
        mHead.Rest();
        ShowTabs();
        Refresh();
        Open(page);
        UIManager.Instance.ShowWhen(Get<UIBase>()!, () => known is null || Array.Exists(mPages, static p => p.Object.IsSwitchedOn));
        foreach (var other in Suiting.Where(p => piece is not null && p.IsWatched && p != Current))
            other.Ask(piece!);
    }

    /// <summary>Shows a page once the server has answered; the one before stays until then.</summary>
    public void Open(int page)
    {
        if (Piece is not { } piece)
        {
            ShowOnly(null);
            Chosen = 0;
            LightTab();
            Current?.AskForBeginners();
            return;
        }

        Chosen = page < Suiting.Count() ? page : 0;
        if (Current?.Gate?.LetPass() == false)
            Chosen = 0;
        LightTab();
        Current?.Ask(piece);
    }

    /// <summary>For a tab: turns to its page, or tells from which level on it is open.</summary>
    public bool Turn(bool isOn, int page)
    {
        if (!isOn || page == Chosen || Piece is null)
            return false;
        if (Suiting.ElementAt(page).Gate?.LetPass() == false)
        {
            LightTab();
            return false;
        }

        Open(page);
        return true;
    }

    public T Page<T>() where T : GrowthPage => mPages.OfType<T>().First();

    /// <summary>Tells where a material is to be had.</summary>
    public void onClickItem(UGUI_ClickItem cell)
    {
        if (cell.mItem is { } item)
            UIManager.Instance.Open(new UGUI_ItemMaterialUI.Arguments { mCurrentItem = item });
    }

    /// <summary>The hero who wears the thing gives it back.</summary>
    public void onClickTakeOff()
    {
        if (Piece is { } piece && OwnedItems.WearerOf(piece.Index) is { } hero)
            GameUpdate.Instance.Client?.unequipItem(hero.Index, hero.Equipments.Values.First(slot => slot.item?.Index == piece.Index).SlotIndex);
    }

    /// <summary>Whether an answer is for the thing that is worked on.</summary>
    public bool IsAbout(int itemIndex) => itemIndex == known?.Index;

    /// <summary>For a page with something to show: it takes the place of the others while it is the chosen one.</summary>
    internal void Show(GrowthPage page)
    {
        if (page == Current)
            ShowOnly(page);
    }

    /// <summary>Puts the dot on a page's tab for what can be done now.</summary>
    internal void ShowHint(GrowthPage page, bool on) => mHints[Array.IndexOf(mPages, page)].SetActive(on && page.Gate?.IsOpen != false);

    /// <summary>For a page whose thing grew. The hero who wears it is stronger now, and brings the thing as it is.</summary>
    internal void TellGrowth()
    {
        if (known is not null && OwnedItems.WearerOf(known.Index) is { } hero)
            ClientData.CardsData.getCard(hero.Index, true);
        else
            Refresh();
    }

    [Hears(nameof(Client.OnUnequipItem))]
    private static void AskForHero(SysError result)
    {
        if (!refusals.Tell(result) && GameUpdate.Instance.Client?.Question is C2S_UnequipItem { CardIndex: var hero })
            ClientData.CardsData.getCard(hero, true);
    }

    [Hears(nameof(ClientData.OnChanged))]
    private void Refresh()
    {
        ShowHead();
        Current?.ShowChange();
        changed();
    }

    private void LightTab()
    {
        if (Current is { } current)
            mTabs[Array.IndexOf(mPages, current)].SetSilently(true);
    }

    private void ShowOnly(GrowthPage? page)
    {
        foreach (var other in mPages)
            other.SetActive(other == page);
        ShowHead();
    }

    private void ShowHead()
    {
        mHead.SetActive(known is not null && mPages.FirstOrDefault(static p => p.Object.IsSwitchedOn)?.CoversHead != true);
        if (Piece is { } piece)
            mHead.Show(piece);
    }

    /// <summary>Only what suits the thing has a tab; what is still closed is grey.</summary>
    private void ShowTabs()
    {
        foreach (var (page, tab) in mPages.Zip(mTabs))
        {
            ShowHint(page, false);
            tab.SetActive(Suiting.Contains(page));
            foreach (var part in tab.Object.GetInChildren<Graphic>())
                part.Look = page.Gate is { IsOpen: false } ? Looks.Grey : null;
        }
    }
}
