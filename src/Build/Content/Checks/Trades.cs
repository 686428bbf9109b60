/*
 * Collects from the world's files and the item templates every exchange that has no limit, each as
 * a Trade with what is given and how often each reward comes on average. All joins the sources;
 * Deal, Opened, Drawn and TakenApart turn one entry of a kind into trades. Certain rewards count
 * 1.0 through Surely, drawn ones by their share of the chances. The item templates must be loaded
 * before All is read.
 */
using ClientCore;
using World;

namespace Content;

/// <summary>What players can turn into other things as often as they like: what is sold, made, opened, drawn, taken apart and melted.</summary>
public sealed class Trades(ContentSource source, Mistakes mistakes)
{
    /// <summary>
    /// Built anew on each access, which reads the files again and tells their mistakes again, so a
    /// caller should keep the result. Only articles with a Limit of 0 count, as others can't be
    /// repeated at will.
    /// </summary>
    public IEnumerable<Trade> All =>
    [
        .. from shop in Read<Dictionary<Shop.Type, ShopRules>>("shops") from shelf in shop.Value.Shelves from article in shelf.Articles where article.Limit == 0
           select Deal("shops", article, article.Materials),
        .. from page in Read<List<VipPage>>("vip-shop") from article in page.Articles where article is { Limit: 0, IsOnlyOne: false } select Deal("vip-shop", article, []),
        .. from recipe in Read<List<Recipe>>("recipes")
           select new Trade("recipes", [.. recipe.Of, new NReward(AttributeType.AT_Gold, recipe.Gold)], Surely(recipe.Makes)),
        .. Read<List<Gift>>("gifts").SelectMany(Opened),
        .. Read<List<DrawPool>>("draws").Select(static pool => Drawn("draws", pool, null)),
        .. Read<List<StarEvent>>("star-draws").Select(static star => Drawn("star-draws", star.Pool, star.Grade)),
        .. ItemTemplateSet.Instance.Items.Values.SelectMany(static items => items.Values).SelectMany(TakenApart)
    ];

    /// <summary>
    /// Kept after the first use, since TakenApart asks for it item by item; otherwise the file
    /// would be read, and its mistakes told, each time.
    /// </summary>
    private RecyclingRules Recycling => field ??= Read<RecyclingRules>("recycling");

    private JewelRules Jewels => field ??= Read<JewelRules>("jewels");

    private static Trade Deal(string file, Deal deal, List<Reward> materials) => new(file, [.. deal.Price, .. materials], Surely(deal.Rewards));

    private static IEnumerable<Trade> Opened(Gift gift)
    {
        var item = (IReward)gift.Item[0];
        // The player picks here, so each choice is a trade of its own and not a share of an
        // average.
        if (item.ItemType == Item.Type.T_SelectionGift)
            return gift.OneOf.Select(choice => new Trade("gifts", gift.Item, Surely([choice])));
        var key = ItemTemplateSet.Instance.getItemTemplate(Item.Type.T_LotteryKey, item.ItemID);
        // The key has the same id as the lottery box, and a template with the id -1 means that
        // there is none. Only a locked box adds a key to the price.
        var isLocked = item.ItemType == Item.Type.T_Lottery && key.ID != -1;
        return [new("gifts", isLocked ? [item, One(key)] : gift.Item, [.. Surely(gift.Holds), .. gift.OneOf.Select(prize => (prize, 1.0 / gift.OneOf.Count))])];
    }

    /// <summary>Ten at a go, which is cheapest.</summary>
    private static Trade Drawn(string file, DrawPool pool, DrawPool.Grade? star)
    {
        // Chances are relative to their sum: a chance of 5 out of 100 comes 10 × 5 / 100 = 0.5
        // times in ten draws. A prize with its own rewards gives all of them each time, while one
        // that stands for heroes gives one of them, so with five heroes each comes 0.1 times. The
        // rewards in Besides share ten further picks evenly.
        var chances = pool.Prizes.Sum(static prize => prize.Chance);
        return new(file, [new NReward(pool.Money, pool.TenPrice)],
        [
            .. from prize in pool.Prizes
               let rewards = prize.Rewards.Count > 0 ? prize.Rewards : HeroesIn(prize)
               from reward in rewards
               select (reward, 10.0 * prize.Chance / chances / (prize.Rewards.Count > 0 ? 1 : rewards.Count)),
            .. pool.Besides.Select(reward => (reward, 10.0 / pool.Besides.Count))
        ]);

        // A star prize means heroes of the event's grade, and none where the pool has no star
        // grade. Shards may be of any hero whose grade some prize of the pool gives whole; other
        // prizes mean heroes of their own grade.
        List<Reward> HeroesIn(DrawPool.Prize prize) =>
        [
            .. from hero in HeroBook.Heroes
               let grade = (DrawPool.Grade)Card.GetCardAptitudeInt(hero.Qualifications)
               where prize.IsStar ? grade == star : prize.Shards > 0 ? pool.Prizes.Exists(other => other.Hero == grade) : grade == prize.Hero
               select prize.Shards > 0 ? Resident.ShardsOf(hero.ID, prize.Shards) : (Reward)new NReward(AttributeType.AT_Card, hero.ID)
        ];
    }

    /// <summary>
    /// One item may give several trades, as selling, recycling and melting are checked
    /// independently.
    /// </summary>
    private IEnumerable<Trade> TakenApart(ItemTemplate item)
    {
        List<Reward> one = [One(item)];
        if (item.SellPrice > 0)
            yield return new("recycling", one, [(new NReward(AttributeType.AT_Gold, item.SellPrice), 1)]);
        if ((item.ItemType <= Item.Type.T_Shoe ? Recycling.Pieces : item.ItemType == Item.Type.T_Fragment ? Recycling.Shards : []).GetValueOrDefault(item.Quality) is { } parts)
            yield return new("recycling", one, Surely(parts));
        // Worth is indexed by quality, so four entries cover the qualities 0 to 3; a higher one
        // yields no trade.
        if (item.ItemType is Item.Type.T_Jewel or Item.Type.T_JewelSpecial && Jewels.Worth.Count > item.Quality)
            yield return new("jewels", one, [(new NReward(AttributeType.AT_JewelFragment, Jewels.Worth[item.Quality]), 1)]);
    }

    private static List<(Reward, double)> Surely(List<Reward> rewards) => rewards.ConvertAll(static reward => (reward, 1.0));

    private static IReward One(ItemTemplate item) => new(AttributeType.AT_Item, item.ItemType, item.ID, 1);

    private T Read<T>(string name) where T : class, new()
    {
        var file = $"world/{name}.json";
        // A missing or faulty file counts as an empty one, so the other sources can still be
        // collected.
        return source.Files.Contains(file) ? WorldFiles.Read<T>(source, file, mistakes) ?? new() : new();
    }
}
