/*
 * Checks the cells that show rewards, heroes and monsters, and the box of tips that a pressed cell
 * opens. The constructor lays out one window with a cell of each kind; the tests attach something
 * to a cell and compare its labels and pictures, or press at its place and read the texts on the
 * stage. Shown gathers what the first reward cell displays.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.AttributeType;

namespace Game.Tests;

public sealed class CellTests : IDisposable
{
    /// <summary>
    /// The quality's digit is appended: quality 3 gives a path that ends in "RoundBorder03".
    /// </summary>
    private const string Frame = "Icon/QualityBorderPrefabs/box_Quality_RoundBorder0";

    private readonly GameStage stage = new();
    private readonly UGUI_BaseRewardTipsGrid reward;
    private readonly UGUI_BaseHeroTipsGrid hero;
    private readonly UGUI_BaseTipsGrid plain;

    public CellTests()
    {
        // The places matter, as the tests press at -590,0 to hit the first reward cell.
        stage.Add("BagUI", """
            window BagUI
              TestWindow
              button shade inset=0
              use ui/cells/reward first at=-590,0
              use ui/cells/reward second at=500,0
              use ui/cells/hero hero
              box unseen active=no
                text name
                text line
              box plain
                UGUI_BaseTipsGrid
                row stars bind=mStarsGrid
                  image star bind=mStartTemplete
                  image hole bind=mStartHoleTemplete
              box monster
                UGUI_MonserTipsGrid ResourceDirectory=HeadIcon
                box body at=10,20 bind=element
                  image head bind=mIcon
                  image boss bind=mBOSSFlag
            """);
        var window = stage.Open<TestWindow>("BagUI").Object;
        reward = window.Find("first")!.Get<UGUI_BaseRewardTipsGrid>()!;
        // These two labels lie in an inactive box. Their text can be read, but doesn't turn up
        // among the stage's texts, so a resting cell shows only its count there.
        reward.mRewardTypeNameLabel = window.Find("name")!.Get<Label>();
        reward.mRewardNameAndCountLabel = window.Find("line")!.Get<Label>();
        hero = window.Find("hero")!.Get<UGUI_BaseHeroTipsGrid>()!;
        plain = window.Find("plain")!.Get<UGUI_BaseTipsGrid>()!;
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The count and the line treat large amounts differently: 999999 stands in full in both, while
    /// 12345678 becomes "12340,000" in the count and stays whole in the line. A hero has no count
    /// at all.
    /// </summary>
    [Theory]
    [InlineData(AT_Gold, 999999, "Gold", "Icon/Icon_Gold", "999999", "Gold x999999", 3)]
    [InlineData(AT_Honours, 12345678, "Honor", "Icon/Icon_PvPCoin", "12340,000", "Honor x12345678", 3)]
    [InlineData(AT_Card, TestTables.Hero, "Anna", "HeadIcon/1021", "", "Anna", 3)]
    [InlineData(AT_SpecialEquipment, 7, "Great Bow", "Icon/sq_7", "1", "Great Bow", 3)]
    [InlineData(AT_SpecialEquipment, 8, "", null, "1", "", 3)]
    [InlineData(AT_PvPSeasonPoint, 5, "", null, "5", "x5", 3)]
    public void AmountsShow(AttributeType kind, int value, string name, string? icon, string count, string line, int quality)
    {
        // Only number 7 is known. Number 8 therefore tests an unknown piece, which shows neither
        // name nor picture but keeps its count and frame.
        Global.specialEquipmentHandBooks = new() { [7] = new Card.SpecialEquipment { Name = "Great Bow" } };
        reward.Attach(new NReward(kind, value));
        Assert.Equal((name, icon, count, line, $"{Frame}{quality}"), Shown());
    }

    /// <summary>
    /// A piece and the whole thing may share a picture, as the two rings do, so the fragment mark
    /// has to tell them apart.
    /// </summary>
    [Theory]
    [InlineData(Item.Type.T_MainWeapon, TestTables.Sword, "Iron Sword x2", "Icon/sword", false, "", 3)]
    [InlineData(Item.Type.T_Fragment, TestTables.HeroShard, "Anna Shards x2", "HeadIcon/1021", true, "", 4)]
    [InlineData(Item.Type.T_Halidom, TestTables.Artifact, "Old Ring x2", "Icon/ring", true, "<color=#00FF61>HP</color>", 2)]
    [InlineData(Item.Type.T_Halidom, 6001000, "Whole Ring x2", "Icon/ring", false, "<color=#00FF61>HP</color>", 2)]
    [InlineData(Item.Type.T_Halidom, 8001008, "Dust x2", "Icon/dust", false, "", 2)]
    [InlineData(Item.Type.T_Material, 10000000, "Iron x2", "Icon/iron", false, "", 1)]
    [InlineData(Item.Type.T_Material, 10000001, "Iron Dust x2", "Icon/iron", true, "", 1)]
    public void ItemsShow(Item.Type type, int id, string line, string icon, bool isPiece, string letters, int quality)
    {
        // A hero is attached first, so that anything the second Attach forgets to overwrite or
        // hide shows up as a difference.
        reward.Attach(new NReward(AT_Card, TestTables.Hero));
        reward.Attach(new IReward(AT_Item, type, id, 2));
        Assert.Equal((icon, "2", line, $"{Frame}{quality}"), (Shown().Icon, Shown().Count, Shown().Line, Shown().Frame));
        Assert.Equal((isPiece, letters), (reward.mFragmentImage!.Object.IsActive, reward.mAttriLabel!.Text));
        Assert.Equal(type == Item.Type.T_Fragment, reward.mQua!.Object.IsActive);
    }

    [Fact]
    public void AHeldCellTellsMoreUntilItIsLetGo()
    {
        // Four in the bag against two in the reward: the tip must say "Owned 4", while the cell
        // goes on showing "2".
        ClientData.BagData.GetAllItems().Add(new Item(Item.Type.T_MainWeapon, TestTables.Sword, 4, 0, 0, 0, 0, 0, 0, false));
        reward.Attach(new IReward(AT_Item, Item.Type.T_MainWeapon, TestTables.Sword, 2));
        stage.Press(-590, 0);
        stage.Runtime.Advance(0.5);
        Assert.Equal(["2", "Iron Sword", "Owned 4", "Cuts.", "HP +10"], stage.Texts);
        // The left edge of the tip's background, which must hold for a cell this near the left
        // side.
        Assert.Equal(-640, stage.Look().Pieces.First(static p => p.Picture == "kit/tooltip").Area.X);
        // After a long hold the tip vanishes with the release.
        stage.Release(-590, 0);
        Assert.Equal(["2"], stage.Texts);

        // Whoever only clicks has the time to read it.
        stage.Press(-590, 0);
        stage.Release(-590, 0);
        // After a short click the tip outlives the release: it is still there after 1, and gone
        // after 2.5 in all.
        stage.Runtime.Advance(1);
        Assert.Contains("Iron Sword", stage.Texts);
        stage.Runtime.Advance(1.5);
        Assert.Equal(["2"], stage.Texts);
    }

    /// <summary>
    /// Only a whole cell below the opening level gets the hint. At level 32 the system is open, and
    /// a mere piece, as in the last row, is never told where it waits.
    /// </summary>
    [Theory]
    [InlineData(6001000, 31, true)]
    [InlineData(6001000, 32, false)]
    [InlineData(TestTables.Artifact, 31, false)]
    public void WhatCantBeWornYetSaysWhereItWaits(int cell, int level, bool isTold)
    {
        // Sets the opening level to 32, the border between the first two rows.
        SystemsOnOff.Instance.OnGetInfos([new() { TypeID = SystemOnOffManager.ESystemOnOffType.SOFT_Halidom, OpenLevel = 32 }], [], []);
        Global.player = new Player { Level = level };
        reward.Attach(Item.Type.T_Halidom, cell);
        stage.Press(-590, 0);
        stage.Runtime.Advance(0.5);
        Assert.Equal(isTold, string.Join(' ', stage.Texts).Contains("It waits under \"Vemt Cells\" on your heroes' equipment page, from level 32 on."));
    }

    [Fact]
    public void TipsThatStillLoadAreSeenForAMomentAfterTheCellWasLetGo()
    {
        reward.Attach(Item.Type.T_MainWeapon, TestTables.Sword);
        stage.Add("MailUI", "window MailUI\n  TestWindow");
        // Asks for the tip and closes it again while the window is still opening, so the close
        // comes before the tip can have been seen.
        TestWindow.WhenOpened["MailUI"] = () =>
        {
            Message.Instance.SendItemTipsBox(reward, new NReward(AT_Gold, 1), default);
            Message.Instance.CloseITemTipsBox(reward);
        };
        stage.Open<TestWindow>("MailUI");
        // The early close must not swallow the tip; it only limits how long it stays.
        Assert.Contains("Gold", stage.Texts);
        stage.Runtime.Advance(2.5);
        Assert.DoesNotContain("Gold", stage.Texts);
    }

    [Fact]
    public void TheBoxServesOneCellAtATimeAndGoesWithIt()
    {
        var second = reward.Object.Parent!.Find("second")!.Get<UGUI_BaseRewardTipsGrid>()!;
        Message.Instance.SendItemTipsBox(reward, new NReward(AT_Gold, 1), default);
        // The box still belongs to the first cell, so the second one's request must not replace
        // its content, nor its close take the box away.
        Message.Instance.SendItemTipsBox(second, new NReward(AT_Gems, 1), default);
        Message.Instance.CloseITemTipsBox(second);
        Assert.Contains("Gold", stage.Texts);
        // Hiding the owner, without any close, must remove the box by the next step of the
        // runtime.
        reward.Object.SetActive(false);
        stage.Runtime.Advance();
        Assert.DoesNotContain("Gold", stage.Texts);
    }

    /// <summary>Experience has a name and nothing more to tell, a hero a name and a role.</summary>
    [Theory]
    [InlineData(AT_Experience, 18, "EXP")]
    [InlineData(AT_Card, TestTables.Hero, "Anna")]
    public void APressNamesWhateverIsNoItem(AttributeType kind, int value, string name)
    {
        reward.Attach(new NReward(kind, value));
        // A click is a short press, so the name follows the same times as above: there after 1,
        // gone after 2.5.
        stage.Click(-590, 0);
        stage.Runtime.Advance(1);
        Assert.Contains(name, string.Join(' ', stage.Texts));
        stage.Runtime.Advance(1.5);
        Assert.DoesNotContain(name, string.Join(' ', stage.Texts));
    }

    /// <summary>
    /// From one to six stars the row is filled up to six places, so 2 stars leave 4 holes. With 0,
    /// or with more than the row can hold, it stays empty.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 6)]
    [InlineData(6, 6)]
    [InlineData(7, 0)]
    public void ARowHasSixPlacesForStars(int stars, int places)
    {
        plain.AttachBase("sword", 3, 4);
        plain.SetStar(stars);
        // Templates that are switched off don't count. The names must run from "0" upward in the
        // order of the children.
        var cells = plain.mStarsGrid!.Object.Children.Where(static c => c.IsSwitchedOn).ToArray();
        Assert.Equal(Enumerable.Range(0, places).Select(static i => $"{i}"), cells.Select(static c => c.Name));
    }

    [Fact]
    public void OnlyBossesAreLarge()
    {
        var monster = plain.Object.Parent!.Find("monster")!.Get<UGUI_MonserTipsGrid>()!;
        // Kept from before the first Attach, as both the boss's shift and the way back are
        // measured from here.
        var (place, size) = (monster.element.LocalPosition, monster.element.LocalScale);
        monster.Attach(TestTables.Hero, true);
        // Attached twice on purpose: the shift by 2 and the scale of 1.4 must start from the
        // original place each time, and not add up.
        monster.Attach(TestTables.Hero, true);
        Assert.Equal((place - new Vector3(0, 2, 0), 1.4f, true), (monster.element.LocalPosition, monster.element.LocalScale.X, monster.mBOSSFlag.Object.IsActive));
        // The same cell is used again for a common monster, so everything the boss changed has to
        // be undone.
        monster.Attach(TestTables.StrongHero, false);
        Assert.Equal((place, size, false), (monster.element.LocalPosition, monster.element.LocalScale, monster.mBOSSFlag.Object.IsActive));
        Assert.Equal("HeadIcon/1024", monster.mIcon!.ShownPicture!.Path);
    }

    [Fact]
    public void HeroesShowWhatIsKnownOfThem()
    {
        hero.Attach(TestTables.StrongHero);
        Assert.Equal(("HeadIcon/vip1024", ""), (hero.mIconImage!.ShownPicture!.Path, hero.mLevelTextLabel!.Text));
        // No hero has this number, so the cell must keep the one it had.
        hero.Attach(5);
        Assert.Equal(TestTables.StrongHero, hero.CardID);

        // One label now serves as both name and level. It has to end up with the level, so "Lv.9"
        // must not be overwritten by a name.
        hero.name = hero.mLevelTextLabel;
        // Quality 21 must give frame 5, and 3 stars a width of 3 times 60, which is 180.
        hero.Attach(new Card.MetaData { ID = TestTables.Hero, Quality = 21, Level = 9, Star = 3, Qualifications = 15.9f });
        Assert.Equal(
            ("HeadIcon/1021", $"{Frame}5", "Lv.9", 3 * 60f),
            (hero.mIconImage.ShownPicture!.Path, hero.mBorderTextureImage!.ShownPicture!.Path, hero.mLevelTextLabel.Text, hero.mStarRectTransform!.Rect.Width));

        // Without a level label the cell must still work, and the shared label is left to the name
        // alone. Quality 7 gives the frame "Common_2" and the "+2" behind the name.
        hero.mLevelTextLabel = null;
        hero.AttachByVS(new Card(new Card.MetaData { ID = TestTables.Hero, Quality = 7 }));
        Assert.Equal(
            ("images/halfbody/1021", "Icon/QualityBorderPrefabs/Common_2", "<color=#00a2ff>Anna+2</color>"),
            (hero.mIconImage.ShownPicture!.Path, hero.mBorderTextureImage.ShownPicture!.Path, hero.name!.Text));
    }

    /// <summary>
    /// Icon and frame are null when no picture is shown, which is what the rows with an unknown
    /// reward expect of the icon.
    /// </summary>
    private (string Name, string? Icon, string Count, string Line, string? Frame) Shown() => (
        reward.mRewardTypeNameLabel!.Text, reward.mRewardInfoIconImage!.ShownPicture?.Path, reward.mRewardInfoCountValueLabel!.Text,
        reward.mRewardNameAndCountLabel!.Text, reward.mBorderTextureImage!.ShownPicture?.Path);
}
