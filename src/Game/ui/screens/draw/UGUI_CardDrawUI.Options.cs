/*
 * Keeps the latest offer for each draw option and turns it into prices, free marks and countdowns.
 * The offers arrive in onGetCardDrawInfo, which first shows the ordinary cost of each gold and gem
 * draw and then covers it where a single draw is free. A countdown is given the name of
 * onFreeTimeMeterCall, which asks for the offers anew. The button presses read the same offers, so
 * what is kept here also decides whether a draw needs a question.
 */
using ClientCore;
using Engine;
using static ClientCore.CardDraw.Option;

namespace Game;

// What each draw costs now.
public partial class UGUI_CardDrawUI
{
    /// <summary>
    /// Only the right-hand part of a text such as "3/5"; the number of free draws left comes from
    /// the offer.
    /// </summary>
    private const int FreeGoldDraws = 5;
    private const int Ten = 10;

    public Label mJuniorOneCost = null!;
    public Label mJuniorTenCost = null!;
    public Label mSeniorOneCost = null!;
    public Label mSeniorTenCost = null!;
    public Image mJuniorOneGoldImg = null!;
    public Image mJuniorOneGoldTicketImg = null!;
    public Image mJuniorTenGoldImg = null!;
    public Image mJuniorTenGoldTicketImg = null!;
    public Image mSeniorOneGemImg = null!;
    public Image mSeniorOneGemTicketImg = null!;
    public Image mSeniorTenGemImg = null!;
    public Image mSeniorTenGemTicketImg = null!;
    public Label mJuniorOneButtonText = null!;
    public Label mSeniorOneButtonText = null!;

    /// <summary>The marks of free draws.</summary>
    public SceneObject mJuniorHint = null!;
    public SceneObject mSeniorHint = null!;
    public UGUI_TimeMeterComponent mJuniorFreeTimeLabel = null!;
    public UGUI_TimeMeterComponent mSeniorFreeTimeLabel = null!;

    /// <summary>How many draws it takes to a hero who is sure to come.</summary>
    public Label mSeniorDrawTime = null!;

    private CardDraw.Info? juniorInfoOne;
    private CardDraw.Info? juniorInfoTen;
    private CardDraw.Info? seniorInfoOne;
    private CardDraw.Info? seniorInfoTen;
    private CardDraw.Info? highVIPInfoOne;
    private CardDraw.Info? highVIPInfoTen;

    /// <summary>The next free draw is there.</summary>
    public void onFreeTimeMeterCall() => Client?.getCardDrawInfo();

    [Hears]
    public void onGetCardDrawInfo(List<CardDraw.Info> infos, int monthHotSpotCardID, List<int> dayHotSpotCardsID)
    {
        UIManager.Instance.closeWaitingUI(this);
        // FindLast takes the last entry for an option and gives null when there is none, so an
        // answer that lacks an option also wipes the offer kept for it.
        juniorInfoOne = infos.FindLast(static i => i.Option == O_Gold);
        juniorInfoTen = infos.FindLast(static i => i.Option == O_TenGold);
        seniorInfoOne = infos.FindLast(static i => i.Option == O_Gems);
        seniorInfoTen = infos.FindLast(static i => i.Option == O_TenGems);
        highVIPInfoOne = infos.FindLast(static i => i.Option == O_HighVIPGems);
        highVIPInfoTen = infos.FindLast(static i => i.Option == O_HighVIPTenGems);
        // Without a player the counts are 0, and the costs appear in money.
        var goldTickets = Global.player?.GoldCardDrawTicket ?? 0;
        var gemTickets = Global.player?.GemsCardDrawTicket ?? 0;
        mSeniorDrawTime.Text = seniorInfoTen is null ? "" : HeroPromise.After(seniorInfoTen.DrawNum);
        ShowCost(juniorInfoTen, Ten, goldTickets, mJuniorTenCost, mJuniorTenGoldImg, mJuniorTenGoldTicketImg);
        ShowCost(seniorInfoTen, Ten, gemTickets, mSeniorTenCost, mSeniorTenGemImg, mSeniorTenGemTicketImg);
        ShowCost(juniorInfoOne, 1, goldTickets, mJuniorOneCost, mJuniorOneGoldImg, mJuniorOneGoldTicketImg);
        ShowCost(seniorInfoOne, 1, gemTickets, mSeniorOneCost, mSeniorOneGemImg, mSeniorOneGemTicketImg);

        // With FreeNum 3 and Colddown 0 the draw is free and reads "3/5"; with Colddown 40 the
        // price stays and the countdown runs; with FreeNum 0 there is neither.
        var isGoldFree = juniorInfoOne is { FreeNum: > 0, Colddown: < 1 };
        ShowWait(mJuniorFreeTimeLabel, juniorInfoOne is { FreeNum: > 0 } gold ? gold.Colddown : 0);
        ShowFree(isGoldFree, mJuniorOneButtonText, mJuniorHint);
        // Has to follow ShowCost, which would otherwise write the price back and show one of the
        // images again.
        if (isGoldFree)
            ShowFreeCost($"{juniorInfoOne!.FreeNum}/{FreeGoldDraws}", mJuniorOneCost, mJuniorOneGoldImg, mJuniorOneGoldTicketImg);

        var isGemFree = seniorInfoOne is { Colddown: < 1 };
        ShowWait(mSeniorFreeTimeLabel, seniorInfoOne?.Colddown ?? 0);
        ShowFree(isGemFree, mSeniorOneButtonText, mSeniorHint);
        if (isGemFree)
            ShowFreeCost("", mSeniorOneCost, mSeniorOneGemImg, mSeniorOneGemTicketImg);
    }

    /// <summary>Tickets go before money, as soon as there are enough of them.</summary>
    private static void ShowCost(CardDraw.Info? info, int needed, int tickets, Label cost, Image money, Image ticket)
    {
        // For ten draws, 12 tickets show "x10" and the ticket image, while 9 show the price with
        // digit groups and no decimals. Without an offer the price text is empty.
        var hasTickets = tickets >= needed;
        money.SetActive(!hasTickets);
        ticket.SetActive(hasTickets);
        cost.Text = hasTickets ? $"x{needed}" : $"{info?.Price:N0}";
    }

    private static void ShowFreeCost(string text, Label cost, Image money, Image ticket)
    {
        cost.Text = text;
        money.SetActive(false);
        ticket.SetActive(false);
    }

    private static void ShowFree(bool isFree, Label caption, SceneObject hint)
    {
        caption.Text = isFree ? "Free" : "Draw Once";
        hint.SetActive(isFree);
    }

    private void ShowWait(UGUI_TimeMeterComponent meter, int seconds)
    {
        // A wait below 1 counts as over, the same bound that makes a draw free. The meter gets the
        // callback by name, and nameof keeps that right if the method is renamed.
        if (seconds < 1)
            meter.Rest();
        else
            meter.SetMeter("free in ", "", seconds, Object, nameof(onFreeTimeMeterCall));
    }
}
