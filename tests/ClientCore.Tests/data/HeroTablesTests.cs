/*
 * Checks how tab-separated config tables become hero and item templates. Each test builds its own
 * table object, loads a few lines of text through loadConfig and then asks the lookup methods. The
 * first line of a text is a header. Of most interest are the answers for short rows, repeated ids
 * and unknown ids, as callers get placeholder objects or default values there.
 */
namespace ClientCore.Tests;

public class HeroTablesTests
{
    [Fact]
    public void AShortHeroRowIsFilledWithDefaults()
    {
        CardTemplateSet heroes = new();
        // The cells 5 to 26 hold their own column number, counted from zero, so an expected value
        // tells which column it came from: Life 16 is column 16.
        var cells = string.Join('\t', Enumerable.Range(5, 22));
        // Two rows share the id 21, and only Anna may remain.
        heroes.loadConfig($"header\n21\told\n21\tAnna\t1\t2\t3\t{cells}\n");

        var anna = heroes.getCardTemplate(21);
        Assert.Equal(("Anna", Card.Type.T_Magic, Card.SubType.ST_Support, Card.CampType.CT_3),
            (anna.Name, anna.Type, anna.SubType, anna.CampType));
        Assert.Equal([10, 11, 12, 13, 14, 15], anna.Skills);
        Assert.Equal((16, 24, 25f, 26f), (anna.Life, anna.LifeRecovery, anna.AttackSpeed, anna.MoveSpeed));
        // The row ends at column 26, so these values are defaults; note that they are not all
        // zero.
        Assert.Equal((0f, false, 1, 4), (anna.ModelScale, anna.IsBoss, anna.RefiningLevel, anna.LifeBarCount));
        Assert.Single(heroes.Cards);

        // An unknown id gives a placeholder with ID -1 instead of null. It is one shared object,
        // so a change to it would be seen by later lookups.
        var none = heroes.getCardTemplate(1);
        Assert.Equal((-1, ""), (none.ID, none.Name));
        Assert.Empty(none.Skills);
        Assert.Same(none, heroes.getCardTemplate(2));
    }

    [Fact]
    public void TheSmallHeroTables()
    {
        Card.LevelParamSet levels = new();
        levels.loadConfig("param\n0.5\n\n1.5\n2.5\n");
        // Level 1 gives 1.5 and level 2 gives 2.5. Levels 0 and 3 lie outside the table and give
        // 0.
        Assert.Equal([0, 1.5f, 2.5f, 0], Enumerable.Range(0, 4).Select(levels.getParamByLevel));

        CardsRefineSet refine = new();
        refine.loadConfig("id\n21\n24\n21\n");
        // The repeated 21 is kept once, at its first place.
        Assert.Equal([21, 24], refine.CardsCanRefineList);

        CardsOutputSet output = new();
        output.loadConfig("id\n21\tshop\t1.25\n");
        var shop = output.GetCardOutput(21);
        // The row has no height cell, so the offset becomes 2, whereas an unknown id below gives
        // 0.
        Assert.Equal(("shop", 1.25f, 2f), (shop.AcquiringWay, shop.Qualifications, shop.ActorHeightOffset));
        Assert.Equal(0, output.GetCardOutput(1).ActorHeightOffset);

        CardWakenDisplaySet waken = new();
        waken.loadConfig("id\n21\ta\tb\tc\n");
        // Three texts are given; stars 4 and 5 still have entries, with empty text, so the
        // dictionary can be indexed from 1 to 5.
        Assert.Equal(["a", "b", "c", "", ""],
            Enumerable.Range(1, 5).Select(star => waken.GetCardWakenDisplay(21).DescByStarDict[star]));
        Assert.Equal(-1, waken.GetCardWakenDisplay(1).ID);
    }

    [Fact]
    public void ItemTablesAddUp()
    {
        ItemTemplateSet items = new();
        // Builds a whole table of one header and one row. The doubled backslash puts a backslash
        // and an n into the cell, which loading turns into a line break.
        string Row(int kind, int id, string name, int refine = 0, int tier = 0) =>
            $"h\n{kind}\t{id}\t{name}\t0\t0\t0\t0\t3\t0\t0\t{refine}\t{tier}\tLife\t120\tAttack\t30\tCrit\t5\t\t\t\t\t0\t0\t0\t0\t0\t\t\ttwo\\nlines\n";
        // Further loads add to the table instead of replacing it. Sword and ore share the id 5, so
        // templates are told apart by kind and id together.
        items.loadConfig(Row(0, 5, "sword", tier: 8));
        items.loadConfig(Row(5, 5, "ore"));
        items.loadConfig(Row(14, 1, "ruby", refine: 2));
        items.loadConfig(Row(15, 2, "star", refine: 2));

        var sword = items.getItemTemplate(Item.Type.T_MainWeapon, 5);
        Assert.Equal(("sword", "two\nlines"), (sword.Name, sword.Description));
        // The Crit pair of the row does not appear among the attributes.
        Assert.Equal([(MagicAttribute.MA_Life, 120), (MagicAttribute.MA_Attack, 30)],
            sword.Attributes.Select(a => (a.Key, a.Value)));
        Assert.Equal("ore", items.getItemTemplate(Item.Type.T_Material, 5).Name);
        // Ruby and star both have quality 3 and refine 2; the row of kind 15 is the one returned.
        Assert.Equal("star", items.getJewelTemplateByQualityAndRefine(3, 2).Name);
        Assert.Equal([sword], items.getItemTemplateByTierID(8));
        // A tier without items gives null, not an empty list, unlike the placeholder returned for
        // an unknown item.
        Assert.Null(items.getItemTemplateByTierID(9));
        Assert.Equal(-1, items.getItemTemplate(Item.Type.T_Material, 6).ID);
    }
}
