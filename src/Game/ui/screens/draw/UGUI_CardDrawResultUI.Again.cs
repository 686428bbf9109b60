/*
 * Offers the last draw again on the page of its results. The table offers says for each option how
 * it is paid, and the server's infos give the price, the free draws and the count so far.
 * DisplayInfo joins the two for mCurOption and keeps the price, which onClickAgainBtn later
 * compares with the player's money. So DisplayInfo has to run for an option before its button can
 * judge the cost. Every way to pay ends in DrawAgain, at once or after a question.
 */
using ClientCore;
using Engine;
using static ClientCore.CardDraw.Option;

namespace Game;

// The same draw once more.
public partial class UGUI_CardDrawResultUI
{
    /// <summary>
    /// An option that is missing here shows nothing in DisplayInfo and makes onClickAgainBtn throw,
    /// so a new option needs its entry. The single equipment draw for diamonds is the one diamond
    /// draw that goes without a question.
    /// </summary>
    private static readonly Dictionary<CardDraw.Option, Offer> offers = new()
    {
        [O_Gold] = new(1, true, static p => p.GoldCardDrawTicket, static w => w.mGoldTicketIcon),
        [O_TenGold] = new(10, true, static p => p.GoldCardDrawTicket, static w => w.mGoldTicketTenIcon),
        [O_Gems] = new(1, false, static p => p.GemsCardDrawTicket, static w => w.mGemTicketIcon) { CountsTo = static w => w.mOneDrawTime },
        [O_TenGems] = new(10, false, static p => p.GemsCardDrawTicket, static w => w.mGemTicketTenIcon) { CountsTo = static w => w.mTenDrawTime },
        [O_HighVIPGems] = new(1, false, static p => p.VIPCardDrawTicket, static w => w.mVipTicketIcon),
        [O_HighVIPTenGems] = new(10, false, static p => p.VIPCardDrawTicket, static w => w.mVipTicketTenIcon),
        [O_EquipGold] = new(1, true, static p => p.GoldEquipDrawTicket, static w => w.mGoldTicketIcon) { Picture = "Icon/Icon_DrawEquipGold" },
        [O_EquipTenGold] = new(10, true, static p => p.GoldEquipDrawTicket, static w => w.mGoldTicketTenIcon) { Picture = "Icon/Icon_DrawEquipGold" },
        [O_EquipGems] = new(1, false, static p => p.GemsEquipDrawTicket, static w => w.mGemTicketIcon) { Asks = false, Picture = "Icon/Icon_DrawEquipGem" },
        [O_EquipTenGems] = new(10, false, static p => p.GemsEquipDrawTicket, static w => w.mGemTicketTenIcon) { Picture = "Icon/Icon_DrawEquipGem" },
    };

    public Label mOnceCost = null!;
    public Label mTenthCost = null!;

    /// <summary>How many draws it takes to a hero who is sure to come.</summary>
    public Label mOneDrawTime = null!;
    public Label mTenDrawTime = null!;
    public Image mOnceGoldIcon = null!;
    public Image mOnceGemIcon = null!;
    public Image mGoldTicketIcon = null!;
    public Image mGemTicketIcon = null!;
    public Image mVipTicketIcon = null!;
    public Image mTenthGoldIcon = null!;
    public Image mTenthGemIcon = null!;
    public Image mGoldTicketTenIcon = null!;
    public Image mGemTicketTenIcon = null!;
    public Image mVipTicketTenIcon = null!;

    /// <summary>Says on each button that the number counts the player's tickets.</summary>
    public SceneObject[] mOwned = [];

    /// <summary>
    /// The server's latest answer; null until the first one, and till then DisplayInfo changes
    /// nothing.
    /// </summary>
    private List<CardDraw.Info>? mInfos;

    /// <summary>What the next draw takes when no ticket pays for it.</summary>
    private int mCurCostPrice;

    /// <summary>
    /// Called again with each answer, so it has to set everything anew, including what an earlier
    /// option left behind.
    /// </summary>
    public void DisplayInfo()
    {
        if (mInfos?.FindLast(i => i.Option == mCurOption) is not { } info || !offers.TryGetValue(mCurOption, out var offer))
            return;
        // Ten at a go are never free, and a single one is free only when a free draw is left and
        // its cooldown has run out.
        var isFree = !IsTen && info is { FreeNum: > 0, Colddown: < 1 };
        mCurCostPrice = isFree ? 0 : info.Price;
        // Free comes before tickets, and tickets before money. The ticket stays null when the draw
        // is free or too few tickets are there.
        var ticket = !isFree && offer.HasTickets ? offer.Ticket(this) : null;
        ticket.Show(offer.Picture);
        // With a ticket the number is what the player owns, not what the draw takes: 12 tickets
        // for ten draws read x12, while 9 leave the full price on the button.
        foreach (var words in mOwned)
            words.SetActive(ticket is not null);
        (IsTen ? mTenthCost : mOnceCost).Text = isFree ? "Free" : ticket is null ? $"{info.Price:N0}" : $"x{offer.Tickets}";
        // Without a ticket, the coin or the diamond of the button in use is shown; the loop then
        // switches off all the other icons of both buttons.
        var shown = ticket ?? (offer.IsForGold ? IsTen ? mTenthGoldIcon : mOnceGoldIcon : IsTen ? mTenthGemIcon : mOnceGemIcon);
        foreach (var icon in (ReadOnlySpan<Image>)
        [
            mOnceGoldIcon, mOnceGemIcon, mGoldTicketIcon, mGemTicketIcon, mVipTicketIcon,
            mTenthGoldIcon, mTenthGemIcon, mGoldTicketTenIcon, mGemTicketTenIcon, mVipTicketTenIcon,
        ])
            icon.SetActive(icon == shown);
        // Both are blanked first, since most options count towards no hero. After 13 draws the
        // label promises an S hero in 7 more; after 3 it promises a hero in 7.
        mOneDrawTime.Text = mTenDrawTime.Text = "";
        offer.CountsTo?.Invoke(this).Text = HeroPromise.After(info.DrawNum);
    }

    public void onClickAgainBtn()
    {
        var offer = offers[mCurOption];
        // The order matches that of the price shown: tickets pay first, and the money is looked at
        // only when they don't suffice. Ten tickets are spent after a question, a single one at
        // once.
        if (offer.HasTickets)
        {
            if (IsTen)
                Ask(DrawQuestion.TenTickets);
            else
                DrawAgain();
        }
        else if (offer.Money < mCurCostPrice)
        {
            // Gold and diamonds lead to different offers when they run short.
            if (offer.IsForGold)
                BuyResourcesMessage.Instance.BuyResRequest(ResShop.Type.T_Gold, false, null);
            else
                BuyResourcesMessage.Instance.NoEnoughGems(null);
        }
        else if (offer.Asks)
        {
            Ask(DrawQuestion.Diamonds(mCurCostPrice));
        }
        else
        {
            DrawAgain();
        }
    }

    /// <summary>
    /// Answers both questions, that about tickets and that about diamonds; declining sends nothing.
    /// </summary>
    public void onConfirmCarddraw(bool isClickOk, bool isSelect)
    {
        if (isClickOk)
            DrawAgain();
    }

    private void Ask(string question) => Message.Instance.sendMessageBox(new sMessageBoxInfo { szContent = question, callback = onConfirmCarddraw });

    /// <summary>
    /// Goes through Draw of the base class, which also remembers the option as the last one.
    /// </summary>
    private void DrawAgain() => Draw(mCurOption);

    [Hears]
    private void onGetCardDrawInfo(List<CardDraw.Info> infos, int monthHotSpotCardID, List<int> dayHotSpotCardsID)
    {
        mInfos = infos;
        DisplayInfo();
    }

    /// <param name="Draws">How many at a go, and so how many tickets they take.</param>
    /// <param name="Ticket">Seen while tickets pay.</param>
    private sealed record Offer(int Draws, bool IsForGold, Func<Player, int> TicketsOf, Func<UGUI_CardDrawResultUI, Image> Ticket)
    {
        /// <summary>The player confirms what it costs.</summary>
        public bool Asks { get; init; } = !IsForGold;

        /// <summary>That of the ticket, if it isn't one for heroes.</summary>
        public string? Picture { get; init; }

        /// <summary>Where it is told how far the next sure hero is.</summary>
        public Func<UGUI_CardDrawResultUI, Label>? CountsTo { get; init; }

        /// <summary>
        /// Read from the player at each use, so it follows what was spent or won; 0 while there is
        /// no player.
        /// </summary>
        public int Tickets => Global.player is { } player ? TicketsOf(player) : 0;

        /// <summary>
        /// Tickets have to cover the whole draw. With 9 for ten draws, none count and the full
        /// price is due.
        /// </summary>
        public bool HasTickets => Tickets >= Draws;

        /// <summary>
        /// The currency that the price is in; without a player it is 0, so any price above 0 is too
        /// much.
        /// </summary>
        public int Money => (IsForGold ? Global.player?.Gold : Global.player?.Gems) ?? 0;
    }
}
