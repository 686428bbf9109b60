/*
 * Attaches rewards of many kinds to one cell and compares its name, picture, amount and frame with
 * what is expected. The constructor gives the cell a reward of gems first, so anything left over
 * from an earlier reward would show. Shown reads the cell itself, while Held presses it and
 * returns what the tips add to the screen. The last test measures the tips and their place.
 */
using ClientCore;
using Engine;
using static ClientCore.AttributeType;

namespace Game.Tests;

public sealed class RewardItemTests : IDisposable
{
    /// <summary>
    /// The quality, a single digit, completes this path.
    /// </summary>
    private const string Frame = "Icon/QualityBorderPrefabs/box_Quality_RoundBorder0";

    private readonly GameStage stage = new();
    private readonly UGUI_RewardItem cell;

    public RewardItemTests()
    {
        stage.Add("BagUI", """
            window BagUI
              TestWindow
              use ui/cells/item cell at=-300,0
            """);
        // Held presses at -300,0, the place the template gives this cell, so the two have to
        // change together.
        cell = stage.Open<TestWindow>("BagUI").Object.Find("cell")!.Get<UGUI_RewardItem>()!;
        cell.Attach(new NReward(AT_Gems, 7));
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Amounts below a million are written in full. From a million on the last four digits become
    /// zeros and a comma stands before the last three: 1234567 gives 1230,000. For special
    /// equipment and cards the value is an id and not an amount, so they show "1" and nothing.
    /// </summary>
    [Theory]
    [InlineData(AT_Gold, 999999, "Gold", "Icon/Icon_Gold", "999999", 3)]
    [InlineData(AT_Honours, 1000000, "Honor", "Icon/Icon_HonersCoin", "1000,000", 3)]
    [InlineData(AT_GoldCardDrawTicket, 1234567, "Gold Coupon", "Icon/Icon_DrawCardGold", "1230,000", 3)]
    [InlineData(AT_PillagePoint, 2, "Plunder Point", "Icon/e_pp", "2", 3)]
    [InlineData(AT_SkillPoint, 2, "Skill Point", null, "2", 3)]
    [InlineData(AT_PvPSeasonPoint, 2, "", null, "2", 3)]
    [InlineData(AT_SpecialEquipment, 7, "Great Bow", "Icon/sq_7", "1", 3)]
    [InlineData(AT_Card, TestTables.Hero, "Anna", "HeadIcon/1021", "", 1)]
    public void AmountsShow(AttributeType kind, int value, string name, string? icon, string count, int quality)
    {
        Global.specialEquipmentHandBooks = new() { [7] = new Card.SpecialEquipment { Name = "Great Bow" } };
        cell.Attach(new NReward(kind, value));
        Assert.Equal((name, icon, count, $"{Frame}{quality}"), Shown());
        Assert.Equal(kind == AT_Card, cell.star.Object.IsActive);
    }

    [Theory]
    [InlineData(Item.Type.T_MainWeapon, TestTables.Sword, "Iron Sword", "Icon/sword", false, 3)]
    [InlineData(Item.Type.T_Fragment, TestTables.HeroShard, "Anna", "HeadIcon/1021", true, 4)]
    [InlineData(Item.Type.T_Halidom, TestTables.Artifact, "Old Ring", "Icon/ring", true, 2)]
    [InlineData(Item.Type.T_Material, 10000000, "Iron", "Icon/iron", false, 1)]
    [InlineData(Item.Type.T_Material, 10000001, "Iron Dust", "Icon/iron", true, 1)]
    public void ItemsShow(Item.Type type, int id, string name, string icon, bool isPiece, int quality)
    {
        // The card switches the star on first, so the check below proves that an item switches it
        // off again.
        cell.Attach(new NReward(AT_Card, TestTables.Hero));
        cell.Attach(new IReward(AT_Item, type, id, 2));
        Assert.Equal((name, icon, "2", $"{Frame}{quality}"), Shown());
        Assert.Equal((isPiece, false), (cell.fragment.Object.IsActive, cell.star.Object.IsActive));
    }

    [Fact]
    public void AnUnknownItemShowsNothingOfTheRewardBefore()
    {
        cell.Attach(new IReward(AT_Item, Item.Type.T_Material, 77, 2));
        // An id without a template clears the name, picture, amount and frame, so the gems from
        // the constructor are gone too.
        Assert.Equal(("", null, "", null), Shown());
        Assert.Empty(Held());
    }

    [Fact]
    public void AHeldCellTellsMoreUntilItIsLeft()
    {
        cell.Attach(new IReward(AT_Item, Item.Type.T_MainWeapon, TestTables.Sword, 2));
        Assert.Equal(["Iron Sword", "Owned 0", "Cuts."], Held());
        cell.Attach(new NReward(AT_Gold, 5));
        Assert.Equal(["Gold", "A pile of Gold Coins."], Held());

        // Nothing more is known of these.
        cell.Attach(new NReward(AT_Vitality, 5));
        Assert.Empty(Held());
        cell.Attach(CardTemplateSet.Instance.getCardTemplate(TestTables.Hero));
        Assert.Empty(Held());
    }

    [Fact]
    public void TipsGrowWithTheirTextAndStayOnTheScreen()
    {
        var tips = cell.tipsPanel!;
        tips.Attach(Item.Type.T_MainWeapon, TestTables.Sword);
        Assert.Equal(new(289, 156), tips.tipsPanel.Size);
        // The basic height of 156 already has room for one line, taken as the font size plus 5.
        // Only what the text needs beyond that is added.
        var line = tips.itemDescribe.FontSize + 5;
        tips.itemDescribe.Text = "One\nTwo\nThree\nFour";
        tips.SetTipsSize();
        Assert.Equal(156 + MathF.Round(tips.itemDescribe.PreferredHeight - line), tips.tipsPanel.Size.Y);

        cell.SetTipsPosition();
        // The tips stand 70 to the right of the cell and 70 above it: -300,0 becomes -230,70.
        Assert.Equal(new(-230, 70, 0), tips.Object.Position);
        cell.Get<Rect>()!.Position = new(600, 330);
        cell.SetTipsPosition();
        // From 600,330 the tips would begin at 670,400, beyond the edges at 640 and 360. They are
        // moved back by their own size, so x becomes 351.
        Assert.Equal(new(640 - 289, 360 - tips.tipsPanel.Size.Y, 0), tips.Object.Position);
    }

    /// <summary>What the tips say while the cell is held; they must be gone afterwards.</summary>
    private string[] Held()
    {
        var before = stage.Texts;
        stage.Press(-300, 0);
        // The tips' texts come after those already on the screen, so skipping as many as there
        // were before leaves only the new ones.
        string[] more = [.. stage.Texts.Skip(before.Count)];
        stage.Release(-300, 0);
        Assert.Equal(before, stage.Texts);
        return more;
    }

    /// <summary>
    /// A picture that is not shown gives a null path, which tells an empty cell from one with a
    /// wrong picture.
    /// </summary>
    private (string Name, string? Icon, string Count, string? Frame) Shown() =>
        (cell.itemName!.Text, cell.icon.ShownPicture?.Path, cell.number.Text, cell.frame.ShownPicture?.Path);
}
