/*
 * Covers jewels from being worn in three groups of slots, through the skills they form together,
 * to being enhanced and smelted. The constructor prepares levels that open the first two groups
 * but not the third. Give puts a jewel into the bag, Wear and WearAll send it to the hero, and Bag
 * shows what is left, so tests can follow where a jewel went. Expected values are read from the
 * jewels and from the world's answers instead of being written down.
 */
using ClientCore;
using static ClientCore.JewelSystem.SlotType;
using static ClientCore.SysError;

namespace World.Tests;

/// <summary>Who wears which jewels, what they make together, and what is left of them.</summary>
public sealed class JewelTests : PlayerTests
{
    /// <summary>
    /// A jewel's item ID is its kind plus its quality: Ruby with quality 2 is 12. Kinds from Opal
    /// upwards are special ones.
    /// </summary>
    private const int Ruby = 10;
    private const int Topaz = 40;
    private const int Opal = 60;

    public JewelTests()
    {
        run.World.Commands.Run("level 60");
        // xUnit builds a new instance for each test, so this is the start for all of them. Level
        // 49 is too low for the advanced group even though the player has 60.
        Hero.Level = 49;
        me.Refresh(Hero);
    }

    private Card Hero => me.State.Cards[0];

    private List<JewelSystem.SlotGroup> Groups => Ask<S2C_GetCardJewelSlotInfo>(() => client.getCardJewelSlotInfo(Hero.ID)).SlotGroups;

    [Fact]
    public void AHeroWearsWhatFitsAndGivesItBack()
    {
        var (ruby, better) = (Give(Ruby, 2), Give(Ruby, 4));
        var attack = Hero.Attack;
        Assert.Equal(E_NoEnoughLevel, Wear(ruby, ST_Advanced, 0));
        // A group's slots count from 0, and the basic one has no slot 3.
        Assert.Equal(E_InvalidIndex, Wear(ruby, ST_Basic, 3));
        // The player's level counts as well: at 34 the basic group is closed, although the hero
        // keeps his 49.
        run.World.Commands.Run("level 34");
        Assert.Equal(E_NoEnoughLevel, Wear(ruby, ST_Basic, 0));
        run.World.Commands.Run("level 60");
        Assert.True(Ask<S2C_GetCard>(() => client.getCard(Hero.Index)).Card!.CanEquipJewel);

        Assert.Equal(E_Ok, Wear(ruby, ST_Basic, 0));
        // A worn jewel is no longer in the bag, so it can't be put into a second slot.
        Assert.Equal(E_InvalidItem, Wear(ruby, ST_Basic, 1));
        Assert.Equal(E_Ok, Wear(better, ST_Basic, 0));
        // Measured from the attack without jewels: the replaced ruby must not go on counting.
        Assert.Equal(attack + better.Attributes[MagicAttribute.MA_Attack], Hero.Attack);
        Assert.Equal([ruby], Bag());
        Assert.Equal((better.Index, better.Attributes[MagicAttribute.MA_Attack]), (Groups[0].Jewels[0].item!.Index, Groups[0].Attributes[MagicAttribute.MA_Attack]));

        Assert.Equal(E_Ok, Ask<S2C_UnequipJewel>(() => client.unequipJewel(Hero.ID, ST_Basic, 0)).Result);
        Assert.Equal(E_NotEquiped, Ask<S2C_UnequipJewel>(() => client.unequipJewel(Hero.ID, ST_Basic, 0)).Result);
        Assert.Equal((attack, 2), (Hero.Attack, Bag().Count));
    }

    [Fact]
    public void AGroupTakesOneSpecialJewel()
    {
        var (first, second) = (Give(Opal, 3), Give(Opal + 10, 3));
        Assert.Equal(E_Ok, Wear(first, ST_Basic, 0));
        Assert.Equal(E_CannotSetMoreJewelSpecial, Wear(second, ST_Basic, 1));
        // Exchanging the special jewel is allowed, as the group still holds one afterwards; the
        // limit concerns a second one beside it.
        Assert.Equal(E_Ok, Wear(second, ST_Basic, 0));
        // The first opal came back with the exchange, and the medium group has a limit of its own.
        Assert.Equal(E_Ok, Wear(first, ST_Medium, 0));
        Assert.Equal([1, 1, 0], Groups.Select(group => group.SpecialNum));
    }

    /// <summary>Of the same skill in two groups only the better one acts.</summary>
    [Fact]
    public void JewelsMakeASkillTogether()
    {
        var wrath = Ask<S2C_GetJewelSkills>(() => client.getJewelSkills(Hero.ID)).SkillGroup[0].Skills[0];
        Item[] jewels = [Give(Ruby, 3), Give(Ruby, 1), Give(Ruby, 5)];
        // Three rubies can't stand in for the topaz. The next line shows that nothing is put on
        // unless the whole set is there.
        Assert.Equal(E_NoEnoughMaterial, WearAll(ST_Basic, wrath.ID));
        Assert.Empty(me.State.Jewels);
        // The weakest ruby takes a slot on purpose: WearAll must send it back and use the better
        // ones from the bag.
        Assert.Equal(E_Ok, Wear(jewels[1], ST_Basic, 2));
        Give(Topaz, 2);
        Assert.Equal(E_Ok, WearAll(ST_Basic, wrath.ID));
        Assert.Equal([jewels[1]], Bag());
        Assert.Equal((wrath.Skills[2], -1), (Groups[0].SkillID, Groups[1].SkillID));
        Assert.Equal([wrath.Skills[2]], Hero.ExtraSkills);

        foreach (var kind in (int[])[Ruby, Ruby, Topaz, 50])
            Give(kind, 4);
        // The following ID stands for the same skill in the next group, which needs four jewels
        // here.
        Assert.Equal(E_Ok, WearAll(ST_Medium, wrath.ID + 1));
        Assert.Equal([wrath.Skills[4]], Hero.ExtraSkills);
        Assert.Equal(E_NoEnoughLevel, WearAll(ST_Advanced, wrath.ID + 2));
        Ask<S2C_UnequipJewel>(() => client.unequipJewel(Hero.ID, ST_Medium, 1));
        // Without one of its jewels the medium group loses the skill, and the weaker one of the
        // basic group, covered until now, acts again.
        Assert.Equal([wrath.Skills[2]], Hero.ExtraSkills);
    }

    /// <summary>All that was paid comes back, and only what lies in the bag is smelted, once.</summary>
    [Fact]
    public void SmeltingGivesBackWhatWasPaid()
    {
        var (ruby, worn, other, kept) = (Give(Ruby, 3), Give(Ruby, 3), Give(Ruby, 3), Give(Ruby, 3));
        Wear(worn, ST_Basic, 0);
        // What an untouched ruby yields, taken before anything is spent on it; the sums below rest
        // on it.
        var worth = Look(ruby)[0].Value;
        me.Grant([new NReward(AttributeType.AT_JewelFragment, 100_000), new NReward(AttributeType.AT_Gold, 100_000)]);
        var (essence, gold) = (me.State.Player.JewelFragment, me.State.Player.Gold);
        Assert.Equal(1, Ask<S2C_JewelEnchant>(() => client.jewelEnchant(ruby.Index, false)).EnchantCount);
        var quick = Ask<S2C_JewelEnchant>(() => client.jewelEnchant(ruby.Index, true));
        // A new jewel has level 1; one single step and three quick ones make 5. There a star is
        // needed, and after that star more levels before the next.
        Assert.Equal((E_Ok, 3, 5), (quick.Result, quick.EnchantCount, ruby.EnchantLevel));
        Assert.Equal(E_NoEnoughStar, Ask<S2C_JewelEnchant>(() => client.jewelEnchant(ruby.Index, true)).Result);
        Assert.Equal(E_Ok, Ask<S2C_JewelUpgradeStar>(() => client.jewelUpgradeStar(ruby.Index)).Result);
        Assert.Equal(E_NoEnoughEnchantLevel, Ask<S2C_JewelUpgradeStar>(() => client.jewelUpgradeStar(ruby.Index)).Result);
        Assert.Equal((4, 1), (me.Done(Deed.GemsEnhanced), me.Done(Deed.GemStars)));

        // The essence paid is added to the jewel's own worth, and the gold paid comes second. The
        // order of the two rewards matters here.
        Assert.Equal([worth + essence - me.State.Player.JewelFragment, gold - me.State.Player.Gold], Look(ruby).Select(reward => reward.Value));
        // A jewel named twice, or one that is worn, spoils the whole request. Ruby must survive
        // both, or the third request could not succeed.
        Assert.Equal(E_InvalidItem, Smelt(ruby.Index, ruby.Index));
        Assert.Equal(E_InvalidItem, Smelt(ruby.Index, worn.Index));
        Assert.Equal(E_Ok, Smelt(ruby.Index, other.Index));
        Assert.Equal(E_InvalidItem, Smelt(ruby.Index));
        // Two jewels were smelted, so beyond all that was paid there remains twice the worth of an
        // untouched one.
        Assert.Equal((essence + 2 * worth, gold), (me.State.Player.JewelFragment, me.State.Player.Gold));
        Assert.Equal([kept], Bag());

        // The cast throws if a reward is of another sort, so smelting is expected to yield plain
        // values and no items.
        List<NReward> Look(Item jewel) => [.. Ask<S2C_GetJewelDeconstructInfo>(() => client.getJewelDeconstructInfo([jewel.Index])).Rewards.Cast<NReward>()];
        SysError Smelt(params int[] jewels) => Ask<S2C_JewelDeconstruct>(() => client.jewelDeconstruct([.. jewels])).Result;
    }

    private List<Item> Bag() => me.State.Items.FindAll(item => item.ItemType is Item.Type.T_Jewel or Item.Type.T_JewelSpecial);

    private Item Give(int kind, int quality)
    {
        me.AddItem(kind < Opal ? Item.Type.T_Jewel : Item.Type.T_JewelSpecial, kind + quality, 1);
        // Relies on a new jewel being added at the end of the list; if it were stacked or sorted
        // in, another item would be returned.
        return me.State.Items[^1];
    }

    private SysError Wear(Item jewel, JewelSystem.SlotType group, int slot) => Ask<S2C_EquipJewel>(() => client.equipJewel(Hero.ID, jewel.Index, group, slot)).Result;

    /// <summary>
    /// Names just the skill; which jewels from the bag go into the slots is decided by the world.
    /// </summary>
    private SysError WearAll(JewelSystem.SlotType group, int skill) => Ask<S2C_EquipJewelBySkill>(() => client.equipJewelBySkill(Hero.ID, group, skill)).Result;
}
