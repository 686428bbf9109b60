/*
 * Runs a world on a database file in a temporary folder, signs in one client and checks what its
 * bag requests do: selling, opening, choosing, combining and improving equipment. The tests put
 * items straight into the resident's state with Give, send requests through Ask, and compare the
 * replies with that same state, so both ends of a request are covered. The file outlives a
 * WorldRun, which lets one test start a second run on it and read back what was kept.
 */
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

    /// <summary>
    /// The folder is made by a field initializer, which runs before the constructor's body, so the
    /// path is there when the run is created.
    /// </summary>
    private string StateFile => Path.Combine(folder, "world.db");

    public void Dispose()
    {
        // The run ends before its folder is deleted, as its database lies inside. The test of the
        // worn piece has disposed the run already, so a second Dispose has to be harmless.
        run.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AStackIsSoldForItsPriceAndNoMoreThanThereIs()
    {
        var coins = Give(Type.T_Material, OldCoin, 5);
        var gold = me.State.Player.Gold;
        // Refused sales must leave the stack whole: after asking for 6 of 5 and for -1, the first
        // good sale still starts from 5 coins and leaves 4.
        Assert.Equal((false, 0), Sell(coins, 6));
        Assert.Equal((false, 0), Sell(coins, -1));
        Assert.Equal((false, 0), Sell(Give(Type.T_Gift, 1, 1), 1));
        Assert.Equal((true, 500), Sell(coins, 1));
        Assert.Equal((gold + 500, 4), (me.State.Player.Gold, coins.Num));
        // Four coins at 500 each make 2000 and empty the stack, so the same index sells nothing
        // afterwards.
        Assert.Equal((true, 2000), Sell(coins, 4));
        Assert.Equal((false, 0), Sell(coins, 1));

        (bool, int) Sell(Item item, int num)
        {
            var sold = Ask<S2C_SellItem>(() => client.sellItem(item.Index, num));
            return (sold.Ok, sold.Gold);
        }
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
        // Measured from before both calls, so the refused wish for 4 gifts can't have paid
        // anything.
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
        // Two chests would need two keys. The request is refused as a whole rather than opening
        // one, as the counts at the end show: 3 chests less 1 leaves 2, and the only key is spent
        // once.
        Assert.Equal(UseItemResult.UIR_NoKey, Use(chests, 2));
        Assert.Equal(UseItemResult.UIR_Ok, Use(chests, 1));
        Assert.Equal((1, 6), told);
        Assert.Equal((2, 0), (chests.Num, keys.Num));
    }

    [Fact]
    public void AGiftOfChoiceGivesWhatWasChosen()
    {
        var gifts = Give(Type.T_SelectionGift, 2, 2);
        var choices = Ask<S2C_GetSelectionGiftInfo>(() => client.getSelectionGiftInfo(2)).Rewards;
        var potions = me.Has(choices[1]);
        // The three requests go out in this order while the comparison walks through them. A
        // choice equal to the number of choices is one past the last index; then both gifts are
        // opened together for 6 pieces; the third wish finds no gift left.
        Assert.Equal([(SysError.E_InvalidIndex, 0), (SysError.E_Ok, 6), (SysError.E_InvalidItem, 0)], new[] { (1, choices.Count), (2, 1), (1, 1) }.Select(Open));
        Assert.Equal(potions + 6, me.Has(choices[1]));

        (SysError, int) Open((int Num, int Choice) wish)
        {
            var opened = Ask<S2C_OpenSelectionGift>(() => client.openSelectionGift(gifts.Index, wish.Num, wish.Choice));
            return (opened.Result, opened.Rewards.OfType<IReward>().Sum(static item => item.ItemNum));
        }
    }

    [Fact]
    public void AMonthCardBringsSomethingEveryDay()
    {
        Assert.Equal(UseItemResult.UIR_Ok, Use(Give(Type.T_MonthCard, 1, 2), 2));
        // The days of cards used together add up: two cards give 60.
        Assert.Equal(60, Ask<S2C_GetMonthCardValidDays>(client.getMonthCardValidDays).Days);
        Assert.DoesNotContain(me.State.Items, static item => item.ItemType == Type.T_MonthCard);
    }

    [Fact]
    public void TenShardsAndSomeGoldMakeASword()
    {
        var shards = Give(Type.T_Material, SwordShard, 9);
        var swords = me.State.Items.Count(item => item.ID == Sword);
        var recipe = Ask<S2C_GetItemCombineInfo>(() => client.getItemCombineInfo(shards.Index)).Info;
        Assert.Equal((Type.T_MainWeapon, Sword, 9), (recipe.DstItemType, recipe.DstItemID, recipe.Materials[0].ItemNumOwned));
        // With level 4 and 9 shards two conditions fail, and the answer names the level. At level
        // 5 only the shards are missing, and the tenth, given below, completes the recipe.
        run.World.Commands.Run("level 4");
        Assert.Equal(SysError.E_NoEnoughLevel, Make(recipe.CombineID));
        run.World.Commands.Run("level 5");
        Assert.Equal(SysError.E_NoEnoughMaterial, Make(recipe.CombineID));
        Give(Type.T_Material, SwordShard, 1);
        var gold = me.State.Player.Gold;
        Assert.Equal(SysError.E_Ok, Make(recipe.CombineID));
        Assert.Equal(gold - recipe.Gold, me.State.Player.Gold);
        Assert.Equal(SysError.E_InvalidItem, Make(99999));
        Assert.Equal((swords + 1, 0, 1), (me.State.Items.Count(item => item.ID == Sword), shards.Num, me.Done(Deed.EquipmentMade)));

        SysError Make(int id) => Ask<S2C_ItemCombine>(() => client.itemCombine(id)).Result;
    }

    [Fact]
    public void ShardsCallOnceThePlayerIsFarEnough()
    {
        Item.ModifiedInfo? told = null;
        client.OnNotifyItemModified += info => told = info;
        run.World.Commands.Run("level 4");
        Assert.False(Give(Type.T_Material, SwordShard, 10).CanCombine);
        // The bag doesn't change after the ten shards were given, so a message in which they can
        // be combined has to come from the experience gained here.
        me.GainExperience(me.State.Player.MaxExperience);
        run.Until(() => told is not null);
        Assert.Equal((SwordShard, 10, true), (told!.ItemID, told.ItemNum, told.CanCombine));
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

        // Enhancing at once is refused until the star entry below is set. Then a single request
        // lifts the sword to twice the player's level, which is 4 at level 2, and one further step
        // is refused because of the level.
        run.World.Commands.Run("level 2");
        Assert.Equal(SysError.E_Cannot, Enhance(atOnce: true));
        me.State.Stars[1001005] = 1;
        Assert.Equal([SysError.E_Ok, SysError.E_NoEnoughLevel], new[] { true, false }.Select(Enhance));
        Assert.Equal((SysError.E_NoEnoughLevel, SysError.E_NoEnoughLevel), (Refine(10), GiveStar()));
        Assert.Equal(2 * me.State.Player.Level, sword.EnchantLevel);
        Assert.True(hero.Attack > attack);

        run.World.Commands.Run("level 24");
        // 100 stones are offered while 40 are there: the request succeeds, uses the 40, which
        // shows as 40 experience, and leaves none for the Refine(1) that follows.
        var refined = Ask<S2C_EquipRefining>(() => client.equipRefining(sword.Index, (int)Type.T_Material, 30011, 100));
        Assert.Equal((SysError.E_Ok, SysError.E_NoEnoughMaterial, SysError.E_Ok), (refined.Result, Refine(1), GiveStar()));

        // The life that the third level brings is announced by itself.
        Assert.Equal((true, false), (sword.Attributes.ContainsKey(MagicAttribute.MA_Life), refined.NewAttributes.ContainsKey(MagicAttribute.MA_Life)));
        Assert.Equal((3, 40, 1), (sword.RefiningLevel, sword.Experience, sword.Star));
        Assert.Equal((3, 1), (me.Done(Deed.EquipmentEnhanced), me.Done(Deed.EquipmentRefined)));

        // The next star takes a second sword, but none that has become something.
        me.AddItem(Type.T_Material, 30015, 100);
        // Give returns the last match, here the new copy, so the star is set on that one.
        Give(sword.ItemType, sword.ID, 1).Star = 1;
        Assert.Equal((false, SysError.E_NoEnoughMaterial), (me.Feature<Forge>().IsReady(sword), GiveStar()));
        Give(sword.ItemType, sword.ID, 1);
        Assert.Equal((true, SysError.E_Ok), (me.Feature<Forge>().IsReady(sword), GiveStar()));

        // A sword like this never has more than three.
        Give(sword.ItemType, sword.ID, 9);
        // The sword has 2 stars by now, so the first call brings the third. With nine more swords
        // in the bag, a lack of material can't be the reason for the second refusal.
        Assert.Equal([SysError.E_Ok, SysError.E_MaxLevel], new[] { GiveStar(), GiveStar() });

        // The first run is closed before the second opens the same file. The old sword object
        // stays in memory and supplies the expected values.
        run.Dispose();
        using WorldRun later = new(StateFile);
        var kept = later.World.ResidentOf("me").State.Cards.Single(card => card.Index == hero.Index).Equipments[0].item!;
        Assert.Equal((sword.EnchantLevel, 3, 3), (kept.EnchantLevel, kept.RefiningLevel, kept.Star));
        Assert.Equal(sword.Attributes, kept.Attributes);

        SysError Enhance(bool atOnce) => Ask<S2C_EquipEnchant>(() => client.equipEnchant(sword.Index, atOnce)).Result;
        SysError Refine(int stones) => Ask<S2C_EquipRefining>(() => client.equipRefining(sword.Index, (int)Type.T_Material, 30011, stones)).Result;
        SysError GiveStar() => Ask<S2C_EquipUpgradeStar>(() => client.equipUpgradeStar(sword.Index)).Result;
    }

    private Item Give(Type type, int id, int num)
    {
        me.AddItem(type, id, num);
        // Where a kind is there more than once, the later entry is returned; if AddItem has put
        // nothing there, Last throws.
        return me.State.Items.Last(item => item.ItemType == type && item.ID == id);
    }

    private UseItemResult Use(Item item, int num) => Ask<S2C_UseItem>(() => client.useItem(item.Index, num)).Result;

    private T Ask<T>(Func<bool> request) where T : Reply => run.Ask<T>(client, request);
}
