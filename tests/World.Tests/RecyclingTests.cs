/*
 * Spends on equipment, artifacts and heroes, takes it all back, and compares the player's
 * belongings before and after. The tests share one pattern: note Wealth, spend, ask what a reset
 * would bring, reset, then check that promise, payment and belongings agree. The promise has to be
 * asked first, as a reset leaves nothing to ask about. Diamonds are the price of a reset and are
 * not part of Wealth, so they are checked on their own.
 */
using ClientCore;
using static ClientCore.SysError;
using Type = ClientCore.Item.Type;

namespace World.Tests;

/// <summary>What things that nobody needs become, and that what was spent on others comes back whole.</summary>
public sealed class RecyclingTests : PlayerTests
{
    private const int Sword = 1001005;
    private const int Artifact = 6003000;
    private const int Gems = 1000;

    /// <summary>
    /// An empty bag makes Wealth show only what a test hands out, and the gold is plenty for each
    /// upgrade.
    /// </summary>
    public RecyclingTests()
    {
        run.World.Commands.Run("level 60");
        me.State.Player.Gems = Gems;
        me.State.Player.Gold = 100_000_000;
        me.State.Items.Clear();
    }

    private Card Hero => me.State.Cards[0];

    /// <summary>
    /// Writes gold and the number of each kind of item as one text, such as "gold 500 30014:9".
    /// Sorting by kind makes it independent of the order in the bag, and summing makes it
    /// independent of stacks. Items enchanted above level 1 are left out.
    /// </summary>
    private string Wealth => string.Join(' ', me.State.Items.Where(item => item.EnchantLevel <= 1).GroupBy(item => (item.ItemType, item.ID)).OrderBy(kind => kind.Key)
        .Select(kind => $"{kind.Key.ID}:{kind.Sum(item => item.Num)}").Prepend($"gold {me.State.Player.Gold}"));

    [Fact]
    public void APieceOfEquipmentGivesBackAllThatItTook()
    {
        var piece = Give(Type.T_MainWeapon, Sword);
        // Copied, so that the upgrades below cannot change what the end is compared with.
        var attributes = piece.Attributes.ToList();
        // These spare swords and materials are there for the steps below to use up, and have to be
        // back at the end.
        me.AddItem(Type.T_MainWeapon, Sword, 3);
        me.AddItem(Type.T_Material, 30014, 9);
        me.AddItem(Type.T_Material, 30015, 100);
        var before = Wealth;
        // A piece on which nothing was spent cannot be reset.
        Assert.Equal(E_Cannot, Ask<S2C_EquipReset>(() => client.equipReset(piece.Index)).Result);
        for (var step = 0; step < 20; step++)
            Assert.Equal(E_Ok, Ask<S2C_EquipEnchant>(() => client.equipEnchant(piece.Index, false)).Result);
        Assert.Equal(E_Ok, Ask<S2C_EquipRefining>(() => client.equipRefining(piece.Index, (int)Type.T_Material, 30014, 7)).Result);
        for (var star = 0; star < 3; star++)
            Assert.Equal(E_Ok, Ask<S2C_EquipUpgradeStar>(() => client.equipUpgradeStar(piece.Index)).Result);
        // A piece with something spent on it has to be reset before it can be taken apart.
        Assert.Equal(E_Cannot, Ask<S2C_EquipDeconstruct>(() => client.equipDeconstruct(piece.Index)).Result);
        var promised = Ask<S2C_GetEquipResetInfo>(() => client.getEquipResetInfo(piece.Index)).Rewards;
        var reset = Ask<S2C_EquipReset>(() => client.equipReset(piece.Index));
        Assert.Equal((E_Ok, Text(promised)), (reset.Result, Text(reset.Rewards)));
        Assert.StartsWith("0,42000;", Text(promised));
        // Everything is back except the 20 diamonds that the reset costs.
        Assert.Equal((before, Gems - 20), (Wealth, me.State.Player.Gems));
        Assert.Equal((1, 0, 0), (piece.EnchantLevel, piece.RefiningLevel, piece.Star));
        Assert.Equal(attributes, piece.Attributes);
    }

    [Fact]
    public void AnArtifactGivesBackAllThatItTook()
    {
        var artifact = Give(Type.T_Halidom, Artifact);
        me.AddItem(Type.T_Halidom, Artifact, 1);
        me.AddItem(Type.T_Halidom, 8001010, 4);
        me.AddItem(Type.T_Material, 30040, 100);
        var before = Wealth;
        var food = me.State.Items.Find(item => item.ID == 8001010)!;
        // The same stack is named three times, which feeds three of its four pieces.
        Assert.Equal(E_Ok, Ask<S2C_HalidomEnchant>(() => client.halidomEnchant(artifact.Index, [food.Index, food.Index, food.Index])).Result);
        // One request counts as one deed, however many pieces it feeds.
        Assert.Equal(1, me.Done(Deed.ArtifactsEnhanced));
        for (var step = 0; step < 4; step++)
            Assert.Equal(E_Ok, Ask<S2C_HalidomRefining>(() => client.halidomRefining(artifact.Index)).Result);
        var promised = Ask<S2C_GetHalidomResetInfo>(() => client.getHalidomResetInfo(artifact.Index)).Rewards;
        var reset = Ask<S2C_HalidomReset>(() => client.halidomReset(artifact.Index));
        Assert.Equal((E_Ok, Text(promised)), (reset.Result, Text(reset.Rewards)));
        Assert.Equal((before, Gems - 20), (Wealth, me.State.Player.Gems));
        me.State.Player.Gems = 0;
        Assert.Equal(E_Cannot, Ask<S2C_HalidomReset>(() => client.halidomReset(artifact.Index)).Result);
    }

    [Fact]
    public void AHeroBeginsAnewAndGivesBackAllThatHeTook()
    {
        run.World.Commands.Run("grant 8,6,1001005,1;8,5,30001,50;8,5,30002,50;8,5,103064,1;8,0,1001003,1");
        me.Grant(Resident.ShardsOf(Hero.ID, 500));
        // This first reset brings the hero to his beginning, so that the wealth and power noted
        // below are those of a hero on whom nothing was spent.
        Assert.Equal(E_Ok, Ask<S2C_CardRecycle>(() => client.cardRecycle(Hero.ID)).Result);
        // Makes up for the price of that first reset.
        me.State.Player.Gems = Gems;
        var before = Wealth;
        var power = Hero.BattlePoint;
        Assert.Equal(E_Cannot, Ask<S2C_CardRecycle>(() => client.cardRecycle(Hero.ID)).Result);
        Assert.Equal(E_Ok, Ask<S2C_UseExpBottle>(() => client.useExpBottle(Hero.Index, 1001005, 1)).Result);
        for (var step = 0; step < 5; step++)
            Assert.Equal(E_Ok, Ask<S2C_CardUpgrade>(() => client.cardUpgrade(Hero.Index)).Result);
        for (var step = 0; step < 11; step++)
        {
            // Refilled for each step so that the upgrades never stop for want of points, which
            // Wealth does not count.
            me.State.Player.SkillPoint = 10;
            Assert.Equal(E_Ok, Ask<S2C_SkillUpgrade>(() => client.skillUpgrade(Hero.Index, Hero.Skills[0])).Result);
        }
        // Goes on until the world refuses, so as much is spent here as it allows.
        while (Ask<S2C_CardWaken>(() => client.cardWaken(Hero.Index)).Result == E_Ok)
        {
        }
        Assert.Equal(E_Ok, Ask<S2C_CardHallOfFameLevelUpgrade>(() => client.cardHallOfFameLevelUpgrade(Hero.ID)).Result);

        // He is too young for it then.
        Assert.Equal(E_Ok, Ask<S2C_EquipItem>(() => client.equipItem(me.State.Items.Find(static item => item.ID == 1001003)!.Index, Hero.Index, 0)).Result);
        var info = Ask<S2C_GetCardRecycleInfo>(() => client.getCardRecycleInfo(Hero.ID));
        var reset = Ask<S2C_CardRecycle>(() => client.cardRecycle(Hero.ID));
        Assert.Equal((E_Ok, Text(info.Rewards)), (reset.Result, Text(reset.Rewards)));
        Assert.Equal(before, Wealth);
        Assert.Equal(Gems - info.Price, me.State.Player.Gems);
        Assert.Equal((1, power), (Hero.Level, Hero.BattlePoint));

        // Nothing is given back twice.
        Assert.Equal(E_Cannot, Ask<S2C_CardRecycle>(() => client.cardRecycle(Hero.ID)).Result);
    }

    [Fact]
    public void WhatNobodyNeedsBecomesWhatWasPromisedOnce()
    {
        var (first, second) = (Give(Type.T_MainWeapon, Sword), Give(Type.T_Shoe, 4001003));
        // The first piece is named twice but must be promised once, as the sum of the two real
        // payments shows.
        var promised = Ask<S2C_GetEquipDeconstructInfo>(() => client.getEquipDeconstructInfo([first.Index, second.Index, first.Index])).Rewards;
        // SelectMany is lazy: the requests go out only when Sum walks through the parts, which has
        // to happen before the next check expects the piece to be gone.
        var parts = new[] { first, second }.SelectMany(piece => Ask<S2C_EquipDeconstruct>(() => client.equipDeconstruct(piece.Index)).Rewards);
        Assert.Equal(Text(promised), Text(Reward.Sum(parts)));
        Assert.Equal(E_NoEnoughNum, Ask<S2C_EquipDeconstruct>(() => client.equipDeconstruct(first.Index)).Result);
        // The player had none of these parts before, so what is owned now is exactly what was
        // promised.
        Assert.Equal(promised.OfType<IReward>().Select(part => part.ItemNum), promised.OfType<IReward>().Select(me.Has));

        var shard = Resident.ShardsOf(Hero.ID, 5);
        me.Grant(shard);
        var worth = Ask<S2C_GetItemExchangeInfo>(() => client.getItemExchangeInfo((int)Type.T_Fragment, shard.ItemID)).Rewards;
        Assert.Equal(E_NoEnoughMaterial, Trade(6).Result);
        Assert.Equal(E_InvalidItem, Trade(-1).Result);

        // So many that all of them together look like none.
        C2S_ItemExchange.Entry quarter = new() { ItemType = Type.T_Fragment, ItemID = shard.ItemID, Num = 1 << 30 };
        Assert.Equal(E_NoEnoughMaterial, Ask<S2C_ItemExchange>(() => client.Send(new C2S_ItemExchange { Items = [quarter, quarter, quarter, quarter] })).Result);
        // The pattern always matches and only gives the reply a name, so that one trade serves
        // both halves of the pair.
        Assert.Equal((E_Ok, Text(Reward.Times(worth, 5))), (Trade(5) is var done ? done.Result : default, Text(done.Rewards)));
        Assert.Equal(0, me.Has(shard));

        S2C_ItemExchange Trade(int num) => Ask<S2C_ItemExchange>(() => client.itemExchange(new() { [Type.T_Fragment] = new() { [shard.ItemID] = num } }));
    }

    /// <summary>
    /// Keeps the order of the rewards, so two texts are equal only if the same parts come in the
    /// same order.
    /// </summary>
    private static string Text(IEnumerable<Reward> rewards) => string.Join(';', rewards.Select(reward => string.Join(',', reward.ToJson())));

    /// <summary>
    /// Relies on a new piece being put at the end of the bag.
    /// </summary>
    private Item Give(Type type, int id)
    {
        me.AddItem(type, id, 1);
        return me.State.Items[^1];
    }
}
