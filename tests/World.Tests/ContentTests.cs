/*
 * Holds the world's JSON data against the templates and rules that must fit it. One test searches
 * the raw files under content/world with a regular expression; the others look at typed content
 * from run.World or at shared sets such as ItemTemplateSet and HeroBook. xUnit builds the class
 * anew for each test, so each gets its own WorldRun, which Dispose ends, and no test depends on
 * another.
 */
using System.Text.RegularExpressions;
using ClientCore;

namespace World.Tests;

/// <summary>What the world's data names must be there; otherwise a stage would fail only when somebody plays it.</summary>
public sealed partial class ContentTests : IDisposable
{
    private readonly WorldRun run = new();

    public void Dispose() => run.Dispose();

    /// <summary>Rewards and prices are texts, wherever they stand.</summary>
    [Fact]
    public void EverythingThatPlayersGetOrPayExists()
    {
        var world = Path.Combine(WorldRun.Here(), "../../content/world");
        List<string> mistakes = [];
        foreach (var file in Directory.EnumerateFiles(world, "*.json", SearchOption.AllDirectories))
        {
            // A match still has its quotes, so they are trimmed before parsing. One text can hold
            // several rewards: 0,100;8,6,1001001,10 gives two.
            var rewards = RewardTexts().Matches(File.ReadAllText(file)).SelectMany(static text => Reward.ParseList(text.Value.Trim('"')));
            mistakes.AddRange(rewards.Where(reward => !Exists(reward)).Select(reward => $"{Path.GetRelativePath(world, file)}: {string.Join(',', reward.ToJson())}"));
        }
        Assert.Empty(mistakes);

        // An item whose template has the ID -1 is missing, and a hero must stand among the world's
        // fighters. Other rewards, such as money, name nothing that could be missing and pass.
        bool Exists(Reward reward) => reward switch
        {
            IReward item => ItemTemplateSet.Instance.getItemTemplate(item.ItemType, item.ItemID).ID != -1,
            NReward { Type: AttributeType.AT_Card } hero => run.World.Content.Fighters.Any(fighter => fighter.ID == hero.Value),
            _ => true
        };
    }

    /// <summary>Else a battle would be offered that nobody of that level can begin.</summary>
    [Fact]
    public void WhoeverMayFightHasPlacesForAllWhoAreNeeded()
    {
        // TeamSlots holds the levels at which places open. With places at 1, 1, 1 and 8 and a gate
        // at level 5, three would count: enough for a game with three heroes, too few for four.
        var unlocks = run.World.Content.Get<Unlocks>("unlocks");
        Assert.All(run.World.Lobby.Rules!.Games, game => Assert.InRange(unlocks.TeamSlots.Count(open => open <= unlocks.Levels[game.Gate]), game.Heroes, 6));
    }

    /// <summary>Players choose diamonds where that pays, and buy the next gift.</summary>
    [Fact]
    public void NoGiftOfChoiceHoldsMoreDiamondsThanItCosts()
    {
        const int bloodStone = 103064;
        var articles = run.World.Content.Get<List<VipPage>>("vip-shop").SelectMany(static page => page.Articles).ToList();
        // The cheapest offer sets the diamond value of one stone: 10 stones for 50 diamonds would
        // make it 5. Worth gets 0 here because that value is not known yet. Without an article for
        // stones, Min throws.
        var stone = articles.Where(static article => article.Rewards[0] is IReward { ItemID: bloodStone }).Min(static article => Worth(article.Price, 0) / ((IReward)article.Rewards[0]).ItemNum);
        foreach (var article in articles)
        {
            if (run.World.Content.Get<List<Gift>>("gifts").Find(gift => ((IReward)gift.Item[0]) is { ItemType: Item.Type.T_SelectionGift } item
                && article.Rewards[0] is IReward sold && sold.ItemType == item.ItemType && sold.ItemID == item.ItemID) is { } gift)
                Assert.InRange(gift.OneOf.Max(choice => Worth([choice], stone)), 0, Worth(article.Price, stone));
        }

        static double Worth(List<Reward> things, double stone) => things.Sum(thing => thing switch
        {
            NReward { Type: AttributeType.AT_Gems, Value: var diamonds } => diamonds,
            IReward { ItemID: bloodStone, ItemNum: var stones } => stones * stone,
            _ => 0
        });
    }

    [Fact]
    public void TheFairHasWhatItsWindowsShow()
    {
        var content = run.World.Content;
        var (wheel, hunt, cards) = (content.Get<WheelRules>("fair/wheel"), content.Get<HuntRules>("fair/hunt"), content.Get<CardRules>("fair/cards"));
        Assert.Equal((8, 1, 16), (wheel.Sectors.Count, wheel.Sectors.Count(static sector => sector.IsJackpot), hunt.Cells.Count));
        Assert.InRange(cards.Cards.Count, 8, int.MaxValue);
        Assert.All<FairRules>([hunt, cards, Slots], static game => Assert.Equal(game.Boxes.OrderBy(static box => box.At), game.Boxes));
        Assert.Equal(31, content.Get<SignInCalendar>("sign-in").Days.Count);
    }

    [Fact]
    public void NobodyLivesOnTheSlotMachine()
    {
        // Essences stay, so whoever changes on and on wins the grand reward for sure. That must cost more diamonds than it holds.
        var share = (double)Slots.Symbols[0].Weight / Slots.Symbols.Sum(static symbol => symbol.Weight);
        // The expected number of draws until six places have each shown the first symbol: the sum
        // of the chances that one is still lacking after 0, 1, 2 and more draws. With a share of
        // 0.5, draw 0 adds 1 and draw 1 adds 1 - 0.5^6, about 0.98.
        var draws = Enumerable.Range(0, 1000).Sum(draw => 1 - Math.Pow(1 - Math.Pow(1 - share, draw), 6));
        var most = Slots.GrandRewards.SelectMany(static grand => grand.Rewards).OfType<NReward>().Where(static reward => reward.Type == AttributeType.AT_Gems).Max(static reward => reward.Value);
        // Price covers the first draw, so that one and the free changes are taken off before the
        // rest is charged at ChangePrice.
        Assert.InRange(Slots.Price + (draws - 1 - Slots.FreeChanges) * Slots.ChangePrice, most, double.MaxValue);
    }

    private SlotRules Slots => run.World.Content.Get<SlotRules>("fair/slots");

    [Fact]
    public void EveryShopSellsOneThingForOnePrice() =>
        Assert.All(run.World.Content.Get<Dictionary<Shop.Type, ShopRules>>("shops").Values.SelectMany(static shop => shop.Articles), static row =>
        {
            Assert.Single(row.Article.Price);
            Assert.Single(row.Article.Rewards);
        });

    [Fact]
    public void ThingsInOneFrameLookDifferent()
    {
        var things = new[] { Item.Type.T_Material, Item.Type.T_Lottery }.SelectMany(static kind => ItemTemplateSet.Instance.Items[kind].Values).ToList();
        Assert.Equal(things, things.DistinctBy(static thing => (thing.ItemType, thing.Quality, thing.IconUrl)));
    }

    [Fact]
    public void EveryHeroHasFatesWithHeroesWhoExist()
    {
        var fates = run.World.Content.Get<Fates>("fates");
        Assert.Equal(HeroBook.Heroes.Select(card => card.ID).Order(), fates.Heroes.SelectMany(fate => fate.Heroes).Distinct().Order());
        Assert.All(fates.Heroes, fate => Assert.InRange(fate.Heroes.Count, 2, 4));
        Assert.All(fates.Items, fate => Assert.NotEqual(-1, fate.Item.ID));
    }

    [Fact]
    public void EveryHeroHasSkillsInTheirOrder()
    {
        foreach (var hero in HeroBook.Heroes)
        {
            // Gorrum learns nothing in passing, and Rosander can only kiss.
            int[] keys = hero.ID switch { 100047 => [2, 3, 10], 100051 => [2], _ => [2, 3, 10, 4] };
            // The digits for thousands and hundreds are the key: an ID ending in 0301 gives 3.
            // Zero marks an empty place.
            Assert.Equal(keys, hero.Skills.Where(skill => skill != 0).Select(skill => skill / 100 % 100));
            Assert.All(hero.Skills.Where(skill => skill != 0), skill => Assert.NotNull(HeroBook.SkillOf(skill)));
        }
    }

    [Fact]
    public void EveryLevelOfASkillIsWorthIt()
    {
        foreach (var id in HeroBook.Heroes.SelectMany(card => card.Skills).Where(id => id != 0))
        {
            var (first, later) = (HeroBook.SkillOf(id)!, HeroBook.SkillOf(id + 60)!);
            var growth = SkillTemplateSet.Instance.getSkillTemplate(id).Growth;
            Assert.NotEmpty(growth);
            // The product is positive only if the number moves the way its growth says: a cooldown
            // with growth -0.1 that falls from 10 to 4 gives 0.6. No change gives 0 and fails.
            Assert.All(growth, g => Assert.True(g.Value * (NumberOf(later, g.Key) - NumberOf(first, g.Key)) > 0, $"{g.Key} of skill {id} does not grow."));
        }

        // Columns are turned into names of public fields, damage into Damage; cooldown needs its
        // own case because the field is called ColdDown.
        static double NumberOf(Skill skill, string column) =>
            column == "cooldown" ? skill.ColdDown : Convert.ToDouble(typeof(Skill).GetField(char.ToUpperInvariant(column[0]) + column[1..])!.GetValue(skill), null);
    }

    [GeneratedRegex("""
        "\d+(,\d+)+(;\d+(,\d+)+)*"
        """)]
    private static partial Regex RewardTexts();
}
