using ClientCore;
using static ClientCore.Item;
using Type = ClientCore.Item.Type;

namespace World.Tests;

/// <summary>What can be done with what lies in the bag, and what is refused.</summary>
public sealed class BagTests : IDisposable
{
    private const int OldCoin = 600101;
    private const int SwordShard = 10010020;
    private const int Sword = 1001002;

    private readonly string folder = Directory.CreateTempSubdirectory("vesmar-bag").FullName;
    private readonly WorldRun run;
    private readonly Client client;
    private readonly Resident me;

    public BagTests()
    {
        run = new WorldRun(StateFile);
        client = run.SignIn();
        me = run.World.ResidentOf("me");
    }

    private string StateFile => Path.Combine(folder, "world.db");

    public void Dispose()
    {
        run.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AStackIsSoldForItsPriceAndNoMoreThanThereIs()
    {
        var coins = Give(Type.T_Material, OldCoin, 5);
        var gold = me.State.Player.Gold;
        Assert.Equal((false, 0), Sell(coins, 6));
        Assert.Equal((false, 0), Sell(coins, -1));
        Assert.Equal((false, 0), Sell(Give(Type.T_Gift, 1, 1), 1));
        Assert.Equal((true, 1000), Sell(coins, 2));
        Assert.Equal((gold + 1000, 3), (me.State.Player.Gold, coins.Num));
        Assert.Equal((true, 1500), Sell(coins, 3));
        Assert.Equal((false, 0), Sell(coins, 1));

        (bool, int) Sell(Item item, int num) => Ask<(bool, int)>(answer =>
        {
            client.OnSellItem += answered;
            client.sellItem(item.Index, num);
            void answered(bool ok, int price)
            {
                client.OnSellItem -= answered;
                answer((ok, price));
            }
        });
    }

    [Fact]
    public void AGiftGivesAllThatIsInItOnce()
    {
        var gifts = Give(Type.T_Gift, 1, 3);
        var gold = me.State.Player.Gold;
        List<Reward> told = [];
        client.OnNotifyGotRewards += told.AddRange;
        Assert.Equal(UseItemResult.UIR_Failed, Use(gifts, 4));
        Assert.Equal(UseItemResult.UIR_Ok, Use(gifts, 3));
        Assert.Equal(gold + 15000, me.State.Player.Gold);
        Assert.Contains(told, reward => reward is IReward { ItemType: Type.T_Experience, ItemNum: 15 });
        Assert.Equal(UseItemResult.UIR_Failed, Use(gifts, 1));
    }

    [Fact]
    public void AChestWithALockTakesAKeyForEachTime()
    {
        var chests = Give(Type.T_Lottery, 2001004, 3);
        var keys = Give(Type.T_LotteryKey, 2001004, 1);
        (int Prizes, int Covers) told = default;
        client.OnNotifyLotteryRewards += (real, covers) => told = (real.Count, covers.Count);
        Assert.Equal(UseItemResult.UIR_NoKey, Use(chests, 2));
        Assert.Equal(UseItemResult.UIR_Ok, Use(chests, 1));
        Assert.Equal((1, 6), told);
        Assert.Equal((2, 0), (chests.Num, keys.Num));
    }

    [Fact]
    public void AGiftOfChoiceGivesWhatWasChosen()
    {
        var gifts = Give(Type.T_SelectionGift, 2, 2);
        var choices = Ask<List<Reward>>(answer =>
        {
            client.OnGetSelectionGiftInfo += (_, rewards) => answer(rewards);
            client.getSelectionGiftInfo(2);
        });
        List<(SysError, int)> results = [];
        client.OnOpenSelectionGift += (_, result, rewards) => results.Add((result, rewards.OfType<IReward>().Sum(item => item.ItemNum)));
        var potions = me.Has(choices[1]);
        client.openSelectionGift(gifts.Index, 1, choices.Count);
        client.openSelectionGift(gifts.Index, 2, 1);
        client.openSelectionGift(gifts.Index, 1, 1);
        run.Until(() => results.Count == 3);
        Assert.Equal([(SysError.E_InvalidIndex, 0), (SysError.E_Ok, 6), (SysError.E_InvalidItem, 0)], results);
        Assert.Equal(potions + 6, me.Has(choices[1]));
    }

    [Fact]
    public void AMonthCardBringsSomethingEveryDay()
    {
        Assert.Equal(UseItemResult.UIR_Ok, Use(Give(Type.T_MonthCard, 1, 2), 2));
        Assert.Equal(60, run.Ask<S2C_GetMonthCardValidDays>(client, client.getMonthCardValidDays).Days);
        Assert.DoesNotContain(me.State.Items, static item => item.ItemType == Type.T_MonthCard);
    }

    [Fact]
    public void TenShardsAndSomeGoldMakeASword()
    {
        var shards = Give(Type.T_Material, SwordShard, 9);
        var swords = me.State.Items.Count(item => item.ID == Sword);
        List<SysError> results = [];
        client.OnItemCombine += (result, reward) => results.Add(result);
        var recipe = Ask<ItemCombine.Info>(answer =>
        {
            client.OnGetItemCombineInfo += info => answer(info);
            client.getItemCombineInfo(shards.Index);
        });
        Assert.Equal((Type.T_MainWeapon, Sword, 9), (recipe.DstItemType, recipe.DstItemID, recipe.Materials[0].ItemNumOwned));
        run.World.Commands.Run("level 4");
        Make(recipe.CombineID);
        run.World.Commands.Run("level 5");
        Make(recipe.CombineID);
        Give(Type.T_Material, SwordShard, 1);
        var gold = me.State.Player.Gold;
        Make(recipe.CombineID);
        Assert.Equal(gold - recipe.Gold, me.State.Player.Gold);
        Make(99999);
        Assert.Equal([SysError.E_NoEnoughLevel, SysError.E_NoEnoughMaterial, SysError.E_Ok, SysError.E_InvalidItem], results);
        Assert.Equal((swords + 1, 0), (me.State.Items.Count(item => item.ID == Sword), shards.Num));

        void Make(int id)
        {
            var before = results.Count;
            client.itemCombine(id);
            run.Until(() => results.Count > before);
        }
    }

    [Fact]
    public void AWornPieceGrowsWithItsHeroAndIsKept()
    {
        var hero = me.State.Cards.First(card => card.Equipments[0].item is not null);
        var sword = hero.Equipments[0].item!;
        me.Grant(new NReward(AttributeType.AT_Gold, 100_000));
        me.AddItem(Type.T_Material, 30011, 40);
        me.AddItem(Type.T_Material, 30015, 4);
        var attack = hero.Attack;
        List<SysError> results = [];
        client.OnEquipEnchant += (_, result, _, _) => results.Add(result);
        client.OnEquipRefining += (_, result, _, _, _) => results.Add(result);
        client.OnEquipUpgradeStar += (_, result, _, _, _) => results.Add(result);

        run.World.Commands.Run("level 3");
        client.equipEnchant(sword.Index, true);
        run.Until(() => results.Count == 1);
        Assert.Equal(SysError.E_Cannot, results[0]);
        results.Clear();
        me.State.Stars[1001005] = 1;
        client.equipEnchant(sword.Index, true);
        client.equipEnchant(sword.Index, false);
        client.equipRefining(sword.Index, (int)Type.T_Material, 30011, 10);
        client.equipUpgradeStar(sword.Index);
        run.Until(() => results.Count == 4);
        Assert.Equal([SysError.E_Ok, SysError.E_NoEnoughLevel, SysError.E_NoEnoughLevel, SysError.E_NoEnoughLevel], results);
        Assert.Equal(2 * me.State.Player.Level, sword.EnchantLevel);
        Assert.True(hero.Attack > attack);

        run.World.Commands.Run("level 24");
        client.equipRefining(sword.Index, (int)Type.T_Material, 30011, 100);
        client.equipRefining(sword.Index, (int)Type.T_Material, 30011, 1);
        client.equipUpgradeStar(sword.Index);
        run.Until(() => results.Count == 7);
        Assert.Equal([SysError.E_Ok, SysError.E_NoEnoughMaterial, SysError.E_Ok], results[4..]);
        Assert.Equal((3, 40, 1), (sword.RefiningLevel, sword.Experience, sword.Star));

        run.Dispose();
        using WorldRun later = new(StateFile);
        var kept = later.World.ResidentOf("me").State.Cards.Single(card => card.Index == hero.Index).Equipments[0].item!;
        Assert.Equal((sword.EnchantLevel, 3, 1), (kept.EnchantLevel, kept.RefiningLevel, kept.Star));
        Assert.Equal(sword.Attributes, kept.Attributes);
    }

    private Item Give(Type type, int id, int num)
    {
        me.AddItem(type, id, num);
        return me.State.Items.Last(item => item.ItemType == type && item.ID == id);
    }

    private UseItemResult Use(Item item, int num) => Ask<UseItemResult>(answer =>
    {
        client.OnUseItem += answered;
        client.useItem(item.Index, num);
        void answered(UseItemResult result)
        {
            client.OnUseItem -= answered;
            answer(result);
        }
    });

    private T Ask<T>(Action<Action<T>> ask)
    {
        (bool IsThere, T Value) answer = default;
        ask(value => answer = (true, value));
        run.Until(() => answer.IsThere);
        return answer.Value;
    }
}
