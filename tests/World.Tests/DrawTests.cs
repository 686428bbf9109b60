using ClientCore;

namespace World.Tests;

public sealed class DrawTests : IDisposable
{
    private const int Axe = 100024;
    private const int Chunli = 100065;

    private readonly WorldRun run = new();

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void TheFirstDrawIsFreeAndBringsSomebodyNew(int seed)
    {
        List<int> free = [];
        var client = run.SignIn(listen: c => c.OnNotifyWhatCanDo += free.Add);
        var me = run.World.ResidentOf("me");
        run.World.Commands.Run($"seed {seed}");
        Assert.Equal((5, 0, 5000, 0), Option(client, CardDraw.Option.O_Gold));

        (var result, var rewards, _) = Draw(client, CardDraw.Option.O_Gold);

        Assert.Equal(SysError.E_Ok, result);
        Assert.Equal(AttributeType.AT_Card, Assert.Single(rewards).Type);
        Assert.Equal((4, 20_000), (me.State.Cards.Count, me.State.Player.Gold));
        Assert.Equal((4, 600, 5000, 1), Option(client, CardDraw.Option.O_Gold));
        run.World.Commands.Run("later 601");
        run.Until(() => free.Count == 3);
        Assert.Equal([48, 32, 48], free.Select(bits => bits & 48));
        Assert.Equal((4, 0, 5000, 1), Option(client, CardDraw.Option.O_Gold));
    }

    [Fact]
    public void LaterOnesCostTicketsFirstAndThenMoney()
    {
        var client = run.SignIn();
        var me = run.World.ResidentOf("me").State.Player;
        Draw(client, CardDraw.Option.O_Gems);
        run.World.Commands.Run("grant 15,11");

        Assert.Equal(10, Draw(client, CardDraw.Option.O_TenGems).Rewards.Count);
        Assert.Equal((1, 500), (me.GemsCardDrawTicket, me.Gems));
        Draw(client, CardDraw.Option.O_Gems);
        Assert.Equal((0, 500), (me.GemsCardDrawTicket, me.Gems));
        Draw(client, CardDraw.Option.O_Gems);
        Assert.Equal((0, 350), (me.GemsCardDrawTicket, me.Gems));
    }

    [Theory]
    [InlineData(CardDraw.Option.O_TenGold, SysError.E_NoEnoughGold)]
    [InlineData(CardDraw.Option.O_TenGems, SysError.E_NoEnoughGems)]
    [InlineData(CardDraw.Option.O_HighVIPGems, SysError.E_NoEnoughVipLevel)]
    [InlineData((CardDraw.Option)99, SysError.E_InvalidOption)]
    public void WhoCannotPayGetsNothing(CardDraw.Option option, SysError reason)
    {
        var client = run.SignIn();
        var me = run.World.ResidentOf("me").State.Player;
        (var result, var rewards, _) = Draw(client, option);
        Assert.Equal((reason, 0), (result, rewards.Count));
        Assert.Equal((20_000, 500), (me.Gold, me.Gems));
    }

    [Fact]
    public void AHeroWhoIsThereAlreadyLeavesShards()
    {
        var client = run.SignIn();
        var me = run.World.ResidentOf("me");
        var before = me.Has(Resident.ShardsOf(Axe, 1));
        run.World.Commands.Run($"set draw {Axe}");

        (_, var rewards, var converted) = Draw(client, CardDraw.Option.O_Gold);

        Assert.Equal((0, Axe), (Assert.Single(converted).Index, converted[0].CardID));
        Assert.Equal(Resident.ShardsOf(Axe, 20).ToJson(), Assert.Single(rewards).ToJson());
        Assert.Equal((before + 20, 3), (me.Has(Resident.ShardsOf(Axe, 1)), me.State.Cards.Count));
    }

    [Fact]
    public void EveryTenthDiamondDrawIsAHeroAndEveryTwentiethARareOne()
    {
        var client = run.SignIn();
        run.World.Commands.Run("grant 15,200");
        for (var ten = 1; ten <= 20; ten++)
        {
            (_, var rewards, var converted) = Draw(client, CardDraw.Option.O_TenGems);
            var last = converted.Find(info => info.Index == 9)?.CardID ?? Assert.IsType<NReward>(rewards[9]).Value;
            Assert.True(CardTemplateSet.Instance.getCardTemplate(last).Qualifications >= (ten % 2 == 0 ? 15 : 0));
        }
    }

    [Fact]
    public void OnlyHeroesWhoCanFightAreInThePools()
    {
        var client = run.SignIn();
        List<Reward>? loot = null;
        client.OnGetSystemLoot += (_, rewards) => loot = rewards;
        client.getSystemLoot((int)GameSystemType.GST_CardDrawGems);
        run.Until(() => loot is not null);
        List<int> heroes = [.. loot!.OfType<NReward>().Where(reward => reward.Type == AttributeType.AT_Card).Select(reward => reward.Value)];
        Assert.Contains(Chunli, heroes);
        Assert.All(heroes, id => Assert.True(File.Exists(
            Path.Combine(WorldRun.Here(), $"../../content/{CardTemplateSet.Instance.getCardTemplate(id).ModelUrl}.txt"))));
    }

    [Fact]
    public void VipDrawsBringSomethingBesidesAndHaveOtherHeroesAfterThreeDays()
    {
        var client = run.SignIn();
        var me = run.World.ResidentOf("me");
        me.State.Player.VipLevel = 15;
        run.World.Commands.Run("grant 25,10");
        var besides = Loot(GameSystemType.GST_CardDrawVipExtra);
        var before = besides.ConvertAll(me.Has);
        var drawn = run.Ask<S2C_CardDraw>(client, () => client.cardDraw(CardDraw.Option.O_HighVIPTenGems));
        Assert.Equal((10, 0), (drawn.Rewards.Count, me.State.Player.VIPCardDrawTicket));
        Assert.NotEmpty(drawn.ExtraRewards);
        Assert.Equal(10, besides.Zip(before).Sum(thing => (me.Has(thing.First) - thing.Second) / (thing.First is IReward item ? item.ItemNum : ((NReward)thing.First).Value)));

        var heroes = HeroesNow();
        run.World.Commands.Run("later 259200");
        Assert.NotEqual(heroes, HeroesNow());

        List<Reward> Loot(GameSystemType kind) => run.Ask<S2C_GetSystemLoot>(client, () => client.getSystemLoot((int)kind)).Rewards;
        List<int> HeroesNow() => [.. Loot(GameSystemType.GST_CardDrawVip).OfType<NReward>().Where(r => r.Type == AttributeType.AT_Card).Select(r => r.Value)];
    }

    [Fact]
    public void EveryTenthDrawOfEquipmentIsOneOfTheBestHoweverItIsDrawn()
    {
        var client = run.SignIn();
        run.World.Commands.Run("level 60");
        run.World.Commands.Run("grant 17,200");
        for (var round = 0; round < 8; round++)
        {
            for (var single = 0; single < 9; single++)
                DrawGear(CardDraw.Option.O_EquipGems);
            Assert.Equal(9, Option(client, CardDraw.Option.O_EquipTenGems).DrawNum % 10);
            Assert.True(QualityOf(DrawGear(CardDraw.Option.O_EquipGems).Single()) >= 4);
            Assert.True(QualityOf(DrawGear(CardDraw.Option.O_EquipTenGems)[9]) >= 4);
        }

        List<Reward> DrawGear(CardDraw.Option option)
        {
            var drawn = run.Ask<S2C_CardDraw>(client, () => client.cardDraw(option));
            Assert.Equal(SysError.E_Ok, drawn.Result);
            return drawn.Rewards;
        }

        static int QualityOf(Reward reward) => reward is IReward { ItemType: <= Item.Type.T_Shoe } piece ? ItemTemplateSet.Instance.getItemTemplate(piece.ItemType, piece.ItemID).Quality : 0;
    }

    [Fact]
    public void SpecialEquipmentComesToHeroesWhoLackIt()
    {
        var client = run.SignIn();
        var me = run.World.ResidentOf("me");
        run.World.Commands.Run("level 60");
        run.World.Commands.Run("grant 17,2000");
        while (me.Feature<SpecialGear>().Missing.Count > 0)
            run.Ask<S2C_CardDraw>(client, () => client.cardDraw(CardDraw.Option.O_EquipTenGems));
        Assert.Equal(me.State.Cards.Select(card => card.ID).Order(), me.State.SpecialGear.Keys.Order());

        // A second one of its kind is worth something, too.
        run.World.Commands.Run($"grant 32,{SpecialGear.ItemOf(me.State.Cards[0].ID)}");
        Assert.Equal(10, me.State.Items.Where(item => item.ID == 1001012).Sum(item => item.Num));
    }

    private (int FreeNum, int Colddown, int Price, int DrawNum) Option(Client client, CardDraw.Option option)
    {
        CardDraw.Info? found = null;
        client.OnGetCardDrawInfo += (infos, _, _) => found = infos.Find(info => info.Option == option);
        client.getCardDrawInfo();
        run.Until(() => found is not null);
        return (found!.FreeNum, found.Colddown, found.Price, found.DrawNum);
    }

    private (SysError Result, List<Reward> Rewards, List<Reward.ConvertedInfo> Converted) Draw(Client client, CardDraw.Option option)
    {
        (SysError, List<Reward>, List<Reward.ConvertedInfo>)? answer = null;
        client.OnCardDraw += (result, rewards, converted, _) => answer = (result, rewards, converted);
        client.cardDraw(option);
        run.Until(() => answer is not null);
        return answer!.Value;
    }
}
