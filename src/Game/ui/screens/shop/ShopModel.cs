using ClientCore;

namespace Game;

/// <summary>
/// A shop whose goods change, as the player sees it: its stock, the shelf that is looked at, the article that is wanted, and how many of it.
/// Pages draw it.
/// </summary>
public sealed class ShopModel(Shop.Type type)
{
    public const int MostAtOnce = 99;

    private int? points;

    public Shop.Type Type => type;

    internal ShopKind Kind { get; } = ShopKind.Of(type);

    /// <summary>None until the server has told it.</summary>
    public Shop.Info? Stock { get; private set; }

    /// <summary>The group whose articles are shown; none for all.</summary>
    public int? Shelf { get; set; }

    /// <summary>What opens the articles; the amount of the shop's own currency where nobody says otherwise.</summary>
    public int Points
    {
        get => points ?? Stock?.OwnValue ?? 0;
        set => points = value;
    }

    /// <summary>The place in the stock of the article that is wanted; -1 for none.</summary>
    public int Position { get; private set; } = -1;

    /// <summary>How many of it are wanted.</summary>
    public int Quantity
    {
        get;
        set => field = Math.Clamp(value, 1, Most);
    } = 1;

    public Shop.Commodity? Article => Stock?.Commodities.ElementAtOrDefault(Position);

    /// <summary>What lies on the shelf, with the places in the stock.</summary>
    public IEnumerable<(int Position, Shop.Commodity Article)> Shown => (Stock?.Commodities ?? []).Index()
        .Where(entry => (Shelf is null || entry.Item.FliterType == Shelf) && (!Kind.HasOnlyItems || entry.Item.Reward is IReward))
        .OrderBy(entry => Kind.SoldOutLast && entry.Item.Soldout).ThenBy(entry => Kind.LockedLast ? entry.Item.LimitLevel : 0);

    /// <summary>How many the player can pay, but at least one: then the server says what is lacking. Some shops always leave that to it.</summary>
    public int Most => Article is not { } article ? 1 : Kind.MostReached is not null ? MostAtOnce : Math.Max(1, article.ExchangeMaterials.Prepend(article.Price)
        .Where(static cost => Purse.AmountOf(cost) > 0)
        .Select(cost => (Purse.CountOf(cost) ?? Stock!.OwnValue) / Purse.AmountOf(cost))
        .Append(MostAtOnce).Min());

    public bool CanRefresh => Stock is not null && (Shelf ?? 0) <= Kind.LastRefreshedShelf;

    /// <summary>Takes a new stock; what was wanted of the one before is forgotten, unless it lies there as it did.</summary>
    /// <returns>False for that of another shop.</returns>
    public bool Take(Shop.Info stock)
    {
        if (stock.Type != Type)
            return false;
        var wanted = Article;
        Stock = stock;
        if (wanted is null || Article is not { } now || now.Soldout != wanted.Soldout || !TermsOf(now).SequenceEqual(TermsOf(wanted)))
            Position = -1;
        if (Shelf is not null && !Has(Shelf.Value) && stock.Commodities is [var first, ..])
            Shelf = first.FliterType;
        return true;
    }

    public bool Has(int shelf) => Stock?.Commodities.Exists(article => article.FliterType == shelf) == true;

    public void Want(int position)
    {
        Position = position;
        Quantity = 1;
    }

    /// <summary>What keeps the player from an article; none for an open one.</summary>
    public string? LockOf(Shop.Commodity article) =>
        Kind.Lock is { } text && Points < article.LimitLevel ? string.Format(text, article.LimitLevel) : null;

    /// <summary>When the goods change next; empty where they don't.</summary>
    /// <param name="hour">The hour that it is on the server.</param>
    public string NextChange(int hour)
    {
        var times = Stock?.RefreshTime ?? [];
        var later = times.FindAll(time => time > hour * 60);
        return (times, later) switch
        {
            ([], _) => "",
            (_, []) => string.Format(Kind.Tomorrow, times.Min() / 60),
            _ => string.Format(Kind.Today, later.Min() / 60),
        };
    }

    /// <summary>What an article gives and takes.</summary>
    private static IEnumerable<int> TermsOf(Shop.Commodity article) =>
        article.ExchangeMaterials.Prepend(article.Price).Prepend(article.Reward).SelectMany(static part => part.ToJson());
}
