/*
 * Tries the card and equipment draws through the client: Option reads counts, wait and price of
 * one kind, Draw makes the draw, and LootOf lists what a pool can bring. Commands prepare the
 * cases, with tickets, a level, a seed or a fixed result. The free draw goes first, then tickets,
 * then diamonds, so tests grant enough tickets for the draws they need. Rewards are checked by
 * place where a guarantee matters, and heroes already owned appear there as shards with an entry
 * in ConvertedInfos.
 */
using ClientCore;

namespace World.Tests;

public sealed class DrawTests : PlayerTests
{
    private const int Axe = 100024;
    private const int Luna = 100061;
    private const int Chunli = 100065;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void TheFirstDrawIsFreeAndBringsSomebodyNew(int seed)
    {
        // With this answer, all that was told on the way in is heard.
        Assert.Equal((5, 0, 5000, 0), Option(CardDraw.Option.O_Gold));
        List<int> free = [];
        client.OnNotifyWhatCanDo += free.Add;
        run.SignIn("newcomer", newcomer => newcomer.OnNotifyWhatCanDo += free.Add);
        run.World.Commands.Run($"seed {seed}");

        var drawn = Draw(CardDraw.Option.O_Gold);

        Assert.Equal(SysError.E_Ok, drawn.Result);
        Assert.Equal(AttributeType.AT_Card, Assert.Single(drawn.Rewards).Type);
        Assert.Equal((4, 20_000), (me.State.Cards.Count, me.State.Player.Gold));
        Assert.Equal((4, 600, 5000, 1), Option(CardDraw.Option.O_Gold));
        run.World.Commands.Run("later 601");
        run.Until(() => free.Count == 3);
        // 48 takes two bits, 16 and 32. Both are set before the draw; the gold draw clears 16
        // until its 600 seconds are over, so the three notices show 48, 32 and 48.
        Assert.Equal([48, 32, 48], free.Select(bits => bits & 48));
        Assert.Equal((4, 0, 5000, 1), Option(CardDraw.Option.O_Gold));
    }

    [Fact]
    public void WhoeverLacksTheHeroOfTheFirstDrawGetsHer()
    {
        me.State.Cards.RemoveAll(static hero => hero.ID == Luna);
        Assert.Equal(Luna, Assert.IsType<NReward>(Assert.Single(Draw(CardDraw.Option.O_Gold).Rewards)).Value);
    }

    [Fact]
    public void LaterOnesCostTicketsFirstAndThenMoney()
    {
        // Uses up the free draw, so that the next ones have to be paid for.
        Draw(CardDraw.Option.O_Gems);
        // Eleven tickets pay for ten draws and one more; the last draw finds none and takes 150 of
        // the 500 diamonds.
        run.World.Commands.Run("grant 15,11");

        Assert.Equal(10, Draw(CardDraw.Option.O_TenGems).Rewards.Count);
        Assert.Equal((1, 500), (me.State.Player.GemsCardDrawTicket, me.State.Player.Gems));
        Draw(CardDraw.Option.O_Gems);
        Assert.Equal((0, 500), (me.State.Player.GemsCardDrawTicket, me.State.Player.Gems));
        Draw(CardDraw.Option.O_Gems);
        Assert.Equal((0, 350), (me.State.Player.GemsCardDrawTicket, me.State.Player.Gems));
    }

    [Theory]
    [InlineData(CardDraw.Option.O_TenGold, SysError.E_NoEnoughGold)]
    [InlineData(CardDraw.Option.O_TenGems, SysError.E_NoEnoughGems)]
    [InlineData(CardDraw.Option.O_HighVIPGems, SysError.E_NoEnoughVipLevel)]
    [InlineData((CardDraw.Option)99, SysError.E_InvalidOption)]
    public void WhoCannotPayGetsNothing(CardDraw.Option option, SysError reason)
    {
        var drawn = Draw(option);
        Assert.Equal((reason, 0), (drawn.Result, drawn.Rewards.Count));
        Assert.Equal((20_000, 500), (me.State.Player.Gold, me.State.Player.Gems));
    }

    [Fact]
    public void AHeroWhoIsThereAlreadyLeavesShards()
    {
        var before = me.Has(Resident.ShardsOf(Axe, 1));
        run.World.Commands.Run($"set draw {Axe}");

        var drawn = Draw(CardDraw.Option.O_Gold);

        Assert.Equal((0, Axe), (Assert.Single(drawn.ConvertedInfos).Index, drawn.ConvertedInfos[0].CardID));
        // A hero already there is turned into 20 shards at the same place, and Index in
        // ConvertedInfos tells which place that was; the number of heroes stays 3.
        Assert.Equal(Resident.ShardsOf(Axe, 20).ToJson(), Assert.Single(drawn.Rewards).ToJson());
        Assert.Equal((before + 20, 3), (me.Has(Resident.ShardsOf(Axe, 1)), me.State.Cards.Count));
    }

    [Fact]
    public void EveryTenthDiamondDrawIsAHeroAndEveryTwentiethARareOne()
    {
        run.World.Commands.Run("grant 15,200");
        for (var ten = 1; ten <= 20; ten++)
        {
            var drawn = Draw(CardDraw.Option.O_TenGems);
            // The tenth place holds shards if its hero was there already, so the ID comes from
            // ConvertedInfos first and from the card otherwise.
            var last = drawn.ConvertedInfos.Find(static info => info.Index == 9)?.CardID ?? Assert.IsType<NReward>(drawn.Rewards[9]).Value;
            // Every second ten ends on a twentieth draw and needs Qualifications of at least 15.
            Assert.True(CardTemplateSet.Instance.getCardTemplate(last).Qualifications >= (ten % 2 == 0 ? 15 : 0));
        }
    }

    [Fact]
    public void OnlyHeroesWhoCanFightAreInThePools()
    {
        var heroes = HeroesIn(GameSystemType.GST_CardDrawGems);
        Assert.Contains(Chunli, heroes);
        Assert.All(heroes, id => Assert.True(File.Exists(
            Path.Combine(WorldRun.Here(), $"../../content/{CardTemplateSet.Instance.getCardTemplate(id).ModelUrl}.txt"))));
    }

    [Fact]
    public void VipDrawsBringSomethingBesidesAndHaveOtherHeroesAfterThreeDays()
    {
        me.State.Player.VipLevel = 15;
        run.World.Commands.Run("grant 25,10");
        var besides = LootOf(GameSystemType.GST_CardDrawVipExtra);
        var before = besides.ConvertAll(me.Has);
        var drawn = Draw(CardDraw.Option.O_HighVIPTenGems);
        Assert.Equal((10, 0), (drawn.Rewards.Count, me.State.Player.VIPCardDrawTicket));
        Assert.NotEmpty(drawn.ExtraRewards);
        // Each gain is divided by the amount of one portion and the portions are added up: a gain
        // of 15 from portions of 5 is 3. Ten draws must bring ten.
        Assert.Equal(10, besides.Zip(before).Sum(thing => (me.Has(thing.First) - thing.Second) / (thing.First is IReward item ? item.ItemNum : ((NReward)thing.First).Value)));

        var heroes = HeroesIn(GameSystemType.GST_CardDrawVip);
        run.World.Commands.Run("later 259200");
        Assert.NotEqual(heroes, HeroesIn(GameSystemType.GST_CardDrawVip));
    }

    [Fact]
    public void EveryTenthDrawOfEquipmentIsOneOfTheBestHoweverItIsDrawn()
    {
        run.World.Commands.Run("level 60");
        run.World.Commands.Run("grant 17,200");
        for (var round = 0; round < 8; round++)
        {
            for (var single = 0; single < 9; single++)
                DrawGear(CardDraw.Option.O_EquipGems);
            // Single draws and tens share one count. A round makes 9, 1 and 10 draws, so each
            // begins at a multiple of ten, and both checks below meet a tenth draw. Eight rounds
            // take 160 of the 200 tickets.
            Assert.Equal(9, Option(CardDraw.Option.O_EquipTenGems).DrawNum % 10);
            Assert.True(QualityOf(DrawGear(CardDraw.Option.O_EquipGems).Single()) >= 4);
            Assert.True(QualityOf(DrawGear(CardDraw.Option.O_EquipTenGems)[9]) >= 4);
        }

        List<Reward> DrawGear(CardDraw.Option option)
        {
            var drawn = Draw(option);
            Assert.Equal(SysError.E_Ok, drawn.Result);
            return drawn.Rewards;
        }

        // What is no equipment has quality 0 and so fails the check for 4.
        static int QualityOf(Reward reward) => reward is IReward { ItemType: <= Item.Type.T_Shoe } piece ? ItemTemplateSet.Instance.getItemTemplate(piece.ItemType, piece.ItemID).Quality : 0;
    }

    [Fact]
    public void SpecialEquipmentComesToHeroesWhoLackIt()
    {
        run.World.Commands.Run("level 60");
        run.World.Commands.Run("grant 17,2000");
        // Each ten uses 10 of the 2000 tickets, and it goes on until no hero lacks a piece.
        while (me.Feature<SpecialGear>().Missing.Count > 0)
            Draw(CardDraw.Option.O_EquipTenGems);
        Assert.Equal(me.State.Cards.Select(card => card.ID).Order(), me.State.SpecialGear.Keys.Order());

        // A second one of its kind is worth something, too.
        run.World.Commands.Run($"grant 32,{SpecialGear.ItemOf(me.State.Cards[0].ID)}");
        // The second piece is turned into ten of this item.
        Assert.Equal(10, me.State.Items.Where(item => item.ID == 1001012).Sum(item => item.Num));
    }

    private (int FreeNum, int Colddown, int Price, int DrawNum) Option(CardDraw.Option option)
    {
        // Single throws unless the option is listed exactly once.
        var found = Ask<S2C_GetCardDrawInfo>(client.getCardDrawInfo).Infos.Single(info => info.Option == option);
        return (found.FreeNum, found.Colddown, found.Price, found.DrawNum);
    }

    private S2C_CardDraw Draw(CardDraw.Option option) => Ask<S2C_CardDraw>(() => client.cardDraw(option));

    private List<Reward> LootOf(GameSystemType kind) => Ask<S2C_GetSystemLoot>(() => client.getSystemLoot((int)kind)).Rewards;

    private List<int> HeroesIn(GameSystemType pool) =>
        [.. LootOf(pool).OfType<NReward>().Where(static reward => reward.Type == AttributeType.AT_Card).Select(static reward => reward.Value)];
}
