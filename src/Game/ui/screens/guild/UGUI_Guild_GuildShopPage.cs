/*
 * Runs the guild's shop on the exchange shop page that it extends. The guild's level takes the
 * place of points, and the server's answer is rewritten as a common Shop.Info that the base page
 * can show. Only the free refreshes are handled here.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The shop of the player's guild. Its level opens the goods.</summary>
public sealed partial class UGUI_Guild_GuildShopPage : UGUI_Arena_ExchangeShopPage
{
    public Label mFreeRefreshTimesLabel = null!;

    /// <summary>
    /// Free refreshes left by the server's last answer; 0 until one has come.
    /// </summary>
    private int free;

    /// <param name="then">What follows when the player leaves.</param>
    public void InitExchangeShopPage(int theGuildLevelValue, Action? then = null)
    {
        // Set before the page opens, so that it starts with this guild's level.
        Model.Points = theGuildLevelValue;
        Open(then);
    }

    public override void Ask() => Client?.getGuildCommodities();

    [Hears]
    public void OnGetGuildCommodities(GuildShop.Info theShopInfo)
    {
        free = theShopInfo.RemainFreeRefreshCount;
        mFreeRefreshTimesLabel.Text = free > 0 ? $"Free Attempts: {free}" : "";
        // Each article's LevelLimitation becomes the LimitLevel of a common commodity.
        OnGetCommodities(new Shop.Info
        {
            Type = theShopInfo.Type,
            OwnValue = theShopInfo.OwnValue,
            RefreshTime = theShopInfo.RefreshTime,
            RefreshCount = theShopInfo.RefreshCount,
            RefreshCost = theShopInfo.RefreshCost,
            Commodities =
            [
                .. theShopInfo.Commodities.Select(static article => new Shop.Commodity
                {
                    Soldout = article.Soldout, Price = article.Price, Reward = article.Reward, LimitLevel = article.LevelLimitation,
                })
            ],
        });
    }

    /// <summary>What is free needs no question.</summary>
    public override void onClickRefreshBtn()
    {
        // With 2 left, a press refreshes at once; with 0, the base page handles it. The number
        // isn't lowered here but comes anew with the next answer.
        if (free > 0)
            onClickIdentRefresh(true, false);
        else
            base.onClickRefreshBtn();
    }
}
