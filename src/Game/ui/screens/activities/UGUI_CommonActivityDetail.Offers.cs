/*
 * Shows the pages of events where things are sold, exchanged or won by places. The offers table
 * leads from an event's number to the method that draws its page from the server's detail. Each of
 * these methods makes a row per entry, gives it the string that a claim sends, and uses Offer and
 * Tell for its button and the line beside it, or ShowMarks where nothing can be done. Exchanges
 * share ShowRows, sales of limited stock share LeftOf, and HintState is set where something can be
 * had now.
 */
using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

// Events in which things are sold, exchanged or won by places.
public sealed partial class UGUI_CommonActivityDetail
{
    private const string Redeem = "Redeem";
    private const string Purchase = "Purchase";

    /// <summary>
    /// The functions are static, so the page is passed in. Holders come as bare arrays whose order
    /// depends on the ranking: for players the name is at 2 and the value at 0, for guilds the name
    /// is at 1 and the level at 2.
    /// </summary>
    private static readonly Dictionary<int, Action<UGUI_CommonActivityDetail, Json>> offers = new()
    {
        [EventID.BestLevels] = static (page, detail) => page.ShowPlaces(detail, static holder => ($"Player: {holder[2].Text}", $"Level: {holder[0].Text}")),
        [EventID.BestTeams] = static (page, detail) => page.ShowPlaces(detail, static holder => ($"Player: {holder[2].Text}", $"Team Vemt: {holder[0].Int:N0}")),
        [EventID.BestGuilds] = static (page, detail) => page.ShowPlaces(detail, static holder => ($"Organization: {holder[1].Text}", $"Organization Level: {holder[2].Text}")),
        [EventID.BestInArena] = static (page, detail) => page.ShowPlaces(detail, static holder => ($"Player: {holder[2].Text}", $"Arena Ranking: {holder[0].Text}")),
        [EventID.ItemExchange] = static (page, detail) => page.ShowRows(Sort(detail["Rewards"], SortByStatus), page.ShowItemExchange),
        [EventID.Sale] = static (page, detail) => page.ShowPacks(detail["Rewards"]),
        [EventID.Merchant] = static (page, detail) => page.ShowRows(Sort(detail["Rewards"], SortByStatus), page.ShowExchange),
        [EventID.BehindTheCounter] = static (page, detail) => page.ShowCounter(detail["Rewards"]),
        [EventID.PointShop] = static (page, detail) => page.ShowPointShop(detail),
        [EventID.FestivalStalls] = static (page, detail) => page.ShowRows(Sort(detail["Rewards"], SortByStatus), page.ShowStall),
        [EventID.FestivalBargains] = static (page, detail) => page.ShowBargains(detail),
        [EventID.FestivalGoals] = static (page, detail) => page.ShowTargets(detail["Rewards"]),
    };

    /// <summary>A count that may be missing: −2 then.</summary>
    public int extraCurStateCanAchieveNum(string finishedNum) => int.TryParse(finishedNum, CultureInfo.InvariantCulture, out var number) ? number : -2;

    /// <summary>Shows rows that have their number before them, each in its place.</summary>
    private void ShowRows(List<Json> rows, Action<UGUI_GiftItemElement, Json> show)
    {
        ShowSums(null);
        foreach (var (place, entry) in rows.Index())
        {
            var row = InstantiateCommonItem(entry[0].Text);
            // The number before the entry identifies the row to the server, so it must come from
            // the entry itself and not from its place after sorting.
            row.JsonString = ActionOf("Index", entry[0]);
            show(row, entry[1]);
            row.Object.SiblingIndex = place;
        }
    }

    /// <summary>The goals of a festival. Those that are still ahead lead to where they are reached.</summary>
    private void ShowTargets(IEnumerable<Json> targets)
    {
        ShowSums(null);
        // A target is an array read by position: number, text, status and rewards.
        foreach (var (place, target) in Sort(targets, SortByStatus_1).Index())
        {
            var row = InstantiateCommonItem(target[0].Text);
            row.condition.Text = target[1].Text;
            row.changeToUIString = UGUI_FestivalUI.GetActivityNameByType(target[0].Int);
            row.JsonString = ActionOf("TargetID", target[0]);
            // The status stands bare in the array, so it is wrapped in an object to look like the
            // entries of other events.
            SetCommonItemStatus(row, Json.Object(("Status", target[2])), EventID.RareDraws);
            SetCommonItemRewards_2(row, target[3]);
            row.Object.SiblingIndex = place;
        }
    }

    /// <summary>What the places of a ranking bring.</summary>
    /// <param name="tell">Who holds one, as far as the server says so.</param>
    private void ShowPlaces(Json detail, Func<Json, (string Name, string Value)> tell)
    {
        ShowSums(null);
        // The index after sorting by rank is used twice, as the name of the row and to find its
        // holder, so the sorting has to come first.
        foreach (var (i, tier) in Sort(detail["Rewards"], SortByRank).Index())
        {
            // The server counts ranks from 0 and people from 1. BeginRank 3 with EndRank 9 reads
            // as "4-10".
            var (first, last) = (tier["BeginRank"].Int + 1, tier["EndRank"].Int + 1);
            var row = InstantiateCommonItem($"{i}");
            // Only a row for a single place gets its index, so that ShowHolders can fill it later:
            // rank 1 gives 0. A row for several places gets −1.
            row.Place = first == last ? first - 1 : -1;
            // The rankings drawn here share the wording of BestLevels.
            row.condition.Text = ActivityConditionDescribe(EventID.BestLevels, first == last ? $"{first}" : $"{first}-{last}", "");
            ShowMarks(row);
            SetCommonItemRewards(row, tier, false);
            // An absent or empty entry means that the server names no holder yet, and the row then
            // shows only its rewards.
            if (detail["Ranks"][i] is { Count: > 0 } holder)
            {
                var (name, value) = tell(holder);
                row.ShowHolder(name, value);
            }
        }
    }

    private void ShowItemExchange(UGUI_GiftItemElement row, Json entry)
    {
        // With a limit of 5 and 3 bought, 2 are left. The result never falls below 0.
        var left = Math.Max(0, entry["BuyLimit"].Int - entry["BuyCount"].Int);
        // One claimable row is enough to light the hint, so the value is added to what earlier
        // rows found.
        HintState |= entry["Status"].Int == CanClaim;
        Offer(row, Redeem, GiftAction.Claim, left > 0);
        Tell(row, $"Rewards redeemable today: {left}");
        SetCommonItemRewards(row, entry, false);
        // The reward object serves only to draw the item that is paid. The text under it is
        // replaced by owned and needed, such as 3/10.
        IReward cost = new(AttributeType.AT_Item, (Item.Type)entry["ItemType"].Int, entry["ItemID"].Int, entry["NumOwned"].Int);
        ShowCosts(row, [cost], _ => $"{entry["NumOwned"].Int}/{entry["Num"].Int}");
        // The row is named after its first reward. Unlike in TitleOf, an amount stands before its
        // name, and without rewards the text stays as it was.
        row.condition.Text = UIManager.Instance.ParseRewards(entry["Rewards"]).FirstOrDefault() switch
        {
            IReward item => $"{NameOf(item)} x{item.ItemNum}",
            NReward { Type: AttributeType.AT_Card } hero => NameOf(hero),
            NReward amount => $"{amount.Value:N0} {NameOf(amount)}",
            _ => row.condition.Text
        };
    }

    private void ShowExchange(UGUI_GiftItemElement row, Json entry)
    {
        var gains = UIManager.Instance.ParseRewards(entry["Rewards"]);
        // The prompt deals with one reward, so this stays null when the exchange gives several.
        row.mExchangeReward = gains.Count == 1 ? gains[0] : null;
        // The prompt's upper limit: with a maximum of 10 and 4 bought, 6 remain.
        row.mMaxExchangeNum = entry["BuyMax"].Int - entry["Bought"].Int;
        // Only a single item leads to the prompt. Several gains, or one that isn't an item, are
        // claimed directly.
        Offer(row, Redeem, row.mExchangeReward is IReward ? GiftAction.Exchange : GiftAction.Claim, entry["Status"].Int != Claimed);
        Tell(row, $"Progress: {entry["Bought"].Text}/{entry["BuyMax"].Text}");
        SetCommonItemExchanges(row, entry);
        Show(row, gains);
        row.condition.Text = TitleOf(gains);
    }

    private void ShowStall(UGUI_GiftItemElement row, Json entry)
    {
        // The button depends on the status being claimable, which is stricter than in
        // ShowExchange, where anything not yet claimed will do.
        Offer(row, Redeem, GiftAction.Claim, entry["Status"].Int == CanClaim);
        Tell(row, $"Rewards redeemable today: {entry["CanBuy"].Int}");
        row.condition.Text = TitleOf(UIManager.Instance.ParseRewards(entry["Rewards"]));
        SetCommonItemRewards(row, entry, false);
        SetCommonItemExchanges(row, entry);
    }

    /// <summary>Packs that cost less for a while.</summary>
    private void ShowPacks(Json packs)
    {
        ShowSums(null);
        foreach (var pack in packs)
        {
            var row = InstantiateCommonItem(pack[0].Text);
            var entry = pack[1];
            row.condition.Text = ActivityConditionDescribe(EventID.Sale, entry["Price"].Text, "");
            row.JsonString = ActionOf("Index", pack[0]);
            // Discount holds the reduced price itself, not the amount taken off. The full price
            // appears only in the condition text.
            row.Price = entry["Discount"].Int;
            Tell(row, $"Discount Price: {row.Price:N0} Diamonds");
            SetCommonItemRewards(row, entry, false);
            var (left, max) = LeftOf(entry);
            // A pack with 3 of 5 left reads "Purchase 3/5". When left is null the pack is sold
            // out, and the button is passed as not usable.
            Offer(row, left is null ? Purchase : $"{Purchase} {left}/{max}", GiftAction.Purchase, left is not null);
            row.mSoldOutflag.SetActive(left is null);
        }
    }

    /// <summary>What players with a VIP level can buy.</summary>
    private void ShowCounter(Json articles)
    {
        ShowSums(null);
        // Articles with CanBuy 0 go to the end, and the rest keep the server's order, because
        // OrderBy is stable.
        foreach (var (place, article) in articles.OrderBy(static article => article["CanBuy"].Int == 0).Index())
        {
            var row = InstantiateCommonItem(article["Index"].Text);
            row.condition.Text = $"<color=#FFF920>VIP {article["VipLevel"].Text}</color> attempts: {article["LeftNum"].Text}";
            row.JsonString = ActionOf("Index", article["Index"]);
            row.Price = article["Price"].Int;
            SetCommonItemRewards(row, article, false);
            // 1 means that the player can buy now, 2 that a higher VIP level is needed, and
            // anything else that the article was bought.
            switch (article["CanBuy"].Int)
            {
                case 1:
                    HintState = true;
                    Offer(row, Purchase, GiftAction.Purchase);
                    Tell(row, $"{article["Price"].Int:N0} Diamonds");
                    break;
                case 2:
                    Offer(row, "Top up", GiftAction.TopUp);
                    Tell(row, $"VIP {article["VipLevel"].Text} can buy");
                    break;
                default:
                    ShowMarks(row, isClaimed: true);
                    // The usual picture for claimed rows is replaced by the one for bought goods.
                    row.getedImage?.OverridePicture = boughtImage;
                    row.extraData.SetActive(false);
                    break;
            }

            row.Object.SiblingIndex = place;
        }
    }

    private void ShowPointShop(Json detail)
    {
        var points = detail["Integral"].Int;
        ShowSums(detail["exchangeDesc"].Text, $"Current points: <color=#af0c00>{points:N0}</color>");
        foreach (var (place, article) in Sort(detail["Rewards"], SortByStatus_3).Index())
        {
            // An article is known by its cost, which serves as the row's name, as the key in the
            // claim string and as the price.
            var cost = article["Integral"];
            var row = InstantiateCommonItem(cost.Text);
            row.condition.Text = ActivityConditionDescribe(EventID.PointShop, article["exchangeNum"].Text, "");
            row.JsonString = ActionOf("Integral", cost);
            SetCommonItemRewards_2(row, article["Rewards"]);
            Tell(row, $"{cost.Int:N0} points");
            // Stock is checked before points, so an article that is used up never offers a button.
            // With 120 points, a cost of 120 can be redeemed, while 150 leads to topping up.
            if (article["exchangeNum"].Int < 1)
            {
                ShowMarks(row, isClaimed: true);
                row.extraData.SetActive(false);
            }
            else if (points >= cost.Int)
            {
                HintState = true;
                Offer(row, Redeem, GiftAction.Claim);
            }
            else
            {
                Offer(row, "Top Up", GiftAction.TopUp);
            }

            row.Object.SiblingIndex = place;
        }
    }

    /// <summary>Something cheap for each day of a festival.</summary>
    private void ShowBargains(Json detail)
    {
        ShowSums(null);
        var today = detail["CurDay"].Int;
        // Bargains of today or earlier that are sold out go last. Those of later days stay in
        // front, whatever their counts say.
        foreach (var bargain in detail["Rewards"].OrderBy(bargain => bargain[0].Int <= today && LeftOf(bargain[1]).Left is null))
        {
            var row = InstantiateCommonItem(bargain[0].Text);
            var entry = bargain[1];
            var full = extraCurStateCanAchieveNum(entry["OriginalPrice"].Text);
            TellDay(row, bargain[0]);
            row.condition.Text = ActivityConditionDescribe(EventID.FestivalBargains, entry["Price"].Text, "");
            row.JsonString = ActionOf("Day", bargain[0]);
            row.ExPrice?.SetActive(true);
            // Without an original price, full is −2 and twice the present price is shown instead:
            // 30 gives 60.
            row.mExOriginalprice.Show($"Original Price: {(full > 0 ? full : 2 * entry["Price"].Int):N0}");
            row.Price = entry["Price"].Int;
            row.mExPrice.Show($"Price Now: {row.Price:N0}");
            SetCommonItemRewards(row, entry, false);
            row.extraData.SetActive(false);
            // The day is checked before the stock, so a bargain still to come is never shown as
            // sold out.
            if (today < bargain[0].Int)
            {
                ShowMarks(row, isUnreached: true);
            }
            else if (LeftOf(entry).Left is { } left)
            {
                Offer(row, Purchase, GiftAction.Purchase);
                Tell(row, $"Can purchase: <color=#02c530>{left}</color>");
            }
            else
            {
                ShowMarks(row, isSoldOut: true);
                // Puts the row behind all others in the grid, the last index being one less than
                // the number of children.
                row.Object.SiblingIndex = grid.Object.Children.Count() - 1;
            }
        }
    }

    /// <summary>How many the player can still buy, none when it is sold out, and how many there were.</summary>
    private (int? Left, int Max) LeftOf(Json entry)
    {
        // A missing number becomes −2 here, which keeps it apart from a true 0.
        var (max, bought) = (extraCurStateCanAchieveNum(entry["BuyMax"].Text), extraCurStateCanAchieveNum(entry["Bought"].Text));
        // With a BuyMax of 5 and 2 bought, 3 are left. A Total of 0 means sold out even if the
        // player's own limit isn't reached, while a missing Total is −2 and sets no limit.
        return (max == bought || extraCurStateCanAchieveNum(entry["Total"].Text) == 0 ? null : max - bought, max);
    }

    /// <summary>
    /// Names a row after its first gain, with the count behind it. A hero has no count, since its
    /// value is the card's number, and an empty list gives an empty title.
    /// </summary>
    private static string TitleOf(List<Reward> gains) => gains.FirstOrDefault() switch
    {
        IReward item => $"{NameOf(item)} x{item.ItemNum}",
        NReward { Type: AttributeType.AT_Card } hero => NameOf(hero),
        NReward amount => $"{NameOf(amount)} x{amount.Value:N0}",
        _ => ""
    };

    /// <summary>
    /// For a hero the value is a card number and leads to the template. Other rewards that aren't
    /// items are named by their kind, or by nothing if the kind has no name.
    /// </summary>
    private static string NameOf(Reward reward) => reward switch
    {
        IReward item => ItemTemplateSet.Instance.getItemTemplate(item.ItemType, item.ItemID).Name,
        NReward { Type: AttributeType.AT_Card, Value: var hero } => CardTemplateSet.Instance.getCardTemplate(hero).Name,
        _ => UGUI_BaseRewardTipsGrid.GetRewardNameWithoutItem(reward) ?? ""
    };
}
